/*
 * Checks the rule of one tap, one request in `fetchOnce`, with the looks of `newIn` and `seenIn`,
 * against a make-believe backend. Phone storage, network state, waiting and `fetchAPI` are
 * replaced; the rest of `./http` stays real. Tests steer by `line`, which decides whether a
 * request reaches the backend and whether its answer gets back. They judge by the result, by
 * `given` and by what `mockSend` received. `mockPhone` outlives `start()`, so a second `start()`
 * within a test stands for a restart.
 */
import { type ApiResult, answered, failed } from './http';
import type * as Intents from './intents';
import type * as Looks from './looks';

const mockPhone = new Map<string, string>();
jest.mock('@/platform/keyValue', () => ({
  keyValue: {
    read: async (name: string) => mockPhone.get(name) ?? null,
    write: async (name: string, value: string) => void mockPhone.set(name, value),
  },
}));
const mockSend = jest.fn<Promise<ApiResult>, [path: string, params: unknown, method: string, headers: object]>();
jest.mock('./http', () => ({
  ...jest.requireActual('./http'),
  // The arrow reads `mockSend` only when called: the factory already runs for the import at the
  // top, before that constant has a value.
  fetchAPI: (...sent: Parameters<typeof mockSend>) => mockSend(...sent),
}));
let mockIsOnline = true;
jest.mock('@/platform/network', () => ({
  network: { isConnected: async () => mockIsOnline, subscribe: () => () => {} },
}));
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  sleep: async () => {},
}));

const LOST = failed({ code: 'NETWORK_REQUEST_FAILED' });

/** The app as it begins: nothing is known but what lies on the phone. */
function start() {
  // Empties the module registry, so `open`, `excluded` and `underWay` begin empty and the wishes
  // are read from `mockPhone` again.
  jest.resetModules();
  return { ...(require('./intents') as typeof Intents), ...(require('./looks') as typeof Looks) };
}

/** A backend that gives to whoever asks, and knows no keys. */
let given: { _id: string }[];
/**
 * 'cut before' loses the request, so no gift is given; 'cut behind' gives the gift and loses the
 * answer; with 'dead' the list can't be read either.
 */
let line: 'whole' | 'cut before' | 'cut behind' | 'dead';
beforeEach(() => {
  mockPhone.clear();
  mockIsOnline = true;
  given = [{ _id: 'old' }];
  line = 'whole';
  mockSend.mockReset().mockImplementation(async () => {
    if (line === 'dead' || line === 'cut before') return LOST;
    // Numbered by the length before adding: beside 'old' the first is 'gift 1', the next 'gift 2'.
    given = [...given, { _id: `gift ${given.length}` }];
    return line === 'whole' ? answered({ _id: given.at(-1)?._id }) : LOST;
  });
});
const list = async () => (line === 'dead' ? LOST : answered(given));

/**
 * Between two calls for the same customer only `giftId` makes another wish, as it alone stands in
 * `args`; `isLate` doesn't count.
 */
const redeem = ({ fetchOnce, newIn }: ReturnType<typeof start>, isLate?: 'CARD_MAY_BE_CHARGED', giftId = 'a') =>
  fetchOnce<[string], { _id: string }>(
    'redeem',
    { giftId },
    {
      args: [giftId],
      once: () => newIn(list, ([gift]) => gift, { isLate }),
    },
  );

it('one tap is one request, and what became of it is looked for', async () => {
  const app = start();
  line = 'cut behind';
  expect(await redeem(app)).toMatchObject({ data: { _id: 'gift 1' } });
  line = 'cut before';
  expect(await redeem(app)).toMatchObject({ error: { code: 'NOT_ARRIVED' } });
  expect(mockSend).toHaveBeenCalledTimes(2);
  line = 'whole';
  // The wish of the lost tap is still open: it is looked for first, not found, and sent a second
  // time.
  expect(await redeem(app)).toMatchObject({ data: { _id: 'gift 2' } });
  expect(given).toHaveLength(3);
});

it.each(['whole', 'cut behind'] as const)(
  'a lost request is sent again after a similar one has succeeded (connection: %s)',
  async (connection) => {
    const app = start();
    line = 'cut before';
    expect(await redeem(app)).toMatchObject({ error: { code: 'NOT_ARRIVED' } });
    line = connection;
    // 'b' succeeds while 'a' is open, so `excludeCreated` adds 'gift 1' to what 'a' knew before.
    // Otherwise the next look for 'a' would take 'gift 1' for its own and send nothing.
    expect(await redeem(app, undefined, 'b')).toMatchObject({ data: { _id: 'gift 1' } });
    line = 'whole';
    expect(await redeem(app)).toMatchObject({ data: { _id: 'gift 2' } });
    expect(mockSend).toHaveBeenCalledTimes(3);
  },
);

it('while nobody can look, nobody knows; the next tap looks first, also after a restart', async () => {
  mockSend.mockImplementationOnce(async () => {
    given = [...given, { _id: 'won' }];
    line = 'dead';
    // It lies on the phone before it is sent.
    expect([...mockPhone.values()].join()).toContain('old');
    return LOST;
  });
  expect(await redeem(start())).toMatchObject({ error: { code: 'OUTCOME_UNKNOWN' } });
  const app = start();
  expect(await redeem(app)).toMatchObject({ error: { code: 'OUTCOME_UNKNOWN' } });
  line = 'whole';
  expect(await redeem(app)).toMatchObject({ data: { _id: 'won' } });
  expect(mockSend).toHaveBeenCalledTimes(1);
  // From now on the same is meant anew.
  expect(await redeem(app)).toMatchObject({ data: { _id: 'gift 2' } });
});

