/*
 * Shows a film with `expo-video`: the player does the playing, the view shows it and goes full
 * screen, and the handle passes its calls to one or the other.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoProps } from './types';

export type { VideoHandle, VideoProps } from './types';

const setMuted = (player: VideoPlayer, isMuted: boolean): void => {
  player.muted = isMuted;
};

/** A film, as large as the box around it. It sounds also when the phone is silenced. */
export function Video({
  ref,
  url,
  label,
  fit = 'contain',
  hasControls = true,
  isMuted = false,
  playsAtOnce,
  onReady,
  onEnd,
  onFail,
  onFullScreenClose,
}: VideoProps) {
  const view = useRef<VideoView>(null);
  // The setup runs once for each player, and a new `url` makes a new player. A later change of
  // `playsAtOnce` alone starts nothing.
  const player = useVideoPlayer(url, (made) => playsAtOnce && made.play());
  // Depends on the player too, as a new one knows nothing of the old one's muting.
  useEffect(() => setMuted(player, isMuted), [player, isMuted]);
  useEventListener(player, 'statusChange', ({ status }) => status === 'error' && onFail?.());
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useImperativeHandle(ref, () => ({
    play: () => player.play(),
    pause: () => player.pause(),
    replay: () => player.replay(),
    // Does nothing while no view is mounted.
    openFullScreen: () => void view.current?.enterFullscreen(),
  }));
  return (
    <VideoView
      ref={view}
      player={player}
      accessibilityLabel={label}
      contentFit={fit}
      nativeControls={hasControls}
      onFirstFrameRender={onReady}
      onFullscreenExit={onFullScreenClose}
      style={StyleSheet.absoluteFill}
    />
  );
}
