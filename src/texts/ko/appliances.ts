/*
 * Korean appliance table, empty as well and still type-checked.
 */
import type en from '../en/appliances';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
