/*
 * Runs the activity screens against a faked backend, with the real store and navigation. Each test
 * puts its answers in a table by the last part of the path, signs in a new customer through open,
 * and then presses and reads what is on the screen. The store lives as long as the whole run of
 * tests, which is why every open needs another customer. Messages of the socket are played in by
 * calling the handler that the app gave to the mock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { openBackendSocket } from '@/lib/backend/socket';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack, registerScreens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import ActivityTab from './ActivityTab';
import { activity } from './feature';
import ScheduleDetail from './ScheduleDetail';

// Only fetchAPI is replaced; failed and the rest stay real, so errors have the shape that the app
// expects.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
// The fake connection has just a close. Its call arguments are kept by the mock, and the word
// tests take the message handler from there.
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: jest.fn(() => ({ close() {} })) }));

const cleaning = { _id: 's1', name: 'CLEANING' as const, text: { en: 'Home cleaning' } as LocalizedText };
/**
 * Tuesdays and Thursdays, 14:00 to 17:00 in a +07:00 city. The tests below count from these
 * values.
 */
const weekly: TaskSchedule = {
  _id: 'weekly',
  status: 'ACTIVE',
  serviceId: 's1',
  service: cleaning,
  weeklyRepeater: [2, 4],
  scheduleTime: '2025-01-07T14:00:00+07:00',
  scheduleDuration: 3,
  address: '27 Trần Quang Diệu',
  taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
};

/**
 * Read at the moment of each request, so a test can change or delete an answer while the screens
 * are open.
 */
const answers: Record<string, ApiResult> = {};
const asked = jest.mocked(fetchAPI);
const answer = (path: string, data: unknown) => {
  answers[path] = { status: 'success', isSuccess: true, data };
};

/**
 * Never reset between tests, which keeps the ids unique.
 */
let customers = 0;

/** Somebody new each time, who has seen nothing yet. */
async function open() {
  const userId = `customer ${(customers += 1)}`;
  // The id goes to the globals as well as to the store, and all of it before the first render.
  saveUserInfoToGlobal({ userId });
  setCountryCodeToGlobal('VN');
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId } });
  store.dispatch(app.actions.updateUser({ _id: userId } as User));
  await renderScreens({
    Tab_Activity: ActivityTab,
    TaskScheduleUpdate: ScheduleDetail,
    // Stand as empty targets: the tests just look at which of them was opened and with what
    // params.
    TaskDetail: () => null,
    RepayDetail: () => null,
  });
  return userId;
}

beforeEach(() => {
  registerScreens(activity);
  // Emptied in place, as the table is a constant that the mock and the helpers share.
  for (const path of Object.keys(answers)) delete answers[path];
  asked.mockReset();
  // A path such as v5/api-asker-vn/get-upcoming-tasks is looked up as get-upcoming-tasks. Whatever
  // has no answer fails, so a test must name each request that it wants to succeed.
  asked.mockImplementation(async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? failed(null)) as never);
});

const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role as 'button', { name }));

test('bookings that could not be loaded are not “none”', async () => {
  // No answer is set yet, so this first load fails.
  await open();
  await screen.findByText('We couldn’t load this');
  // An error shown as an empty list would tell customers that their bookings are gone.
  expect(screen.queryByText(/No upcoming bookings/)).toBeNull();
  const booked = { _id: 't1', service: cleaning, status: 'POSTED', date: '2027-03-12T07:00:00Z', duration: 2 };
  answer('get-upcoming-tasks', [booked]);
  await press('Try again');
  await screen.findByText('Home cleaning');
  await screen.findByText('Waiting for a tasker to accept');
});

