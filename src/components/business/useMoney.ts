import { formatMoneyNotInteger, getCurrency } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** Writes amounts in the country's money, or in that of the sign. */
export function useMoney() {
  const { t } = useTranslations();
  const own = getCurrency(useAppSelector(AppSelector.settings), 2);
  return (amount?: number, currency = own): string =>
    t('COST_AND_CURRENCY', { cost: formatMoneyNotInteger(amount), currency: currency || own });
}
