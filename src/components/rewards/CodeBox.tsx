/*
 * Shows a code on one line of large type beside a copy icon, the whole row being one button. A
 * press hands the code to copyText, and what that call answers decides whether a toast follows.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { copyText } from '@/platform/sharing';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';

const { PROMOTION_CODE_TXT } = TEST_ID.MY_REWARD_DETAIL_SCREEN;

/** A code, to be copied. */
export function CodeBox({ code }: { code: string }) {
  const { t } = useTranslations();
  const copy = async () => {
    // The toast waits for a truthy answer from copyText. With a falsy one the press ends without a
    // message, so the customer is not told of a copy that didn't happen.
    if (await copyText(code)) ToastHelpers.show({ message: t('LABEL_COPY') });
  };
  return (
    <Touchable aria-label={t('REWARDS.COPY_CODE', { t: code })} onPress={copy} style={styles.code}>
      <CText
        bold
        flex
        size={24}
        color={THEME.PRIMARY_COLOR}
        numberOfLines={1}
        adjustsFontSizeToFit
        testID={PROMOTION_CODE_TXT}
      >
        {code}
      </CText>
      <Icon name="copy" size={24} color={THEME.COLOR.black3} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    borderRadius: 15,
    backgroundColor: THEME.BG_COLOR2,
  },
});
