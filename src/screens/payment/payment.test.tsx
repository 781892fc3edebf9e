/*
 * Runs the payment screens, the provider answers and the countdown hooks against a real store,
 * with the backend, the socket, permissions and native parts mocked. A signed-in store is made
 * before each test, and App hands it to what is rendered. Where a payment is needed, beginPayment
 * starts it and its result goes to the screen or to hearProvider. Outcomes are read from the open
 * dialogs, from the recorded calls of mocks or from the screen. The mocks are shared by the whole
 * file, so tests that count calls clear them first.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode, Ref } from 'react';
import { Provider } from 'react-redux';
import { getTaskWithTaskId } from '@/api/tasks';
import { useCountdown, useTimeLeft } from '@/components/blocks/useCountdown';
import type { QrCodeHandle } from '@/components/images/QrCode';
import { PaymentSocket } from '@/components/payments/PaymentSocket';
import { CText } from '@/components/text/CText';
import { fetchAPI } from '@/lib/backend/http';
import { openBackendSocket } from '@/lib/backend/socket';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, registerScreens, type ScreenProps, screensRef } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { PaymentCard, PaymentMethodPromotion, PrepaymentResult } from '@/lib/records/money.ts';
import { LocalizationContext, type TextKey, translate } from '@/lib/translations';
import { requestPermission } from '@/platform/permissions';
import { onScreenshot } from '@/platform/screenshots';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setPromotionPaymentMethod } from '@/state/booking/booking';
import { beginPayment } from '@/state/payments/outcomes';
import { paymentCard } from '@/state/payments/paymentCard';
import { createStore } from '@/state/store';
import PaymentConfirmedAppToApp from './PaymentConfirmedAppToApp';
import PaymentMethodScreen from './PaymentMethod';
import PaymentWebView from './PaymentWebView';
import PayWithQRCode from './PayWithQRCode';
import { hearProvider, type ProviderWithApp } from './providerApps';
import { saveCode } from './saveCode';

// Requests resolve as failed instead of throwing, and the module's other exports stay real.
jest.mock('@/lib/backend/http', () => ({
  ...jest.requireActual('@/lib/backend/http'),
  fetchAPI: jest.fn(async () => ({ isSuccess: false, error: null })),
}));
jest.mock('@/api/tasks');
// The handlers that PaymentSocket passes in are later taken from this mock's recorded calls, so a
// test can play the backend's side.
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: jest.fn(() => ({ close: () => {} })) }));
jest.mock('@/platform/permissions');
jest.mock('./saveCode');
// Jest lifts this call above the imports, so the factory has to load react and react-native by
// itself.
jest.mock('@/components/images/QrCode', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const { View } = jest.requireActual('react-native');
  const QrCode = ({ ref }: { ref: Ref<QrCodeHandle> }) => {
    // The screen asks the code for its picture through the ref; 'drawn' is the text that the
    // saving test expects to reach saveCode.
    useImperativeHandle(ref, () => ({ toPicture: async () => 'drawn' }));
    return <View testID="qrCode" />;
  };
  return { QrCode };
});
// Has to return a function, because useScreenshots keeps the result and calls it when it cleans
// up.
jest.mock('@/platform/screenshots', () => ({ onScreenshot: jest.fn(() => () => {}) }));
// The props land on a plain View, where fireEvent can find the message handler and play what a
// bank's page says.
jest.mock('@/platform/webPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: (props: object) => <View testID="page" {...props} /> };
});

/**
 * App reads this when it renders, so the store of one test doesn't reach into the next.
 */
let store: ReturnType<typeof createStore>;
const App = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>{children}</LocalizationContext>
  </Provider>
);

registerScreens({ UserZupay: async () => ({ default: () => null }) } as never);

beforeEach(() => {
  store = createStore();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'an', userToken: 't', token: 't' } });
  // The globals keep the user apart from the store, so the sign-in above doesn't suffice for code
  // that reads them.
  saveUserInfoToGlobal({ userId: 'an' });
  // Also undoes the paid task that the test of the lost line sets on this mock.
  jest.mocked(getTaskWithTaskId).mockResolvedValue({ isSuccess: false } as never);
  // A dialog left open by the test before could otherwise be the first one that readDialog finds.
  void leaveDialogs();
});

const Stack = createNativeStackNavigator();
const Nothing = () => null;

