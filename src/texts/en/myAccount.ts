/**
 * Holds the account area's texts: help, app details, feedback, profile and leaving.
 * FEED_BACK_LIMIT_CHARACTER is a plural pair chosen by count: 1 gives '1 more character', while 5,
 * and also 0 under English plural rules, takes the other form. The complaints text for Indonesia
 * carries its own ** marks and \n breaks, so whatever shows it has to handle both. The leaving
 * texts ask twice, first with the losses spelled out and later as a final check. They promise
 * exactly what is deleted or lost, so they have to change whenever deletion itself does.
 */
export default {
  // Help
  'HELP_CENTER.QUESTION': 'How can we help?',
  'HELP_CENTER.BOOKING': 'Something wrong with a booking',
  'HELP_CENTER.BOOKING_DES': 'Open the booking and report it there',
  MENU_SEND_EMAIL_TITLE: 'Write to us',
  'HELP_CENTER.CALL': 'Call us',
  DESCRIPTION_SUPPORT_HOTLINE: 'When it’s urgent',
  'HELP_CENTER.CHAT': 'Chat with us',
  DESCRIPTION_SUPPORT_ONLINE: 'In the app that you use anyway',
  SUBJECT_EMAIL: 'A question about Vindaro',
  DESCRIPTION_HELP_CENTER_INDONESIA:
    '**Consumer complaints**\nDirectorate General of Consumer Protection and Trade Compliance, Ministry of Trade of the Republic of Indonesia\nWhatsApp: 0853 1111 1010',

  // About the app
  APPLICATION_INFO: 'About this version',
  WEBSITE: 'Website',
  CONNECT_VINDARO_WITH_SOCIAL: 'Find us here too',
  CURRENT_VERSION: 'Your version',
  REVIEW_THE_VINDARO_APP: 'Rate Vindaro',

  // Feedback
  MENU_FEEDBACK: 'How are we doing?',
  FEEBACK_DESCRIPTION: 'What you write goes to the people who build Vindaro.',
  FEEBACK_SEND: 'Send feedback',
  WHAT_REVIEW_VINDARO_TITLE: 'What is it about?',
  FEED_BACK_APP: 'The app',
  FEED_BACK_CUSTOMER_SUPPORT: 'Customer support',
  FEED_BACK_PAYMENT_METHOD: 'Payment',
  FEED_BACK_ISSUE_OTHER: 'Something else',
  FEED_BACK_PLACE_HOLDER: 'What do you like? What could be better?',
  FEED_BACK_LIMIT_CHARACTER: { one: '{{count}} more character', other: '{{count}} more characters' },
  FEEDBACK_TOPUP_FEEDBACK_SUCCESS_TITLE: 'Thank you!',
  FEEDBACK_TOPUP_FEEDBACK_SUCCESS_CONTENT: 'Your feedback has reached us.',

  // Profile
  'EDIT_ACCOUNT.TITLE': 'Edit profile',
  'EDIT_ACCOUNT.CHANGE_PHOTO': 'Change your photo',
  'EDIT_ACCOUNT.SAVED': 'Your profile is up to date.',
  FULL_NAME: 'Your name',
  VERIFICATION_BUTTON: 'Confirm',
  'EDIT_ACCOUNT.EMAIL_CONFIRMED': 'Confirmed',
  'EDIT_ACCOUNT.EMAIL_SENT': 'We sent an email to {{t}}. Open the link in it.',

  // Leaving
  DELETE_ACCOUNT_WARNING: 'Delete your account?',
  DELETE_ACCOUNT_WARNING_CONTENT: 'Your bookings, addresses and favorite taskers are deleted.',
  DELETE_ACCOUNT_WARNING_CONTENT_1: 'Your zuPay balance, zuPoint and vouchers are lost.',
  DELETE_ACCOUNT_WARNING_CONTENT_2: 'You can’t log in with this account anymore.',
  DELETE_ACCOUNT_NOTE: 'This can’t be undone. Use up your balance and your vouchers first.',
  DELETE_ACCOUNT_REASON: 'Why are you leaving?',
  DELETE_ACCOUNT_REASON_1: 'I don’t need help at home anymore',
  DELETE_ACCOUNT_REASON_2: 'I have another account',
  DELETE_ACCOUNT_REASON_3: 'I’m not happy with Vindaro',
  DELETE_ACCOUNT_OTHER_REASON: 'Another reason',
  CANCEL_DELETE_ACCOUNT: 'Keep my account',
  INPUT_OTHER_REASON: 'Tell us why',
  INPUT_OTHER_REASON_DELETE_ACCOUNT: 'What made you decide to leave?',
  CONFIRM_DELETE_ACCOUNT: 'Delete it for good?',
  CONFIRM_DELETE_ACCOUNT_CONTENT: 'Your account and everything in it will be deleted.',
} as const;
