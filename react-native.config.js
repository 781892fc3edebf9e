const { absent } = require('./kits');

const off = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    // On Android it would take every message before expo-notifications sees it.
    '@react-native-firebase/messaging': { platforms: { android: null } },
    ...Object.fromEntries(absent.map((name) => [name, off])),
  },
};
