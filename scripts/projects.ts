import { createHash } from 'node:crypto';
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';
import { setting } from '../backend/environment.ts';
import { root, run } from './processes.ts';

export const PLATFORMS = ['android', 'ios'] as const;
export type Platform = (typeof PLATFORMS)[number];

export const isPlatform = (name?: string): name is Platform => PLATFORMS.some((platform) => platform === name);

/** What a native project is made from, beside its keys. */
const SOURCES = ['app.config.ts', 'kits.js', 'native.js', 'package-lock.json'];

/** The keys, wherever they are set; for those that name a file, what it holds. */
const keys = Object.keys(parseEnv(readFileSync(path.join(root, '.env.example'), 'utf8'))).map(setting);

/** Makes the native project, and anew when its keys have changed: Gradle and Xcode keep the old ones. */
export async function makeProject(platform: Platform, env: NodeJS.ProcessEnv): Promise<void> {
  const hash = createHash('sha256');
  for (const text of [...SOURCES, ...keys]) {
    const file = path.resolve(root, text);
    const isFile = statSync(file, { throwIfNoEntry: false })?.isFile();
    hash.update(isFile ? readFileSync(file) : `${text}\n`);
  }
  const state = hash.digest('hex');
  const stamp = path.join(root, platform, '.made-from');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return;
  const code = await run('expo', ['prebuild', '--clean', '--platform', platform], { env });
  if (code !== 0) process.exit(code);
  writeFileSync(stamp, state);
}
