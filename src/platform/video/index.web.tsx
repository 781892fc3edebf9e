/*
 * Shows a film with the browser's own video element, which the handle steers and whose events feed
 * the callbacks. While it is not mounted, the handle's calls do nothing.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { VideoProps } from './types';

export type { VideoHandle, VideoProps } from './types';

/** A film, as large as the box around it. */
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
  const element = useRef<HTMLVideoElement>(null);
  // A film that fails to play says so by its own event.
  const play = () => void element.current?.play().catch(() => {});
  useImperativeHandle(ref, () => ({
    play,
    pause: () => element.current?.pause(),
    replay() {
      // Going back does not start a film that is paused, so `play` follows.
      if (element.current) element.current.currentTime = 0;
      play();
    },
    openFullScreen: () => void element.current?.requestFullscreen().catch(() => {}),
  }));

  // The event comes on entering and on leaving; only without a full-screen element was it a
  // leaving. As an effect event it sees the latest callback, though the listener is added just
  // once.
  const changed = useEffectEvent(() => !document.fullscreenElement && onFullScreenClose?.());
  useEffect(() => {
    const film = element.current;
    film?.addEventListener('fullscreenchange', changed);
    return () => film?.removeEventListener('fullscreenchange', changed);
  }, []);

  return (
    <video
      ref={element}
      src={url}
      aria-label={label}
      controls={hasControls}
      muted={isMuted}
      autoPlay={playsAtOnce}
      playsInline
      onLoadedData={onReady}
      onEnded={onEnd}
      onError={onFail}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit }}
    />
  );
}
