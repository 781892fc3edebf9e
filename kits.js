// The kits of the outside services. A kit is part of the builds that have its keys and of no others: there it is neither
// linked nor bundled, and the app does without. Read by Expo, Metro and the phones' build tools, so it must run as it is.
const {
  AndroidConfig,
  withAppDelegate,
  withEntitlementsPlist,
  withPodfile,
  withSettingsGradle,
} = require('expo/config-plugins');

const isTest = process.env.NODE_ENV === 'test';
try {
  // Expo has read it already, the phones' build tools have not.
  if (!isTest) process.loadEnvFile(`${__dirname}/.env`);
} catch {
  // There need not be one.
}
const env = isTest ? {} : process.env;

const firebase = (name) => `@react-native-firebase/${name}`;
const hasFirebase = Boolean(env.GOOGLE_SERVICES_JSON && env.GOOGLE_SERVICES_PLIST);
const googleClient = env.APP_GOOGLE_IOS_CLIENT;

const KITS = {
  FIREBASE: {
    isThere: hasFirebase,
    packages: ['app', 'analytics', 'crashlytics', 'messaging', 'remote-config'].map(firebase),
    plugins: [
      firebase('app'),
      firebase('crashlytics'),
      ['expo-build-properties', { ios: { useFrameworks: 'dynamic' } }],
    ],
  },
  CLEVERTAP: {
    isThere: env.CLEVERTAP_ACCOUNT_ID && env.CLEVERTAP_TOKEN,
    packages: ['clevertap-react-native', '@clevertap/clevertap-expo-plugin', 'engagement-messages'],
    plugins: [
      [
        '@clevertap/clevertap-expo-plugin',
        {
          accountId: env.CLEVERTAP_ACCOUNT_ID,
          accountToken: env.CLEVERTAP_TOKEN,
          accountRegion: env.CLEVERTAP_REGION,
          ios: { mode: 'development' },
          // Its own service would take every message from expo-notifications; modules/engagement-messages shows its part.
          android: { features: { enablePush: false } },
        },
      ],
    ],
  },
  // Its key comes from the backend, country by country.
  APPMETRICA: { isThere: env.APPMETRICA, packages: ['@appmetrica/react-native-analytics'], plugins: [] },
  GOOGLE: {
    isThere: googleClient,
    packages: ['@react-native-google-signin/google-signin'],
    plugins: [
      [
        '@react-native-google-signin/google-signin',
        {
          iosUrlScheme: googleClient?.split('.').reverse().join('.'),
          // Both bring some of the same libraries, which must come from one place.
          ...(hasFirebase && { iosDependencyManager: 'spm' }),
        },
      ],
    ],
  },
  FACEBOOK: {
    isThere: env.FACEBOOK_APP_ID && env.FACEBOOK_CLIENT_TOKEN,
    packages: ['react-native-fbsdk-next'],
    plugins: [
      [
        'react-native-fbsdk-next',
        {
          appID: env.FACEBOOK_APP_ID,
          clientToken: env.FACEBOOK_CLIENT_TOKEN,
          displayName: 'Vindaro',
          scheme: `fb${env.FACEBOOK_APP_ID}`,
        },
      ],
    ],
  },
  APPLE: {
    isThere: env.APPLE_SIGN_IN,
    packages: ['expo-apple-authentication'],
    plugins: ['expo-apple-authentication'],
  },
};

const there = Object.keys(KITS).filter((name) => KITS[name].isThere);
const absent = Object.values(KITS).flatMap((kit) => (kit.isThere ? [] : kit.packages));

exports.absent = absent;

exports.withKits = (config) => {
  const edit = (withFile, from, to) =>
    withFile(config, (file) => {
      const { contents } = file.modResults;
      if (!contents.includes(from)) throw new Error(`Kits: no ${from}`);
      file.modResults.contents = contents.replace(from, to);
      return file;
    });

  config.plugins.push(...there.flatMap((name) => KITS[name].plugins));
  config.extra.kits = there;
  if (hasFirebase) {
    config.android.googleServicesFile = env.GOOGLE_SERVICES_JSON;
    config.ios.googleServicesFile = env.GOOGLE_SERVICES_PLIST;
    // Its own plugin does not find the place.
    edit(withAppDelegate, 'let delegate =', 'FirebaseApp.configure()\n    let delegate =');
  }
  // Expo asks for this right as soon as the package is installed, and no profile without it would sign the app.
  if (!KITS.APPLE.isThere) {
    withEntitlementsPlist(config, (file) => {
      delete file.modResults['com.apple.developer.applesignin'];
      return file;
    });
  }
  // Some of the plugins lift what the app blocks.
  AndroidConfig.Permissions.withBlockedPermissions(config, config.android.blockedPermissions);
  const list = JSON.stringify(absent);
  edit(withSettingsGradle, 'expoAutolinking.useExpo', `expoAutolinking.exclude = ${list}\nexpoAutolinking.useExpo`);
  edit(withPodfile, 'use_expo_modules!', `use_expo_modules!(exclude: ${list})`);
  return config;
};
