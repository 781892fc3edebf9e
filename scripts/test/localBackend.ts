/*
 * Runs the backend as a child process on a free port and gives a test the means to steer it and to
 * read the calls it received. Starting waits for the child's first output, after which requests go
 * over HTTP to its `/control/` paths. The test has to call `stop` itself, or the child goes on
 * running.
 */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import path from 'node:path';

const root = path.resolve(__dirname, '../..');

const freePort = (): Promise<number> =>
  new Promise((resolve) => {
    // Port 0 lets the system choose. The port is handed over only after the server has closed, so
    // that the backend can take it.
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as { port: number };
      server.close(() => resolve(port));
    });
  });

interface Call {
  path: string;
  headers: Record<string, string>;
  body: Record<string, unknown>;
}

declare global {
  var nodeFetch: typeof fetch | undefined;
  var NodeAbortController: typeof AbortController | undefined;
}

/**
 * A local backend for the tests of one file, with the hand that steers it. The file begins with
 * `@jest-environment ./scripts/test/networkEnvironment.js`.
 */
export async function startBackend() {
  // Both are replaced together, because Node's `fetch` accepts only abort signals of its own kind.
  if (globalThis.nodeFetch) globalThis.fetch = globalThis.nodeFetch;
  if (globalThis.NodeAbortController) globalThis.AbortController = globalThis.NodeAbortController;
  const port = await freePort();
  const child = spawn(path.join(root, 'node_modules/.bin/node'), ['--no-warnings', 'backend/server.ts'], {
    cwd: root,
    env: { ...process.env, BACKEND_PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // An exit before the first output fails the start at once instead of leaving the test to wait.
  // Later exits change nothing, as the promise is settled.
  await new Promise<void>((resolve, reject) => {
    child.stdout.once('data', () => resolve());
    child.once('exit', (code) => reject(new Error(`The backend ended with ${code}`)));
  });
  const address = `http://127.0.0.1:${port}`;
  const control = async (what: string, body: object = {}): Promise<unknown> => {
    const response = await fetch(`${address}/control/${what}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    // The answer's text goes into the error, so a failed test shows what the backend objected to.
    if (!response.ok) throw new Error(`${what}: ${await response.text()}`);
    return response.json();
  };
  return {
    address,
    control,
    calls: async (text: string): Promise<Call[]> => {
      const response = await fetch(`${address}/control/calls?path=${encodeURIComponent(text)}`);
      return (await response.json()) as Call[];
    },
    stop: () => child.kill(),
  };
}

export type Backend = Awaited<ReturnType<typeof startBackend>>;
