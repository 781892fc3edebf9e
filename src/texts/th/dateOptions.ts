/*
 * Thai labels for a day and a time, and for changing the time.
 */
import type en from '../en/dateOptions';
import type { Texts } from '../types';

export default {
  COUNTDOWN_DAY: 'วัน',
  COUNTDOWN_HOUR: 'เวลา',
  'FAV_TASKER.CHANGE_OPTION_TIME': 'เปลี่ยนเวลา',
} satisfies Texts<typeof en>;
