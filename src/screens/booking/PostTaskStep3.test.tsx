/*
 * Drives the third booking step through its screen and a store, with the network call mocked. The
 * cases put a booking into the store, open the screen, tap, and check which screen is current,
 * what it says or what the state holds. A start that should shape the list of days has to be set
 * before the screen opens, since the screen remembers the date it first finds.
 */
import { screen } from '@testing-library/react-native';
import { answered } from '@/lib/backend/http';
import { currentScreen } from '@/lib/navigation';
import { setDateOptions, setDateTime, setDuration, setEnabledSchedule, setService } from '@/state/booking/booking';
import { repeatedOn } from '@/state/booking/jobRequest';
import { store } from '@/state/store';
import { answer, beginEachWithBooking, cleaning, open, press, price, tap } from './testing';

// Only `fetchAPI` is replaced; `answered` and the rest of the module stay real.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

beginEachWithBooking();

// The device is in Vietnam, the job an hour ahead of it.
it.each([
  ['2030-03-01T12:25:00+08:00', /at least 90 minutes/],
  ['2030-03-01T12:35:00+08:00', null],
  ['2030-03-04T06:55:00+08:00', /between 07:00 AM and 09:00 PM/],
  ['2030-03-04T07:00:00+08:00', null],
  ['2030-03-04T18:00:00+08:00', null],
  ['2030-03-04T18:05:00+08:00', /between 07:00 AM and 09:00 PM/],
])('a start at %s on the city’s clock', async (start, problem) => {
  // The first two rows enclose the limit: 12:25 is too soon and 12:35 is not, so with 90 minutes
  // of lead the clock of the tests stands close to 11:00 in the city. At the other end, three
  // hours from 18:05 would last until 21:05, five minutes too long.
  store.dispatch(setDateTime(start));
  await open('PostTaskStep3');
  await tap('btnNextStep3');
  if (problem) expect(screen.getByText(problem)).toBeTruthy();
  expect(currentScreen()?.name).toBe(problem ? 'PostTaskStep3' : 'PostTaskStep4');
});

it('asks what decides the hours before it checks whether they fit', async () => {
  // Three hours from 19:00 would end at 22:00, past the limit of 09:00 PM, so reaching the next
  // step shows that the start was not judged by those hours.
  store.dispatch(setService({ ...cleaning, _id: 'massage', name: 'MASSAGE' }));
  store.dispatch(setDateTime('2030-03-04T19:00:00+08:00'));
  await open('PostTaskStep3');
  await tap('btnNextStep3');
  expect(currentScreen()?.name).toBe('PostTaskStep4');
});

it('each of several starts has to leave enough time, also once the job has become longer', async () => {
  answer('task-date-options', answered(price));
  // With four hours of work, 14:00 ends at 18:00 but 18:00 ends at 22:00. One start that is too
  // late is enough to refuse them all.
  store.dispatch(setDateOptions(['14', '18'].map((hour) => ({ date: `2030-03-04T${hour}:00:00+08:00` }))));
  store.dispatch(setDuration(4));
  await open('PostTaskStep3');
  await tap('btnNextStep3');
  expect(screen.getByText(/between 07:00 AM and 09:00 PM/)).toBeTruthy();
});

// Three hours of work, and ninety minutes until somebody can be there.
it.each([
  ['2030-03-01T15:25:00+08:00', '12:25 PM', /at least 270 minutes/],
  ['2030-03-01T15:35:00+08:00', '12:35 PM', null],
  ['2030-03-04T21:00:00+08:00', '06:00 PM', null],
  ['2030-03-04T21:05:00+08:00', '06:05 PM', /between 07:00 AM and 09:00 PM/],
])('a job that is to be done at %s begins at %s', async (end, start, problem) => {
  // This service is chosen by its end. An end at 15:25 less three hours begins at 12:25, and the
  // lead to the end is 180 + 90 = 270 minutes, which is the number in the message.
  store.dispatch(setService({ ...cleaning, _id: 'cooking', name: 'HOME_COOKING' }));
  store.dispatch(setDateTime(end));
  await open('PostTaskStep3');
  expect(screen.getByText(`Your tasker arrives around ${start} (GMT+8)`)).toBeTruthy();
  await tap('btnNextStep3');
  if (problem) expect(screen.getByText(problem)).toBeTruthy();
  else expect(screen.getByTestId('duration')).toHaveTextContent(new RegExp(`^3 h, ${start} – `));
});

