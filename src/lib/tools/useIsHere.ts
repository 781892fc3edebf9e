import { type RefObject, useEffect, useRef } from 'react';

/** Whether what asks is still on a screen, for answers that come late. */
export function useIsHere(): Readonly<RefObject<boolean>> {
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return isHere;
}
