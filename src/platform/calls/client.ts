/*
 * Keeps the customer's calls in step with the call service over one socket and hands them out as a
 * list. What the customer does becomes a wish on an entry, which is sent at once and again by
 * `welcome` until the service's record of the call confirms it. Frames come in through `hear`,
 * which updates the entries, opens or renews the voice line and passes signals to it. `publish`
 * turns the entries into a new list and tells the listeners. A call that is over stays until `add`
 * brings the next one, or longer while its end is unconfirmed.
 */
import { Platform } from 'react-native';
import type { CallPerson, FromCallService, PhoneCall, Relay, ToCallService } from '@/lib/records/calls.ts';
import { buildKey } from '../keys';
import { push } from '../push';
import { randomId } from '../random/id';
import { openSocket } from '../socket';
import { type Line, openLine } from './line';
import { callSound } from './sound';
import type { Call, CallClient, CallOptions, CallState } from './types';

/** The service ends a call that nobody answers sooner; this is for phones that do not hear of it. */
const RINGS_FOR = 35_000;
/** How long a new way is looked for, and how often. */
const MENDS_FOR = 30_000;
const TRIES_EVERY = 5_000;

type Wish = 'start' | 'join' | 'end';
/**
 * Tells from the service's record whether a wish has come true. Any record at all proves that a
 * start was heard, while a join needs `startedAt` and an end needs `endedAt`.
 */
const IS_DONE: Record<Wish, (call: PhoneCall) => boolean> = {
  start: () => true,
  join: ({ startedAt }) => startedAt !== undefined,
  end: ({ endedAt }) => endedAt !== undefined,
};

interface Entry {
  call: PhoneCall;
  /** This phone calls, or has answered. */
  isHere: boolean;
  /** What the service has not confirmed yet. */
  wish?: Wish;
  line?: Line;
  isMuted: boolean;
  /** Since when the sound has been gone. */
  brokenAt?: number;
  timer?: ReturnType<typeof setTimeout>;
  over?: 'left' | 'reconnectionFailed';
}

/**
 * The order of the checks decides. An outgoing call is 'joining' until its start is confirmed,
 * then 'ringing', and 'joined' once `startedAt` is there. An incoming one rings first and is
 * 'joining' between the answer and its confirmation.
 */
function stateOf({ call, isHere, wish, brokenAt, over }: Entry): CallState {
  if (over) return over;
  if (!call.startedAt) return wish ? 'joining' : 'ringing';
  if (!isHere || wish) return 'joining';
  return brokenAt === undefined ? 'joined' : 'reconnecting';
}

const dateOf = (text?: string): Date | undefined => (text ? new Date(text) : undefined);

