import type en from '../en/booking';
import type { Texts } from '../types';

export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE:
    'Kode promo ini untuk pesanan pukul {{t1}} sampai {{t2}} pada {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'Kode promo ini untuk pesanan dari {{t1}} sampai {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'Kode promo ini hanya berlaku di: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'Kode promo ini hanya berlaku di: {{t}}',
} satisfies Texts<typeof en>;
