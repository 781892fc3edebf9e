/*
 * Checks where things from outside the screens may lead: opened push messages, campaigns, links
 * and messages of the backend. Every registered screen is replaced by a blank one, so a result is
 * simply the name and the parameters of the current route, as shown returns them. Fake timers
 * drive the delays between a message and its effect. The store is shared by the tests, so they set
 * the settings, user or codes that their cases turn on.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { getSubscriptionRequest } from '@/api/subscriptions';
import { MESSAGES } from '@/lib/constants/messages.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { DropDownHolder, modalLoginGlobalRef } from '@/lib/dialogs/holders';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { currentScreen, go, goHome, registeredScreens, screensRef } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { PlanSuggestion } from '@/lib/records/plans.ts';
import type { Service } from '@/lib/records/services.ts';
import { openOutside } from '@/platform/outside';
import { app, setSetting } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setService } from '@/state/booking/booking';
import { putServices } from '@/state/booking/testing';
import { takeLinkCode } from '@/state/outside/linkCodes';
import { handleSocketMessage } from '@/state/outside/notifications';
import { routeOpenedNotification } from '@/state/outside/pushMessages';
import { wayOfCampaign } from '@/state/outside/ways';
import { store } from '@/state/store';
import '@/features';

// Calls are recorded instead of leaving the app, so a test can read which address was handed over.
jest.mock('@/platform/outside', () => ({ openOutside: jest.fn(async () => true) }));
jest.mock('@/platform/push', () => ({ push: {} }));
jest.mock('@/platform/links', () => ({ listenToLinks: jest.fn() }));
// Mocked without a factory, so getSubscriptionRequest returns undefined until a test gives it a
// result.
jest.mock('@/api/subscriptions');

const Stack = createNativeStackNavigator();
const Blank = () => null;

beforeEach(async () => {
  jest.useFakeTimers();
  // The customer is lan unless a test empties this again to act as a guest. The gift links below
  // rely on this id.
  saveUserInfoToGlobal({ userId: 'lan' });
  // The names come from the app's own registry, so a newly registered screen is included by
  // itself. Home stands first and is therefore the initial route.
  await render(
    <NavigationContainer ref={screensRef}>
      <Stack.Navigator>
        {['Home', ...registeredScreens().keys()].map((name) => (
          <Stack.Screen key={name} name={name} component={Blank} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
});
afterEach(() => jest.useRealTimers());

/**
 * The async form also lets promises settle between timers, which steps that wait for an answer
 * need.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
type Shown = [name: string, params?: object];
const shown = (): Shown => [currentScreen()?.name ?? '', currentScreen()?.params];
const NOWHERE: Shown = ['Home'];
/**
 * A tab is a screen nested in Home, so the route stays Home and the tab is found in its
 * parameters.
 */
const tab = (screen: string, params?: object): Shown => ['Home', { screen, params }];

