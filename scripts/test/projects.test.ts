// The native projects as they are made for a build; this is as far as one gets without the phones' toolchains.
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import path from 'node:path';
import { test } from 'node:test';
import { promisify } from 'node:util';
import type { ExpoConfig } from 'expo/config';
import { buildEnvironment, localKeys } from '../keys.ts';
import { root } from '../processes.ts';
import { KIT_KEYS, NO_KEYS } from './kits/keys.ts';

/**
 * Rejects when the command ends with another code than 0; the error carries `stderr`, which the
 * tests of refusals read.
 */
const run = promisify(execFile);

/** Makes both projects in a folder of their own: those beside the sources may be somebody's work. */
async function makeProjects(name: string, keys: Record<string, string>) {
  const folder = path.join(root, '.cache/projects', name);
  // Files left from an earlier run could match a pattern that the new project no longer meets.
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  // Copied rather than linked, because `expo prebuild` may rewrite it and would change the real
  // one through a link.
  copyFileSync(path.join(root, 'package.json'), path.join(folder, 'package.json'));
  for (const source of ['app.config.ts', 'kits.js', 'native.js', 'src', 'assets', 'modules']) {
    symlinkSync(path.join(root, source), path.join(folder, source));
  }
  // The keys come after `process.env`, so they win over what the shell has set.
  await run('expo', ['prebuild', '--no-install'], { cwd: folder, env: { ...process.env, ...keys } });
  // A missing file reads as empty text. That lets a row for `google-services.json` hold in both
  // rounds: with keys the pattern matches, without them there is nothing to match.
  return (file: string): string => {
    const found = path.join(folder, file);
    return existsSync(found) ? readFileSync(found, 'utf8') : '';
  };
}

const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const GRADLE = 'android/app/build.gradle';
const INFO = 'ios/Vindaro/Info.plist';
const PRIVACY = 'ios/Vindaro/PrivacyInfo.xcprivacy';
const RIGHTS = 'ios/Vindaro/Vindaro.entitlements';

/**
 * When a pattern must be found. In the other round it must be absent, so each row with a condition
 * checks both.
 */
type Where = 'always' | 'with keys' | 'without keys';

/**
 * The patterns look at the finished files, so they depend on the order and spacing in which
 * prebuild writes attributes and tags.
 */
