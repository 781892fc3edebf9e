/** Names are the same in every language. A language that writes one its own way sets it after these. */
export const providerNames = {
  PAYMENT_METHOD_CREDIT: 'zuPay',
  PAYMENT_METHOD_MOMO: 'MoMo',
  PAYMENT_METHOD_ZALO_PAY: 'Zalopay',
  PAYMENT_METHOD_PROMT_PAY: 'PromptPay',
  PAYMENT_METHOD_TRUE_MONEY: 'TrueMoney',
  PAYMENT_METHOD_SHOPEE_PAY: 'ShopeePay',
  PAYMENT_METHOD_TIKI: 'Tiki',
  PAYMENT_METHOD_VN_PAY: 'VNPAY',
  TITLE_VN_PAY: 'VNPAY',
  PAYMENT_METHOD_GO_PAY: 'GoPay',
  PAYMENT_METHOD_QRIS: 'QRIS',
  PAYMENT_METHOD_DANA: 'DANA',
  'PAYMENT.VIET_QR': 'VietQR',
  PAYMENT_METHOD_KREDIVO: 'Kredivo',
  PAYMENT_METHOD_FLEXIBLE_ACCOUNT: 'zuFlexible',
  PAYMENT_METHOD_BENEFIT_ACCOUNT: 'zuBenefit',
  PAYMENT_METHOD_DUIT_NOW: 'DuitNow',
  PAYMENT_METHOD_TOUCH_N_GO: "Touch 'n Go eWallet",
  PAYMENT_METHOD_GRAB_PAY_BY_MOCA: 'GrabPay by Moca',
  ZUPAY: 'zuPay',
  'BANKS.PERMATA': 'PermataBank',
  'BANKS.BCA': 'BCA',
  'BANKS.CIMB': 'CIMB Niaga',
  'BANKS.BRI': 'BRI',
  'BANKS.BNI': 'BNI',
  'BANKS.MANDIRI': 'Mandiri',
};

/** Each language by its own name. */
export const languageNames = {
  LC_VIET_NAM: 'Tiếng Việt',
  LC_ENGLISH: 'English',
  LC_KOREAN: '한국어',
  LC_THAI_LAND: 'ภาษาไทย',
  LC_INDONESIA: 'Bahasa Indonesia',
  LC_MALAYSIA: 'Bahasa Melayu',
};
