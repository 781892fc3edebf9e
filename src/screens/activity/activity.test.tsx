import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { registerScreens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Task, TaskSchedule } from '@/lib/records/task.ts';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { store } from '@/state/store';
import ActivityTab from './ActivityTab';
import { activity } from './feature';
import ScheduleDetail from './ScheduleDetail';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: () => ({ close() {} }) }));

const cleaning = { _id: 's1', name: 'CLEANING' as const, text: { en: 'Home cleaning' } as Task['service']['text'] };
const weekly: TaskSchedule = {
  _id: 'weekly',
  status: 'ACTIVE',
  serviceId: 's1',
  service: cleaning,
  weeklyRepeater: [2, 4],
  scheduleTime: '2027-01-05T14:00:00+07:00',
  scheduleDuration: 3,
  address: '27 Trần Quang Diệu',
  taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
};

const answers: Record<string, ApiResult> = {};
const asked = jest.mocked(fetchAPI);
const answer = (path: string, data: unknown) => {
  answers[path] = { status: 'success', isSuccess: true, data };
};

async function open() {
  saveUserInfoToGlobal({ userId: 'mai' });
  setCountryCodeToGlobal('VN');
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(app.actions.updateUser({ _id: 'mai' } as User));
  await renderScreens({ Tab_Activity: ActivityTab, TaskScheduleUpdate: ScheduleDetail });
}

beforeEach(() => {
  registerScreens(activity);
  for (const path of Object.keys(answers)) delete answers[path];
  asked.mockReset();
  asked.mockImplementation(async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? failed(null)) as never);
});

const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role as 'button', { name }));

test('bookings that could not be loaded are not “none”', async () => {
  await open();
  await screen.findByText('We couldn’t load this');
  expect(screen.queryByText(/No upcoming bookings/)).toBeNull();
  const booked = { _id: 't1', service: cleaning, status: 'POSTED', date: '2027-03-12T07:00:00Z', duration: 2 };
  answer('get-upcoming-tasks', [booked]);
  await press('Try again');
  await screen.findByText('Home cleaning');
  await screen.findByText('Waiting for a tasker to accept');
});

test('a weekly schedule changes its days, and tells when it could not', async () => {
  answer('get-schedule-tasks', [weekly]);
  await open();
  await press('Weekly', 'tab');
  await fireEvent.press(await screen.findByText('Tuesday - Thursday'));
  const save = () => screen.findByRole('button', { name: 'Save changes' });
  expect(await save()).toBeDisabled();
  await press('Saturday', 'checkbox');
  await fireEvent.press(await save());
  await screen.findByText(/The schedule wasn’t changed/);
  await press('Close');

  answer('update-schedule-time', {});
  await fireEvent.press(await save());
  await screen.findByText('Schedule changed');
  expect(asked.mock.calls.filter(([path]) => path?.endsWith('update-schedule-time')).at(-1)).toEqual([
    'v5/api-asker-vn/update-schedule-time',
    expect.objectContaining({ scheduleId: 'weekly', weekday: [2, 4, 6], scheduleDuration: 3 }),
  ]);
  await screen.findByRole('tab', { name: 'Weekly' });
});
