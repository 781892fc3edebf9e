/*
 * Tests the server from outside, over HTTP and WebSocket, as the app would use it: configuration,
 * sign-up, social login, sessions, prepared answers, live task news, pushes, links and files. One
 * server serves all tests and is reset before each. Besides the app's own routes, the tests use
 * server.control to change the world and server.calls to read what the server has recorded, such
 * as the text messages with activation codes.
 */
import assert from 'node:assert/strict';
import { createDecipheriv, createHash, createHmac } from 'node:crypto';
import { once } from 'node:events';
import { beforeEach, test } from 'node:test';
import { WebSocket } from 'ws';
import { keys } from './environment.ts';
import { digest, type Json, startServer } from './testServer.ts';

const server = await startServer();
// Accounts, prepared answers and a moved clock would otherwise carry over from one test to the
// next.
beforeEach(() => server.control('reset'));

/**
 * Takes the newest message, so after a resend it gives the new code and not the first.
 */
const lastCode = async () => (await server.calls('sms')).at(-1)?.body as { phone: string; code: string };

test('the key configuration opens with the key text and leads to this server', async () => {
  const { body } = await server.ask('v5/env-indo/get-asker-env', {}, { country: 'ID', accessKey: keys.env.ID });
  // The envelope is 16 bytes of initialization vector, then the ciphertext, then 32 bytes of HMAC.
  const envelope = Buffer.from(body.data, 'base64');
  // SHA-256 turns a key text of any length into the 32 bytes that AES-256 needs. The same key
  // serves the HMAC.
  const key = createHash('sha256').update(keys.decrypt).digest();
  const sealed = envelope.subarray(16, -32);
  // The HMAC is taken over the ciphertext, so it is compared before anything is decrypted.
  assert.deepEqual(envelope.subarray(-32), createHmac('sha256', key).update(sealed).digest());
  const decipher = createDecipheriv('aes-256-cbc', key, envelope.subarray(0, 16));
  const configuration = JSON.parse(decipher.update(sealed).toString() + decipher.final().toString());
  assert.equal(configuration.accessKey, keys.access.ID);
  assert.equal(configuration.apiServerURL, server.address);

  // The key of another country does not open this configuration.
  const foreign = await server.ask('v5/env-indo/get-asker-env', {}, { country: 'ID', accessKey: keys.env.VN });
  assert.equal(foreign.status, 403);
});

const newcomer = {
  name: 'Mai',
  phone: '0900000001',
  countryCode: '+84',
  language: 'vi',
  isoCode: 'VN',
  username: '84900000001',
  type: 'ASKER',
  loginType: 'password',
  referralCode: '',
  appVersion: '1.0.0',
};
/**
 * The newcomer's number without its leading zero. The server has to find the same account from
 * either form.
 */
const phone = { phone: '900000001', countryCode: '+84' };

test('a newcomer signs up with a code, sets a password once and signs in with it', async () => {
  const signIn = () =>
    server.ask('v5/user-asker-vn/login', { username: '84900000001', password: digest(), type: 'ASKER' });
  assert.equal((await server.ask('v5/user-asker-vn/sign-up-customer-v2', newcomer)).status, 200);
  // The account exists after sign-up but cannot be used until the code is confirmed and a password
  // set.
  assert.equal((await signIn()).body.error.code, 'USER_INACTIVE');

  const { code } = await lastCode();
  const check = (text: string) => server.ask('v5/user-asker-vn/validate-activation-code', { ...phone, code: text });
  // The real code may itself be 000000, so the wrong one is chosen to differ from it.
  const wrong = code === '000000' ? '000001' : '000000';
  assert.equal((await check(wrong)).body.error.code, 'ACTIVATION_CODE_INVALID');
  const { userId, activationToken } = (await check(code)).body;
  // A code works once; after that even the right one counts as expired.
  assert.equal((await check(code)).body.error.code, 'ACTIVATION_CODE_EXPIRED');

  // The given fields are spread last, so each call below can replace just the value it is about.
  const set = (fields: object) =>
    server.ask('v5/user-asker-vn/set-password', { userId, activationToken, password: digest(), ...fields });
  // A wrong token is refused without using up the real one, which still works on the next line.
  assert.equal((await set({ activationToken: 'guessed' })).status, 400);
  const session = (await set({})).body;
  // The activation token is spent by now, so a second password cannot be set with it.
  assert.equal((await set({ password: digest('Other1234') })).status, 400);

  const { token } = (await signIn()).body;
  const user = await server.ask('v5/user-asker-vn/get-user', {}, { token });
  assert.deepEqual([user.body._id, user.body.status, user.body.phone], [session.userId, 'ACTIVE', '0900000001']);
  // Signing up again is refused now that the number belongs to an active account.
  assert.equal((await server.ask('v5/user-asker-vn/sign-up-customer-v2', newcomer)).body.error.code, 'PHONE_USED');
});

