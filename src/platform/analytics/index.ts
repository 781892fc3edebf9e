import { buildKey } from '../keys';
import type { BuildKey } from '../keys/names.ts';

// The services that learn what customers do and where the app fails. Each gets its records at the address that the build
// has for it and is silent in a build without one. `lib/trackers` is the way to them: it decides what may leave the app.

type Fields = Readonly<Record<string, unknown>>;

/** Nobody waits for these services, and their failures concern nobody. */
function post(key: BuildKey, record: Fields): void {
  const address = buildKey(key);
  if (!/^https?:\/\//.test(address)) return;
  const headers = { 'Content-Type': 'application/json' };
  fetch(address, { method: 'POST', headers, body: JSON.stringify(record) }).catch(() => {});
}

export const crashReports = {
  log: (text: string): void => post('CRASH_REPORTS_URL', { log: text }),
  record: (error: unknown): void => post('CRASH_REPORTS_URL', { error }),
};

export const analytics = {
  logEvent: (name: string, parameters: Fields): void => post('ANALYTICS_URL', { name, parameters }),
};

/** The second analytics service. It needs its key from the key configuration first. */
export const appMetrica = {
  activate: (_key: string): void => {},
  reportEvent: (name: string, parameters: Fields): void =>
    post('ANALYTICS_URL', { service: 'appMetrica', name, parameters }),
  reportUserProfile: (profile: Fields): void => post('ANALYTICS_URL', { service: 'appMetrica', profile }),
  clearUserProfileId: (): void => post('ANALYTICS_URL', { service: 'appMetrica', profile: null }),
};

let identity: string | null = null;

const INBOX_PATIENCE = 3_000;

/** The list waits for this service no longer than a moment, and shows without it. */
async function readInbox(): Promise<readonly unknown[]> {
  const address = buildKey('ENGAGEMENT_URL');
  if (!/^https?:\/\//.test(address)) return [];
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), INBOX_PATIENCE);
  try {
    const answer = await fetch(`${address}/inbox?identity=${encodeURIComponent(identity ?? '')}`, {
      signal: aborter.signal,
    });
    const messages: unknown = answer.ok ? await answer.json() : [];
    return Array.isArray(messages) ? messages : [];
  } catch {
    return [];
  } finally {
    clearTimeout(timer);
  }
}

export const engagement = {
  recordEvent: (name: string, properties: Fields): void => post('ENGAGEMENT_URL', { name, properties }),
  enablePersonalization: (): void => {},
  enableDeviceNetworkInfoReporting: (_isOn: boolean): void => {},
  setDebugLevel: (_level: number): void => {},
  /** Lets the service send its own push messages, to the device of this token. */
  registerForPush: (): void => {},
  setPushToken: (token: string): void => post('ENGAGEMENT_URL', { pushToken: token }),
  /** What it keeps for the customer to read, as records of its own. */
  getAllInboxMessages: readInbox,
  markReadInboxMessageForId: (id: string): void => post('ENGAGEMENT_URL', { readInboxMessage: id }),
  /** Whose profile the service has open on this device. */
  getIdentity: async (): Promise<string | null> => identity,
  updateProfile: (profile: Fields): void => post('ENGAGEMENT_URL', { profile }),
  /** Opens that customer's profile, a new one where there is none. */
  login(profile: Fields & { Identity: string }): void {
    identity = profile.Identity;
    post('ENGAGEMENT_URL', { login: profile });
  },
};
