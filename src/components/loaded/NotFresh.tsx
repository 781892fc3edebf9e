/*
 * Draws a grey strip with a message and a button to try again. It holds no state: a press only
 * calls `onRetry`, and the strip stays until its parent stops drawing it.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface NotFreshProps {
  /**
   * A key, translated here. `STATE.FAILED_TITLE` is passed where nothing could be loaded, since
   * the default speaks of content that is still there.
   */
  text?: TextKey;
  /**
   * The result isn't awaited or looked at, so success or failure must come back through the
   * parent's own state.
   */
  onRetry: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** Beside content that could not be brought up to date, or in place of a small part that could not be loaded. */
export function NotFresh({ text = 'STATE.NOT_UP_TO_DATE', onRetry, style }: NotFreshProps) {
  const { t } = useTranslations();
  return (
    <BlockView row horizontal style={[styles.notice, style]}>
      <CText flex role="alert" padding={{ vertical: THEME.MARGIN.small }}>
        {t(text)}
      </CText>
      <Touchable onPress={onRetry} style={styles.retry} testID="btnTryAgain">
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t('STATE.TRY_AGAIN')}
        </CText>
      </Touchable>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  notice: {
    gap: THEME.MARGIN.small3,
    paddingLeft: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.grey2,
  },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: THEME.MARGIN.medium2 },
});