test('a code stands few guesses and some minutes', async () => {
  await server.ask('v5/user-asker-vn/sign-up-customer-v2', newcomer);
  const check = (code: string) => server.ask('v5/user-asker-vn/validate-activation-code', { ...phone, code });
  const first = (await lastCode()).code;
  const wrong = first === '000000' ? '000001' : '000000';
  // Five wrong guesses use the code up, so the right one on the sixth try is refused too.
  for (let guess = 0; guess < 5; guess += 1) await check(wrong);
  assert.equal((await check(first)).body.error.code, 'ACTIVATION_CODE_EXPIRED');

  await server.ask('v5/user-asker-vn/resend-activation-code', phone);
  // The new code has had no wrong guesses, so the ten minutes alone make it expire.
  await server.control('world', { now: new Date(Date.now() + 10 * 60_000).toISOString() });
  assert.equal((await check((await lastCode()).code)).body.error.code, 'ACTIVATION_CODE_EXPIRED');
});

test('a social account takes the place of its owner only after the phone was proven', async () => {
  // The owner of the phone number, who exists before the social login.
  const { user } = await server.signIn('VN', '0900000002', { point: 70 });
  const forged = await server.ask('v5/user-asker-vn/login-google', { idToken: 'e30.e30' });
  assert.equal(forged.body.error.code, 'INVALID_TOKEN');

  const { body: google } = await server.post('identity/google', { email: 'mai@vindaro.example', name: 'Mai' });
  const { body: social } = await server.ask('v5/user-asker-vn/login-google', { idToken: google.token });
  // At first the social login gets an account of its own.
  assert.equal(social.isNewUser, true);

  const own = { phone: '0900000002', countryCode: '+84' };
  const rest = { isoCode: 'VN', language: 'vi', friendCode: '', type: 'ASKER', name: 'Mai' };
  // A function, because the same request is sent twice: refused before the code was confirmed,
  // accepted after.
  const complete = () => server.ask('v5/user-asker-vn/update-social-info', { _id: social.userId, ...own, ...rest });
  assert.equal((await complete()).status, 400);
  await server.ask('v5/user-asker-vn/send-activation-code', { ...own, userId: social.userId });
  const { code } = await lastCode();
  await server.ask('v5/user-asker-vn/validate-activation-code', { ...own, code });
  const { body: joined } = await complete();
  // The answer now names the owner's account instead of the one made at the social login.
  assert.deepEqual([joined.userId, joined.isNewUser], [user._id, false]);
});

test('who asks is known by the session alone', async () => {
  const mai = await server.signIn('VN', '0900000003');
  const lan = await server.signIn('TH', '0800000003');
  const { token } = mai;
  // The token is Mai's while the body names Lan; the server goes by the token and refuses.
  const foreign = await server.ask('v5/user-asker-vn/update-last-online', { userId: lan.userId }, { token });
  assert.deepEqual([foreign.status, foreign.body.error.code], [403, 'USER_PERMISSION_DENIED']);
  // The user id is part of the token's text. Swapping it gives a token that no longer holds, hence
  // 401 and not 403.
  const forged = await server.ask('v5/user-asker-vn/get-user', {}, { token: token.replace(mai.userId, lan.userId) });
  assert.equal(forged.status, 401);

  const moved = await server.ask('v5/user-asker-vn/update-user-country', { isoCode: 'TH' }, { token });
  // Moving to another country hands out a new token, but the old one stays valid and sees the new
  // country as well.
  for (const either of [token, moved.body.token]) {
    const user = await server.ask('v5/user-asker-th/get-user', {}, { token: either, country: 'TH' });
    assert.equal(user.body.isoCode, 'TH');
  }

  await server.ask('v5/user-asker-vn/logout', { token, raixPushToken: null }, { token });
  const ended = await server.ask('v5/api-asker-vn/get-all-settings', {}, { token });
  assert.equal(ended.status, 401);
  // With an `error` record the app would not sign out.
  assert.deepEqual([ended.body.code, ended.body.error], ['UNAUTHORIZED', undefined]);
  // The route for people who are not signed in answers even when an ended token is sent along.
  assert.equal((await server.ask('v5/api-asker-vn/get-all-settings-without-login', {}, { token })).status, 200);
});

