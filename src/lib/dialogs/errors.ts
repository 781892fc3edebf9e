import { markAllStale } from '@/lib/backend/answers';
import type { ApiFailure } from '@/lib/backend/http';
import { type Doubt, onDoubt } from '@/lib/backend/intents';
import type { PictureName } from '@/lib/built/pictures';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, type PlainKey, translate } from '@/lib/translations';
import { API_ERROR_CODE } from '../constants/api.ts';
import { countryOfMoney } from '../constants/prices.ts';
import { REDEEM_REASONS } from '../constants/rewards.ts';
import type { LocalizedText, PartialLocalizedText } from '../records/common.ts';
import type { ApiError, FailureKind } from '../records/foundation.ts';
import { ask, type DialogOptions, tell } from './dialogs';
import { ModalHelpers, ToastHelpers } from './holders';

// What a customer reads when a call has failed.

/** By the code of a refusal, or by its kind: the text that says why, or what says it in another way. */
export type Refusals = Readonly<Record<string, PlainKey | ((error: ApiError) => unknown) | undefined>>;

type Failure = ApiError | null | undefined;
type OwnWords = Pick<DialogOptions, 'picture' | 'testID'> & { text?: LocalizedText };

/** How much is missing, as the texts about it take it. */
export function missingMoney({ data }: ApiError) {
  const { amount, currency } = (data ?? {}) as { amount?: number; currency?: unknown };
  const sign = typeof currency === 'string' ? currency : getCurrency(data, 2) || getCurrency(data, 1);
  return { cost: writeMoney(amount, sign) };
}

/** What the server says to the customer, where it says something. */
export const ownWords = (error: Failure): PartialLocalizedText | undefined =>
  error?.errorText && getTextWithLocale(error.errorText) ? error.errorText : undefined;

/** Without `text`, the customer reads how much is missing. */
export async function offerTopUp(error: ApiError, text?: PartialLocalizedText): Promise<void> {
  const { amount } = (error.data ?? {}) as { amount?: number };
  const country = countryOfMoney(getCurrency(error.data, 1));
  // What is topped up here stays here.
  if (country && country !== (getIsoCodeGlobal() || country))
    return tell('ZUPAY_LACK_ABROAD', { values: missingMoney(error) });
  const answers = { back: 'BTN_BACK', topUp: 'ADD_MONEY' } as const;
  const answer = await (amount && !text
    ? ask('ZUPAY_LACK_OF_MONEY', answers, { values: missingMoney(error) })
    : ask(text ?? ownWords(error) ?? 'PAYMENT_NOT_ENOUGH_MONEY', answers));
  if (answer === 'topUp') go('TopUp', { amount });
}

/** For texts that send the customer to our support. */
export const offerSupport = (text: PlainKey) => async (): Promise<void> => {
  const answer = await ask(text, { back: 'BTN_BACK', support: 'ACCOUNT_SUPPORT_ACTION' });
  if (answer === 'support') go('HelpCenter');
};

/** Why trying again brings nothing, where the server has no words of its own. */
const REASONS: Partial<Record<FailureKind, PlainKey>> = {
  gone: '404_NOT_FOUND.CONTENT',
  over: 'REFUSED.OVER',
  usedUp: 'REFUSED.USED_UP',
  done: 'REFUSED.DONE',
  notForYou: 'REFUSED.NOT_FOR_YOU',
};

/** The same for pages; nothing while another try may help. */
export const reasonOf = (error: Failure): PartialLocalizedText | PlainKey | undefined => {
  const reason = error?.kind && REASONS[error.kind];
  return reason && (ownWords(error) ?? reason);
};

/** The server's words; those of its kind where it has none. */
function sayOwn(error: Failure, { text = error?.errorText, ...look }: OwnWords = {}): Promise<void> {
  if (text && getTextWithLocale(text)) return tell(text, look);
  const reason = reasonOf(error);
  if (reason) return tell(reason, look);
  if (error?.kind === 'refused') return offerSupport('REFUSED.OTHER')();
  return tell('DIALOG.ERROR_TRY_AGAIN', { values: { t: error?.errorCode ?? '' } });
}

