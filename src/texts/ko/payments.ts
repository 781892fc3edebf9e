/*
 * Names payment methods and banks in Korean and words two states of a payment. Brand names keep
 * their own spelling, while general methods such as card, bank transfer and cash are translated.
 */
import type en from '../en/payments';
import type { Texts } from '../types';

/**
 * PAYMENT_OUTCOME_UNKNOWN is neither success nor failure: the connection broke before the result
 * was known, so the customer is asked to check before paying again. TOP_UP_PAYMENT_CARD_SUCCESS,
 * despite its key, says the payment is still being processed.
 */
export default {
  PAYMENT_METHOD_CARD: '신용·체크카드',
  PAYMENT_METHOD_BANK_TRANSFER: '계좌 이체',
  PAYMENT_METHOD_CREDIT: 'zuPay',
  PAYMENT_METHOD_MOMO: 'MoMo',
  PAYMENT_METHOD_DIRECT_TRANSFER: '직접 이체',
  PAYMENT_METHOD_DIRECT_CASH: '현금',
  PAYMENT_METHOD_ZALO_PAY: 'Zalopay',
  PAYMENT_METHOD_PROMT_PAY: 'PromptPay',
  PAYMENT_METHOD_TRUE_MONEY: 'TrueMoney',
  PAYMENT_METHOD_SHOPEE_PAY: 'ShopeePay',
  PAYMENT_METHOD_TIKI: 'Tiki',
  PAYMENT_METHOD_VN_PAY: 'VNPAY',
  PAYMENT_METHOD_GO_PAY: 'GoPay',
  PAYMENT_METHOD_QRIS: 'QRIS',
  PAYMENT_METHOD_DANA: 'DANA',
  'PAYMENT.VIET_QR': 'VietQR',
  PAYMENT_METHOD_VIRTUAL_ACCOUNT: '가상 계좌',
  PAYMENT_METHOD_KREDIVO: 'Kredivo',
  PAYMENT_METHOD_FLEXIBLE_ACCOUNT: 'zuFlexible',
  PAYMENT_METHOD_BENEFIT_ACCOUNT: 'zuBenefit',
  PAYMENT_METHOD_DUIT_NOW: 'DuitNow',
  PAYMENT_METHOD_TOUCH_N_GO: "Touch 'n Go eWallet",
  'BANKS.PERMATA': 'PermataBank',
  'BANKS.BCA': 'BCA',
  'BANKS.CIMB': 'CIMB Niaga',
  'BANKS.BRI': 'BRI',
  'BANKS.BNI': 'BNI',
  'BANKS.MANDIRI': 'Mandiri',
  // Paying
  TOP_UP_PAYMENT_CARD_SUCCESS: '결제를 처리하고 있어요. 끝나면 바로 알려 드릴게요.',
  PAYMENT_OUTCOME_UNKNOWN: '연결이 끊겨 결제됐는지 아직 알 수 없어요. 다시 결제하기 전에 확인해 주세요.',
  // Paid
} satisfies Texts<typeof en>;
