/*
 * Vietnamese labels for adding, numbering and removing photos.
 */
import type en from '../en/photos';
import type { Texts } from '../types';

export default {
  'PHOTOS.ADD': 'Thêm ảnh',
  'PHOTOS.ONE': '{{name}}, ảnh {{t}}',
  'PHOTOS.REMOVE': 'Bỏ: {{photo}}',
} satisfies Texts<typeof en>;
