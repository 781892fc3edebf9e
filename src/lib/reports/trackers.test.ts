/*
 * Drives the trackers and the sender beneath them against mocked platform services, then compares
 * what `recordEvent` receives with the exact fields expected. The first tests cover the rules of
 * sending: which values are dropped, which builds send, and when the second service takes part.
 * The table at the end covers how single trackers shape their fields. Each test starts in
 * production mode with an empty user, so `isLoggedIn` is 'No' unless a test saves a user first.
 */
import { saveUserInfoToGlobal } from '@/lib/globals';
import { analytics, appMetrica, engagement } from '@/platform/analytics';
import { startAppMetrica, trackEventCleverTap } from './events';
import { TrackFirebaseAnalytics } from './firebase';
import { nameOfScreen, trackingScreen } from './screenChanges';
import {
  trackingCleverTapRateTasker,
  trackingCleverTapTaskPostSuccess,
  trackingScreenView,
  trackingServiceClick,
} from './trackers';

// Jest hoists these calls above the imports, so the modules under test load with the mocks already
// in place.
jest.mock('@/platform/analytics');
jest.mock('@/platform/keys', () => {
  // The object is created inside the factory because a hoisted factory cannot reach variables that
  // the file sets up later.
  const keys: Record<string, string> = { MODE: 'prod' };
  return { keys, buildKey: (name: string) => keys[name] ?? '' };
});
/**
 * This is the very object the factory closed over, so changing `MODE` here changes what `buildKey`
 * returns on its next call, with no module reloaded.
 */
const { keys } = jest.requireMock<{ keys: Record<string, string> }>('@/platform/keys');
const recorded = jest.mocked(engagement.recordEvent);

beforeEach(() => {
  jest.clearAllMocks();
  // One test switches to 'dev', and `clearAllMocks` resets recorded calls but not this plain
  // object.
  keys.MODE = 'prod';
  saveUserInfoToGlobal({});
});

it('sends the engagement service what an event holds, without empty values and secrets', () => {
  saveUserInfoToGlobal({ userId: 'mai' });
  // 0 and false count as empty here and vanish just as the password does, which leaves `step`
  // alone beside the login flag.
  trackEventCleverTap('mk_thing', { taskDone: 0, isNew: false, step: 'one', password: 'Mai12345' });
  expect(recorded).toHaveBeenCalledWith('mk_thing', { step: 'one', isLoggedIn: 'Yes' });
});

it('keeps a voucher’s code and the terms of the operator’s message, which look like secrets', () => {
  trackEventCleverTap('mk_redeem_success', { code: '48213377' });
  trackEventCleverTap('mk_app_inbox_used', { note: 'Until Friday', code: '48213377' });
  expect(recorded.mock.calls.map(([, fields]) => fields)).toEqual([
    { code: '48213377', isLoggedIn: 'No' },
    { note: 'Until Friday', isLoggedIn: 'No' },
  ]);
});

it('feeds engagement in production builds only, the general service in all', () => {
  keys.MODE = 'dev';
  trackEventCleverTap('mk_thing');
  TrackFirebaseAnalytics.taskPostSuccess('cleaning', 0);
  expect(recorded).not.toHaveBeenCalled();
  expect(analytics.logEvent).toHaveBeenCalledWith('task_post_success_new_user', { serviceId: 'cleaning' });
});

it('forwards listed events with their listed properties once the second service is there', () => {
  const event = { phone: '0912345678', loginWith: 'phone', name: 'Mai' };
  trackEventCleverTap('MK_LOGIN_SUCCESS', event);
  expect(appMetrica.reportEvent).not.toHaveBeenCalled();
  // The event sent before this call is not replayed afterwards, so the list below holds one entry.
  // Nothing in `beforeEach` undoes the start.
  startAppMetrica('key');
  trackEventCleverTap('MK_LOGIN_SUCCESS', event);
  trackEventCleverTap('mk_screen_view', event);
  expect(jest.mocked(appMetrica.reportEvent).mock.calls).toEqual([
    ['MK_LOGIN_SUCCESS', { phone: '0912345678', loginWith: 'phone' }],
  ]);
});

it.each([
  [
    'a booking names its campaign in the Tet period only',
    () =>
      trackingCleverTapTaskPostSuccess({}, { isTetBooking: false, date: '2026-01-01T00:00:00Z' }, 'CLEANING', 'Tet'),
    { serviceName: 'CLEANING', date: '$D_1767225600', isSchedule: 'false', isPremium: 'false', rebooking: 'false' },
  ],
  [
    'a service by its tracking text, and of a note no more than that there is one',
    () => trackingServiceClick({ serviceName: 'SofaCleaning' }, 'Note', 'Next', { note: 'Gate code 4711' }),
    { serviceName: 'SOFA', screenName: 'Note', action: 'Next', additionalInfo: '{"note":"Yes"}' },
  ],
  [
    'no additional information that says nothing',
    () => trackingScreenView({ screenName: 'Home', entryPoint: undefined, additionalInfo: { a: null, b: { c: '' } } }),
    { screenName: 'Home' },
  ],
  [
    'a promotion code also when it is digits alone, but no one-time code',
    () => trackEventCleverTap('mk_thing', { promotionCode: '202601', referralCode: '55667', activationCode: '1234' }),
    { promotionCode: '202601', referralCode: '55667' },
  ],
  [
    'of a rating what analysts read',
    () => {
      // Held in a variable because an object literal passed directly would fail the type check on
      // `taskId` and `isFavourite`, which the tracker's type lacks. Neither may show up in the
      // result.
      const request = { rate: 5, feedBack: ['ON_TIME', 'POLITE'], tip: 20_000, taskId: 'task', isFavourite: true };
      trackingCleverTapRateTasker(request);
    },
    { star: 5, feedBack: 'ON_TIME', tip: 20_000 },
  ],
  [
    'the tab that a screen opens with as a screen',
    () => trackingScreen({ screenName: nameOfScreen({ name: 'SavingsPackage' }), entryPoint: 'Tab_Account' }),
    { screenName: 'ListVoucher', entryPoint: 'Account' },
  ],
  [
    'another tab likewise',
    () => {
      // The nested `params.screen` names the tab, and that name is reported instead of the route's
      // own.
      const route = { name: 'TransactionHistory', params: { screen: 'VoucherHistory' } };
      trackingScreen({ screenName: nameOfScreen(route), entryPoint: 'TransactionHistory' });
    },
    { screenName: 'VoucherHistory', entryPoint: 'DetailOldVoucher' },
  ],
  [
    'a payment method chosen for a package',
    () => trackingScreen({ screenName: 'PaymentMethod', params: { isSubscription: true } }),
    { screenName: 'PaymentMethod', entryPoint: 'Payment' },
  ],
])('records %s', (_, track, properties) => {
  track();
  // The event name is left open, so a row proves the fields only. Keys that are undefined on one
  // side do not make this comparison fail.
  expect(recorded).toHaveBeenCalledWith(expect.any(String), { ...properties, isLoggedIn: 'No' });
});
