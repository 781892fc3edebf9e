/** @jest-environment ./scripts/test/deviceZone.js */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { Locale } from '@/lib/constants/countries.ts';
import { draw } from '../testing/draw';
import { CalendarModal, type CalendarModalHandle } from './CalendarModal';
import { DayStrip } from './DayStrip';
import { addMonths, monthGrid, startOfDay, toDay } from './monthGrid';
import { DateWithGMT, DurationWithGMT, HoursWithGMT } from './ZonedTexts';

/**
 * Declared for the type checker and emits no code; the value is a global that has to exist at run
 * time, with the environment named at the top.
 */
declare const setDeviceZone: (zone: string) => void;

// February 2026 starts on a Sunday and has 28 days, so it fills exactly four English rows, while
// weeks from Monday need five. August 2026 starts on a Saturday and needs six. December covers the
// turn of the year, and 2028 a leap day.
it.each<[day: string, locale: Locale, first: string, last: string, weeks: number]>([
  ['2026-02-14', 'en', '2026-02-01', '2026-02-28', 4],
  ['2026-02-14', 'vi', '2026-01-26', '2026-03-01', 5],
  ['2026-08-31', 'en', '2026-07-26', '2026-09-05', 6],
  ['2026-12-01', 'ko', '2026-11-29', '2027-01-02', 5],
  ['2028-02-29', 'id', '2028-01-31', '2028-03-05', 5],
])('the month of %s in %s runs from %s to %s', (day, locale, first, last, weeks) => {
  const grid = monthGrid(day, locale);
  expect(grid).toHaveLength(weeks);
  expect([grid[0]?.[0], grid.at(-1)?.[6]]).toEqual([first, last]);
  // A repeated day or a short week would make the set smaller than seven per row.
  expect(new Set(grid.flat()).size).toBe(7 * weeks);
});

// One month after 31 January has no 31st, and plain date arithmetic would roll over into March.
// Landing on the first of the month avoids that.
it('turns from a long month to a short one without skipping it', () => {
  expect([addMonths('2026-01-31', 1), addMonths('2026-01-31', -1)]).toEqual(['2026-02-01', '2025-12-01']);
});

// Santiago has no midnight on the day on which its summer time begins.
it.each(['Asia/Tokyo', 'America/New_York', 'America/Santiago'])('days keep their date on a phone in %s', (zone) => {
  setDeviceZone(zone);
  // Summer time begins in New York on 8 March and in Santiago on 6 September 2026; the last day of
  // the year would show a slip into the next one.
  for (const day of ['2026-03-08', '2026-09-06', '2026-12-31']) {
    expect(toDay(startOfDay(day))).toBe(day);
    // The same round trip with a zone named, which differs from the phone's in each of the runs.
    expect(toDay(startOfDay(day, 'Asia/Bangkok'), 'Asia/Bangkok')).toBe(day);
  }
});

