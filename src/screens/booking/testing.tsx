/*
 * Sets up a known store, clock and backend before each test, then gives helpers that drive the
 * rendered screens. `beginEachWithBooking` registers the hooks, so it is called while a test file
 * or `describe` block is being defined, not inside a test. After that a test may change answers or
 * the draft, calls `open` to render and go to a screen, acts with `press` and `tap`, and reads
 * what reached the backend with `countCalls` and `bookings`. The `answers` map and the store are
 * shared by these helpers. `fetchAPI` must already be a jest mock, since `jest.mocked` changes
 * only its type.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { go, registerScreens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { app, setIsoCode, setSetting } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setAddress, setDateTime, setDuration, setNote, setService } from '@/state/booking/booking';
import { endDraft } from '@/state/booking/draft';
import { setPrice } from '@/state/booking/price';
import type { Reading, ServiceRow } from '@/state/booking/services';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import ChangeCompanyEmailAddress from './ChangeCompanyEmailAddress';
import PostTaskStep3 from './PostTaskStep3';
import PostTaskStep4 from './PostTaskStep4';
import PostTaskSuccess from './PostTaskSuccess';

// For tests of a booking's last steps: Mai books a home cleaning of three hours in Kuala Lumpur, at 300, and has come as
// far as saying when. They replace `fetchAPI`; `answer` is what it says.

const NOW = '2030-03-01T03:00:00Z';
/**
 * The casts here and below let a record carry just some of its fields; the compiler will not warn
 * when a screen starts to read another one.
 */
export const cleaning = {
  _id: 'cleaning',
  name: 'CLEANING',
  text: { en: 'Home cleaning' },
  postingLimits: { from: '07:00:00', to: '21:00:00' },
} as Service;
export const mai = { _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84', isoCode: 'VN' } as User;
const currency = { code: 'VND', sign: '₫' };
export const price = { cost: 300, finalCost: 300, currency } as PriceResult;

const order: ServiceRow['order'] = {
  describeJob: () => ({}),
  record: [],
  price: 'home-cleaning',
  booking: { path: 'home-cleaning', date: 'city' },
};
const terms: Reading = { title: 'TERMS_AND_POlICY_1', texts: ['WEEKLY_REPEATER_BODY_2'] };

const SERVICES: Parameters<typeof putServices>[0] = {
  CLEANING: { order, step3: { canRepeat: true }, step4: { reportLabel: 'cleaning', leavesTet: { days: 6 } } },
  OFFICE_CLEANING: {
    order,
    step4: {
      reportLabel: 'office',
      hasVat: 'priced',
      hasPriceDetail: true,
      policy: { terms: () => terms, testID: 'policy' },
      isToldInDialog: true,
    },
  },
  MASSAGE: {
    order,
    // One hour is enough for two therapists.
    step3: {
      // Puts one hour in place of the three that `enter` sets, and resolves to true without
      // showing anything.
      ask: () => async (dispatch) => {
        dispatch(setDuration(1));
        return true;
      },
    },
    step4: { reportLabel: 'massage' },
  },
  HOME_COOKING: {
    order: {
      // Minus the duration is added, because this service is chosen by its end: an end at 14:00
      // with 3 hours gives a start at 11:00.
      describeJob: ({ postTask: { date, duration } }) => ({
        date: PostTaskHelpers.addHours('Asia/Kuala_Lumpur', date, -duration),
      }),
      price: 'home-cleaning',
      booking: { path: 'home-cleaning', date: 'utc' },
    },
    step3: { isChosenByEnd: true },
    step4: { reportLabel: 'cooking' },
  },
};

/**
 * The keys are the names that `open` accepts. Home is a bare text, enough for a test to see that
 * it was reached.
 */
const screens = {
  Home: () => <Text>Home</Text>,
  PostTaskStep3,
  PostTaskStep4,
  PostTaskSuccess,
  ChangeCompanyEmailAddress,
};

/**
 * A later answer for the same name replaces the earlier one, so a test can override the defaults
 * set before it.
 */
const answers = new Map<string, ApiResult>();
/** What the backend answers from now on, by the last word of the path; `booking` is the booking itself. */
export const answer = (path: string, result: ApiResult): void => void answers.set(path, result);

/**
 * The mock is reset before each test, so these are the calls of the current test alone.
 */
const sent = () => jest.mocked(fetchAPI).mock.calls;
/**
 * Matches by ending and not by whole path, so different paths with the same last word are counted
 * together.
 */
export const countCalls = (end: string): number => sent().filter(([path]) => path?.endsWith(end)).length;
/** What was sent to book, one for each booking. */
export const bookings = () => sent().flatMap(([path, request]) => (path?.includes('v5/booking') ? [request] : []));

/**
 * Fake timers must be on. The async form also lets promises settle between timers, and `act`
 * applies the state updates they cause.
 */
export const wait = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)));
/**
 * Throws when no button has this name, or when several do. The second afterwards lets timers and
 * answers started by the press finish.
 */
