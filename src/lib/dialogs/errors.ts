import type { ApiFailure } from '@/lib/backend/http';
import type { PictureName } from '@/lib/built/pictures';
import { getLocaleGlobal } from '@/lib/globals';
import { go, hasScreen } from '@/lib/navigation';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { getTextWithLocale, isTextKey, type TextKey, translate } from '@/lib/translations';
import { API_ERROR_MESSAGES } from '../constants/api.ts';
import type { Locale } from '../constants/countries.ts';
import { REDEEM_REASONS, type RedeemReason } from '../constants/feedback.ts';
import { ERROR_NOT_ENOUGH_MONEY } from '../constants/payments.ts';
import type { LocalizedText } from '../records/common.ts';
import type { ApiError } from '../records/foundation.ts';
import { AlertHolder, AlertV2, type CAlertAction, type KeyRecord } from './holders';

// What a customer reads when a call has failed.

type Failure = ApiError | null | undefined;
type Message = { key: TextKey; params?: { t: string } } | { serverText: LocalizedText };

/** Our own words for the codes that we know, else the server's, else a general text. */
function messageOf(error: Failure): Message {
  const known = API_ERROR_MESSAGES.find(({ code }) => code === error?.code);
  const key = `ERROR.${known?.code}`;
  if (known && isTextKey(key)) return { key };
  if (error?.errorText) return { serverText: error.errorText };
  return { key: 'DIALOG.ERROR_TRY_AGAIN', params: { t: error?.errorCode ?? '' } };
}

const finished = (text: string): KeyRecord => ({ text, notUsedI18n: true });

/** On the ordinary dialog. */
export function handleError(error?: Failure, locale: Locale = getLocaleGlobal(), onClose?: () => void): void {
  const message = messageOf(error);
  AlertHolder.getAlert()?.open(
    {
      title: 'DIALOG_TITLE_INFORMATION',
      message: [
        'key' in message
          ? { text: message.key, params: message.params }
          : finished(getTextWithLocale(message.serverText, locale)),
      ],
      actions: [{ text: 'CLOSE' }],
      onClose,
    },
    true,
  );
}

/** On a sheet, whose texts follow the language. */
export function handleErrorV2({ error, onClosed }: { error?: Failure; onClosed?: () => void }): void {
  const message = messageOf(error);
  AlertV2.alert.open({
    title: (t) => t('DIALOG_TITLE_INFORMATION'),
    message: (t, locale) =>
      'key' in message ? t(message.key, message.params) : getTextWithLocale(message.serverText, locale),
    actions: [{ text: (t) => t('CLOSE'), style: 'cancel' }],
    onClose: onClosed,
  });
}

function lackOfMoney({ data }: ApiError) {
  const { amount, currency } = (data ?? {}) as { amount?: number; currency?: unknown };
  const sign = typeof currency === 'string' ? currency : getCurrency(data, 2) || getCurrency(data, 1);
  const actions: CAlertAction[] = [{ text: 'CLOSE', style: 'cancel' }];
  if (hasScreen('UserZupay')) actions.push({ text: 'ADD_MONEY', onPress: () => go('UserZupay') });
  return { message: { text: 'ZUPAY_LACK_OF_MONEY', params: { cost: formatMoney(amount), currency: sign } }, actions };
}

/** After a booking or a payment: too little money leads to the wallet. */
export function showAlertError(error?: Failure): void {
  const alert = AlertHolder.getAlert();
  if (error?.code === ERROR_NOT_ENOUGH_MONEY) {
    alert?.open({ title: 'DIALOG_TITLE_INFORMATION', ...lackOfMoney(error) }, true);
    return;
  }
  const actions = [{ text: 'CLOSE' }];
  if (!error?.errorText) {
    alert?.open({ title: 'DIALOG_TITLE_INFORMATION', message: 'ERROR_TRY_AGAIN', actions }, true);
    return;
  }
  const isUnfitMethod = error.code === 'PAYMENT_METHOD_NOT_APPLY_PROMOTION_CODE';
  alert?.open(
    {
      title: 'DIALOG_TITLE_ERROR',
      message: finished(getTextWithLocale(error.errorText)),
      image: isUnfitMethod ? 'imgNotApplyPaymentMethod' : undefined,
      actions,
    },
    true,
  );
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

const textOf = (record: unknown): string =>
  getTextWithLocale((record as { errorText?: LocalizedText } | null | undefined)?.errorText);

/** Says why a promotion does not fit. The second argument is not needed any more. */
export function handleErrorCheckPromotion({ error, details }: ApiFailure, _currency?: unknown): void {
  // The backend sends some of these codes bare, in place of an error record.
  const code = typeof error === 'string' ? (error as string) : (error?.message ?? '');
  AlertHolder.getAlert()?.open({
    title: translate('DIALOG_TITLE_ERROR'),
    message:
      textOf(Array.isArray(details) ? details[0] : undefined) ||
      textOf(error) ||
      translate('DIALOG.ERROR_TRY_AGAIN', { t: error?.errorCode ?? '' }),
    image: PROMOTION_PICTURES[code] ?? 'imgErrorInvalidCode',
    actions: [{ text: translate('CLOSE') }],
    testID: code,
  });
}

const REDEEM_TEXTS: Partial<Record<RedeemReason, TextKey>> = {
  [REDEEM_REASONS.INCENTIVE_HAS_STOPPED]: 'INCENTIVE_HAS_STOPPED',
  [REDEEM_REASONS.USER_NOT_ENOUGH_POINTS]: 'ERROR_USER_NOT_ENOUGH_POINTS',
  [REDEEM_REASONS.GIFT_EXPIRED]: 'ERROR_GIFT_EXPRIED',
  [REDEEM_REASONS.CHOOSE_GIFT]: 'ERROR_CHOOSE_GIFT',
  [REDEEM_REASONS.EMAIL_INCORRECT_FORMAT]: 'MESSAGE_EMAIL_INVALID',
  [REDEEM_REASONS.CODE_IS_USED_UP]: 'CODE_IS_USED_UP',
  [REDEEM_REASONS.QUANTITY_NOT_ENOUGH]: 'QUANTITY_NOT_ENOUGH',
  [REDEEM_REASONS.CODE_ERROR]: 'PROMOTION_CODE_INVALID_CODE',
  [REDEEM_REASONS.INCENTIVE_EXPIRED]: 'PROMOTION_DIALOG_CODE_EXPIRED',
  [REDEEM_REASONS.PROMOTION_EXPIRED_CODE]: 'PROMOTION_DIALOG_CODE_EXPIRED',
  [REDEEM_REASONS.PROMOTION_INVALID_CODE]: 'PROMOTION_DIALOG_CODE_INVALID',
  [REDEEM_REASONS.PROMOTION_CODE_INVALID]: 'PROMOTION_DIALOG_CODE_INVALID',
  [REDEEM_REASONS.USER_INACTIVE]: 'ACCOUNT_INACTIVE_DIALOG_MESSAGE',
  [REDEEM_REASONS.PROMOTION_LIMIT_CODE]: 'PROMOTION_CODE_CODE_LIMIT',
  [REDEEM_REASONS.REDEEM_GIFT_IS_PAUSE]: 'REDEEM_GIFT_IS_PAUSE',
};

/** Why a gift was not redeemed; "ERROR_TRY_AGAIN" where the reason says nothing to the customer. */
export const getErrorKey = (reason?: string | null): TextKey =>
  REDEEM_TEXTS[reason as RedeemReason] ?? 'ERROR_TRY_AGAIN';
