import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { ChatActionKey } from '@/lib/constants/chat.ts';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { sleep } from '@/lib/tools/textHelpers';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import { act, type Place } from './actions';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const task = {
  _id: 't1',
  isoCode: 'VN',
  status: 'POSTED',
  date: '2030-03-04T07:00:00Z',
  duration: 3,
  service: { _id: 's1', name: 'CLEANING' },
  costDetail: { finalCost: 240_000 },
  payment: { method: 'CREDIT' },
};
const dateOptions = [{ _id: 'o1', date: '2030-03-05T07:00:00Z' }];
const place = {
  conversation: { _id: 'c1', taskerInfo: { _id: 'ha', name: 'Hà' } },
  message: { _id: 'm1', taskRequestData: { taskInfo: { taskId: 't1', dateOptions } } },
} as unknown as Place;

it.each<[what: string, cost: number, answer: string | null, isAccepted: boolean]>([
  ['as dear', 240_000, null, true],
  ['dearer, and read', 312_000, 'Change', true],
  ['dearer, and not wanted', 312_000, 'Back', false],
])('another day that a favourite proposes is accepted once its price is known: %s', async (_, cost, answer, is) => {
  setCountryCodeToGlobal('VN');
  await leaveDialogs();
  await putServices({ CLEANING: { order: { describeJob: () => ({}), price: 'home-cleaning', booking: null } } });
  const answers: Record<string, ApiResult> = {
    'get-task-detail': answered(task),
    'home-cleaning': answered({ finalCost: cost }),
    'asker-accept-new-date-option': answered(null),
  };
  jest.mocked(fetchAPI).mockReset();
  jest
    .mocked(fetchAPI)
    .mockImplementation(
      async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? failed({ code: 'NO' })) as never,
    );
  const accepted = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith('accept-new-date-option'));

  const end = store.dispatch(act(ChatActionKey.ACCEPT_REQUEST_CHANGE_DATE_OPTION, place));
  await sleep(20);
  if (answer) {
    expect([readDialog()[0], accepted().length]).toEqual(['Change this booking?', 0]);
    await answerDialog(answer);
  }
  await end;
  expect(accepted()).toHaveLength(is ? 1 : 0);
});
