import type en from '../en/booking';
import type { Texts } from '../types';

export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE:
    'Kod promo ini untuk tempahan dari {{t1}} hingga {{t2}} pada {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'Kod promo ini untuk tempahan dari {{t1}} hingga {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'Kod promo ini hanya sah di: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'Kod promo ini hanya sah di: {{t}}',
} satisfies Texts<typeof en>;
