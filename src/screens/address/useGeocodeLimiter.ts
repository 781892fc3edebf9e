import { useRef } from 'react';
import { keyValue } from '@/platform/keyValue';

export const MAX_REQUESTS = 10;
const WINDOW = 300_000;
const KEY = 'geocode_requests';

async function readTimes(): Promise<number[]> {
  try {
    const times: unknown = JSON.parse((await keyValue.read(KEY)) ?? '[]');
    return Array.isArray(times) ? times.filter((time) => typeof time === 'number') : [];
  } catch {
    return [];
  }
}

/** Each look-up costs money: ten in five minutes, then a pause of five, whichever map of this phone asks. */
export function useGeocodeLimiter() {
  const blockedUntil = useRef(0);
  return {
    /** Counts the look-up when it may run. */
    async checkRequestLimit(): Promise<boolean> {
      const now = Date.now();
      if (now < blockedUntil.current) return false;
      // A clock that was set back must not block until it has caught up.
      const recent = (await readTimes()).filter((time) => Math.abs(now - time) < WINDOW);
      if (recent.length >= MAX_REQUESTS) {
        blockedUntil.current = now + WINDOW;
        return false;
      }
      await keyValue.write(KEY, JSON.stringify([...recent, now])).catch(() => {});
      return true;
    },
  };
}
