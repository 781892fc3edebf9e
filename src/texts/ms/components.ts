/*
 * Malay texts for parts that several screens can need: signing in, picking photos and videos,
 * asking for phone permissions, and content that can't be found. The permission texts name what
 * the app can't do yet and then send the user to the phone settings, where access is granted.
 */
import type en from '../en/components';
import type { Texts } from '../types';

/**
 * Keys with a dot or a leading digit, such as '404_NOT_FOUND.LABEL', need their quotes; without
 * them the object would not parse. None of these texts takes a value, so they are shown as they
 * stand.
 */
export default {
  SIGN_IN_OR_SIGN_UP: 'Log masuk atau daftar',
  LOGIN: 'Log masuk',
  SIGN_UP: 'Daftar',
  OR_CONNECT_USING: 'Atau teruskan dengan',
  LOADING: 'Sedang dimuatkan',
  ALBUM: 'Pilih foto',
  TAKE_A_PHOTO: 'Ambil foto',
  'MOVING.TAKE_OR_DOWNLOAD_PHOTOS_FROM_GALLERY': 'Tambah foto',
  LABEL_IMAGES: 'Foto',
  LABEL_VIDEO: 'Video',
  GALLERY_EMPTY: 'Belum ada apa-apa. Foto dan video dalam telefon anda dipaparkan di sini.',
  SUBMIT: 'Hantar',
  'PERMISSION.OPEN_SETTING': 'Buka tetapan',
  'PERMISSION.OPEN_SETTING_CAMERA_DES': 'Vindaro belum boleh menggunakan kamera. Benarkan dalam tetapan telefon anda.',
  'PERMISSION.OPEN_SETTING_LIBRARY_DES': 'Vindaro belum boleh melihat foto anda. Benarkan dalam tetapan telefon anda.',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_TITLE': 'Benarkan simpan foto',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT':
    'Vindaro belum boleh menyimpan gambar ke telefon anda. Benarkan dalam tetapan.',
  'PERMISSION.MICROPHONE_CONTENT': 'Vindaro belum boleh menggunakan mikrofon. Benarkan dalam tetapan telefon anda.',
  SERVICE_REQUEST_GPS: 'Vindaro belum tahu lokasi anda. Benarkan akses lokasi dalam tetapan telefon anda.',
  SAVE_IMAGE_SUCCESS: 'Gambar disimpan dalam foto anda.',
  BTN_BACK: 'Kembali',
  '404_NOT_FOUND.LABEL': 'Tidak dijumpai',
  '404_NOT_FOUND.CONTENT': 'Kandungan ini sudah tiada. Mungkin telah dialihkan atau dibuang.',
} satisfies Texts<typeof en>;
