/*
 * Checks rules of several blocks that are easy to break unseen: rounding of stars, splitting of a
 * running text, locking of a retry, and when terms appear. The first two are plain functions run
 * through tables; the others are drawn and pressed as a user would. Draws and presses are awaited,
 * so that their state updates are done before the next line looks at the screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { draw } from '../testing/draw';
import { SeeMore } from './Clipped';
import { splitLines } from './MarqueeText';
import { starAt } from './Rating';
import { FailedState } from './StatePage';
import { TermsAndConditions, TermsOfUseServices } from './terms';

// With 4.3 the fifth star is 0.7 away and stays empty; with 4.7 it is 0.3 away and is half, not
// rounded up to full.
it.each([
  [4.5, 'full full full full half'],
  [4.3, 'full full full full empty'],
  [4.7, 'full full full full half'],
  [5, 'full full full full full'],
  [0, 'empty empty empty empty empty'],
])('%d of five stars', (rating, stars) => {
  expect([1, 2, 3, 4, 5].map((position) => starAt(position, rating)).join(' ')).toBe(stars);
});

/**
 * A measured line. The limit below is 100, so the default of 50 fits and 101 is just too wide. The
 * space that ends `Home ` must be gone from `first`.
 */
const line = (text: string, width = 50) => ({ text, width });
it.each([
  [[line('Laundry')], null],
  [[line('Home '), line('cleaning')], null],
  [[line('Home '), line('cleaning', 101)], { first: 'Home', rest: 'cleaning' }],
  [[line('Air '), line('conditioner '), line('cleaning')], { first: 'Air', rest: 'conditioner cleaning' }],
  [[], null],
])('lets pass by what does not fit below the first line: %j', (lines, split) => {
  expect(splitLines(lines, 100)).toEqual(split);
});

it('a page that failed tries again once at a time', async () => {
  // Takes over the `resolve` of the latest try, so the test decides when that try ends.
  let settle = () => {};
  const onRetry = jest.fn(() => new Promise<void>((resolve) => (settle = resolve)));
  await draw(<FailedState onRetry={onRetry} />);
  const press = () => fireEvent.press(screen.getByText('Try again'));
  await press();
  await press();
  // The second press came while the first promise was still pending.
  expect(onRetry).toHaveBeenCalledTimes(1);
  settle();
  // The button unlocks in a later render than `settle`, so wait for it before pressing again.
  await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
  await press();
  expect(onRetry).toHaveBeenCalledTimes(2);
});

it('a text that leads elsewhere never opens in its place', async () => {
  const navigate = jest.fn();
  await draw(<SeeMore title="Terms" content="…" navigate={navigate} />);
  await fireEvent.press(screen.getByText('See more'));
  expect(navigate).toHaveBeenCalledTimes(1);
  // Had the text unfolded, this label would have changed.
  expect(screen.getByText('See more')).toBeOnTheScreen();
});

it('only Thailand reads terms, worded by the payment method', async () => {
  const draft = { paymentMethod: { value: PAYMENT_METHOD.trueMoney } };
  const terms = (
    <Provider store={legacy_createStore(combineReducers({ postTask: () => draft }))}>
      <TermsAndConditions serviceName="AIR_CONDITIONER_SERVICE" />
      <TermsOfUseServices />
    </Provider>
  );
  setCountryCodeToGlobal('VN');
  await draw(terms);
  expect(screen.toJSON()).toBeNull();
  setCountryCodeToGlobal('TH');
  await draw(terms);
  expect(screen.getByText(/AC cleaning/)).toBeOnTheScreen();
  expect(screen.getByText(/^1\. You pay from your e-wallet/)).toBeOnTheScreen();
  // The country is global and outlives the test; it must not stay Thailand for what runs next.
  setCountryCodeToGlobal('');
});
