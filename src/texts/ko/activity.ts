/*
 * Korean table with no texts; the empty object passes the check.
 */
import type en from '../en/activity';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
