/*
 * Goes from the invitation of friends to the packs, pays for a subscription, looks at it among the
 * customer's own and at its payment, and takes a free bundle at the end. The purchase comes first
 * because the own packs and the history of payments need one. The bundles are reached by an opened
 * push message instead of the menu.
 */
import { enterIn, guide, type Tour } from './guide.ts';
import { signIn } from './steps.ts';

const MINH = { isoCode: 'VN', phone: '0987000808', password: 'Minh1234', name: 'Minh', wallet: 60_000 };

/** Opens every screen about packs of vouchers and invited friends, and shows each. */
export const tourVouchers: Tour = async (walk, language, show) => {
  const { page, control, tap } = walk;
  const { back, screen } = guide(walk, show);
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...MINH, language });
  await control.send('world', { live: false });
  await enterIn(walk, language);
  await signIn(walk, MINH.phone, MINH.password);

  await tap('Tab_Account');
  await tap('menuShareMyFriends');
  await screen('invitation', 'referralGifts');
  await back();
  await tap('menuSavingsPackage');
  await screen('packs', 'item-0');
  await tap('item-1');
  await screen('a subscription', 'detailVoucher');
  await tap('chooseThisVoucherBtn');
  await screen('paying for it', 'paymentCombo');
  await tap('btnChoosePaymentMethod');
  await tap('paymentMethodZupay');
  await tap('paymentCombo');
  await screen('paid', 'btnSeeGift');
  await tap('btnSeeGift');
  await screen('own packs', 'listOwnPackages');
  // The ids item-0 and item-1 are also used in the list of packs for sale, so the search is
  // limited to the customer's own list.
  await page.getByTestId('listOwnPackages').getByTestId('item-0').click();
  await screen('own subscription', 'btnUsePackage');
  await tap('btnPackageOptions');
  await screen('options', 'btnCancelSubscription');
  await tap('btnCancelSubscription');
  await screen('question before the end', 'btnActionAlert0');
  await tap('btnActionAlert0');
  await screen('reasons', 'reason_0');
  // Left without choosing a reason, so the tour does not carry the cancelling through to its end.
  await back();
  await back();
  await tap('historyBtn');
  await screen('payments', 'item_history_transaction_0');
  await tap('item_history_transaction_0');
  await screen('a payment', 'packagePaymentAmount');
  await back();
  await back();
  await back();

  const data = { navigateTo: 'ComboVoucherList' };
  await control.send('push', { customerId, title: 'Cheaper together', body: 'Have a look', data, opened: true });
  await screen('bundles', 'btnVoucher');
  // The free bundle is found as the last in the list. It goes straight to comboPaid, with no
  // payment step between.
  await page.getByTestId('btnVoucher').last().click();
  await screen('a free bundle', 'detailVoucher');
  await tap('chooseThisVoucherBtn');
  await screen('taken', 'comboPaid');
};
