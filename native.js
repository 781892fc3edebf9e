// Changes to the phones' projects that no package makes. Read by Expo and the phones' build tools, so it must run as it is.
const { readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withMainApplication,
} = require('expo/config-plugins');

const put = (contents, from, to) => {
  if (!contents.includes(from)) throw new Error(`The native project has no ${from}`);
  return contents.replace(from, () => to);
};

/** Puts one text in the place of another in a file of the native project. */
const edit = (config, withFile, from, to) =>
  withFile(config, (file) => {
    file.modResults.contents = put(file.modResults.contents, from, to);
    return file;
  });

/** For files that Expo has no way of its own to. */
const withSceneDelegate = (config, action) =>
  withDangerousMod(config, [
    'ios',
    async (project) => {
      const { platformProjectRoot, projectRoot } = project.modRequest;
      const name = IOSConfig.XcodeUtils.getProjectName(projectRoot);
      const file = path.join(platformProjectRoot, name, 'SceneDelegate.swift');
      const { modResults } = await action({ modResults: { contents: readFileSync(file, 'utf8') } });
      writeFileSync(file, modResults.contents);
      return project;
    },
  ]);

const delegate = 'androidx.appcompat.app.AppCompatDelegate';

/** Where the shell has a key for the store, a release is signed with it; neither file nor password is written down. */
const SIGNING = `signingConfigs {
        if (System.getenv('ANDROID_KEYSTORE')) release {
            storeFile file(System.getenv('ANDROID_KEYSTORE'))
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD') ?: System.getenv('ANDROID_KEYSTORE_PASSWORD')
        }`;

const SHORTCUT = `
  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    // The shortcut that starts the app comes with its scene; expo-quick-actions looks among the launch options.
    if let item = connectionOptions.shortcutItem {
      let shortcuts = ExpoQuickActionsAppDelegate()
      _ = shortcuts.application(UIApplication.shared, didFinishLaunchingWithOptions: [.shortcutItem: item])
    }
    super.scene(scene, willConnectTo: session, options: connectionOptions)
  }
}`;

exports.edit = edit;

exports.withNative = (config) => {
  withAndroidManifest(config, (project) => {
    // Else other apps can lay their screens into this one's task, up to Android 10.
    AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults).$['android:taskAffinity'] = '';
    return project;
  });
  // The app's colours are light. On a phone that is set to dark, Android would put a dark ground and bars around them.
  const start = 'super.onCreate()';
  edit(config, withMainApplication, start, `${start}\n    ${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)`);
  edit(config, withAppBuildGradle, 'signingConfigs {', SIGNING);
  const signing = 'signed-apk-android.\n            signingConfig ';
  edit(config, withAppBuildGradle, signing, `${signing}signingConfigs.findByName('release') ?: `);
  edit(
    config,
    withSceneDelegate,
    'internal import Expo',
    'internal import Expo\ninternal import ExpoQuickActions\nimport UIKit',
  );
  edit(config, withSceneDelegate, '\n}', SHORTCUT);
  return config;
};
