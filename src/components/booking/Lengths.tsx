/*
 * Puts a heading above the part that a service loads for choosing its length, and passes the
 * remaining props on to that part.
 */
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { ChangeRow, LengthsProps } from '@/state/booking/services';
import { BlockView } from '../layout/BlockView';
import { LazyPart } from '../loaded/LazyPart';
import { CText } from '../text/CText';

/** How long a booked job takes, where its service leaves a choice. */
export function Lengths({ load, ...choice }: LengthsProps & { load: ChangeRow['lengths'] }) {
  const { t } = useTranslations();
  // A service without such a part gets no heading either.
  if (!load) return null;
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('HOW_LONG')}
      </CText>
      <LazyPart load={load} {...choice} />
    </BlockView>
  );
}
