import Constants from 'expo-constants';

/** A value that the build was made with; empty when it was made without it. */
export const buildKey = (name: string): string => {
  const keys = Constants.expoConfig?.extra?.keys as Record<string, string> | undefined;
  return keys?.[name] ?? '';
};
