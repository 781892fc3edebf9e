/*
 * Checks the complaint forms on two levels. The first tests call the rules directly: how long a
 * complaint is taken and which answers are missing. The others open the real screen from an empty
 * first one and work it by test IDs, to see how its dates depend on each other, where their limits
 * lie and what is kept after going back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import type { TypeReport } from '@/lib/constants/feedback.ts';
import { go, goBack } from '@/lib/navigation';
import type { ComplaintReport, Task } from '@/lib/records/task.ts';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import type { ComplaintRow } from '@/state/booking/services';
import { store } from '@/state/store';
import { type Field, fieldsOf, isMissing, policyOf } from './forms';
import UserComplain from './UserComplain';

// The middle column holds the service's own spans. A span for Lost replaces the general one of 48
// hours, but leaves DamagedProperty at its 3 days.
it.each<[TypeReport, ComplaintRow['within'], string]>([
  ['Theft', undefined, '3 days'],
  ['Lost', undefined, '48 hours'],
  ['Lost', { Lost: { days: 5 } }, '5 days'],
  ['DamagedProperty', { Lost: { days: 5 } }, '3 days'],
  ['Guaranteed', undefined, '7 days'],
  ['Guaranteed', { Guaranteed: { hours: 24 } }, '24 hours'],
])('takes %s, where the service says %j, for %s', (kind, within, time) => {
  expect(policyOf(kind, { within })).toContain(time);
});

it('wants every required answer, and one at least', () => {
  // A form is complete when none of its fields is missing.
  const isAnswered = (fields: readonly Field[], answers: ComplaintReport) =>
    !fields.some((field) => isMissing(field, fields, answers));
  // Both fields are required here, and two spaces are trimmed to nothing.
  const other = fieldsOf('Other');
  expect(isAnswered(other, { description: 'Key', detailDescription: '  ' })).toBe(false);
  expect(isAnswered(other, { description: 'Key', detailDescription: 'Not returned' })).toBe(true);
  // Neither field is required here. An empty list counts as no answer, while a description alone
  // is enough for the whole form.
  const skill = fieldsOf('Skill');
  expect(isAnswered(skill, { skills: [] })).toBe(false);
  expect(isAnswered(skill, { detailDescription: 'Slow' })).toBe(true);
});

// The tests use the same imported store, so their tasks carry different ids to keep the drafts of
// one out of another.
beforeEach(() => {
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'lan', userToken: 't', token: 't' } });
});

/**
 * Needs fake timers to be installed by the test first, since it moves their clock on by a second
 * after the press.
 */
const press = async (testID: string) => {
  await fireEvent.press(screen.getByTestId(testID));
  // Sheets come and go.
  await act(() => jest.advanceTimersByTimeAsync(1000));
};

// The day noticed stays locked until the time before is known. Moving that time from the 15th to
// the 14th empties the later answer, although the 17th would still come after it.
it('asks anew when a theft was noticed once the time before has changed', async () => {
  jest.useFakeTimers({ now: Date.parse('2027-03-18T03:00:00Z') });
  const task = { _id: 't1', service: { name: 'CLEANING' }, date: '2027-03-16T03:00:00Z', duration: 2 } as Task;
  await renderScreens({ First: () => null, UserComplain }, 'First');
  await act(() => go('UserComplain', { task, reason: 'Theft' }));
  // Confirms the wheel where it starts, without turning it.
  const choose = async (testID: string, day: string) => {
    await press(`datePicker_${testID}`);
    await press(`day_${day}`);
    await press('btnOkTime');
  };
  expect(screen.getByTestId('datePicker_dateReport').props.accessibilityState?.disabled).toBe(true);
  await choose('dateMissItem', '2027-03-15');
  await choose('dateReport', '2027-03-17');
  expect(screen.getByTestId('timePicker_dateReport')).not.toHaveTextContent('Time');
  await choose('dateMissItem', '2027-03-14');
  expect(screen.getByTestId('timePicker_dateReport')).toHaveTextContent('Time');
});

// Now is 11:00 at +07:00. A job from 10:00 with a duration of 3 hours would end at 13:00, and one
// planned for 11:30 has not even begun, so the planned moments alone would leave no valid range or
// one that reaches into the future.
it.each<[TypeReport, testID: string, start: string]>([
  ['Guaranteed', 'dateGuaranteed', '10:00'],
  ['Theft', 'dateMissItem', '10:00'],
  ['DamagedProperty', 'dateDamagedItem', '11:30'],
])('takes %s of a job that was done sooner than planned, up to now', async (reason, testID, start) => {
  const now = Date.parse('2027-03-16T04:00:00Z');
  jest.useFakeTimers({ now });
  const date = `2027-03-16T${start}:00+07:00`;
  const task = { _id: reason, service: { name: 'SofaCleaning' }, date, duration: 3 } as Task;
  await renderScreens({ First: () => null, UserComplain }, 'First');
  await act(() => go('UserComplain', { task, reason }));
  await press(`datePicker_${testID}`);
  await press('day_2027-03-16');
  const { minimumDate, maximumDate } = screen.getByTestId('dateTimePicker').props;
  // No minimum at all passes too, as it counts as 0.
  expect(Number(minimumDate ?? 0)).toBeLessThan(now);
  expect(Number(maximumDate)).toBe(now);
});

// Drafts are kept by kind as well as by booking: the vase does not show up under Theft, yet is
// there again under DamagedProperty.
it('keeps what was said while the customer looks something up', async () => {
  const task = { _id: 't2', service: { name: 'CLEANING' }, date: '2027-03-16T03:00:00Z', duration: 2 } as Task;
  await renderScreens({ First: () => null, UserComplain }, 'First');
  const open = (reason: TypeReport) => act(() => go('UserComplain', { task, reason }));
  await open('DamagedProperty');
  await fireEvent.changeText(screen.getByTestId('inputDescription'), 'A vase');
  await act(() => goBack());
  await open('Theft');
  expect(screen.getByTestId('inputDescription')).toHaveDisplayValue('');
  await act(() => goBack());
  await open('DamagedProperty');
  expect(screen.getByTestId('inputDescription')).toHaveDisplayValue('A vase');
});
