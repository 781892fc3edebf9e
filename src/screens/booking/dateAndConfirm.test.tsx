/*
 * Plays the date step and the confirming step together on rendered screens, with the real store
 * and a mocked fetchAPI. The clock stands at NOW, and beforeEach renews the answers, signs a user
 * in and lets enter fill a booking that is ready to confirm. A case then changes the store or an
 * entry of answers, opens a step by its name and presses its buttons. What counts is the screen
 * that follows, the state of the draft and the requests that fetchAPI recorded. Times are given on
 * the clock of Kuala Lumpur, where the job is.
 */
import '@/components/plans/texts';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { leaveDialogs } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack, registerScreens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { PaymentCard } from '@/lib/records/money.ts';
import type { Service } from '@/lib/records/services.ts';
import * as trackers from '@/lib/reports/trackers';
import { app, setIsoCode, setSetting } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import {
  setAddons,
  setAddress,
  setDateOptions,
  setDateTime,
  setDuration,
  setEnabledSchedule,
  setHomeType,
  setNote,
  setPaymentMethod,
  setSchedule,
  setService,
} from '@/state/booking/booking';
import { endDraft } from '@/state/booking/draft';
import { buildPriceRequest } from '@/state/booking/jobRequest';
import { setPrice } from '@/state/booking/price';
import type { Reading, ServiceRow } from '@/state/booking/services';
import { putServices } from '@/state/booking/testing';
import { waitingPhotos } from '@/state/booking/waitingPhotos';
import { setFinancialAccount } from '@/state/payments/financialAccount';
import { paymentCard } from '@/state/payments/paymentCard';
import { propose } from '@/state/slice';
import { store } from '@/state/store';
import ChangeCompanyEmailAddress from './ChangeCompanyEmailAddress';
import PostTaskStep3 from './PostTaskStep3';
import PostTaskStep4 from './PostTaskStep4';
import PostTaskSuccess from './PostTaskSuccess';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

/**
 * This is 11:00 in Kuala Lumpur and 10:00 in Vietnam, on a Friday. The expected dates and limits
 * in the cases are counted from here.
 */
const NOW = '2030-03-01T03:00:00Z';
const cleaning = {
  _id: 'cleaning',
  name: 'CLEANING',
  text: { en: 'Home cleaning' },
  postingLimits: { from: '07:00:00', to: '21:00:00' },
} as Service;
const mai = { _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84', isoCode: 'VN' } as User;
const currency = { code: 'VND', sign: '₫' };
const price = { cost: 300, finalCost: 300, currency } as PriceResult;

/**
 * The least that an order needs here: nothing added to the job, and a price path whose last part
 * is the key under which answers keeps the price.
 */
const order: ServiceRow['order'] = {
  describeJob: () => ({}),
  record: [],
  price: 'home-cleaning',
  booking: { path: 'home-cleaning', date: 'city' },
};
const terms: Reading = { title: 'TERMS_AND_POlICY_1', texts: ['WEEKLY_REPEATER_BODY_2'] };

/**
 * An empty screen in the shape of a loaded module, so that the tabs exist as places to go to
 * without drawing anything.
 */
const tab = async () => ({ default: () => null });

beforeAll(() => registerScreens({ Tab_Home: tab, Tab_Activity: tab }));
beforeAll(() =>
  putServices({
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
    HOME_COOKING: {
      order: {
        // For this service the draft's date is the end of the work, so the start sent is the date
        // less the duration: an end at 21:00 with 3 hours gives 18:00. The city's zone is named
        // because the device may be in another.
        describeJob: ({ postTask: { date, duration } }) => ({
          date: PostTaskHelpers.addHours('Asia/Kuala_Lumpur', date, -duration),
        }),
        price: 'home-cleaning',
        booking: { path: 'home-cleaning', date: 'utc' },
      },
      step3: { isChosenByEnd: true },
      step4: { reportLabel: 'cooking' },
    },
  }),
);

/**
 * The keys are the route names, and open accepts no others.
 */
const screens = {
  Home: () => <Text>Home</Text>,
  PostTaskStep3,
  PostTaskStep4,
  PostTaskSuccess,
  ChangeCompanyEmailAddress,
};

/**
 * Keyed by the last part of a path. The mock looks an entry up at the time of the call, so a case
 * may replace it while a screen is open.
 */
let answers: Record<string, ApiResult>;
/**
 * Matching the end of the path lets a caller give more than the last part, such as
 * 'pricing-vn/home-cleaning', to tell a price request from others that end alike.
 */
const calls = (end: string) => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith(end)).length;

