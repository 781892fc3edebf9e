import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

export { onNextTouch } from './nextTouch';

/** A sound file of the app, or an address. */
export type SoundSource = number | string;

export interface SoundOptions {
  isLooped?: boolean;
  /** Keeps quiet on a silenced iPhone, as what sounds unasked must. All else the customer has asked for. */
  isUnasked?: boolean;
  /** From now on the duration is known. */
  onLoad?: () => void;
  /** Never for a looped one. */
  onEnd?: () => void;
  /** It cannot be loaded, or the browser lets no page sound that nobody has touched yet. */
  onFail?: () => void;
}

export interface Sound {
  /** From where it stands; from the beginning when it has ended. */
  play(): void;
  pause(): void;
  /** In seconds, as all times here. */
  seek(position: number): void;
  setMuted(isMuted: boolean): void;
  getPosition(): number;
  /** 0 until it has loaded. */
  getDuration(): number;
  /** Silences it for good and frees what it holds. */
  close(): void;
}

let isTalking = false;
/** While somebody talks, the phone's way of sounding is the call's. */
export const setTalking = (isNow: boolean): void => {
  isTalking = isNow;
};

function prepare(playsInSilentMode: boolean): void {
  if (Platform.OS !== 'ios' || isTalking) return;
  setAudioModeAsync({
    playsInSilentMode,
    interruptionMode: 'doNotMix',
    allowsRecording: false,
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
  }).catch(() => {});
}

export function openSound(
  source: SoundSource,
  { isLooped = false, isUnasked = false, onLoad, onEnd, onFail }: SoundOptions = {},
): Sound {
  prepare(!isUnasked);
  const player = createAudioPlayer(source);
  if (isLooped) player.loop = true;
  let stage: 'loading' | 'ready' | 'ended' | 'failed' = 'loading';
  const enter = (next: typeof stage, tell?: () => void): void => {
    if (stage === next) return;
    stage = next;
    tell?.();
  };
  const subscription = player.addListener('playbackStatusUpdate', ({ isLoaded, duration, didJustFinish, error }) => {
    if (error) return enter('failed', onFail);
    // Browsers call a sound loaded as soon as somebody wants to hear it.
    if (isLoaded && duration > 0 && stage === 'loading') enter('ready', onLoad);
    if (didJustFinish && !isLooped) enter('ended', onEnd);
  });
  const seek = (position: number): void => {
    if (stage === 'ended') stage = 'ready';
    player.seekTo(position).catch(() => {});
  };
  return {
    play() {
      if (stage === 'ended') seek(0);
      player.play();
    },
    pause: () => player.pause(),
    seek,
    setMuted(isMuted) {
      player.muted = isMuted;
    },
    getPosition: () => player.currentTime,
    getDuration: () => player.duration,
    close() {
      subscription.remove();
      // Only a pause gives the phone's sound back to other apps, such as a music player. During a call, it stays the call's.
      if (!isTalking) player.pause();
      player.remove();
    },
  };
}

/** A short sound, once. What it answers with silences it before its end. */
export function playOnce(source: SoundSource): () => void {
  const close = () => sound.close();
  const sound = openSound(source, { onEnd: close, onFail: close });
  sound.play();
  return close;
}
