import { requireOptionalNativeModule } from 'expo';
import { NativeModules, PermissionsAndroid, Platform } from 'react-native';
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

/** The phone's own, which sound where the voice will. */
const TONE = '_DTMF_';
const RINGS_FOR = 30;

/** Newer Androids keep headsets from apps that have not asked. The call goes on either way. */
const askForHeadsets = (): void => {
  if (Platform.OS !== 'android' || Number(Platform.Version) < 31) return;
  PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT).catch(() => {});
};

export const callSound: CallSound = {
  ring(file) {
    if (file === undefined) {
      InCallManager.startRingtone('_DEFAULT_', 0, 'default', RINGS_FOR);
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
    askForHeadsets();
  },
  play: () => {}, // By itself.
  end() {
    setTalking(false);
    InCallManager.stop({ busytone: TONE });
  },
};
