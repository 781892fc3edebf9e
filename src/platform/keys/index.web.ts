import type { BuildKey } from './types';

declare global {
  // Written by keys.js, which the server of the page makes for the ports in use.
  var __keys: Record<string, string> | undefined;
}

/** A value that the build was made with; empty when it was made without it. */
export const buildKey = (name: BuildKey): string => globalThis.__keys?.[name] ?? '';
