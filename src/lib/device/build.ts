import { buildKey } from '@/platform/keys';

export class ConfigHelpers {
  /** True under the device test harness; fixed for the run. */
  static readonly isE2ETesting: boolean = buildKey('E2E') === 'true';
}

/** A development build talks to the development server. */
export const isDevMode = (): boolean => buildKey('MODE') === 'dev' || ConfigHelpers.isE2ETesting;

export const getVersionAppName = (): string => buildKey('VERSION_NAME');
export const getVersionAppCode = (): string => buildKey('VERSION_CODE');
