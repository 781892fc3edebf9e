/*
 * Vietnamese words for days, hours and changing a set of times.
 */
import type en from '../en/dateOptions';
import type { Texts } from '../types';

export default {
  COUNTDOWN_DAY: 'Ngày',
  COUNTDOWN_HOUR: 'Giờ',
  'FAV_TASKER.CHANGE_OPTION_TIME': 'Đổi các giờ này',
} satisfies Texts<typeof en>;
