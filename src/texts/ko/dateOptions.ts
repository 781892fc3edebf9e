/*
 * Korean labels for the day and hour of a time option and the button that changes it.
 */
import type en from '../en/dateOptions';
import type { Texts } from '../types';

export default {
  COUNTDOWN_DAY: '날짜',
  COUNTDOWN_HOUR: '시간',
  'FAV_TASKER.CHANGE_OPTION_TIME': '시간 바꾸기',
} satisfies Texts<typeof en>;
