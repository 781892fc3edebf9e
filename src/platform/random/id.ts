import { randomBytes } from '.';

/** Nobody can guess it, and no two are alike. */
export const randomId = (): string =>
  Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
