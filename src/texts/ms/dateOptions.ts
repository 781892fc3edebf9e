/*
 * Malay labels for the day and time of an option, and for changing it.
 */
import type en from '../en/dateOptions';
import type { Texts } from '../types';

/**
 * COUNTDOWN_HOUR reads "Masa", the time, not a number of hours.
 */
export default {
  COUNTDOWN_DAY: 'Hari',
  COUNTDOWN_HOUR: 'Masa',
  'FAV_TASKER.CHANGE_OPTION_TIME': 'Tukar masa',
} satisfies Texts<typeof en>;
