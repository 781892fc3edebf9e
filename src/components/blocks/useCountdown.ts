import { useEffect, useState } from 'react';

/**
 * Whole seconds until a moment, 0 once it has passed. It looks at the clock each time: timers rest while the customer is
 * in another app. Undefined without a moment.
 */
export function useCountdown(end: number | undefined): number | undefined {
  const count = () => (end === undefined ? undefined : Math.max(0, Math.ceil((end - Date.now()) / 1000)));
  const [left, setLeft] = useState(count);
  const isOver = left === 0;
  useEffect(() => {
    if (end === undefined || isOver) return undefined;
    const timer = setInterval(() => setLeft(Math.max(0, Math.ceil((end - Date.now()) / 1000))), 1000);
    return () => clearInterval(timer);
  }, [end, isOver]);
  return left;
}

/** The same for milliseconds that begin as the screen opens. 0 means that the time is up. */
export function useTimeLeft(span: number | string | undefined): number | undefined {
  const [end] = useState(() => {
    const milliseconds = Number.parseInt(String(span), 10);
    return Number.isNaN(milliseconds) ? undefined : Date.now() + milliseconds;
  });
  return useCountdown(end);
}
