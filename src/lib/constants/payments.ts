import type { IsoCode } from './countries.ts';
import type { ValueOf } from './mirror.ts';
import { SERVICES } from './services.ts';

/** Where a provider is paid. What each opens stands in `state/payments/gateways.ts`. */
export type Gateway = 'app' | 'zaloPayApp' | 'page' | 'qrPicture' | 'qrText' | 'bank' | 'account' | 'ownAccount';

/** Who takes the money, and when. */
type Taking =
  /** The tasker, after the work. */
  | { by: 'tasker' }
  /** The card’s bank, after the work. The card is charged again without asking. */
  | { by: 'card' }
  /** A balance of the customer’s, with the booking. */
  | { by: 'wallet'; balance: 'FMainAccount' | 'zuPayBusiness' | 'zuPayBenefit' }
  /** A provider, before the work, each time anew. */
  | { by: 'provider'; gateway: Gateway }
  /** Another company, in whose app the booking was made. */
  | { by: 'partner' };

interface MethodRecord {
  /** The `method` of a payment record, and of the server’s settings, which say where it is offered. */
  value: string;
  /** In test IDs. */
  name: string;
  /** A text: brands stand in `texts/names.ts`. */
  label: string;
  /** A picture. */
  icon: string;
  /** An icon that stands for it in small rows, where brands show their picture. */
  line?: string;
  /** In the chooser, where it is not `paymentMethod` and the name. */
  testID?: string;
  /** The server’s offers for it are shown. */
  hasOffers?: true;
  taken: Taking;
}

