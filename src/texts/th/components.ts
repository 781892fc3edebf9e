import type en from '../en/components';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