test('a country lacks what it does not offer', async () => {
  // The body is plain text here, not the usual record with an error code.
  const missing = await server.ask('v5/api-asker-my/get-event-config', {}, { country: 'MY' });
  assert.deepEqual([missing.status, typeof missing.body], [404, 'string']);
});

test('answers can be set, changed, delayed and lost', async () => {
  const ask = (token?: string) => server.ask('v5/api-asker-vn/check-compare-version-app', {}, { token });
  const path = 'check-compare-version-app';
  // With merge the given fields are laid over the real answer, so isShow changes and isForce keeps
  // its false.
  await server.control('answers', { path, body: { isShow: true }, merge: true });
  const merged = (await ask()).body;
  assert.deepEqual([merged.isShow, merged.isForce], [true, false]);
  // A prepared answer serves one request unless told otherwise, so the real one is back.
  assert.equal((await ask()).body.isShow, false);

  // With times 0 the answer has no limit, as the two 502s below show. The dropped answer is added
  // later but used first, once, and then the lasting one shows again.
  await server.control('answers', { path, status: 502, times: 0 });
  await server.control('answers', { path, drop: true });
  await assert.rejects(ask());
  assert.equal((await ask()).status, 502);
  assert.equal((await ask()).status, 502);
  // Needed to remove the lasting 502 before the delay is measured.
  await server.control('reset');

  await server.control('answers', { path, delayMs: 120 });
  const start = performance.now();
  assert.equal((await ask()).status, 200);
  // Less than the 120 ms asked for, which leaves room for timers that are not exact.
  assert.ok(performance.now() - start > 100);

  // Done, but the app never hears of it.
  const { token } = await server.signIn('VN', '0900000004');
  await server.control('answers', { path: 'update-language', drop: true, merge: true });
  await assert.rejects(server.ask('v5/user-asker-vn/update-language', { language: 'ko' }, { token }));
  // The request was carried out before its answer was lost, so the language has changed.
  assert.equal((await server.ask('v5/user-asker-vn/get-user', {}, { token })).body.language, 'ko');
  // An answer that was lost is recorded with status 0.
  assert.deepEqual(
    (await server.calls('update-language')).map(({ status }) => status),
    [0],
  );
});

test('a task that moves on is told to its own customer alone', async () => {
  const { user, token } = await server.signIn('VN', '0900000005');
  const other = await server.signIn('VN', '0900000006');
  // Opens a socket and returns a list that keeps filling while the test goes on. By default the
  // access key is right and no session token is sent.
  const listen = async (path: string, userId: string, { accessKey = keys.access.VN, token = '' } = {}) => {
    const socket = new WebSocket(
      `${server.address.replace('http', 'ws')}/${path}?accessKey=${accessKey}&userId=${userId}`,
      token ? { headers: { authorization: `Bearer ${token}` } } : {},
    );
    const frames: Json[] = [];
    socket.on('message', (data) => frames.push(JSON.parse(String(data))));
    // once also rejects when the socket emits an error, which is how a refused connection reaches
    // assert.rejects below.
    await once(socket, 'open');
    return frames;
  };
  await assert.rejects(listen('v5/task', user._id, { accessKey: 'guessed' }));
  // A session of another customer does not open this customer's news.
  await assert.rejects(listen('v5/task', user._id, { token: other.token }));
  const frames = await listen('v5/task', user._id, { token });
  // Opened without a token: the access key and the user id are enough when no session is sent.
  const notices = await listen('v5/notification', user._id);
  const foreign = await listen('v5/task', other.user._id);

  const payment = { method: 'MOMO', status: 'NEW' };
  const booked = { customerId: user._id, serviceName: 'CLEANING', status: 'NEW', payment };
  const { _id: taskId } = await server.control('tasks', booked);
  await server.control('payments', { taskId, outcome: 'failed' });
  await server.control('payments', { taskId, outcome: 'paid' });
  // Comes after the payment went through. The call may be refused, hence the catch; what counts is
  // that the payment stays paid.
  await server.control('payments', { taskId, outcome: 'failed' }).catch(() => undefined);
  const task = await server.control('tasks', { _id: taskId, status: 'CONFIRMED' });
  assert.equal(task.payment.status, 'paid');
  // The control call named no tasker, yet a confirmed task has one.
  assert.equal(task.acceptedTasker.length, 1);
  await server.control('tasks', { _id: taskId, status: 'DONE' });

  // The first two outcomes are told, the late failure is not.
  assert.deepEqual(
    notices.map(({ data }) => data.success),
    [false, true],
  );
  // The task becomes POSTED through its payment, not through a control call. Its creation as NEW
  // and the failed payment send no frame here.
  assert.deepEqual(
    frames.map(({ value, data }) => [value, data.status]),
    [
      [taskId, 'POSTED'],
      [taskId, 'CONFIRMED'],
      [taskId, 'DONE'],
    ],
  );
  assert.deepEqual(foreign, []);
});

