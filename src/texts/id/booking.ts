/*
 * Explains in Indonesian why a promo code or an address can't be used for a booking.
 */
import type en from '../en/booking';
import type { Texts } from '../types';

/**
 * For SAME_DATE, t1 and t2 are hours and t3 is their shared day; the version without it has only
 * the two ends. CITY_LOCKED is a temporary stop, while CITY_NOT_APPLY_FOR_SERVICE means the area
 * isn't served.
 */
export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE:
    'Kode promo ini untuk pesanan pukul {{t1}} sampai {{t2}} pada {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'Kode promo ini untuk pesanan dari {{t1}} sampai {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'Kode promo ini hanya berlaku di: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'Kode promo ini hanya berlaku di: {{t}}',
  PT1_MAP_POPUP_NOT_SUPPORT_TITLE: 'Di luar area layanan',
  CITY_LOCKED: 'Pemesanan di kota ini dihentikan sementara. Pilih alamat lain atau coba lagi nanti.',
  CITY_NOT_APPLY_FOR_SERVICE: 'Area ini belum kami layani. Pilih alamat lain, ya.',
} satisfies Texts<typeof en>;
