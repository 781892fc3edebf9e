import type { ConfigService } from './types';

/** Its kit runs on phones only. */
export const firebase: ConfigService | undefined = undefined;
