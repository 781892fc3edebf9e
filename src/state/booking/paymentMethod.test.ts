import type { PaymentMethod } from '@/lib/constants/payments.ts';
import type { SpecialPreBooking } from '@/lib/records/foundation.ts';
import type { Task } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { translate } from '@/lib/translations';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setFinancialAccount } from '@/state/payments/financialAccount';
import { createStore } from '@/state/store';
import { bookedJob, choiceRefusal, listsOf, problemOf } from './paymentMethod';
import type { Order } from './services';

const moving: Order['methods'] = { first: 'CREDIT', never: ['CASH', 'CARD'] };
/** For the Lunar New Year the operator may name what is taken. */
const season = { paymentMethods: ['CARD', 'CREDIT'] } as SpecialPreBooking;

it.each<[what: string, task: object, methods: Order['methods'], only: string[], never: string[]]>([
  ['cleaning', {}, undefined, [], []],
  ['move', {}, moving, [], ['CASH', 'CARD']],
  ['job around the Lunar New Year', { isTetBooking: true }, undefined, ['CARD', 'CREDIT'], []],
  [
    'move around the Lunar New Year',
    { isTetBooking: true, service: { name: 'HOME_MOVING' } },
    moving,
    [],
    ['CASH', 'CARD'],
  ],
])('a booked %s can be paid with what fits it', (_what, more, methods, whitelist, blacklist) => {
  const job = bookedJob({ service: { name: 'CLEANING' }, ...more } as Task, methods);
  const store = createStore();
  store.dispatch(app.actions.setConfigSpecialPreBooking(season));
  expect(listsOf(store.getState(), job)).toEqual({ whitelist, blacklist });
  store.dispatch(app.actions.setConfigSpecialPreBooking(null));
  expect(listsOf(store.getState(), job)).toEqual({ whitelist: [], blacklist });
});

it.each<[method: PaymentMethod, task: object, problem: string | number | null]>([
  ['MOMO', { isTetBooking: true }, 'Not for this booking'],
  ['CREDIT', {}, 100],
  ['ZUPAY_BUSINESS', {}, null],
  ['MOMO', {}, null],
])('%s for a job with %j: %p', (method, more, expected) => {
  const store = createStore();
  store.dispatch(app.actions.setConfigSpecialPreBooking(season));
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(setFinancialAccount({ FMainAccount: 200, zuPayBusiness: 300 }));
  const job = bookedJob({ service: { name: 'CLEANING' }, ...more } as Task, undefined);
  const problem = problemOf(store.getState(), job, method, 300);
  expect(typeof problem === 'string' ? translate(problem) : problem).toBe(expected);
});

it.each<[choice: PaymentMethodOption, refusal: string | null]>([
  [{ value: 'CARD' }, 'Add a card'],
  [{ value: 'CARD', cardInfo: { _id: 'visa' } }, null],
  [{ value: 'TRUE_MONEY' }, 'Link wallet'],
  [{ value: 'TRUE_MONEY', walletInfo: { phoneNumber: '0812345678' } }, null],
])('%j, selected by a promotion code: %p', (choice, expected) => {
  const refusal = choiceRefusal(createStore().getState(), choice);
  expect(refusal && translate(refusal)).toBe(expected);
});
