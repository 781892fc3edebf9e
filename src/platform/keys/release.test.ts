/*
 * Loads the app's config under a prepared environment.
 */
import type { ExpoConfig } from 'expo/config';

it('carries what the app reads, and no key of the tools that make it', () => {
  // Set before the config is required, which would otherwise be evaluated without them.
  Object.assign(process.env, { APP_MODE: 'prod', APP_STORE_CONNECT_KEY: 'secret' });
  const { default: config } = jest.requireActual<{ default: ExpoConfig }>('../../../app.config');
  expect(config.extra?.keys.MODE).toBe('prod');
  expect(JSON.stringify(config)).not.toContain('secret');
});
