import { digest } from './digest';

/** What leaves the app in place of a password. */
export const passwordDigest = digest;