const CONTENTS: readonly [file: string, Where, RegExp][] = [
  [MANIFEST, 'always', /<activity android:name="\.MainActivity"[^>]* android:taskAffinity=""/],
  [MANIFEST, 'with keys', /com\.google\.android\.geo\.API_KEY/],
  [MANIFEST, 'with keys', /CLEVERTAP_TOKEN/],
  [MANIFEST, 'with keys', /CLEVERTAP_ENCRYPTION_LEVEL" android:value="1"/],
  [MANIFEST, 'with keys', /CODE_SIGNING_CERTIFICATE" android:value="Made up/],
  [MANIFEST, 'with keys', /autoVerify="true"[\s\S]*android:host="vindaro\.example" android:pathPrefix="\/app"/],
  // The note of a call shows it.
  ['android/app/src/main/res/drawable-mdpi/notification_icon.png', 'always', /PNG/],
  ['android/app/src/main/java/com/vindaro/customer/MainApplication.kt', 'always', /MODE_NIGHT_NO/],
  ['android/app/google-services.json', 'with keys', /project_info/],
  [GRADLE, 'always', /if \(System\.getenv\('ANDROID_KEYSTORE'\)\) release \{/],
  [GRADLE, 'always', /release \{[^}]*signingConfig signingConfigs\.findByName\('release'\)/],
  ['android/settings.gradle', 'without keys', /expoAutolinking\.exclude = \[.*react-native-firebase.*fbsdk.*\]/],
  [INFO, 'always', /ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/],
  [INFO, 'always', /UIBackgroundModes<\/key>\s*<array>[^/]*audio<[\s\S]*?remote-notification/],
  [INFO, 'with keys', /NSUserTrackingUsageDescription/],
  [PRIVACY, 'always', /NSPrivacyCollectedDataTypePhysicalAddress/],
  [PRIVACY, 'with keys', /NSPrivacyTracking<\/key>\s*<true\/>/],
  [PRIVACY, 'with keys', /NSPrivacyCollectedDataTypeTracking<\/key>\s*<true\/>/],
  [PRIVACY, 'with keys', /NSPrivacyCollectedDataTypeCrashData/],
  [
    PRIVACY,
    'with keys',
    /DataTypePhoneNumber<[\s\S]{1,400}PurposeAppFunctionality<[^/]*\/string>\s*<string>[^<]*PurposeAnalytics/,
  ],
  [RIGHTS, 'with keys', /com\.apple\.developer\.applesignin/],
  [RIGHTS, 'with keys', /applinks:vindaro\.example/],
  ['ios/Vindaro/GoogleService-Info.plist', 'with keys', /GOOGLE_APP_ID/],
  ['ios/Vindaro/AppDelegate.swift', 'with keys', /FirebaseApp\.configure\(\)\s+let delegate/],
  ['ios/Vindaro/SceneDelegate.swift', 'always', /shortcutItem[\s\S]*didFinishLaunchingWithOptions[\s\S]*super\.scene/],
  [
    'ios/Vindaro.xcodeproj/project.pbxproj',
    'always',
    /(?:incallmanager_(?:ringback|busytone|ringtone)\.mp3 in Resources[\s\S]*){3}/,
  ],
  ['ios/Podfile', 'without keys', /use_expo_modules!\(exclude: \[.*expo-tracking-transparency.*\]/],
  ['ios/Podfile', 'with keys', /react-native-maps\/Google/],
  ['ios/Podfile.properties.json', 'with keys', /forceStaticLinking.*CleverTap-iOS-SDK.*SDWebImage/],
];

/** Play asks for a reason for each of these. */
const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'BLUETOOTH',
  'BLUETOOTH_CONNECT',
  'CAMERA',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'RECORD_AUDIO',
  'VIBRATE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
];

// `wrong` names the rows that must not match in this round.
for (const [name, keys, wrong] of [
  ['without keys', NO_KEYS, 'with keys'],
  ['with keys', KIT_KEYS, 'without keys'],
] as const) {
  test(`projects ${name}`, async () => {
    // Each round has its own folder, `without-keys` or `with-keys`, so neither overwrites the
    // other.
    const read = await makeProjects(name.replace(' ', '-'), keys);
    for (const [file, where, pattern] of CONTENTS) {
      // In the round without keys, a row marked `with keys` equals `wrong`, so its pattern is
      // expected to fail; `always` never equals it and has to match in both.
      assert.equal(pattern.test(read(file)), where !== wrong, `${file}: ${pattern} ${where}`);
    }
    // Entries marked "remove" are skipped, as they take a permission out of the merged manifest.
    const asked = read(MANIFEST).matchAll(
      /<uses-permission android:name="android\.permission\.(\w+)"(?![^>]*"remove")/g,
    );
    // The lists must be equal, so a permission too many fails like one too few. `PERMISSIONS` has
    // to stay in alphabetical order, since only the found ones are sorted here.
    assert.deepEqual([...asked].map(([, permission]) => permission).sort(), PERMISSIONS);
  });
}

/** What the app is told of its build, as Gradle and Xcode put it in. */
async function embeddedConfig(name: string, keys: NodeJS.ProcessEnv): Promise<ExpoConfig> {
  const folder = path.join(root, '.cache/projects', name);
  mkdirSync(folder, { recursive: true });
  const script = 'node_modules/expo-constants/scripts/getAppConfig.js';
  // Blanks every kit key first, so that only those passed in count, whatever this computer has
  // set.
  const env = { ...process.env, ...NO_KEYS, ...keys };
  // The script of expo-constants leaves its result as `app.config` in the folder, which is read
  // next.
  await run('node', [script, root, folder, 'android', 'false', 'development'], { cwd: root, env });
  return JSON.parse(readFileSync(path.join(folder, 'app.config'), 'utf8')) as ExpoConfig;
}

test('npm run android builds an app that knows this computer’s backend', async () => {
  const keys = localKeys({ host: '192.168.1.20', port: 4000, mode: 'dev' });
  const { extra } = await embeddedConfig('phone', buildEnvironment(keys));
  // `SERVER_API_IP` holds the scheme as well, so joining it with the port gives a whole address.
  assert.equal(`${extra?.keys.SERVER_API_IP}:${extra?.keys.SERVER_API_PORT}`, 'http://192.168.1.20:4000');
  assert.equal(extra?.keys.WEB_SOCKET_ENPOINT, 'ws://192.168.1.20:4000');
  assert.equal(extra?.keys.KITS, '');
});

test('a kit comes with all of its keys or not at all', async () => {
  // The keys that are enough for a kit by themselves, with the name it then has in `KITS`. Any
  // other key, given alone, must leave `KITS` empty; `FACEBOOK_APP_ID` without its token is one.
  const alone: Record<string, string> = {
    APPMETRICA: 'APPMETRICA',
    APP_GOOGLE_IOS_CLIENT: 'GOOGLE',
    APPLE_SIGN_IN: 'APPLE',
    GOOGLE_MAPS_KEY_ANDROID: 'MAPS_ANDROID',
    GOOGLE_MAPS_KEY_IOS: 'MAPS_IOS',
  };
  const look = async ([name, value]: [string, string]) => {
    const { extra, ios, android } = await embeddedConfig(name, { [name]: value });
    assert.equal(extra?.keys.KITS, alone[name] ?? '', name);
    assert.equal(ios?.privacyManifests?.NSPrivacyTracking, false, name);
    // A host without a path would be claimed as a whole.
    assert.equal(android?.intentFilters, undefined, name);
  };
  // These can run side by side because each key writes to a folder of its own name.
  await Promise.all(Object.entries(KIT_KEYS).map(look));
  // A switch set to off, in small or capital letters, counts as not set.
  const { extra } = await embeddedConfig('off', { APPMETRICA: 'off', APPLE_SIGN_IN: 'Off' });
  assert.equal(extra?.keys.KITS, '');
});

test('the app does not carry along where this computer keeps its keys', async () => {
  const config = JSON.stringify(await embeddedConfig('all', KIT_KEYS));
  // Shows first that the kits are in the config; without them the next check would pass for want
  // of any path to find. `KIT_KEYS` has paths below `root`.
  assert.match(config, /FIREBASE/);
  assert.ok(!config.includes(root));
});

test('a release waits for the operator’s own contacts', async () => {
  const signing = { ANDROID_KEYSTORE: 'upload.jks', ANDROID_KEYSTORE_PASSWORD: 'local', ANDROID_KEY_ALIAS: 'upload' };
  // The signing values and one website are filled in and the other website is empty, so the
  // message must name that one and none of those given.
  const env = { ...process.env, ...signing, APP_WEBSITE_VN: 'https://vindaro.example', APP_WEBSITE_TH: '' };
  await assert.rejects(run('node', ['scripts/release.ts', 'android'], { cwd: root, env }), ({ stderr }) => {
    assert.match(stderr, /APP_WEBSITE_TH/);
    assert.doesNotMatch(stderr, /APP_WEBSITE_VN|ANDROID/);
    // `assert.rejects` takes the error as the expected one only if this function returns true.
    return true;
  });
});

test('no iPhone app is made with the sign-in of others and without Apple’s', async () => {
  const env = { ...process.env, ...NO_KEYS, APP_GOOGLE_IOS_CLIENT: KIT_KEYS.APP_GOOGLE_IOS_CLIENT };
  // `introspect` works out the native config without writing projects, so it can run in the root.
  const make = (keys: object) =>
    run('expo', ['config', '--type', 'introspect'], { cwd: root, env: { ...env, ...keys } });
  await assert.rejects(make({}), /APPLE_SIGN_IN=on/);
  // The same keys plus Apple's sign-in pass, which shows that its absence alone caused the
  // refusal.
  await make({ APPLE_SIGN_IN: 'on' });
});
