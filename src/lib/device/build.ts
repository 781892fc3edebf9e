import { buildKey } from '@/platform/keys';
import { isOn } from '@/platform/keys/names';

export class ConfigHelpers {
  /** True under the device test harness; fixed for the run. */
  static readonly isE2ETesting: boolean = isOn(buildKey('E2E'));
}

const MODE_ENV = { MODE_DEV: 'dev', MODE_PROD: 'prod', MODE_TESTING: 'testing' } as const;

/** A development build talks to the development server. */
export const isDevMode = (): boolean => buildKey('MODE') === MODE_ENV.MODE_DEV || ConfigHelpers.isE2ETesting;
export const isProduction = (): boolean => buildKey('MODE') === MODE_ENV.MODE_PROD;

export const getVersionAppName = (): string => buildKey('VERSION_NAME');
export const getVersionAppCode = (): string => buildKey('VERSION_CODE');
