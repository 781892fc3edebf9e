import { API_ERROR_CODE } from '../constants/api.ts';
import type { ApiError, FailureKind } from '../records/foundation.ts';

/** The first that fits the code. */
const CODES: readonly (readonly [RegExp, FailureKind])[] = [
  [/^LEFT_OPEN$/, 'told'],
  [
    /^(?:404|NETWORK_REQUEST_FAILED|NOT_ARRIVED|OUTCOME_UNKNOWN|IP_ADDRESS_NOT_FOUND|NO_LIST|PAYMENT_PROCESSING|ACCESS_KEY_INVALID)$/,
    'passing',
  ],
  [/^GAME_CAMPAIGN_NOT_FOUND$|^CONVERSATION_DONE$|_(?:EXPIRED|HAS_STOPPED|IS_PAUSE)$/, 'over'],
  [/_NOT_FOUND$/, 'gone'],
  [/_(?:OUT_OF_TURNS|USED_UP)$|^QUANTITY_NOT_ENOUGH$/, 'usedUp'],
  [/ALREADY|(?<!_NOT)_DONE$|_(?:EXISTS|IS_ANSWERED|HAS_ACCEPTED|CAN_GET_ONCE|HAS_BEEN_PAYMENT)$/, 'done'],
  [/PERMISSION|^NOT_OFFERED|^USER_TYPE_|_NOT_ACTIVE$/, 'notForYou'],
];

/** For codes that nobody has heard of. */
const STATUSES: Readonly<Record<number, FailureKind>> = {
  403: 'notForYou',
  404: 'gone',
  408: 'passing',
  410: 'gone',
  429: 'passing',
};

/** Sorts a failure once, when it arrives; everybody else reads `error.kind`. */
export function kindOf({ code, errorCode }: ApiError, status = 0): FailureKind {
  if (code === API_ERROR_CODE.UNAUTHORIZED) return 'signedOut';
  const name = typeof code === 'number' ? errorCode : code;
  // Not the backend has said this, but something on the way to it.
  if (!name) return 'passing';
  const known = CODES.find(([codes]) => codes.test(name));
  return known?.[1] ?? (status >= 500 ? 'passing' : (STATUSES[status] ?? 'refused'));
}
