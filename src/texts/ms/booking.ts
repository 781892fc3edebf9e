import type en from '../en/booking';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
