import { buildKey } from '../keys';

/** What a build has with its keys alone; `kits.js` says which. */
export type Kit =
  'FIREBASE' | 'CLEVERTAP' | 'APPMETRICA' | 'GOOGLE' | 'FACEBOOK' | 'APPLE' | 'MAPS_ANDROID' | 'MAPS_IOS';

/**
 * Whether the build has the kit. Only then may its package be imported, and never statically: some start native code at
 * once.
 */
export const hasKit = (kit: Kit): boolean => buildKey('KITS').split(' ').includes(kit);
