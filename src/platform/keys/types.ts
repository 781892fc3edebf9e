import type { BUILD_KEYS } from './names.js';

export type BuildKey = (typeof BUILD_KEYS)[number];
