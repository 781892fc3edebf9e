// A fresh clone installs on Linux, on both kinds of Mac and on Windows, whichever of them has written the lock.
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { test } from 'node:test';
import { root } from '../processes.ts';

interface Lock {
  packages: Record<string, { optionalDependencies?: Record<string, string>; hasInstallScript?: boolean }>;
}

const read = (file: string): unknown => JSON.parse(readFileSync(path.join(root, file), 'utf8'));
const { packages } = read('package-lock.json') as Lock;
const nameOf = (place: string): string => place.split('node_modules/').at(-1) ?? '';

test('the lock has the packages of every system', () => {
  const there = new Set(Object.keys(packages).map(nameOf));
  const wanted = Object.values(packages).flatMap(({ optionalDependencies = {} }) => Object.keys(optionalDependencies));
  // npm leaves out, without a word, what the registry doesn't have in that version.
  assert.deepEqual(
    wanted.filter((name) => !there.has(name)),
    [],
  );
});

test('no package fetches anything by itself, which the lock would not know', () => {
  const { allowScripts } = read('package.json') as { allowScripts: Record<string, boolean> };
  const scripted = Object.keys(packages).filter((place) => packages[place]?.hasInstallScript);
  assert.deepEqual(
    scripted.map(nameOf).filter((name) => allowScripts[name] !== false),
    [],
  );
});
