import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError, missingMoney, offerSupport, offerTopUp, ownWords, type Refusals } from '@/lib/dialogs/errors';
import { go, goBackTo, goHome } from '@/lib/navigation';
import type { LocalizedText, PartialLocalizedText } from '@/lib/records/common.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { getTextWithLocale, type PlainKey } from '@/lib/translations';

// Why a booking was refused. All choices stay as they are, so that the customer mends one thing and books again.

/** Nothing helps but what another screen offers. */
const leadOn =
  (text: PlainKey | PartialLocalizedText, button: PlainKey, open: () => unknown) => async (): Promise<void> => {
    if (await ask(text, { go: button })) await open();
  };

function openProfile(): void {
  goHome();
  go('UserProfile');
}

/** What helps is offered with the server's text, too. */
const waysOut = (serverText?: PartialLocalizedText): Refusals => ({
  NOT_ENOUGH_MONEY: (error) => offerTopUp(error, serverText),
  NOT_ENOUGH_ZUPAY_BUSINESS: (error) =>
    tell(serverText ?? 'MESSAGE_NOT_ENOUGH_ZUPAY_BUSINESS', {
      title: 'TITLE_NOT_ENOUGH_MONEY',
      values: missingMoney(error),
    }),
  ZUPAY_DEBT: leadOn(serverText ?? 'STEP4_ZUPAY_DEBT', 'ADD_MONEY', () => go('TopUp', { isDebtPayment: true })),
  OUTSTANDING_PAYMENT_STATUS_NEW: leadOn(serverText ?? 'OUTSTANDING_PAYMENT_STATUS_NEW', 'PAYMENT_TOP_UP', () =>
    goBackTo('OutstandingPayment'),
  ),
  COUNTRY_CODE_INVALID: leadOn(serverText ?? 'COUNTRY_CODE_INVALID', 'AVATAR_PROFILE', openProfile),
});

const reasons = (timezone: string): Refusals => ({
  DATE_TIME_ERROR: 'INCORRECT_DATE_TIME',
  BOOKING_DATE_INVALID: 'STEP4_ERROR_DATE_TIME',
  SERVICE_PAUSE: (error) => {
    const { reason } = (error.data ?? {}) as { reason?: LocalizedText };
    return tell((reason && getTextWithLocale(reason) ? reason : ownWords(error)) ?? 'ERROR_TRY_AGAIN');
  },
  SERVICE_NOT_STARTED: (error) => {
    const { beginDate: date } = (error.data ?? {}) as { beginDate?: string };
    if (!date) return tell(ownWords(error) ?? 'ERROR_TRY_AGAIN');
    const t = DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateShort });
    return tell('ERROR_SERVICE_NOT_STARTED', { values: { t } });
  },
  BOOKING_IS_DUPLICATE: 'STEP4_ERROR_BOOKING_IS_DUPLICATE',
  DESCRIPTION_LIMIT: 'STEP4_ERROR_BOOKING_DESCRIPTION_LIMIT',
  USER_STATUS_DISABLED: offerSupport('CANCEL_TASK_DISABLED_CONTENT'),
  PAYMENT_CARD_EXPIRED: 'PAYMENT_CARD_EXPIRED',
  PAYMENT_CASH_INVALID: 'PAYMENT_METHOD_INVALID',
  PAYMENT_METHOD_NOT_ALLOWED: 'POST_TASK_STEP_4.PAYMENT_METHOD_NOT_ALLOW',
  TET_PAYMENT_INVALID: 'ERROR_TET_PAYMENT_INVALID',
});

interface BookingErrorOptions {
  /** What means something else here, or nothing elsewhere. */
  own?: Refusals;
  /** The server's text replaces ours, as it does for changes of a booked task and for beauty services. */
  prefersServerText?: boolean;
}

/** `timezone`: of the city where the job was to be done. */
export function showBookingError(
  error: ApiError | null,
  timezone: string,
  { own, prefersServerText = false }: BookingErrorOptions = {},
): Promise<void> {
  const serverText = prefersServerText ? ownWords(error) : undefined;
  return handleError(error, { ...waysOut(serverText), ...(!serverText && { ...reasons(timezone), ...own }) });
}
