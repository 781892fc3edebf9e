/**
 * Words the moving of a booking to another time. The present tasker is asked first, and until they
 * agree the old booking stands; a lapsed question leaves it as it was. Changing with another
 * tasker gives up the present one and starts a new search at once. Around Tet both starts must be
 * at least 48 hours away, so moving from 60 hours ahead to 40 is refused although the old start
 * would pass. A VAT invoice also rules out a new day or time. The last group lets a customer stop
 * waiting for a favorite and keep one of the offered times for other taskers.
 */
export default {
  'UPDATE_TASK.QUESTION': 'When works better for you?',
  'UPDATE_TASK.WILL_ASK': 'We’ll ask **{{name}}** first',
  'UPDATE_TASK.TASKER_CONFLICT_TIME': '{{name}} is busy then. Choose another time, or change your tasker.',
  'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE':
    'We don’t disturb {{name}} at night. Come back in the morning, or change your tasker.',
  'UPDATE_TASK.CHANGE_TASKER_TO_UPDATE': 'Change with another tasker',
  'UPDATE_TASK.CONFIRM_TITLE': 'Change this booking?',
  'UPDATE_TASK.CONFIRM_NOTE': '{{name}} has to agree first. Until then your booking stays as it is.',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE': 'Change with another tasker?',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT': '{{name}} won’t come then. We look for somebody else at once.',
  'UPDATE_TASK.PRICE_AFTER_UPDATE': 'New price',
  'UPDATE_TASK.DES_KEEP_OLD_PRICE': 'Nothing else about your booking changes.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK': 'Too late to change',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1': 'It starts too soon, so day and time stay as they are.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2': 'If you can’t be there, you can still cancel.',
  TASK_UPDATE_TET_ERROR_CONTENT: 'Around Tet, both the old and the new start must be at least 48 hours away.',
  CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: 'You asked for a VAT invoice, so day and time can’t be changed.',
  // What has become of the question to the tasker
  'CHANGE_REQUEST.WAITING': 'Waiting for **{{name}}** to answer',
  'CHANGE_REQUEST.APPROVED': '**{{name}}** comes at the new time',
  'CHANGE_REQUEST.REJECTED': '**{{name}}** can’t come then',
  'CHANGE_REQUEST.EXPIRED': 'The question has lapsed. Your booking is as it was.',
  'CHANGE_REQUEST.OTHER_TIME': 'Another time',
  'CHANGE_REQUEST.OTHER_TASKER': 'Another tasker',
  // A favorite tasker who has not answered yet
  'FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT':
    'Your favorite tasker hasn’t accepted yet. If it takes too long, ask others.',
  'FAV_TASKER.SEND_TO_OTHER_TASKER': 'Ask other taskers',
  'FAV_TASKER.FIND_OTHER_TASKER': 'Ask other taskers?',
  'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER': 'The first one to accept comes. That may be somebody new.',
  'FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER': 'You offered several times. Which one should we keep?',
  'FAV_TASKER.USE_TIME': 'Use this time',
} as const;
