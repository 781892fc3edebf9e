import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError, missingMoney, offerSupport, ownWords, type Refusals } from '@/lib/dialogs/errors';
import { go, goBackTo, goHome } from '@/lib/navigation';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { getTextWithLocale, type PlainKey } from '@/lib/translations';

// Why a booking was refused. All choices stay as they are, so that the customer mends one thing and books again.

/** Nothing helps but what another screen offers. */
const leadOn =
  (text: PlainKey, button: PlainKey, open: () => unknown) =>
  async (error: ApiError): Promise<void> => {
    if (await ask(ownWords(error) ?? text, { go: button })) await open();
  };

function openProfile(): void {
  goHome();
  go('UserProfile');
}

/** The way out stays, in whosever words. */
const WAYS_OUT: Refusals = {
  NOT_ENOUGH_ZUPAY_BUSINESS: (error) =>
    tell(ownWords(error) ?? 'MESSAGE_NOT_ENOUGH_ZUPAY_BUSINESS', {
      title: 'TITLE_NOT_ENOUGH_MONEY',
      values: missingMoney(error),
    }),
  ZUPAY_DEBT: leadOn('STEP4_ZUPAY_DEBT', 'ADD_MONEY', () => go('TopUp', { isDebtPayment: true })),
  OUTSTANDING_PAYMENT_STATUS_NEW: leadOn('OUTSTANDING_PAYMENT_STATUS_NEW', 'PAYMENT_TOP_UP', () =>
    goBackTo('OutstandingPayment'),
  ),
  COUNTRY_CODE_INVALID: leadOn('COUNTRY_CODE_INVALID', 'AVATAR_PROFILE', openProfile),
};

const REASONS: Refusals = {
  DATE_TIME_ERROR: 'INCORRECT_DATE_TIME',
  BOOKING_DATE_INVALID: 'STEP4_ERROR_DATE_TIME',
  SERVICE_PAUSE: ({ data }) => {
    const { reason } = (data ?? {}) as { reason?: LocalizedText };
    return tell(reason && getTextWithLocale(reason) ? reason : 'ERROR_TRY_AGAIN');
  },
  BOOKING_IS_DUPLICATE: 'STEP4_ERROR_BOOKING_IS_DUPLICATE',
  DESCRIPTION_LIMIT: 'STEP4_ERROR_BOOKING_DESCRIPTION_LIMIT',
  USER_STATUS_DISABLED: offerSupport('CANCEL_TASK_DISABLED_CONTENT'),
  PAYMENT_CARD_EXPIRED: 'PAYMENT_CARD_EXPIRED',
  PAYMENT_CASH_INVALID: 'PAYMENT_METHOD_INVALID',
  PAYMENT_METHOD_NOT_ALLOWED: 'POST_TASK_STEP_4.PAYMENT_METHOD_NOT_ALLOW',
  TET_PAYMENT_INVALID: 'ERROR_TET_PAYMENT_INVALID',
};

/**
 * In the server's words, where it has some. `timezone`: of the city where the job was to be done. `own`: what means
 * something else here, or nothing elsewhere.
 */
export const showBookingError = (error: ApiError | null, timezone: string, own?: Refusals): Promise<void> =>
  handleError(error, {
    ...WAYS_OUT,
    ...(!ownWords(error) && {
      ...REASONS,
      SERVICE_NOT_STARTED: ({ data }) => {
        const { beginDate: date } = (data ?? {}) as { beginDate?: string };
        const t = DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateShort });
        return tell('ERROR_SERVICE_NOT_STARTED', { values: { t } });
      },
    }),
    ...own,
  });