/**
 * The async form lets promises settle between timers, and act lets React draw what came of them.
 */
const wait = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)));
const press = async (name: string) => {
  await fireEvent.press(screen.getByRole('button', { name }));
  await wait(1);
};

beforeEach(() => {
  // The clock is set before the store is filled, so that whatever looks at the time below already
  // finds NOW.
  jest.useFakeTimers({ now: new Date(NOW) });
  answers = {
    'check-task-sametime': answered(false),
    'home-cleaning': answered(price),
    booking: answered({ bookingId: 'task', isPrepayment: false, isPaid: false }),
  };
  // mockReset drops the recorded calls along with the implementation, so that counts of requests
  // start from zero in each case.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(async (path = '') => {
      // Bookings are recognised first, by the middle of the path: the path of a booking row is
      // 'home-cleaning' too, and by its last part a booking would be answered with a price.
      const name = path.includes('v5/booking') ? 'booking' : path.split('/').at(-1);
      // A path without an entry is refused, so a request that a case did not foresee shows up as
      // an error instead of leaving the screen waiting.
      return (answers[name ?? ''] ?? failed({ code: 'ERROR' })) as ApiResult<never>;
    });
  // The name has to equal the city of the address in enter, as that is how the job gets its time
  // zone.
  saveSupportCityToGlobal([{ name: 'Kuala Lumpur', timezone: 'Asia/Kuala_Lumpur' } as SupportCity]);
  // The store lives as long as the file, so the draft of the case before is ended first and enter
  // fills a new one last.
  store.dispatch(endDraft());
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(app.actions.updateUser(mai));
  store.dispatch(
    setSetting({ currency, settingSystem: { minPostTaskTime: 90, paymentMethods: {} } } as unknown as Settings),
  );
  enter('VN');
});
afterEach(() => jest.useRealTimers());

/** A booking in a country, ready to be confirmed. */
function enter(country: IsoCode) {
  // The country is kept both in the globals and in the store, and the two have to agree.
  setCountryCodeToGlobal(country);
  saveUserInfoToGlobal({ userId: 'mai' });
  store.dispatch(setIsoCode(country));
  store.dispatch(setService(cleaning));
  store.dispatch(setAddress({ address: '1 Jalan Ampang', lat: 3, lng: 101, city: 'Kuala Lumpur' }));
  store.dispatch(setDuration(3));
  // A Monday; with 3 hours the work ends at 17:00, well within the posting limits of 07:00 to
  // 21:00.
  store.dispatch(setDateTime('2030-03-04T14:00:00+08:00'));
  store.dispatch(setNote('The cat is shy'));
  store.dispatch(setPrice(price));
}

async function open(name: keyof typeof screens) {
  await renderScreens(screens);
  // Without params the last step falls back to its default entry point.
  await act(async () => go(name as never, undefined as never));
  await wait(1);
}

// The device is in Vietnam, the job an hour ahead of it.
it.each([
  ['2030-03-01T12:25:00+08:00', /at least 90 minutes/],
  ['2030-03-01T12:35:00+08:00', null],
  ['2030-03-04T06:55:00+08:00', /between 07:00 AM and 09:00 PM/],
  ['2030-03-04T07:00:00+08:00', null],
  ['2030-03-04T18:00:00+08:00', null],
  ['2030-03-04T18:05:00+08:00', /between 07:00 AM and 09:00 PM/],
])('a start at %s on the city’s clock', async (start, problem) => {
  // At 11:00 with 90 minutes' notice the earliest start is 12:30, so 12:25 fails and 12:35 passes.
  // The limits cover the whole job: 18:00 plus 3 hours ends at 21:00 and just fits, while 18:05
  // ends five minutes late.
  store.dispatch(setDateTime(start));
  await open('PostTaskStep3');
  await fireEvent.press(screen.getByTestId('btnNextStep3'));
  await wait(1);
  if (problem) expect(screen.getByText(problem)).toBeTruthy();
  expect(currentScreen()?.name).toBe(problem ? 'PostTaskStep3' : 'PostTaskStep4');
});

