/*
 * Gives Indonesian labels for a countdown and for changing offered times.
 */
import type en from '../en/dateOptions';
import type { Texts } from '../types';

export default {
  COUNTDOWN_DAY: 'Hari',
  COUNTDOWN_HOUR: 'Jam',
  'FAV_TASKER.CHANGE_OPTION_TIME': 'Ubah waktunya',
} satisfies Texts<typeof en>;
