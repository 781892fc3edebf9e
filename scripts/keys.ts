import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { environment } from '../backend/environment.ts';

const { version } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8')) as {
  version: string;
};

/** The build keys of an app that works with the local backend at this address. */
export function localKeys({ host = 'localhost', port, mode }: { host?: string; port: number; mode: 'dev' | 'prod' }) {
  const backend = `http://${host}:${port}`;
  return {
    MODE: mode,
    VERSION_NAME: version,
    VERSION_CODE: '1',
    SERVER_API_IP: `http://${host}`,
    SERVER_API_PORT: String(port),
    WEB_SOCKET_ENPOINT: `ws://${host}:${port}`,
    DECRYPT_KEY: environment('DECRYPT_KEY'),
    REMOTE_CONFIG_URL: `${backend}/remote-config`,
    CRASH_REPORTS_URL: `${backend}/reports`,
    SLACK_POST_API_URL: `${backend}/reports`,
    ANALYTICS_URL: `${backend}/analytics`,
    ENGAGEMENT_URL: `${backend}/engagement`,
    MAPS_URL: `${backend}/maps`,
    SHORT_LINKS_URL: `${backend}/links`,
    LINKS_URL: `${backend}/links`,
    DEEPLINK_PREFIX: 'vindaro.example',
    DEEPLINK_LINK: 'app',
    BUNDLE_ID: 'com.vindaro.customer',
    SHARE_IMAGE_URL: `${backend}/pictures/landing.svg`,
    STORAGE_URL: `${backend}/storage`,
    IDENTITY_URL: `${backend}/identity`,
    IP_ECHO_URL: `${backend}/ip`,
    PUSH_URL: `${backend}/push`,
    CALLS_URL: `${backend}/calls`,
    // Builds for phones put their own in this place: `kits.js`.
    KITS: 'MAPS_ANDROID MAPS_IOS',
  };
}

export type Keys = Record<string, string>;

/** Hands the keys to a build; they win over those of `.env`. */
export const buildEnvironment = (keys: Keys): NodeJS.ProcessEnv => ({
  ...process.env,
  ...Object.fromEntries(Object.entries(keys).map(([name, value]) => [`APP_${name}`, value])),
});

/** What the page loads before the app. */
export const keysScript = (keys: Keys): string => `globalThis.__keys = ${JSON.stringify(keys)};\n`;

export function writeKeys(keys: Keys): void {
  const folder = new URL('../public/', import.meta.url);
  mkdirSync(folder, { recursive: true });
  writeFileSync(new URL('keys.js', folder), keysScript(keys));
}
