import { isProduction } from '@/lib/device/build';
import { getUserIdGlobal } from '@/lib/globals';
import { removeNullValues } from '@/lib/tools/objects';
import { appMetrica, engagement } from '@/platform/analytics';
import { YesNo } from '../constants/analytics.ts';
import { redact } from './redact';

// How events reach the analytics services. Recording is a side path: nobody waits for it and it never fails a caller.

export type Fields = Record<string, unknown>;

const withoutEmpty = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

export const truthy = (fields: Fields): Fields => withoutEmpty(redact(fields) as Fields);

const pick = (fields: object, names: readonly string[]): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => names.includes(name)));

/** What only looks like a one-time code or a customer's note: the code of a voucher, the terms of the operator's message. */
const PUBLIC_FIELDS: Readonly<Record<string, readonly string[] | undefined>> = {
  mk_redeem_success: ['code'],
  mk_app_inbox_used: ['note'],
};

// --- The second analytics service -------------------------------------------------------------------------------

let isReady = false;

/** Events go there once the key configuration has brought its key. */
export function startAppMetrica(key: string): void {
  appMetrica.activate(key);
  isReady = true;
}
export const isAppMetricaReady = (): boolean => isReady;
export const clearAppMetricaProfile = (): void => appMetrica.clearUserProfileId();

const TASK = ['serviceId', 'serviceName', 'country', 'city', 'statusUser'];

/** The events that it gets, each with the only properties that it gets. */
export const listEventAppmetrica: Readonly<Record<string, readonly string[]>> = {
  mk_register_success: ['phone', 'registerWith', 'referralCode', 'countryCode'],
  mk_login_success: ['loginWith', 'phone', 'countryCode'],
  mk_task_abandoned: [...TASK, 'isLoggedIn', 'step', 'action'],
  mk_task_post_success: [...TASK, 'promotionCode'],
  mk_task_canceled: [...TASK, 'promotionCode', 'reasonCancel'],
  mk_rate_tasker: [...TASK, 'feedBack', 'star'],
  mk_logout_success: ['phone', 'countryCode', 'userId'],
};

const listed = (event: string | null | undefined): readonly string[] | undefined =>
  event && Object.hasOwn(listEventAppmetrica, event.toLowerCase())
    ? listEventAppmetrica[event.toLowerCase()]
    : undefined;

export const checkEventAppmetrica = (event: string | null | undefined): boolean => listed(event) !== undefined;

export function filterParamsAppmetrica(event?: string | null, properties?: Fields | null): Fields | null {
  const names = listed(event);
  return names && properties ? pick(properties, names) : null;
}

// --- Events -----------------------------------------------------------------------------------------------------

export function trackEventCleverTap(event: string, properties: Fields = {}): void {
  if (!isProduction()) return;
  try {
    const kept = { ...truthy(properties), ...withoutEmpty(pick(properties, PUBLIC_FIELDS[event] ?? [])) };
    engagement.recordEvent(event, { ...kept, isLoggedIn: getUserIdGlobal() ? YesNo.Yes : YesNo.No });
    if (isReady && checkEventAppmetrica(event)) {
      appMetrica.reportEvent(event, filterParamsAppmetrica(event, kept) ?? {});
    }
  } catch {
    // See above: nobody's concern.
  }
}

/** A tracker: its event and what becomes of its arguments. */
export const tracker =
  <Args extends unknown[]>(event: string, map: (...args: Args) => Fields) =>
  (...args: Args): void =>
    trackEventCleverTap(event, map(...args));

/** A tracker whose record goes out as it comes. */
export const passing = <Properties extends object>(event: string) =>
  tracker(event, (properties: Properties) => properties as Fields);

export const engagementDate = (date: string | Date | number | null | undefined): string | null => {
  const time = date ? new Date(date).getTime() : Number.NaN;
  return Number.isNaN(time) ? null : `$D_${Math.floor(time / 1000)}`;
};

/** What an event says besides, as the one text that it has for that. */
export const infoText = (info: unknown): string | null => {
  const cleaned = removeNullValues(redact(info) as object);
  return cleaned && Object.keys(cleaned).length > 0 ? JSON.stringify(cleaned) : null;
};
