/**
 * What a build brings along. `app.config.ts` takes these from the environment, as `APP_` and the name, and nothing else:
 * the tools that make a release have keys of their own there.
 */
export const BUILD_KEYS = [
  'ANALYTICS_URL',
  'API_KEY_FIREBASE',
  'APP_STORE_ID',
  'BUNDLE_ID',
  'CALLS_URL',
  'CRASH_REPORTS_URL',
  'DECRYPT_KEY',
  'DEEPLINK_LINK',
  'DEEPLINK_PREFIX',
  'E2E',
  'ENGAGEMENT_URL',
  'GOOGLE_IOS_CLIENT',
  'IDENTITY_URL',
  'IP_ECHO_URL',
  'JOURNEYS',
  'LINKS_URL',
  'MAPS_URL',
  'MODE',
  'PUSH_PROVIDER_NAME_ANDROID',
  'PUSH_PROVIDER_NAME_IOS',
  'PUSH_URL',
  'REMOTE_CONFIG_URL',
  'SERVER_API_IP',
  'SERVER_API_PORT',
  'SHARE_IMAGE_URL',
  'SHORT_LINKS_URL',
  'SLACK_POST_API_URL',
  'SLACK_POST_TOKEN',
  'SLACK_WEBHOOK_URL',
  'STAFF_CODE_SHA256',
  'STORAGE_URL',
  'VERSION_CODE',
  'VERSION_NAME',
  'VN_PAY_ENVIRONMENT',
  'WEB_SOCKET_ENPOINT',
] as const;

export type BuildKey = (typeof BUILD_KEYS)[number];
