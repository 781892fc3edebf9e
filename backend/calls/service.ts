/*
 * Keeps phone calls between customers and taskers, from ringing to the note in the chat. Frames
 * from a phone arrive in `hear`, which starts, joins or ends a call in `world.phoneCalls`, and
 * both sides are told of each change. A call has started once `startedAt` is set and is over once
 * `endedAt` is, while `devices` binds each side to the one phone it talks on. Timers named after
 * the call end it when nobody answers or a lost phone stays away, so whoever answers or comes back
 * has to forget the timer of the same name.
 */
import { MessageFrom, StatusPhoneCall } from '../../src/lib/constants/chat.ts';
import type { CallPerson, PhoneCall, ToCallService } from '../../src/lib/records/calls.ts';
import { type Chat, post, taskerOf } from '../chat/chats.ts';
import { findCustomer } from '../customers.ts';
import { push } from '../messages.ts';
import type { World } from '../model.ts';
import { t } from '../world/texts.ts';
import { relaysFor } from './keys.ts';
import type { KnownCall, Phone } from './state.ts';

const RINGS_FOR = 30_000;
/** For a phone whose line has broken. */
const WAITS_FOR = 30_000;

const INCOMING = t(
  'Incoming call',
  'Cuộc gọi đến',
  'สายเรียกเข้า',
  'Panggilan masuk',
  'Panggilan masuk',
  '전화가 왔어요',
);

const findTasker = (world: World, id: string) =>
  Object.values(world.taskers)
    .flat()
    .find(({ _id }) => _id === id);

/** As the records have them: nobody calls under a name of their own choice. */
export function personOf(world: World, id: string): CallPerson | undefined {
  const customer = findCustomer(world, id);
  // A deleted customer gives false here and so no person; only an id that belongs to no customer
  // is looked up among the taskers.
  const record = customer ? !customer.isDeleted && customer.user : findTasker(world, id);
  return record ? { id, name: record.name, image: record.avatar } : undefined;
}

/** Customers and taskers who can write to each other can call each other too. */
function mayCall(world: World, one: string, other: string): boolean {
  const isBetween = ({ customerId, team }: Chat, customer: string, tasker: string) =>
    customerId === customer && team.some(({ _id }) => _id === tasker);
  const isFavourite = (customer: string, tasker: string) =>
    findCustomer(world, customer)?.favouriteTaskers.includes(tasker) ?? false;
  return (
    world.chats.some((chat) => isBetween(chat, one, other) || isBetween(chat, other, one)) ||
    isFavourite(one, other) ||
    isFavourite(other, one)
  );
}

const isOn = ({ startedAt, endedAt }: PhoneCall) => startedAt !== undefined && endedAt === undefined;
const sidesOf = ({ from, to }: PhoneCall) => [from.id, to.id];
const phonesOf = (world: World, id: string) => [...world.phones].filter(({ owner }) => owner === id);
/**
 * Before the answer the called side has no entry in `devices`, so this finds no phone for it.
 */
const phoneIn = (world: World, call: KnownCall, id: string) =>
  phonesOf(world, id).find(({ device }) => device === call.devices[id]);

/** Until it is answered, a call rings on all phones of the one; to the other, only the calling phone has it. */
const isMeant = (call: KnownCall, { owner, device }: Phone) =>
  sidesOf(call).includes(owner) && (call.devices[owner] ?? device) === device;

/**
 * The device ids stay in the backend; phones learn only `isElsewhere`.
 */
const recordOf = ({ devices: _, ...call }: KnownCall): PhoneCall => call;

function tell(call: KnownCall, phone: Phone) {
  const isElsewhere = !isMeant(call, phone);
  phone.say({ kind: 'call', call: recordOf(call), ...(isElsewhere && { isElsewhere }) });
}

const tellAll = (world: World, call: KnownCall) => {
  for (const id of sidesOf(call)) for (const phone of phonesOf(world, id)) tell(call, phone);
};

export const findCall = (world: World, id: string, person: string) =>
  world.phoneCalls.find((call) => call.id === id && sidesOf(call).includes(person));

export function startCall(world: World, caller: string, device: string, id: string, to: string): KnownCall | undefined {
  const [one, other] = [personOf(world, caller), personOf(world, to)];
  // The id comes from the calling phone, so one already in use is refused: lookups and timer names
  // depend on it being unique.
  if (!one || !other || !mayCall(world, caller, to) || world.phoneCalls.some((call) => call.id === id))
    return undefined;
  const call: KnownCall = { id, from: one, to: other, devices: { [caller]: device } };
  world.phoneCalls.push(call);
  tellAll(world, call);
  ringByPush(world, call);
  world.clock.after(RINGS_FOR, `call ${id}`, () => endCall(world, call));
  return call;
}

function ringByPush(world: World, { id, from, to }: KnownCall) {
  const customer = findCustomer(world, to.id);
  if (!customer) return;
  // The push goes to the tokens registered for calls, in place of the customer's own `devices`. A
  // called tasker gets none.
  const devices = (world.callPushes.get(to.id) ?? []).map(({ token }) => token);
  push(
    world,
    { ...customer, devices },
    { title: from.name, body: INCOMING[customer.user.language], data: { callId: id } },
  );
}

