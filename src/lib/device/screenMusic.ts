import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { onNextTouch, openSound, playOnce, type Sound, type SoundSource } from '@/platform/sound';
import { useIsForeground } from './foreground';

export interface ScreenMusic {
  /** A short sound in the music's place, which stays silent until `restart` or until the screen shows again. */
  playInstead: (source: SoundSource) => void;
  /** The music again, from its beginning. */
  restart: () => void;
}

/**
 * The music of a screen. It plays, looped, while the screen shows and `isOn`, pauses with the app and begins anew after
 * everything else. Where the browser wants a touch first, it begins with that. With `goesOn` it also plays beneath the
 * screens that open from there.
 */
export function useScreenMusic(source: SoundSource | undefined, isOn: boolean, goesOn = false): ScreenMusic {
  const isFocused = useIsFocused() || goesOn;
  const isForeground = useIsForeground();
  const [round, setRound] = useState(0);
  const [isReplaced, setReplaced] = useState(false);
  if (isReplaced && !isFocused) setReplaced(false);

  const music = useRef<Sound>(null);
  const isHeard = isOn && isFocused && !isReplaced;
  useEffect(() => {
    if (!isHeard || source === undefined) return undefined;
    let forget = (): void => {};
    const onFail = () => {
      forget = onNextTouch(() => opened.play());
    };
    const opened = openSound(source, { isLooped: true, onFail });
    music.current = opened;
    return () => {
      forget();
      music.current = null;
      opened.close();
    };
  }, [source, isHeard, round]);
  useEffect(() => {
    if (isForeground) music.current?.play();
    else music.current?.pause();
  }, [isForeground, source, isHeard, round]);

  const silence = useRef(() => {});
  return useMemo(
    () => ({
      playInstead: (sound) => {
        silence.current();
        setReplaced(true);
        if (isOn) silence.current = playOnce(sound);
      },
      restart: () => {
        silence.current();
        setReplaced(false);
        setRound((before) => before + 1);
      },
    }),
    [isOn],
  );
}