/** All that the app knows of each payment method, in one entry. `credit` is the zuPay wallet. */
const METHODS = {
  card: {
    value: 'CARD',
    name: 'Visa/Master',
    label: 'PAYMENT_METHOD_CARD',
    icon: 'payCard',
    line: 'credit-card',
    taken: { by: 'card' },
  },
  bankTransfer: {
    value: 'BANK_TRANSFER',
    name: 'ATM/InternetBanking',
    label: 'PAYMENT_METHOD_BANK_TRANSFER',
    icon: 'payBankTransfer',
    testID: 'paymentMethodBankTransfer',
    taken: { by: 'provider', gateway: 'bank' },
  },
  credit: {
    value: 'CREDIT',
    name: 'zuPay',
    label: 'PAYMENT_METHOD_CREDIT',
    icon: 'icZupay',
    line: 'wallet-fill',
    testID: 'paymentMethodZupay',
    taken: { by: 'wallet', balance: 'FMainAccount' },
  },
  momo: {
    value: 'MOMO',
    name: 'MoMo',
    label: 'PAYMENT_METHOD_MOMO',
    icon: 'payMomo',
    taken: { by: 'provider', gateway: 'app' },
  },
  directTransfer: {
    value: 'DIRECT_TRANSFER',
    name: 'DirectTransfer',
    label: 'PAYMENT_METHOD_DIRECT_TRANSFER',
    icon: 'payDirectTransfer',
    taken: { by: 'provider', gateway: 'ownAccount' },
  },
  cash: {
    value: 'CASH',
    name: 'Cash',
    label: 'PAYMENT_METHOD_DIRECT_CASH',
    icon: 'payCash',
    line: 'money',
    taken: { by: 'tasker' },
  },
  zaloPay: {
    value: 'ZALO_PAY',
    name: 'Zalopay',
    label: 'PAYMENT_METHOD_ZALO_PAY',
    icon: 'payZaloPay',
    testID: 'paymentMethodZaloPay',
    taken: { by: 'provider', gateway: 'zaloPayApp' },
  },
  grabPayByMoca: {
    value: 'GRAB_PAY_BY_MOCA',
    name: 'GrabPay',
    label: 'PAYMENT_METHOD_GRAB_PAY_BY_MOCA',
    icon: 'icZupay',
    taken: { by: 'partner' },
  },
  promptPay: {
    value: 'PROMPT_PAY',
    name: 'PromptPay',
    label: 'PAYMENT_METHOD_PROMT_PAY',
    icon: 'payPromptPay',
    taken: { by: 'provider', gateway: 'qrPicture' },
  },
  trueMoney: {
    value: 'TRUE_MONEY',
    name: 'TrueMoney',
    label: 'PAYMENT_METHOD_TRUE_MONEY',
    icon: 'payTrueMoney',
    hasOffers: true,
    taken: { by: 'provider', gateway: 'page' },
  },
  shopeePay: {
    value: 'SHOPEE_PAY',
    name: 'ShopeePay',
    label: 'PAYMENT_METHOD_SHOPEE_PAY',
    icon: 'payShopeePay',
    hasOffers: true,
    taken: { by: 'provider', gateway: 'app' },
  },
  tiki: {
    value: 'TIKI',
    name: 'Tiki',
    label: 'PAYMENT_METHOD_TIKI',
    icon: 'icZupay',
    taken: { by: 'partner' },
  },
  vnPay: {
    value: 'VN_PAY',
    name: 'VNPAY',
    label: 'PAYMENT_METHOD_VN_PAY',
    icon: 'payVnPay',
    testID: 'paymentMethodVNPay',
    taken: { by: 'provider', gateway: 'app' },
  },
  idGoPay: {
    value: 'GO_PAY',
    name: 'GO_PAY',
    label: 'PAYMENT_METHOD_GO_PAY',
    icon: 'payGoPay',
    testID: 'paymentMethodGoPay',
    taken: { by: 'provider', gateway: 'app' },
  },
  idQRIS: {
    value: 'QRIS',
    name: 'QRIS',
    label: 'PAYMENT_METHOD_QRIS',
    icon: 'payQris',
    taken: { by: 'provider', gateway: 'qrPicture' },
  },
  idDANA: {
    value: 'DANA',
    name: 'DANA',
    label: 'PAYMENT_METHOD_DANA',
    icon: 'payDana',
    taken: { by: 'provider', gateway: 'app' },
  },
  vietQR: {
    value: 'VIET_QR',
    name: 'VietQR',
    label: 'PAYMENT.VIET_QR',
    icon: 'payVietQr',
    taken: { by: 'provider', gateway: 'qrText' },
  },
  virtualAccount: {
    value: 'VIRTUAL_ACCOUNT',
    name: 'VirtualAccount',
    label: 'PAYMENT_METHOD_VIRTUAL_ACCOUNT',
    icon: 'payVirtualAccount',
    taken: { by: 'provider', gateway: 'account' },
  },
  kredivo: {
    value: 'KREDIVO',
    name: 'Kredivo',
    label: 'PAYMENT_METHOD_KREDIVO',
    icon: 'payKredivo',
    taken: { by: 'provider', gateway: 'app' },
  },
  zuPayBusiness: {
    value: 'ZUPAY_BUSINESS',
    name: 'zuPayBusiness',
    label: 'PAYMENT_METHOD_FLEXIBLE_ACCOUNT',
    icon: 'icZupay',
    taken: { by: 'wallet', balance: 'zuPayBusiness' },
  },
  zupayBenefit: {
    value: 'ZUPAY_BENEFIT',
    name: 'zupayBenefit',
    label: 'PAYMENT_METHOD_BENEFIT_ACCOUNT',
    icon: 'icZupay',
    taken: { by: 'wallet', balance: 'zuPayBenefit' },
  },
  duitNow: {
    value: 'DUIT_NOW',
    name: 'DUIT_NOW',
    label: 'PAYMENT_METHOD_DUIT_NOW',
    icon: 'payDuitNow',
    testID: 'paymentMethodDuitNow',
    taken: { by: 'provider', gateway: 'qrPicture' },
  },
  touchNGo: {
    value: 'TOUCH_N_GO',
    name: 'TOUCH_N_GO',
    label: 'PAYMENT_METHOD_TOUCH_N_GO',
    icon: 'payTouchNGo',
    testID: 'paymentMethodTouchNGo',
    taken: { by: 'provider', gateway: 'app' },
  },
} as const satisfies Record<string, MethodRecord>;

type Method = ValueOf<typeof METHODS>;
export type PaymentMethod = Method['value'];

/** Labels and pictures by name: what reads them fails to compile where a text or a picture is missing. */
export interface PaymentMethodRow extends MethodRecord {
  value: PaymentMethod;
  label: Method['label'];
  icon: Method['icon'];
  line?: Extract<Method, { line: string }>['line'];
}

export const PAYMENT_METHOD = Object.fromEntries(Object.entries(METHODS).map(([name, { value }]) => [name, value])) as {
  readonly [Name in keyof typeof METHODS]: (typeof METHODS)[Name]['value'];
};

export const PAYMENT_METHOD_LIST: readonly PaymentMethodRow[] = Object.values(METHODS);

/** Nothing for methods that only the server knows. */
export const methodRow = (method?: string | null): PaymentMethodRow | undefined =>
  PAYMENT_METHOD_LIST.find(({ value }) => value === method);

const takenOf = (method?: string | null): Taking | undefined => methodRow(method)?.taken;

/** Paid with a provider, and before the work. */
export const isPaidAhead = (method?: string | null): boolean => takenOf(method)?.by === 'provider';

/** Which of the customer’s balances pays. */
export function balanceOf(method?: string | null) {
  const taken = takenOf(method);
  return taken?.by === 'wallet' ? taken.balance : undefined;
}

