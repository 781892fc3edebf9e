import { getOutstandingPaymentDebt } from '@/api/debts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { AlertHolder, type CAlertAction, type CAlertConfig, type KeyRecord } from '@/lib/dialogs/holders';
import { getUserIdGlobal } from '@/lib/globals';
import { go, goHome, hasScreen, type ScreenName } from '@/lib/navigation';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { getTextWithLocale, type TextKey } from '@/lib/translations';
import { withLoading } from '@/state/app/app';

// Why a booking was refused. All choices stay as they are, so that the customer mends one thing and books again.

interface ErrorData {
  amount?: number;
  currency?: unknown;
  reason?: LocalizedText;
  beginDate?: string;
}
interface Refusal {
  title?: TextKey;
  message: TextKey | ((data: ErrorData, timezone: string) => KeyRecord);
  /** Beside "Close". */
  action?: CAlertAction & { text: TextKey; to: ScreenName };
  /** Nothing else can be done. */
  isOnlyAction?: boolean;
}

const money = ({ amount, currency }: ErrorData) => ({
  cost: formatMoney(amount),
  currency: typeof currency === 'string' ? currency : getCurrency({ currency }, 1),
});

const toWallet = (text: TextKey) => ({ text, to: 'UserZupay' as const, onPress: () => go('UserZupay') });

async function openDebts(): Promise<void> {
  const result = getUserIdGlobal() ? await withLoading(getOutstandingPaymentDebt) : null;
  if (result?.data?.length) go('OutstandingPayment', { outstanding: result.data });
}

const openProfile = () => {
  goHome();
  go('UserProfile');
};

const REFUSALS: Readonly<Record<string, Refusal | undefined>> = {
  NOT_ENOUGH_MONEY: {
    message: (data) => ({ text: 'ZUPAY_LACK_OF_MONEY', params: money(data) }),
    action: toWallet('ADD_MONEY'),
  },
  NOT_ENOUGH_ZUPAY_BUSINESS: {
    title: 'TITLE_NOT_ENOUGH_MONEY',
    message: (data) => ({ text: 'MESSAGE_NOT_ENOUGH_ZUPAY_BUSINESS', params: money(data) }),
  },
  ZUPAY_DEBT: { message: 'STEP4_ZUPAY_DEBT', action: toWallet('ADD_MONEY'), isOnlyAction: true },
  OUTSTANDING_PAYMENT_STATUS_NEW: {
    message: 'OUTSTANDING_PAYMENT_STATUS_NEW',
    action: { text: 'PAYMENT_TOP_UP', to: 'OutstandingPayment', onPress: () => void openDebts() },
    isOnlyAction: true,
  },
  DATE_TIME_ERROR: { message: 'INCORRECT_DATE_TIME' },
  BOOKING_DATE_INVALID: { message: 'STEP4_ERROR_DATE_TIME' },
  SERVICE_NOT_STARTED: {
    message: ({ beginDate: date }, timezone) => ({
      text: 'ERROR_SERVICE_NOT_STARTED',
      params: { t: DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateShort }) },
    }),
  },
  SERVICE_PAUSE: {
    message: ({ reason }) =>
      getTextWithLocale(reason) ? { text: getTextWithLocale(reason), notUsedI18n: true } : { text: 'ERROR_TRY_AGAIN' },
  },
  BOOKING_IS_DUPLICATE: { message: 'STEP4_ERROR_BOOKING_IS_DUPLICATE' },
  DESCRIPTION_LIMIT: { message: 'STEP4_ERROR_BOOKING_DESCRIPTION_LIMIT' },
  USER_STATUS_DISABLED: { message: 'CANCEL_TASK_DISABLED_CONTENT' },
  COUNTRY_CODE_INVALID: {
    message: 'COUNTRY_CODE_INVALID',
    action: { text: 'OK', to: 'UserProfile', onPress: openProfile },
    isOnlyAction: true,
  },
  PAYMENT_CARD_EXPIRED: { message: 'PAYMENT_CARD_EXPIRED' },
  PAYMENT_CASH_INVALID: { message: 'PAYMENT_METHOD_INVALID' },
  PAYMENT_METHOD_NOT_ALLOWED: { message: 'POST_TASK_STEP_4.PAYMENT_METHOD_NOT_ALLOW' },
  TET_PAYMENT_INVALID: { message: 'ERROR_TET_PAYMENT_INVALID' },
};

/** The server's own words for what we don't know. */
const unknown = (error: ApiError | null): KeyRecord => {
  const text = getTextWithLocale(error?.errorText);
  return text ? { text, notUsedI18n: true } : { text: 'ERROR_TRY_AGAIN' };
};

function actionsOf({ action, isOnlyAction }: Partial<Refusal>): CAlertConfig['actions'] {
  if (!action || !hasScreen(action.to)) return [{ text: 'CLOSE' }];
  const { to: _, ...button } = action;
  return isOnlyAction ? [button] : [{ text: 'CLOSE', style: 'cancel' }, button];
}

/** `timezone`: of the city where the job was to be done. */
export function showBookingError(error: ApiError | null, timezone: string): void {
  const refusal = REFUSALS[String(error?.code)];
  const message = refusal?.message ?? unknown(error);
  const data = (error?.data ?? {}) as ErrorData;
  AlertHolder.getAlert()?.open(
    {
      title: refusal?.title ?? 'DIALOG_TITLE_INFORMATION',
      message: [typeof message === 'function' ? message(data, timezone) : message],
      actions: actionsOf(refusal ?? {}),
    },
    true,
  );
}