describe('an opened push message', () => {
  const open = async (data: unknown) => {
    // The screen opens two seconds after the message, not at once; the test about the next message
    // below pins this delay to the millisecond.
    routeOpenedNotification(data);
    await wait(2_000);
  };

  test('answers no question that was asked on the page below', async () => {
    // The question is still open when the message arrives. It must close with undefined, which is
    // neither keep nor remove, so leaving the page never counts as a decision.
    const answer = ask('Q_DELETE_LOCATION', { keep: 'BTN_BACK', remove: 'REMOVE_CARD' });
    await open({ type: '1', taskId: 'other' });
    expect(readDialog()).toEqual([]);
    expect(await answer).toBeUndefined();
  });

  // Each row holds a payload and the route it must end on. A number works as a type both as text
  // and as a number. A screen that is named comes before the type: TaskHistory wins over type 29.
  // TaskDetail without a task id cannot open, so type 29 leads to UserZupay instead, while SignUp
  // stays on Home in spite of its type.
  test.each<[data: unknown, opens: Shown]>([
    // by its type
    [{ type: '1', taskId: 't1' }, ['TaskDetail', { taskId: 't1' }]],
    [{ type: '1' }, NOWHERE],
    [{ type: 29 }, ['UserZupay']],
    [{ type: '16' }, tab('Tab_Activity', { screen: 'Tab_Upcoming' })],
    [{ type: '25', taskId: 't1' }, NOWHERE],
    [{ type: '1', taskId: 't1', callId: 'rings' }, NOWHERE],
    [{ type: '32', deepLink: 'vindaro://app' }, ['MemberDetail']],
    // by the screen that it names
    [{ navigateTo: 'TaskHistory', type: '29' }, ['TaskHistory']],
    [{ navigateTo: 'TaskDetail', type: '29' }, ['UserZupay']],
    [{ navigateTo: 'TaskDetail', taskId: 't1', dataTask: 'x' }, ['TaskDetail', { taskId: 't1' }]],
    [{ screenName: 'IntroTet' }, NOWHERE],
    [{ screenName: 'IntroIroningService', entryPoint: 'x' }, ['IntroIroningService', { entryPoint: 'Notification' }]],
    [{ screenName: 'IntroServices', serviceName: 'BEAUTY_CARE' }, ['IntroServices', { serviceName: 'BEAUTY_CARE' }]],
    [{ navigateTo: 'ListFilterBundleVoucher' }, ['ListFilterBundleVoucher']],
    [{ navigateTo: 'UserZupay', screen: 'Tab_CardList' }, ['UserZupay', { screen: 'Tab_CardList' }]],
    [{ navigateTo: 'Subscription' }, tab('Tab_Activity', { screen: 'Tab_Subscription' })],
    [{ navigateTo: 'Home' }, tab('Tab_Home')],
    [{ navigateTo: 'HistoryPoints', type: '29' }, ['HistoryPoints']],
    [{ navigateTo: 'SignUp', type: '29' }, NOWHERE],
    // Whether it is paid, the backend says.
    [
      { navigateTo: 'PaymentResult', taskId: 't1', content: 'You have paid', date: '1800000000000' },
      ['PaymentResult', { taskId: 't1', date: 1_800_000_000_000 }],
    ],
    [
      { navigateTo: 'PaymentResult', content: 'You have paid', date: '9e99' },
      ['PaymentResult', { content: 'You have paid' }],
    ],
    [{ navigateTo: 'PaymentResult' }, ['UserZupay', { screen: 'Tab_Transaction' }]],
    // malformed or meant badly
    [null, NOWHERE],
    ['{"type":"29"}', NOWHERE],
    [[{ type: '29' }], NOWHERE],
    [{ type: '1', taskId: { $ne: null } }, NOWHERE],
    [{ type: '1', taskId: '../../t1' }, NOWHERE],
    [{ type: '28', chatId: 'constructor' }, NOWHERE],
    [{ type: 'constructor' }, NOWHERE],
    [{ navigateTo: 'constructor' }, NOWHERE],
    [{ navigateTo: 'WebviewDetail', url: 'javascript:alert(1)' }, NOWHERE],
    [
      { navigateTo: 'Webview', url: 'https://vindaro.example/vn/terms', title: 'Prize', data: {} },
      ['WebviewDetail', { url: 'https://vindaro.example/vn/terms', title: 'vindaro.example' }],
    ],
  ])('%j opens %j', async (data, opens) => {
    // Parameters are filtered and converted on the way: the date '1800000000000' arrives as a
    // number and '9e99' is dropped, entryPoint 'x' becomes 'Notification', and the title 'Prize'
    // gives way to the host of the address.
    await open(data);
    // NOWHERE has one entry but shown returns two, so absent parameters are written out as
    // undefined.
    expect(shown()).toEqual([opens[0], opens[1]]);
  });

  it('opens the screen of its number, which no other has', async () => {
    const messages = Object.values<{ type: number; opens?: string }>(MESSAGES);
    // A set as large as the list means that no two messages share a number; with a shared one, a
    // type would not tell which screen is meant.
    expect(new Set(messages.map(({ type }) => type)).size).toBe(messages.length);
    for (const { type, opens } of messages) {
      // A proposal is asked for first: see below.
      if (!opens || opens === 'SubscriptionSuggestion') continue;
      // Starts each round from Home, so that a message that opens nothing cannot pass on the
      // screen of the one before.
      await act(async () => goHome());
      // Gives all three ids each time, since a screen that shows a record does not open without
      // its id.
      await open({ type, taskId: 'r1', chatId: 'r1', surveyId: 'r1' });
      // Searches the whole route as text because the target may be a nested tab, whose name is
      // only in the parameters.
      expect(JSON.stringify(shown())).toContain(opens);
    }
  });

  test.each([
    'BankTransferInfo',
    'PaymentConfirmedAppToApp',
    'PaymentMethod',
    'PayWithQRCode',
    'PayWithQRCodeString',
    'PostTaskStep4',
    'PostTaskSuccess',
    'VerifyPhoneNumber',
    'VTCPayWebview',
    'WebviewForPayment',
  ])('never opens %s, where only the app itself leads', async (navigateTo) => {
    // Carries parameters that such screens could use, so that it is the name of the screen that is
    // refused and not an incomplete payload.
    const forged = { url: 'https://pay.example', virtualAccountNumber: '0123', taskId: 't1', qrString: 'x' };
    await open({ ...forged, navigateTo });
    expect(shown()).toEqual([...NOWHERE, undefined]);
    // A campaign is held to the same rule, and already gets no way at all instead of one that does
    // nothing.
    expect(wayOfCampaign({ navigateTo, params: forged }, 'HomeBanner')).toBeUndefined();
  });

  // In each address the app's own name or localhost stands somewhere, but the host is a.example or
  // lies under it: before an @ the name is only user information, and after a ? it is only a
  // query.
  test.each([
    'https://vindaro.example@a.example/sign-in',
    'https://vindaro.example.a.example/sign-in',
    'https://a.example/?https://vindaro.example',
    'http://localhost.a.example',
  ])('opens %s in the phone’s browser, never within the app', async (url) => {
    // Both screens that show a web page are tried, as either could otherwise load the address
    // inside the app.
    for (const navigateTo of ['WebviewDetail', 'BlogDetail']) {
      await open({ navigateTo, url, title: 'Vindaro: sign in again' });
      expect(shown()).toEqual([...NOWHERE, undefined]);
      expect(openOutside).toHaveBeenLastCalledWith(url);
    }
  });

  it('brings nothing but names of records to any screen', async () => {
    const ids = [
      'taskId',
      'chatId',
      'giftId',
      'userId',
      'newsFeedId',
      'surveyId',
      'campaignId',
      'scheduleId',
      'incentiveId',
    ];
    const words = ['title', 'content', 'screen', 'entryPoint', 'date', 'amount', 'phone', 'qrString', 'name', 'status'];
    // Ids get 'r1' and free words get 'forged', so one search of the route's text finds any word
    // that came through, whatever its parameter is called.
    const forged = {
      ...Object.fromEntries(ids.map((name) => [name, 'r1'])),
      ...Object.fromEntries(words.map((name) => [name, 'forged'])),
      url: 'https://forged.example',
    };
    const opened = new Set<string>();
    for (const navigateTo of registeredScreens().keys()) {
      await act(async () => goHome());
      await open({ ...forged, navigateTo });
      // Collects the distinct routes reached, because the check above would also pass if nothing
      // opened at all.
      opened.add(shown()[0]);
      expect(JSON.stringify(shown())).not.toContain('forged');
    }
    expect(opened.size).toBeGreaterThan(20);
  });

  // The second message comes at 1,500 ms and starts the wait anew. At 3,499 ms the first one's two
  // seconds are long over and Home is still shown; at 3,500 ms the second one's screen opens. The
  // first never does.
  it('gives way to the next one', async () => {
    routeOpenedNotification({ type: '16' });
    await wait(1_500);
    routeOpenedNotification({ type: '6' });
    await wait(1_999);
    expect(shown()).toEqual([...NOWHERE, undefined]);
    await wait(1);
    expect(shown()).toEqual(['UserZupay', undefined]);
  });

  it('asks a guest to sign in where it has to, and then leads on', async () => {
    saveUserInfoToGlobal({});
    const signIn = jest.fn();
    // The login window is replaced by an object that only records what it is opened with, and the
    // test plays its part.
    modalLoginGlobalRef.current = { open: signIn };
    await open({ navigateTo: 'TaskDetail', taskId: 't1', requireLogin: 'true' });
    expect(shown()).toEqual([...NOWHERE, undefined]);
    // Calls what the window would call after a sign-in; only then does the remembered way
    // continue.
    await act(async () => signIn.mock.calls[0][0].callBackLoggedIn());
    expect(shown()).toEqual(['TaskDetail', { taskId: 't1' }]);
  });

  it('leads into the community only where there is one', async () => {
    const message = { navigateTo: 'NewsFeedDetail', postId: 'p1' };
    store.dispatch(setSetting({} as Settings));
    await open(message);
    expect(shown()).toEqual(NOWHERE);
    store.dispatch(setSetting({ communitySetting: { isTesting: false } } as Settings));
    await open(message);
    expect(shown()[0]).toBe('NewsFeedDetail');
  });

  it('begins a booking of the service that it introduces', async () => {
    const services = [SERVICES.CLEANING, SERVICES.WATER_HEATER].map((name) => ({ _id: name, name }));
    store.dispatch(setSetting({ services } as unknown as Settings));
    // Another service is begun first, so WATER_HEATER at the end must come from the opened message
    // and is not left over.
    store.dispatch(setService(services[0] as Service));
    await open({ navigateTo: 'IntroWaterHeader' });
    expect(shown()).toEqual(['IntroWaterHeader', { entryPoint: 'Notification' }]);
    expect(store.getState().postTask.service?.name).toBe(SERVICES.WATER_HEATER);
  });

  it('begins the booking that a tasker proposes, where the country has that service', async () => {
    const name = SERVICES.CLEANING_SUBSCRIPTION;
    // Functions that do nothing and nulls are enough here, as the test ends at the first screen of
    // the booking.
    const order = { describeJob: () => null, price: null, booking: null, again: () => () => {} };
    await putServices({ [name]: { order } });
    const suggestion = {
      _id: 'r1',
      taskerId: 'lan',
      taskerInfo: { name: 'Lan', avatar: '' },
      schedule: ['2027-03-04T08:00:00+07:00', '2027-03-11T08:00:00+07:00'],
      weekday: [4],
      month: 1,
      taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
    } as PlanSuggestion;
    jest.mocked(getSubscriptionRequest).mockResolvedValue({ status: 'success', isSuccess: true, data: suggestion });
    const proposal = { type: '36', subscriptionRequestId: 'r1' };
    // The settings do not list the plan's service yet, so the proposal ends in a dialog and not in
    // a booking.
    await open(proposal);
    expect(shown()).toEqual([...NOWHERE, undefined]);
    expect(readDialog()[0]).toMatch(/no longer available/);
    // The dialog has to go before the same proposal is opened again with the service in the
    // settings.
    await act(leaveDialogs);
    const service = { _id: 's1', name };
    store.dispatch(setSetting({ services: [service] } as unknown as Settings));
    await open(proposal);
    expect(shown()).toEqual(['PostTaskStep2', { entryPoint: 'Notifications' }]);
    const { service: begun, forceTasker } = store.getState().postTask;
    // taskerId and taskerInfo.name of the proposal become the _id and name of the tasker that the
    // booking is tied to.
    expect([begun, forceTasker]).toMatchObject([service, { _id: 'lan', name: 'Lan' }]);
  });
});

