/*
 * Korean labels for adding, numbering and removing photos. PHOTOS.ONE builds a label such as 거실 사진
 * 2, which fits the {{photo}} slot of PHOTOS.REMOVE.
 */
import type en from '../en/photos';
import type { Texts } from '../types';

export default {
  'PHOTOS.ADD': '사진 추가',
  'PHOTOS.ONE': '{{name}} 사진 {{t}}',
  'PHOTOS.REMOVE': '삭제: {{photo}}',
} satisfies Texts<typeof en>;
