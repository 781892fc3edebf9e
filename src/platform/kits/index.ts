import Constants from 'expo-constants';

/** What a build has with its keys alone; `kits.js` says which. */
export type Kit =
  'FIREBASE' | 'CLEVERTAP' | 'APPMETRICA' | 'GOOGLE' | 'FACEBOOK' | 'APPLE' | 'MAPS_ANDROID' | 'MAPS_IOS';

/**
 * Whether the build has the kit. Only then may its package be imported, and never statically: some start native code at
 * once. No browser has any.
 */
export const hasKit = (kit: Kit): boolean => {
  const kits = Constants.expoConfig?.extra?.kits as readonly Kit[] | undefined;
  return kits?.includes(kit) ?? false;
};
