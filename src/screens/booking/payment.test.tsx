/*
 * Opens the last booking step on the app's shared store and checks how a booking is paid and when
 * it is sent. The first group sets balance, cards, earlier method and service rules, opens the
 * screen and reads the method left in the store. The second presses "Book" as a guest, signs in
 * through a captured callback and counts the bookings made. Prices come from mocked answers, so a
 * test has to set an answer before the action that asks for it.
 */
import { act, screen } from '@testing-library/react-native';
import { answered } from '@/lib/backend/http';
import { PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { ModalHelpers } from '@/lib/dialogs/holders';
import type { PaymentCard } from '@/lib/records/money.ts';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setDuration, setPaymentMethod, setService } from '@/state/booking/booking';
import { setPrice } from '@/state/booking/price';
import { setFinancialAccount } from '@/state/payments/financialAccount';
import { paymentCard } from '@/state/payments/paymentCard';
import { propose } from '@/state/slice';
import { store } from '@/state/store';
import {
  allow,
  answer,
  beginEachWithBooking,
  bookings,
  cleaning,
  countCalls,
  enterAsGuest,
  mai,
  open,
  press,
  price,
  wait,
} from './testing';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

beginEachWithBooking();

/**
 * Reads the store at each call, so it gives the method as it stands after the screen has reacted.
 */
const method = () => store.getState().postTask.paymentMethod.value;

describe('what a booking is paid by', () => {
  const card = { _id: 'card', type: 'visa', number: '4821', isDefault: true, status: 'ACTIVE' } as PaymentCard;

  // A field left out falls back to an empty wallet, no cards and cash as the earlier method.
  interface Case {
    balance?: number;
    cards?: PaymentCard[];
    before?: PaymentMethod;
    /**
     * Tells a customer's pick, which the screen must leave alone, from a method the app proposed
     * and may replace.
     */
    isChosen?: boolean;
    isTet?: boolean;
    /** Only this service takes the first payment in cash. */
    cashFor?: string;
    /**
     * Matched against the start of the notice about the method; without it the notice is not
     * checked.
     */
    says?: RegExp;
  }
  // The booking costs 300, so a balance of 300 covers it and 299 does not. With 100 in a picked
  // wallet the notice begins with 200, the part that is lacking. Where the customer has picked,
  // the method stays even if it cannot be used, and the notice gives the reason.
  it.each<[string, Case, PaymentMethod]>([
    ['the wallet that covers it', { balance: 300 }, 'CREDIT'],
    ['cash where it does not', { balance: 299 }, 'CASH'],
    ['the usual card before cash', { balance: 0, cards: [card] }, 'CARD'],
    ['no card that has expired', { balance: 0, cards: [{ ...card, status: 'EXPIRED' }] }, 'CASH'],
    ['the wallet around the Lunar New Year', { balance: 0, isTet: true }, 'CREDIT'],
    ['nothing that is closed around the Lunar New Year', { before: 'MOMO', isTet: true }, 'CREDIT'],
    [
      'what the customer picked, with why not',
      { before: 'MOMO', isChosen: true, isTet: true, says: /^Not for this/ },
      'MOMO',
    ],
    ['what the customer picked, whatever the wallet holds', { balance: 900, isChosen: true }, 'CASH'],
    ['what was set before', { balance: 0, before: 'MOMO', isChosen: true }, 'MOMO'],
    ['cash where a newcomer may', { balance: 0, cashFor: 'CLEANING' }, 'CASH'],
    ['the wallet where a newcomer may not', { balance: 0, cashFor: 'IRONING' }, 'CREDIT'],
    [
      'the picked wallet, with what it lacks',
      { balance: 100, before: 'CREDIT', isChosen: true, says: /^200/ },
      'CREDIT',
    ],
    ['the picked cash, with why not', { balance: 900, isChosen: true, cashFor: 'IRONING', says: /^Not for/ }, 'CASH'],
  ])('is %s', async (_, given, expected) => {
    const { balance = 0, cards = [], before = PAYMENT_METHOD.cash, isChosen, isTet, cashFor, says } = given;
    // Without cashFor the list is undefined and cash is open to this service. With IRONING it is
    // closed, because the booking is for cleaning.
    const bookTask = [{ name: 'CASH', applyFirstPayForServices: cashFor && [cashFor] }];
    allow({ minPostTaskTime: 90, paymentMethods: { bookTask } });
    store.dispatch(setFinancialAccount({ FMainAccount: balance }));
    store.dispatch(paymentCard.actions.setPaymentCard({ cards, zuPayBalance: balance }));
    const set = setPaymentMethod({ value: before });
    // A plain dispatch counts as the customer's pick; wrapped in propose, the same action counts
    // as the app's suggestion.
    store.dispatch(isChosen ? set : propose(set));
    store.dispatch(setService({ ...cleaning, isTet }));
    // Set in every case, yet it matters only when the service is marked isTet: other cases still
    // end in cash, which this list lacks.
    store.dispatch(
      app.actions.setConfigSpecialPreBooking({
        name: 'Tet',
        paymentMethods: ['CREDIT', 'CARD'],
        appConfig: { cacheImages: [] },
      }),
    );
    // The price is in place before the screen opens, so a pricing call counted below comes from a
    // change of method.
    store.dispatch(setPrice(price));
    await open('PostTaskStep4');
    expect(method()).toBe(expected);
    if (says) expect(screen.getByTestId('methodProblem')).toHaveTextContent(says);
    // Another method may have another price.
    expect(countCalls('pricing-vn/home-cleaning')).toBe(expected === before ? 0 : 1);
  });

  // The wallet holds exactly 300. The longer duration brings a price of 350, and since the app
  // made the choice, it may fall back to cash.
  it('is no longer the wallet that the app has chosen when the price outgrows it', async () => {
    store.dispatch(setFinancialAccount({ FMainAccount: 300 }));
    await open('PostTaskStep4');
    expect(method()).toBe('CREDIT');
    // Has to be set before the duration changes, as that change triggers the new price request.
    answer('home-cleaning', answered({ ...price, finalCost: 350 }));
    await act(async () => void store.dispatch(setDuration(4)));
    await wait(1);
    expect(method()).toBe('CASH');
  });
});

