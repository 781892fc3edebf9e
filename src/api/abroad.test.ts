/*
 * Calls several API modules with `fetchAPI` replaced and the app set to Thailand, then checks the
 * path and access key of every request. The order matters: tasks and chats are listed first, and
 * later calls that give only an id from those lists are expected to go to the country of that
 * record. A debt names its country itself.
 */
import { getListChat, sendChatMessage } from '@/api/chat';
import { repayOutstanding } from '@/api/debts';
import { askPrice } from '@/api/pricing';
import { cancelTask, getLastPostedTaskCleaning, getTaskUpComming } from '@/api/tasks';
import { encryptWithHMAC } from '@/lib/backend/cipher';
import { type ApiResult, answered, fetchAPI } from '@/lib/backend/http';
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { PriceRequest } from '@/lib/records/booking.ts';

// The rest of the module stays real, so `answered` still builds the results that the code under
// test reads.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

it('asks the country of a booking about it, wherever the app is now', async () => {
  await changeRemoteConfigSetting(() => ({
    BASE_URL: 'https://a.example',
    DECRYPT_KEY: 'key',
    ACCESS_KEY_ENV: { VN: 'first' },
  }));
  // This id stands only among the related tasks of `saigon`, so the price request for it proves
  // that nested tasks are recognised too.
  const visits = [{ _id: 'next', isoCode: 'VN' }];
  const answers: Record<string, unknown> = {
    'v5/api-asker-th/get-upcoming-tasks': [
      { _id: 'saigon', isoCode: 'VN', relatedTasks: { tasks: visits } },
      { _id: 'bangkok', isoCode: 'TH' },
    ],
    'v5/api-asker-th/get-list-chat-v2': [{ chatId: 'at-the-door', taskId: 'saigon', isoCode: 'VN' }],
    'v5/env-vn/get-asker-env': {
      data: encryptWithHMAC('{"accessKey":"for-vn","apiServerURL":"https://vn.example"}', 'key'),
    },
  };
  // A path without an entry answers null, which is why the writes need none.
  jest.mocked(fetchAPI).mockImplementation(async (path = ''): Promise<ApiResult<never>> => {
    return answered(answers[path] ?? null) as ApiResult<never>;
  });
  setCountryCodeToGlobal('TH');
  await getTaskUpComming();
  await cancelTask('saigon', 'ASKER_BUSY');
  await cancelTask('bangkok', 'ASKER_BUSY');
  await askPrice('home-cleaning', { task: { _id: 'next' } } as unknown as PriceRequest);
  await repayOutstanding({ outstandingPaymentId: 'debt', isoCode: 'VN', payment: { method: 'MOMO' } });
  await getLastPostedTaskCleaning();
  await getListChat({ page: 1, limit: 20 });
  await sendChatMessage({ _id: 'new', chatId: 'at-the-door', message: 'Coming!' });
  // Vietnam's environment is fetched once, before the first call that needs its key; the three
  // later Vietnamese calls reuse `for-vn`.
  expect(jest.mocked(fetchAPI).mock.calls.map(([path, params]) => [path, params?.accessKey])).toEqual([
    ['v5/api-asker-th/get-upcoming-tasks', undefined],
    ['v5/env-vn/get-asker-env', 'first'],
    ['v5/cancel-task-vn/cancel-task', 'for-vn'],
    ['v5/cancel-task-th/cancel-task', undefined],
    ['v5/pricing-vn/home-cleaning', 'for-vn'],
    ['v5/payment/recharge-payment', 'for-vn'],
    ['v5/api-asker-th/get-last-cleaning-task', undefined],
    ['v5/api-asker-th/get-list-chat-v2', undefined],
    ['v5/api-asker-vn/send-chat-message-v2', 'for-vn'],
  ]);
});
