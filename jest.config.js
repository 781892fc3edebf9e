module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.ts', '<rootDir>/src/**/*.test.tsx'],
  resolver: 'react-native-reanimated/jest/resolver',
  testEnvironment: './scripts/test/environment.js',
  setupFiles: ['./jest.setup.js'],
  setupFilesAfterEnv: ['./jest.patience.js'],
  // Some tests start a local backend, which takes a while on a busy machine.
  testTimeout: 30_000,
  // A worker keeps memory of every file.
  workerIdleMemoryLimit: '500MB',
  // It takes apart all that it has loaded before it ends.
  workerGracefulExitTimeout: 10_000,
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '\\.svg$': '<rootDir>/scripts/test/picture.js' },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|expo|@expo|@react-navigation|@shopify|@native-html|stringify-entities|character-entities|marked|immer|@reduxjs|react-redux|reselect|redux|@noble|i18n-js))',
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
};