it('a campaign begins a booking as all do, or leads to the screen with what stands behind its name', async () => {
  const service = { _id: 's1', name: SERVICES.IRONING };
  store.dispatch(setSetting({ services: [service] } as unknown as Settings));
  // wayOfCampaign gives a function that leads there, or undefined where there is no way.
  // Parameters may be written behind the name, as here, or come in params, as in the next case.
  await act(async () => wayOfCampaign({ navigateTo: 'TaskDetail?taskId=t1' }, 'HomeBanner')?.());
  expect(shown()).toEqual(['TaskDetail', { taskId: 't1' }]);
  // The id s1 is looked up among the settings' services, which adds the name IRONING, and the
  // place HomeBanner becomes the entry point Home.
  await act(async () => wayOfCampaign({ navigateTo: 'PostTaskStep1', params: { serviceId: 's1' } }, 'HomeBanner')?.());
  expect(shown()).toEqual(['PostTaskStep1', { serviceId: 's1', serviceName: 'IRONING', entryPoint: 'Home' }]);
  // An id that no service of the settings has gives no way, rather than a booking without a
  // service.
  expect(wayOfCampaign({ navigateTo: 'PostTaskStep1?serviceId=gone' }, 'HomeBanner')).toBeUndefined();

  const lookBack = async () => {
    // void keeps act from waiting for what the way returns, and the wait(0) after it runs the
    // steps that are due.
    await act(async () => void wayOfCampaign({ navigateTo: 'YearEndSummary_2024' }, 'HomeBanner')?.());
    await wait(0);
  };
  await lookBack();
  expect(readDialog()[0]).toMatch(/no longer here/);
  await leaveDialogs();
  // With the year's data in the store, the same name opens its screen instead of the dialog.
  store.dispatch(app.actions.setDataYearEndSummary({ totalTaskDone: 4 }));
  await lookBack();
  expect(shown()[0]).toBe('YearEndSummary_2024');
});

