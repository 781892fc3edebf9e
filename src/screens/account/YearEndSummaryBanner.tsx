/*
 * Draws a banner in the account tab that opens the year-end screen. The report comes from the app
 * state; when there is none, when it has no keys, or when its task count is not above zero, the
 * component renders nothing. Otherwise the picture fills the whole touchable and the texts lie
 * over it, all sized from the window width.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';

const { white } = THEME.COLOR;

/** The way to the customer's year in pictures, while there is something to look back on. */
export function YearEndSummaryBanner() {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const report = useAppSelector((state) => state.app.dataYearEndSummary);
  const isEmpty = !report || Object.keys(report).length === 0;
  // A report without the count says nothing against it.
  const { totalTaskDone = 1 } = report ?? {};
  // Number() also takes a count that came as text. Null becomes 0 and unreadable text NaN, and
  // neither is above zero, so both hide the banner.
  if (isEmpty || !(Number(totalTaskDone) > 0)) return null;

  // Keeps the proportions 900 to 308: a window 360 wide gives a height of 123.2, and a bottom
  // padding of about 9.9.
  const height = (width * 308) / 900;
  return (
    <Touchable
      onPress={() => go('YearEndSummary_2024', { entryPoint: 'Account' })}
      testID="yearEndBanner"
      style={[styles.banner, { width, height, paddingBottom: 0.08 * height }]}
    >
      <Picture name="imgBannerLookBack" width={width} height={height} fit="cover" style={StyleSheet.absoluteFill} />
      <CText bold size={20} color={white} style={{ maxWidth: width * 0.65 }} testID="numLuckySins">
        {t('YEAR_END_SUMMARY.TITLE_BANNER')}
      </CText>
      <CText color={white} testID="numLuckySins">
        {t('YEAR_END_SUMMARY.CONTENT_BANNER')}
      </CText>
      <BlockView row horizontal gap={6}>
        <CText flexShrink bold color={white}>
          {t('YEAR_END_SUMMARY.JOIN_NOW')}
        </CText>
        <Icon bold name="arrow-right" size={16} color={white} />
      </BlockView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    justifyContent: 'center',
    gap: 2,
    marginTop: THEME.MARGIN.large2,
    paddingHorizontal: THEME.MARGIN.medium2,
    overflow: 'hidden',
  },
});