it('each of several starts has to leave enough time, also once the job has become longer', async () => {
  // Several dates are priced under a path of their own, which the common answers do not have.
  answers['task-date-options'] = answered(price);
  store.dispatch(setDateOptions(['14', '18'].map((hour) => ({ date: `2030-03-04T${hour}:00:00+08:00` }))));
  // Both starts fit while the job takes 3 hours. With 4 the first ends at 18:00 and still fits,
  // but the second ends at 22:00, and that one is enough to hold the step back.
  store.dispatch(setDuration(4));
  await open('PostTaskStep3');
  await fireEvent.press(screen.getByTestId('btnNextStep3'));
  await wait(1);
  expect(screen.getByText(/between 07:00 AM and 09:00 PM/)).toBeTruthy();
});

it('what is booked once more a week later has its day among those to choose from', async () => {
  // Exactly a week after NOW, so the list has to reach one day further than seven days counted
  // from today.
  store.dispatch(setDateTime('2030-03-08T14:00:00+08:00'));
  await open('PostTaskStep3');
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Friday, 08 March 2030');
});

it('a weekly booking without weekdays repeats on that of its first visit', async () => {
  store.dispatch(setDateTime('2030-03-08T14:00:00+08:00'));
  // The repeat is switched on without any weekday being set, so moving on has to fill one in.
  store.dispatch(setEnabledSchedule(true));
  await open('PostTaskStep3');
  await fireEvent.press(screen.getByTestId('btnNextStep3'));
  await wait(1);
  expect(currentScreen()?.name).toBe('PostTaskStep4');
  // 8 March 2030 is a Friday, which is 5 when Sunday counts as 0.
  expect(store.getState().postTask.schedule).toEqual([5]);
});

it.each([
  ['once', [], 270, false],
  ['weekly', [2], 270, true],
  ['weekly', [2], 300, false],
])(
  'booked %s, on %j, for %d instead of 300, the discount is told to count once: %s',
  async (_kind, days, finalCost, isTold) => {
    // The answer changes along with the store; the common one would bring back 300 and with it
    // take the discount away.
    answers['home-cleaning'] = answered({ ...price, finalCost });
    store.dispatch(setPrice({ ...price, finalCost }));
    store.dispatch(setEnabledSchedule(days.length > 0));
    store.dispatch(setSchedule(days));
    await open('PostTaskStep4');
    expect(screen.queryByText(/^The discount is for the first visit/) !== null).toBe(isTold);
  },
);

it('names an apartment where it costs more, though the place was saved as a house', async () => {
  store.dispatch(setHomeType('HOME'));
  store.dispatch(setAddons([{ name: 'APARTMENT', cost: 24_000 }]));
  await open('PostTaskStep4');
  expect(screen.getByTestId('apartmentFee')).toHaveTextContent('+24,000 ₫');
  expect(screen.queryByText('House')).toBeNull();
  // Built from the same state as the screen, the request has to name the dearer type, or the price
  // shown would be for another job.
  expect(buildPriceRequest(store.getState())?.task.homeType).toBe('APARTMENT');
});

it.each([
  ['many people book then', { isIncrease: true }, /^Many people book at this time/],
  [
    'one of many visits is on a busy day',
    { isIncrease: true, pricing: [{ costDetail: { increaseReasons: [{ key: 'SPECIAL_TIME', value: 72 }] } }] },
    /^1 visit on a busy day: \+.*72/,
  ],
])('where it is paid, the price says that %s', async (_, reason, words) => {
  // The reason is laid over the common price, so rows differ in nothing but the increase.
  answers['home-cleaning'] = answered({ ...price, ...reason });
  store.dispatch(setPrice({ ...price, ...reason }));
  await open('PostTaskStep4');
  expect(screen.getByText(words)).toBeTruthy();
});

