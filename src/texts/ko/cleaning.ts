import type en from '../en/cleaning';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
