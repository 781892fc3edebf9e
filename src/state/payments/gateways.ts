import { PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { go } from '@/lib/navigation';
import type { PrepaymentResult } from '@/lib/records/money.ts';

// Where each method is paid once the backend has begun the payment. One table for whatever is paid.

/** What is paid for; pages that report an outcome answer by it. */
export type PaymentUse = 'POST_TASK' | 'TOPUP' | 'RECHARGE' | 'COMBO_VOUCHER' | 'SUBSCRIPTION';

export interface PaymentFlow {
  /** This payment among all others of the customer, also those of the same thing. Its screens know it by that. */
  paymentId?: string;
  type: PaymentUse;
  /** The booked task that is paid before the work. */
  taskId?: string;
  /** Of a voucher bundle, as the message about its outcome names it. */
  comboVoucherId?: string;
  /** A plan of many visits. */
  subscriptionId?: string;
  /** An unpaid amount of a past booking. */
  debtId?: string;
  /** The messages about the outcome of a top-up name nothing else. */
  amount?: number;
}

interface WebPageParams extends PaymentFlow {
  url?: string;
  title?: string;
}

export interface GatewayRoutes {
  /** A page that is paid on; the outcome comes from the backend. */
  WebviewForPayment: WebPageParams;
  /** A bank's page, which tells the outcome itself. */
  VTCPayWebview: WebPageParams;
  PaymentConfirmedAppToApp: PaymentFlow & {
    data: PrepaymentResult;
    /** The provider's page; `urlApp` opens its app. */
    url?: string;
    urlApp?: string;
    paymentMethod: PaymentMethod;
  };
  PayWithQRCode: PaymentFlow & { data: PrepaymentResult; title?: string; typePayment?: PaymentMethod };
  PayWithQRCodeString: PaymentFlow & { data: PrepaymentResult; paymentMethod: PaymentMethod };
  BankTransferInfo: PaymentFlow & PrepaymentResult;
  /** An account of ours, for plans. */
  BankInfoSubscription: { payload: PrepaymentResult };
}

/** Where customers are while they pay. */
export const PAYMENT_SCREENS = [
  'WebviewForPayment',
  'VTCPayWebview',
  'PaymentConfirmedAppToApp',
  'PayWithQRCode',
  'PayWithQRCodeString',
  'BankTransferInfo',
] as const satisfies readonly (keyof GatewayRoutes)[];

/** Null where the answer lacks what the way needs: the payment has not begun. */
type ToGateway = (data: PrepaymentResult, flow: PaymentFlow) => (() => void) | null;

type AddressField = 'url' | 'payUrl' | 'paymentUrl' | 'redirect_url_http';

const otherApp =
  (
    address: AddressField,
    appLink?: 'deeplink' | 'redirect_url_app',
    needed: keyof PrepaymentResult = address,
  ): ToGateway =>
  (data, flow) =>
    data[needed]
      ? () =>
          go('PaymentConfirmedAppToApp', {
            ...flow,
            data,
            amount: data.amount,
            url: data[address],
            ...(appLink && data[appLink] && { urlApp: data[appLink] }),
            paymentMethod: data.payment.method,
          })
      : null;

const qrCode: ToGateway = (data, flow) =>
  data.data || data.qrUrl || data.qrString
    ? () => go('PayWithQRCode', { ...flow, data, amount: data.amount, typePayment: data.payment.method })
    : null;

const qrText: ToGateway = (data, flow) =>
  data.qrString ? () => go('PayWithQRCodeString', { ...flow, data, paymentMethod: data.payment.method }) : null;

const webPage: ToGateway = ({ data: url }, flow) => (url ? () => go('WebviewForPayment', { url, ...flow }) : null);

const account: ToGateway = (data, flow) =>
  data.virtualAccountNumber ? () => go('BankTransferInfo', { ...flow, ...data }) : null;

/** Indonesian banks give the customer an account to pay into, all others a page. */
const bank: ToGateway = (data, flow) =>
  data.url
    ? () => go('VTCPayWebview', { url: data.url, title: 'ATM & Internet Banking', ...flow })
    : account(data, flow);

const ownAccount: ToGateway = (payload) => () => go('BankInfoSubscription', { payload });

const GATEWAYS: { [Method in PaymentMethod]?: ToGateway } = {
  [PAYMENT_METHOD.trueMoney]: webPage,
  [PAYMENT_METHOD.bankTransfer]: bank,
  [PAYMENT_METHOD.virtualAccount]: account,
  [PAYMENT_METHOD.directTransfer]: ownAccount,
  [PAYMENT_METHOD.promptPay]: qrCode,
  [PAYMENT_METHOD.idQRIS]: qrCode,
  [PAYMENT_METHOD.duitNow]: qrCode,
  [PAYMENT_METHOD.vietQR]: qrText,
  [PAYMENT_METHOD.shopeePay]: otherApp('redirect_url_http', 'redirect_url_app'),
  [PAYMENT_METHOD.zaloPay]: otherApp('url', undefined, 'token'),
  [PAYMENT_METHOD.momo]: otherApp('payUrl', 'deeplink'),
  [PAYMENT_METHOD.vnPay]: otherApp('paymentUrl'),
  [PAYMENT_METHOD.idGoPay]: otherApp('paymentUrl'),
  [PAYMENT_METHOD.idDANA]: otherApp('paymentUrl'),
  // Its address comes under either name.
  [PAYMENT_METHOD.kredivo]: (data, flow) => otherApp(data.paymentUrl ? 'paymentUrl' : 'payUrl')(data, flow),
  [PAYMENT_METHOD.touchNGo]: otherApp('paymentUrl'),
};

/** Paid with a provider, and before the work. */
export const isPaidAhead = (method: PaymentMethod): boolean => method in GATEWAYS;

const WALLETS: readonly PaymentMethod[] = [
  PAYMENT_METHOD.credit,
  PAYMENT_METHOD.zuPayBusiness,
  PAYMENT_METHOD.zupayBenefit,
];

/** Paid as soon as it is booked. */
export const isFromWallet = (method: PaymentMethod): boolean => WALLETS.includes(method);

/** How a payment goes on after the backend has accepted it. */
export type PaymentWay =
  /** The customer pays on this screen. */
  | { kind: 'gateway'; open: () => void }
  /** The card is being charged; the outcome is told later. */
  | { kind: 'charging' }
  /** Taken from a wallet at once. */
  | { kind: 'paid' }
  /** The answer leads nowhere. */
  | { kind: 'none' };

export function wayOf(data: PrepaymentResult | undefined, flow: PaymentFlow): PaymentWay {
  const method = data?.payment?.method;
  if (!method || data.error) return { kind: 'none' };
  if (method === PAYMENT_METHOD.card) return { kind: 'charging' };
  if (isFromWallet(method)) return { kind: 'paid' };
  const open = GATEWAYS[method]?.(data, flow);
  return open ? { kind: 'gateway', open } : { kind: 'none' };
}
