import { writeTime } from './localTime.ts';

interface Event {
  at: number;
  key: string;
  happen: () => void;
}

/** Longest wait that a timer of Node takes. */
const LONGEST_WAIT = 2 ** 31 - 1;

/**
 * The world's own time, with everything that is going to happen in it by itself. Setting it forward lets all that is
 * due by then happen in its order, at its own moment; stopping it keeps events until it runs again.
 */
export function createClock() {
  let ahead = 0;
  let live = true;
  /** While an event happens, the time it was due. */
  let moment: number | undefined;
  let events: Event[] = [];
  let timer: NodeJS.Timeout | undefined;

  const now = () => moment ?? Date.now() + ahead;

  function happenDue() {
    const until = now();
    while (live) {
      const next = events[0];
      if (!next || next.at > until) break;
      events.shift();
      moment = next.at;
      try {
        next.happen();
      } catch (error) {
        console.error(`${next.key} failed`, error);
      } finally {
        moment = undefined;
      }
    }
    wait();
  }

  function wait() {
    clearTimeout(timer);
    const next = events[0];
    if (!live || !next) return;
    timer = setTimeout(happenDue, Math.min(Math.max(next.at - now(), 0), LONGEST_WAIT));
    timer.unref();
  }

  const drop = (key: string) => {
    events = events.filter((event) => event.key !== key);
  };

  return {
    now: () => new Date(now()),
    /** So many milliseconds from now, as the records carry it. */
    text: (later = 0) => writeTime(now() + later),
    /** A second event with the same key takes the place of the first. */
    at(when: Date | number, key: string, happen: () => void) {
      drop(key);
      events.push({ at: Number(when), key, happen });
      events.sort((a, b) => a.at - b.at);
      if (moment === undefined) wait();
    },
    after(ms: number, key: string, happen: () => void) {
      this.at(now() + ms, key, happen);
    },
    forget(key: string) {
      drop(key);
      wait();
    },
    set(change: { live?: boolean; now?: Date }) {
      live = change.live ?? live;
      if (change.now) ahead = Number(change.now) - Date.now();
      happenDue();
    },
    state: () => ({ live, now: new Date(now()).toISOString() }),
    reset() {
      ahead = 0;
      live = true;
      events = [];
      clearTimeout(timer);
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
