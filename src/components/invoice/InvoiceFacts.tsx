/*
 * Draws a heading and a card with one line for each invoice detail that the given record holds.
 * LINES picks the details and their order, and the bare import of `./texts` adds the words at
 * load, ahead of any render.
 */
import type { VatInfo } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { FactLine } from '../booking/confirm/FactLine';
import { BlockView } from '../layout/BlockView';
import { Card } from '../layout/boxes';
import { CText } from '../text/CText';
import './texts';

/**
 * Each field is also the React key and the testID of its line, so it must stay unique. An absent
 * or empty one gives no line.
 */
const LINES = [
  ['companyEmail', 'EMAIL'],
  ['companyName', 'NAME_OF_COMPANY'],
  ['taxCode', 'TAX_CODE_LABEL'],
  ['companyAddress', 'ADDRESS'],
] as const;

/** On the page of a booked task: the invoice that was asked for. */
export default function InvoiceFacts({ invoice }: { invoice: Partial<VatInfo> }) {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('OPTION_VAT_OFFICE_CLEANING')}
      </CText>
      <Card style={{ padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 }}>
        {LINES.map(([field, label]) =>
          invoice[field] ? <FactLine key={field} label={t(label)} value={invoice[field]} testID={field} /> : null,
        )}
      </Card>
    </BlockView>
  );
}