/** `onClose` runs when the client has closed, also by itself because its token is not good. */
export function connect({ user, token, tones, onDenied }: CallOptions, onClose: () => void): CallClient {
  const entries = new Map<string, Entry>();
  const listeners = new Set<() => void>();
  const device = randomId();
  // Replaced by `publish` and not changed in place: `useSyncExternalStore` compares snapshots by
  // identity, so a new array from each `getCalls` would render without end.
  let calls: readonly Call[] = [];
  /** Who asks for calls of an earlier run. */
  const recalls = new Map<string, (call: PhoneCall | null) => void>();
  let pushesForgotten = (): void => {};
  /** When the service was last heard, and last asked. */
  let [heardAt, askedAt] = [0, 0];

  const publish = (): void => {
    calls = [...entries.values()].reverse().map((entry) => ({
      id: entry.call.id,
      state: stateOf(entry),
      isCreatedByMe: entry.call.from.id === user.id,
      createdBy: entry.call.from,
      to: entry.call.to,
      startedAt: dateOf(entry.call.startedAt),
      endedAt: dateOf(entry.call.endedAt),
      endedBy: entry.call.endedBy,
    }));
    for (const listener of listeners) listener();
  };
  const say = (frame: ToCallService): boolean => socket.send(frame);

  /** Said again after each break of the line, until the service has confirmed it. */
  const speak = ({ call: { id, to }, wish }: Entry): void => {
    if (wish === 'start') say({ kind: 'start', id, to: to.id });
    else if (wish) say({ kind: wish, id });
  };

  const finish = (entry: Entry, over: Entry['over'] = 'left'): void => {
    if (entry.over) return;
    entry.over = over;
    // An unconfirmed end outlives the call so that `welcome` can say it again. Another wish has no
    // use now and would keep `add` from deleting the entry.
    if (entry.wish !== 'end') entry.wish = undefined;
    clearTimeout(entry.timer);
    entry.line?.close();
    if (entry.isHere) callSound.end(tones.busy);
    publish();
  };
  const endNow = (entry: Entry, over?: Entry['over']): void => {
    if (entry.over) return;
    entry.call = { ...entry.call, endedAt: new Date().toISOString(), endedBy: user.id };
    entry.wish = 'end';
    speak(entry);
    finish(entry, over);
  };

  /** Asks for a new way until there is one, or none can be hoped for. */
  const mend = (entry: Entry): void => {
    clearTimeout(entry.timer);
    if (entry.over || entry.brokenAt === undefined) return;
    if (Date.now() - entry.brokenAt > MENDS_FOR) return endNow(entry, 'reconnectionFailed');
    // Nothing has come in since the last request, so the socket counts as dead. Asked at 10 s and
    // last heard at 9 s, the next try reopens it; heard at 11 s, it just asks again.
    const isDead = askedAt > heardAt;
    askedAt = Date.now();
    if (isDead || !say({ kind: 'join', id: entry.call.id })) socket.reopen();
    entry.timer = setTimeout(() => mend(entry), TRIES_EVERY);
  };
  const openVoice = (entry: Entry, relays: readonly Relay[]): void => {
    const { id, from } = entry.call;
    callSound.talk();
    entry.line = openLine({
      isCaller: from.id === user.id,
      relays,
      send: (signal) => void say({ kind: 'signal', id, signal }),
      play: callSound.play,
      onChange(state) {
        if (state === 'withoutMicrophone') return endNow(entry);
        if (entry.over) return;
        // Keeps the first moment of a break. If the line breaks at 0 s and reports it again at 12
        // s, the call is still given up about 30 s after the start, not 42.
        entry.brokenAt = state === 'connected' ? undefined : (entry.brokenAt ?? Date.now());
        mend(entry);
        publish();
      },
    });
    // The customer may have muted before there was a line to tell.
    if (entry.isMuted) entry.line.mute(true);
  };

  const takeCall = (call: PhoneCall, isElsewhere = false): void => {
    let entry = entries.get(call.id);
    if (!entry) {
      if (call.endedAt || isElsewhere) return;
      entry = add({ call, isHere: false, isMuted: false });
    }
    // Comes before the check for `over`: the confirmation of an end reaches an entry that is
    // already over, and without it the entry could not be deleted.
    if (entry.wish && IS_DONE[entry.wish](call)) entry.wish = undefined;
    if (entry.over) return;
    entry.call = call;
    if (call.startedAt) clearTimeout(entry.timer);
    if (call.endedAt || isElsewhere) finish(entry);
    else publish();
  };
  const add = (entry: Entry): Entry => {
    for (const [id, { over, wish }] of entries) if (over && !wish) entries.delete(id);
    entries.set(entry.call.id, entry);
    // Nobody has heard of a call that the service does not know.
    entry.timer = setTimeout(() => finish(entry, entry.wish === 'start' ? 'reconnectionFailed' : 'left'), RINGS_FOR);
    return entry;
  };
  const welcome = (known: readonly PhoneCall[]): void => {
    // The records go first, so that wishes they confirm are not said again below. A call missing
    // from them is over, unless its start is still unconfirmed: the service may not have heard of
    // it yet.
    for (const call of known) takeCall(call);
    for (const entry of entries.values()) {
      const isKnown = known.some(({ id }) => id === entry.call.id);
      if (!isKnown && entry.wish !== 'start') finish(entry);
      speak(entry);
      // The call may have been answered meanwhile, or the other phone has looked for a new way.
      if (entry.isHere && entry.call.startedAt && !entry.over) say({ kind: 'join', id: entry.call.id });
    }
    for (const id of recalls.keys()) say({ kind: 'end', id });
  };
  const answerRecall = (id: string, call: PhoneCall | null): void => {
    recalls.get(id)?.(call);
    recalls.delete(id);
  };

  const hear = (frame: FromCallService): void => {
    heardAt = Date.now();
    if (frame.kind === 'welcome') return welcome(frame.calls);
    if (frame.kind === 'denied') {
      client.close();
      return onDenied?.();
    }
    if (frame.kind === 'pushesForgotten') return pushesForgotten();
    if (frame.kind === 'call') {
      // A recalled call of an earlier run has no entry here, so `takeCall` would drop its ended
      // record; whoever asked has to get it first.
      if (frame.call.endedAt) answerRecall(frame.call.id, frame.call);
      return takeCall(frame.call, frame.isElsewhere);
    }
    if (frame.kind === 'refused') answerRecall(frame.id, null);
    const entry = entries.get(frame.id);
    if (!entry) return;
    if (frame.kind === 'refused') {
      entry.wish = undefined;
      finish(entry);
    } else if (!entry.over && entry.isHere) {
      if (frame.kind === 'signal') entry.line?.receive(frame.signal);
      else if (entry.line) entry.line.renew(frame.relays);
      else openVoice(entry, frame.relays);
    }
  };

  const socket = openSocket({
    // Turns `http:` into `ws:` and, as only the first four letters are replaced, `https:` into
    // `wss:`.
    address: async () => buildKey('CALLS_URL').replace(/^http/, 'ws'),
    isNeededAsleep: () => [...entries.values()].some(({ isHere, over }) => isHere && !over),
    onMessage: (frame) => hear(frame as FromCallService),
    onOpen() {
      say({ kind: 'hello', token, device });
      push.getTokens().then(
        ({ fcm, apn }) => {
          const provider = buildKey(Platform.OS === 'ios' ? 'PUSH_PROVIDER_NAME_IOS' : 'PUSH_PROVIDER_NAME_ANDROID');
          const address = fcm ?? apn;
          if (address) say({ kind: 'push', provider, token: address });
        },
        () => {},
      );
    },
  });

  const client: CallClient = {
    getCalls: () => calls,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    start(to: CallPerson) {
      // The id is made here, not by the service, so a start that is said again names the same
      // call.
      const entry = add({ call: { id: randomId(), from: user, to }, isHere: true, wish: 'start', isMuted: false });
      callSound.ringBack(tones.ringback);
      speak(entry);
      publish();
      return entry.call.id;
    },
    join(id) {
      const entry = entries.get(id);
      if (!entry || entry.over || entry.isHere) return;
      entry.isHere = true;
      entry.wish = 'join';
      speak(entry);
      publish();
    },
    end(id) {
      const entry = entries.get(id);
      if (entry) endNow(entry);
    },
    leave(id) {
      const entry = entries.get(id);
      if (!entry) return;
      if (entry.isHere) endNow(entry);
      else finish(entry);
    },
    setMuted(id, isMuted) {
      const entry = entries.get(id);
      if (!entry) return;
      entry.isMuted = isMuted;
      entry.line?.mute(isMuted);
    },
    recall: (id) =>
      new Promise((resolve) => {
        recalls.set(id, resolve);
        say({ kind: 'end', id });
      }),
    forgetPushes: () =>
      new Promise((resolve) => {
        pushesForgotten = resolve;
        if (!say({ kind: 'forgetPushes' })) resolve();
        // Whichever comes first settles it: the service's answer, a frame that could not be sent,
        // or these two seconds. Later calls of `resolve` do nothing.
        setTimeout(resolve, 2_000);
      }),
    close() {
      // Ends are said while the socket is still open. A call that merely rings here is not ended
      // for the others.
      for (const entry of entries.values()) if (entry.isHere) endNow(entry);
      socket.close();
      onClose();
    },
  };
  return client;
}
