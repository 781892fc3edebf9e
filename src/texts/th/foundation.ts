import type en from '../en/foundation';
import type { Texts } from '../types';

export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'เชื่อมต่อ Vindaro ไม่ได้ ลองตรวจสอบอินเทอร์เน็ตแล้วลองอีกครั้ง',
} satisfies Texts<typeof en>;
