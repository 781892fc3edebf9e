/*
 * Korean introduction to beauty care at home, bookable for one person or two.
 */
import type en from '../../en/services/beautyCare';
import type { Texts } from '../../types';

export default {
  'BEAUTY_CARE.INTRODUCTION': '메이크업, 헤어, 네일을 **집에서** 받아 보세요. 혼자서도 둘이서도 예약할 수 있어요.',
} satisfies Texts<typeof en>;
