/*
 * Runs the preference for a payment method through a real store holding saved cards, a wallet and
 * bank settings, then checks which details end up in the booking's payment.
 */
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { PaymentCard } from '@/lib/records/money.ts';
import { setSetting } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { paymentOf } from '@/state/payments/payment';
import { paymentCard } from '@/state/payments/paymentCard';
import { createStore } from '@/state/store';
import { preferPaymentMethod } from './bookingChanges';

const card = (_id: string, more: object) => ({ _id, type: 'visa', number: '4821', ...more }) as PaymentCard;
const trueMoneyWallet = { phoneNumber: '0812345678', countryCode: '+66' };

it.each<[PaymentMethod, object]>([
  ['CARD', { cardId: 'usual' }],
  ['TRUE_MONEY', trueMoneyWallet],
  ['VIRTUAL_ACCOUNT', { bank: 'bca' }],
  ['MOMO', {}],
])('a code that asks for %s is paid with what the customer has for it', (method, more) => {
  const store = createStore();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  // The default card goes last, behind an expired and an active one, so picking simply the first
  // or first active card fails the CARD row.
  const cards = [card('old', { status: 'EXPIRED' }), card('other', { status: 'ACTIVE' })];
  const usual = card('usual', { status: 'ACTIVE', isDefault: true });
  store.dispatch(paymentCard.actions.setPaymentCard({ cards: [...cards, usual], trueMoneyWallet }));
  // With two banks on offer, the expected 'bca' is the first listed.
  const bookTask = [{ name: 'VIRTUAL_ACCOUNT', banks: [{ name: 'bca' }, { name: 'bni' }] }];
  store.dispatch(setSetting({ settingSystem: { paymentMethods: { bookTask } } } as unknown as Settings));

  store.dispatch(preferPaymentMethod(method));
  // toEqual skips undefined keys, so MOMO only has to carry no defined extras.
  expect(paymentOf(store.getState().postTask.paymentMethod)).toEqual({ method, ...more });
});
