/** @jest-environment ./scripts/test/deviceZone.js */
import { fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { isSeasonOver } from '@/lib/dates/tetSeason';
import type { Service } from '@/lib/records/services.ts';
import { createStore } from '@/state/store';
import { draw } from '../testing/draw';
import { DatePicker } from './DatePicker';
import { DatePickerTet } from './DatePickerTet';
import { TimePicker } from './TimePicker';
import { TimeWheel as PhoneWheel } from './TimeWheel';
import { TimeWheel } from './TimeWheel.web';

/**
 * The name must begin with `mock`: Jest lifts `jest.mock` above the imports and lets its factory
 * use outer variables only with that prefix. The arrow in the factory reads it when a wheel is
 * drawn, by which time it has its value.
 */
const mockPhoneWheel = jest.fn((_props: object) => null);
jest.mock('@react-native-community/datetimepicker', () => (props: object) => mockPhoneWheel(props));

declare const setDeviceZone: (zone: string) => void;

const ZONE = 'Asia/Bangkok';
/**
 * The expected starts below fit 80 minutes plus ten more, rounded up to the next five: 09:00
 * becomes 10:30.
 */
const settingSystem = { settingSystem: { minPostTaskTime: 80 } };
const onChange = jest.fn();

// It is the 10th in Bangkok, and still the 9th in New York.
const at = (clock: string) => new Date(`2026-03-10T${clock}:00+07:00`);

// At 09:00 in Bangkok it is 22:00 of the day before on the device, so a date reckoned on the
// device's clock would miss its day. `onChange` is shared by all tests and has to forget its
// calls.
beforeEach(() => {
  setDeviceZone('America/New_York');
  onChange.mockClear();
  jest.useFakeTimers({ now: at('09:00') });
});
afterEach(() => jest.useRealTimers());

describe('a day', () => {
  // 10:58 gives 12:28 and so 12:30; 10:31 gives 12:01 and so 12:05; 23:10 gives 00:40, which is
  // already the next day.
  it.each([
    ['10:58', '2026-03-10T12:30:00+07:00'],
    ['10:31', '2026-03-10T12:05:00+07:00'],
    ['23:10', '2026-03-11T00:40:00+07:00'],
  ])('at %s, a booking without a date begins at the earliest time', async (now, start) => {
    jest.setSystemTime(at(now));
    await draw(<DatePicker value={null} onChange={onChange} timezone={ZONE} settingSystem={settingSystem} />);
    // Nothing was pressed: drawing the picker without a value is enough for one report.
    expect(onChange.mock.calls).toEqual([[start, ZONE]]);
  });

  it('keeps the hour of the start, unless that is too soon', async () => {
    const value = '2026-03-12T08:00:00+07:00';
    await draw(<DatePicker value={value} onChange={onChange} timezone={ZONE} settingSystem={settingSystem} />);
    expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Thursday, 12 March 2026');
    // The mock stores nothing, so `value` stays on the 12th at 08:00 for both presses. On the 10th
    // that hour has passed and 10:30 takes its place; on the 11th it is kept.
    await fireEvent.press(screen.getByTestId('weekdays_0'));
    await fireEvent.press(screen.getByTestId('weekdays_1'));
    expect(onChange.mock.calls.map(([date]) => date)).toEqual([
      '2026-03-10T10:30:00+07:00',
      '2026-03-11T08:00:00+07:00',
    ]);
  });

  it('has the chosen hour again after one on which that was too soon', async () => {
    const picker = { onChange, timezone: ZONE, settingSystem };
    const { rerender } = await draw(<DatePicker {...picker} value="2026-03-12T08:00:00+07:00" />);
    await fireEvent.press(screen.getByTestId('weekdays_0'));
    // Hands the reported start back, as a screen that stores it would. The picker has to remember
    // 08:00 by itself now, or the 11th would begin at 10:30.
    await rerender(<DatePicker {...picker} value="2026-03-10T10:30:00+07:00" />);
    await fireEvent.press(screen.getByTestId('weekdays_1'));
    expect(onChange).toHaveBeenLastCalledWith('2026-03-11T08:00:00+07:00', ZONE);
  });

  it('is another one where nobody works any more on that day', async () => {
    // Ninety minutes from 23:40 is 01:10 on the 11th, before anybody works. The first day
    // therefore leads to the opening hour of the next one, 07:00, and not to the 08:00 of the
    // value.
    jest.setSystemTime(at('23:40'));
    const open = { limits: { from: '07:00:00', to: '22:00:00' }, duration: 3 } as const;
    const value = '2026-03-12T08:00:00+07:00';
    await draw(<DatePicker {...{ value, onChange, timezone: ZONE, settingSystem, open }} />);
    await fireEvent.press(screen.getByTestId('weekdays_0'));
    expect(onChange).toHaveBeenCalledWith('2026-03-11T07:00:00+07:00', ZONE);
  });

  // A `limitDate` of 0 counts like none and leaves the usual seven days. With a `startDate` the
  // row begins there instead of today.
  it.each([
    [{}, 7, '10'],
    [{ limitDate: 0 }, 7, '10'],
    [{ limitDate: 15, startDate: '2026-03-13T00:00:00+07:00' }, 15, '13'],
  ])('comes from those that %j leaves', async (days, count, first) => {
    // The value lies far beyond every row tried here, so no day may be checked.
    await draw(<DatePicker value="2027-01-01T08:00:00+07:00" onChange={onChange} timezone={ZONE} {...days} />);
    expect(screen.getAllByRole('radio')).toHaveLength(count);
    expect(screen.getByTestId('weekdays_0')).toHaveTextContent(new RegExp(`${first}$`));
    expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  });
});

// The third column lists the reports in order. A new booking first gets the earliest start, 10:30
// today, and is then moved to the first day of the season at 14:00. A date outside the season is
// moved there at once, and one inside it causes no report.
it.each([
  ['a new booking', null, ['2026-03-10T10:30:00+07:00', '2026-03-20T14:00:00+07:00']],
  ['one that is too early', '2026-03-19T23:00:00+07:00', ['2026-03-20T14:00:00+07:00']],
  ['one that is too late', '2026-04-11T00:00:00+07:00', ['2026-03-20T14:00:00+07:00']],
  ['one that has its day', '2026-04-10T23:00:00+07:00', []],
])('%s is on a day of the season', async (_, date, reported) => {
  // `toDate` is the midnight at which the season has ended: 23:00 on 10 April still belongs to it,
  // 00:00 on 11 April doesn't.
  const bookTaskTime = { fromDate: '2026-03-20T00:00:00+07:00', toDate: '2026-04-11T00:00:00+07:00' };
  const service = { tetBookingDates: { bookTaskTime } } as Service;
  const picker = { service, date, onChangeDateTime: onChange, timezone: ZONE, settingSystem };
  await draw(
    <Provider store={createStore()}>
      <DatePickerTet {...picker} />
    </Provider>,
  );
  expect(onChange.mock.calls.map(([start]) => start)).toEqual(reported);
});

test('a season is over after its last day', () => {
  // Today is the 10th: a season without an end goes on, one until the 12th does too, and one until
  // the 9th is over.
  const isOver = (toDate?: string) => isSeasonOver({ fromDate: '2026-02-20T00:00:00+07:00', toDate });
  expect([undefined, '2026-03-12T00:00:00+07:00', '2026-03-09T00:00:00+07:00'].map(isOver)).toEqual([
    false,
    false,
    true,
  ]);
});

describe('a time', () => {
  const value = '2026-03-12T14:00:00+07:00';

  it('stays where the customer has turned it while the screen behind changes', async () => {
    const wheel = (answer: () => void) => <PhoneWheel value={new Date(value)} timezone={ZONE} onChange={answer} />;
    const { rerender } = await draw(wheel(() => {}));
    // The first callback does nothing and the second is `onChange`, so the two draws differ in
    // what they should call.
    await rerender(wheel(onChange));
    type Listeners = Record<'onValueChange' | 'onDismiss', (...args: unknown[]) => void>;
    const [first, last] = [0, -1].map((place) => mockPhoneWheel.mock.calls.at(place)?.[0] as Listeners);
    // The wheel must get the very same listeners at every draw. Even so, the one from the first
    // draw has to reach the newest callback, which the call below proves.
    expect([last?.onValueChange, last?.onDismiss]).toEqual([first?.onValueChange, first?.onDismiss]);
    first?.onValueChange(null, at('10:00'));
    expect(onChange).toHaveBeenCalledWith(at('10:00'));
  });

  // 14:00 in Bangkok is 03:00 on the device, so an hour of 02 with PM can only come from the
  // city's clock.
  it('is read on the clock of the city', async () => {
    await draw(<TimePicker value={value} onChange={onChange} timezone={ZONE} />);
    expect(screen.getByTestId('hour')).toHaveTextContent('02');
    expect(screen.getByTestId('minute')).toHaveTextContent('00 PM');
  });

  // Normally the time needed beforehand is added to `minTime`: 08:03 and 90 minutes make 09:33, so
  // 09:35. With `isDisabledMinimumTime` the limit is only rounded up, to 08:05.
  it.each([
    [false, '2026-03-12T09:35:00+07:00'],
    [true, '2026-03-12T08:05:00+07:00'],
  ])('that is missing is the earliest; the day of its own limit: %s', async (isDisabledMinimumTime, start) => {
    const limits = { minTime: '2026-03-12T08:03:00+07:00', isDisabledMinimumTime, settingSystem };
    await draw(<TimePicker value={null} onChange={onChange} timezone={ZONE} {...limits} />);
    expect(onChange.mock.calls).toEqual([[start, ZONE]]);
  });

  // Confirming an untouched wheel must leave a start that can still be booked as it is.
  it('is not reported unless the customer has turned to it', async () => {
    await draw(<TimePicker value={value} onChange={onChange} timezone={ZONE} />);
    await fireEvent.press(screen.getByTestId('dpTimePicker'));
    await fireEvent.press(screen.getByTestId('btnOkTime'));
    expect(onChange).not.toHaveBeenCalled();
  });

  // The second start is fine when it is drawn at 09:00, and too soon once it is 23:00. The limit
  // must therefore be reckoned again when the wheel opens.
  it.each([
    ['later today', '2026-03-10T09:20:00+07:00', '09:00', '2026-03-10T10:30:00+07:00'],
    ['not today any more', '2026-03-10T23:50:00+07:00', '23:00', '2026-03-11T00:30:00+07:00'],
  ])('that is too soon by now gives way to the earliest, on the wheel too: %s', async (_, soon, now, start) => {
    await draw(<TimePicker value={soon} onChange={onChange} timezone={ZONE} settingSystem={settingSystem} />);
    // The customer has read on meanwhile.
    jest.setSystemTime(at(now));
    await fireEvent.press(screen.getByTestId('dpTimePicker'));
    expect(mockPhoneWheel).toHaveBeenLastCalledWith(expect.objectContaining({ value: new Date(start) }));
    await fireEvent.press(screen.getByTestId('btnOkTime'));
    // Exactly one report: a start that is too soon is not replaced on drawing, only on confirming,
    // and then even if the wheel was not turned.
    expect(onChange.mock.calls).toEqual([[start, ZONE]]);
  });
});

it('the wheel of the browser offers what lies within the limits, by the clock of the city', async () => {
  const wheel = { timezone: ZONE, minimumDate: at('10:40'), maximumDate: at('12:20'), onChange };
  await draw(<TimeWheel value={at('11:30')} {...wheel} />);
  // Only the hours end in AM or PM: 10, 11 and 12 touch the span from 10:40 to 12:20.
  expect(screen.getAllByText(/[AP]M$/).map(({ props }) => props.children)).toHaveLength(3);
  // `value` stays at 11:30 throughout, so each press is reckoned from there. That is why 45 gives
  // 11:45, although 12 PM was pressed before it.
  await fireEvent.press(screen.getByText('10 AM'));
  await fireEvent.press(screen.getByText('12 PM'));
  await fireEvent.press(screen.getByText('45'));
  // Half past ten is too soon, half past twelve too late: the nearest hour's first minutes take their place.
  expect(onChange.mock.calls).toEqual([[at('10:40')], [at('12:00')], [at('11:45')]]);
});
