/*
 * Thai labels for adding, numbering and removing photos; {{t}} is the photo's number.
 */
import type en from '../en/photos';
import type { Texts } from '../types';

export default {
  'PHOTOS.ADD': 'เพิ่มรูป',
  'PHOTOS.ONE': '{{name}} รูปที่ {{t}}',
  'PHOTOS.REMOVE': 'ลบ: {{photo}}',
} satisfies Texts<typeof en>;
