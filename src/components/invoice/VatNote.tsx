import type { PriceResult } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { writeCost } from '../booking/PriceBar';
import { CText } from '../text/CText';
import './texts';

/** Under a price that is higher than what the tiles say: the tax is in it. */
export default function VatNote({ price }: { price: PriceResult }) {
  const { t } = useTranslations();
  if (!price.vat) return null;
  return (
    <CText
      size={THEME.FONT_SIZE.small}
      color={THEME.COLOR.black3}
      margin={{ top: THEME.MARGIN.tiny3 }}
      testID="vatNote"
    >
      {t('INVOICE.VAT_INCLUDED', { t: writeCost(price.vat, price) })}
    </CText>
  );
}
