// Runs one of the scripts beside it. This file alone must work with whatever Node a machine has: it installs what is
// missing and then hands over to the Node version that the project brings.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');
// On Windows, the commands that packages bring run in a shell only.
const shell = process.platform === 'win32';
const [name, ...args] = process.argv.slice(2);

const lock = readFileSync(path.join(root, 'package-lock.json'), 'utf8');
const stamp = path.join(root, 'node_modules/.installed-lock');
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lock) {
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell,
  });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stamp, lock);
}

const bin = path.join(root, 'node_modules/.bin');
const { status } = spawnSync('node', [`scripts/${name}.ts`, ...args], {
  cwd: root,
  stdio: 'inherit',
  shell,
  env: {
    ...process.env,
    // Modules that the app shares with scripts and backend carry no module type of their own.
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --disable-warning=MODULE_TYPELESS_PACKAGE_JSON`.trim(),
    PATH: `${bin}${path.delimiter}${process.env.PATH}`,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
});
process.exit(status ?? 1);
