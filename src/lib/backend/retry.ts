import { network } from '@/platform/network';

const LONGEST_PAUSE_MS = 300_000;

/**
 * Repeats what has to reach the backend in the end. The pauses grow, so that a backend in trouble isn't met by every open
 * app at once; when the connection returns, the next try comes immediately.
 */
export function createRetry(firstPauseMs: number) {
  let pauseMs = firstPauseMs;
  let stop = () => {};
  return {
    /** Call it once the work has succeeded, or is no longer wanted. */
    end(): void {
      stop();
      pauseMs = firstPauseMs;
    },
    later(work: () => unknown): void {
      stop();
      const run = () => {
        stop();
        work();
      };
      const timer = setTimeout(run, pauseMs);
      pauseMs = Math.min(pauseMs * 2, LONGEST_PAUSE_MS);
      let wasOffline = false;
      const unsubscribe = network.subscribe((isConnected) => {
        if (wasOffline && isConnected) run();
        wasOffline = isConnected === false;
      });
      stop = () => {
        clearTimeout(timer);
        unsubscribe();
      };
    },
  };
}
