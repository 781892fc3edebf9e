import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withKits } from './kits';
import { withNative } from './native';
import { BUILD_KEYS, CONTACTS } from './src/platform/keys/names';

// Everything that differs between builds comes from the environment; see .env.example.
const env = process.env;
const id = 'com.vindaro.customer';
const version = env.APP_VERSION_NAME || '1.0.0';
const build = env.APP_VERSION_CODE || '1';
/** Links of the web below this host and path open the app; README.md says what the host must serve. */
const linkPath = env.APP_DEEPLINK_LINK;
// Without a path, the app would open for every page of the host.
const linkHost = linkPath && env.APP_DEEPLINK_PREFIX;
const updatesUrl = env.UPDATES_URL;
const updatesCertificate = env.UPDATES_CODE_SIGNING_CERTIFICATE;

// Several kits ask for these two, and the last one's words are shown.
const cameraPermission = 'Vindaro needs the camera for photos that you add, and to read your tasker’s code.';
const microphonePermission = 'Vindaro needs the microphone so that you can talk to your tasker.';
const quickActions = ['cleaning', 'experience', 'register', 'share'].map((name) => `quick_action_${name}`);

const config: ExpoConfig = {
  name: 'Vindaro',
  slug: 'vindaro',
  scheme: 'vindaro',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/app/icon.png',
  ios: {
    bundleIdentifier: id,
    buildNumber: build,
    supportsTablet: false,
    // Who signs; simulators do without.
    appleTeamId: env.APPLE_TEAM_ID || undefined,
    // It encrypts connections, sign-ins and payments, all of which Apple exempts.
    config: { usesNonExemptEncryption: false },
    ...(linkHost && { associatedDomains: [`applinks:${linkHost}`] }),
    infoPlist: {
      // Calls; and messages that arrive in the background, for the number at the app's icon.
      UIBackgroundModes: ['audio', 'remote-notification'],
      LSApplicationQueriesSchemes: ['tel', 'mailto', 'zalo', 'line', 'whatsapp'],
    },
  },
  android: {
    package: id,
    versionCode: Number(build),
    adaptiveIcon: { foregroundImage: './assets/app/adaptive-icon.png', backgroundColor: '#FFE8D8' },
    ...(linkHost && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [{ scheme: 'https', host: linkHost, pathPrefix: `/${linkPath}` }],
        },
      ],
    }),
    // For headsets in calls.
    permissions: ['android.permission.BLUETOOTH_CONNECT'],
    // Some packages ask for more than the app needs. Photos come from the system's own dialog.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/app/favicon.png' },
  // Scripts are only ever updated from a known address and when their signature fits.
  updates:
    updatesUrl && updatesCertificate
      ? {
          url: updatesUrl,
          // Expo looks for it below this folder, whatever its path begins with.
          codeSigningCertificate: path.relative(__dirname, path.resolve(__dirname, updatesCertificate)),
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        }
      : { enabled: false },
  runtimeVersion: { policy: 'appVersion' },
  plugins: [
    'expo-font',
    'expo-localization',
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-notifications',
      {
        icon: './assets/app/notification.png',
        color: '#FF8228',
        sounds: [
          ...['bells', 'notify', 'id_bells', 'id_notify'].map((name) => `./assets/sounds/${name}.wav`),
          // The tones of calls on iPhones. This plugin puts them into the app's bundle, where the kit for calls looks.
          ...['ringback', 'busytone', 'ringtone'].map((name) => `./assets/sounds/incallmanager_${name}.mp3`),
        ],
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Vindaro needs your photos so that you can add them to a booking or a message.',
        cameraPermission,
        microphonePermission,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: 'Vindaro needs your photos so that you can add them to a booking or a message.',
        savePhotosPermission: 'Vindaro saves pictures to your photos when you ask for it.',
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Vindaro finds your address on the map when you ask for it.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'react-native-maps',
      { iosGoogleMapsApiKey: env.GOOGLE_MAPS_KEY_IOS, androidGoogleMapsApiKey: env.GOOGLE_MAPS_KEY_ANDROID },
    ],
    ['@config-plugins/react-native-webrtc', { cameraPermission, microphonePermission }],
    ['expo-camera', { cameraPermission, microphonePermission }],
    ['expo-audio', { enableBackgroundPlayback: false, microphonePermission }],
    'expo-video',
    [
      'expo-quick-actions',
      {
        androidIcons: Object.fromEntries(
          quickActions.map((name) => [
            name,
            { foregroundImage: `./assets/app/${name}.png`, backgroundColor: '#FFE8D8' },
          ]),
        ),
        iosIcons: Object.fromEntries(
          quickActions.map((name) => [
            name,
            { '2x': `./assets/app/${name}@2x.png`, '3x': `./assets/app/${name}@3x.png` },
          ]),
        ),
      },
    ],
    ['expo-splash-screen', { image: './assets/app/splash.png', backgroundColor: '#FFFAF4', imageWidth: 200 }],
  ],
  extra: {
    keys: {
      ...Object.fromEntries([...BUILD_KEYS, ...Object.keys(CONTACTS)].map((name) => [name, env[`APP_${name}`]])),
      BUNDLE_ID: id,
      VERSION_NAME: version,
      VERSION_CODE: build,
    },
  },
};

export default withKits(withNative(config));