export async function press(name: string): Promise<void> {
  await fireEvent.press(screen.getByRole('button', { name }));
  await wait(1);
}
export async function tap(testID: string): Promise<void> {
  await fireEvent.press(screen.getByTestId(testID));
  await wait(1);
}

/**
 * Nothing is merged here: the setting sent holds the currency and the given object, so a test
 * passes each system field that it relies on.
 */
export const allow = (settingSystem: object) =>
  store.dispatch(setSetting({ currency, settingSystem } as unknown as Settings));

/** A booking in a country, ready to be confirmed. */
export function enter(country: IsoCode): void {
  // The country goes both to the globals and to the store, so that code reading either one sees
  // the same.
  setCountryCodeToGlobal(country);
  saveUserInfoToGlobal({ userId: 'mai' });
  store.dispatch(setIsoCode(country));
  store.dispatch(setService(cleaning));
  store.dispatch(setAddress({ address: '1 Jalan Ampang', lat: 3, lng: 101, city: 'Kuala Lumpur' }));
  store.dispatch(setDuration(3));
  // This is 06:00 UTC, three days and three hours after `NOW`. With three hours of work it ends at
  // 17:00, inside the posting limits of `cleaning`.
  store.dispatch(setDateTime('2030-03-04T14:00:00+08:00'));
  store.dispatch(setNote('The cat is shy'));
  store.dispatch(setPrice(price));
}

/** The same by somebody who has not signed in. */
export function enterAsGuest(): void {
  // Mai was signed in by the `beforeEach`, so the logout comes first; the booking is entered after
  // it and is there whatever the logout clears.
  store.dispatch({ type: AUTH_LOGOUT });
  enter('VN');
}

export async function open(name: keyof typeof screens): Promise<void> {
  // The screens are rendered before `go`, which needs something mounted to navigate in. No params
  // are passed, whichever screen is named.
  await renderScreens(screens);
  await act(async () => go(name as never, undefined as never));
  await wait(1);
}

export function beginEachWithBooking(): void {
  // Has the shape of a lazily imported module: a promise of an object whose default export is a
  // component, here one that draws nothing.
  const tab = async () => ({ default: () => null });
  beforeAll(() => registerScreens({ Tab_Home: tab, Tab_Activity: tab }));
  beforeAll(() => putServices(SERVICES));

  beforeEach(() => {
    // The clock is set before the store is filled, so that whatever reads the time below sees
    // `NOW`.
    jest.useFakeTimers({ now: new Date(NOW) });
    answers.clear();
    answer('check-task-sametime', answered(false));
    answer('home-cleaning', answered(price));
    answer('booking', answered({ bookingId: 'task', isPrepayment: false, isPaid: false }));
    // The reset drops both the recorded calls and the former implementation, so a new one has to
    // follow at once.
    jest
      .mocked(fetchAPI)
      .mockReset()
      .mockImplementation(async (path = '') => {
        // Booking paths are recognised before the last word is taken, as that word may also be a
        // price's: both are `home-cleaning` in `SERVICES`. A path `a/b/check-task-sametime` gives
        // `check-task-sametime`.
        const name = path.includes('v5/booking') ? 'booking' : (path.split('/').at(-1) ?? '');
        // A path that no answer was set for fails with `ERROR`, so a forgotten answer shows as a
        // failed request and not as a hanging one.
        return (answers.get(name) ?? failed({ code: 'ERROR' })) as ApiResult<never>;
      });
    // The draft of the previous test is ended before `enter` fills a new one.
    store.dispatch(endDraft());
    store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
    store.dispatch(app.actions.updateUser(mai));
    enter('VN');
    allow({ minPostTaskTime: 90, paymentMethods: {} });
    saveSupportCityToGlobal([{ name: 'Kuala Lumpur', timezone: 'Asia/Kuala_Lumpur' } as SupportCity]);
  });
  afterEach(() => jest.useRealTimers());
}
