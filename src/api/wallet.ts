import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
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
  getAccount: operation<[], FinancialAccount>('get-financial-account', {
    body: () => ({ isoCode: getIsoCodeGlobal() }),
  }),
  getFinancialTransaction: list<[page: number, limit: number], FinancialTransaction>('get-financial-transaction', {
    body: (page, limit) => ({ page, limit, isoCode: getIsoCodeGlobal() }),
  }),
  getDetail: operation<[id: string], FinancialTransactionDetail>('get-detail-financial-transaction', {
    body: (id) => ({ id }),
  }),
  reportTransaction: operation<[Omit<TransactionReportRequest, 'isoCode'>], unknown>('create-report-transaction', {
    body: ({ transactionId, reasonReport, otherReport, paymentMethod }) => ({
      transactionId,
      isoCode: getIsoCodeGlobal(),
      ...(reasonReport && { reasonReport }),
      ...(otherReport && { otherReport }),
      ...(paymentMethod && { paymentMethod }),
    }),
    once: true,
  }),
});

export const { getFinancialTransaction, reportTransaction } = wallet;

/** Null where nobody is signed in; then nothing is sent. */
export const getFinancialAccountAPI = async () => (getUserIdGlobal() ? wallet.getAccount() : null);
export const getFinancialTransactionDetail = async (id: string) => (getUserIdGlobal() ? wallet.getDetail(id) : null);

export const { zuPayTopUpApi } = countryFamily(PATHS.payment, {
  zuPayTopUpApi: operation<[Omit<TopUpRequest, 'isoCode' | 'shopperIP'>], PaymentAnswer>('top-up-credit', {
    path: { TH: 'top-up-credit-th' },
    body: (request) => ({ isoCode: getIsoCodeGlobal(), ...request }),
    once: true,
    withIP: ['VN', 'TH'],
  }),
});
