/*
 * Tests the wallet's titles, its top-up screen and the payment of amounts due. The screens run
 * against a real store and real translations, while the backend call, the IP address, the waiting
 * and the navigation are replaced. A test sets the backend's answer, works the screen as a
 * customer would, then checks the dialogs shown and the request bodies recorded by the mock. The
 * helpers share the go spy and the fetchAPI mock, so the order of presses matters.
 */
import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { FinancialTransaction } from '@/lib/records/money.ts';
import { LocalizationContext, translate } from '@/lib/translations';
import { app, setIsoCode } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setFinancialAccount } from '@/state/payments/financialAccount';
import { createStore } from '@/state/store';
import OutstandingPaymentScreen from './OutstandingPayment';
import TopUpScreen from './TopUp';
import { minTopUpOf } from './topUpAmount';
import { getTitleFATransaction, isOutgoing } from './transactionTitle';

// Jest lifts these mock calls above the imports, so the screens below already get the replaced
// modules.
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  // Resolves at once, so code that pauses between steps does not hold up the tests.
  sleep: async () => {},
}));
// Just fetchAPI is replaced; answered and failed stay real, so the results have the shape that the
// app handles.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
// A fixed address, because the top-up test compares the whole request body, shopperIP included.
jest.mock('@/lib/backend/ipAddress', () => ({ getIPAddress: async () => '203.0.113.7' }));
/**
 * The least that a screen asks of the navigation here: it counts as focused, and addListener
 * returns a function for unsubscribing.
 */
const SHOWN = { isFocused: () => true, addListener: () => () => {} } as never;
const inApp =
  (store: ReturnType<typeof createStore>) =>
  ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <NavigationContext value={SHOWN}>{children}</NavigationContext>
      </LocalizationContext>
    </Provider>
  );
/**
 * Records the call instead of navigating. payWithCard depends on this to get hold of the params of
 * the method chooser.
 */
const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});

it('knows the smallest top-up without settings', () => expect(minTopUpOf(null, 'MY')).toBe(100));

// The columns are name, type, expected title and the server's text. GO_PAY appears twice: a method
// that the app does not know takes the server's words if there are any, and else the general
// title. NEW KIND has no title in the app, so without the server's words it ends up empty.
it.each<[string, FinancialTransaction['type'], string, string]>([
  ['TASK', 'D', 'FAS_REFUND', ''],
  ['CANCEL TASK', 'D', 'FAS_REFUND', ''],
  ['CANCEL TASK', 'C', 'CANCELLATION_FEE', ''],
  ['PAY_OUTSTANDING', 'C', 'PAY_OUTSTANDING', ''],
  ['PAY_OUTSTANDING', 'D', 'FAS_PAY_OUTSTANDING', ''],
  ['TOP_UP_CREDIT_ZALO_PAY', 'D', 'FAS_TOP_UP_CREDIT', ''],
  ['PAY_PURCHASE_ORDER_ADYEN', 'C', 'FAS_PAY_PURCHASE_ORDER', ''],
  ['MONTHLY REWARD FOR ASKER', 'D', 'FAS_MONTHLY_REWARD_FOR_ASKER', ''],
  ['TOP_UP_CREDIT_GO_PAY', 'D', 'FAS_TOP_UP_CREDIT', ''],
  ['TOP_UP_CREDIT_GO_PAY', 'D', 'GoPay', 'GoPay'],
  ['NEW KIND', 'D', 'Words of the server', 'Words of the server'],
  ['NEW KIND', 'D', '', ''],
])('calls %s (%s) "%s"', (name, type, title, text) => {
  // An empty column stands for a transaction that has no localized text at all.
  const texts = text ? { en: text, vi: '', ko: '', th: '', id: '', ms: '' } : undefined;
  const transaction = { _id: '1', type, amount: 1, date: '', source: { name, localizationText: texts } };
  // The translator returns its key, so the expected titles are keys and do not depend on the
  // wording of a language.
  expect(getTitleFATransaction(transaction, (key) => key, 'en')).toBe(title);
  // Account type T makes a record outgoing whatever its type, which the D rows show.
  expect(isOutgoing({ ...transaction, accountType: 'T' })).toBe(true);
});

/**
 * Chooses a card without rendering the chooser: the press makes the screen call go, and the
 * callback in that call's params is run with a card. The press has to come first, or lastCall
 * could belong to an earlier step. A different _id stands for a different card.
 */
