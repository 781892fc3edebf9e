import type en from '../en/taskDetail';
import type { Texts } from '../types';

export default {} satisfies Texts<typeof en>;
