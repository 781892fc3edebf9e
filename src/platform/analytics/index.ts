import { buildKey } from '../keys';
import type { BuildKey } from '../keys/types';
import { kits } from './kits';
import type { Analytics, AppMetrica, CrashReports, Engagement, Fields } from './types';

// The services that learn what customers do and where the app fails. A build has their own kits, or an address for each
// service, or neither: then nobody hears. `lib/reports/trackers` is the way to them: it decides what may leave the app.

/** Nobody waits for these services, and their failures concern nobody. */
function post(key: BuildKey, record: Fields): void {
  const address = buildKey(key);
  if (!/^https?:\/\//.test(address)) return;
  const request = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(record) };
  // First comes what the customer has tapped for.
  setTimeout(() => fetch(address, request).catch(() => {}), 0);
}

export const crashReports: CrashReports = kits.crashReports ?? {
  log: (text) => post('CRASH_REPORTS_URL', { log: text }),
  record: ({ name, message }) => post('CRASH_REPORTS_URL', { error: { name, message } }),
};

export const analytics: Analytics = kits.analytics ?? {
  logEvent: (name, parameters) => post('ANALYTICS_URL', { name, parameters }),
};

export const appMetrica: AppMetrica = kits.appMetrica ?? {
  activate: () => {},
  reportEvent: (name, parameters) => post('ANALYTICS_URL', { service: 'appMetrica', name, parameters }),
  reportUserProfile: (profile) => post('ANALYTICS_URL', { service: 'appMetrica', profile }),
  clearUserProfileId: () => post('ANALYTICS_URL', { service: 'appMetrica', profile: null }),
};

let identity: string | null = null;

const byAddress: Engagement = {
  recordEvent: (name, properties) => post('ENGAGEMENT_URL', { name, properties }),
  enablePersonalization: () => {},
  enableDeviceNetworkInfoReporting: () => {},
  setDebugLevel: () => {},
  registerForPush: () => {},
  setPushToken: (token) => post('ENGAGEMENT_URL', { pushToken: token }),
  async getAllInboxMessages() {
    const address = buildKey('ENGAGEMENT_URL');
    if (!/^https?:\/\//.test(address)) return [];
    const answer = await fetch(`${address}/inbox?identity=${encodeURIComponent(identity ?? '')}`);
    const messages: unknown = answer.ok ? await answer.json() : [];
    return Array.isArray(messages) ? messages : [];
  },
  markReadInboxMessageForId: (id) => post('ENGAGEMENT_URL', { readInboxMessage: id }),
  getIdentity: async () => identity,
  updateProfile: (profile) => post('ENGAGEMENT_URL', { profile }),
  login(profile) {
    identity = profile.Identity;
    post('ENGAGEMENT_URL', { login: profile });
  },
};

const service = kits.engagement ?? byAddress;

const INBOX_PATIENCE = 3_000;

export const engagement: Engagement = {
  ...service,
  /** The list waits for this service no longer than a moment, and shows without it. */
  getAllInboxMessages(customerId) {
    const read = async () => {
      // After a log-out the profile stays open until the next customer's is.
      const owner = await service.getIdentity().catch(() => null);
      return owner && owner !== customerId ? [] : service.getAllInboxMessages(customerId);
    };
    let timer: ReturnType<typeof setTimeout>;
    const late = new Promise<readonly unknown[]>((resolve) => {
      timer = setTimeout(() => resolve([]), INBOX_PATIENCE);
    });
    return Promise.race([read().catch(() => []), late]).finally(() => clearTimeout(timer));
  },
};
