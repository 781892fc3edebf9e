import type en from '../en/foundation';
import type { Texts } from '../types';

export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Chưa kết nối được với Vindaro. Bạn kiểm tra mạng rồi thử lại nhé.',
} satisfies Texts<typeof en>;
