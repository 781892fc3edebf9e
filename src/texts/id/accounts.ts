/*
 * Adds no Indonesian texts; its type-only imports vanish when compiled.
 */
import type en from '../en/accounts';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
