/*
 * Follows messages from outside to what the customer gets: a screen, a dialog, a banner or a
 * change in the store. Opened push messages go through routeOpenedNotification, links through
 * takeLinkCode and backend messages through handleSocketMessage. Navigation is replaced by a
 * recorder that writes to moves, and fake timers stand for the waits. The store is shared by all
 * the tests, so what one of them puts there stays until another overwrites it.
 */
import { getSubscriptionRequest } from '@/api/subscriptions';
import { RouteName } from '@/lib/constants/routes.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { AlertHolder, type CAlertConfig, DropDownHolder, modalLoginGlobalRef } from '@/lib/dialogs/holders';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { navigationRef, registerScreens, type Screens, TABS } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import { app, setSetting } from '@/state/app/app';
import { registerServices } from '@/state/booking/serviceDefinitions';
import { store } from '@/state/store';
import { takeLinkCode } from './linkCodes';
import { handleSocketMessage } from './notifications';
import { routeOpenedNotification } from './pushMessages';

jest.mock('@/platform/push', () => ({ push: {} }));
jest.mock('@/platform/links', () => ({ listenToLinks: jest.fn() }));
jest.mock('@/api/subscriptions');

const load = async () => ({ default: () => null });
/**
 * Home and WaterGun get no screen. WaterGun therefore leads nowhere, while Home still opens,
 * because it is shown as Tab_Home.
 */
const names = [...Object.values(RouteName), ...TABS].filter((name) => name !== 'Home' && name !== 'WaterGun');
registerScreens(Object.fromEntries(names.map((name) => [name, load])) as Screens);
registerServices([{ name: SERVICES.CLEANING_SUBSCRIPTION, describeJob: () => null, price: null, booking: null }]);

const moves: unknown[][] = [];
/**
 * Both spies record name and parameters in the same form, so the tests needn't know which of the
 * two was called.
 */
const move = (async (name: string, params?: object) => void moves.push([name, params])) as never;
jest.spyOn(navigationRef, 'navigate').mockImplementation(move);
jest.spyOn(navigationRef, 'navigateTo').mockImplementation(move);

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the recorder keeps pushing to this same array.
  moves.length = 0;
  // Tests start with a signed-in customer, 'lan'. That is why a push to SignUp opens nothing, and
  // a gift from 'lan' counts as the customer's own.
  saveUserInfoToGlobal({ userId: 'lan' });
});
afterEach(() => jest.useRealTimers());

const NOWHERE = undefined;
/**
 * The parameters expected where a target has none of its own: the data themselves, with the entry
 * point added.
 */
const whole = (data: object) => ({ ...data, entryPoint: 'Notification' });

