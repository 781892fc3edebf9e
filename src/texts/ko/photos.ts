import type en from '../en/photos';
import type { Texts } from '../types';

export default {
  'PHOTOS.ADD': '사진 추가',
  'PHOTOS.ONE': '{{name}} 사진 {{t}}',
  'PHOTOS.REMOVE': '삭제: {{photo}}',
  'PHOTOS.MOST': '사진은 {{max}}장까지 넣을 수 있어요',
} satisfies Texts<typeof en>;
