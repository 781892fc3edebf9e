import { type Gateway, methodRow, type PaymentMethod } from '@/lib/constants/payments.ts';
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
  /** Sign of that amount's money: the app may be in another country when the outcome is told. */
  currency?: string;
  /** And its line in the history of the wallet this. */
  method?: PaymentMethod;
  /** The bank that the customer transfers the money from. */
  bank?: string;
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

/** Null where the answer lacks what the way needs: the payment has not begun. */
type ToGateway = (data: PrepaymentResult, flow: PaymentFlow) => (() => void) | null;

/** The provider's app, or its page where that is missing. Each provider has its own names for the addresses. */
const app =
  (needed?: 'token'): ToGateway =>
  (data, flow) => {
    const url = data.redirect_url_http || data.payUrl || data.paymentUrl || data.url;
    const urlApp = data.redirect_url_app || data.deeplink;
    const { amount, payment } = data;
    return (needed ? data[needed] : url || urlApp)
      ? () => go('PaymentConfirmedAppToApp', { ...flow, data, amount, url, urlApp, paymentMethod: payment.method })
      : null;
  };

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
  account(data, flow) ??
  (data.url ? () => go('VTCPayWebview', { url: data.url, title: 'ATM & Internet Banking', ...flow }) : null);

const ownAccount: ToGateway = (payload) => () => go('BankInfoSubscription', { payload });

const GATEWAYS: Record<Gateway, ToGateway> = {
  app: app(),
  zaloPayApp: app('token'),
  page: webPage,
  qrPicture: qrCode,
  qrText,
  bank,
  account,
  ownAccount,
};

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
  const taken = methodRow(data?.payment.method)?.taken;
  if (!data || !taken) return { kind: 'none' };
  if (taken.by === 'card') return { kind: 'charging' };
  if (taken.by === 'wallet') return { kind: 'paid' };
  const open = taken.by === 'provider' && GATEWAYS[taken.gateway](data, flow);
  return open ? { kind: 'gateway', open } : { kind: 'none' };
}
