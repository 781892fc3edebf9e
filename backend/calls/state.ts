import type { FromCallService, PhoneCall } from '../../src/lib/records/calls.ts';

/** A phone that listens to the call service. */
export interface Phone {
  owner: string;
  device: string;
  say: (frame: FromCallService) => void;
}

export interface KnownCall extends PhoneCall {
  /** On which phone each of the two talks, by their ids. */
  devices: Record<string, string>;
}

export interface PhoneCallState {
  phoneCalls: KnownCall[];
  /** Where the phones of each person get their push messages. */
  callPushes: Map<string, { provider: string; token: string }[]>;
}

export const firstPhoneCallState = (): PhoneCallState => ({ phoneCalls: [], callPushes: new Map() });
