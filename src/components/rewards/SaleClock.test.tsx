/*
 * Renders SaleClock under fake timers, moves the time on and checks both the text and the calls of
 * onEnd. The cases cover a sale that runs out, an end given in another time zone and a sale that
 * was already over.
 */
import { act, render, screen } from '@testing-library/react-native';
import { dayjs } from '@/lib/dates/zonedDate';
import { setCitiesGlobal } from '@/lib/globals';
import type { SupportCity } from '@/lib/records/foundation.ts';
import { SaleClock } from './SaleClock';

const inSeconds = (seconds: number) => dayjs().add(seconds, 'second').format('YYYY-MM-DD HH:mm:ss');

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2027, 0, 2, 10, 0, 0) });
});
afterEach(() => jest.useRealTimers());

it('counts down, tells the end once and rests', async () => {
  const onEnd = jest.fn();
  await render(<SaleClock end={inSeconds(3)} onEnd={onEnd} testID="clock" />);
  expect(screen.getByTestId('clock')).toHaveTextContent('00:00:03');
  // The clock ends one second after its end, here after four seconds. The rest of the ten would
  // bring out a second call of onEnd.
  await act(() => jest.advanceTimersByTime(10_000));
  expect(screen.queryByTestId('clock')).toBeNull();
  expect(onEnd).toHaveBeenCalledTimes(1);
});

it('ends on the clock of the country, wherever the phone is', async () => {
  setCitiesGlobal([{ name: 'Kuala Lumpur', timezone: 'Asia/Kuala_Lumpur' } as SupportCity]);
  // The Swedish locale writes a date in the very format that SaleClock reads. 10:01 in UTC becomes
  // 18:01 in Kuala Lumpur, and still one minute must be left.
  const end = new Date(Date.now() + 60_000).toLocaleString('sv-SE', { timeZone: 'Asia/Kuala_Lumpur' });
  await render(<SaleClock end={end} onEnd={() => {}} testID="clock" />);
  expect(screen.getByTestId('clock')).toHaveTextContent('00:01:00');
  setCitiesGlobal([]);
});

it('says nothing of a sale that was over before', async () => {
  const onEnd = jest.fn();
  await render(<SaleClock end={inSeconds(-60)} onEnd={onEnd} label="Ends in" />);
  await act(() => jest.advanceTimersByTime(5000));
  expect(screen.toJSON()).toBeNull();
  expect(onEnd).not.toHaveBeenCalled();
});
