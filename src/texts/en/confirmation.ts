/**
 * Words the end of a booking in English: choosing a time, the last look at details and costs, the
 * way out of the Lunar New Year bookings, the agreement before paying, and what is shown after
 * success. A key with a dot, such as 'STEP_4.TITLE', is one flat key and needs its quotes.
 * Placeholders like {{from}}, {{to}} and {{t}} must survive a rewording, and the \n in the success
 * text starts a new line. Some keys share a text, like the two that read 'Time', so changing one
 * leaves the other. `as const` keeps each text as a literal type.
 */
export default {
  'STEP_3.TITLE': 'When works for you?',
  POSTTASK_STEP2_ERROR_TIME: 'Taskers need time to get to you. Choose a time at least {{t}} minutes from now.',
  PT2_POPUP_ERROR_TIME_INVALID_CONTENT: 'Your booking has to fit between {{from}} and {{to}}. Choose another time.',

  // The last step
  'STEP_4.TITLE': 'Confirm and book',
  TASK_INFO: 'When and what',
  TIME_TO_WORK: 'Time',
  WOKING_DAY: 'Day',
  WORK_IN: 'Time',
  POST_TASK_CHECKBOX_REPEAT: 'Repeat every week',
  WORKLOAD: 'Home size',
  IS_PREMIUM: 'Service level',
  TASK_PREMIUM: 'Premium',
  ADD_ON_SERVICE: 'Add-ons',
  HAVE_PET: 'Pets at home',
  'STEP_4.NOTE': 'Note',
  TITLE_PAYMENT_DETAIL: 'What it costs',
  PRICE_SERVICE: 'Price',
  'FAV_TASKER.VOUCHER_DISCOUNT': 'Discount',
  VAT_COST: 'VAT',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH': 'You pay the price of the time that your tasker chooses.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID':
    'You pay for the first time now. If your tasker chooses another one, its price counts.',
  'STEP_4.HOW_TO_PAY': 'How to pay',
  PAYMENT_METHOD: 'Payment method',
  TAB_PROMOTION: 'Promo code',
  'STEP_4.REMOVE_PROMOTION': 'Remove promo code',
  'MOVING.UNDERSTAND_POLICY': 'I have read the {{t1}} and agree.',
  TOTAL: 'Total',
  BUTTON_BOOKING: 'Book',
  BOOK_TASK_AND_PAYMENT: 'Book and pay',

  // Out of the bookings for the Lunar New Year
  TET_BOOKING_TO_NORMAL_TASK: 'Book it before Tet instead',
  TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION: 'At the usual price, and with every way to pay.',
  TET_BOOKING_TO_NOMAL_NOTE_TITLE: 'Choose an earlier day',
  TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE: 'Regular bookings are open for the next few days.',
  STEP_4_UPDATE_CALENDAR_TITLE: 'Day',
  STEP_4_UPDATE_TIME_TITLE: 'Start',
  TET_BOOKING_TO_NOMAL_NOTE_DONE: 'Use this day',

  // Before the booking
  PAYMENT_NOTE_IN_THAI_LAND:
    'Your booking is paid right away. If you cancel it, any fee is shown first and the rest is refunded.',
  AGREE_THAILAND: 'Agree and book',
  'POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK': 'Ready to book?',
  'POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK': 'Take a last look at the address, the day and the time.',
  BOOK_NOW: 'Book now',

  // After it
  MODAL_POST_TASK_SUCCESS_TITLE: 'It’s booked',
  MODAL_POST_TASK_SUCCESS_CONTENT: 'We’re finding your tasker now.\nYou’ll hear from us as soon as one accepts.',
  MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK: 'View booking',
  MODAL_POST_TASK_SUCCESS_BTN_GO_HOME: 'Back to home',
  TITLE_RELATED_SERVICES: 'Goes well with this',
  CONTEXT_RELATED_SERVICES: 'Often booked next on',
  'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS': 'Have the appliances there cleaned too?',
  'MOVING.MORE_SERVICES_POST_TASKSUCCESS': 'Have your old or new home cleaned too?',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE': 'Old home',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO': 'New home',
  'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS': 'More help at home, on {{t}}',
} as const;