// Three hours of work, and ninety minutes until somebody can be there.
it.each([
  ['2030-03-01T15:25:00+08:00', '12:25 PM', /at least 270 minutes/],
  ['2030-03-01T15:35:00+08:00', '12:35 PM', null],
  ['2030-03-04T21:00:00+08:00', '06:00 PM', null],
  ['2030-03-04T21:05:00+08:00', '06:05 PM', /between 07:00 AM and 09:00 PM/],
])('a job that is to be done at %s begins at %s', async (end, start, problem) => {
  store.dispatch(setService({ ...cleaning, _id: 'cooking', name: 'HOME_COOKING' }));
  // The draft gets the end, and 3 hours are taken off for the start. An end at 15:25 means 12:25,
  // short of the earliest 12:30; the message speaks of 270 minutes, the 90 of notice plus 180 of
  // work, because the customer picks the end. An end at 21:00 is still allowed, 21:05 is not.
  store.dispatch(setDateTime(end));
  await open('PostTaskStep3');
  expect(screen.getByText(`Your tasker arrives around ${start} (GMT+8)`)).toBeTruthy();
  await fireEvent.press(screen.getByTestId('btnNextStep3'));
  await wait(1);
  if (problem) expect(screen.getByText(problem)).toBeTruthy();
  else expect(screen.getByTestId('duration')).toHaveTextContent(new RegExp(`^3 h, ${start} – `));
});

