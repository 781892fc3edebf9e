import type { IsoCode } from './countries.ts';
import { numbered, type ValueOf } from './mirror.ts';

/** The `method` of a payment record. `credit` is the zuPay wallet. */
export const PAYMENT_METHOD = {
  card: 'CARD',
  bankTransfer: 'BANK_TRANSFER',
  credit: 'CREDIT',
  momo: 'MOMO',
  directTransfer: 'DIRECT_TRANSFER',
  cash: 'CASH',
  zaloPay: 'ZALO_PAY',
  grabPayByMoca: 'GRAB_PAY_BY_MOCA',
  promptPay: 'PROMPT_PAY',
  trueMoney: 'TRUE_MONEY',
  shopeePay: 'SHOPEE_PAY',
  tiki: 'TIKI',
  vnPay: 'VN_PAY',
  idGoPay: 'GO_PAY',
  idQRIS: 'QRIS',
  idDANA: 'DANA',
  vietQR: 'VIET_QR',
  virtualAccount: 'VIRTUAL_ACCOUNT',
  kredivo: 'KREDIVO',
  zuPayBusiness: 'ZUPAY_BUSINESS',
  zupayBenefit: 'ZUPAY_BENEFIT',
  duitNow: 'DUIT_NOW',
  touchNGo: 'TOUCH_N_GO',
} as const;
export type PaymentMethod = ValueOf<typeof PAYMENT_METHOD>;

export interface PaymentMethodRow {
  name: string;
  label: string;
  value: PaymentMethod;
  icon: string;
}

const CARD_ROW: PaymentMethodRow = {
  name: 'Visa/Master',
  label: 'PAYMENT_METHOD_CARD',
  value: 'CARD',
  icon: 'payCard',
};
const WALLET_ROW: PaymentMethodRow = {
  name: 'zuPay',
  label: 'PAYMENT_METHOD_CREDIT',
  value: 'CREDIT',
  icon: 'icZupay',
};

export const PAYMENT_METHOD_LIST: readonly PaymentMethodRow[] = [
  CARD_ROW,
  {
    name: 'ATM/InternetBanking',
    label: 'PAYMENT_METHOD_BANK_TRANSFER',
    value: 'BANK_TRANSFER',
    icon: 'payBankTransfer',
  },
  WALLET_ROW,
  { name: 'MoMo', label: 'PAYMENT_METHOD_MOMO', value: 'MOMO', icon: 'payMomo' },
  {
    name: 'DirectTransfer',
    label: 'PAYMENT_METHOD_DIRECT_TRANSFER',
    value: 'DIRECT_TRANSFER',
    icon: 'payDirectTransfer',
  },
  { name: 'Cash', label: 'PAYMENT_METHOD_DIRECT_CASH', value: 'CASH', icon: 'payCash' },
  { name: 'Zalopay', label: 'PAYMENT_METHOD_ZALO_PAY', value: 'ZALO_PAY', icon: 'payZaloPay' },
  { name: 'PromptPay', label: 'PAYMENT_METHOD_PROMT_PAY', value: 'PROMPT_PAY', icon: 'payPromptPay' },
  { name: 'TrueMoney', label: 'PAYMENT_METHOD_TRUE_MONEY', value: 'TRUE_MONEY', icon: 'payTrueMoney' },
  { name: 'ShopeePay', label: 'PAYMENT_METHOD_SHOPEE_PAY', value: 'SHOPEE_PAY', icon: 'payShopeePay' },
  { name: 'Tiki', label: 'PAYMENT_METHOD_TIKI', value: 'TIKI', icon: 'icZupay' },
  { name: 'VNPAY', label: 'PAYMENT_METHOD_VN_PAY', value: 'VN_PAY', icon: 'payVnPay' },
  { name: 'GO_PAY', label: 'PAYMENT_METHOD_GO_PAY', value: 'GO_PAY', icon: 'payGoPay' },
  { name: 'QRIS', label: 'PAYMENT_METHOD_QRIS', value: 'QRIS', icon: 'payQris' },
  { name: 'DANA', label: 'PAYMENT_METHOD_DANA', value: 'DANA', icon: 'payDana' },
  { name: 'VietQR', label: 'PAYMENT.VIET_QR', value: 'VIET_QR', icon: 'payVietQr' },
  {
    name: 'VirtualAccount',
    label: 'PAYMENT_METHOD_VIRTUAL_ACCOUNT',
    value: 'VIRTUAL_ACCOUNT',
    icon: 'payVirtualAccount',
  },
  { name: 'Kredivo', label: 'PAYMENT_METHOD_KREDIVO', value: 'KREDIVO', icon: 'payKredivo' },
  { name: 'zuPayBusiness', label: 'PAYMENT_METHOD_FLEXIBLE_ACCOUNT', value: 'ZUPAY_BUSINESS', icon: 'icZupay' },
  { name: 'zupayBenefit', label: 'PAYMENT_METHOD_BENEFIT_ACCOUNT', value: 'ZUPAY_BENEFIT', icon: 'icZupay' },
  { name: 'DUIT_NOW', label: 'PAYMENT_METHOD_DUIT_NOW', value: 'DUIT_NOW', icon: 'payDuitNow' },
  { name: 'TOUCH_N_GO', label: 'PAYMENT_METHOD_TOUCH_N_GO', value: 'TOUCH_N_GO', icon: 'payTouchNGo' },
];

