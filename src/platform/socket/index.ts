import { AppState } from 'react-native';
import { network } from '../network';
import { connect as connectTo } from './connect';

const FIRST_DELAY = 1_000;
const LONGEST_DELAY = 30_000;
/** A line that held this long was a good one: the next break starts with short delays again. */
const STEADY_AFTER = 10_000;
/** After a longer sleep of the device a line may be dead without knowing. */
const TRUSTED_SLEEP = 15_000;

export interface SocketOptions {
  /** Asked before each attempt; nothing while there is no address to be had. */
  address: () => Promise<string | null>;
  /** Sent when the line opens, where the device can. */
  headers?: () => Promise<Record<string, string>>;
  /** A parsed frame, as it came: whoever reads it checks it. */
  onMessage: (message: unknown) => void;
  /** The line is up, for the first time or again. */
  onOpen?: () => void;
  /** The line is down. It comes back by itself. */
  onBreak?: () => void;
  /** The line is there again after a break. What it would have told meanwhile has to be loaded. */
  onReturn?: () => void;
  /** Whether the line is needed even while the customer is in another app. */
  isNeededAsleep?: () => boolean;
}

export interface Socket {
  /** False when the line is down and nothing was sent. */
  send(message: unknown): boolean;
  /** Moves the line if its address has changed. */
  refresh(): void;
  /** Opens a new line in place of one that seems dead. */
  reopen(): void;
  close(): void;
}

/** A line to a server that comes back by itself until it is closed. */
export function openSocket({
  address,
  headers,
  onMessage,
  onOpen,
  onBreak,
  onReturn,
  isNeededAsleep,
}: SocketOptions): Socket {
  let line: WebSocket | undefined;
  let lineAddress: string | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let newest = 0;
  let failures = 0;
  let wasOpen = false;
  let hasEnded = false;
  let asleepSince: number | null = null;

  const drop = (): void => {
    clearTimeout(timer);
    if (!line) return;
    line.onopen = line.onmessage = line.onclose = null;
    line.close();
    line = undefined;
  };

  const retry = (): void => {
    // Apart from each other, so that a server that comes back isn't met by everybody at once.
    const delay = Math.min(LONGEST_DELAY, FIRST_DELAY * 2 ** failures++) * (0.5 + Math.random() / 2);
    clearTimeout(timer);
    timer = setTimeout(connect, delay);
  };

  const read = ({ data }: { data?: unknown }): void => {
    if (typeof data !== 'string' || !data) return;
    let message: unknown;
    try {
      message = JSON.parse(data);
    } catch {
      return;
    }
    onMessage(message);
  };

  /** With `isMove` a line that is up stays when its address is still the same. */
  const connect = async (isMove = false): Promise<void> => {
    // Asleep, the device has no use for a line; waking up opens one.
    if (asleepSince !== null && !isNeededAsleep?.()) return;
    const own = ++newest;
    const [next, more = {}] = await Promise.all([address().catch(() => null), headers?.().catch(() => ({}))]);
    if (own !== newest || hasEnded || (isMove && line && next === lineAddress)) return;
    drop();
    lineAddress = next;
    // A refresh brings a late address sooner than the delays would.
    if (!next) return retry();
    let openedAt = Number.POSITIVE_INFINITY;
    try {
      line = connectTo(next, more);
    } catch {
      return retry();
    }
    line.onopen = () => {
      openedAt = Date.now();
      onOpen?.();
      if (wasOpen) onReturn?.();
      wasOpen = true;
    };
    line.onmessage = read;
    line.onclose = () => {
      line = undefined;
      if (Date.now() - openedAt > STEADY_AFTER) failures = 0;
      onBreak?.();
      retry();
    };
  };

  const subscription = AppState.addEventListener('change', (phase) => {
    if (phase === 'background') asleepSince ??= Date.now();
    if (phase !== 'active' || asleepSince === null) return;
    const isTrusted = Date.now() - asleepSince < TRUSTED_SLEEP;
    asleepSince = null;
    failures = 0;
    void connect(isTrusted);
  });

  let wasOnline: boolean | null = null;
  const stopFollowing = network.subscribe((isOnline) => {
    // Nobody waits for the next try while there is a network again; a line of before may be dead without knowing.
    if (isOnline && wasOnline === false) {
      failures = 0;
      void connect();
    }
    wasOnline = isOnline;
  });

  void connect();
  return {
    send(message) {
      if (line?.readyState !== WebSocket.OPEN) return false;
      line.send(JSON.stringify(message));
      return true;
    },
    refresh: () => void connect(true),
    reopen: () => void connect(),
    close() {
      hasEnded = true;
      subscription.remove();
      stopFollowing();
      drop();
    },
  };
}
