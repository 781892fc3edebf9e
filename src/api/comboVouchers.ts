/*
 * Lists voucher bundles and saver packs, and lets the customer take, buy or cancel them. Taking
 * and paying share `newPackage`, which looks for the bundle among the customer's own packages or,
 * in a country without the extras, leaves the search to `newGift`. Cancelling is recognised by the
 * package's own detail instead.
 */
import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import type { Look } from '@/lib/backend/intents';
import { newIn, seenIn } from '@/lib/backend/looks';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { mayBeCharged } from '@/lib/constants/payments.ts';
import { byCountry } from '@/lib/globals';
import type { PaymentAnswer } from '@/lib/records/money.ts';
import type {
  CancelPackageRequest,
  ComboVoucher,
  ComboVoucherTransaction,
  PayComboVoucherRequest,
  UserComboVoucher,
} from '@/lib/records/rewards.ts';
import { newGift } from './rewards';

/**
 * Turns the bare id that callers pass into the request's body.
 */
const onePackage = (comboVoucherId: string) => ({ comboVoucherId });
/**
 * Set for all four countries. The `Payment` type leaves `shopperIP` out, so callers do not pass it
 * themselves.
 */
const withIP = { VN: true, TH: true, ID: true, MY: true };

/** The wallet pays at once, and the package comes with the answer. */
type Payment = [Omit<PayComboVoucherRequest, 'shopperIP'>];

/**
 * Besides serving callers, this list is where `newPackage` looks for what was bought or taken.
 */
const { getListUserComboVoucherAPI } = countryFamily(whereExtras(PATHS.apiAsker), {
  getListUserComboVoucherAPI: list<[{ isExpired: true }?], UserComboVoucher>('get-list-user-combo-voucher'),
});

export { getListUserComboVoucherAPI };

/** A package that was bought or taken is among the customer's own. Malaysia lists only the vouchers in it. */
const newPackage = <Answer>(id: string, answer: Answer | true, more?: Pick<Look<Answer>, 'isLate'>) =>
  byCountry(HAS_EXTRAS)
    ? newIn<UserComboVoucher, Answer>(
        getListUserComboVoucherAPI,
        (packages) => packages.some(({ comboVoucherId }) => comboVoucherId === id) && answer,
        more,
      )
    : newGift<Answer>(() => answer, more);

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
    // The operation's answer has no known shape, so plain `true` stands for it once the package is
    // there.
    once: (id) => newPackage(id, true),
  }),
});

/** Saver packs: bundles, and subscriptions that bring new vouchers each period. */
export const {
  getListComboVoucherAPI,
  getUserComboVoucherDetailAPI,
  getListComboVoucherTransactionHistoriesAPI,
  getFreeComboVoucherAPI,
} = countryFamily(whereExtras(PATHS.apiAsker), {
  getListComboVoucherAPI: list<[], ComboVoucher>('get-list-combo-voucher-v2'),
  getUserComboVoucherDetailAPI: operation<[id: string], UserComboVoucher>('get-user-combo-voucher-detail', {
    body: (userComboVoucherId) => ({ userComboVoucherId }),
  }),
  getListComboVoucherTransactionHistoriesAPI: list<[], ComboVoucherTransaction>(
    'get-list-combo-voucher-transaction-histories',
  ),
  getFreeComboVoucherAPI: operation<[id: string], unknown>('get-free-combo-voucher', {
    body: onePackage,
    // Recognised in the same way as `getFreeComboVoucher`; the two differ in their family and in
    // Thailand's end of the path.
    once: (id) => newPackage(id, true),
  }),
});

export const { CancelComboVoucherSubscriptionAPI } = countryFamily(whereExtras(PATHS.apiAsker), {
  CancelComboVoucherSubscriptionAPI: operation<[CancelPackageRequest], unknown>('cancel-combo-voucher-subscription', {
    // A cancelled package can still be fetched and carries a flag, so the look reads its detail
    // and does not wait for it to vanish. The id is that of the customer's own package, not the
    // `comboVoucherId` of the bundle it came from.
    once: ({ userComboVoucherId }) =>
      seenIn(
        () => getUserComboVoucherDetailAPI(userComboVoucherId),
        ({ isCancelled }) => isCancelled,
      ),
  }),
});

/** It is there as soon as it is paid. */
const bought = ({ comboVoucherId, payment }: Payment[0]) =>
  newPackage<PaymentAnswer>(comboVoucherId, { payment, isPaid: true }, { isLate: mayBeCharged(payment) });

/**
 * The later key wins in the spread, so Vietnam's payments go to its own base path while the other
 * countries keep theirs. The two operations differ only in their general end of the path: in
 * Vietnam and Thailand both name the same one.
 */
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
