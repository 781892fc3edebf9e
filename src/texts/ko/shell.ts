import type en from '../en/shell';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
