import type en from '../en/foundation';
import type { Texts } from '../types';

export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Vindaro tidak dapat dihubungi. Semak sambungan anda dan cuba lagi.',
} satisfies Texts<typeof en>;
