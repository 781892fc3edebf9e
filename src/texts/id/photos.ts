/*
 * Indonesian photo texts; each dotted key is one flat property, not nesting.
 */
import type en from '../en/photos';
import type { Texts } from '../types';

export default {
  'PHOTOS.ADD': 'Tambah foto',
  'PHOTOS.ONE': '{{name}}, foto {{t}}',
  'PHOTOS.REMOVE': 'Hapus: {{photo}}',
} satisfies Texts<typeof en>;
