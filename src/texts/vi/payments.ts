/*
 * Vietnamese labels for payment methods and banks, with messages for payments still in progress or
 * of unknown outcome. Generic methods such as cash and transfer are translated, while brand names
 * stay as they are.
 */
import type en from '../en/payments';
import type { Texts } from '../types';

/**
 * PAYMENT_OUTCOME_UNKNOWN claims neither success nor failure: the connection was lost, so the
 * first payment may have gone through and the customer is asked to check before paying again.
 * TOP_UP_PAYMENT_CARD_SUCCESS likewise says only that the payment is being processed.
 */
export default {
  PAYMENT_METHOD_CARD: 'Thẻ tín dụng, ghi nợ',
  PAYMENT_METHOD_BANK_TRANSFER: 'Chuyển khoản',
  PAYMENT_METHOD_CREDIT: 'zuPay',
  PAYMENT_METHOD_MOMO: 'MoMo',
  PAYMENT_METHOD_DIRECT_TRANSFER: 'Chuyển khoản trực tiếp',
  PAYMENT_METHOD_DIRECT_CASH: 'Tiền mặt',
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
  PAYMENT_METHOD_VIRTUAL_ACCOUNT: 'Tài khoản ảo',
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
  TOP_UP_PAYMENT_CARD_SUCCESS: 'Khoản thanh toán đang được xử lý. Vindaro sẽ báo ngay khi xong.',
  PAYMENT_OUTCOME_UNKNOWN: 'Mất kết nối nên Vindaro chưa biết bạn đã thanh toán xong chưa. Bạn kiểm tra trước khi trả lại nhé.',
  // Paid
} satisfies Texts<typeof en>;