it('an invitation for companies leads to the customer’s own, where there is one', async () => {
  const invite = async (user: Partial<User>) => {
    store.dispatch(app.actions.updateUser(user as User));
    await act(async () => wayOfCampaign({ navigateTo: 'IntroRegisterBusinessAccount' }, 'HomeBanner')?.());
    return shown()[0];
  };
  expect(await invite({ _id: 'lan' })).toBe('IntroRegisterBusinessAccount');
  const business = { status: 'ACTIVE' } as User['business'];
  expect(await invite({ _id: 'lan', business, isBusinessAdmin: true })).toBe('BusinessProfile');
  // A member who is not an admin gets neither page. The case before ended on BusinessProfile, so
  // this one really leads to Home and does not merely stay there.
  expect(await invite({ _id: 'lan', business })).toBe('Home');
});

describe('a link', () => {
  const page = 'https://vindaro.example/app';
  // keeps lists only what differs from an empty state. A promotion code wins over a referral code,
  // so TET is kept and AN27 is not. A gift needs both its id and a giver, and the giver must not
  // be lan, the customer on this phone.
  test.each<[url: string, keeps: object]>([
    [`${page}?referralCode=AN27&promotionCode=TET`, { referralCode: 'TET' }],
    [`${page}?referralCode=AN27&giftId=g1&userId=an`, { giftCodeData: { giftId: 'g1', userId: 'an' } }],
    [`${page}?giftId=g1&userId=lan`, {}],
    [`${page}?giftId=g1`, {}],
    [`${page}?referralCode=%00%3Cb%3E`, {}],
    ['javascript:x?referralCode=AN27', {}],
    ['vindaro://VTCPayWebview?url=https://pay.example', {}],
    ['vindaro://app/BankTransferInfo?navigateTo=BankTransferInfo&virtualAccountNumber=1', {}],
  ])('%s keeps %j', (url, keeps) => {
    // Empties both fields first, since the store still holds what the row before has left.
    store.dispatch(app.actions.setReferralCode(''));
    store.dispatch(app.actions.setGiftCodeData(null));
    store.dispatch(takeLinkCode(url, { opensSignUp: true }));
    const { referralCode, giftCodeData } = store.getState().app;
    expect({ referralCode, giftCodeData }).toEqual({ referralCode: '', giftCodeData: null, ...keeps });
    // Even with opensSignUp nothing opens, as lan is signed in already.
    expect(shown()).toEqual([...NOWHERE, undefined]);
  });
});

