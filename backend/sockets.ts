import type { WebSocket } from 'ws';
import { write } from './address.ts';
import type { Calls } from './calls.ts';
import { keepFrame } from './promises/promises.ts';

interface Line {
  path: string;
  /** Who listens: a customer's id, or a device's own token. */
  listener: string;
  /** Under which it reached this server. */
  address: string;
  socket: WebSocket;
}

/** The lines that are open, by path. Everything sent over them is listed among the calls. */
export function createSockets(calls: Calls) {
  const lines = new Set<Line>();
  const find = (path: string, listener?: string) =>
    [...lines].filter((line) => line.path.includes(path) && (listener === undefined || line.listener === listener));

  return {
    open(line: Line) {
      const { path, socket } = line;
      lines.add(line);
      socket.on('close', () => lines.delete(line));
      socket.on('error', () => socket.terminate());
      socket.on('message', (data) => {
        const text = String(data);
        let message: unknown = text;
        try {
          message = JSON.parse(text);
        } catch {
          // Not ours to refuse: it is listed as it came.
        }
        calls.record({ path, headers: {}, body: message, from: 'app' });
      });
    },
    /** Says how many listened. */
    send(path: string, message: unknown, listener?: string): number {
      const found = find(path, listener);
      for (const line of found) {
        const promised = keepFrame(line.path, message);
        line.socket.send(write(promised, line.address));
        calls.record({ path: line.path, headers: {}, body: promised, from: 'backend' });
      }
      return found.length;
    },
    close(path = ''): number {
      const found = find(path);
      for (const line of found) line.socket.close();
      return found.length;
    },
  };
}

export type Sockets = ReturnType<typeof createSockets>;