test('a push message and a link that are opened while no app runs begin its next start', async () => {
  const { userId, token } = await server.signIn('VN', '0900000007');
  // Plays the start of the app on one device: the first message on the socket carries whatever was
  // opened before.
  const begin = async (path: string) => {
    const socket = new WebSocket(`${server.address.replace('http', 'ws')}/${path}/events?device=phone-1`);
    const [first] = await once(socket, 'message');
    return { initial: JSON.parse(String(first)).initial, socket };
  };
  const short = await server.post('links/v1/shortLinks', {
    dynamicLinkInfo: { link: 'https://vindaro.example/?giftId=1' },
  });
  await server.control('link', { url: short.body.shortLink });
  assert.equal((await begin('links')).initial.url, 'https://vindaro.example/?giftId=1');
  // The link is handed over once, so the second start finds none.
  assert.equal((await begin('links')).initial, null);

  // Ties the device to the customer. The name has to equal the device in the socket's address, or
  // the push would not arrive there.
  await server.ask('v5/api-asker-vn/init-raix-push-token', { token: { gcm: 'phone-1' } }, { token });
  const message = { title: 'Hello', body: 'There', data: { type: '16' } };
  await server.control('push', { customerId: userId, ...message, opened: true });
  const { initial, socket } = await begin('push');
  // What was opened arrives without the customer's id and without the opened flag.
  assert.deepEqual(initial, message);
  // Listening starts before the push is sent, so the message cannot slip by.
  const live = once(socket, 'message');
  await server.control('push', { customerId: userId, ...message });
  const [next] = await live;
  assert.deepEqual(JSON.parse(String(next)), { message: { ...message, opened: false } });
});

test('a stored file can be loaded from its answer, whole or in part', async () => {
  const form = new FormData();
  form.set('key', 'tasks/kitchen.png');
  // The four bytes that open a PNG file; the last three are the letters P, N, G.
  form.set('file', new Blob([new Uint8Array([137, 80, 78, 71])], { type: 'image/png' }));
  const stored = await fetch(`${server.address}/storage`, { method: 'POST', body: form });
  assert.equal(stored.status, 201);
  const { location } = (await stored.json()) as Json;
  const photo = await fetch(location, { headers: { origin: 'http://localhost:8081' } });
  assert.deepEqual(new Uint8Array(await photo.arrayBuffer()), new Uint8Array([137, 80, 78, 71]));
  // Pages from the app's own origin may read the file, so the header has to name that origin.
  assert.equal(photo.headers.get('access-control-allow-origin'), 'http://localhost:8081');
  const part = await fetch(location, { headers: { range: 'bytes=1-' } });
  // Counting starts at 0, so "bytes=1-" leaves out the first byte: bytes 1 to 3 of 4, which read
  // "PNG".
  assert.deepEqual([part.status, part.headers.get('content-range')], [206, 'bytes 1-3/4']);
  assert.equal(await part.text(), 'PNG');
});

test('a page of another site cannot steer the world', async () => {
  const headers = { origin: 'https://somewhere.example' };
  // %63 is the letter c, so both paths lead to the same route, and the origin has to be checked
  // for either spelling.
  for (const path of ['control/reset', '%63ontrol/reset']) {
    assert.equal((await server.post(path, {}, headers)).status, 403);
  }
});