it('what may show late is sent again only if the customer says so', async () => {
  const app = start();
  const answers = [false, true];
  const asked: string[] = [];
  app.onDoubt(async (question) => {
    asked.push(question);
    return answers.shift() ?? false;
  });
  line = 'cut before';
  const pay = () => redeem(app, 'CARD_MAY_BE_CHARGED');
  // The looks succeed and find nothing, but with `isLate` that proves nothing, so the outcome
  // isn't NOT_ARRIVED.
  expect(await pay()).toMatchObject({ error: { code: 'OUTCOME_UNKNOWN' } });
  line = 'whole';
  expect(await pay()).toMatchObject({ error: { kind: 'told' } });
  expect(mockSend).toHaveBeenCalledTimes(1);
  expect(await pay()).toMatchObject({ isSuccess: true });
  expect(asked).toEqual(['CARD_MAY_BE_CHARGED', 'CARD_MAY_BE_CHARGED']);
});

it('another way to pay is another try for the same', async () => {
  const { fetchOnce, newIn, onDoubt } = start();
  const asked: string[] = [];
  // `push` returns the new length: 1 > 1 refuses the first time, 2 > 1 agrees the second.
  onDoubt(async (question) => asked.push(question) > 1);
  const pay = (method: string) => {
    const request = { comboId: 'a', payment: { method } };
    const once = (_request: typeof request) =>
      newIn(list, ([gift]) => gift, { isLate: method === 'CARD' ? 'CARD_MAY_BE_CHARGED' : undefined });
    return fetchOnce('buy', request, { args: [request], once });
  };
  line = 'cut before';
  await pay('CARD');
  line = 'whole';
  // `asWish` leaves `payment` out, so this is still the wish of the card, and its stored `isLate`
  // asks although 'CREDIT' brings none.
  expect(await pay('CREDIT')).toMatchObject({ error: { kind: 'told' } });
  expect(mockSend).toHaveBeenCalledTimes(1);
  expect(await pay('CREDIT')).toMatchObject({ isSuccess: true });
  // `keyOf` mixes the payment into the key, so one wish sends two different keys.
  const [first, second] = mockSend.mock.calls.map(([, , , headers]) => Object.values(headers)[0]);
  expect(second).not.toBe(first);
});

it('without a line nothing is sent, and nothing has to be looked for', async () => {
  const app = start();
  mockIsOnline = false;
  expect(await redeem(app)).toMatchObject({ error: { code: 'NOT_ARRIVED' } });
  mockIsOnline = true;
  // Now the phone believes in a line, but reading the list before sending fails, which ends the
  // tap before a wish is saved.
  line = 'dead';
  expect(await redeem(app)).toMatchObject({ error: { code: 'NOT_ARRIVED' } });
  expect(mockSend).not.toHaveBeenCalled();
});

it('a wish keeps its key until it is answered, in whatever order it was ticked; its request never lies on the phone', async () => {
  const keys: unknown[] = [];
  const transfer = async ({ fetchOnce }: ReturnType<typeof start>, answer: ApiResult, ...levelIds: string[]) => {
    mockSend.mockImplementation(async (_path, _params, _method, headers) => {
      keys.push(Object.values(headers)[0]);
      return answer;
    });
    const request = { businessId: 'b1', levelIds, note: 'For Mai, 12 Long Street' };
    await fetchOnce('topup-members-level', request, { args: [request], once: 'harmless' });
  };
  // A start for each: the key of the first transfer can reach the third only by way of the phone.
  await transfer(start(), LOST, 'office', 'drivers');
  await transfer(start(), LOST, 'office');
  const app = start();
  expect(await app.isUnanswered('topup', 'b1')).toBe(true);
  await transfer(app, answered({}), 'drivers', 'office');
  await transfer(app, LOST, 'drivers', 'office');
  expect(keys[2]).toBe(keys[0]);
  expect(new Set(keys).size).toBe(3);
  expect([...mockPhone.values()].join()).not.toMatch(/Mai|Street|office/);

  const later = start();
  // Not awaited, yet in time: it waits for `restored` ahead of the transfer, and `end` shortens
  // `open` before the transfer searches it.
  later.endIntents('topup', 'b1');
  await transfer(later, LOST, 'office');
  expect(new Set(keys).size).toBe(4);
});

it('a booking that has changed is no longer looked for as it was wanted before', async () => {
  const { fetchOnce, seenIn } = start();
  let note = '';
  const keys: unknown[] = [];
  mockSend.mockImplementation(async (_path, params, _method, headers) => {
    keys.push(Object.values(headers)[0]);
    if (line !== 'whole') return LOST;
    ({ note } = params as { note: string });
    return answered({});
  });
  const write = (wanted: string) =>
    fetchOnce(
      'update-note',
      { taskId: 't1', note: wanted },
      {
        args: [wanted],
        once: (_wanted: string) =>
          seenIn(
            async () => answered(note),
            (now) => now === wanted,
            { changes: 't1' },
          ),
      },
    );
  line = 'cut before';
  await write('Ring twice');
  line = 'whole';
  // Its success ends the open wish about 't1', so 'Ring twice' is meant anew below and gets a
  // third key instead of its first.
  await write('Knock');
  await write('Ring twice');
  expect(note).toBe('Ring twice');
  expect(new Set(keys).size).toBe(3);
});
