/*
 * Lists the movements of a wallet for one month at a time. The screen holds the month in state and
 * passes it to getHistory with the id from the route and the service, so choosing another month
 * asks for another list. Each item is drawn by MoneyRow, which adds the plus or minus and the
 * colour. When the route names an account, its balance is shown on top and a row can be pressed to
 * open the detail screen; without one, the rows do nothing.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { useMoney } from '@/components/business/useMoney';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { TransactionRow, type TransactionRowProps } from '@/components/payments/TransactionRow';
import { useLoaded } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { formatDate } from '@/lib/dates/dates';
import { go, type ScreenProps } from '@/lib/navigation';
import type { MemberWalletTransaction } from '@/lib/records/business.ts';
import type { FinancialAccount } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { inStore } from '@/state/inStore';
import { FinancialAccountSelector, getFinancialAccount } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';
import { useOwn } from './company';
import { MonthRow, thisMonth } from './MonthRow';
import { getHistory } from './money';
import { BoxBalanceTop } from './parts';

/**
 * Made once for the module, so useLoaded gets the same function at each render. Made inside the
 * component, it would be a new function every time.
 */
const loadWallet = inStore(getFinancialAccount);

/** As it is when the transactions below it load. */
function OwnBalance({ account }: { account: keyof FinancialAccount }) {
  // The result of this call is not used: the balance is read from the store on the next line, and
  // is undefined as long as there is no wallet there.
  useLoaded(loadWallet);
  const wallet = useAppSelector(FinancialAccountSelector.financialAccount);
  return <BoxBalanceTop balance={wallet?.[account]} />;
}

/**
 * The satisfies clause makes the compiler demand an icon for each transaction name in the record
 * type. The wider declared type still allows a lookup with any string, which gives undefined for
 * an unknown name; the list then uses topupByBusiness.
 */
const TypeTransaction: Partial<Record<string, IconName>> = {
  RATING_TIP: 'ratingTip',
  CANCEL_TASK: 'cancelTask',
  PAY_SUBSCRIPTION: 'paySubscription',
  TOP_UP_ZUPAY_BY_BUSINESS: 'topupByBusiness',
  REVOKE_ZUPAY_BY_BUSINESS: 'icRevoke',
  TASK: 'task',
  COMBO_VOUCHER: 'comboVoucher',
  REFUND_CANCEL_TASK: 'refundCancelTask',
  REFUND_RATING_NOT_COMING: 'refundCancelTask',
  REFUND_EXPIRED_TASK: 'refundCancelTask',
  UPDATE_TASK: 'icUpdateTask',
} satisfies Record<MemberWalletTransaction['name'], IconName>;

interface MoneyRowProps extends Pick<TransactionRowProps, 'title' | 'detail' | 'color' | 'onPress' | 'testID'> {
  icon: IconName;
  amount: number;
  /**
   * Decides the character in front of the amount, whatever the sign of the number: 50 with isOut
   * true is written as '-' and then the formatted 50. The list sets it for items of type 'C'; an
   * item of another type counts as coming in.
   */
  isOut: boolean;
  sign?: string;
}

/** Green is what comes in, unless the list is of one kind and has its own colour. */
export function MoneyRow({ icon, amount, isOut, sign, ...row }: MoneyRowProps) {
  const money = useMoney();
  // Used when the caller gives no color. The choice is made after the row props are spread, so a
  // color that is passed as undefined cannot wipe out this one.
  const own = isOut ? THEME.COLOR.red : THEME.COLOR.green;
  return (
    <TransactionRow
      left={icon}
      {...row}
      color={row.color ?? own}
      amount={`${isOut ? '-' : '+'}${money(amount, sign)}`}
    />
  );
}

/** What came into a member's wallet from the company in a month, and what it was spent on. */
export default function HistoryTransaction({ route }: ScreenProps<'HistoryTransaction'>) {
  const { t, locale } = useTranslations();
  // account is a key of the financial account, not an id; _id is what the history is asked for.
  const { _id, title, account } = route.params;
  const [month, setMonth] = useState(thisMonth);
  const [, service] = useOwn();
  const history = useLoaded(getHistory, _id, service, month.month, month.year);
  return (
    <Screen title={title}>
      {account ? <OwnBalance account={account} /> : null}
      <MonthRow value={month} onChange={setMonth} />
      <LoadedPage {...history} skeleton={<Skeleton shape="cards" />}>
        {(items) =>
          items.length ? (
            <BlockView>
              {items.map((item) => (
                <MoneyRow
                  key={item._id}
                  icon={TypeTransaction[item.name] ?? 'topupByBusiness'}
                  title={getTextWithLocale(item.nameText, locale)}
                  detail={formatDate(locale, item.createdAt)}
                  amount={item.amount}
                  isOut={item.type === 'C'}
                  sign={item.currency?.sign}
                  onPress={account ? () => go('HistoryTransactionMemberDetail', { item }) : undefined}
                  testID={`money_${item.name}`}
                />
              ))}
            </BlockView>
          ) : (
            <EmptyState picture="emptySearchPhone" message={t('HISTORY_TRANSACTION.EMPTY')} />
          )
        }
      </LoadedPage>
    </Screen>
  );
}
