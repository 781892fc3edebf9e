import type en from '../en/foundation';
import type { Texts } from '../types';

export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Vindaro에 연결할 수 없어요. 네트워크를 확인하고 다시 시도해 주세요.',
} satisfies Texts<typeof en>;
