/*
 * Introduces make-up, hair and nail bookings at home, in Thai.
 */
import type en from '../../en/services/beautyCare';
import type { Texts } from '../../types';

export default {
  'BEAUTY_CARE.INTRODUCTION': 'แต่งหน้า ทำผม ทำเล็บ **ถึงบ้านคุณ** จองสำหรับหนึ่งหรือสองคนก็ได้',
} satisfies Texts<typeof en>;
