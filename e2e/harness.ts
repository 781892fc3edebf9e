import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import path from 'node:path';
import { test } from 'node:test';
import { type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { chromium as browserPath } from '../scripts/chromium.ts';
import { root, run } from '../scripts/processes.ts';
import { moveClock, movedBy } from './clock.ts';

const freePort = (): Promise<number> =>
  new Promise((resolve) => {
    const server = createServer().listen(0, 'localhost', () => {
      const { port } = server.address() as { port: number };
      server.close(() => resolve(port));
    });
  });

export interface Call {
  path: string;
  headers: Record<string, string>;
  body: Record<string, unknown>;
  status: number;
  at: string;
}

type Json = Record<string, unknown>;

/** The hand that steers the local backend. */
export interface Control {
  send<Answer = Json>(what: string, body?: Json): Promise<Answer>;
  /** Requests received whose path holds this text, oldest first. */
  calls(path: string): Promise<Call[]>;
}

export interface Walk {
  page: Page;
  control: Control;
  address: string;
  /** Of the backend. */
  backend: string;
  /** Name and parameters of the screen that shows. */
  screen(): Promise<{ name: string; params?: Json }>;
  /** By the test id that a control carries. */
  tap(testID: string): Promise<void>;
  fill(testID: string, text: string): Promise<void>;
}

function controlOf(backend: string): Control {
  const ask = async (address: string, init?: RequestInit) => {
    const response = await fetch(`${backend}/control/${address}`, init);
    if (!response.ok) throw new Error(`/control/${address}: ${response.status} ${await response.text()}`);
    return response.json();
  };
  return {
    send: (what, body = {}) =>
      ask(what, { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) }),
    calls: (text) => ask(`calls?path=${encodeURIComponent(text)}`),
  };
}

let isMoved = false;
function moveOwnClock() {
  if (!isMoved) moveClock(movedBy);
  isMoved = true;
}

/**
 * The app and a backend of its own, in a browser of a phone's size. With a `ROOT` in `env` it is not the app but what that
 * names, built into `DIST` first. `args` are the browser's own.
 */
export async function open(options: BrowserContextOptions = {}, env: NodeJS.ProcessEnv = {}, args: string[] = []) {
  moveOwnClock();
  if (env.ROOT) {
    const code = await run('node', ['scripts/build.ts'], { env: { ...process.env, ...env }, stdio: 'ignore' });
    if (code !== 0) throw new Error(`${env.ROOT} could not be built`);
  }
  const [port, backendPort] = [await freePort(), await freePort()];
  const server = spawn('node', ['scripts/serve.ts'], {
    cwd: root,
    env: {
      ...process.env,
      PORT: String(port),
      BACKEND_PORT: String(backendPort),
      CLOCK_MOVED_BY: String(movedBy),
      NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --import=${new URL('clock.ts', import.meta.url)}`,
      ...env,
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // Also where a script ends by an error.
  const stop = () => void server.kill();
  process.once('exit', stop);
  await new Promise<void>((resolve, reject) => {
    server.stdout.once('data', () => resolve());
    server.once('exit', () => reject(new Error('The app could not be served')));
  });
  const browser = await chromium.launch({ executablePath: browserPath(), args });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'en-US',
    timezoneId: 'Asia/Ho_Chi_Minh',
    ...options,
  });
  context.setDefaultTimeout(15_000);
  await context.addInitScript(moveClock, movedBy);
  const page = await context.newPage();
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(String(error)));
  const [address, backend] = [port, backendPort].map((one) => `http://localhost:${one}`) as [string, string];
  const walk: Walk = {
    page,
    address,
    backend,
    control: controlOf(backend),
    screen: () => page.evaluate('globalThis.__navigation'),
    tap: (testID) => {
      const control = page.getByTestId(testID).filter({ visible: true });
      // The steps of a booking lead on once their price is there.
      return (/^btnNextStep[23]$/.test(testID) ? control.filter({ hasText: /\d/ }) : control).first().click();
    },
    fill: (testID, text) => page.getByTestId(testID).filter({ visible: true }).first().fill(text),
  };
  const close = async () => {
    await browser.close();
    process.off('exit', stop);
    stop();
  };
  return { walk, problems, close };
}

/** One road that a customer walks. An error that the page does not catch fails it. */
export function journey(name: string, road: (walk: Walk) => Promise<void>, ...where: Parameters<typeof open>): void {
  // Every step has a limit of its own. This one is for a road without end, also on a slow machine.
  test(name, { timeout: 360_000 }, async () => {
    const { walk, problems, close } = await open(...where);
    try {
      await walk.page.goto(walk.address);
      await road(walk);
      if (problems.length) throw new Error(`The page failed: ${problems.join('; ')}`);
    } catch (failure) {
      await walk.page
        .screenshot({ path: path.join(root, `test-results/${name.replace(/\W+/g, '-')}.png`) })
        .catch(() => {});
      throw failure;
    } finally {
      await close();
    }
  });
}
