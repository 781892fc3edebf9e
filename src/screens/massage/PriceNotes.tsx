/*
 * Lists the massages chosen to the end, each with its title and length, and leaves out whatever is
 * still half chosen.
 */
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { chosenPackages, isSameForBoth } from './slice';

/** What the price is for. */
export default function PriceNotes() {
  const { t, locale } = useTranslations();
  // chosenPackages returns a new array on each call, so it needs a comparison other than by
  // reference.
  const packages = useAppSelector(chosenPackages, isSameText);
  // When both get the same, the list holds two entries that differ at most in the therapist, which
  // is not shown here. One row with an amount of 2 stands for them; otherwise slice up to
  // undefined keeps all rows.
  const isSame = useAppSelector(isSameForBoth);
  return (
    <BlockView margin={{ top: THEME.MARGIN.small2 }}>
      {packages.slice(0, isSame ? 1 : undefined).map(({ title, option }, index) => (
        <BlockView key={index} row gap={12}>
          <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
            {getTextWithLocale(title, locale)}
            {isSame ? (
              <CText bold color={THEME.PRIMARY_COLOR}>
                {` ${t('DRY_CLEAN_AMOUNT', { t: 2 })}`}
              </CText>
            ) : null}
          </CText>
          <CText flexShrink size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {getTextWithLocale(option.text, locale)}
          </CText>
        </BlockView>
      ))}
    </BlockView>
  );
}