/** Somebody answers, or comes back to a call that goes on. */
export function joinCall(world: World, call: KnownCall, person: string, device: string) {
  // Only the called side can answer, and only once. When a second phone of the same person joins
  // later, `devices` already names the first, so it stops at the check below.
  const isAnswer = !call.startedAt && person === call.to.id;
  if (isAnswer && !call.endedAt) {
    call.startedAt = world.clock.now().toISOString();
    call.devices[person] = device;
    // Without this the ringing timer would end the call in the middle of the talk.
    world.clock.forget(`call ${call.id}`);
    tellAll(world, call);
  }
  if (!isOn(call) || call.devices[person] !== device) return;
  world.clock.forget(`call ${call.id} without ${person}`);
  for (const id of sidesOf(call)) {
    // Both phones are told to connect, also when just one has come back, and each gets relays
    // under its own id.
    phoneIn(world, call, id)?.say({ kind: 'connect', id: call.id, relays: relaysFor(id, world.clock.now()) });
  }
}

/** The app of a tasker who has called puts the call into the chat, as the customer's does. */
function noteInChat(world: World, { from, to, startedAt, endedAt = '', endedBy }: PhoneCall) {
  // Finds a chat only when a tasker called a customer; for a call the other way round nothing is
  // noted here.
  const chat = world.chats.findLast((one) => one.customerId === to.id && taskerOf(one)._id === from.id);
  if (!chat) return;
  // A call that the customer turned down counts as Success too, with duration 0; Missed is left
  // for one that rang out or that the tasker gave up. An answered call of 65.9 seconds is noted as
  // 65.
  const status = startedAt || endedBy === to.id ? StatusPhoneCall.Success : StatusPhoneCall.Missed;
  const duration = startedAt ? Math.floor((Date.parse(endedAt) - Date.parse(startedAt)) / 1000) : 0;
  const user = { _id: from.id, name: from.name, avatar: from.image ?? '' };
  post(world, chat, { from: MessageFrom.Tasker, userId: from.id, user, callData: { status, duration } });
}

/** By nobody when it was not answered. */
export function endCall(world: World, call: KnownCall, by?: string) {
  // The first end counts. A later one changes neither the time nor `endedBy`, and puts no second
  // note into the chat.
  if (call.endedAt) return;
  call.endedAt = world.clock.now().toISOString();
  call.endedBy = by;
  world.clock.forget(`call ${call.id}`);
  tellAll(world, call);
  noteInChat(world, call);
}

export function connectPhone(world: World, phone: Phone) {
  world.phones.add(phone);
  // `isMeant` leaves out calls that go on at another phone of the same owner, so connecting this
  // one does not stop the wait for that one.
  const calls = world.phoneCalls.filter((call) => !call.endedAt && isMeant(call, phone));
  for (const { id } of calls) world.clock.forget(`call ${id} without ${phone.owner}`);
  phone.say({ kind: 'welcome', calls: calls.map(recordOf) });
}

export function losePhone(world: World, phone: Phone) {
  world.phones.delete(phone);
  for (const call of world.phoneCalls) {
    // The phone is deleted first, so `phoneIn` finds only another connection of the same device.
    // If the device is already back on a new socket, the late close of the old one starts no
    // timer.
    if (call.endedAt || call.devices[phone.owner] !== phone.device || phoneIn(world, call, phone.owner)) continue;
    world.clock.after(WAITS_FOR, `call ${call.id} without ${phone.owner}`, () => endCall(world, call, phone.owner));
  }
}

export function hear(world: World, phone: Phone, frame: ToCallService) {
  const { owner, device } = phone;
  if (frame.kind === 'push') {
    // A token that is registered again replaces its old entry, so one phone is not pushed to
    // twice.
    const others = (world.callPushes.get(owner) ?? []).filter(({ token }) => token !== frame.token);
    world.callPushes.set(owner, [...others, { provider: frame.provider, token: frame.token }]);
  } else if (frame.kind === 'forgetPushes') {
    world.callPushes.delete(owner);
    phone.say({ kind: 'pushesForgotten' });
  } else if (frame.kind === 'start') {
    // A phone may repeat its start, for instance after its line broke: it then hears how the call
    // stands, and no second one begins.
    const known = findCall(world, frame.id, owner);
    if (known) tell(known, phone);
    else if (!startCall(world, owner, device, frame.id, frame.to)) phone.say({ kind: 'refused', id: frame.id });
  } else if (frame.kind !== 'hello') {
    const call = findCall(world, frame.id, owner);
    if (!call) return phone.say({ kind: 'refused', id: frame.id });
    if (frame.kind === 'join') joinCall(world, call, owner, device);
    if (frame.kind === 'end' && call.endedAt) tell(call, phone);
    else if (frame.kind === 'end') endCall(world, call, owner);
    // Signals pass only while the call is on and only from the phone that talks; others are
    // dropped without an answer.
    if (frame.kind === 'signal' && isOn(call) && call.devices[owner] === device) {
      const [other = ''] = sidesOf(call).filter((id) => id !== owner);
      phoneIn(world, call, other)?.say(frame);
    }
  }
}
