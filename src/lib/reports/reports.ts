import { Platform } from 'react-native';
import { ConfigHelpers, getVersionAppCode, getVersionAppName } from '@/lib/device/build';
import { buildKey } from '@/platform/keys';
import { codesOf, fieldsOf } from './redact';

export const CHANNEL_SLACK_NAME = {
  BOOKING_TASK_ERROR: 'booking-task-error',
  ERROR_CHOOSE_ADDRESS: 'error-choose-address',
  SIGN_IN_ERROR: 'sign-in-error',
  SIGN_IN_SOCIAL_ERROR: 'error-login',
  SIGN_UP_ERROR: 'sign-up-error',
} as const;

export type ReportChannel =
  | 'api-error-v3'
  | 'api-error-502'
  | 'asker-sms-error-tracking'
  | (typeof CHANNEL_SLACK_NAME)[keyof typeof CHANNEL_SLACK_NAME];

// Reports are a side path: nobody waits for them and their failures concern nobody.
function post(address: string, body: string, type: 'json' | 'x-www-form-urlencoded'): void {
  if (ConfigHelpers.isE2ETesting || !/^https?:\/\//.test(address)) return;
  const headers = { Accept: 'application/json', 'Content-Type': `application/${type}` };
  fetch(address, { method: 'POST', headers, body }).catch(() => {});
}

/** Posts a text to the team's channel. It passes many hands: `fieldsOf` and `codesOf` tell what it may say of a record. */
export function sendToSlack(text = 'Post to slack', channel: ReportChannel = 'api-error-v3'): void {
  const address = buildKey('SLACK_POST_API_URL');
  if (!address) return;
  const form = { token: buildKey('SLACK_POST_TOKEN'), channel, as_user: 'vindaro bot', text };
  const pairs = Object.entries(form).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  // Addresses are written down on their way.
  post(address, pairs.join('&'), 'x-www-form-urlencoded');
}

export const build = () => ({
  platform: Platform.OS,
  versionName: getVersionAppName(),
  versionCode: getVersionAppCode(),
});

export function sendToSlackBookingError({ serviceName, error = null }: { serviceName: string; error?: unknown }): void {
  const record = { name: `Post task ${serviceName} error`, ...build(), error: codesOf(error) };
  sendToSlack(JSON.stringify(record), CHANNEL_SLACK_NAME.BOOKING_TASK_ERROR);
}

/** The second form: to the address of one channel. */
export function postToWebhook({ error, params }: { error?: unknown; params?: unknown }): void {
  const record = {
    ...build(),
    ...(error !== undefined && { error: JSON.stringify(codesOf(error)) }),
    ...(params !== undefined && { params: fieldsOf(params) }),
  };
  post(buildKey('SLACK_WEBHOOK_URL'), JSON.stringify({ text: JSON.stringify(record) }), 'json');
}
