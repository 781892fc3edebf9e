/*
 * Offers two ways to update the voice call token. The second goes through `whereExtras`, sends the
 * user's id and has the token itself as its answer.
 */
import { countryFamily, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import { getUserIdGlobal } from '@/lib/globals';

export const { updateVoiceCallToken } = countryFamily(PATHS.userAsker, {
  updateVoiceCallToken: operation<[], unknown>('update-voice-call-token'),
});

export const { updateVoiceCallTokenV2 } = countryFamily(whereExtras(PATHS.userAsker), {
  /** The token that `openCalls` needs. */
  updateVoiceCallTokenV2: operation<[], string>('update-voice-call-token-v2', {
    body: () => ({ userId: getUserIdGlobal() }),
  }),
});
