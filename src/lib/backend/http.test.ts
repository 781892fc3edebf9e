/** @jest-environment ./scripts/test/networkEnvironment.js */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { redact } from '@/lib/reports/redact';
import { fetchAPI } from './http';
import { endIntents, fetchOnce } from './intents';
import { changeRemoteConfigSetting } from './secureConfig';

/**
 * Filled in once the server has its port. The mocked `buildKey` reads it at each call, so the late
 * value still arrives. Jest lifts the mock above the imports and lets its factory use outer
 * variables only if their names begin with `mock`.
 */
let mockReports = '';
jest.mock('@/platform/keys', () => ({
  buildKey: (name: string) => (name === 'SLACK_POST_API_URL' ? mockReports : ''),
}));

type Answer = (response: ServerResponse) => void;

/**
 * `text` is declared below but only used when `json` is called, after the module has loaded.
 */
const json = (status: number, body: unknown): Answer => text(status, JSON.stringify(body));
const text =
  (status: number, body: string): Answer =>
  (response) =>
    response.writeHead(status, { 'content-type': 'application/json' }).end(body);

let server: Server;
let answer: Answer;
let asked: { path?: string; headers: IncomingMessage['headers']; body: string }[] = [];
let reports: URLSearchParams[] = [];

beforeAll(async () => {
  // Where the environment offers Node's own fetch and abort controller, both are taken together,
  // so that the signal fits the fetch that receives it.
  globalThis.fetch = globalThis.nodeFetch ?? fetch;
  globalThis.AbortController = globalThis.NodeAbortController ?? AbortController;
  // One server plays two parts: `/reports` collects failure reports, and any other path is noted
  // in `asked` and gets whatever `answer` holds at that moment.
  server = createServer(async (request, response) => {
    const address = new URL(request.url ?? '/', 'http://localhost');
    let body = '';
    for await (const part of request) body += part;
    if (address.pathname === '/reports') {
      reports.push(new URLSearchParams(body));
      response.end('{}');
      return;
    }
    asked.push({ path: address.pathname, headers: request.headers, body });
    answer(response);
  });
  // Port 0 lets the system choose a free port, so the addresses below can be built only after
  // listening has begun.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as { port: number };
  mockReports = `http://127.0.0.1:${port}/reports`;
  setCountryCodeToGlobal('VN');
  // The two keys differ so that a test can tell which one a call carried. The `VN` entry is found
  // through the country set just above.
  await changeRemoteConfigSetting(() => ({
    API_SERVER_URL: `http://127.0.0.1:${port}`,
    ACCESS_KEY: 'country-key',
    ACCESS_KEY_ENV: { VN: 'bootstrap-key' },
    token: 'session-token',
  }));
});
afterAll(() => {
  // `close` alone waits for open connections, and the slow test leaves one without an answer.
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  asked = [];
  reports = [];
});

const network = { code: 'NETWORK_REQUEST_FAILED', errorCode: 'NETWORK_REQUEST_FAILED' };

