import { createSocket, type Socket } from 'node:dgram';
import { once } from 'node:events';
import type { Page } from 'playwright-core';
import type { CallSignal } from '../src/lib/records/calls.ts';

const HOST = '127.0.0.1';

/** Two phones on one machine that speak as soon as they can, and beep into their microphones. */
export const PHONES = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  '--autoplay-policy=no-user-gesture-required',
  '--allow-loopback-in-peer-connection',
];

/** Below this nobody hears a word. */
export const SILENCE = 0.02;

/** One phone as the other one sees it: a socket of this test, which hands everything on to where the phone really is. */
interface End {
  socket: Socket;
  port?: number;
}

async function openEnds(): Promise<[End, End]> {
  const ends: [End, End] = [{ socket: createSocket('udp4') }, { socket: createSocket('udp4') }];
  for (const [index, end] of ends.entries()) {
    end.socket.bind(0, HOST);
    // They end with the test.
    end.socket.unref();
    await once(end.socket, 'listening');
    const other = ends[1 - index]?.socket;
    end.socket.on('message', (data) => end.port && other?.send(data, end.port, HOST));
  }
  return ends;
}

/**
 * Leads the voices of a page's next calls through this test, so that it can cut them off for good: the phones have to find
 * a new way. To be called before the page opens.
 */
export async function holdVoices(page: Page): Promise<{ cut(): void }> {
  let ends = await openEnds();

  const lead = async (text: string, side: 0 | 1): Promise<string | undefined> => {
    const frame = JSON.parse(text) as { signal?: CallSignal };
    const { signal } = frame;
    if (signal?.kind === 'offer') ends = await openEnds();
    if (signal?.kind === 'offer' || signal?.kind === 'answer')
      signal.sdp = signal.sdp.replace(/a=candidate.*\r\n/g, '');
    if (signal?.kind !== 'candidate') return JSON.stringify(frame);
    const end = ends[side];
    const parts = signal.candidate.candidate.split(' ');
    if (parts[2] !== 'udp' || parts[4] !== HOST || end.port) return undefined;
    end.port = Number(parts[5]);
    parts[5] = String(end.socket.address().port);
    signal.candidate.candidate = parts.join(' ');
    return JSON.stringify(frame);
  };

  await page.routeWebSocket(/\/calls$/, (phone) => {
    const service = phone.connectToServer();
    const handOn = (side: 0 | 1, send: (text: string) => void) => {
      let order: Promise<void> = Promise.resolve();
      return (data: string | Buffer) => {
        order = order.then(async () => {
          const text = await lead(String(data), side);
          if (text) send(text);
        });
      };
    };
    phone.onMessage(handOn(0, (text) => service.send(text)));
    service.onMessage(handOn(1, (text) => phone.send(text)));
  });
  return { cut: () => ends.forEach(({ socket }) => socket.close()) };
}

/** Keeps the connections of a page where `loudness` finds them. To be called before the page opens. */
export const keepLines = (page: Page) =>
  page.addInitScript(() => {
    const Connection = RTCPeerConnection;
    globalThis.RTCPeerConnection = class extends Connection {
      constructor(options?: RTCConfiguration) {
        super(options);
        Object.assign(globalThis, { line: this });
      }
    };
  });

/** What a page hears of the other one within a second: nothing is 0. */
export async function loudness(page: Page): Promise<number> {
  const heard = () =>
    page.evaluate(async () => {
      const { line } = globalThis as unknown as { line: RTCPeerConnection };
      for (const report of (await line.getStats()).values()) {
        if (report.type === 'inbound-rtp') return Number(report.totalAudioEnergy);
      }
      return 0;
    });
  const before = await heard();
  await page.waitForTimeout(1_000);
  return (await heard()) - before;
}