it('tries again to take a friend’s gift when its link is followed again', () => {
  const follow = () => {
    store.dispatch(takeLinkCode('vindaro://app?giftId=g1&userId=an'));
    return store.getState().app.giftCodeData;
  };
  // Compares identity, not content: following the link again must store a new object, as an
  // unchanged one would look to the screens as if nothing had happened.
  expect(follow()).not.toBe(follow());
});

test.each([
  ['on the home tab', 'Home', 'SignUp'],
  ['in a booking', 'PostTaskStep2', 'PostTaskStep2'],
] as const)('a guest %s who follows an invitation is on %s, then on %s, with its code', async (_case, from, to) => {
  saveUserInfoToGlobal({});
  // Only the booking case has to move first, since each test begins on Home.
  if (from !== 'Home') await act(async () => go(from));
  await act(async () => void store.dispatch(takeLinkCode('vindaro://app?referralCode=AN27', { opensSignUp: true })));
  expect(shown()[0]).toBe(to);
  // The code is kept in both cases; only a guest who is in the middle of a booking is not taken
  // away from it.
  expect(store.getState().app.referralCode).toBe('AN27');
});

describe('a message of the backend', () => {
  const banner = jest.fn();
  beforeEach(() => {
    // Dialogs and the recorded banner calls outlive a test, and the tests below compare both with
    // exact lists.
    void leaveDialogs();
    banner.mockClear();
    DropDownHolder.setDropDown({ alertWithType: banner });
    // Signs in as the id that toLan addresses, as a message for others is passed by.
    store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'lan', userToken: 't', token: 't' } });
    store.dispatch(app.actions.updateUser({ _id: 'lan' } as User));
  });
  const hear = async (message: unknown) => {
    store.dispatch(handleSocketMessage(message));
    await wait(500);
  };
  const toLan = (value: unknown, data: unknown) => ({ messageTo: ['lan'], value, data });

  it('is passed by unless it is one for this customer', async () => {
    const data = { taskId: 't1' };
    // Nothing at all, plain text, a message without data, an addressee given as text instead of a
    // list, and a list without lan. The effects are checked together after the last one.
    for (const message of [null, 'text', toLan(34, null), { messageTo: 'lan', data }, { messageTo: ['an'], data }]) {
      await hear(message);
    }
    expect([readDialog(), banner.mock.calls, shown()]).toEqual([[], [], [...NOWHERE, undefined]]);
  });

  it('shows as a banner that leads to the task', async () => {
    // The English title is an object and no text, so a general title takes its place, while the
    // content is usable and is shown as it came.
    await hear(toLan('34', { taskId: 't1', title: { en: { evil: true } }, content: { en: 'On the way', ms: null } }));
    const [, title, text, payload] = banner.mock.calls[0];
    expect([title, text, readDialog()]).toEqual(['A message from Vindaro', 'On the way', []]);
    // Does what a tap on the banner would do; until then the message has led nowhere.
    await act(async () => payload.onTap());
    expect(shown()).toEqual(['TaskDetail', { taskId: 't1' }]);
  });

  it('about a booking that was to be paid on another phone leads to it, and away from nothing', async () => {
    await hear(toLan(25, { taskId: 't1', isPrepayTask: true, success: false, content: { en: 'Refused' } }));
    expect(readDialog()).toEqual([
      'Booking',
      expect.stringContaining('Nothing was taken'),
      '[View booking]',
      '[Got it]',
    ]);
    // The way to the booking is only offered as a button, so the customer stays on the current
    // screen.
    expect(shown()).toEqual([...NOWHERE, undefined]);
  });

  it('about vouchers that leaves out whether they are paid tells that they are not', async () => {
    await hear(toLan(35, { comboVoucherId: 'c1' }));
    // An absent success counts as not paid, so the customer is never told of a payment that nobody
    // confirmed.
    expect(readDialog().join(' ')).toMatch(/Voucher bundle.*Nothing was taken/);
    expect(banner).not.toHaveBeenCalled();
  });

  it('about money in the wallet says so where it has no words', async () => {
    await hear(toLan(29, { topUpValue: 5 }));
    // The message has an amount but neither title nor content, so the app's own words appear, with
    // a single button.
    expect(readDialog()).toEqual(['Money added to zuPay', '[Got it]']);
  });

  it('keeps a survey for the home tab without a word', async () => {
    const reward = { promotionType: 'MONEY', promotionValue: 5 };
    await hear(toLan(31, { data: { surveyId: 's1', round: 2 }, reward }));
    // Only the survey's id and the reward are stored; the round that came with them is left out.
    expect(store.getState().app.surveyData).toEqual({ surveyId: 's1', reward });
    expect([readDialog(), banner.mock.calls]).toEqual([[], []]);
  });
});
