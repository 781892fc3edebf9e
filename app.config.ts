import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withMainApplication } from 'expo/config-plugins';
import { withKits } from './kits';
import { BUILD_KEYS } from './src/platform/keys/names.ts';

// Everything that differs between builds comes from the environment; see .env.example.
const env = process.env;
const version = env.APP_VERSION_NAME || '1.0.0';
const build = env.APP_VERSION_CODE || '1';
/** Links of the web below this host and path open the app; README.md says what the host must serve. */
const linkHost = env.APP_DEEPLINK_PREFIX;
const updatesUrl = env.UPDATES_URL;
const updatesCertificate = env.UPDATES_CODE_SIGNING_CERTIFICATE;

// Several kits ask for these two, and the last one's words are shown.
const cameraPermission = 'Vindaro needs the camera for photos that you add, and to read your tasker’s code.';
const microphonePermission = 'Vindaro needs the microphone so that you can talk to your tasker.';
const quickActions = ['cleaning', 'experience', 'register', 'share'].map((name) => `quick_action_${name}`);
const PHOTOS = 'android.permission.READ_MEDIA_IMAGES';

const config: ExpoConfig = {
  name: 'Vindaro',
  slug: 'vindaro',
  scheme: 'vindaro',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/app/icon.png',
  ios: {
    bundleIdentifier: 'com.vindaro.customer',
    buildNumber: build,
    supportsTablet: false,
    ...(linkHost && { associatedDomains: [`applinks:${linkHost}`] }),
    infoPlist: {
      UIBackgroundModes: ['audio'],
      LSApplicationQueriesSchemes: ['tel', 'mailto', 'zalo', 'line', 'whatsapp'],
    },
  },
  android: {
    package: 'com.vindaro.customer',
    versionCode: Number(build),
    adaptiveIcon: { foregroundImage: './assets/app/adaptive-icon.png', backgroundColor: '#FFE8D8' },
    ...(linkHost && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [{ scheme: 'https', host: linkHost, pathPrefix: `/${env.APP_DEEPLINK_LINK ?? ''}` }],
        },
      ],
    }),
    // For headsets in calls.
    permissions: ['android.permission.BLUETOOTH_CONNECT'],
    // Some packages ask for more than the app needs.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_MEDIA_AUDIO',
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/app/favicon.png' },
  // Scripts are only ever updated from a known address and when their signature fits.
  updates:
    updatesUrl && updatesCertificate
      ? {
          url: updatesUrl,
          codeSigningCertificate: updatesCertificate,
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
        sounds: ['bells', 'notify', 'id_bells', 'id_notify'].map((name) => `./assets/sounds/${name}.wav`),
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
    ['expo-tracking-transparency', { userTrackingPermission: 'This shows us which of our ads bring customers.' }],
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
      ...Object.fromEntries(BUILD_KEYS.map((name) => [name, env[`APP_${name}`]])),
      VERSION_NAME: version,
      VERSION_CODE: build,
    },
  },
};

// The kit that hears of screenshots ends this permission with Android 13, for the photo library too. Said here, it lasts.
const withPhotos = withAndroidManifest(config, (project) => {
  const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
  const photos = manifest['uses-permission']?.find(({ $ }) => $['android:name'] === PHOTOS);
  if (!photos) throw new Error(`${PHOTOS} is missing`);
  Object.assign(photos.$, { 'tools:remove': 'android:maxSdkVersion' });
  return project;
});

// The app's colours are light. On a phone that is set to dark, Android would put a dark ground and dark bars around them.
const withLightBars = withMainApplication(withPhotos, (project) => {
  const start = 'super.onCreate()';
  const { contents } = project.modResults;
  if (!contents.includes(start)) throw new Error(`MainApplication: no ${start}`);
  const delegate = 'androidx.appcompat.app.AppCompatDelegate';
  const light = `${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)`;
  project.modResults.contents = contents.replace(start, `${start}\n    ${light}`);
  return project;
});

export default withKits(withLightBars);
