/*
 * Turns the backend's answer to a prepayment request into a page to pay on. `handlePrepayment`
 * sends the request, leaves the booking, looks up the answer's method in `PAGES` and opens the
 * page that the entry builds. A failed request, a method without an entry, an entry that gives
 * null and a page that doesn't open all end in one alert.
 */
import { prepaymentAPI } from '@/api/prepayment';
import { PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import { AlertHolder } from '@/lib/holders';
import { navigationRef } from '@/lib/navigation';
import type { PrepaymentResult } from '@/lib/records/money.ts';
import { withLoading } from './app';
import { openActivity, openScreen } from './live/openScreen';
import type { AppThunk } from './store';

interface Page {
  name: RouteName;
  params: object;
}
type ToPage = (data: PrepaymentResult, taskId: string) => Page | null;

/** The provider's own app, or its page in the browser. */
const otherApp =
  (address: 'url' | 'payUrl' | 'paymentUrl' | 'redirect_url_http'): ToPage =>
  (data) => ({
    name: RouteName.PaymentConfirmedAppToApp,
    params: {
      data,
      amount: data.amount,
      url: data[address],
      ...(data.redirect_url_app && { urlApp: data.redirect_url_app }),
      paymentMethod: data.payment.method,
    },
  });

const qrCode: ToPage = (data, taskId) => ({
  name: RouteName.PayWithQRCode,
  params: { data, amount: data.amount, typePayment: data.payment.method, taskId },
});

/** Where each method is paid. */
const PAGES: { [Method in PaymentMethod]?: ToPage } = {
  // Takes the field `data` out of the answer: that field is the address itself.
  [PAYMENT_METHOD.trueMoney]: ({ data }) => ({
    name: RouteName.WebviewForPayment,
    params: { url: data, type: 'POST_TASK', onBack: () => {} },
  }),
  [PAYMENT_METHOD.promptPay]: qrCode,
  [PAYMENT_METHOD.idQRIS]: qrCode,
  [PAYMENT_METHOD.shopeePay]: otherApp('redirect_url_http'),
  // Without a token there is no page, and the alert in `handlePrepayment` checks for the same gap
  // to choose its message.
  [PAYMENT_METHOD.zaloPay]: (data, taskId) => (data.token ? otherApp('url')(data, taskId) : null),
  [PAYMENT_METHOD.momo]: otherApp('payUrl'),
  [PAYMENT_METHOD.vnPay]: otherApp('paymentUrl'),
  [PAYMENT_METHOD.idGoPay]: otherApp('paymentUrl'),
  [PAYMENT_METHOD.idDANA]: otherApp('paymentUrl'),
  [PAYMENT_METHOD.kredivo]: otherApp('paymentUrl'),
  [PAYMENT_METHOD.vietQR]: (data, taskId) =>
    data.qrString
      ? { name: RouteName.PayWithQRCodeString, params: { data, taskId, paymentMethod: PAYMENT_METHOD.vietQR } }
      : null,
  [PAYMENT_METHOD.virtualAccount]: (data) => ({ name: RouteName.BankTransferInfo, params: data }),
};

/**
 * Leads to where a task that is booked, but not paid, can be paid. The booking itself is over, whatever comes of the
 * payment: the customer leaves it for the upcoming tasks, so that nobody books a second time in order to pay.
 */
export const handlePrepayment =
  (taskId: string, onLeave?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await withLoading(() => prepaymentAPI({ taskId }));
    // Runs after a failed request too, and before a payment page opens, so that the page lies over
    // the upcoming tasks and not over the booking.
    navigationRef.popToTop();
    openActivity('Tab_Upcoming');
    onLeave?.();
    // An answer without a `payment` finds no entry and so gives no page.
    const page = result.isSuccess ? PAGES[result.data.payment?.method]?.(result.data, taskId) : null;
    if (page && openScreen(page.name, page.params)) return;

    const isPaid = result.error?.code === 'TASK_ALREADY_PAID';
    const hasNoToken = result.data?.payment?.method === PAYMENT_METHOD.zaloPay && !result.data.token;
    // Passes no `onLeave`, since the booking was left at the first try. A task that is already
    // paid doesn't get this button.
    const payAgain = { text: 'STATE.TRY_AGAIN', onPress: () => void dispatch(handlePrepayment(taskId)) };
    AlertHolder.getAlert()?.open(
      {
        title: 'DIALOG_TITLE_ERROR',
        message: (isPaid && 'TASK_PAID') || (hasNoToken ? 'TOP_UP_PAYMENT_FAILED' : 'ERROR_TRY_AGAIN'),
        actions: [{ text: 'CLOSE', style: 'cancel' }, ...(isPaid ? [] : [payAgain])],
      },
      true,
    );
  };