it('tells for each refusal what to do, and keeps the choices', async () => {
  const data = { amount: 50_000, currency: { code: 'VND', sign: '₫' }, beginDate: '2030-03-05T00:00:00Z' };
  const codes = [
    'NOT_ENOUGH_MONEY',
    'NOT_ENOUGH_ZUPAY_BUSINESS',
    'DATE_TIME_ERROR',
    'PAYMENT_CARD_EXPIRED',
    'USER_STATUS_DISABLED',
    'BOOKING_IS_DUPLICATE',
    'ZUPAY_DEBT',
    'OUTSTANDING_PAYMENT_STATUS_NEW',
    'BOOKING_DATE_INVALID',
    'DESCRIPTION_LIMIT',
    'COUNTRY_CODE_INVALID',
    'SERVICE_NOT_STARTED',
    'PAYMENT_CASH_INVALID',
    'PAYMENT_METHOD_NOT_ALLOWED',
    'TET_PAYMENT_INVALID',
    'SOMETHING_NEW',
  ];
  await open('PostTaskStep4');
  const read = new Set<string>();
  for (const code of codes) {
    // Replaced while the step stays open, so the sixteen refusals meet the same draft one after
    // the other.
    answers.booking = failed({ code, data });
    await press('Book');
    const message = screen.getByTestId('lbMessageAlert');
    read.add(JSON.stringify(message.toJSON()));
    await act(leaveDialogs);
    await wait(1);
  }
  expect(read.size).toBe(codes.length);
  expect([...read].join()).not.toMatch(/missing "|undefined/);
  // The note stands for the choices as a whole: a refusal must leave the draft alone, and the
  // accepted booking below empties it.
  expect(screen.getByText('The cat is shy')).toBeTruthy();

  answers.booking = answered({ bookingId: 'task', isPrepayment: false, isPaid: false });
  await press('Book');
  expect(screen.getByText('It’s booked')).toBeTruthy();
  expect(store.getState().postTask.note).toBe('');
});

it.each([
  ['Next', () => press('Book')],
  ['Back', () => act(async () => goBack())],
])('who leaves the last step is counted once: %s', async (action, leave) => {
  const clicked = jest.spyOn(trackers, 'trackingServiceClick').mockClear();
  await open('PostTaskStep4');
  // Booking leaves the step as well, so both ways pass the code that reports 'Back'; after a
  // booking it has to keep quiet.
  await leave();
  await wait(1);
  expect(currentScreen()?.name).not.toBe('PostTaskStep4');
  expect(clicked.mock.calls.map(([_service, _screen, clickedAction]) => clickedAction)).toEqual([action]);
});

describe('the payment', () => {
  const card = { _id: 'card', type: 'visa', number: '4821', isDefault: true, status: 'ACTIVE' } as PaymentCard;

  // What a row leaves out means an empty wallet, no cards, cash, a method that the app proposed
  // and an ordinary day.
  interface Case {
    balance?: number;
    cards?: PaymentCard[];
    method?: PaymentMethod;
    /**
     * Tells the customer's own pick, which is kept even if it cannot be used, from a proposal that
     * the step may replace.
     */
    isChosen?: boolean;
    isTet?: boolean;
    /** Only this service takes the first payment in cash. */
    cashFor?: string;
    /**
     * The words expected beside the method, checked only in rows where the kept pick has a
     * problem.
     */
    says?: RegExp;
  }
  it.each<[string, Case, PaymentMethod]>([
    ['the wallet that covers it', { balance: 300 }, 'CREDIT'],
    ['cash where it does not', { balance: 299 }, 'CASH'],
    ['the usual card before cash', { balance: 0, cards: [card] }, 'CARD'],
    ['no card that has expired', { balance: 0, cards: [{ ...card, status: 'EXPIRED' }] }, 'CASH'],
    ['the wallet around the Lunar New Year', { balance: 0, isTet: true }, 'CREDIT'],
    ['nothing that is closed around the Lunar New Year', { method: 'MOMO', isTet: true }, 'CREDIT'],
    [
      'what the customer picked, with why not',
      { method: 'MOMO', isChosen: true, isTet: true, says: /^Not for this/ },
      'MOMO',
    ],
    ['what the customer picked, whatever the wallet holds', { balance: 900, isChosen: true }, 'CASH'],
    ['what was set before', { balance: 0, method: 'MOMO', isChosen: true }, 'MOMO'],
    ['cash where a newcomer may', { balance: 0, cashFor: 'CLEANING' }, 'CASH'],
    ['the wallet where a newcomer may not', { balance: 0, cashFor: 'IRONING' }, 'CREDIT'],
    [
      'the picked wallet, with what it lacks',
      { balance: 100, method: 'CREDIT', isChosen: true, says: /^200/ },
      'CREDIT',
    ],
    ['the picked cash, with why not', { balance: 900, isChosen: true, cashFor: 'IRONING', says: /^Not for/ }, 'CASH'],
  ])('is by %s', async (_, given, expected) => {
    const { balance = 0, cards = [], method = PAYMENT_METHOD.cash, isChosen, isTet, cashFor, says } = given;
    // Without cashFor the list of services stays undefined and cash is open to newcomers. With
    // 'IRONING' a first booking of CLEANING cannot be paid in cash, so the app turns to the
    // wallet.
    const bookTask = [{ name: 'CASH', applyFirstPayForServices: cashFor && [cashFor] }];
    const settingSystem = { minPostTaskTime: 90, paymentMethods: { bookTask } };
    store.dispatch(setSetting({ currency, settingSystem } as unknown as Settings));
    // The balance is held in two slices, and both get the same figure so that they cannot
    // contradict each other.
    store.dispatch(setFinancialAccount({ FMainAccount: balance }));
    store.dispatch(paymentCard.actions.setPaymentCard({ cards, zuPayBalance: balance }));
    const set = setPaymentMethod({ value: method });
    // Dispatched plainly, the method counts as picked and stays, even with 900 in the wallet.
    // Wrapped in propose it may give way, as cash does to a wallet of 300 that covers the price of
    // 300, while 299 is not enough.
    store.dispatch(isChosen ? set : propose(set));
    store.dispatch(setService({ ...cleaning, isTet }));
    // Set in all rows, but it matters only where isTet is true: there MOMO is not among the
    // methods, so a proposed one gives way to CREDIT and a picked one stays with the reason.
    store.dispatch(
      app.actions.setConfigSpecialPreBooking({
        name: 'Tet',
        paymentMethods: ['CREDIT', 'CARD'],
        appConfig: { cacheImages: [] },
      }),
    );
    store.dispatch(setPrice(price));
    await open('PostTaskStep4');
    expect(store.getState().postTask.paymentMethod.value).toBe(expected);
    if (says) expect(screen.getByTestId('methodProblem')).toHaveTextContent(says);
    // Another method may have another price.
    expect(calls('pricing-vn/home-cleaning')).toBe(expected === method ? 0 : 1);
  });

  it('leaves the wallet that the app has chosen when it no longer covers the price', async () => {
    store.dispatch(setFinancialAccount({ FMainAccount: 300 }));
    await open('PostTaskStep4');
    expect(store.getState().postTask.paymentMethod.value).toBe('CREDIT');
    // The wallet holds 300 and covered the first price. The longer job costs 350, and since the
    // app chose the wallet by itself, it may fall back to cash without asking.
    answers['home-cleaning'] = answered({ ...price, finalCost: 350 });
    await act(async () => void store.dispatch(setDuration(4)));
    await wait(1);
    expect(store.getState().postTask.paymentMethod.value).toBe('CASH');
  });
});

it.each<[IsoCode, PaymentMethod, string | null]>([
  ['TH', 'MOMO', 'Agree and book'],
  ['TH', 'CASH', null],
  ['ID', 'CASH', 'Book now'],
  ['MY', 'MOMO', null],
])('in %s, paid by %s, the last question is answered by %s', async (country, value, answer) => {
  enter(country);
  store.dispatch(setPaymentMethod({ value }));
  await open('PostTaskStep4');
  await press(value === 'MOMO' ? 'Book and pay' : 'Book');
  // Null stands for a tap that books without a further question. Country and method decide
  // together: MOMO is asked about in TH but not in MY, and cash in ID but not in TH.
  if (answer) {
    expect(calls('check-task-sametime')).toBe(0);
    await press(answer);
  }
  expect(screen.getByText('It’s booked')).toBeTruthy();
});

/**
 * Both ends are midnight in Kuala Lumpur: 16:00 UTC on 19 March is the start of 20 March there. So
 * the 19th lies outside the season and the 21st within it.
 */
const season = { fromDate: '2030-03-19T16:00:00Z', toDate: '2030-04-10T16:00:00Z' };

it('the calendar of the Lunar New Year takes days of the season only, and leads back to the next days', async () => {
  // A function, because the state has to be read anew after every choice.
  const day = () => store.getState().postTask.date;
  const choose = async (name: string) => {
    await fireEvent.press(screen.getByTestId(name));
    await wait(1);
  };
  store.dispatch(setService({ ...cleaning, isTet: true, tetBookingDates: { bookTaskTime: season } }));
  await open('PostTaskStep3');
  expect(screen.getAllByText('When works for you?')).toHaveLength(1);
  await choose('datePickerTet');
  await choose('day_2030-03-19');
  expect(screen.getByRole('alert')).toHaveTextContent(/outside the Tet season/);
  await choose('day_2030-03-21');
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Confirm');
  // Only the day changes; the hour stays the 14:00 that enter set.
  expect(day()).toBe('2030-03-21T14:00:00+08:00');

  await choose('datePickerTet');
  await press('Book for a regular day');
  expect(store.getState().postTask.service).not.toHaveProperty('isTet');
  // Back among ordinary days, the booking lands on the day after NOW, not on the day of the season
  // chosen before.
  expect(day()).toBe('2030-03-02T14:00:00+08:00');
});

it.each([
  ['stays', '2030-03-07T09:00:00+08:00', '2030-03-07T09:00:00+08:00'],
  ['moves to tomorrow', '2030-03-08T09:00:00+08:00', '2030-03-02T14:00:00+08:00'],
])('a booking for the Lunar New Year that becomes an ordinary one %s', async (_, date, expected) => {
  store.dispatch(setService({ ...cleaning, isTet: true }));
  // The service's leavesTet rule has 6 days. 7 March is six days after NOW and is kept with its
  // hour; 8 March is one day too far, so tomorrow at 14:00 is proposed and needs a tap.
  store.dispatch(setDateTime(date));
  await open('PostTaskStep4');
  await fireEvent.press(screen.getByTestId('changeToNormalTask'));
  await wait(1);
  if (date !== expected) await press('Use this day');
  expect(store.getState().postTask).toMatchObject({ date: expected, service: { name: 'CLEANING' } });
  expect(store.getState().postTask.service).not.toHaveProperty('isTet');
  expect(screen.queryByTestId('changeToNormalTask')).toBeNull();
});

it.each([
  ['an account that has used the offer up reads the new price, and books with another tap', 240, 0],
  ['an account with the same price has booked with this tap', 220, 1],
])('a guest signs in to book: %s', async (_, finalCost, booked) => {
  // The login is not opened but its options are recorded, so that the case can call
  // callBackLoggedIn itself later.
  const signIn = jest.spyOn(ModalHelpers, 'showLogin').mockReturnValue();
  const bookings = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.includes('v5/booking')).length;
  store.dispatch({ type: AUTH_LOGOUT });
  enter('VN');
  // This is the price the guest has read, and the one that the account's price is compared with
  // after signing in.
  store.dispatch(setPrice({ ...price, finalCost: 220 }));
  await open('PostTaskStep4');
  await press('Book');
  expect(bookings()).toBe(0);

  answers['home-cleaning'] = answered({ ...price, finalCost });
  // The account goes into the store before the callback, because the interrupted booking goes on
  // from there and needs the user and the new price.
  await act(async () => {
    store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
    store.dispatch(app.actions.updateUser(mai));
    signIn.mock.lastCall?.[0]?.callBackLoggedIn?.(mai);
  });
  await wait(1);
  expect(bookings()).toBe(booked);
  // With the price unchanged at 220 the first tap was enough. At 240 nothing has been sent yet,
  // and the customer has to read the new price and tap again.
  if (booked) return;
  expect(screen.getByText(/With your account this booking costs 240/)).toBeTruthy();
  await press('Got it');
  await press('Book');
  expect(bookings()).toBe(1);
});

