import { StyleSheet } from 'react-native';
import { CSwitch } from '@/components/buttons/CSwitch';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setEco } from '@/state/booking/planDraft';
import { useAppDispatch } from '@/state/store';

/** Cleaning without chemicals and machines. */
export function EcoOption({ isEco }: { isEco: boolean }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const change = (isOn: boolean) => {
    dispatch(setEco(isOn));
    if (isOn) void tell('SUBSCRIPTION.ECO_SUBSCRIPTION', { content: <EcoDetail /> });
  };
  return (
    <BlockView row horizontal style={[styles.frame, isEco && styles.chosen]}>
      <Icon name="icEco" size={24} />
      <CText bold flex>
        {t('SUBSCRIPTION_ECO')}
      </CText>
      <CSwitch value={isEco} onValueChange={change} aria-label={t('SUBSCRIPTION_ECO')} testID="chooseEco" />
    </BlockView>
  );
}

function EcoDetail() {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Picture name="imgEcoSubDetail" width={300} height={150} fit="contain" />
      <CText>{t('SUBSCRIPTION.ECO_SUBSCRIPTION_CONTENT')}</CText>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  frame: {
    gap: THEME.MARGIN.small3,
    minHeight: 64,
    paddingHorizontal: THEME.MARGIN.medium,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  chosen: { borderColor: THEME.SECONDARY_COLOR, backgroundColor: THEME.COLOR.lightGreen1 },
});
