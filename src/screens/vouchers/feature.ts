/*
 * Declares the voucher screens to the navigation: which params each route takes and which module
 * draws it. The modules are imported inside functions, so the code of a screen is loaded only when
 * its loader is called. Two entries also work out params in an outside function, which gives a
 * falsy value when there are none to give.
 */
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import type { Screens } from '@/lib/navigation';
import type { ComboVoucher, ComboVoucherTransaction, UserComboVoucher } from '@/lib/records/rewards.ts';
import type { NotificationSocketMessage } from '@/lib/records/shell.ts';

/** What was bought, or the message that tells how its payment ended. */
type Purchase = { payload: ComboVoucher | NotificationSocketMessage['data'] };

/**
 * Declaration merging adds these routes to the navigation module's own interface; nothing of it
 * exists at run time.
 */
declare module '@/lib/navigation' {
  interface RouteParams {
    ComboVoucherList: undefined;
    ComboVoucherDetail: { payload: ComboVoucher | { _id: string } };
    ComboVoucherConfirmed: { payload: ComboVoucher };
    ComboVoucherPaymentSuccess: Purchase;
    ComboVoucherPaymentFailed: Purchase;

    SavingsPackage: { screen?: 'ListVoucher' | 'MyVoucher' } | undefined;
    /**
     * Checking typeDetailScreen narrows data to a pack for sale or to a held one, so the two must
     * be passed as a matching pair.
     */
    DetailSavingsPackage:
      | { typeDetailScreen: 'ComboAndSubscription'; data: ComboVoucher }
      | { typeDetailScreen: 'MyComboAndSubscription' | 'ExpiredComboAndSubscription'; data: UserComboVoucher };
    PaymentSavingsPackage: { payload: ComboVoucher };
    ReasonForCancel: Pick<UserComboVoucher, 'cancellationReasons'> & { userComboVoucherId: string };
    TransactionHistory: { screen: 'TransactionHistory' | 'VoucherHistory' } | undefined;
    DetailTransactionHistory: { item: ComboVoucherTransaction };
  }
}

export const vouchers: Screens = {
  ComboVoucherList: { load: () => import('./ComboVoucherList'), outside: true },
  ComboVoucherDetail: {
    load: () => import('./ComboVoucherDetail'),
    // comboVoucherId wins over recordId: a recordId of 'a1' alone gives { payload: { _id: 'a1' }
    // }, and with neither there are no params.
    outside: ({ recordId, comboVoucherId = recordId }) => comboVoucherId && { payload: { _id: comboVoucherId } },
  },
  // Shares its module with PaymentSavingsPackage, so a change to PayVouchers reaches both routes.
  ComboVoucherConfirmed: () => import('./PayVouchers'),
  ComboVoucherPaymentSuccess: () => import('./PaymentOutcome'),
  ComboVoucherPaymentFailed: () => import('./PaymentOutcome'),

  SavingsPackage: {
    load: () => import('./SavingsPackage'),
    outside: () => byCountry(HAS_EXTRAS) && { screen: 'ListVoucher' },
  },
  DetailSavingsPackage: () => import('./DetailSavingsPackage'),
  PaymentSavingsPackage: () => import('./PayVouchers'),
  ReasonForCancel: () => import('./ReasonForCancel'),
  TransactionHistory: () => import('./TransactionHistory'),
  DetailTransactionHistory: () => import('./DetailTransactionHistory'),
};
