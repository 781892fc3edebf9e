import { callToken } from '../calls/keys.ts';
import { family, operation } from '../operations.ts';

export const voiceCalls = family('user-asker', {
  /** Of the service before this one: apps only look whether there is a token. */
  'update-voice-call-token': operation({
    answer({ customer: { user } }) {
      user.voiceCallToken ??= 'retired';
    },
  }),
  'update-voice-call-token-v2': operation({
    only: ['VN', 'TH', 'ID'],
    answer({ customer: { user } }) {
      user.voiceCallTokenV2 = { status: 'ACTIVE', token: callToken(user._id) };
      return user.voiceCallTokenV2.token;
    },
  }),
});