describe('an opened push message', () => {
  // Each row pairs the data of a message with the one move that it should cause; NOWHERE stands
  // for no move at all. Types come as text or as numbers. A usable target wins over the type, but
  // where the target lacks its id the type decides: TaskDetail without a taskId and with type '32'
  // opens MemberDetail.
  test.each<[data: unknown, opens: [name: string, params?: object] | undefined]>([
    // by its type
    [{ type: '1', taskId: 't1' }, ['TaskDetail', { taskId: 't1' }]],
    [{ type: '1' }, NOWHERE],
    [{ type: '3', taskId: 't1' }, ['Rating', { taskId: 't1' }]],
    [{ type: 29 }, ['UserZupay']],
    [{ type: '16' }, ['Tab_Activity', { screen: 'Tab_Upcoming' }]],
    [{ type: '28', chatId: 'c1', taskId: 't1' }, ['Chat', { chatId: 'c1' }]],
    [{ type: '28', taskId: 't1' }, ['Chat', { task: { _id: 't1' } }]],
    [{ type: '28' }, NOWHERE],
    [{ type: '34', taskId: 't1' }, ['UpdateDishesHomeCooking', { taskId: 't1' }]],
    [{ type: '31', surveyId: 's1' }, ['SurveyDetail', { surveyId: 's1' }]],
    [{ type: '32' }, ['MemberDetail']],
    [{ type: '25', taskId: 't1' }, NOWHERE],
    [{ type: '1', taskId: 't1', callId: 'rings' }, NOWHERE],
    // by the target that it names
    [{ navigateTo: 'Rating', type: '32' }, ['Rating', whole({ navigateTo: 'Rating', type: '32' })]],
    [{ navigateTo: 'TaskDetail', type: '32' }, ['MemberDetail']],
    [{ navigateTo: 'TaskDetail', taskId: 't1' }, ['TaskDetail', { taskId: 't1' }]],
    [{ navigateTo: 'Subscription' }, ['Tab_Activity', { screen: 'Tab_Subscription' }]],
    [{ screenName: 'RewardDetail', incentiveId: 'i1' }, ['RewardDetail', { data: { incentiveId: 'i1' } }]],
    [{ navigateTo: 'AllRewards', type: 'FLASH' }, ['AllRewards', { type: 'FLASH' }]],
    [{ navigateTo: 'MyRewards', data: { surveyId: 's2' }, surveyId: 's1' }, ['MyRewards', { surveyId: 's2' }]],
    [{ navigateTo: 'Home' }, ['Tab_Home', whole({ navigateTo: 'Home' })]],
    [{ navigateTo: 'SignUp' }, NOWHERE],
    [{ navigateTo: 'Elsewhere', screenName: 'Rating' }, NOWHERE],
    [{ navigateTo: 'WaterGun' }, NOWHERE],
    [{ navigateTo: 'PostTaskSuccess', bookingId: 'b1' }, NOWHERE],
    // malformed or meant badly
    [null, NOWHERE],
    ['{"type":"32"}', NOWHERE],
    [[{ type: '32' }], NOWHERE],
    [{ type: '1', taskId: { $ne: null } }, NOWHERE],
    [{ type: '1', taskId: '../../t1' }, NOWHERE],
    [{ type: 'constructor' }, NOWHERE],
    [{ navigateTo: 'WebviewDetail', url: 'javascript:alert(1)' }, NOWHERE],
    [{ navigateTo: 'Webview', url: 'file:///data' }, NOWHERE],
    [
      { navigateTo: 'WebviewDetail', url: 'https://a.example', callback: 'x', onClose: 'x', data: { response: 'x' } },
      ['WebviewDetail', whole({ navigateTo: 'WebviewDetail', url: 'https://a.example' })],
    ],
  ])('%j opens %j', async (data, opens) => {
    routeOpenedNotification(data);
    // An opened message is followed after two seconds, so the clock has to get that far before the
    // moves are compared.
    await jest.advanceTimersByTimeAsync(2_000);
    // A recorded move has two entries even without parameters. Reading opens[1] fills in the
    // undefined that a short row leaves out, so that the lengths match.
    expect(moves).toEqual(opens ? [[opens[0], opens[1]]] : []);
  });

  it('gives way to the next one', async () => {
    routeOpenedNotification({ type: '32' });
    await jest.advanceTimersByTimeAsync(1_500);
    // The second message comes at 1,500 ms and starts the wait anew. At 3,499 ms nothing has
    // moved, though the first would have been due at 2,000; at 3,500 the second opens alone.
    routeOpenedNotification({ type: '6' });
    await jest.advanceTimersByTimeAsync(1_999);
    expect(moves).toEqual([]);
    await jest.advanceTimersByTimeAsync(1);
    expect(moves).toEqual([['UserZupay', undefined]]);
  });

  it('asks a guest to sign in where it has to, and then leads on', async () => {
    saveUserInfoToGlobal({});
    const open = jest.fn();
    // Stands in for the login dialog and catches the config that it is opened with, so the test
    // can play the login itself.
    modalLoginGlobalRef.current = { open, close: jest.fn() };
    routeOpenedNotification({ navigateTo: 'Chat', chatId: 'c1', requireLogin: 'true' });
    await jest.advanceTimersByTimeAsync(2_000);
    expect(moves).toEqual([]);
    // The stored user is still the guest here. The callback leads on all the same, because the
    // step after the login doesn't check for one again.
    open.mock.calls[0][0].callBackLoggedIn();
    expect(moves).toEqual([['Chat', { chatId: 'c1' }]]);
  });

  it('begins the booking that a tasker proposes, where the country has that service', async () => {
    const suggestion = { _id: 'r1' };
    jest.mocked(getSubscriptionRequest).mockResolvedValue({ status: 'success', isSuccess: true, data: suggestion });
    const propose = async () => {
      routeOpenedNotification({ type: '36', subscriptionRequestId: 'r1' });
      await jest.advanceTimersByTimeAsync(2_000);
    };
    // The settings list no services yet, so the proposal opens nothing. The same message works
    // once the service is there.
    await propose();
    expect(moves).toEqual([]);
    const service = { _id: 's1', name: SERVICES.CLEANING_SUBSCRIPTION };
    store.dispatch(setSetting({ services: [service] } as unknown as Settings));
    await propose();
    expect(moves).toEqual([['PostTaskStep2', { requestSubscriptionData: suggestion }]]);
    // Compares by identity: the booking holds the very object from the settings, not a copy.
    expect(store.getState().postTask.service).toBe(service);
  });
});

