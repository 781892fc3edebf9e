/*
 * Malay messages for a promo code or an address that doesn't fit the booking.
 */
import type en from '../en/booking';
import type { Texts } from '../types';

/**
 * With SAME_DATE, t1 and t2 are bounds within the day t3; without it they carry the whole period.
 * CITY_LOCKED is a temporary stop, while CITY_NOT_APPLY_FOR_SERVICE means the area isn't served
 * yet.
 */
export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE:
    'Kod promo ini untuk tempahan dari {{t1}} hingga {{t2}} pada {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'Kod promo ini untuk tempahan dari {{t1}} hingga {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'Kod promo ini hanya sah di: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'Kod promo ini hanya sah di: {{t}}',
  PT1_MAP_POPUP_NOT_SUPPORT_TITLE: 'Di luar kawasan perkhidmatan',
  CITY_LOCKED: 'Tempahan di bandar ini dihentikan buat sementara. Pilih alamat lain atau cuba lagi nanti.',
  CITY_NOT_APPLY_FOR_SERVICE: 'Kami belum beroperasi di kawasan ini. Sila pilih alamat lain.',
} satisfies Texts<typeof en>;
