/*
 * Reads the customer's account and transactions, reports a transaction and tops up credit. Two
 * operations of `wallet` are exported as they are; the other two are wrapped to give null without
 * a user id. `zuPayTopUpApi` uses the transaction list as well, to find a top-up among the news.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { newIn } from '@/lib/backend/looks';
import { mayBeCharged, readTopUpMethod } from '@/lib/constants/payments.ts';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import type {
  FinancialAccount,
  FinancialTransaction,
  FinancialTransactionDetail,
  PaymentAnswer,
  TopUpRequest,
  TransactionReportRequest,
} from '@/lib/records/money.ts';

const wallet = countryFamily(PATHS.apiAsker, {
  getAccount: operation<[], FinancialAccount | null>('get-financial-account', {
    body: () => ({ isoCode: getIsoCodeGlobal() }),
  }),
  getFinancialTransaction: list<[page: number, limit: number], FinancialTransaction>('get-financial-transaction', {
    body: (page, limit) => ({ page, limit, isoCode: getIsoCodeGlobal() }),
  }),
  getDetail: operation<[id: string], FinancialTransactionDetail>('get-detail-financial-transaction', {
    body: (id) => ({ id }),
  }),
  reportTransaction: operation<[Omit<TransactionReportRequest, 'isoCode'>], unknown>('create-report-transaction', {
    // Each optional field joins only when it has a value: spreading undefined adds no key, so a
    // report without `otherReport` doesn't mention it at all.
    body: ({ transactionId, reasonReport, otherReport, paymentMethod }) => ({
      transactionId,
      isoCode: getIsoCodeGlobal(),
      ...(reasonReport && { reasonReport }),
      ...(otherReport && { otherReport }),
      ...(paymentMethod && { paymentMethod }),
    }),
    once: 'harmless',
  }),
});

export const { getFinancialTransaction, reportTransaction } = wallet;

/** Null where nobody is signed in; then nothing is sent. */
export const getFinancialAccountAPI = async () => (getUserIdGlobal() ? wallet.getAccount() : null);
/**
 * Null without a user id, as with `getFinancialAccountAPI`, so callers must expect null besides a
 * result.
 */
export const getFinancialTransactionDetail = async (id: string) => (getUserIdGlobal() ? wallet.getDetail(id) : null);

/**
 * Size of the single page that is searched for a top-up; transactions beyond it are not looked at.
 */
const NEWEST = 20;
/**
 * Keeps a transaction that merely has the same amount, but another kind of source, from passing
 * for a top-up.
 */
const isTopUp = ({ source }: FinancialTransaction): boolean => readTopUpMethod(source.name) !== undefined;

export const { zuPayTopUpApi } = countryFamily(PATHS.payment, {
  zuPayTopUpApi: operation<[Omit<TopUpRequest, 'isoCode' | 'shopperIP'>], PaymentAnswer>('top-up-credit', {
    path: { TH: 'top-up-credit-th' },
    // The country joins here. The argument type leaves out `shopperIP` too, so callers supply
    // neither.
    body: (request) => ({ isoCode: getIsoCodeGlobal(), ...request }),
    // What its owner pays by hand can't be paid before it has opened.
    once: ({ amount, payment }) =>
      newIn(
        () => getFinancialTransaction(1, NEWEST),
        (news) => news.some((one) => one.amount === amount && isTopUp(one)) && { payment, amount, isPaid: true },
        { isLate: mayBeCharged(payment) },
      ),
    withIP: { VN: true, TH: true, ID: false, MY: false },
  }),
});