export const PAYMENT_TASK_TET_HOLIDAY: readonly PaymentMethodRow[] = [CARD_ROW, WALLET_ROW];

/** Methods that are paid before the work starts. */
export const PREPAYMENT = {
  trueMoney: PAYMENT_METHOD.trueMoney,
  promptPay: PAYMENT_METHOD.promptPay,
  shopeePay: PAYMENT_METHOD.shopeePay,
  momo: PAYMENT_METHOD.momo,
  zaloPay: PAYMENT_METHOD.zaloPay,
  vnPay: PAYMENT_METHOD.vnPay,
  tiki: PAYMENT_METHOD.tiki,
  idGoPay: PAYMENT_METHOD.idGoPay,
  idDANA: PAYMENT_METHOD.idDANA,
  vietQR: PAYMENT_METHOD.vietQR,
  kredivo: PAYMENT_METHOD.kredivo,
  idQRIS: PAYMENT_METHOD.idQRIS,
} as const;

/** The `status` of a prepaid task's payment; only `paid` lets the work begin. */
export const STATUS_OF_PREPAYMENT = {
  new: 'NEW',
  paid: 'paid',
  error: 'ERROR',
  canceled: 'CANCELED',
  charging: 'CHARGING',
} as const;
export type PrepaymentStatus = ValueOf<typeof STATUS_OF_PREPAYMENT>;

/**
 * What a method is chosen for; the texts name the lists in the server's `paymentMethods`. `recharge` pays debts,
 * `topUp` fills the wallet. `PREPAYMENT` is the code of the notification that reports the result of a prepayment.
 */
export const TYPE_OF_PAYMENT = {
  bookTask: 'bookTask',
  subscription: 'subscription',
  comboVoucher: 'comboVoucher',
  recharge: 'recharge',
  topUp: 'topUp',
  PREPAYMENT: 25,
} as const;
export type PaymentPurpose = Extract<ValueOf<typeof TYPE_OF_PAYMENT>, string>;

/** Names in a task's `fromPartner` that stand for a booking through a partner. */
export const PARTNERS: readonly string[] = ['MOMO', 'ZALO_PAY', 'VN_PAY', 'TIKI'];

export const CARD_TYPE = { CARD_VISA: 'visa', CARD_VISA_DANKORK: 'visadankort', CARD_MASTER: 'mc' } as const;

export const CARD_NAME = { CARD_VISA: 'VISA', CARD_MASTER: 'MASTER' } as const;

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

export const MIN_DEBT_PAYMENT = { VN: 10000, TH: 10, ID: 10000, MY: 10000 } as const satisfies Record<IsoCode, number>;

/** Sign in front of the amount of a wallet transaction. */
export const typeOfTransaction = { D: '+', C: '-', W: '-' } as const;

export const ERROR_NOT_ENOUGH_MONEY = 'NOT_ENOUGH_MONEY';

export const STEP_OF_PAYMENT_SUBSCRIPTION = numbered({ STEP_0: 0, STEP_1: 1, STEP_2: 2 });

const tips = (...amounts: number[]) => amounts.map((tip, index) => ({ key: index + 1, tip }));

export const TIP_VALUE: readonly { isoCode: IsoCode; tipValue: readonly { key: number; tip: number }[] }[] = [
  { isoCode: 'VN', tipValue: tips(10000, 20000, 50000) },
  { isoCode: 'TH', tipValue: tips(20, 50, 100) },
  { isoCode: 'ID', tipValue: tips(5000, 10000, 20000) },
  { isoCode: 'MY', tipValue: tips(2, 5, 10) },
];