describe('a link', () => {
  const page = 'https://vindaro.example/app';
  // Each row names what the link should leave in the store. A promotion code wins over a referral
  // code, and a complete gift over both. A gift from oneself, a gift without its sender, a code
  // with characters outside the allowed set and a scheme other than http, https or vindaro leave
  // nothing.
  test.each<[url: string, keeps: object]>([
    [`${page}?referralCode=AN27&promotionCode=TET`, { referralCode: 'TET' }],
    [`${page}?referralCode=AN27&giftId=g1&userId=an`, { giftCodeData: { giftId: 'g1', userId: 'an' } }],
    [`${page}?giftId=g1&userId=lan`, {}],
    [`${page}?giftId=g1`, {}],
    [`${page}?referralCode=%00%3Cb%3E`, {}],
    ['javascript:x?referralCode=AN27', {}],
  ])('%s keeps %j', (url, keeps) => {
    // The rows share one store, so what the last link left is wiped first.
    store.dispatch(app.actions.setReferralCode(''));
    store.dispatch(app.actions.setGiftCodeData(null));
    store.dispatch(takeLinkCode(url, { opensSignUp: true }));
    const { referralCode, giftCodeData } = store.getState().app;
    // The row is laid over the empty values, so a link is also checked for what it must not set.
    expect({ referralCode, giftCodeData }).toEqual({ referralCode: '', giftCodeData: null, ...keeps });
    // opensSignUp is on, yet nothing moves: only a guest is led to the sign-up, and 'lan' is
    // signed in.
    expect(moves).toEqual([]);
  });
});

describe('a message of the backend', () => {
  const alerts: CAlertConfig[] = [];
  const banner = jest.fn();
  beforeEach(() => {
    alerts.length = 0;
    banner.mockClear();
    AlertHolder.setAlert({ open: (config) => void alerts.push(config), close: jest.fn() });
    DropDownHolder.setDropDown({ alertWithType: banner });
    // The customer is put into the store too, beside the id that the outer beforeEach saves
    // globally.
    store.dispatch(app.actions.updateUser({ _id: 'lan' } as User));
  });
  const hear = async (message: unknown) => {
    store.dispatch(handleSocketMessage(message));
    // Gives whatever is put off by a timer half a second to show.
    await jest.advanceTimersByTimeAsync(500);
  };
  const toLan = (value: unknown, data: unknown) => ({ messageTo: ['lan'], value, data });

  it('is passed by unless it is one for this customer', async () => {
    const data = { taskId: 't1' };
    // Besides empty data and messages that aren't objects, this covers a messageTo that is bare
    // text instead of a list, and a list with somebody else's id.
    for (const message of [null, 'text', toLan(34, null), { messageTo: 'lan', data }, { messageTo: ['an'], data }]) {
      await hear(message);
    }
    expect([alerts, banner.mock.calls, moves]).toEqual([[], [], []]);
  });

  it('shows as a banner that leads to the task', async () => {
    // The value is text here and a number elsewhere; both are understood. The English title is an
    // object instead of text, so the general 'Please note' takes its place, while the valid
    // content is kept.
    await hear(toLan('34', { taskId: 't1', title: { en: { evil: true } }, content: { en: 'On the way' } }));
    const [, title, text, payload] = banner.mock.calls[0];
    expect([title, text, alerts]).toEqual(['Please note', 'On the way', []]);
    payload.onTap();
    expect(moves).toEqual([['TaskDetail', { taskId: 't1' }]]);
  });

  it('about a failed prepayment offers to cancel or to pay; of two in a row only the later one shows', async () => {
    // Sent without letting any time pass, so the second message arrives before the first has shown
    // its alert.
    store.dispatch(handleSocketMessage(toLan(29, { topUpValue: 5, content: { en: 'First' } })));
    await hear(toLan(25, { taskId: 't1', isPrepayTask: true, success: false, content: { en: 'Second' } }));
    expect(alerts).toHaveLength(1);
    // These two buttons belong to the failed prepayment, which proves that the later message is
    // the one that shows.
    expect(alerts[0]?.actions?.map(({ text }) => text)).toEqual(['Cancel payment', 'Pay now']);
  });

  it('keeps a survey for the home tab without a word', async () => {
    const reward = { promotionType: 'MONEY', promotionValue: 5 };
    await hear(toLan(31, { data: { surveyId: 's1' }, reward }));
    // The survey id comes from the inner data and the reward from beside it; the store keeps both
    // in one flat object.
    expect(store.getState().app.surveyData).toEqual({ surveyId: 's1', reward });
    expect([alerts, banner.mock.calls]).toEqual([[], []]);
  });
});
