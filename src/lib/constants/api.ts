import { mirror } from './mirror.ts';

export const API_RESULT_STATUS = { SUCCESS: 'success', ERROR: 'error' } as const;

/** Codes that callers compare with `error.code` of a failed call. */
export const API_ERROR_CODE = {
  ...mirror(
    'MAX_SMS_RESEND_ACTIVATION',
    'USER_NOT_FOUND',
    'ACTIVATION_CODE_INVALID',
    'USER_LOCKED',
    'INVALID_PASSWORD',
    'USER_INACTIVE',
    'USER_TYPE_INCORRECT',
    'USER_PERMISSION_DENIED',
    'NETWORK_REQUEST_FAILED',
    'PHONE_USED',
    // The app's own: what has become of a request without an answer.
    'NOT_ARRIVED',
    'OUTCOME_UNKNOWN',
    'LEFT_OPEN',
  ),
  /** The HTTP status: an answer without an error record of its own carries it as its code. */
  UNAUTHORIZED: 401,
} as const;
