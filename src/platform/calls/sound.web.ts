/*
 * Plays a call's sounds in the browser: a looped ringback until `talk` or `end` hushes it, the
 * other voice through one shared audio element, and a busy tone last.
 */
import { openSound, type Sound } from '../sound';
import type { CallSound } from './types';

const voice = new Audio();
let ringback: Sound | undefined;

const ring = (file?: number): (() => void) => {
  if (file === undefined) return () => {};
  const sound = openSound(file, { isLooped: true });
  sound.play();
  return () => sound.close();
};
const hush = (): void => {
  ringback?.close();
  ringback = undefined;
};

export const hasVoice = (): boolean => true;

export const callSound: CallSound = {
  ring,
  stayOn: () => () => {},
  setLoud: () => {},
  ringBack(file) {
    hush();
    ringback = openSound(file, { isLooped: true });
    ringback.play();
  },
  talk: hush,
  play(stream) {
    voice.srcObject = stream;
    // A browser may refuse to play before the customer has touched the page.
    void voice.play().catch(() => {});
  },
  end(file) {
    hush();
    voice.srcObject = null;
    // Nobody else holds this sound, so it closes itself.
    const busy = openSound(file, { onEnd: () => busy.close(), onFail: () => busy.close() });
    busy.play();
  },
};
