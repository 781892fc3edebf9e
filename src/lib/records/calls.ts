import { z } from 'zod';

/**
 * How the apps of customers and taskers talk to the call service: over a websocket, one record of JSON in each frame. The
 * sound itself goes from phone to phone by WebRTC, or over a relay; the service only brings the two together.
 *
 *   caller               service               phones of the other person
 *   hello ─────────────▶         ◀──────────── hello
 *         ◀───────── welcome   welcome ──────▶
 *   start ─────────────▶ call ───────────────▶ they ring
 *         ◀──────────── call     ◀──────────── join
 *         ◀───────── connect   connect ──────▶ (to the phones that still ring: call, `isElsewhere`)
 *   signal ◀─────────────────────────────────▶ signal
 *   end ───────────────▶ call ───────────────▶
 *
 * - Nobody has answered after 30 seconds: the call ends by itself.
 * - A phone whose line broke comes back with the same `device` and says `join` again. It may also do so when only the sound
 *   has gone. Both phones then get a new `connect`, with fresh relays, and find a new way to each other. One that stays
 *   away for 30 seconds has hung up.
 * - Phones that have left their address for push messages get one with `callId` in its data, whether they listen or not.
 */

/** Customers and taskers go by the ids that they have everywhere. */
export const callPersonSchema = z.object({ id: z.string(), name: z.string(), image: z.string().optional() });
export type CallPerson = z.infer<typeof callPersonSchema>;

export interface PhoneCall {
  id: string;
  from: CallPerson;
  to: CallPerson;
  /** Dates; absent until then. */
  startedAt?: string;
  endedAt?: string;
  /** Who refused or hung up; nobody when the call was not answered. */
  endedBy?: string;
}

/** A way around networks that let no call through. Name and password are good for some hours. */
export interface Relay {
  urls: string[];
  username: string;
  credential: string;
}

/**
 * What the two phones tell each other through the service. Who was called says `ready` at each `connect`, and the caller
 * answers with an offer: so two offers never cross. `round` says which offer an answer belongs to.
 */
export const callSignalSchema = z.discriminatedUnion('kind', [
  z.object({ kind: z.literal('ready') }),
  z.object({ kind: z.enum(['offer', 'answer']), round: z.number(), sdp: z.string() }),
  z.object({
    kind: z.literal('candidate'),
    candidate: z.object({
      candidate: z.string(),
      sdpMid: z.string().nullish(),
      sdpMLineIndex: z.number().nullish(),
      usernameFragment: z.string().nullish(),
    }),
  }),
]);
export type CallSignal = z.infer<typeof callSignalSchema>;

/** From a phone to the service. */
export const toCallServiceSchema = z.discriminatedUnion('kind', [
  /** First of all, with the token of `update-voice-call-token-v2`. `device` stays the same as long as the app runs. */
  z.object({ kind: z.literal('hello'), token: z.string(), device: z.string() }),
  /** Where this phone gets its push messages. */
  z.object({ kind: z.literal('push'), provider: z.string(), token: z.string() }),
  /** Calls of this person ring on no phone by push any more, until one leaves its address again. */
  z.object({ kind: z.literal('forgetPushes') }),
  /** The phone makes the id up: sent twice, it is still one call. */
  z.object({ kind: z.literal('start'), id: z.string(), to: z.string() }),
  z.object({ kind: z.literal('join'), id: z.string() }),
  /** Refuses it or hangs up. Of one that is over, the service tells how it ended: the app may have been closed meanwhile. */
  z.object({ kind: z.literal('end'), id: z.string() }),
  z.object({ kind: z.literal('signal'), id: z.string(), signal: callSignalSchema }),
]);
export type ToCallService = z.infer<typeof toCallServiceSchema>;

export type FromCallService =
  /** The token is not good, or no longer: the app asks the backend for another one. The service closes the line. */
  | { kind: 'denied' }
  /** The answer to `hello`: every call that rings for this person, or goes on here. Any other that the phone knows is over. */
  | { kind: 'welcome'; calls: PhoneCall[] }
  /** A call is new or stands otherwise. `isElsewhere`: another phone of this person has answered it. */
  | { kind: 'call'; call: PhoneCall; isElsewhere?: boolean }
  /** Both are there and look for a way to each other. */
  | { kind: 'connect'; id: string; relays: Relay[] }
  | { kind: 'signal'; id: string; signal: CallSignal }
  /** There is no such call, or nobody whom this person may call. */
  | { kind: 'refused'; id: string }
  | { kind: 'pushesForgotten' };