it('a photo that is not stored yet is left out only by the customer’s choice', async () => {
  const bookings = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.includes('v5/booking')).length;
  // hasFailed marks an upload that did not succeed, so waiting longer would not help and the
  // customer has to decide.
  const photo = { uri: 'file:///studio', name: 'studio.jpg', type: 'image/jpeg', of: 'room-studio', hasFailed: true };
  store.dispatch(waitingPhotos.actions.setAll([photo]));
  await open('PostTaskStep4');
  await press('Book');
  expect(bookings()).toBe(0);
  await press('Book without them');
  expect(bookings()).toBe(1);
});

it('a guest who has agreed to cash is asked before anything else is charged', async () => {
  const signIn = jest.spyOn(ModalHelpers, 'showLogin').mockReturnValue();
  const bookings = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.includes('v5/booking')).length;
  // Newcomers may pay cash for IRONING only, so the cash agreed to as a guest is not open to this
  // account for cleaning.
  const bookTask = [{ name: 'CASH', applyFirstPayForServices: ['IRONING'] }, { name: 'CREDIT' }];
  store.dispatch({ type: AUTH_LOGOUT });
  enter('VN');
  await open('PostTaskStep4');
  await press('Book');

  await act(async () => {
    store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
    store.dispatch(setSetting({ currency, settingSystem: { paymentMethods: { bookTask } } } as unknown as Settings));
    // No task done makes the account a newcomer, which brings the limit on cash into play.
    store.dispatch(app.actions.updateUser({ ...mai, taskDone: 0 }));
    // The wallet could easily pay the 300, which is the temptation: it must not be charged without
    // a word from the customer.
    store.dispatch(setFinancialAccount({ FMainAccount: 900 }));
    signIn.mock.lastCall?.[0]?.callBackLoggedIn?.(mai);
  });
  await wait(1);
  // Nothing is sent and the method stays cash; the dialog offers the choice instead of the app
  // making it.
  expect([bookings(), store.getState().postTask.paymentMethod.value]).toEqual([0, 'CASH']);
  expect(screen.getByRole('button', { name: 'Choose how to pay' })).toBeTruthy();
});

