/*
 * Vietnamese introduction to make-up, hair and nail care at home.
 */
import type en from '../../en/services/beautyCare';
import type { Texts } from '../../types';

export default {
  'BEAUTY_CARE.INTRODUCTION': 'Trang điểm, làm tóc, làm móng **ngay tại nhà**. Đặt cho một hoặc hai người.',
} satisfies Texts<typeof en>;
