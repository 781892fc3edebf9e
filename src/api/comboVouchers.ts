import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import { seenIn } from '@/lib/backend/looks';
import { mayBeCharged } from '@/lib/constants/payments.ts';
import type { PaymentAnswer } from '@/lib/records/money.ts';
import type {
  CancelPackageRequest,
  ComboVoucher,
  ComboVoucherTransaction,
  PayComboVoucherRequest,
  UserComboVoucher,
} from '@/lib/records/rewards.ts';
import { newGift } from './rewards';

const onePackage = (comboVoucherId: string) => ({ comboVoucherId });
const withIP = { VN: true, TH: true, ID: true, MY: true };

/** The wallet pays at once, and the package comes with the answer. */
type Payment = [Omit<PayComboVoucherRequest, 'shopperIP'>];

/** Voucher bundles. */
export const { getComboVoucher, getComboVoucherDetail, getFreeComboVoucher } = countryFamily(PATHS.apiAsker, {
  getComboVoucher: list<[], ComboVoucher>('get-list-combo-voucher', {
    path: { TH: 'get-list-combo-voucher-th' },
  }),
  getComboVoucherDetail: operation<[id: string], ComboVoucher>('get-combo-voucher-detail', {
    path: { TH: 'get-combo-voucher-detail-th' },
    body: onePackage,
  }),
  getFreeComboVoucher: operation<[id: string], unknown>('get-free-combo-voucher', {
    path: { TH: 'get-free-combo-voucher-th' },
    body: onePackage,
    once: () => newGift(() => true),
  }),
});

/** Saver packs: bundles, and subscriptions that bring new vouchers each period. */
export const {
  getListComboVoucherAPI,
  getListUserComboVoucherAPI,
  getUserComboVoucherDetailAPI,
  getListComboVoucherTransactionHistoriesAPI,
  getFreeComboVoucherAPI,
} = countryFamily(whereExtras(PATHS.apiAsker), {
  getListComboVoucherAPI: list<[], ComboVoucher>('get-list-combo-voucher-v2'),
  getListUserComboVoucherAPI: list<[{ isExpired: true }?], UserComboVoucher>('get-list-user-combo-voucher'),
  getUserComboVoucherDetailAPI: operation<[id: string], UserComboVoucher>('get-user-combo-voucher-detail', {
    body: (userComboVoucherId) => ({ userComboVoucherId }),
  }),
  getListComboVoucherTransactionHistoriesAPI: list<[], ComboVoucherTransaction>(
    'get-list-combo-voucher-transaction-histories',
  ),
  getFreeComboVoucherAPI: operation<[id: string], unknown>('get-free-combo-voucher', {
    body: onePackage,
    once: () => newGift(() => true),
  }),
});

export const { CancelComboVoucherSubscriptionAPI } = countryFamily(whereExtras(PATHS.apiAsker), {
  CancelComboVoucherSubscriptionAPI: operation<[CancelPackageRequest], unknown>('cancel-combo-voucher-subscription', {
    once: ({ userComboVoucherId }) =>
      seenIn(
        () => getUserComboVoucherDetailAPI(userComboVoucherId),
        ({ isCancelled }) => isCancelled,
      ),
  }),
});

/** Its vouchers are there as soon as it is paid. */
const bought = ({ payment }: Payment[0]) =>
  newGift<PaymentAnswer>(() => ({ payment, isPaid: true }), { isLate: mayBeCharged(payment) });

export const { payComboVoucher, payComboVoucherAPI } = countryFamily(
  { ...PATHS.payment, VN: 'v5/payment-vn' },
  {
    payComboVoucher: operation<Payment, PaymentAnswer>('pay-combo-voucher', {
      path: { VN: 'pay-combo-voucher-vn', TH: 'pay-combo-voucher-th' },
      withIP,
      once: bought,
    }),
    /** Pays for a saver pack. */
    payComboVoucherAPI: operation<Payment, PaymentAnswer>('pay-combo-voucher-indo', {
      path: { VN: 'pay-combo-voucher-vn', TH: 'pay-combo-voucher-th' },
      withIP,
      once: bought,
    }),
  },
);
