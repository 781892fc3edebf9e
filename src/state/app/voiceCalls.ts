import { Keyboard } from 'react-native';
import { updateVoiceCallTokenV2 } from '@/api/voiceCalls';
import { tell } from '@/lib/dialogs/dialogs';
import { buildKey } from '@/platform/keys';
import { setVoiceCallTokenV2, withLoading } from '@/state/app/app';
import { type AppThunk, store } from '@/state/store';
import { sameCustomer } from './customer';

export interface CallRequest {
  aliasTo: { _id: string; name: string; avatar?: string };
  /** Where the call is noted once it is over. */
  chatId?: string;
  taskId?: string;
}

/** What the part that shows calls offers. It loads after the start, for customers with a call token. */
export interface CallHolder {
  makeCall(request: CallRequest): Promise<void>;
  /** Shows a call, over everything else, as soon as it is known. */
  openCall(callId: string): void;
  forgetPushes(): Promise<void>;
}

/** How long somebody who wants to call waits for the code and the token. */
const PATIENCE = 8_000;
/** No call rings longer. */
const RINGS_FOR = 30_000;

let holder: CallHolder | null = null;
const waiting = new Set<(holder: CallHolder) => void>();

export function setCallHolder(next: CallHolder | null): void {
  holder = next;
  if (next) for (const go of waiting) go(next);
}

const waitForHolder = (patience: number): Promise<CallHolder | null> =>
  new Promise((resolve) => {
    if (holder) return resolve(holder);
    const end = (found: CallHolder | null): void => {
      clearTimeout(timer);
      waiting.delete(end);
      resolve(found);
    };
    const timer = setTimeout(end, patience, null);
    waiting.add(end);
  });

const hasToken = (): boolean => Boolean(store.getState().app.user?.voiceCallTokenV2?.token);

/** Fetches what the customer is known by at the call service. */
export const getCallToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSame = sameCustomer();
  const result = await updateVoiceCallTokenV2();
  if (result.isSuccess && result.data && isSame()) dispatch(setVoiceCallTokenV2(result.data));
};

const HOUR = 3_600_000;
let renewedAt = 0;

/** The call service no longer takes the token: it ends some day. Another one, unless the last was refused as well. */
export const renewCallToken = (): AppThunk<void> => (dispatch) => {
  dispatch(setVoiceCallTokenV2(''));
  if (Date.now() - renewedAt < HOUR) return;
  renewedAt = Date.now();
  void dispatch(getCallToken());
};

async function reachHolder(): Promise<CallHolder | null> {
  if (!buildKey('CALLS_URL')) return null;
  if (!hasToken()) await store.dispatch(getCallToken());
  return hasToken() ? waitForHolder(PATIENCE) : null;
}

export const VoiceCallHelpers = {
  /** Rings at a tasker, or says that it can't be done. */
  async call(request: CallRequest): Promise<void> {
    Keyboard.dismiss();
    const found = holder ?? (await withLoading(reachHolder));
    await (found ? found.makeCall(request) : tell('VOICE_CALL.NOT_POSSIBLE'));
  },
  /** A call whose notification was opened. The app may only just have started. */
  async openCall(callId: string): Promise<void> {
    (await waitForHolder(RINGS_FOR))?.openCall(callId);
  },
  /** No phone of the customer rings any more. */
  async onPushLogout(): Promise<void> {
    await holder?.forgetPushes();
  },
};
