/*
 * Starts child processes and keeps them in a set, so that those still running are killed when this
 * process exits. Both ways of running a command to its end go through `start` and resolve with the
 * exit code even if it is not 0, so callers must check it. `waitFor` stands apart and polls an
 * address.
 */
import { type ChildProcess, type SpawnOptions, spawn } from 'node:child_process';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');

const running = new Set<ChildProcess>();
const endAll = () => running.forEach((child) => child.kill());
process.on('exit', endAll);
// Dying from a signal would skip the `exit` event, and with it `endAll`.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(0));

/** A process that ends with this one. */
export function start(command: string, args: readonly string[], options: SpawnOptions = {}): ChildProcess {
  // On Windows, the commands that packages bring run in a shell only.
  const shell = process.platform === 'win32';
  const child = spawn(command, args, { cwd: root, stdio: 'inherit', shell, ...options });
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

/** Runs a command to its end; resolves to its exit code. */
export const run = (command: string, args: readonly string[], options: SpawnOptions = {}): Promise<number> =>
  new Promise((resolve) => {
    // A child that a signal ended has no code and counts as 1.
    start(command, args, options).on('exit', (code, signal) => resolve(code ?? (signal ? 1 : 0)));
  });

/** The same without printing anything. */
export const runQuietly = (
  command: string,
  args: readonly string[],
  options: SpawnOptions = {},
): Promise<{ code: number; output: string }> =>
  new Promise((resolve) => {
    const child = start(command, args, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr])
      stream?.setEncoding('utf8').on('data', (text) => (output += text));
    // Unlike `exit`, `close` waits until both pipes have ended, so the output is complete.
    child.on('close', (code, signal) => resolve({ code: code ?? (signal ? 1 : 0), output }));
  });

export async function waitFor(address: string, seconds = 60): Promise<void> {
  for (const end = Date.now() + seconds * 1000; Date.now() < end; ) {
    try {
      // Any response will do, even an error status: `fetch` rejects only when none arrives.
      await fetch(address);
      return;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 150));
    }
  }
  throw new Error(`Nothing answers at ${address}`);
}