describe('the chooser', () => {
  const card = (_id: string, status: PaymentCard['status']) => ({ _id, status, number: `482${_id}`, type: 'visa' });
  // Six methods in the settings lead to four choices: CREDIT appears as paymentMethodZupay, CARD
  // as one entry for card 1 because card 2 is EXPIRED, MOMO is INACTIVE, and TIKI isn't offered
  // either. The list on CASH matters for newcomers only.
  const bookTask = [
    { name: 'CASH', applyFirstPayForServices: ['DEEP_CLEANING'] },
    { name: 'CREDIT' },
    { name: 'CARD' },
    { name: 'MOMO', status: 'INACTIVE' },
    { name: 'SHOPEE_PAY' },
    { name: 'TIKI' },
  ];
  const callback = jest.fn();

  // Fills the store with settings, user and cards before it renders, since the chooser takes its
  // choices from there. The params override the defaults, so a test names only what differs.
  async function open(params: Partial<ScreenProps<'PaymentMethod'>['route']['params']> = {}, user: Partial<User> = {}) {
    callback.mockClear();
    const settings = {
      currency: { sign: '₫' },
      settingSystem: { paymentMethods: { bookTask } },
    } as unknown as Settings;
    store.dispatch(app.actions.setSetting(settings));
    // Unless a test says otherwise the customer is a newcomer with no task done.
    store.dispatch(app.actions.updateUser({ _id: 'an', taskDone: 0, ...user } as User));
    const cards = [card('1', 'ACTIVE'), card('2', 'EXPIRED')] as PaymentCard[];
    store.dispatch(paymentCard.actions.setPaymentCard({ cards }));
    // Confirm lies below the chooser, so that the chooser has a screen to go back to when it
    // closes itself.
    const routes = [{ name: 'Confirm' }, { name: 'PaymentMethod' }];
    // The initial state gives the route no params, so this wrapper puts them in before the screen
    // sees it.
    const Chooser = (props: object) => {
      const { route, ...rest } = props as ScreenProps<'PaymentMethod'>;
      return <PaymentMethodScreen {...rest} route={{ ...route, params: { callback, type: 'bookTask', ...params } }} />;
    };
    await render(
      <NavigationContainer ref={screensRef} initialState={{ index: 1, routes }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Confirm" component={Nothing} />
          <Stack.Screen name="PaymentMethod" component={Chooser} />
        </Stack.Navigator>
      </NavigationContainer>,
      { wrapper: App },
    );
  }
  // The test IDs come in the order on the screen, so the comparisons check the order too.
  const choices = () => screen.getAllByRole('radio').map(({ props }) => props.testID);

  it('offers what the settings, the opener and the cards allow', async () => {
    await open();
    expect(choices()).toEqual(['paymentMethodCash', 'paymentMethodZupay', 'card_1', 'paymentMethodShopeePay']);
  });

  // Striking CARD from the methods takes the customer's own card_1 away with it.
  it.each<[object, string[]]>([
    [{ whitelist: ['CREDIT'] }, ['paymentMethodZupay']],
    [{ blacklist: ['CASH', 'CARD'] }, ['paymentMethodZupay', 'paymentMethodShopeePay']],
  ])('keeps to %j', async (lists, offered) => {
    await open(lists);
    expect(choices()).toEqual(offered);
  });

  // CLEANING isn't in applyFirstPayForServices, so cash is refused until one task is done;
  // DEEP_CLEANING is in it and takes cash at once.
  it.each<[string, object, number]>([
    ['CLEANING', { taskDone: 0 }, 0],
    ['CLEANING', { taskDone: 1 }, 1],
    ['DEEP_CLEANING', { taskDone: 0 }, 1],
  ])('takes cash for %s from a customer with %j: %i', async (serviceName, user, times) => {
    await open({ serviceName: serviceName as 'CLEANING' }, user);
    await fireEvent.press(screen.getByTestId('paymentMethodCash'));
    expect(callback).toHaveBeenCalledTimes(times);
    // Either the press counts or the reason stands on the screen: 1 call goes with 0 such texts, 0
    // calls with 1.
    expect(screen.queryAllByTestId('txtDisabledCash')).toHaveLength(1 - times);
  });

  it('hands the choice over once, with its offer, and leads back', async () => {
    const value = { type: 'PERCENTAGE', value: 0.07 } as const;
    // The offers go into the store before the chooser is rendered; the code S7 must come back with
    // the chosen method.
    store.dispatch(
      setPromotionPaymentMethod([{ applyFor: 'SHOPEE_PAY', code: 'S7', value }] as PaymentMethodPromotion[]),
    );
    await open();
    screen.getByText('7% off');
    // Both buttons are looked up before the first press, because the chooser closes after it and
    // the second press still needs something to hit.
    const [card, shopeePay] = [screen.getByTestId('card_1'), screen.getByTestId('paymentMethodShopeePay')];
    await fireEvent.press(shopeePay);
    await fireEvent.press(card);
    // Comparing the whole list of calls also fails the test if the card's press gets through.
    expect(callback.mock.calls).toEqual([
      [expect.objectContaining({ value: 'SHOPEE_PAY', promotionPaymentMethodCode: 'S7' })],
    ]);
    expect(currentScreen()?.name).toBe('Confirm');
  });
});

describe('a bank’s page', () => {
  // Gives back a function that speaks as the page does. The fields from beginPayment go into the
  // params, so the screen knows which payment the message is about.
  const open = async (type: 'RECHARGE' | 'POST_TASK') => {
    const params = { url: 'https://bank.example', ...store.dispatch(beginPayment({ type })) };
    await render(<PaymentWebView route={{ key: 'p', name: 'VTCPayWebview', params }} />, { wrapper: App });
    return (text: string) => fireEvent(screen.getByTestId('page'), 'message', text);
  };

  // A status counts the same as a number or as text. An object as status, a message without one
  // and text that isn't JSON tell the customer nothing.
  it.each([
    ['{"status":"1"}', 'OUTSTANDING_VTC_PAYMENT_SUCCESS'],
    ['{"status":1}', 'OUTSTANDING_VTC_PAYMENT_SUCCESS'],
    ['{"status":"7"}', 'OUTSTANDING_VTC_PAYMENT_IN_REVIEW'],
    ['{"status":"-1"}', 'OUTSTANDING_VTC_PAYMENT_FAILED'],
    ['{"status":"3"}', 'OUTSTANDING_VTC_PAYMENT_FAILED'],
    ['{"status":{"paid":true}}', undefined],
    ['{"height":300}', undefined],
    ['paid', undefined],
  ] as const)('that says %s is told as %s', async (text, message) => {
    const say = await open('RECHARGE');
    await say(text);
    expect(readDialog()[0]).toBe(message && translate(message));
  });

  // The second message contradicts the first and must not open a dialog once the first is
  // answered. For POST_TASK even a message of success stays untold.
  it('is believed once, and not at all where the backend knows better', async () => {
    const say = await open('RECHARGE');
    await say('{"status":"1"}');
    await say('{"status":"-1"}');
    await answerDialog('Got it');
    expect(readDialog()).toEqual([]);
    await screen.unmount();
    await (await open('POST_TASK'))('{"status":"1"}');
    expect(readDialog()).toEqual([]);
  });
});

// hearProvider parses the code first, so '97' and 24 both work. 99 leaves the payment open and
// tells nothing, while undefined parses to NaN, matches no entry and counts as a refusal.
it.each<[ProviderWithApp, unknown, TextKey | undefined]>([
  ['VN_PAY', '97', 'TOP_UP_PAYMENT_CARD_SUCCESS'],
  ['VN_PAY', 24, 'TRANSACTION_REJECTED'],
  ['VN_PAY', 99, undefined],
  ['VN_PAY', undefined, 'TRANSACTION_REJECTED'],
  ['ZALO_PAY', 1, 'TOP_UP_PAYMENT_CARD_SUCCESS'],
  ['ZALO_PAY', -1, 'LBL_REQUIRED_INSTALL_ZALO_PAY_APP'],
  ['ZALO_PAY', 4, 'TRANSACTION_REJECTED'],
])('%s coming back with %s tells a top-up %s', (method, code, message) => {
  // Not awaited: for -1 from ZALO_PAY the thunk waits for an answer to its question, which nobody
  // gives here.
  void store.dispatch(hearProvider(method, code, store.dispatch(beginPayment({ type: 'TOPUP' }))));
  expect(readDialog()[0]).toBe(message && translate(message));
});

// VN and MY share one path, TH has its own, and for ID no such request may go out.
it.each([
  ['VN', ['v5/payment/invalidate-shopee-pay-vn-order']],
  ['TH', ['v5/payment/invalidate-shopee-pay-order']],
  ['ID', []],
  ['MY', ['v5/payment/invalidate-shopee-pay-vn-order']],
] as const)('turning back from ShopeePay in %s calls the order off by %j', async (country, paths) => {
  jest.mocked(fetchAPI).mockClear();
  setCountryCodeToGlobal(country);
  const flow = store.dispatch(beginPayment({ type: 'TOPUP' }));
  const data = { request_id: 'r1', payment: { method: 'SHOPEE_PAY' } } as const;
  const params = { ...flow, data, amount: 1, paymentMethod: 'SHOPEE_PAY' } as const;
  const props = { route: { key: 'p', name: 'PaymentConfirmedAppToApp', params } };
  await render(<PaymentConfirmedAppToApp {...(props as ScreenProps<'PaymentConfirmedAppToApp'>)} />, { wrapper: App });
  await fireEvent.press(screen.getByTestId('btnCancelToPay'));
  // Other requests may go out meanwhile; only those whose body is exactly this request id count.
  const calls = jest.mocked(fetchAPI).mock.calls.filter(([, body]) => JSON.stringify(body) === '{"requestId":"r1"}');
  expect(calls.map(([path]) => path)).toEqual(paths);
});

/**
 * The data is laid over a default qrString, and leaving taskId out means that no booked task is
 * paid with the code.
 */
async function openCode(data: Partial<PrepaymentResult>, taskId?: string) {
  const params = { type: 'POST_TASK', data: { qrString: 'pay me', ...data }, taskId };
  const route = { key: 'q', name: 'PayWithQRCode', params };
  const navigation = { setOptions: () => {}, addListener: () => () => {} };
  await render(<PayWithQRCode {...({ route, navigation } as unknown as ScreenProps<'PayWithQRCode'>)} />, {
    wrapper: App,
  });
}

// Number makes 0 of each of these, which useCodeTimeLeft turns into undefined, no limit, instead
// of a code that has already expired.
it.each([0, '0', ''])('a code with the time limit %j is shown without a countdown', async (expiryTimer) => {
  await openCode({ expiryTimer });
  expect(screen.getByTestId('qrCode')).toBeTruthy();
  expect(screen.queryByTestId('txtCountdown')).toBeNull();
});

// Empty texts aren't nullish, so a fallback by ?? alone would hand them on as the picture.
// saveCode is mocked, so only its argument is checked.
it('saves a drawn code when the response has an empty picture address', async () => {
  await openCode({ data: '', qrUrl: '' });
  await fireEvent.press(screen.getByTestId('btnSaveImage'));
  expect(saveCode).toHaveBeenCalledWith('drawn');
});

// A report needs both a task and access to the photos; the second and third case each lack one of
// them.
it.each([
  ['t1', 'granted', 1],
  ['t1', 'denied', 0],
  [undefined, 'granted', 0],
] as const)('a screenshot of the code for task %s, photos %s, is reported %i times', async (taskId, status, times) => {
  jest.mocked(requestPermission).mockResolvedValue([status]);
  jest.mocked(onScreenshot).mockClear();
  jest.mocked(fetchAPI).mockClear();
  setCountryCodeToGlobal('TH');
  await openCode({}, taskId);
  // Plays a screenshot to each listener. When access is denied useScreenshots registers none, and
  // the loop does nothing.
  for (const [listener] of jest.mocked(onScreenshot).mock.calls) listener();
  // Searching the path as JSON text works whether it is a string or an object.
  const reports = jest.mocked(fetchAPI).mock.calls.filter(([path]) => JSON.stringify(path).includes('try-to-process'));
  expect(reports).toHaveLength(times);
});

// The outcome arrives twice, first from asking after the line returns and then as a message. The
// payment has to begin and the paid task has to be mocked before onReturn runs.
it('asks how the payment went when the line was down meanwhile, and tells it once', async () => {
  store.dispatch(beginPayment({ type: 'POST_TASK', taskId: 't1' }));
  await render(<PaymentSocket />, { wrapper: App });
  // The newest call is the one made by the render above.
  const [, line] = jest.mocked(openBackendSocket).mock.calls.at(-1) ?? [];
  const task = { payment: { status: 'paid' } };
  jest.mocked(getTaskWithTaskId).mockResolvedValue({ isSuccess: true, data: task } as never);
  await act(async () => line?.onReturn?.());
  await act(async () => line?.onMessage({ data: { taskId: 't1', isPrepayTask: true, success: true } }));
  // No payment was begun here for t2, so its message must add no dialog.
  await act(async () => line?.onMessage({ data: { taskId: 't2' } }));
  expect(readDialog()[0]).toBe('Paid!');
  // Once the dialogs are closed, a second telling of t1 would show up here.
  await leaveDialogs();
  expect(readDialog()).toEqual([]);
});

// Unlike in useCodeTimeLeft, 0 is a real span here and means no time left; an empty text or
// undefined means no limit.
it.each([
  [0, '0'],
  ['5000', '5'],
  ['', 'none'],
  [undefined, 'none'],
])('an account that is valid for %p ms has %s seconds left', async (span, expected) => {
  // With || in place of ?? the 0 would be shown as none.
  const Left = () => <CText testID="left">{useTimeLeft(span) ?? 'none'}</CText>;
  await render(<Left />, { wrapper: App });
  expect(screen.getByTestId('left')).toHaveTextContent(expected);
});

it('counts down by the clock, also while the customer was in another app', async () => {
  jest.useFakeTimers({ now: 0 });
  const Left = () => <CText testID="left">{useCountdown(90_000)}</CText>;
  await render(<Left />, { wrapper: App });
  // Moves the clock without firing timers, as if the app had been asleep. The next tick comes at
  // 61 seconds, so 90 - 61 = 29 are left, where counting ticks would say 89.
  jest.setSystemTime(60_000);
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.getByTestId('left')).toHaveTextContent('29');
  // The clock is now at 121 seconds, past the 90, and the count stays at 0 instead of going below
  // it.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(screen.getByTestId('left')).toHaveTextContent('0');
  jest.useRealTimers();
});
