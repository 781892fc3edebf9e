/*
 * Draws the wallet's transaction history as a paged list with one row per record. The page source
 * is built once at module level, usePages turns it into list props, and those are spread into
 * ListPage. A row works out its title, sign, picture and color from the record alone, then hands
 * the record and the finished title to the detail screen when pressed.
 */
import { getFinancialTransaction } from '@/api/wallet';
import { Skeleton } from '@/components/blocks/skeletons';
import { Picture } from '@/components/images/Picture';
import { ListPage } from '@/components/loaded/ListPage';
import { TransactionRow } from '@/components/payments/TransactionRow';
import { pages } from '@/lib/backend/answers';
import { usePages } from '@/lib/backend/loaded';
import { formatDate } from '@/lib/dates/dates';
import { go } from '@/lib/navigation';
import type { FinancialTransaction } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { NothingYet } from './NothingYet';
import { getTitleFATransaction, isOutgoing } from './transactionTitle';

/**
 * The direction of the record picks the sign, which is then put in front of the written amount. A
 * type D record gets "+" unless its account type is T, which turns it into "-".
 */
const LOOKS = {
  out: { sign: '-', picture: 'icWalletMinus', color: THEME.COLOR.red },
  in: { sign: '+', picture: 'icWalletPlus', color: THEME.SECONDARY_COLOR },
} as const;

function TransactionItem({ data }: { data: FinancialTransaction }) {
  const { t, locale } = useTranslations();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  // Worked out once and used twice, so the detail screen receives the same words that the row
  // shows.
  const title = getTitleFATransaction(data, t, locale);
  const { sign, picture, color } = LOOKS[isOutgoing(data) ? 'out' : 'in'];
  return (
    <TransactionRow
      left={<Picture name={picture} />}
      title={title}
      detail={formatDate(locale, data.date)}
      amount={`${sign}${writeMoney(data.amount, currency)}`}
      color={color}
      onPress={() => go('TransactionDetail', { transactionData: data, titleFATransaction: title })}
      titleTestID={`TransactionList_Title_${data.amount}`}
      amountTestID={`TransactionList_Amount_${data.amount}`}
    />
  );
}

/**
 * Built outside the component, so usePages is given the same object on each render.
 */
const transactions = pages(getFinancialTransaction, 100);

/** What came into the wallet and what went out, the latest first. */
export function TransactionsTab() {
  const list = usePages(transactions);
  return (
    <ListPage
      {...list}
      isPlain
      skeleton={<Skeleton shape="cards" />}
      empty={<NothingYet picture="imgTransactionEmpty" title="TRANSACTION_EMPTY" />}
      renderItem={({ item }) => <TransactionItem data={item} />}
      testID="transactionList"
    />
  );
}
