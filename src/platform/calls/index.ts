import { useSyncExternalStore } from 'react';
import { buildKey } from '../keys';
import { connect } from './client';
import { callSound, hasVoice } from './sound';
import type { Call, CallClient, CallOptions } from './types';

export type { Call, CallClient, CallOptions, CallState } from './types';
export const { ring, setLoud, stayOn } = callSound;

let open: { token: string; client: CallClient } | undefined;

/** The customer's line to the call service, one for all who ask with the same token. None in a build without the service. */
export function openCalls(options: CallOptions): CallClient | null {
  if (!buildKey('CALLS_URL') || !hasVoice()) return null;
  if (open?.token === options.token) return open.client;
  open?.client.close();
  const client = connect(options, () => {
    if (open?.client === client) open = undefined;
  });
  open = { token: options.token, client };
  return client;
}

const NO_CALLS: readonly Call[] = [];
const none = { subscribe: () => () => {}, getCalls: () => NO_CALLS };

/** The calls of the client as they change. */
export function useCalls(client: CallClient | null): readonly Call[] {
  const { subscribe, getCalls } = client ?? none;
  return useSyncExternalStore(subscribe, getCalls);
}
