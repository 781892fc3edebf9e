import Constants from 'expo-constants';

/** The outside services that bring a kit of their own; `kits.js` says which keys each needs. */
export type Kit = 'FIREBASE' | 'CLEVERTAP' | 'APPMETRICA' | 'GOOGLE' | 'FACEBOOK' | 'APPLE';

/**
 * Whether the build has the kit. Only then may its package be imported, and never statically: some start native code at
 * once. No browser has any.
 */
export const hasKit = (kit: Kit): boolean => {
  const kits = Constants.expoConfig?.extra?.kits as readonly Kit[] | undefined;
  return kits?.includes(kit) ?? false;
};
