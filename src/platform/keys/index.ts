import Constants from 'expo-constants';
import type { BuildKey } from './types';

/** A value that the build was made with; empty when it was made without it. */
export const buildKey = (name: BuildKey): string => {
  const keys = Constants.expoConfig?.extra?.keys as Record<string, string> | undefined;
  return keys?.[name] ?? '';
};
