/*
 * Runs the page for changing a booked job as a customer would, against a fake backend and a fake
 * clock. open signs in a new user, lays out the default answers and shows the page; a test then
 * replaces single answers, presses buttons by their visible names and checks the screen and the
 * requests that went out. The cases cover prices that arrive late or fail, notes, date limits, and
 * the different path once a tasker has accepted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { app, setSetting } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';
import EditTask from './EditTask';

// Only fetchAPI is replaced. The helpers answered and failed stay real, so the fake results have
// the shape the app expects. Jest lifts these calls above the imports, which is why they work from
// here.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
// Keeps the tests off the network; close is there because whoever opens a socket may want to close
// it.
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: jest.fn(() => ({ close() {} })) }));

const ha = { _id: 'ha', taskerId: 'ha', name: 'Hà', avatar: '' } as Tasker;
/**
 * 07:00 UTC is 14:00 in Hà Nội, the zone in which the page shows and sends the times. Tests
 * override single fields through open.
 */
const task = {
  _id: 't1',
  service: { _id: 's1', name: 'CLEANING', text: { en: 'Home cleaning' } },
  status: 'POSTED',
  date: '2030-03-06T07:00:00Z',
  duration: 3,
  taskNote: 'Ring twice',
  taskPlace: { city: 'Hà Nội' },
  costDetail: { finalCost: 240_000 },
  originCurrency: { code: 'VND', sign: '₫' },
} as Task;

// The phone is on UTC.
const DAY = '2030-03-04T09:00:00Z';

/**
 * An answer is a function, so it can look at the request, take its time, or change from call to
 * call.
 */
type Answer = (body: { task: { date: string } }) => ApiResult | Promise<ApiResult>;
let answers: Record<string, Answer>;
/**
 * Gives the bodies sent to a path, in order. It matches the end of the path, so 'home-cleaning'
 * takes in 'update-home-cleaning' as well.
 */
const sent = (path: string) =>
  jest.mocked(fetchAPI).mock.calls.flatMap(([called, body]) => (called?.endsWith(path) ? [body] : []));
/**
 * Moves the fake clock and lets promises settle on the way. Inside act, so the updates of React
 * are done before the next check.
 */
const wait = (seconds = 1) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)));
/**
 * Includes one second of fake time after the press, which counts towards any delay that a test has
 * set up.
 */
const press = async (name: string | RegExp, role = 'button') => {
  await fireEvent.press(screen.getByRole(role as 'button', { name }));
  await wait();
};

/**
 * Counts up for the whole file, because the store outlives a single test: a new user id each time
 * keeps one test's user apart from the next.
 */
let visits = 0;
async function open(more: Partial<Task> = {}) {
  // A shallow merge: a nested object such as costDetail is replaced as a whole.
  const dataTask = { ...task, ...more };
  // Set anew on each call and read only when a request is made. So a test must put in its own
  // answers after open, and can swap them halfway.
  answers = {
    'get-task-detail': () => answered(dataTask),
    'home-cleaning': () => answered({ finalCost: 300_000 }),
    'check-tasker-conflict-time': () => answered(null),
    'update-home-cleaning': () => answered(null),
    'asker-create-request': () => answered(null),
    'update-task-note': () => answered(null),
  };
  const userId = `lan ${(visits += 1)}`;
  saveUserInfoToGlobal({ userId });
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId } });
  store.dispatch(app.actions.updateUser({ _id: userId } as User));
  await renderScreens({ TaskDetail: () => <Text>The booking</Text>, EditTask });
  await act(async () => go('EditTask', { dataTask }));
  await wait();
}