/** Paid as soon as it is booked. */
export const isFromWallet = (method?: string | null): boolean => balanceOf(method) !== undefined;

/** Pays for what repeats without asking the customer anew. */
export const canRenew = (method?: string | null): boolean => isFromWallet(method) || takenOf(method)?.by === 'card';

/** The `status` of a prepaid task's payment; only `paid` lets the work begin. */
export const STATUS_OF_PREPAYMENT = {
  new: 'NEW',
  paid: 'paid',
  error: 'ERROR',
  canceled: 'CANCELED',
  charging: 'CHARGING',
} as const;
export type PrepaymentStatus = ValueOf<typeof STATUS_OF_PREPAYMENT>;

/** A card is charged without its owner, and it may take its bank a while: the question before it is charged once more. */
export const mayBeCharged = ({ method }: { method: PaymentMethod }) =>
  method === PAYMENT_METHOD.card ? 'CARD_MAY_BE_CHARGED' : undefined;

/**
 * What a method is chosen for; the texts name the lists in the server's `paymentMethods`. `recharge` pays debts,
 * `topUp` fills the wallet.
 */
export const TYPE_OF_PAYMENT = {
  bookTask: 'bookTask',
  subscription: 'subscription',
  comboVoucher: 'comboVoucher',
  recharge: 'recharge',
  topUp: 'topUp',
} as const;
export type PaymentPurpose = ValueOf<typeof TYPE_OF_PAYMENT>;

/** Their bookings keep all payment methods in the Lunar New Year season. */
const OPEN_AT_TET: readonly string[] = [
  SERVICES.HOME_MOVING,
  SERVICES.INDUSTRIAL_CLEANING,
  SERVICES.OFFICE_CLEANING,
  SERVICES.OFFICE_CARPET_CLEANING,
  SERVICES.CHILD_CARE,
  SERVICES.ELDERLY_CARE,
  SERVICES.PATIENT_CARE,
  SERVICES.DISINFECTION_SERVICE,
  SERVICES.GROCERY_ASSISTANT,
];

/** Whether a Tet booking can only be paid by the methods that the operator names for the season. */
export const isLimitedAtTet = (serviceName = ''): boolean => !OPEN_AT_TET.includes(serviceName);

/** Names in a task's `fromPartner` that stand for a booking through a partner. */
export const PARTNERS: readonly string[] = ['MOMO', 'ZALO_PAY', 'VN_PAY', 'TIKI'];

/** The payment methods and providers that the wallet's history names, as in "TOP_UP_CREDIT_MOMO". */
export const METHODS_IN_HISTORY: readonly string[] = [
  'ADYEN',
  'CARD',
  'BANK_TRANSFER',
  'GRAB_PAY_BY_MOCA',
  'MOMO',
  'VTC_PAY',
  'ZALO_PAY',
  'TRUE_MONEY',
  'SHOPEE_PAY',
  'VN_PAY',
];

/** How a top-up in the wallet's history was paid: empty where its name doesn't say so, undefined for anything else. */
export function readTopUpMethod(sourceName: string): string | undefined {
  const match = /^TOP_UP_CREDIT(?:_(\w+))?$/.exec(sourceName);
  return match ? (match[1] ?? '') : undefined;
}

export const CARD_TYPE = { CARD_VISA: 'visa', CARD_VISA_DANKORK: 'visadankort', CARD_MASTER: 'mc' } as const;

export const STATUS_CARD = { active: 'ACTIVE', disabled: 'DISABLED', expired: 'EXPIRED' } as const;

/** Banks of Indonesian virtual accounts. */
export const BANKS_INDONESIA = [
  { name: 'permata', text: 'BANKS.PERMATA', icon: 'bankPermata' },
  { name: 'bca', text: 'BANKS.BCA', icon: 'bankBca' },
  { name: 'cimb', text: 'BANKS.CIMB', icon: 'bankCimb' },
  { name: 'bri', text: 'BANKS.BRI', icon: 'bankBri' },
  { name: 'bni', text: 'BANKS.BNI', icon: 'bankBni' },
  { name: 'mandiri', text: 'BANKS.MANDIRI', icon: 'bankMandiri' },
] as const;

const TIPS: Readonly<Record<IsoCode, readonly number[]>> = {
  VN: [10000, 20000, 50000],
  TH: [20, 50, 100],
  ID: [5000, 10000, 20000],
  MY: [2, 5, 10],
};

export const TIP_VALUE = (Object.keys(TIPS) as IsoCode[]).map((isoCode) => ({
  isoCode,
  tipValue: TIPS[isoCode].map((tip, index) => ({ key: index + 1, tip })),
}));
