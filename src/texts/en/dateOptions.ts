/**
 * Labels the day and time of a date option, and changing them.
 */
export default {
  COUNTDOWN_DAY: 'Day',
  COUNTDOWN_HOUR: 'Time',
  'FAV_TASKER.CHANGE_OPTION_TIME': 'Change the times',
} as const;
