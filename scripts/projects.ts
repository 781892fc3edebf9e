import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { root, run } from './processes.ts';

export const PLATFORMS = ['android', 'ios'] as const;
export type Platform = (typeof PLATFORMS)[number];

export const isPlatform = (name?: string): name is Platform => PLATFORMS.some((platform) => platform === name);

/** What a native project is made from. */
const SOURCES = ['.env', 'app.config.ts', 'kits.js', 'native.js', 'package-lock.json'];

/** Makes the native project, and anew when its keys have changed: Gradle and Xcode keep the old ones. */
export async function makeProject(platform: Platform, env: NodeJS.ProcessEnv): Promise<void> {
  const hash = createHash('sha256');
  for (const file of SOURCES.map((name) => path.join(root, name))) {
    hash.update(existsSync(file) ? readFileSync(file) : '-');
  }
  const state = hash.digest('hex');
  const stamp = path.join(root, platform, '.made-from');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return;
  const code = await run('expo', ['prebuild', '--clean', '--platform', platform], { env });
  if (code !== 0) process.exit(code);
  writeFileSync(stamp, state);
}
