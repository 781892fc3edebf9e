/*
 * Tests the call service over real WebSockets against one running server: ringing, answering,
 * hanging up, lost lines, refusals, scripted taskers and the passwords for relays. Before each
 * test the world is reset and gets a customer and a tasker who share a confirmed task. `phone`
 * opens a line for one of them and collects what it hears; `until` waits for a frame and takes it
 * out. Time limits are tested by setting the world's clock, not by waiting.
 */
import assert from 'node:assert/strict';
import { createHmac } from 'node:crypto';
import { beforeEach, test } from 'node:test';
import { WebSocket } from 'ws';
import type { FromCallService, ToCallService } from '../../src/lib/records/calls.ts';
import { type Json, startServer } from '../testServer.ts';
import { callToken, relaysFor } from './keys.ts';

const server = await startServer();

/** A customer who has a tasker, and that tasker. */
let customer: { id: string; token: string };
let tasker: { id: string; token: string };
const lines: WebSocket[] = [];
beforeEach(async () => {
  // Emptying the list while cutting the lines keeps phones of the last test out of the next one.
  for (const line of lines.splice(0)) line.terminate();
  await server.control('reset');
  await server.control('world', { live: false });
  const { userId, token } = await server.signIn('VN', '0987000555');
  // The confirmed task ties the two together; the stranger further down has none and is refused.
  const task = { customerId: userId, serviceName: 'CLEANING', status: 'CONFIRMED' };
  const { acceptedTasker } = (await server.control('tasks', task)) as Json;
  // The customer's token comes from the endpoint that the app asks, the tasker's straight from
  // `callToken`, so both ways are covered.
  const callTokenV2 = (await server.ask('v5/user-asker-vn/update-voice-call-token-v2', { userId }, { token })).body;
  customer = { id: userId, token: callTokenV2 };
  tasker = { id: acceptedTasker[0].taskerId, token: callToken(acceptedTasker[0].taskerId) };
});

/** A phone that says hello, and everything that it hears. */
async function phone({ token }: { token: string }, device = String(Math.random())) {
  const line = new WebSocket(`${server.address.replace('http', 'ws')}/calls`);
  lines.push(line);
  const heard: FromCallService[] = [];
  // Listens before the line is open, so that no early frame is lost.
  line.on('message', (data) => heard.push(JSON.parse(String(data))));
  await new Promise((resolve) => line.once('open', resolve));
  const say = (frame: ToCallService) => line.send(JSON.stringify(frame));
  const until = async <Kind extends FromCallService['kind']>(
    kind: Kind,
    fits: (frame: Extract<FromCallService, { kind: Kind }>) => unknown = () => true,
  ) => {
    // Three seconds of real time, whatever the world's clock says. A frame that fits is removed,
    // so the next `until` of that kind needs another one; frames that do not fit stay for later
    // checks.
    for (const end = Date.now() + 3_000; Date.now() < end; await new Promise((resolve) => setTimeout(resolve, 5))) {
      const index = heard.findIndex((frame) => frame.kind === kind && fits(frame as never));
      if (index >= 0) return heard.splice(index, 1)[0] as Extract<FromCallService, { kind: Kind }>;
    }
    throw new Error(`No ${kind} among ${JSON.stringify(heard)}`);
  };
  say({ kind: 'hello', token, device });
  return { line, heard, say, until };
}

test('a call rings on every phone of the other; one answers, the others fall silent, and who hangs up is told', async () => {
  const [mine, hers, tablet] = [await phone(customer), await phone(tasker), await phone(tasker)];
  mine.say({ kind: 'start', id: 'c1', to: tasker.id });
  // The same start again, with the same id: the rest of the test must still go as for a single
  // call.
  mine.say({ kind: 'start', id: 'c1', to: tasker.id });
  const { call } = await hers.until('call');
  assert.deepEqual([call.from.id, call.to.id, call.startedAt], [customer.id, tasker.id, undefined]);
  await tablet.until('call');

  hers.say({ kind: 'join', id: 'c1' });
  await Promise.all([mine.until('connect'), hers.until('connect')]);
  await tablet.until('call', ({ isElsewhere }) => isElsewhere);
  // Checked after the tablet has heard that the call is elsewhere, so that a wrong `connect` has
  // had time to arrive.
  assert.deepEqual(
    tablet.heard.filter(({ kind }) => kind === 'connect'),
    [],
  );
  // Only the phones that talk can say something to each other.
  tablet.say({ kind: 'signal', id: 'c1', signal: { kind: 'offer', round: 9, sdp: 'not mine' } });
  // Sent after the tablet's offer. Were that passed on, `until` would take it first and the
  // comparison would fail.
  hers.say({ kind: 'signal', id: 'c1', signal: { kind: 'ready' } });
  assert.deepEqual((await mine.until('signal')).signal, { kind: 'ready' });

  hers.say({ kind: 'end', id: 'c1' });
  const over = await mine.until('call', (frame) => frame.call.endedAt);
  assert.equal(over.call.endedBy, tasker.id);
});

test('nobody answers: after 30 seconds the call has ended by nobody', async () => {
  const mine = await phone(customer);
  mine.say({ kind: 'start', id: 'c1', to: tasker.id });
  // Takes the first `call` frame out, so the empty list after 29 seconds proves that nothing new
  // has come.
  await mine.until('call');
  const { now } = (await server.control('world')) as Json;
  await server.control('world', { live: true, now: new Date(Date.parse(now) + 29_000) });
  assert.deepEqual(
    mine.heard.filter(({ kind }) => kind === 'call'),
    [],
  );
  await server.control('world', { now: new Date(Date.parse(now) + 31_000) });
  const { call } = await mine.until('call', (frame) => frame.call.endedAt);
  assert.equal(call.endedBy, undefined);
});

