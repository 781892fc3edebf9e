/*
 * Turns the state of a call, and whether the phone is online, into what the customer reads, and
 * writes the length of a call. callingStateOf picks one state, leaving finished calls to END_OF,
 * and statusText finds the text key for it. The functions keep no state and depend on their
 * arguments alone.
 */
import type { TextKey } from '@/lib/translations';
import type { Call } from '@/platform/calls';

/** How a call stands for the customer. */
export type CallingStateCustom =
  | 'CONNECTING'
  | 'RINGING'
  | 'JOINED'
  | 'OFFLINE'
  | 'RECONNECTING'
  | 'RECONNECTING_FAILED'
  /** It was on and is over. */
  | 'LEFT'
  | 'REJECT'
  /** The customer gave up before anybody answered. */
  | 'CANCEL'
  | 'RINGING_TIMEOUT';

/**
 * A failed reconnection is an end too; nobody should wait for such a call to come back.
 */
export const isOver = ({ state }: Call): boolean => state === 'left' || state === 'reconnectionFailed';

const END_OF = ({ isCreatedByMe, startedAt, endedBy, to, createdBy }: Call): CallingStateCustom => {
  // Who ended it matters only for an outgoing call that never started. There, without an endedBy
  // that matches either side, it counts as RINGING_TIMEOUT.
  if (!isCreatedByMe || startedAt) return 'LEFT';
  return endedBy === to.id ? 'REJECT' : endedBy === createdBy.id ? 'CANCEL' : 'RINGING_TIMEOUT';
};

export function callingStateOf(call: Call, isOnline: boolean): CallingStateCustom {
  // Both ends are decided without asking for the network, so a finished call keeps its ending when
  // the phone goes offline.
  switch (call.state) {
    case 'left':
      return END_OF(call);
    case 'reconnectionFailed':
      return 'RECONNECTING_FAILED';
    case 'ringing':
      // It can still be answered or refused once the network is back.
      return isOnline || !call.isCreatedByMe ? 'RINGING' : 'OFFLINE';
    case 'joining':
      return isOnline ? 'CONNECTING' : 'OFFLINE';
    case 'joined':
      return isOnline ? 'JOINED' : 'OFFLINE';
    case 'reconnecting':
      return isOnline ? 'RECONNECTING' : 'OFFLINE';
  }
}

const TEXTS: Record<Exclude<CallingStateCustom, 'JOINED'>, TextKey> = {
  CONNECTING: 'VOICE_CALL.STATUS_CONNECTING',
  RINGING: 'VOICE_CALL.STATUS_RINGING',
  OFFLINE: 'VOICE_CALL.STATUS_OFFLINE',
  RECONNECTING: 'VOICE_CALL.STATUS_RECONNECTING',
  RECONNECTING_FAILED: 'VOICE_CALL.STATUS_RECONNECTING_FAILED',
  LEFT: 'VOICE_CALL.STATUS_END',
  REJECT: 'VOICE_CALL.STATUS_REJECT',
  CANCEL: 'VOICE_CALL.STATUS_END',
  RINGING_TIMEOUT: 'VOICE_CALL.STATUS_RINGING_TIMEOUT',
};

/** While both talk, the time says enough. */
export function statusText(state: CallingStateCustom, isOutgoing: boolean): TextKey | undefined {
  if (state === 'JOINED') return undefined;
  return state === 'RINGING' && !isOutgoing ? 'VOICE_CALL.STATUS_INCOMING' : TEXTS[state];
}

const two = (value: number): string => String(value).padStart(2, '0');

/** 02:47, or 1:02:47. */
export function timeText(seconds: number): string {
  // Takes whole seconds. 3767 gives 1 hour and a rest of 167, which is 2 minutes and 47 seconds;
  // hours aren't padded and are left out at 0.
  const [hours, rest] = [Math.floor(seconds / 3600), seconds % 3600];
  return `${hours ? `${hours}:` : ''}${two(Math.floor(rest / 60))}:${two(rest % 60)}`;
}