const order = { describeJob: () => ({}), price: 'home-cleaning', booking: null };
beforeEach(async () => {
  // Monday 4 March 2030, 16:00 in Hà Nội, two days before the booked job. The clock has to be set
  // before a page is opened, as the selectable days hang on it.
  jest.useFakeTimers({ now: new Date(DAY) });
  setCountryCodeToGlobal('VN');
  saveSupportCityToGlobal([{ name: 'Hà Nội', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  await putServices({ CLEANING: { order, change: { path: 'update-home-cleaning', isAskedInChat: true } } });
  // The reset also forgets earlier calls, so sent sees this test's requests alone. The last part
  // of the path picks the answer, and a path without one fails with ERROR instead of hanging.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(
      async (path = '', body) =>
        ((await answers[path.split('/').at(-1) ?? '']?.(body as never)) ?? failed({ code: 'ERROR' })) as never,
    );
});
// Otherwise the fake clock would stay on after the test.
afterEach(() => jest.useRealTimers());

it('ends with the newest of two quick changes, whichever price comes first', async () => {
  await open();
  // The first pick is the slow one: its 310,000 takes 5 seconds, while the 280,000 of the second
  // takes 1, so the outdated price arrives last.
  const prices: Record<string, [cost: number, seconds: number]> = { '07': [310_000, 5], '08': [280_000, 1] };
  answers['home-cleaning'] = async ({ task: { date } }) => {
    // Characters 8 and 9 of the ISO date are the day, '07' or '08'.
    const [finalCost, seconds] = prices[date.slice(8, 10)] ?? [0, 0];
    await new Promise((done) => setTimeout(done, seconds * 1000));
    return answered({ finalCost });
  };
  // Pressed directly and not through press, whose second of waiting would part the two picks.
  await fireEvent.press(screen.getByRole('radio', { name: 'Thursday, 07 March 2030' }));
  await fireEvent.press(screen.getByRole('radio', { name: 'Friday, 08 March 2030' }));
  // Half a second in, no price can have come, and none may be shown.
  await wait(0.5);
  expect(screen.queryByTestId('newCost')).toBeNull();
  // Now 6.5 seconds have passed and both answers are in. The late 310,000 must not have replaced
  // 280,000.
  await wait(6);
  expect(screen.getByTestId('newCost')).toHaveTextContent('280,000 ₫');

  await press(/Change$/);
  // The first press only opens the confirmation; the request leaves with the second one.
  expect(sent('update-home-cleaning')).toEqual([]);
  expect(screen.getByTestId('priceAfterUpdate')).toHaveTextContent('280,000 ₫');
  await press('Change');
  // The hour stays at 14:00 local time, and a length that didn't change isn't sent.
  expect(sent('update-home-cleaning')).toEqual([
    { taskId: 't1', timezone: 'Asia/Ho_Chi_Minh', newDate: '2030-03-08T14:00:00+07:00' },
  ]);
  expect(currentScreen()?.name).toBe('TaskDetail');
});

it('says why a price was refused, and offers no price that the server marks as faulty', async () => {
  await open();
  const errorText = { en: 'That day is a holiday.' } as LocalizedText;
  answers['home-cleaning'] = () => failed({ code: 'BOOKING_DATE_INVALID', errorText, kind: 'refused' });
  await press('Thursday, 07 March 2030', 'radio');
  // A refusal is explained in the server's own text, which has to be closed before the page can be
  // used again.
  expect(screen.getByText('That day is a holiday.')).toBeTruthy();
  await press('Got it');
  // The answer succeeds and has a price, yet it carries an error as well. It must count as failed:
  // a retry and no button to agree to 1,000.
  answers['home-cleaning'] = () => answered({ finalCost: 1000, error: { code: 'PRICE_INCOMPLETE' } });
  await press('Friday, 08 March 2030', 'radio');
  expect(screen.getByRole('button', { name: 'Try again' })).toBeTruthy();
  expect(screen.queryByTestId('btnUpdateTask')).toBeNull();
});

it('lets nobody agree to the price of an earlier visit', async () => {
  await open();
  await press('Thursday, 07 March 2030', 'radio');
  expect(screen.getByTestId('newCost')).toHaveTextContent('300,000 ₫');
  await act(async () => goBack());
  // From here on the price is slow and different, so a 300,000 left over from the first visit
  // would be caught.
  answers['home-cleaning'] = async () => {
    await new Promise((done) => setTimeout(done, 3000));
    return answered({ finalCost: 999_000 });
  };
  await act(async () => go('EditTask', { dataTask: task }));
  await press('Thursday, 07 March 2030', 'radio');
  expect(screen.queryByTestId('newCost')).toBeNull();
  // press has already used up one second; three more take it past the delay of 3,000 ms.
  await wait(3);
  await press(/999,000.*Change$/);
  expect(screen.getByTestId('priceAfterUpdate')).toHaveTextContent('999,000 ₫');
});

it('says that a code does not count any more, and counts the goods', async () => {
  const detail = { lines: [], goods: () => 1_000_000 };
  const order = { describeJob: () => ({}), price: 'home-cleaning', booking: null };
  // Replaces what beforeEach has registered, so it must run before open draws the page.
  await putServices({ CLEANING: { order, detail } });
  await open({ payment: { method: 'CREDIT' }, promotion: { code: 'MORNING' } });
  const reason = { promotionCodeErrorCondition: 'OTHER' };
  // The fee rises from 240,000 to 276,000. With goods of 1,000,000 on both sides the totals are
  // 1,240,000 and 1,276,000, and the difference is 36,000.
  answers['home-cleaning'] = () => answered({ finalCost: 276_000, reason });
  await press('Thursday, 07 March 2030', 'radio');
  expect(screen.getByTestId('oldCost')).toHaveTextContent('1,240,000 ₫');
  expect(screen.getByTestId('newCost')).toHaveTextContent('1,276,000 ₫');
  expect(screen.getByTestId('feeBuy')).toHaveTextContent('276,000 ₫');
  expect(screen.getByTestId('moneyGoMarket')).toHaveTextContent('1,000,000 ₫');
  // It is not the price of so many hours.
  await press(/^1,276,000\s₫ Change$/);
  expect(screen.getByTestId('priceDifference')).toHaveTextContent('36,000 ₫ more is taken from zuPay.');
  expect(screen.getByTestId('codeLost')).toHaveTextContent('Your promo code doesn’t work for the new time.');
});

it('keeps the price where only the note is new', async () => {
  await open();
  await fireEvent.changeText(screen.getByTestId('taskNote'), 'Ring once');
  await press(/240,000.*Change$/);
  // The new note has an endpoint of its own. The price on the button is the booked 240,000, so no
  // price is asked for and no time is sent.
  expect(sent('update-task-note')).toEqual([{ taskId: 't1', newTaskNote: 'Ring once' }]);
  expect([...sent('home-cleaning'), ...sent('update-home-cleaning')]).toEqual([]);
});

it('writes over the note of the moment, not over the one that was there when the page opened', async () => {
  await open();
  // Another note turns up on the server while the page is open and the customer hasn't typed
  // anything.
  answers['get-task-detail'] = () => answered({ ...task, taskNote: 'The bell is broken' });
  await act(async () => refreshTasks());
  await wait();
  // The field has to take over the new text and treat it as the stored one, so there is nothing to
  // save until the customer types.
  expect(screen.getByTestId('taskNote')).toHaveDisplayValue('The bell is broken');
  expect(screen.queryByRole('button', { name: /Change$/ })).toBeNull();
  await fireEvent.changeText(screen.getByTestId('taskNote'), 'The bell is broken: call');
  await press(/Change$/);
  expect(sent('update-task-note')).toEqual([{ taskId: 't1', newTaskNote: 'The bell is broken: call' }]);
});

it('sends nobody away who has accepted while the customer was reading', async () => {
  await open();
  await press('Thursday, 07 March 2030', 'radio');
  await press(/300,000.*Change$/);
  // The tasker accepts between opening the confirmation and agreeing to it. What the customer was
  // about to confirm no longer holds.
  answers['get-task-detail'] = () => answered({ ...task, status: 'CONFIRMED', acceptedTasker: [ha] });
  await act(async () => refreshTasks());
  await wait();
  await press('Change');
  // Nothing may be sent on the old terms. After the message is closed, a second try shows the new
  // ones, and then a request goes to the tasker.
  expect(sent('update-home-cleaning')).toEqual([]);
  await press('Got it');
  await press(/300,000.*Change$/);
  await screen.findByText(/^Hà has to agree first/);
  await press('Change');
  expect(sent('asker-create-request')).toHaveLength(1);
});

it('moves a job that needs a day to get ready no closer than that', async () => {
  // 24 hours from 16:00 on Monday is 16:00 on Tuesday, local time, so no hour on Monday is open.
  await putServices({ CLEANING: { order, step3: { startsAfterHours: 24 } } });
  await open();
  await fireEvent.press(screen.getByRole('radio', { name: 'Monday, 04 March 2030' }));
  await wait();
  // The pick itself is moved, not refused: Tuesday ends up checked and gets a price as usual.
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Tuesday, 05 March 2030');
  expect(screen.getByTestId('newCost')).toHaveTextContent('300,000 ₫');
});

it('a visit of a plan, booked far ahead, can come earlier and later', async () => {
  // Booked for the 20th, so the range runs from today, the 4th, to a week after the visit, the
  // 27th.
  await open({ subscriptionId: 'plan', date: '2030-03-20T07:00:00Z' });
  const days = screen.getAllByRole('radio', { name: /March 2030$/ });
  expect(days[0]).toHaveAccessibleName('Monday, 04 March 2030');
  expect(days.at(-1)).toHaveAccessibleName('Wednesday, 27 March 2030');
});

it('stays within the season of the Lunar New Year, to its last day', async () => {
  // The end, 17:00 UTC on the 20th, is midnight in Hà Nội as the 21st begins. The last day to
  // choose is therefore the 20th, not the 21st.
  const bookTaskTime = { fromDate: '2030-03-01T17:00:00Z', toDate: '2030-03-20T17:00:00Z' };
  const services = [{ _id: 's1', tetBookingDates: { bookTaskTime } }];
  await open({ isTetBooking: true });
  // The settings arrive after the page is open, so the days must follow the store and not only its
  // first state.
  await act(async () => void store.dispatch(setSetting({ services } as unknown as Settings)));
  const days = screen.getAllByRole('radio', { name: /March 2030$/ });
  expect(days.at(-1)).toHaveAccessibleName('Wednesday, 20 March 2030');
});

describe('once a tasker has accepted', () => {
  const confirmed: Partial<Task> = { status: 'CONFIRMED', acceptedTasker: [ha] };
  // The whole way through: pick a day, press the bar's button under the given name, agree. The day
  // is fixed, which lets tests compare only what happens afterwards.
  const change = async (name: string | RegExp) => {
    await press('Thursday, 07 March 2030', 'radio');
    await press(name);
    await press('Change');
  };

  it('asks that one first, also where the answer is lost', async () => {
    await open(confirmed);
    const messages: object[] = [];
    // Copies the list at each call, so a chat loaded after the request contains the message added
    // below.
    answers['get-chat-list-chat-message-v2'] = () => answered({ _id: 'chat', messages: [...messages] });
    // The server has taken the request in, but its answer is lost on the way. The page can find
    // that out only from the chat.
    answers['asker-create-request'] = () => {
      messages.push({ _id: 'request', from: 'ASKER', requestData: { status: 'WAITING' } });
      return failed({ code: 'NETWORK_REQUEST_FAILED' });
    };
    await change(/300,000.*Change$/);
    expect(sent('asker-create-request')).toMatchObject([{ taskId: 't1', action: 'UPDATE_DATE_TIME' }]);
    expect(sent('update-home-cleaning')).toEqual([]);
    // Going back to the booking shows that the request counted as sent, and the job itself was not
    // moved.
    expect(currentScreen()?.name).toBe('TaskDetail');
  });

  // Two reasons with one outcome. In the first the check reports a conflict; in the second it
  // reports none, but 16:30 UTC is 23:30 in Hà Nội.
  it.each([
    ['is busy then', DAY, failed({ code: 'TASKER_CONFLICT_TIME' }), 'Hà is busy then'],
    ['is asleep now', '2030-03-04T16:30:00Z', answered(null), 'We don’t disturb Hà at night'],
  ])('lets somebody else come where that one %s', async (_why, now, conflict, words) => {
    // After beforeEach has set the usual time and before open, so the page sees this hour from the
    // start.
    jest.setSystemTime(new Date(now));
    await open(confirmed);
    answers['check-tasker-conflict-time'] = () => conflict;
    await press('Thursday, 07 March 2030', 'radio');
    expect(screen.getByTestId('contentWarningConflictTime')).toHaveTextContent(new RegExp(`^${words}`));
    await press('Reschedule with another tasker');
    await screen.findByText(/^Hà won’t come/);
    await press('Change');
    expect(sent('asker-create-request')).toEqual([]);
    // The job is changed directly, once, and the tasker who can't come is not asked.
    expect(sent('update-home-cleaning')).toHaveLength(1);
  });

  // Without a text from the server the error code picks one of the app's own; a text from the
  // server takes precedence.
  it.each([
    ['in our words', undefined, /^It starts too soon/],
    ['in those of the server, where it has some', { en: 'Hà is on her way' } as LocalizedText, 'Hà is on her way'],
  ])('keeps everything and says why when it was refused, %s', async (_whose, errorText, words) => {
    await open(confirmed);
    answers['asker-create-request'] = () => failed({ code: 'TIME_BEFORE_2H', errorText });
    await change(/300,000.*Change$/);
    await screen.findByText(words);
    await press('Got it');
    // The page stays open and the chosen day stays checked, so the customer can pick again without
    // starting over.
    expect(currentScreen()?.name).toBe('EditTask');
    expect(screen.getByRole('radio', { name: 'Thursday, 07 March 2030' })).toBeChecked();
  });
});
