/**
 * What a build brings along. `app.config.ts` takes these from the environment, as `APP_` and the name, and nothing else:
 * the tools that make a release have keys of their own there.
 * Read by the phones' build tools, so it must run as it is.
 */
exports.BUILD_KEYS = /** @type {const} */ ([
  'ANALYTICS_URL',
  'API_KEY_FIREBASE',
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
  'KITS',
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
]);

/**
 * Where customers find the operator, by the keys that set it. All of these are made up: no release is built before each key
 * has a value, or "off" for an account that there isn't.
 */
exports.CONTACTS = {
  WEBSITE_VN: 'https://vindaro.example/vn',
  WEBSITE_TH: 'https://vindaro.example/th',
  WEBSITE_ID: 'https://vindaro.example/id',
  WEBSITE_MY: 'https://vindaro.example/my',
  SUPPORT_PHONE_VN: '1900000000',
  SUPPORT_PHONE_TH: '020000000',
  SUPPORT_PHONE_ID: '0210000000',
  SUPPORT_PHONE_MY: '0300000000',
  SUPPORT_EMAIL_VN: 'support.vn@vindaro.example',
  SUPPORT_EMAIL_TH: 'support.th@vindaro.example',
  SUPPORT_EMAIL_ID: 'support.id@vindaro.example',
  SUPPORT_EMAIL_MY: 'support.my@vindaro.example',
  ZALO_VN: 'https://zalo.me/vindaro',
  LINE_TH: 'https://line.me/R/ti/p/@vindaro',
  WHATSAPP_ID: 'https://wa.me/6280000000000',
  WHATSAPP_MY: 'https://wa.me/60100000000',
  FACEBOOK_VN: 'https://www.facebook.com/vindaro.vn',
  FACEBOOK_TH: 'https://www.facebook.com/vindaro.th',
  FACEBOOK_MY: 'https://www.facebook.com/vindaro.my',
  YOUTUBE_VN: 'https://www.youtube.com/@vindaro',
  YOUTUBE_TH: 'https://www.youtube.com/@vindaro.th',
  INSTAGRAM_TH: 'https://www.instagram.com/vindaro.th',
  INSTAGRAM_MY: 'https://www.instagram.com/vindaro.my',
  APP_STORE_ID: '0000000000',
};

/** How every key is read that switches something. */
exports.isOn = (/** @type {string | undefined} */ value) => Boolean(value) && !/^(off|no|false|0)$/i.test(value ?? '');
