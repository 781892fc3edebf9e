/**
 * Holds the English texts for general dialogs, lost connections and logging out, and the answers
 * to a wish to delete the account. Most of those name what stands in the way together with what
 * the customer can do about it, so a rewording should keep both halves.
 * 'ERROR.NETWORK_REQUEST_FAILED' is one flat key: an error code behind a prefix.
 */
export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'We can’t reach Vindaro. Check your connection and try again.',
  DIALOG_TITLE_INFORMATION: 'Please note',
  CLOSE: 'Close',
  ERROR_TRY_AGAIN: 'That didn’t work. Try again in a moment.',
  'HOME_SCREEN.NOT_AUTHENTICATED': 'You’ve been logged out. Log in again to see your bookings.',
  DELETE_ACCOUNT_SUCCESS: 'Your account is deleted. Thank you for your time with us.',
  DELETE_ACCOUNT_FAILED: 'We couldn’t delete your account. Try again or contact customer support.',
  USER_HAS_ACTIVE_TASK: 'You still have a booking under way. Once it’s done or canceled, you can delete your account.',
  USER_ALREADY_HAVE_TASK: 'You have an upcoming booking. Cancel it first, then delete your account.',
  USER_HAS_ACTIVE_SUBSCRIPTION: 'You have an active subscription. You can delete your account once it ends.',
  USER_HAS_ACTIVE_SCHEDULE: 'You have an active weekly schedule. Turn it off first, then delete your account.',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: 'You have an amount due. Pay it first, then delete your account.',
  USER_DELETED_TOO_MANY_TIMES:
    'This number has had too many deleted accounts. Contact customer support to delete this one.',
  USER_TYPE_IS_NOT_ASKER: 'This isn’t a customer account, so it can’t be deleted here. Contact customer support.',
};