/** Without a line nothing else is to blame, whatever the caller says of other failures. */
const NO_LINE: Refusals = {
  [API_ERROR_CODE.NETWORK_REQUEST_FAILED]: 'ERROR.NETWORK_REQUEST_FAILED',
  IP_ADDRESS_NOT_FOUND: 'ERROR.NETWORK_REQUEST_FAILED',
  [API_ERROR_CODE.NOT_ARRIVED]: 'ERROR.NOT_ARRIVED',
  [API_ERROR_CODE.OUTCOME_UNKNOWN]: 'ERROR.OUTCOME_UNKNOWN',
};

/** The button says what it does, as it may do it twice. */
const AGAIN: Record<Doubt, PlainKey> = {
  CARD_MAY_BE_CHARGED: 'PAY_AGAIN',
  'BUSINESS_ACCOUNT.TRANSFER_AGAIN': 'BUSINESS_ACCOUNT.SEND_AGAIN',
  'GAME_LUCKY_DRAW.SPIN_AGAIN': 'BUTTON_CONTINUE_MINI_GAME',
};
onDoubt(async (question) => (await ask(question, { back: 'BTN_BACK', again: AGAIN[question] })) === 'again');

/** What is said in one way wherever it happens. */
const COMMON: Refusals = {
  [API_ERROR_CODE.USER_NOT_FOUND]: 'ERROR.USER_NOT_FOUND',
  NOT_ENOUGH_MONEY: (error) => offerTopUp(error),
  PAYMENT_METHOD_NOT_APPLY_PROMOTION_CODE: (error) => sayOwn(error, { picture: 'imgNotApplyPaymentMethod' }),
};

/**
 * Says why a call has failed, and resolves when the customer has read it: in the caller's own words, in those that hold
 * everywhere, in the server's, or in those of its kind. Whatever shows is then how things are now.
 */
export async function handleError(error?: Failure, refusals: Refusals = {}): Promise<void> {
  if (error?.kind === 'told') return;
  if (reasonOf(error)) markAllStale();
  const code = String(error?.code);
  const refusal = refusals[code] ?? NO_LINE[code] ?? refusals[error?.kind ?? 'passing'] ?? COMMON[code];
  if (error && typeof refusal === 'function') await refusal(error);
  else if (typeof refusal === 'string') await tell(refusal);
  else if (error?.kind !== 'signedOut') await sayOwn(error);
  // That a session has ended is said once, for all calls; a guest has none.
  else if (!getUserIdGlobal()) ModalHelpers.showLogin();
}

/** For who has gone on: a few words do, unless there is a reason why another try brings nothing. */
export function sayInPassing(error: Failure, text: PlainKey, position?: 'top'): void {
  if (reasonOf(error)) void handleError(error);
  else if (error?.kind !== 'signedOut' && error?.kind !== 'told')
    ToastHelpers.showError({ message: translate(text), position });
}

const PROMOTION_PICTURES: Readonly<Record<string, PictureName | undefined>> = {
  PROMOTION_CODE_MIN_ORDER_VALUE_NOT_REACHED: 'imgErrorMinCode',
  PROMOTION_APPLY_NEW_USER: 'imgErrorNewCustomer',
  PROMOTION_NOT_APPLY_SERVICE: 'imgPromoWrongService',
  PROMOTION_NOT_READY: 'imgErrorExpiredCode',
  PROMOTION_CODE_EXPIRED: 'imgErrorExpiredCode',
  PROMOTION_CODE_USED: 'imgErrorLimitCode',
  PROMOTION_LIMIT_CODE: 'imgErrorLimitCode',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'imgPromoWrongLocation',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'imgPromoWrongLocation',
  PROMOTION_NOT_APPLY_USER: 'imgPromoWrongAccount',
  PROMOTION_APPLY_CURRENT_USER: 'imgPromoWrongAccount',
  PROMOTION_APPLY_ASKER: 'imgPromoWrongAccount',
  PROMOTION_APPLY_TASKER: 'imgPromoWrongAccount',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: 'imgErrorExpiredCode',
  PROMOTION_LOCK: 'imgErrorExpiredCode',
  PROMOTION_REFERRAL_BANNED: 'imgErrorExpiredCode',
  PROMOTION_FIRST_BOOKING: 'imgErrorExpiredCode',
  PROMOTION_NOT_APPLY_PAYMENT_METHOD: 'imgNotApplyPaymentMethod',
};

