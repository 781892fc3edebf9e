import type en from '../en/foundation';
import type { Texts } from '../types';

export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Vindaro belum bisa dihubungi. Cek koneksimu, lalu coba lagi.',
} satisfies Texts<typeof en>;
