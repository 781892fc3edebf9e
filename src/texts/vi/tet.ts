/*
 * Vietnamese wording for booking ahead around Tết, where from and to bound the day range.
 */
import type en from '../en/tet';
import type { Texts } from '../types';

export default {
  'TET.AHEAD': 'Đặt trước cho Tết',
  'TET.AHEAD_WHY': 'Giờ đẹp ngày Tết thường hết sớm',
  'TET.INTRODUCTION': 'Cho những ngày trước và sau **Tết**.',
  'TET.DAYS': 'Từ {{from}} đến {{to}}',
} satisfies Texts<typeof en>;