describe('an office', () => {
  const zu = { companyName: 'Zu', taxCode: '0123456789', companyAddress: 'Huế', companyEmail: 'tax@zu.vn' };
  const withVat = { ...price, cost: 1100, vat: 100, finalCost: 1050 };
  // The second argument of the first booking call, or undefined while none was made, so it serves
  // both to prove that nothing was sent and to look into what was.
  const request = () => jest.mocked(fetchAPI).mock.calls.find(([path]) => path?.includes('v5/booking'))?.[1];
  const value = (testID: string) => screen.queryByTestId(testID)?.children.join('') ?? null;

  // The user's saved vatInfo goes in before the step opens, as the invoice form starts from it.
  async function confirm(shown: PriceResult) {
    store.dispatch(app.actions.updateUser({ ...mai, vatInfo: zu }));
    store.dispatch(setService({ _id: 'office', name: 'OFFICE_CLEANING' } as Service));
    answers['home-cleaning'] = answered(shown);
    await open('PostTaskStep4');
  }
  const askForInvoice = async () => {
    await fireEvent.press(screen.getByTestId('btnChangeCompanyEmailAddress'));
    await wait(1);
  };

  it.each<[string, PriceResult, (string | null)[]]>([
    ['tax and a discount', withVat, ['1,000', '-50', '100', '1,050']],
    ['neither', price, ['300', null, null, '300']],
  ])('reads a price with %s', async (_, shown, amounts) => {
    await confirm(shown);
    const read = ['baseCost', 'discount', 'vat', 'finalCost'].map((id) => value(id)?.split('\u00a0')[0] ?? null);
    expect(read).toEqual(amounts);
  });

  it('gets an invoice for the company that it entered, and books once it has agreed to the terms', async () => {
    await confirm(withVat);
    await askForInvoice();
    // The company of the last time is there already.
    await fireEvent.changeText(screen.getByTestId('taxCode'), '0101234567-00');
    // Without an ending such as .vn the address is refused and the form stays open, so the next
    // line can correct it in place.
    await fireEvent.changeText(screen.getByTestId('companyEmail'), 'tax@zu');
    await press('Ask for this invoice');
    expect(screen.getByText(/an email address like/)).toBeTruthy();
    await fireEvent.changeText(screen.getByTestId('companyEmail'), ' new@zu.vn ');
    // It is kept on, unless she says otherwise.
    expect(screen.getByTestId('keepVatInfo')).toBeChecked();
    await press('Ask for this invoice');
    expect(screen.getByText('new@zu.vn')).toBeTruthy();

    await press('Book');
    // The policy box is still empty, so the first tap only points to it and no request leaves.
    expect(screen.getByText(/check this box/)).toBeTruthy();
    expect(request()).toBeUndefined();
    await fireEvent.press(screen.getByTestId('policy'));
    await press('Book');
    // The company's name and address come unchanged from the account, while the two edited fields
    // arrive cleaned: no dash in the tax code, no spaces around the address.
    expect(request()).toMatchObject({
      requestVatInfo: { ...zu, taxCode: '010123456700', companyEmail: 'new@zu.vn' },
      isUpdateVatInfoToUser: true,
      // However it is paid.
      payment: { method: PAYMENT_METHOD.cash },
    });
    // Told over the home tab, so that nothing can be booked twice.
    expect(screen.getByText('It’s booked')).toBeTruthy();
    expect(currentScreen()).toMatchObject({ name: 'Home', params: { screen: 'Tab_Home' } });
    // The invoice details belong to the draft and end with it, so the next booking does not ask
    // for an invoice by accident.
    expect(store.getState().postTask.vatInfo).toEqual({});
    await press('View booking');
    expect(currentScreen()).toMatchObject({ name: 'Home', params: { screen: 'Tab_Activity' } });
  });
});
