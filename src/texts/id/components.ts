/*
 * Collects Indonesian texts for parts that aren't tied to one service: logging in, picking photos
 * and videos, asking for permissions, and a page that can't be found.
 */
import type en from '../en/components';
import type { Texts } from '../types';

/**
 * The permission texts first say what Vindaro can't do yet and then point to the phone's settings,
 * where a refused permission can still be granted. WRITE_EXTERNAL_STORAGE has a title and a
 * content of its own, so change them together. None of these texts takes a placeholder.
 */
export default {
  SIGN_IN_OR_SIGN_UP: 'Masuk atau daftar',
  LOGIN: 'Masuk',
  SIGN_UP: 'Daftar',
  OR_CONNECT_USING: 'Atau lanjutkan dengan',
  LOADING: 'Memuat',
  ALBUM: 'Pilih foto',
  TAKE_A_PHOTO: 'Ambil foto',
  'MOVING.TAKE_OR_DOWNLOAD_PHOTOS_FROM_GALLERY': 'Tambah foto',
  LABEL_IMAGES: 'Foto',
  LABEL_VIDEO: 'Video',
  GALLERY_EMPTY: 'Belum ada apa-apa. Foto dan video dari ponselmu muncul di sini.',
  SUBMIT: 'Kirim',
  'PERMISSION.OPEN_SETTING': 'Buka pengaturan',
  'PERMISSION.OPEN_SETTING_CAMERA_DES': 'Vindaro belum bisa memakai kamera. Izinkan di pengaturan ponselmu.',
  'PERMISSION.OPEN_SETTING_LIBRARY_DES': 'Vindaro belum bisa melihat fotomu. Izinkan di pengaturan ponselmu.',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_TITLE': 'Izinkan menyimpan foto',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT':
    'Vindaro belum bisa menyimpan gambar ke ponselmu. Izinkan di pengaturan.',
  'PERMISSION.MICROPHONE_CONTENT': 'Vindaro belum bisa memakai mikrofon. Izinkan di pengaturan ponselmu.',
  SERVICE_REQUEST_GPS: 'Vindaro belum tahu lokasimu. Izinkan akses lokasi di pengaturan ponselmu.',
  SAVE_IMAGE_SUCCESS: 'Gambar tersimpan di fotomu.',
  BTN_BACK: 'Kembali',
  '404_NOT_FOUND.LABEL': 'Tidak ditemukan',
  '404_NOT_FOUND.CONTENT': 'Halaman ini sudah tidak ada. Mungkin sudah dipindahkan atau dihapus.',
} satisfies Texts<typeof en>;
