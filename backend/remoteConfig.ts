import { keys } from './environment.ts';
import type { World } from './model.ts';

/** Values as the service gives them: records travel as their JSON text. */
export const remoteConfig = (world: World, address: string): Record<string, unknown> => ({
  BASE_URL: address,
  DECRYPT_KEY: keys.decrypt,
  ACCESS_KEY_ENV: JSON.stringify(keys.env),
  URL_DEEP_LINK: `${address}/links/`,
  ENABLE_NEW_FEATURE_PUZZLE_GAME: true,
  ENABLE_NEW_FEATURE_WATER_GUN: true,
  IS_OPEN_GET_IS_MATCH_FIX_FIND_TASK_DISTRICT: true,
  ...world.remoteConfig,
});
