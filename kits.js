// The kits of the outside services. A kit is part of the builds that have its keys and of no others: there it is neither
// linked nor bundled, and the app does without. Read by Expo, Metro and the phones' build tools, so it must run as it is.
const {
  AndroidConfig,
  withAppDelegate,
  withDangerousMod,
  withEntitlementsPlist,
  withPodfile,
  withSettingsGradle,
} = require('expo/config-plugins');
const { edit } = require('./native');
const { isOn } = require('./src/platform/keys/names');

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

/**
 * `collects` names what the kit learns of customers, in the words of Apple's privacy manifests, and `purposes` what for.
 * `tracks` is the part of it that follows customers from an ad into the app, through `tracksThrough`.
 * `src/lib/reports` decides what is sent: whoever changes that changes these.
 */
const KITS = {
  FIREBASE: {
    isThere: hasFirebase,
    packages: [
      ...['app', 'analytics', 'crashlytics', 'messaging', 'remote-config'].map(firebase),
      'expo-tracking-transparency',
    ],
    plugins: [
      firebase('app'),
      firebase('crashlytics'),
      [
        'expo-build-properties',
        // CleverTap's kit and the pictures' library that it shares with the app don't link as frameworks.
        { ios: { useFrameworks: 'dynamic', forceStaticLinking: ['CleverTap-iOS-SDK', 'SDWebImage'] } },
      ],
      ['expo-tracking-transparency', { userTrackingPermission: 'This shows us which of our ads bring customers.' }],
    ],
    collects: ['ProductInteraction', 'PurchaseHistory', 'CrashData', 'PhoneNumber', 'UserID', 'DeviceID'],
    tracks: ['ProductInteraction', 'PurchaseHistory', 'DeviceID'],
    tracksThrough: ['app-analytics-services-att.com'],
  },
  CLEVERTAP: {
    isThere: env.CLEVERTAP_ACCOUNT_ID && env.CLEVERTAP_TOKEN,
    packages: ['clevertap-react-native', '@clevertap/clevertap-expo-plugin', 'engagement-messages'],
    // It wants fs-extra, too, and doesn't bring it along.
    plugins: [
      [
        '@clevertap/clevertap-expo-plugin',
        {
          accountId: env.CLEVERTAP_ACCOUNT_ID,
          accountToken: env.CLEVERTAP_TOKEN,
          accountRegion: env.CLEVERTAP_REGION,
          // Names, numbers and addresses of mail are enciphered on the phone.
          encryptionLevel: 1,
          ios: { mode: 'development' },
          // Its own service would take every message from expo-notifications; modules/engagement-messages shows its part.
          android: { features: { enablePush: false } },
        },
      ],
    ],
    collects: [
      'ProductInteraction',
      'PurchaseHistory',
      'Name',
      'EmailAddress',
      'PhoneNumber',
      'PhysicalAddress',
      'PhotosorVideos',
      'OtherUserContent',
      'UserID',
      'DeviceID',
    ],
    purposes: ['Analytics', 'DeveloperAdvertising'],
  },
  // Its key comes from the backend, country by country.
  APPMETRICA: {
    isThere: isOn(env.APPMETRICA),
    packages: ['@appmetrica/react-native-analytics'],
    collects: ['ProductInteraction', 'PurchaseHistory', 'CrashData', 'Name', 'PhoneNumber', 'UserID', 'DeviceID'],
  },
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
    isThere: isOn(env.APPLE_SIGN_IN),
    packages: ['expo-apple-authentication'],
    plugins: ['expo-apple-authentication'],
  },
  // The package is there for Apple's map, too.
  MAPS_ANDROID: { isThere: env.GOOGLE_MAPS_KEY_ANDROID },
  MAPS_IOS: { isThere: env.GOOGLE_MAPS_KEY_IOS },
};

const there = Object.keys(KITS).filter((name) => KITS[name].isThere);
const absent = Object.values(KITS).flatMap(({ isThere, packages = [] }) => (isThere ? [] : packages));

/** What the app itself learns of customers and keeps with their account. */
const COLLECTED = [
  'Name',
  'EmailAddress',
  'PhoneNumber',
  'PhysicalAddress',
  'PreciseLocation',
  'PaymentInfo',
  'PurchaseHistory',
  'PhotosorVideos',
  'OtherUserContent',
  'CustomerSupport',
  'UserID',
  'DeviceID',
];

const privacyManifest = () => {
  const kits = there.map((name) => KITS[name]);
  const apple = (name) => `NSPrivacyCollectedDataType${name}`;
  const uses = [
    { collects: COLLECTED, purposes: ['AppFunctionality'] },
    ...kits.map(({ collects = [], purposes = ['Analytics'] }) => ({ collects, purposes })),
  ];
  const row = (name) => ({
    NSPrivacyCollectedDataType: apple(name),
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: kits.some(({ tracks = [] }) => tracks.includes(name)),
    NSPrivacyCollectedDataTypePurposes: [
      ...new Set(uses.flatMap(({ collects, purposes }) => (collects.includes(name) ? purposes : []))),
    ].map((purpose) => apple(`Purpose${purpose}`)),
  });
  const domains = kits.flatMap(({ tracksThrough = [] }) => tracksThrough);
  return {
    NSPrivacyTracking: domains.length > 0,
    NSPrivacyTrackingDomains: domains,
    NSPrivacyCollectedDataTypes: [...new Set(uses.flatMap(({ collects }) => collects))].map(row),
  };
};

/** Only while the projects are made: the app carries its configuration along, and would show this computer's paths. */
const withFirebaseFiles = (config) => {
  const files = { android: env.GOOGLE_SERVICES_JSON, ios: env.GOOGLE_SERVICES_PLIST };
  for (const [platform, googleServicesFile] of Object.entries(files)) {
    withDangerousMod(config, [
      platform,
      (project) => {
        Object.assign(project[platform], { googleServicesFile });
        return project;
      },
    ]);
  }
  return config;
};

exports.absent = absent;

exports.withKits = (config) => {
  config.plugins.push(...there.flatMap((name) => KITS[name].plugins ?? []));
  config.extra.keys.KITS = there.join(' ');
  config.ios.privacyManifests = privacyManifest();
  if (hasFirebase) {
    // After Firebase's own plugin, so that it runs before.
    config.plugins.push(withFirebaseFiles);
    // Its own plugin does not find the place.
    edit(config, withAppDelegate, 'let delegate =', 'FirebaseApp.configure()\n    let delegate =');
  }
  if (!KITS.APPLE.isThere) {
    withEntitlementsPlist(config, (file) => {
      if (KITS.GOOGLE.isThere || KITS.FACEBOOK.isThere) {
        throw new Error(
          'Apple refuses apps with the sign-in of Google or Facebook that lack its own: APPLE_SIGN_IN=on',
        );
      }
      // Expo asks for this right as soon as the package is installed, and no profile without it would sign the app.
      delete file.modResults['com.apple.developer.applesignin'];
      return file;
    });
  }
  // Some of the plugins lift what the app blocks.
  AndroidConfig.Permissions.withBlockedPermissions(config, config.android.blockedPermissions);
  const list = JSON.stringify(absent);
  const linking = 'expoAutolinking.useExpo';
  edit(config, withSettingsGradle, linking, `expoAutolinking.exclude = ${list}\n${linking}`);
  edit(config, withPodfile, 'use_expo_modules!', `use_expo_modules!(exclude: ${list})`);
  return config;
};