/** Messages for refused promotion codes if the server sends no text. All other codes "can't be used here". */
const PROMOTION_TEXTS: Readonly<Record<string, PlainKey | undefined>> = {
  PROMOTION_CODE_EXPIRED: 'PROMOTION_DIALOG_CODE_EXPIRED',
  PROMOTION_CODE_USED: 'PROMOTION_CODE_CODE_LIMIT',
  PROMOTION_LIMIT_CODE: 'PROMOTION_CODE_CODE_LIMIT',
  PROMOTION_CODE_INVALID: 'PROMOTION_CODE_INVALID_CODE',
};

/** Says why a promotion does not fit. */
export function handleErrorCheckPromotion({ error, details }: ApiFailure): Promise<void> {
  const code = error?.message ?? '';
  const [first] = Array.isArray(details) ? (details as Failure[]) : [];
  const look = { picture: PROMOTION_PICTURES[code] ?? 'imgErrorInvalidCode', testID: code } as const;
  const text = first?.errorText && ownWords(first) ? first.errorText : error?.errorText;
  const isPromotion = code.startsWith('PROMOTION_');
  if ((text && getTextWithLocale(text)) || !isPromotion) return sayOwn(error, { text, ...look });
  return tell(PROMOTION_TEXTS[code] ?? 'PROMOTION_DIALOG_CODE_INVALID', look);
}

/** Why a gift was not redeemed. */
export const REDEEM_REFUSALS: Refusals = {
  [REDEEM_REASONS.INCENTIVE_HAS_STOPPED]: 'INCENTIVE_HAS_STOPPED',
  [REDEEM_REASONS.USER_NOT_ENOUGH_POINTS]: 'ERROR_USER_NOT_ENOUGH_POINTS',
  [REDEEM_REASONS.GIFT_EXPIRED]: 'ERROR_GIFT_EXPRIED',
  [REDEEM_REASONS.CHOOSE_GIFT]: 'ERROR_CHOOSE_GIFT',
  [REDEEM_REASONS.EMAIL_INCORRECT_FORMAT]: 'MESSAGE_EMAIL_INVALID',
  [REDEEM_REASONS.CODE_IS_USED_UP]: 'CODE_IS_USED_UP',
  [REDEEM_REASONS.QUANTITY_NOT_ENOUGH]: 'QUANTITY_NOT_ENOUGH',
  [REDEEM_REASONS.CODE_ERROR]: 'PROMOTION_CODE_INVALID_CODE',
  [REDEEM_REASONS.INCENTIVE_EXPIRED]: 'INCENTIVE_HAS_STOPPED',
  [REDEEM_REASONS.PROMOTION_EXPIRED_CODE]: 'PROMOTION_DIALOG_CODE_EXPIRED',
  [REDEEM_REASONS.PROMOTION_INVALID_CODE]: 'PROMOTION_DIALOG_CODE_INVALID',
  [REDEEM_REASONS.PROMOTION_CODE_INVALID]: 'PROMOTION_DIALOG_CODE_INVALID',
  [REDEEM_REASONS.USER_INACTIVE]: offerSupport('ACCOUNT_INACTIVE_DIALOG_MESSAGE'),
  [REDEEM_REASONS.PROMOTION_LIMIT_CODE]: 'PROMOTION_CODE_CODE_LIMIT',
  [REDEEM_REASONS.REDEEM_GIFT_IS_PAUSE]: 'REDEEM_GIFT_IS_PAUSE',
};
