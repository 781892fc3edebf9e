/*
 * Empty, but needed: index.ts spreads this table and texts.test.ts loads it by name.
 */
import type en from '../en/payments';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