// Each row gives what the server does and the part of the result that matters, as `toMatchObject`
// ignores further fields. Text instead of JSON shows the split by status: 404 becomes the fixed
// page-not-found error, while 502 keeps its number and has no `errorCode`. A 201 fails with its
// own body as the error, because only 200 counts as success.
test.each<[string, Answer, object]>([
  ['an answer', json(200, [1]), { isSuccess: true, data: [1] }],
  ['an empty answer', text(200, ''), { isSuccess: true, data: {} }],
  ['a record with gaps', json(200, { at: null, all: [null, { at: null }] }), { data: { at: undefined, all: [{}] } }],
  [
    'a record of another hand',
    json(200, { cost: '152000', quantity: '2.5', order: '0012', date: { seconds: 1798761600 } }),
    { data: { cost: 152_000, quantity: 2.5, order: '0012', date: '2027-01-01T00:00:00.000Z' } },
  ],
  [
    'numbers and words as types',
    json(200, [{ type: '6' }, { type: 'visa' }]),
    { data: [{ type: 6 }, { type: 'visa' }] },
  ],
  ['another status of success', json(201, { code: 'MADE' }), { isSuccess: false, error: { code: 'MADE' } }],
  [
    'an ended session',
    json(401, { code: 'EXPIRED' }),
    { error: { code: 401, errorCode: 'EXPIRED', kind: 'signedOut' }, details: {} },
  ],
  ['an unknown path', text(404, 'not here'), { error: { code: '404', errorCode: '404', kind: 'passing' } }],
  ['an unknown record', json(404, { error: { code: 'NO_TASK' } }), { error: { code: 'NO_TASK', kind: 'gone' } }],
  ['a gateway error', text(502, '<html>'), { error: { code: 502, errorCode: '', kind: 'passing' } }],
  ['a refusal', json(400, { error: { code: 'LOCKED' }, details: [7] }), { error: { code: 'LOCKED' }, details: [7] }],
  ['a proxy that lets nobody through', text(403, '<html>'), { error: { code: 403, kind: 'passing' } }],
  ['a bare code', json(400, { error: 'TASK_WAS_DONE' }), { error: { code: 'TASK_WAS_DONE', kind: 'done' } }],
  ['a refusal without reason', json(500, { error: null }), { isSuccess: false, error: null }],
  ['a garbled answer', text(200, '{"task":'), { isSuccess: false, error: network }],
  ['a cut connection', (response) => response.destroy(), { isSuccess: false, error: network }],
])('%s becomes a result', async (_name, given, result) => {
  answer = given;
  expect(await fetchAPI('v5/api-asker-vn/anything')).toMatchObject(result);
});

test('a slow backend is given up, and the caller hears of it', async () => {
  // The response is never ended, so only the time limit can settle the call.
  answer = () => {};
  // Timeouts are faked, but the calls that drive sockets and the loop below stay real; otherwise
  // the request would never arrive.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const result = fetchAPI('v5/api-asker-vn/slow');
  // The clock may move only once the request has arrived. Moved earlier, it could pass before the
  // time limit had started, and the call would then wait for real.
  while (!asked.length) await new Promise((resolve) => setImmediate(resolve));
  // Equal to the limit in `http.ts` outside end-to-end tests, so a longer limit there must be
  // matched here.
  jest.advanceTimersByTime(20_000);
  jest.useRealTimers();
  expect(await result).toMatchObject({ isSuccess: false, error: network });
});

test('a call carries session and key, and its failure is reported without a word of what was sent', async () => {
  answer = json(400, { error: { code: 'LOCKED', message: 'No Mai here' }, token: 'answered-token' });
  // The values are what must not leak; the field names may appear in the report.
  const door = { houseNumber: 'Gate code 2580', contact: ['Mai'] };
  await fetchAPI('v5/booking/book', { note: 'My card is 4111', door, code: '123456' });
  // The two slashes at the end must be cut, or the path would not begin with `/api`. The `env-`
  // path is what selects the bootstrap key.
  await fetchAPI('v5/env-vn/get-asker-env', { baseUrl: mockReports.replace('/reports', '//') });
  expect(asked.map(({ headers: { authorization, accesskey } }) => [authorization, accesskey])).toEqual([
    ['Bearer session-token', 'country-key'],
    ['Bearer session-token', 'bootstrap-key'],
  ]);
  expect(asked.map(({ path }) => path)).toEqual(['/api/v5/booking/book', '/api/v5/env-vn/get-asker-env']);
  // Nobody waits for a report but this test.
  const tell = () => reports.map((report) => report.get('text')).join();
  // Both reports must be in before the checks, since the one for absent secrets would also pass on
  // a report that had not arrived.
  while (!['booking/book', 'get-asker-env'].every((path) => tell().includes(path)))
    await new Promise((resolve) => setImmediate(resolve));
  const told = tell();
  // Lists and nested records show only their shape, and the flag `s` lets the pattern run across
  // the lines of a report.
  expect(told).toMatch(/v5\/booking\/book.*{note, door{houseNumber, contact\[\]}, code}.*400.*LOCKED/s);
  expect(told).not.toMatch(/2580|4111|Mai|123456|session-token|answered-token|country-key/);
});