async function payWithCard(_id = 'card') {
  await fireEvent.press(screen.getByTestId('chooseListPayment'));
  const chooser = (go.mock.lastCall as unknown[])[1] as navigation.RouteParams['PaymentMethod'];
  await waitFor(() => chooser.callback({ value: 'CARD', cardInfo: { _id, number: '4821', type: 'visa' } }));
}

describe('a top-up', () => {
  const backend = jest.mocked(fetchAPI);
  // The bodies of the top-up requests so far; other calls to the backend are left out.
  const sent = () => backend.mock.calls.filter(([path]) => path?.includes('top-up-credit')).map(([, body]) => body);
  // Read when the request is made, not when the mock is set up, so a test may assign it any time
  // before submitting.
  let answer: ApiResult;

  beforeEach(() => {
    void leaveDialogs();
    // Paths with "top-up" get the test's answer and the rest fail, so nothing else is loaded
    // unless a test replaces this.
    backend.mockReset().mockImplementation(async (path) => (path?.includes('top-up') ? answer : failed(null)) as never);
  });

  // Renders the screen for a signed-in customer in Vietnam. The balance goes into the store as the
  // main account, so a negative one is a debt. The settings hold just a currency, which leaves the
  // smallest top-up to the country's default.
  async function open(params?: navigation.ScreenProps<'TopUp'>['route']['params'], balance = 0) {
    const store = createStore();
    setCountryCodeToGlobal('VN');
    store.dispatch(setIsoCode('VN'));
    store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai', token: 'token' } });
    store.dispatch(app.actions.setSetting({ currency: { sign: '₫', code: 'VND' } } as never));
    store.dispatch(setFinancialAccount({ FMainAccount: balance }));
    const props = { route: { params } } as navigation.ScreenProps<'TopUp'>;
    await render(<TopUpScreen {...props} />, { wrapper: inApp(store) });
  }
  // The field takes thousands in these tests: typing 200 is sent as 200,000.
  const type = (text: string) => fireEvent.changeText(screen.getByTestId('inputTopUp'), text);
  const button = () => screen.getByTestId('btnSubmitTopUp');
  // Looks at both props in which the disabled state may be found on the rendered button.
  const isOff = () => button().props['aria-disabled'] ?? button().props.accessibilityState?.disabled;
  const submit = () => fireEvent.press(button());

  // The two checks are met one after the other. With 150, meaning 150,000, the first press asks
  // for a method; once there is a card, the second names the least amount of 200,000. Neither may
  // send a request.
  it('needs an amount of the least size and a method', async () => {
    await open();
    await type('150');
    await submit();
    expect(screen.getByText('Please choose.')).toBeTruthy();
    await payWithCard();
    await submit();
    expect(screen.getByRole('alert')).toHaveTextContent('Top up 200,000 ₫ or more.');
    expect(sent()).toEqual([]);
  });

  // The results are functions, so each case makes its own when it runs.
  it.each([
    ['a charge is on its way', () => answered({ payment: { method: 'CARD' } }), 'TOP_UP_PAYMENT_CARD_SUCCESS'],
    ['nobody knows what has become of it', () => failed({ code: 'NETWORK_REQUEST_FAILED' }), 'PAYMENT_OUTCOME_UNKNOWN'],
  ] as const)('is not sent again while %s', async (_, result, message) => {
    answer = result();
    await open();
    await type('200');
    await payWithCard();
    await submit();
    await waitFor(() => expect(readDialog()[0]).toBe(translate(message)));
    // The second press is the point of the test: the list of sent bodies must still hold a single
    // one.
    await submit();
    expect(sent()).toEqual([
      {
        amount: 200_000,
        isoCode: 'VN',
        payment: { method: 'CARD', cardId: 'card', cardNumber: '4821', cardType: 'visa' },
        shopperIP: '203.0.113.7',
      },
    ]);
    // Another card makes it a different payment, so the button has to work again.
    await payWithCard('other');
    expect(isOff()).toBeFalsy();
  });

  // The other paths now answer with an empty list, so the search after the lost answer finds no
  // charge. The button comes back, but a further press has to ask first: "Back" leaves the count
  // of requests at one, "Pay again" raises it to two.
  it('by card without an answer is looked for, and sent again only if the customer says so', async () => {
    answer = failed({ code: 'NETWORK_REQUEST_FAILED' });
    backend.mockImplementation((async (path = '') => (path.includes('top-up') ? answer : answered([]))) as never);
    await open();
    await type('300');
    await payWithCard();
    await submit();
    await waitFor(() => expect(readDialog()[0]).toBe(translate('PAYMENT_OUTCOME_UNKNOWN')));
    await answerDialog('Got it');
    // The button is released some time after the dialog closes, so a press without this wait could
    // be lost.
    await waitFor(() => expect(isOff()).toBeFalsy());
    await submit();
    await waitFor(() => expect(readDialog()[0]).toBe(translate('CARD_MAY_BE_CHARGED')));
    await answerDialog('Back');
    expect(readDialog()).toEqual([]);
    expect(sent()).toHaveLength(1);
    await submit();
    await waitFor(() => expect(readDialog()[0]).toBe(translate('CARD_MAY_BE_CHARGED')));
    await answerDialog('Pay again');
    await waitFor(() => expect(sent()).toHaveLength(2));
  });

  // The backend refuses 9,500,000 and names its limit of 5,000,000, which the dialog must show. As
  // nothing was charged, the button has to come back for a smaller amount.
  it('can be made smaller when it is too much', async () => {
    answer = failed({ code: 'TOP_UP_CREDIT_MAXIMUM', data: { amount: 5_000_000 } });
    await open();
    await type('9500');
    await payWithCard();
    await submit();
    await waitFor(() => expect(readDialog()[0]).toContain('5,000,000'));
    await answerDialog('Got it');
    await waitFor(() => expect(isOff()).toBeFalsy());
  });

  // A whole and a broken amount, so that rounding on the way to the request or in the written form
  // would show up.
  it.each([
    [50_000, '50,000'],
    [12.5, '12.50'],
  ])('pays exactly what the wallet owes: %d', async (amount, written) => {
    answer = answered({ payment: { method: 'CARD' } });
    await open({ isDebtPayment: true }, -amount);
    // The start anchor rules out a minus sign: a balance of -50,000 is written as 50,000. Any
    // white space may stand before the currency, including one that does not break.
    expect(screen.getByTestId('debtAmount')).toHaveTextContent(new RegExp(`^${written}\\s`));
    expect(screen.queryByTestId('inputTopUp')).toBeNull();
    await payWithCard();
    await submit();
    // The body carries the debt as a positive amount, 12.5 for a balance of -12.5, together with
    // the mark for a debt payment.
    await waitFor(() => expect(sent()).toMatchObject([{ amount, isDebtPayment: true }]));
  });
});

