import { buildKey } from '../keys';
import { openSocket } from '../socket';

interface Link {
  url?: unknown;
}

/** Tells each link that opens the app or comes to it open; the one that started it once a run. Returns what ends it. */
export function listenToLinks(onLink: (url: string) => void): () => void {
  const server = buildKey('LINKS_URL').replace(/^http/, 'ws');
  if (!server) return () => {};
  const { close } = openSocket({
    address: async () => `${server}/events`,
    onMessage(frame) {
      const { initial, message } = (frame ?? {}) as { initial?: Link | null; message?: Link };
      const url = (initial ?? message)?.url;
      if (typeof url === 'string') onLink(url);
    },
  });
  return close;
}
