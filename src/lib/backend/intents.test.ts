import type { ApiResult } from './http';
import type * as Intents from './intents';

const mockPhone = new Map<string, string>();
jest.mock('@/platform/keyValue', () => ({
  keyValue: {
    read: async (name: string) => mockPhone.get(name) ?? null,
    write: async (name: string, value: string) => void mockPhone.set(name, value),
  },
}));
const mockSend = jest.fn<Promise<ApiResult>, [path: string, params: unknown, method: string, headers: object]>();
jest.mock('./http', () => ({
  fetchAPI: (...sent: Parameters<typeof mockSend>) => mockSend(...sent),
  isOutcomeUnknown: () => true,
}));

const lost = { isSuccess: false, error: null } as ApiResult;
const answered = { isSuccess: true, data: {} } as ApiResult;

/** The app as it begins: nothing is known but what lies on the phone. */
function start(): typeof Intents {
  jest.resetModules();
  return require('./intents');
}

it('what moves money is one wish after a restart too, in whatever order it was ticked, until its answer comes', async () => {
  const keys: unknown[] = [];
  const transfer = async ({ fetchOnce }: typeof Intents, answer: ApiResult, ...levelIds: string[]) => {
    mockSend.mockImplementation(async (_path, _params, _method, headers) => {
      // Even if the app ends here.
      expect([...mockPhone.values()].join()).toContain(Object.values(headers)[0]);
      keys.push(Object.values(headers)[0]);
      return answer;
    });
    await fetchOnce('topup-members-level', { businessId: 'b1', levelIds, note: 'For Mai, 12 Long Street' });
  };
  await transfer(start(), lost, 'office', 'drivers');
  await transfer(start(), lost, 'office');
  const app = start();
  expect(await app.isUnanswered('topup', 'b1')).toBe(true);
  await transfer(app, answered, 'drivers', 'office');
  await transfer(app, lost, 'drivers', 'office');
  expect(keys[2]).toBe(keys[0]);
  expect(new Set(keys).size).toBe(3);
  expect([...mockPhone.values()].join()).not.toMatch(/Mai|Street|office/);

  const later = start();
  later.endIntents('topup', 'b1');
  await transfer(later, lost, 'office');
  expect(new Set(keys).size).toBe(4);
});
