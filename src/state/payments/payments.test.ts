/*
 * Checks that a payment method leads to a screen where it can be paid, and that requests name the
 * payment properly. Answers are built with the backend's own `needsOf` and put through `wayOf`;
 * the screen is read from a mocked `go`, so nothing navigates. Further cases cover a failed charge
 * inside a successful call, and what `paymentOf` and `purchasePaymentOf` send.
 */
import { repayOutstanding } from '@/api/debts';
import * as http from '@/lib/backend/http';
import type { IsoCode } from '@/lib/constants/countries.ts';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import * as navigation from '@/lib/navigation';
import type { PrepaymentResult } from '@/lib/records/money.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { needsOf } from '../../../backend/gatewayNeeds.ts';
import { seedOf } from '../../../backend/world/index.ts';
import { type GatewayRoutes, wayOf } from './gateways';
import { paymentOf, purchasePaymentOf } from './payment';

/**
 * `more` is spread last, so a case can undo what `needsOf` gives: `{ token: undefined }` takes the
 * token away from a ZaloPay order.
 */
const answer = (method: PaymentMethod, country: IsoCode, more: object = {}): PrepaymentResult => ({
  payment: { method },
  amount: 100,
  ...needsOf(method, country, 'order-1'),
  ...more,
});

const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});
/**
 * Gives the name of the opened screen, or the kind of way where there is no gateway. `open` has to
 * run before `lastCall` is read.
 */
const leadsTo = (data: PrepaymentResult | undefined) => {
  const way = wayOf(data, { type: 'TOPUP' });
  if (way.kind !== 'gateway') return way.kind;
  way.open();
  return go.mock.lastCall?.[0];
};

/** What the customer pays with on each screen. */
const SHOWN: { [Screen in keyof GatewayRoutes]: (params: GatewayRoutes[Screen]) => unknown } = {
  // The key type asks for every screen in `GatewayRoutes`, so a new one doesn't compile until it
  // is listed here.
  PaymentConfirmedAppToApp: ({ url, urlApp, data }) => (url || urlApp) && data.payment,
  WebviewForPayment: ({ url }) => url,
  VTCPayWebview: ({ url }) => url,
  PayWithQRCode: ({ data }) => data.data,
  PayWithQRCodeString: ({ data }) => data.qrString,
  BankTransferInfo: ({ virtualAccountNumber }) => virtualAccountNumber,
  BankInfoSubscription: ({ payload }) => payload,
};

it.each(['VN', 'TH', 'ID', 'MY'] as const)('every method that is offered in %s can be paid with', (country) => {
  const { settings } = seedOf(country, { origin: '', photoStorage: {} as never, cardPublicKey: '' });
  const offered = new Set(
    Object.values(settings.settingSystem.paymentMethods).flatMap((list) => list.map(({ name }) => name)),
  );
  // Paid to the tasker.
  offered.delete('CASH');
  // Collects the names instead of stopping at the first, so that a failure shows every method that
  // is stuck.
  const stuck = [...offered].filter((method) => {
    const way = leadsTo(answer(method, country));
    if (way === 'charging' || way === 'paid') return false;
    // For a method that leads nowhere this may still be the call of an earlier one. `way` is
    // 'none' then and differs from `screen`, so the method counts as stuck before `SHOWN` is
    // asked.
    const [screen, params] = (go.mock.lastCall ?? []) as [keyof GatewayRoutes, never];
    return way !== screen || !SHOWN[screen](params);
  });
  expect(stuck).toEqual([]);
});

it.each([
  ['a ZaloPay order without its token', answer('ZALO_PAY', 'VN', { token: undefined })],
  ['a VietQR code that says nothing', answer('VIET_QR', 'VN', { qrString: '' })],
  ['a method of somewhere else', answer('GRAB_PAY_BY_MOCA', 'VN')],
  ['an empty answer', undefined],
])('%s leads nowhere', (_name, data) => expect(leadsTo(data)).toBe('none'));

it.each<[PaymentMethod, object]>([
  ['KREDIVO', { payUrl: 'https://provider.example' }],
  ['KREDIVO', { paymentUrl: 'https://provider.example' }],
  ['MOMO', { payUrl: '', deeplink: 'momo://pay' }],
  ['SHOPEE_PAY', { redirect_url_app: 'shopeevn://pay' }],
])('a payment by %s continues with the only address in %j', (method, addresses) => {
  expect(leadsTo({ payment: { method }, ...addresses })).toBe('PaymentConfirmedAppToApp');
});

it('a debt that could not be charged is still open, although the call went well', async () => {
  // The call itself succeeds and the refusal lies in its data, where `repayOutstanding` has to
  // find it.
  jest.spyOn(http, 'fetchAPI').mockResolvedValue(http.answered({ data: { error: 'PAYMENT_ERROR' } }));
  const result = await repayOutstanding({ outstandingPaymentId: 'd1', isoCode: 'VN', payment: { method: 'CREDIT' } });
  expect(result.error?.code).toBe('PAYMENT_ERROR');
});

const cardInfo = { _id: 'c1', number: '4821', type: 'visa' };
const walletInfo = { phoneNumber: '0812345678', countryCode: '+66', isSave: true };
// The columns are the option, what both functions add to `method`, and what a purchase adds beyond
// that. The card gives `cardId` for a booking, and its number and type as well for a purchase.
it.each<[PaymentMethodOption, object, object]>([
  [{ value: 'CARD', cardInfo }, { cardId: 'c1' }, { cardNumber: '4821', cardType: 'visa' }],
  [{ value: 'TRUE_MONEY', walletInfo }, walletInfo, {}],
  [{ value: 'VIRTUAL_ACCOUNT', bank: 'bca' }, { bank: 'bca' }, {}],
  [{ value: 'BANK_TRANSFER', bankInfo: { name: 'VCB', value: 'Vietcombank' } }, { bank: 'Vietcombank' }, {}],
  // What is left of an earlier choice stays at home.
  [{ value: 'MOMO', cardInfo, walletInfo }, {}, {}],
])('names %j to the backend', (option, booked, more) => {
  expect(paymentOf(option)).toEqual({ method: option.value, ...booked });
  expect(purchasePaymentOf(option)).toEqual({ method: option.value, ...booked, ...more });
});
