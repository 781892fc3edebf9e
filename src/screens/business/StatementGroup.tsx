/*
 * Lists the transactions of one statement group, which arrives complete through the route.
 */
import '@/components/business/texts';
import { Screen } from '@/components/layout/Screen';
import { formatDate } from '@/lib/dates/dates';
import type { ScreenProps } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { MoneyRow } from './HistoryTransaction';
import { looksOf } from './statementLooks';

/** All that a month's statement sums up as one kind. */
export default function ListTransactionsBusiness({ route }: ScreenProps<'ListTransactionsBusiness'>) {
  const { locale } = useTranslations();
  // A group may come without transactions; the screen then shows its title alone.
  const { key, keyText, transactions = [] } = route.params.item;
  const { icon, color } = looksOf(key);
  // The index is part of the row's key because two transactions can share a `createdAt`. The date
  // is written only for the `TOP_UP_ZUPAY` group, and type `C` marks a row as going out.
  return (
    <Screen title={getTextWithLocale(keyText, locale)}>
      {transactions.map(({ name, createdAt, amount, type }, index) => (
        <MoneyRow
          key={`${createdAt} ${index}`}
          icon={icon}
          color={color}
          title={getTextWithLocale(name, locale)}
          detail={key === 'TOP_UP_ZUPAY' ? formatDate(locale, createdAt) : undefined}
          amount={amount}
          isOut={type === 'C'}
        />
      ))}
    </Screen>
  );
}
