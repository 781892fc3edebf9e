import { requireOptionalNativeModule } from 'expo';
import { NativeModules, Platform } from 'react-native';
import InCallManager from 'react-native-incall-manager';
import { openSound, setTalking } from '../sound';
import type { CallSound } from './types';

/** Builds without the kit's native half have no calls; merely loading the kit would stop the app there. */
export function hasVoice(): boolean {
  if (!NativeModules.WebRTCModule) return false;
  // RTCPeerConnection and the microphone, under the names that browsers have for them.
  if (!('RTCPeerConnection' in globalThis))
    (require('react-native-webrtc') as typeof import('react-native-webrtc')).registerGlobals();
  return true;
}

/** Of `modules/call-service`, on Android alone. iOS goes by what the app declares. */
const service = requireOptionalNativeModule<{ start(title: string): boolean; stop(): boolean }>('CallService');

/**
 * Android generates the tones of a call and has a ringtone of the customer's. iPhones give apps neither: there, the kit plays
 * `incallmanager_ringback.mp3`, `…_busytone.mp3` and `…_ringtone.mp3` of the app's bundle.
 */
const [TONE, RINGTONE] = Platform.OS === 'ios' ? ['_BUNDLE_', '_BUNDLE_'] : ['_DTMF_', '_DEFAULT_'];
const RINGS_FOR = 30;

export const callSound: CallSound = {
  ring(file) {
    if (file === undefined) {
      InCallManager.startRingtone(RINGTONE, 0, 'default', RINGS_FOR);
      return () => InCallManager.stopRingtone();
    }
    const sound = openSound(file, { isLooped: true, isUnasked: true });
    sound.play();
    return () => sound.close();
  },
  stayOn(title) {
    try {
      service?.start(title);
    } catch {
      // Not in front any more: the system decides how long the call goes on.
    }
    return () => void service?.stop();
  },
  setLoud: (isLoud) => InCallManager.setForceSpeakerphoneOn(isLoud),
  ringBack() {
    setTalking(true);
    InCallManager.start({ media: 'audio', ringback: TONE });
  },
  talk() {
    setTalking(true);
    InCallManager.stopRingback();
    // The earpiece, and a dark screen while it is held to the ear.
    InCallManager.start({ media: 'audio' });
  },
  play: () => {}, // By itself.
  end() {
    setTalking(false);
    InCallManager.stop({ busytone: TONE });
  },
};