it('what is booked once more a week later has its day among those to choose from', async () => {
  // The clock of the tests stands on 1 March, so a week of days ends on the 7th, and the 8th is
  // there only because the booking already has it.
  store.dispatch(setDateTime('2030-03-08T14:00:00+08:00'));
  await open('PostTaskStep3');
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Friday, 08 March 2030');
});

// The first visit is on a Friday.
it.each<[tapped: readonly number[], repeated: readonly number[]]>([
  [[], [5]],
  [[3], [3, 5]],
  [[5, 3], [3]],
  [[5], []],
])('a weekly booking repeats on the weekdays that are marked: after taps on %j, %j', async (tapped, repeated) => {
  store.dispatch(setDateTime('2030-03-08T14:00:00+08:00'));
  store.dispatch(setEnabledSchedule(true));
  await open('PostTaskStep3');
  // A tap turns a day on or off, beginning with the proposed Friday. Taps on 5 and then 3 leave
  // [3]; a single tap on 5 leaves nothing, and the step goes on all the same.
  for (const day of tapped) await tap(`DayOfWeek${day}`);
  await tap('btnNextStep3');
  expect(currentScreen()?.name).toBe('PostTaskStep4');
  expect(repeatedOn(store.getState())).toEqual(repeated);
});

it('the proposed weekday follows the first visit when the customer goes back and changes the date', async () => {
  store.dispatch(setDateTime('2030-03-08T14:00:00+08:00'));
  store.dispatch(setEnabledSchedule(true));
  await open('PostTaskStep3');
  await tap('btnNextStep3');
  // No weekday was tapped, so the mark is still a proposal and moves from Friday the 8th, 5, to
  // Saturday the 9th, 6.
  store.dispatch(setDateTime('2030-03-09T14:00:00+08:00'));
  expect(repeatedOn(store.getState())).toEqual([6]);
});

describe('the calendar of the Lunar New Year', () => {
  // 16:00 in UTC is midnight at +08:00, so the season begins with 20 March on the city's clock.
  // That is why the 19th is refused and the 21st is taken.
  const season = { fromDate: '2030-03-19T16:00:00Z', toDate: '2030-04-10T16:00:00Z' };
  const day = () => store.getState().postTask.date;

  beforeEach(async () => {
    store.dispatch(setService({ ...cleaning, isTet: true, tetBookingDates: { bookTaskTime: season } }));
    await open('PostTaskStep3');
    expect(screen.getAllByText('When works for you?')).toHaveLength(1);
    await tap('datePickerTet');
  });

  it('takes days of the season only', async () => {
    await tap('day_2030-03-19');
    expect(screen.getByRole('alert')).toHaveTextContent(/outside the Tet season/);
    await tap('day_2030-03-21');
    expect(screen.queryByRole('alert')).toBeNull();
    await press('Confirm');
    expect(day()).toBe('2030-03-21T14:00:00+08:00');
  });

  it('leads back to the next days', async () => {
    await tap('day_2030-03-21');
    await press('Confirm');
    await tap('datePickerTet');
    await press('Book for a regular day');
    // Going back to regular days takes the mark off the service and also replaces the start, from
    // 21 March to the day after the tests' today.
    expect(store.getState().postTask.service).not.toHaveProperty('isTet');
    expect(day()).toBe('2030-03-02T14:00:00+08:00');
  });
});
