import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { planPrice } from '@/state/booking/planDraft';
import { useAppSelector } from '@/state/store';
import { sayFees } from '../booking/whyDearer';
import { CText } from '../text/CText';

/** Above the price: how much of it comes from busy days and from the district. */
export function BusyDays() {
  useTranslations();
  const price = useAppSelector(planPrice);
  const words = price ? sayFees(price) : [];
  if (!words.length) return null;
  return (
    <CText bold center color={THEME.PRIMARY_COLOR} margin={{ bottom: 6 }} testID="busyDays">
      {words.join('\n')}
    </CText>
  );
}