test('a phone that comes back finds its call and a new way; one that stays away has hung up', async () => {
  const [mine, hers] = [await phone(customer, 'mine'), await phone(tasker)];
  mine.say({ kind: 'start', id: 'c1', to: tasker.id });
  await hers.until('call');
  hers.say({ kind: 'join', id: 'c1' });
  // Uses up the first `connect`, so that the one awaited after the return must be new.
  await hers.until('connect');
  mine.line.terminate();
  // The same device name as before: this is the lost phone again, not a second one.
  const again = await phone(customer, 'mine');
  assert.deepEqual(
    (await again.until('welcome')).calls.map(({ id }) => id),
    ['c1'],
  );
  again.say({ kind: 'join', id: 'c1' });
  await Promise.all([again.until('connect'), hers.until('connect')]);

  again.line.close();
  await new Promise((resolve) => again.line.once('close', resolve));
  const { now } = (await server.control('world')) as Json;
  // Lets the server notice the closed line before the clock jumps, so that the absence counts from
  // the old time.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await server.control('world', { live: true, now: new Date(Date.parse(now) + 31_000) });
  assert.equal((await hers.until('call', (frame) => frame.call.endedAt)).call.endedBy, customer.id);
});

test('whoever leaves while it rings has hung up on who answers, unless they come back', async () => {
  const [mine, hers] = [await phone(customer, 'mine'), await phone(tasker)];
  const leave = async (line: WebSocket) => {
    line.close();
    await new Promise((resolve) => line.once('close', resolve));
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  mine.say({ kind: 'start', id: 'c1', to: tasker.id });
  await hers.until('call');
  await leave(mine.line);
  const again = await phone(customer, 'mine');
  await again.until('welcome');
  hers.say({ kind: 'join', id: 'c1' });
  await again.until('connect');
  // Moves the world's clock on from wherever it is, and leaves `live` off again for the steps that
  // follow.
  const later = async (seconds: number) => {
    const { now } = (await server.control('world')) as Json;
    await server.control('world', { live: true, now: new Date(Date.parse(now) + 1000 * seconds) });
    await server.control('world', { live: false });
  };
  // Longer than an absence may last, but the phone was back before the answer, so the call must go
  // on.
  await later(31);
  assert.equal(
    hers.heard.find((frame) => frame.kind === 'call' && frame.call.endedAt),
    undefined,
  );
  hers.say({ kind: 'end', id: 'c1' });
  await hers.until('call', (frame) => frame.call.endedAt);

  again.say({ kind: 'start', id: 'c2', to: tasker.id });
  await hers.until('call', (frame) => frame.call.id === 'c2');
  // This time nobody comes back. The call can still be answered, and ends in the customer's name
  // once the wait is over.
  await leave(again.line);
  hers.say({ kind: 'join', id: 'c2' });
  await hers.until('connect');
  await later(31);
  assert.equal((await hers.until('call', (frame) => frame.call.endedAt)).call.endedBy, customer.id);
});

test('strangers, made-up tokens and those that have ended call nobody', async () => {
  const [signature, end] = tasker.token.split('.');
  // A real signature and end, but with the id of somebody else, which the signature does not
  // cover.
  await (await phone({ token: `${signature}.${end}.${customer.id}` })).until('denied');
  await (await phone({ token: callToken(customer.id, Date.parse('2026-01-01')) })).until('denied');
  // As many characters as a real token but twice the bytes in UTF-8, so comparing lengths in
  // characters would not tell them apart. It must end in `denied`, not in an error.
  await (await phone({ token: 'é'.repeat(customer.token.length) })).until('denied');
  const stranger = await server.signIn('VN', '0987000556');
  const phoneOfStranger = await phone({ token: callToken(stranger.userId) });
  // The token itself is good, so the hello passes; it is the start that is refused.
  phoneOfStranger.say({ kind: 'start', id: 'c2', to: tasker.id });
  await phoneOfStranger.until('refused');
});

test('a scripted tasker calls and is called', async () => {
  const mine = await phone(customer);
  const { id } = (await server.control('phone-calls', {
    step: 'call',
    taskerId: tasker.id,
    customerId: customer.id,
  })) as Json;
  assert.equal((await mine.until('call')).call.id, id);
  mine.say({ kind: 'join', id });
  await mine.until('connect');
  // Names the tasker and no call: the service has to find the one that the tasker is in.
  await server.control('phone-calls', { step: 'hangUp', taskerId: tasker.id });
  assert.equal((await mine.until('call', (frame) => frame.call.endedAt)).call.endedBy, tasker.id);
  mine.say({ kind: 'start', id: 'c1', to: tasker.id });
  await mine.until('call');
  await server.control('phone-calls', { step: 'answer', taskerId: tasker.id });
  await mine.until('connect');
});

test('a relay can check name and password by itself, and sees when they end', () => {
  const [relay] = relaysFor('an', new Date('2027-01-01T00:00:00Z'), 'turn:a.example,turns:b.example', 'shared');
  // The name carries its own end, in seconds, 6 hours after the given time. The password is an
  // HMAC of that name, so a relay that knows the shared secret can work it out without asking the
  // backend.
  const username = `${Date.parse('2027-01-01T06:00:00Z') / 1000}:an`;
  const credential = createHmac('sha1', 'shared').update(username).digest('base64');
  assert.deepEqual(relay, { urls: ['turn:a.example', 'turns:b.example'], username, credential });
  assert.deepEqual(relaysFor('an', new Date(), ''), []);
});
