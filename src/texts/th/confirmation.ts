import type en from '../en/confirmation';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