test('one wish keeps its key until it is answered', async () => {
  // Returns the key that the request carried, so an answer given here shows its effect only in the
  // next call with the same amount.
  const keys = async (given: Answer, amount: number) => {
    answer = given;
    await fetchOnce('v5/payment/top-up', { amount }, { args: [amount], once: 'harmless' });
    return asked.at(-1)?.headers['idempotency-key'];
  };
  const cut: Answer = (response) => response.destroy();
  const first = await keys(cut, 100);
  expect(first).toMatch(/^\w{32}$/);
  const other = await keys(cut, 200);
  expect(other).not.toBe(first);
  // The cut connection and the 502 leave the outcome open, so the key is kept through both. The
  // refusal after them still travels with `first` but settles the wish, and the next call gets a
  // new key.
  expect(await keys(text(502, '<html>'), 100)).toBe(first);
  expect(await keys(json(400, { error: { code: 'NOT_ENOUGH_MONEY' } }), 100)).toBe(first);
  const second = await keys(json(200, {}), 100);
  expect(second).not.toBe(first);
  expect(await keys(json(200, {}), 100)).not.toBe(second);
  // The only earlier call for 200 was cut, so its key has outlived everything that happened to
  // 100.
  expect(await keys(json(200, {}), 200)).toBe(other);
});

test('a wish whose end is known in another way is meant anew, and no other', async () => {
  const key = async (path: string, params: Record<string, unknown>) => {
    // Every call is cut, so no wish is settled by its answer and only `endIntents` can change a
    // key.
    answer = (response) => response.destroy();
    await fetchOnce(path, params, { args: [params], once: 'harmless' });
    return asked.at(-1)?.headers['idempotency-key'];
  };
  // Near misses are included: 1100 ends in 100 and `a11` begins with `a1`, so a search for parts
  // of values would end too many.
  const wishes = [
    ['v5/payment/top-up-credit', { amount: 100 }],
    ['v5/payment/top-up-credit', { amount: 1100 }],
    ['v5/payment/prepay-task', { taskId: 'a1' }],
    ['v5/update-task-vn/update-note', { taskId: 'a1' }],
    ['v5/payment/prepay-task', { taskId: 'a11' }],
  ] as const;
  const ask = async () => {
    const keys = [];
    for (const [path, params] of wishes) keys.push(await key(path, params));
    return keys;
  };
  const before = await ask();
  // Ends the wish of 100 alone, although `top-up` is just a part of its path. The next call ends
  // `a1` under both of its paths.
  endIntents('top-up', 100);
  endIntents('', 'a1');
  const after = await ask();
  expect(after.map((one, at) => one === before[at])).toEqual([false, true, false, false, true]);
});

test('without an address nothing is sent', async () => {
  // Nothing restores the address afterwards, so tests that need the server have to stand above
  // this one.
  await changeRemoteConfigSetting(() => ({ API_SERVER_URL: 'ftp://elsewhere' }));
  expect(await fetchAPI('v5/anything')).toMatchObject({ error: { code: 'INVALID_URL' } });
  expect(asked).toEqual([]);
  expect(reports).toEqual([]);
});

test('secrets are left out at any depth, codes that explain stay', () => {
  // `code` stays inside `error`, even two records deep, while `activationCode` goes. The phone
  // number shows that a long row of digits is not enough to be left out.
  const order = {
    error: { code: 'NOT_ENOUGH_MONEY', data: { currency: { code: 'VND' } } },
    card: { number: '4111 1111 1111 1111', cvv: '737', expiryMonth: '03', type: 'visa' },
    list: [{ refreshToken: 'x', phoneNumber: '0912345678901' }],
    activationCode: '123456',
    ACCESS_KEY: 'x',
  };
  expect(redact(order)).toEqual({
    error: order.error,
    card: { type: 'visa' },
    list: [{ phoneNumber: '0912345678901' }],
  });
});
