import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { PaymentChoice } from '@/lib/records/booking.ts';
import { isBodyPayment, type PaymentMethodOption } from '@/lib/rules/paymentDisplay';

// The chosen method as the `payment` of a request. Every request that pays takes it from here.

/** For a booking, or another method for a booked task. */
export const paymentOf = (option: PaymentMethodOption): PaymentChoice => {
  const { value, bankInfo, walletInfo } = option;
  return {
    ...isBodyPayment(option),
    ...(value === PAYMENT_METHOD.bankTransfer && bankInfo && { bank: bankInfo.value ?? bankInfo.name }),
    ...(value === PAYMENT_METHOD.trueMoney && walletInfo?.isSave && { isSave: true }),
  };
};

/** For all else: top-ups, debts, vouchers, plans. These keep what they were paid with for the customer to read. */
export const purchasePaymentOf = (option: PaymentMethodOption): PaymentChoice => ({
  ...paymentOf(option),
  ...(option.value === PAYMENT_METHOD.card &&
    option.cardInfo && { cardNumber: option.cardInfo.number, cardType: option.cardInfo.type }),
});

type Card = NonNullable<PaymentMethodOption['cardInfo']>;

/** The way back: how a task is to be paid, as the chooser of methods knows it. `cards`: those that the customer has saved. */
export function optionOf(
  { method: value, bank, phoneNumber, countryCode, cardId, cardNumber: number, cardType: type }: PaymentChoice,
  cards: readonly Card[] = [],
): PaymentMethodOption {
  const isTransfer = value === PAYMENT_METHOD.bankTransfer;
  return {
    value,
    ...(cardId && { cardInfo: cards.find(({ _id }) => _id === cardId) ?? { _id: cardId, type, number } }),
    ...(bank && (isTransfer ? { bankInfo: { name: bank, value: bank } } : { bank })),
    ...(phoneNumber && { walletInfo: { phoneNumber, countryCode } }),
  };
}
