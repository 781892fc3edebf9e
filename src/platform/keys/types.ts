/*
 * Derives the key names from the lists themselves, so an unlisted name fails to compile.
 */
import type { BUILD_KEYS, CONTACTS } from './names.js';

export type BuildKey = (typeof BUILD_KEYS)[number] | keyof typeof CONTACTS;
