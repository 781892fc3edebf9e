import type { Kits } from './types';

/** The services' own kits run on phones only. */
export const kits: Kits = {};
