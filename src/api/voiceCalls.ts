import { countryFamily, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import type { Params } from '@/lib/backend/http';
import { getUserIdGlobal } from '@/lib/globals';

export const { updateVoiceCallToken, setVoiceCallHistory } = countryFamily(PATHS.userAsker, {
  updateVoiceCallToken: operation<[], unknown>('update-voice-call-token'),
  setVoiceCallHistory: operation<[taskId: string, data: unknown], unknown>('set-voice-call-history', {
    body: (taskId, data) => ({ taskId, data }),
  }),
});

export const { updateVoiceCallTokenV2 } = countryFamily(whereExtras(PATHS.userAsker), {
  /** The token that `openCalls` needs. */
  updateVoiceCallTokenV2: operation<[], string>('update-voice-call-token-v2', {
    body: () => ({ userId: getUserIdGlobal() }),
  }),
});

export const { sendPushNotification } = countryFamily(PATHS.pushNotification, {
  sendPushNotification: operation<[Params], unknown>('send'),
});
