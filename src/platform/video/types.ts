import type { Ref } from 'react';

export interface VideoHandle {
  play(): void;
  pause(): void;
  /** From the beginning. */
  replay(): void;
  /** The player of the system, over everything else. */
  openFullScreen(): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  url: string;
  label: string;
  /** Fills its box and is cropped, or fits into it. */
  fit?: 'cover' | 'contain';
  /** The system's own. */
  hasControls?: boolean;
  isMuted?: boolean;
  /** Otherwise it waits with its first picture. */
  playsAtOnce?: boolean;
  /** Its first picture shows. */
  onReady?: () => void;
  onEnd?: () => void;
  /** The file is missing, damaged or of a kind that the device does not know. */
  onFail?: () => void;
  onFullScreenClose?: () => void;
}
