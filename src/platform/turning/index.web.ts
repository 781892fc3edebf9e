import { useRef } from 'react';
import type { View } from 'react-native';
import type { Turn } from './types';

/** The browser turns it beside the page's own work, so that a slow machine shows every frame. */
export function useTurning() {
  const ref = useRef<React.ComponentRef<typeof View>>(null);
  const motion = useRef<Animation>(null);
  return {
    view: { ref },
    /** Resolves when it stands; never, when it was stopped. */
    turn: ({ from, to, duration }: Turn) =>
      new Promise<void>((resolve) => {
        const element = ref.current as unknown as HTMLElement;
        const frames = [from, to].map((angle) => ({ transform: `rotate(${angle}deg)` }));
        motion.current = element.animate(frames, { duration, easing: 'ease-in-out', fill: 'forwards' });
        motion.current.onfinish = () => resolve();
      }),
    stop: () => motion.current?.cancel(),
  };
}
