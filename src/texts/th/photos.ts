import type en from '../en/photos';
import type { Texts } from '../types';

export default {
  'PHOTOS.ADD': 'เพิ่มรูป',
  'PHOTOS.ONE': '{{name}} รูปที่ {{t}}',
  'PHOTOS.REMOVE': 'ลบ: {{photo}}',
  'PHOTOS.MOST': 'ใส่รูปได้ไม่เกิน {{max}} รูป',
} satisfies Texts<typeof en>;