describe('the calendar', () => {
  const calendar = createRef<CalendarModalHandle>();
  const onConfirm = jest.fn();
  // Months count from 0, so 2 is March. The date is built in the device's zone, so it has to be
  // called after the zone is set.
  const local = (day: number, hour: number) => new Date(2026, 2, day, hour);
  // The zone is set anew because earlier tests change it, and the mock is cleared because the
  // tests share it.
  beforeEach(async () => {
    setDeviceZone('Asia/Bangkok');
    onConfirm.mockClear();
    await draw(<CalendarModal ref={calendar} />);
  });
  // `config` is spread last, so a test can replace the title or the handler.
  const open = (config: Parameters<CalendarModalHandle['open']>[0]) =>
    act(async () => calendar.current?.open({ title: 'Start', onConfirm, ...config }));

  it('lets the days of both limits be chosen, whatever their hour, and no others', async () => {
    // Pressing the 9th or the 15th changes nothing, and the current date comes back with its hour.
    // The 10th and the 14th come back as midnight, although midnight on the 10th is earlier than
    // the lower limit at 15:00.
    for (const [day, reports] of [
      ['2026-03-09', local(12, 9)],
      ['2026-03-10', local(10, 0)],
      ['2026-03-14', local(14, 0)],
      ['2026-03-15', local(12, 9)],
    ] as const) {
      await open({ currentDate: local(12, 9), minDate: local(10, 15), maxDate: local(14, 1) });
      await fireEvent.press(screen.getByTestId(`day_${day}`));
      await fireEvent.press(screen.getByText('Confirm'));
      // Calls pile up over the rounds, so the last one is compared; neighbouring rows expect
      // different dates, so a stale call would not pass.
      expect(onConfirm).toHaveBeenLastCalledWith(reports);
    }
  });

  // Closing must not call the handler at all, whereas confirming without a choice calls it with
  // undefined.
  it('reports nothing when no day was chosen, and only on OK', async () => {
    await open({});
    expect(screen.queryByRole('radio', { checked: true })).toBeNull();
    await act(async () => calendar.current?.close());
    expect(onConfirm).not.toHaveBeenCalled();
    await open({});
    await fireEvent.press(screen.getByText('Confirm'));
    expect(onConfirm).toHaveBeenCalledWith(undefined);
  });
});

it('marks the day of the city, not of the phone', async () => {
  setDeviceZone('America/New_York');
  // 18:00 UTC is 01:00 on the 11th in Bangkok but still the afternoon of the 10th in New York.
  const evening = new Date('2026-03-10T18:00:00Z'); // the 11th in Bangkok
  const next = new Date('2026-03-11T18:00:00Z');
  const onSelect = jest.fn();
  await draw(
    <DayStrip
      days={[evening, next]}
      selected={evening}
      timezone="Asia/Bangkok"
      isDisabled={(day) => day === evening}
      onSelect={onSelect}
    />,
  );
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Wednesday, 11 March 2026');
  // The 11th is disabled and must stay silent; the 12th must report.
  await fireEvent.press(screen.getByText('11'));
  await fireEvent.press(screen.getByText('12'));
  // Comparing the whole list of calls proves both at once: one call, with the instant that was
  // passed in.
  expect(onSelect.mock.calls).toEqual([[next]]);
});

// 01:00 UTC is 08:00 in Bangkok, and 2.5 hours later it is 10:30. The suffix is expected in Tokyo,
// whose offset differs, and not on a phone in Bangkok itself.
it.each([
  ['Asia/Tokyo', 'Tue, 10 Mar 2026 (GMT+7)', '2.5 h, 08:00 AM – 10:30 AM (GMT+7)'],
  ['Asia/Bangkok', 'Tue, 10 Mar 2026', '2.5 h, 08:00 AM – 10:30 AM'],
])('on a phone in %s the zone of the place is named when it differs', async (zone, day, time) => {
  setDeviceZone(zone);
  const start = { date: '2026-03-10T01:00:00Z', timezone: 'Asia/Bangkok' };
  await draw(
    <>
      <DateWithGMT {...start} typeFormat="dddd, DD/MM/YYYY" />
      <DurationWithGMT {...start} duration={2.5} />
      <DurationWithGMT {...start} duration={0} testID="none" />
      <DurationWithGMT {...start} duration={0} isShowOnlyDuration />
      <HoursWithGMT {...start} duration={0} testID="start" />
    </>,
  );
  // "0 h" comes from the variant that shows the duration alone, which is drawn even for zero.
  for (const text of [day, time, '0 h']) expect(screen.getByText(text)).toBeOnTheScreen();
  // With a range to write, a duration of zero draws nothing.
  expect(screen.queryByTestId('none')).toBeNull();
  // Without a duration the start time is shown instead. The pattern leaves the end open because
  // the zone follows in one of the two runs.
  expect(screen.getByTestId('start')).toHaveTextContent(/^08:00 AM/);
});
