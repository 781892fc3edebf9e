/**
 * Guides the check at the door by scanning the tasker's code. An incomplete code, or one for
 * another booking, leads to another scan. A match still asks for a look at the face, while a
 * mismatch says to keep the door closed. UNVERIFIED_WORKER holds that instruction, not a heading.
 */
export default {
  // Who stands at the door
  HOW_TO_USE: 'Is this your tasker?',
  QR_CODE_1: 'Ask your tasker to show the code for this booking.',
  QR_CODE_2: 'Scan it to check that we sent this person.',
  DO_NOT_SHOW_AGAIN: 'Don’t show this again',
  'QR_CODE.AIM': 'Hold the code inside the frame',
  'QR_CODE.NO_CAMERA': 'Your camera can’t be used at the moment. Call us and we’ll check together.',
  PLEASE_SCAN_VINDARO_QR: 'This isn’t a complete Vindaro tasker code. Ask them to show it again.',
  'QR_CODE.OTHER_BOOKING': 'This code is for another booking',
  'QR_CODE.ASK_FOR_THIS_ONE': 'Ask your tasker for the code of this one, and scan again.',
  VERIFIED_WORKER: 'This is your tasker',
  'QR_CODE.COMPARE': 'Compare the face, then let them in.',
  INCORRECT_TASKER: 'This is not your tasker',
  UNVERIFIED_WORKER: 'Keep the door closed and call us.',
  // What is to be done
  'INDUSTRIAL.LIST_TASK_COMPLETED': 'Everything is done.',
  'CHECKLIST.DONE': 'done',
} as const;
