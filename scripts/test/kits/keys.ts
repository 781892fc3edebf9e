/*
 * Provides two sets of environment variables for the outside services, one filled and one blank.
 * Files are given as absolute paths beside this module, so a build can run from another folder.
 * The blank set takes its names from the filled one, so a key added there is blanked too.
 */
import path from 'node:path';

const file = (name: string): string => path.join(import.meta.dirname, name);

/** Made up, for builds with every kit; `kits.js` reads them. */
export const KIT_KEYS = {
  GOOGLE_SERVICES_JSON: file('google-services.json'),
  GOOGLE_SERVICES_PLIST: file('GoogleService-Info.plist'),
  CLEVERTAP_ACCOUNT_ID: 'local',
  CLEVERTAP_TOKEN: 'local',
  CLEVERTAP_REGION: 'sg1',
  APPMETRICA: 'on',
  APP_GOOGLE_IOS_CLIENT: 'local.apps.googleusercontent.com',
  FACEBOOK_APP_ID: '1',
  FACEBOOK_CLIENT_TOKEN: 'local',
  APPLE_SIGN_IN: 'on',
  GOOGLE_MAPS_KEY_ANDROID: 'local',
  GOOGLE_MAPS_KEY_IOS: 'local',
  APP_DEEPLINK_PREFIX: 'vindaro.example',
  APP_DEEPLINK_LINK: 'app',
  UPDATES_URL: 'https://vindaro.example/updates',
  UPDATES_CODE_SIGNING_CERTIFICATE: file('certificate.pem'),
};

/** Whatever this machine has in its `.env`. */
export const NO_KEYS = Object.fromEntries(Object.keys(KIT_KEYS).map((name) => [name, '']));