test('a weekly job that is chosen by its end keeps its length when it moves', async () => {
  // The flag makes the picker work with the end of the visit, here 14:00 + 3 hours = 17:00.
  await putServices({ HOME_COOKING: { step3: { isChosenByEnd: true } } });
  saveSupportCityToGlobal([{ name: 'Hồ Chí Minh', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  const dinner = { ...weekly, service: { ...cleaning, name: 'HOME_COOKING' as const } };
  answer('update-schedule-time', {});
  await open();
  await act(async () => go('TaskScheduleUpdate', { schedule: dinner }));
  // The arrival is still the start, although the picker holds the end.
  await screen.findByText('Your tasker arrives around 02:00 PM (GMT+7)');
  await fireEvent.press(screen.getByTestId('dpTimePicker'));
  const wheel = await screen.findByTestId('dateTimePicker');
  // Every hour can be chosen, though the schedule began long ago.
  expect(wheel.props.minimumDate).toBe(Date.parse('2025-01-07T00:00:00+07:00'));
  // The new end is 19:30, and 19:30 less 3 hours gives the 16:30 that is expected below as arrival
  // and as saved start.
  await fireEvent(wheel, 'change', { nativeEvent: { timestamp: Date.parse('2025-01-07T19:30:00+07:00') } });
  await fireEvent.press(screen.getByTestId('btnOkTime'));
  await screen.findByText('Your tasker arrives around 04:30 PM (GMT+7)');
  await press('Save changes');
  await screen.findByText('Schedule changed');
  // Takes the last request of this kind and checks that the start was sent, not the picked end,
  // with the length still 3.
  expect(asked.mock.calls.filter(([path]) => path?.endsWith('update-schedule-time')).at(-1)?.[1]).toMatchObject({
    scheduleTime: '2025-01-07T16:30:00+07:00',
    scheduleDuration: 3,
  });
});

it.each([
  ['a paid visit', 'first', 'paid', 'TaskDetail'],
  ['a visit that is still to be paid', 'second', 'NEW', 'RepayDetail'],
])('a card unfolds the other visits of its schedule, and %s opens', async (_, taskId, status, screenName) => {
  // Every visit is prepaid, which leaves the payment status as the one difference between the two
  // cases.
  const visit = { service: cleaning, status: 'CONFIRMED', date: '2027-03-12T07:00:00Z', isPrepayTask: true };
  const others = ['first', 'second'].map((_id) => ({
    ...visit,
    _id,
    payment: { status },
    acceptedTasker: [{ name: `Tasker ${_id}` }],
  }));
  const next = { ...visit, _id: 'next', payment: { status: 'paid' }, scheduleId: 'weekly' };
  answer('get-upcoming-tasks', [{ ...next, relatedTasks: { tasks: others } }]);
  await open();
  await fireEvent.press(await screen.findByRole('button', { name: 'See more', expanded: false }));
  // Counts the two related visits without the one that the card itself shows.
  expect(screen.getByTestId('countTaskSchedule')).toHaveTextContent('2');
  await fireEvent.press(screen.getByText(`Tasker ${taskId}`));
  // toMatchObject lets the params hold more than the id, as the card also passes the task.
  expect(currentScreen()).toMatchObject({ name: screenName, params: { taskId } });
});

test('a weekly schedule changes its days, and tells when it could not', async () => {
  answer('get-schedule-tasks', [weekly]);
  await open();
  await press('Weekly', 'tab');
  await fireEvent.press(await screen.findByText('Tuesday, Thursday'));
  const save = () => screen.findByRole('button', { name: 'Save changes' });
  // Nothing has been changed yet, so there is nothing to save.
  expect(await save()).toBeDisabled();
  // Adds 6 to [2, 4], the [2, 4, 6] that the request has to carry.
  await press('Saturday', 'checkbox');
  // A code made up for the test, to get the general message that points to customer support.
  answers['update-schedule-time'] = failed({ code: 'TEAPOT' });
  await fireEvent.press(await save());
  await screen.findByText(/contact customer support/);
  // Leaves the error and not the form: the save button is found again below, with Saturday still
  // chosen.
  await press('Back');

  answer('update-schedule-time', {});
  await fireEvent.press(await save());
  await screen.findByText('Schedule changed');
  // Looks at the path and the body alone; further arguments of fetchAPI do not matter here.
  expect(
    asked.mock.calls
      .filter(([path]) => path?.endsWith('update-schedule-time'))
      .at(-1)
      ?.slice(0, 2),
  ).toEqual([
    'v5/api-asker-vn/update-schedule-time',
    expect.objectContaining({ scheduleId: 'weekly', weekday: [2, 4, 6], scheduleDuration: 3 }),
  ]);
  // The tabs are back, so the form has closed after saving.
  await screen.findByRole('tab', { name: 'Weekly' });
});

test('a schedule that was deleted is not shown as it was', async () => {
  answer('get-task-schedule-detail', weekly);
  await open();
  // Opens by id without a record, which makes the screen load the schedule itself.
  await act(async () => go('TaskScheduleUpdate', { scheduleId: 'weekly' }));
  await screen.findByRole('button', { name: 'Save changes' });
  await act(async () => goBack());
  // The first visit has loaded the schedule, so a kept copy could show up now. The answer that it
  // is gone has to win over that copy.
  answers['get-task-schedule-detail'] = failed({ code: 'SCHEDULE_NOT_FOUND', kind: 'gone' });
  await act(async () => go('TaskScheduleUpdate', { scheduleId: 'weekly' }));
  await screen.findByText(/This is no longer here/);
  expect(screen.queryByText('Active')).toBeNull();
});

test('a plan that goes on in another one is not renewed once more; the flat tells them apart', async () => {
  const plan = {
    service: cleaning,
    address: '27 Trần Quang Diệu',
    schedule: ['2025-01-07T07:00:00Z'],
    duration: 2,
    month: 1,
    costDetail: { finalCost: 1 },
  };
  // Flat A has a plan that ended and a later active one; flat B has just an ended one. All share
  // service and address, so the description alone separates them.
  answer('get-subscriptions', [
    { ...plan, _id: 'next', status: 'ACTIVE', description: 'A', schedule: ['2025-02-04T07:00:00Z'] },
    { ...plan, _id: 'renewed', status: 'DONE', description: 'A' },
    { ...plan, _id: 'other', status: 'DONE', description: 'B' },
  ]);
  await open();
  await press('Subscriptions', 'tab');
  await screen.findByText(/^B, 27/);
  // Waiting for B first means the rows are drawn, and the two plans of A can then be counted at
  // once.
  expect(screen.getAllByText(/^A, 27/)).toHaveLength(2);
  // Row 1 is the ended plan of A, already followed by the February one. Row 2 is B, with nothing
  // after it.
  expect(screen.queryByTestId('renewSub1')).toBeNull();
  expect(screen.getByTestId('renewSub2')).toBeTruthy();
});

test('an unpaid plan of which little is known can be paid all the same', async () => {
  // Service, schedule, duration and cost are all left out; the row must still be drawn with its
  // pay button.
  answer('get-subscriptions', [{ _id: 'p1', status: 'NEW', month: 1, address: '27 Trần Quang Diệu' }]);
  await open();
  await press('Subscriptions', 'tab');
  expect(await screen.findByTestId('paySub0')).toBeTruthy();
});

describe('a word about a task', () => {
  const booking = (_id: string) => ({
    _id,
    service: { ...cleaning, text: { en: `Job ${_id}` } },
    status: 'POSTED',
    date: '2027-03-12T07:00:00Z',
  });
  const confirmed = { status: 'CONFIRMED', acceptedTasker: [{ name: 'Hà', avatar: '' }] };
  // Plays a message into the latest socket that was opened. The short sleep inside act lets the
  // updates that follow it settle before the test looks.
  const hear = (message: unknown) =>
    act(async () => {
      jest.mocked(openBackendSocket).mock.lastCall?.[1].onMessage(message);
      await sleep(20);
    });
  // The job names in the order of the screen, so that a test can check place and presence
  // together.
  const shown = () => screen.queryAllByText(/^Job /).map(({ children }) => children.join(''));

  it.each([
    ['changes it in its place', { value: 'b', data: confirmed }, ['Job a', 'Job b'], 'Hà'],
    ['takes it away when it is over', { value: 'a', data: { status: 'DONE' } }, ['Job b'], null],
    ['takes it away when nothing is left of it', { value: 'a' }, ['Job b'], null],
    ['passes by when it is for others', { value: 'a', messageTo: ['huy'] }, ['Job a', 'Job b'], null],
    ['passes by when it is none', 'nonsense', ['Job a', 'Job b'], null],
  ])('%s, though the list cannot be loaded', async (_what, message, jobs, name) => {
    answer('get-upcoming-tasks', [booking('a'), booking('b')]);
    const userId = await open();
    await screen.findByText('Job b');
    // From here on a reload fails, so a right list can come only from the message itself.
    delete answers['get-upcoming-tasks'];
    // Addressed to the customer unless the case has its own messageTo, which wins because it is
    // spread last. The text case goes in as it is.
    await hear(typeof message === 'string' ? message : { messageTo: [userId], ...message });
    expect(shown()).toEqual(jobs);
    if (name) await screen.findByText(name);
  });

  it('that comes late does not take its tasker away', async () => {
    answer('get-upcoming-tasks', [booking('a')]);
    const userId = await open();
    await screen.findByText('Job a');
    delete answers['get-upcoming-tasks'];
    // The confirmation comes first and the older state without a tasker second; the second must
    // not undo the first.
    for (const data of [confirmed, { status: 'POSTED', acceptedTasker: [] }]) {
      await hear({ messageTo: [userId], value: 'a', data });
    }
    expect(screen.getByText('Hà')).toBeTruthy();
  });

  it('brings one that the list did not know', async () => {
    answer('get-upcoming-tasks', [booking('a')]);
    const userId = await open();
    await screen.findByText('Job a');
    // The message holds no service or name for the new job, so the text can come only from loading
    // the list again.
    answer('get-upcoming-tasks', [booking('new'), booking('a')]);
    await hear({ messageTo: [userId], value: 'new', data: confirmed });
    await screen.findByText('Job new');
  });
});

test.each([
  ['while another one runs beside it', ['2027-01-01', '2027-03-26'], true],
  ['not once another one has begun after it', ['2027-02-05', '2027-04-30'], false],
])('an ended plan can be renewed: %s', async (_, schedule, canRenew) => {
  // Both plans have the same service and place, so the dates and statuses decide whether one
  // follows the other.
  const place = { address: '27 Trần Quang Diệu', taskPlace: weekly.taskPlace };
  const plan = { service: { ...cleaning, _id: 'plan' }, month: 1, duration: 2, timezone: 'Asia/Ho_Chi_Minh', ...place };
  // The ended plan ran from 4 to 25 January. A start on 1 January lies before it, so that plan is
  // no successor; a start on 5 February is one.
  answer('get-subscriptions', [
    { ...plan, _id: 'friday', status: 'ACTIVE', schedule },
    { ...plan, _id: 'monday', status: 'DONE', schedule: ['2027-01-04', '2027-01-25'] },
  ]);
  await open();
  await press('Subscriptions', 'tab');
  // Waits for the row itself, since a missing button proves nothing before the row is drawn.
  await screen.findByTestId('subscription1');
  expect(screen.queryByTestId('renewSub1') !== null).toBe(canRenew);
});