describe('a guest who signs in to book', () => {
  /** Presses "Book", and has signed in when asked to; `meanwhile` the app learns about the customer. */
  async function bookAndSignIn(meanwhile: () => void) {
    // Keeps the login dialog from opening and records its arguments, so the test can call
    // callBackLoggedIn itself.
    const signIn = jest.spyOn(ModalHelpers, 'showLogin').mockReturnValue();
    await open('PostTaskStep4');
    await press('Book');
    expect(bookings()).toHaveLength(0);
    // The order matters: the session starts, then the account's data and price answer arrive, and
    // the callback runs last, so the screen resumes with the account already known.
    await act(async () => {
      store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
      meanwhile();
      signIn.mock.lastCall?.[0]?.callBackLoggedIn?.(mai);
    });
    await wait(1);
  }
  /** A newcomer's offer. */
  const offered = { ...price, finalCost: 220 };

  // The account's price equals the 220 the guest saw, so the booking goes out with no second
  // press.
  it('has booked with this tap where the price is the same', async () => {
    enterAsGuest();
    store.dispatch(setPrice(offered));
    await bookAndSignIn(() => {
      answer('home-cleaning', answered(offered));
      store.dispatch(app.actions.updateUser(mai));
    });
    expect(bookings()).toHaveLength(1);
  });

  it('reads the new price where the account has used the offer up, and books with another tap', async () => {
    enterAsGuest();
    store.dispatch(setPrice(offered));
    await bookAndSignIn(() => {
      // 240 instead of the 220 agreed to, so the first tap must not book; the customer has to see
      // the new amount and press again.
      answer('home-cleaning', answered({ ...price, finalCost: 240 }));
      store.dispatch(app.actions.updateUser(mai));
    });
    expect(bookings()).toHaveLength(0);
    expect(screen.getByText(/With your account this booking costs 240/)).toBeTruthy();
    await press('Got it');
    await press('Book');
    expect(bookings()).toHaveLength(1);
  });

  it('and has agreed to cash is asked before anything else is charged', async () => {
    // Cash is allowed as a first payment for ironing alone, so a newcomer cannot use it for this
    // cleaning.
    const bookTask = [{ name: 'CASH', applyFirstPayForServices: ['IRONING'] }, { name: 'CREDIT' }];
    enterAsGuest();
    await bookAndSignIn(() => {
      // Arrives after "Book" was pressed, so the guest agreed to cash before this rule was known.
      allow({ paymentMethods: { bookTask } });
      // No finished tasks makes the account a newcomer's, to which the first payment rule applies.
      store.dispatch(app.actions.updateUser({ ...mai, taskDone: 0 }));
      // More than enough for the booking, which shows that the wallet is not charged unasked even
      // when it could pay.
      store.dispatch(setFinancialAccount({ FMainAccount: 900 }));
    });
    expect(bookings()).toHaveLength(0);
    expect(method()).toBe('CASH');
    expect(screen.getByRole('button', { name: 'Choose how to pay' })).toBeTruthy();
  });
});
