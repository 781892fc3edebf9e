import { useState } from 'react';

/** What goes on once the sheet of the moment has left, so that two never lie over each other. */
export function useNextStep() {
  const [steps] = useState(() => {
    let next: (() => void) | null = null;
    return {
      set(step: () => void) {
        next = step;
      },
      /** For the sheet's `onClose`. */
      goOn() {
        const step = next;
        next = null;
        step?.();
      },
    };
  });
  return steps;
}