// The first case reaches the backend and gets an answer whose body holds an error; the other two
// are failed calls. A lack of money has its own message, the rest share one.
it.each([
  [{ data: { error: 'PAYMENT_ERROR' } }, 'OUTSTANDING_VTC_PAYMENT_FAILED'],
  [failed({ code: 'CARD_DECLINED' }), 'OUTSTANDING_VTC_PAYMENT_FAILED'],
  [failed({ code: 'NOT_ENOUGH_MONEY' }), 'PAYMENT_NOT_ENOUGH_MONEY'],
] as const)('answers a payment for an amount due that ends with %j by saying what to do', async (result, text) => {
  await leaveDialogs();
  const texts = { en: 'Cleaning', vi: '', ko: '', th: '', id: '', ms: '' };
  const debt = { _id: 'd1', serviceText: texts, taskInfo: {}, cost: 90_000, currency: '₫', createdAt: '2027-01-01' };
  // Paths without "recharge" keep returning the debt as still open; the one with it ends as the
  // case says.
  jest.mocked(fetchAPI).mockImplementation((async (path = '') => {
    if (!path.includes('recharge')) return answered([debt]);
    // A ready result is passed through, while a bare body is first wrapped as a successful answer.
    return 'isSuccess' in result ? result : answered(result);
  }) as never);
  setCountryCodeToGlobal('VN');
  const route = { key: 'o', name: 'OutstandingPayment', params: { outstanding: [debt] } };
  await render(
    <OutstandingPaymentScreen {...({ route } as unknown as navigation.ScreenProps<'OutstandingPayment'>)} />,
    { wrapper: inApp(createStore()) },
  );
  await payWithCard();
  await fireEvent.press(screen.getByTestId('btnRepay'));
  await waitFor(() => expect(readDialog()[0]).toBe(translate(text)));
  await leaveDialogs();
});
