import type { PlanPriceResult } from '@/lib/records/plans.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { planPrice } from '@/state/booking/planDraft';
import { useAppSelector } from '@/state/store';
import { writeCost } from '../booking/PriceBar';
import { CText } from '../text/CText';

type Visit = PlanPriceResult['pricing'][number];

/** What a visit costs more because many people book on that day. */
export const surchargeOf = ({ costDetail }: Visit): number =>
  costDetail.increaseReasons?.find(({ key }) => key === 'SPECIAL_TIME')?.value ?? 0;

/** Above the price: how much of it comes from busy days. */
export function BusyDays() {
  const { t } = useTranslations();
  const price = useAppSelector(planPrice);
  const busy = price?.pricing?.map(surchargeOf).filter((cost) => cost > 0) ?? [];
  if (!price || busy.length === 0) return null;
  const sum = busy.reduce((total, cost) => total + cost, 0);
  return (
    <CText bold center color={THEME.PRIMARY_COLOR} margin={{ bottom: 6 }} testID="busyDays">
      {t('SUBSCRIPTION_PRICE_INCREASEMENT', { count: busy.length, cost: writeCost(sum, price, 2) })}
    </CText>
  );
}
