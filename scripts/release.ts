// Builds what a store takes: npm run release -- android, or ios. Keys and signing come from `.env` and the shell.
import { existsSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { CONTACTS } from '../src/platform/keys/names.js';
import { root, run } from './processes.ts';
import { isPlatform, type Platform } from './projects.ts';

const SIGNING: Record<Platform, readonly string[]> = {
  android: ['ANDROID_KEYSTORE', 'ANDROID_KEYSTORE_PASSWORD', 'ANDROID_KEY_ALIAS'],
  ios: ['APPLE_TEAM_ID'],
};

const [platform] = process.argv.slice(2);
if (!isPlatform(platform)) throw new Error('For android or ios?');

// Must come before the check below. Variables that the shell has already set win over those in the
// file.
if (existsSync(path.join(root, '.env'))) process.loadEnvFile(path.join(root, '.env'));
const contacts = Object.keys(CONTACTS).map((name) => `APP_${name}`);
/**
 * A name that is set but empty counts as missing too. All are gathered first, so that one run
 * reports the whole list.
 */
const missing = [...SIGNING[platform], ...contacts].filter((name) => !process.env[name]);
if (missing.length > 0) {
  console.error(`A release is signed, and leads customers to you. Missing in .env:

${missing.join('\n')}

See README.md, "Building for the stores".`);
  process.exit(1);
}

const { ANDROID_KEYSTORE = '', APPLE_TEAM_ID } = process.env;
// Gradle would look for it from a folder of its own.
const env = {
  ...process.env,
  APP_MODE: 'prod',
  ANDROID_KEYSTORE: ANDROID_KEYSTORE && path.resolve(root, ANDROID_KEYSTORE),
};
/**
 * The first command that fails ends the script with its exit code, so each step can build on the
 * results of those before it.
 */
const step = async (command: string, ...args: readonly string[]): Promise<void> => {
  const code = await run(command, args, { env });
  if (code !== 0) process.exit(code);
};

// `--clean` throws the native folder away and makes it anew. The Gradle wrapper and the Xcode
// workspace used below lie in it, so this goes first.
await step('expo', 'prebuild', '--clean', '--platform', platform);

if (platform === 'android') {
  // A Gradle that still runs from before would take its Node instead of ours.
  await step('android/gradlew', '-p', 'android', '--no-daemon', 'bundleRelease');
  console.log('android/app/build/outputs/bundle/release/app-release.aab');
} else {
  const archive = 'ios/build/Vindaro.xcarchive';
  const options = 'ios/build/export.json';
  const project = ['-workspace', 'ios/Vindaro.xcworkspace', '-scheme', 'Vindaro', '-configuration', 'Release'];
  const target = ['-destination', 'generic/platform=iOS', '-archivePath', archive, '-allowProvisioningUpdates'];
  await step('xcodebuild', ...project, ...target, 'archive');
  // `writeFileSync` creates no folders: `ios/build` has to exist by now, and the archive step
  // before this writes into it.
  writeFileSync(path.join(root, options), JSON.stringify({ method: 'app-store-connect', teamID: APPLE_TEAM_ID }));
  // Turns the JSON into a property list in place, the format that `-exportOptionsPlist` reads.
  await step('plutil', '-convert', 'xml1', options);
  const result = ['-exportPath', 'ios/build', '-exportOptionsPlist', options, '-allowProvisioningUpdates'];
  await step('xcodebuild', '-exportArchive', '-archivePath', archive, ...result);
  console.log('ios/build/Vindaro.ipa');
}
