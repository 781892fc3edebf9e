/*
 * Writes the small notes that go with a price: one about shipping, which is there for every price,
 * and one with the surcharge for a fast return.
 */
import { CText } from '@/components/text/CText';
import { INCREASE_FEE_KEY } from '@/lib/constants/serviceOptions.ts';
import type { PriceResult } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';

const small = { size: THEME.FONT_SIZE.small, color: THEME.COLOR.black3 };

/** What the price covers, and what a fast return adds to it. */
export default function LaundryPriceNotes({ price }: { price: PriceResult }) {
  const { t } = useTranslations();
  // The amount comes from the calculated price, not from the city's rates; a price without
  // increaseReasons gives undefined and so no second note.
  const fast = price.increaseReasons?.find(({ key }) => key === INCREASE_FEE_KEY.EMERGENCY);
  return (
    <>
      <CText {...small} margin={{ top: THEME.MARGIN.tiny3 }}>
        {t('INCLUDE_FEE_SHIP')}
      </CText>
      {fast ? (
        <CText {...small} testID="lbEmergencyFee">
          {t('LAUNDRY_EMERGENCY_FEE', { cost: writeMoney(fast.value, getCurrency(price, 1)) })}
        </CText>
      ) : null}
    </>
  );
}
