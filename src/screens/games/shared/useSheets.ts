import { useState } from 'react';

/** Sheets of which one shows at a time: the next comes when the last has left. `onClose`: for nothing else. */
export function useSheets<Name extends string>(onClose?: (name: Name) => void) {
  const [shown, setShown] = useState<Name | null>(null);
  const [next, setNext] = useState<(() => void) | null>(null);

  /** What follows waits until the sheet is gone. */
  const leave = (then?: () => void) => {
    if (shown && !then) onClose?.(shown);
    setShown(null);
    if (then) setNext(() => then);
  };
  const onGone = () => {
    setNext(null);
    next?.();
  };
  const after = (run: () => void) => (shown ? leave(run) : run());
  return {
    shown,
    show: (name: Name) => after(() => setShown(name)),
    /** Once nothing shows. */
    after,
    /** For `GameSheet`. */
    sheet: (name: Name) => ({ isVisible: shown === name, leave, onGone }),
  };
}
