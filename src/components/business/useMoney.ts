import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** Writes amounts in the country's money, or in that of the sign. */
export function useMoney() {
  useTranslations(); // written anew when the language changes
  const own = getCurrency(useAppSelector(AppSelector.settings), 2);
  return (amount?: number, currency = own): string => writeMoney(amount, currency || own);
}
