/*
 * Checks what callers are told when the answer to a request is lost. `CASES` pairs each call with
 * the backend's state before and after it takes effect, and runs it both with and without that
 * effect. `SIMILAR` lets a lookalike appear between two attempts and expects the second to be sent
 * all the same. The last tests cover the turn of a month, a transfer held back for lack of
 * knowledge, and a removal. They all share one mocked `fetchAPI`, so each test installs its own
 * answers before it calls anything.
 */
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal, setLocaleGlobal } from '@/lib/globals';
import { setPassword } from './activation';
import { book } from './booking';
import {
  addMemberToBusiness,
  createBusinessAPI,
  createBusinessLevel,
  revokeMemberLevelAPI,
  topUpMemberLevelAPI,
} from './business';
import {
  chooseDateOption,
  createUpdateDateTimeRequestAPI,
  moveTask,
  updateDishedHomeCooking,
  updateTaskNote,
} from './changes';
import { acceptSuggestionNewDateOption, approveRequestUpdateDetailV4, sendChatMessage } from './chat';
import { CancelComboVoucherSubscriptionAPI, getFreeComboVoucher, payComboVoucher } from './comboVouchers';
import { CommunityAPI } from './community';
import { repayOutstanding } from './debts';
import { dailyRollCallAPI, openGameBox, spinReward, submitChallengeQuizAPI } from './games';
import { createHousekeepingLocation } from './housekeeping';
import { addLocation, addLocationHospital } from './locations';
import { cancelPrepaymentAPI, prepaymentAPI, updatePaymentMethodAPI } from './prepayment';
import { createComplaint, customerRating, updateRatingTask } from './rating';
import { liXiTaskerAPI, redeemBundleVoucher, redeemGift, updateGiftFromFriendShare } from './rewards';
import { cancelTaskSchedule, updateTaskSchedule, updateTaskScheduleTime } from './schedules';
import { cancelSubscription, postTaskSubscriptionProvider, repaySubscription } from './subscriptions';
import { askerSendSurveyAPI } from './surveys';
import { voteTasker } from './taskers';
import { cancelTask, changeToPremiumService, chooseTasker, doneTask } from './tasks';
import { deleteAccount } from './user';
import { zuPayTopUpApi } from './wallet';

// Only `fetchAPI` is replaced. `answered` and `failed` stay real, so the mocked backend hands out
// results of the same shape as the true one.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
// A fixed address from a range reserved for documentation, so that no test asks the network for
// one.
jest.mock('@/lib/backend/ipAddress', () => ({ getIPAddress: async () => '203.0.113.7' }));
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  // Pauses end at once, so a call that waits between its lookups does not slow the tests down.
  sleep: async () => {},
}));

/** What the backend answers by the end of the path, before the request takes effect and after. */
type State = Readonly<Record<string, unknown>>;
/**
 * A function and not a promise, because the request may start only after the mock and the globals
 * are set.
 */
type Call = () => Promise<ApiResult>;
/**
 * Both states are the same task `t1` and differ just in the fields given, so a case shows exactly
 * which change counts as proof.
 */
const ofTask = (before: object, after: object): [State, State] => [
  { 'get-task-detail': { _id: 't1', ...before } },
  { 'get-task-detail': { _id: 't1', ...after } },
];
/**
 * The entry `old` stands in both states, and `new` joins it in front afterwards. A lookup that
 * took whatever is listed would succeed in the run where nothing arrived. `more` holds answers
 * that stay the same throughout.
 */
const ofList = (path: string, fresh: object, more: State = {}): [State, State] => [
  { ...more, [path]: [{ _id: 'old' }] },
  { ...more, [path]: [{ _id: 'new', ...fresh }, { _id: 'old' }] },
];
/**
 * Before the request the user has an id and nothing else, so lookups also have to cope with lists
 * that are missing.
 */
const ofUser = (after: object): [State, State] => [
  { 'get-user': { _id: 'mai' } },
  { 'get-user': { _id: 'mai', ...after } },
];

/**
 * Serves as the date of bookings and schedules alike. The schedule case is answered with another
 * day at the same 07:00 and must still succeed, so the day may not count there.
 */
const START = '2030-03-04T07:00:00Z';
/**
 * Paying cases expect this payment back in the result, although the lost answer never named it.
 */
const wallet = { method: 'CREDIT' } as const;
/**
 * The title and the code are what the gift cases recognise: redeeming Soap has to end with the
 * code SOAP, read from the list of gifts.
 */
const gift = { type: 'GIFT', title: { en: 'Soap' }, promotionCode: 'SOAP' };
/**
 * Has the four fields that saved addresses are compared by, so the same object can be sent and
 * then found.
 */
const home = { address: '1 Lê Lợi', description: '12B', lat: 10, lng: 106 };
/**
 * The transfers concern the group `office` alone. In `moves` its members hold 0 and 500, while the
 * member of `drivers` holds 900 and is there to be left out. The balances are the same in both
 * states, so only the names of the transactions show that money has moved.
 */
const company = { businessId: 'b1', businessService: 'zuBenefit', levelIds: ['office'] } as const;
/** Other groups get theirs all the time. */
const moves = (...names: string[]): State => ({
  'list-members-by-level': {
    levels: [
      { detail: { _id: 'drivers' }, members: [{ _id: 'an', zuPay: 900 }] },
      {
        detail: { _id: 'office' },
        members: [
          { _id: 'ha', zuPay: 0 },
          { _id: 'mai', zuPay: 500 },
        ],
      },
    ],
  },
  'list-business-member-transactions': names.map((name, index) => ({ _id: `${index}`, name })),
});
/**
 * The wheel has a single segment, titled Soap. A new prize with that title therefore has to lead
 * to segment 0, and turns falling from 2 to 1 show that one was used.
 */
const game = (turns: number, won: object[]): State => ({
  'get-running-game-campaign': {
    giftCountToOpen: turns,
    config: { luckyDraw: { rewards: [{ name: 'soap', title: { en: 'Soap' } }] } },
  },
  'get-history-receive-reward': won,
});
/**
 * Members are known by their phone here. Called without phones it gives a group that exists and is
 * empty, which is a different answer from having no group at all.
 */
const level = (...phones: string[]) => ({
  'list-members-by-level': { levels: [{ detail: { name: 'Office' }, members: phones.map((phone) => ({ phone })) }] },
});
/**
 * In the case that changes the time, the weekdays are sent as 1, 4 and come back as 4, 1. That
 * still has to count as done, so their order may not matter.
 */
const schedule = (more: object): State => ({ 'get-task-schedule-detail': { _id: 's1', ...more } });
/**
 * Without messages the chat itself still exists, so the state before is an empty chat and not a
 * failure.
 */
const chat = (...messages: object[]): State => ({ 'get-chat-list-chat-message-v2': { _id: 'c1', messages } });
/**
 * Used in two directions: its appearance proves that a request was created, and its status going
 * from WAITING to APPROVED proves that one was approved.
 */
const request = { _id: 'm1', from: 'ASKER', requestData: { status: 'WAITING' } };

/**
 * Each path has to equal the last part of the address that is called, since the mock compares
 * nothing else. `told` lists what the result must contain at least; without it, success is enough.
 * Some calls appear twice because the outcome can show in two ways: a cancelled subscription
 * either vanishes from the list or stays with the status CANCELED, and a cancelled task ends as
 * CANCELED with a fee of 20 or goes back to POSTED. A new entry needs states that differ, or the
 * run where nothing arrived cannot fail as it should.
 */
const CASES: readonly (readonly [path: string, call: Call, states: readonly [State, State], told?: object])[] = [
  [
    'cancel-task',
    () => cancelTask('t1', 'BUSY'),
    ofTask({ status: 'POSTED' }, { status: 'CANCELED', cancellationFee: 20 }),
    { cancelFee: 20 },
  ],
  [
    'cancel-task',
    () => cancelTask('t1', 'BUSY', true),
    ofTask({ status: 'CONFIRMED' }, { status: 'POSTED' }),
    { isChangedToPosted: true },
  ],
  [
    'choose-tasker',
    () => chooseTasker('t1', 'ha'),
    ofTask(
      { status: 'WAITING_ASKER_CONFIRMATION', acceptedTasker: [{ taskerId: 'ha' }, {}] },
      { status: 'CONFIRMED', acceptedTasker: [{ taskerId: 'ha' }] },
    ),
  ],
  ['done-task', () => doneTask({ taskId: 't1' }), ofTask({ status: 'CONFIRMED' }, { status: 'DONE' })],
  [
    'change-to-premium-service',
    () => changeToPremiumService({ taskId: 't1', isPremium: true }),
    ofTask({}, { isPremium: true }),
  ],
  ['update-task-note', () => updateTaskNote({ taskId: 't1', newTaskNote: 'Ring' }), ofTask({}, { taskNote: 'Ring' })],
  [
    'update-dishes-home-cooking',
    () => updateDishedHomeCooking('t1', [{ name: 'Soup' }]),
    ofTask({}, { cookingDetail: { dishDetail: [{ name: 'Soup' }] } }),
  ],
  [
    'choose-date-option',
    () => chooseDateOption({ taskId: 't1', dateOptionId: 'd1' }),
    ofTask({ forceTasker: { name: 'Hà' } }, {}),
  ],
  [
    'update-home-cleaning',
    () => moveTask('update-home-cleaning', { taskId: 't1', newDuration: 3 }, ({ duration }) => duration === 3),
    ofTask({ duration: 2 }, { duration: 3 }),
  ],
  ['create-update-date-time-request', () => createUpdateDateTimeRequestAPI({ taskId: 't1' }), [chat(), chat(request)]],
  [
    'asker-approve-request',
    () => approveRequestUpdateDetailV4({ taskId: 't1', messageId: 'm1' }),
    [chat(request), chat({ ...request, requestData: { status: 'APPROVED' } })],
  ],
  [
    'asker-accept-new-date-option',
    () => acceptSuggestionNewDateOption({ taskId: 't1', date: START, chatId: 'c1', taskerId: 'ha' }),
    ofTask({}, { date: START }),
  ],
  [
    'send-chat-message-v2',
    () => sendChatMessage({ chatId: 'c1', _id: 'own', message: 'Hi' }),
    [chat(), chat({ _id: 'own' })],
  ],
  ['customer-rating', () => customerRating({ taskId: 't1' } as never), ofTask({}, { rated: true })],
  [
    'update',
    () => updateRatingTask({ taskId: 't1', rate: 5 }),
    ofTask({ rate: { rate: 5 } }, { rate: { rate: 5, updatedAt: START } }),
  ],
  ['create-complaint', () => createComplaint({ taskId: 't1' } as never), ofTask({}, { askerComplaint: {} })],
  [
    'prepayment-task-vn-by-task-id',
    () => prepaymentAPI({ taskId: 't1' }),
    ofTask({ payment: { method: 'CARD', status: 'NEW' } }, { payment: { method: 'CARD', status: 'CHARGING' } }),
    { payment: { method: 'CARD' } },
  ],
  [
    'update-payment-method',
    () => updatePaymentMethodAPI({ _id: 't1', askerId: 'mai', payment: wallet }),
    ofTask({ payment: { method: 'MOMO' } }, { payment: { ...wallet, status: 'paid' } }),
    { isPaid: true },
  ],
  [
    'cancel-prepay-task',
    () => cancelPrepaymentAPI({ taskId: 't1' }),
    ofTask({ status: 'NEW' }, { status: 'CANCELED' }),
  ],
  [
    'home-cleaning',
    () => book('home-cleaning', { serviceId: 's1', date: START } as never),
    ofList('get-upcoming-tasks', { service: { _id: 's1' }, date: START }),
    { bookingId: 'new' },
  ],
  [
    'subscription',
    () => postTaskSubscriptionProvider('subscription', { serviceId: 's1', schedule: [START] } as never),
    ofList('get-subscriptions', { service: { _id: 's1' }, schedule: [START] }),
  ],
  [
    'repay-subscription',
    () => repaySubscription({ subscriptionId: 'p1', payment: wallet }),
    [
      { 'get-subscriptions': [{ _id: 'p1', status: 'NEW' }] },
      { 'get-subscriptions': [{ _id: 'p1', status: 'ACTIVE' }] },
    ],
    { payment: wallet },
  ],
  [
    'cancel-subscription',
    () => cancelSubscription({ subscriptionId: 'p1' }),
    [{ 'get-subscriptions': [{ _id: 'p1', status: 'NEW' }] }, { 'get-subscriptions': [] }],
  ],
  [
    'cancel-subscription',
    () => cancelSubscription({ subscriptionId: 'p1' }),
    [
      { 'get-subscriptions': [{ _id: 'p1', status: 'EXPIRED' }] },
      { 'get-subscriptions': [{ _id: 'p1', status: 'CANCELED' }] },
    ],
  ],
  [
    'update-schedule-time',
    () =>
      updateTaskScheduleTime({
        scheduleId: 's1',
        scheduleTime: START,
        scheduleDuration: 3,
        weekday: [1, 4],
        timezone: '',
      }),
    [
      schedule({ weeklyRepeater: [1], scheduleTime: START, scheduleDuration: 3 }),
      schedule({ weeklyRepeater: [4, 1], scheduleTime: '2029-01-01T07:00:00Z', scheduleDuration: 3 }),
    ],
  ],
  [
    'active-task-schedule',
    () => updateTaskSchedule({ scheduleId: 's1', isActive: true }),
    [
      { 'get-task-schedule-detail': { _id: 's1', status: 'INACTIVE' } },
      { 'get-task-schedule-detail': { _id: 's1', status: 'ACTIVE' } },
    ],
  ],
  [
    'recharge-payment',
    () => repayOutstanding({ outstandingPaymentId: 'd1', payment: wallet, isoCode: 'VN' }),
    [{ 'get-outstanding-payment': [{ _id: 'd1' }] }, { 'get-outstanding-payment': [] }],
    { payment: wallet },
  ],
  [
    'top-up-credit',
    () => zuPayTopUpApi({ amount: 300, payment: { method: 'MOMO' } }),
    ofList('get-financial-transaction', { amount: 300, source: { name: 'TOP_UP_CREDIT_MOMO' } }),
    { amount: 300 },
  ],
  [
    'top-up-credit',
    () => zuPayTopUpApi({ amount: 300, payment: { method: 'KREDIVO' } }),
    ofList('get-financial-transaction', { amount: 300, source: { name: 'TOP_UP_CREDIT' } }),
    { amount: 300 },
  ],
  [
    'pay-combo-voucher-vn',
    () => payComboVoucher({ comboVoucherId: 'v1', payment: wallet }),
    ofList('get-list-user-combo-voucher', { comboVoucherId: 'v1' }),
    { payment: wallet },
  ],
  [
    'get-free-combo-voucher',
    () => getFreeComboVoucher('v1'),
    ofList('get-list-user-combo-voucher', { comboVoucherId: 'v1' }),
  ],
  [
    'redeem-gift',
    () => redeemGift('r1', { id: 'r1', title: gift.title } as never),
    ofList('get-user-gift', gift),
    { data: 'new', code: 'SOAP' },
  ],
  [
    'redeem-bundle-voucher',
    () => redeemBundleVoucher({ userId: 'mai', bundleVoucherId: 'b1' }),
    ofList('get-user-gift', gift),
    [{ _id: 'new' }],
  ],
  [
    'lixi-tasker',
    () => liXiTaskerAPI({ giftId: 'g1', taskId: 't1' }),
    [{ 'get-gift-detail': gift }, { 'get-gift-detail': { ...gift, used: true } }],
  ],
  [
    'share-gift',
    () => updateGiftFromFriendShare('an', 'g1'),
    [{ 'get-gift-detail': failed({ code: 'GIFT_NOT_FOUND' }) }, { 'get-gift-detail': gift }],
  ],
  [
    'asker-send-survey',
    () => askerSendSurveyAPI({ surveyId: 's1', surveyAnswers: [] }),
    [
      { 'get-survey-by-id': {}, 'get-user-gift': [] },
      { 'get-survey-by-id': { isSent: true }, 'get-user-gift': [{ _id: 'new', ...gift }] },
    ],
    { promotionCode: 'SOAP' },
  ],
  [
    'vote-tasker',
    () => voteTasker('ha'),
    [
      { 'get-taskers-for-vote': {}, 'get-user-gift': [] },
      { 'get-taskers-for-vote': { taskerVoted: { _id: 'ha' } }, 'get-user-gift': [] },
    ],
  ],
  [
    'daily-roll-call',
    () => dailyRollCallAPI('g1'),
    [{ 'get-weekly-roll-call': [{ date: START }] }, { 'get-weekly-roll-call': [{ date: START, isChecked: true }] }],
  ],
  [
    'use-present-unboxing',
    () => openGameBox('g1'),
    [game(2, []), game(1, [{ _id: 'won', title: { en: 'Soap' } }])],
    { _id: 'won' },
  ],
  [
    'use-lucky-draw-v2',
    () => spinReward('g1'),
    [game(2, []), game(1, [{ _id: 'won', title: { en: 'Soap' } }])],
    { segment: 0 },
  ],
  [
    'submit-challenge-quiz',
    () => submitChallengeQuizAPI({ gameCampaignId: 'g1', challengeId: 'q1', answers: [] }),
    [
      { 'get-running-game-campaign': { challenges: [{ _id: 'q1' }] } },
      { 'get-running-game-campaign': { challenges: [{ _id: 'q1', status: 'COMPLETED' }] } },
    ],
    { status: 'COMPLETED' },
  ],
  [
    'create-post',
    () => CommunityAPI.createNewsPostAPI({ content: 'Hi', tagIds: [] }, 'own'),
    ofList('get-user-posts', { content: 'Hi' }, { 'get-user': { _id: 'mai' } }),
    { postId: 'new' },
  ],
  [
    'cancel-combo-voucher-subscription',
    () => CancelComboVoucherSubscriptionAPI({ userComboVoucherId: 'u1', reasons: [] }),
    [{ 'get-user-combo-voucher-detail': {} }, { 'get-user-combo-voucher-detail': { isCancelled: true } }],
  ],
  [
    'share-post',
    () => CommunityAPI.sharePostAPI({ postId: 'p1', content: '' }, 'share'),
    // Servers leave out the empty text.
    ofList('get-user-shared-posts', {}, { 'get-user': { _id: 'mai' } }),
    { postId: 'new' },
  ],
  [
    'comment-post',
    () => CommunityAPI.commentPostAPI({ postId: 'p1', content: 'Nice' }),
    [
      { 'get-user': { _id: 'mai' }, 'get-post-detail': { _id: 'p1' } },
      { 'get-user': { _id: 'mai' }, 'get-post-detail': { _id: 'p1', comments: [{ _id: 'new', content: 'Nice' }] } },
    ],
    { _id: 'new' },
  ],
  ['add-location', () => addLocation(home as never), ofUser({ locations: [home] })],
  ['add-location-hospital', () => addLocationHospital(home as never), ofUser({ hospitalLocations: [home] })],
  [
    'add-housekeeping-location',
    () => createHousekeepingLocation({ ...home, locationName: 'Villa' } as never),
    ofUser({ housekeepingLocations: [{ ...home, locationName: 'Villa' }] }),
  ],
  ['create-business', () => createBusinessAPI({ name: 'Mai & Co.' } as never), ofUser({ business: {} })],
  [
    'create-business-level',
    () => createBusinessLevel({ ...company, name: 'Office', amount: 5 }),
    // Another group may have that name already.
    [{ 'list-members-by-level': { levels: [{ detail: { _id: 'old', name: 'Office' } }] } }, level()],
    { detail: { name: 'Office' } },
  ],
  [
    'add-members-to-business',
    () =>
      addMemberToBusiness({
        ...company,
        memberInfos: [
          { userId: 'an', levelId: '', phone: '091' },
          // Without an account they are no members yet.
          { userId: '', levelId: '', phone: '099' },
        ],
      }),
    [level(), level('091')],
  ],
  [
    'topup-members-level',
    () => topUpMemberLevelAPI(company),
    [moves('TASK'), moves('TASK', 'TOP_UP_ZUPAY_BY_BUSINESS')],
  ],
  [
    'revoke-members-level',
    () => revokeMemberLevelAPI(company),
    [moves('TASK'), moves('TASK', 'REVOKE_ZUPAY_BY_BUSINESS')],
  ],
  [
    'delete-account',
    () => deleteAccount('MOVING'),
    [{ 'get-user': { _id: 'mai' } }, { 'get-user': failed({ code: 'USER_NOT_FOUND' }) }],
  ],
  [
    'set-password',
    () => setPassword({ userId: 'mai', activationToken: 'x' }, 'Secret12', '84912345678'),
    [{ login: failed({ code: 'INVALID_PASSWORD' }) }, { login: { token: 'session' } }],
    { token: 'session' },
  ],
];

// The path is put in front a second time so that `%s` prints it, while the whole case arrives as
// one tuple to be taken apart.
describe.each(CASES.map((one) => [one[0], one] as const))(
  '%s without an answer',
  (_path, [path, call, [before, after], told = {}]) => {
    // Runs the call once against a backend that loses the answer; `arrives` decides whether the
    // request has an effect.
    const send = async (arrives: boolean) => {
      setCountryCodeToGlobal('VN');
      setLocaleGlobal('en');
      // The two runs have different user ids, `mai true` and `mai false`, so that nothing
      // remembered for the user of one run belongs to the other.
      saveUserInfoToGlobal({ userId: `mai ${arrives}` });
      let state = before;
      let sent = 0;
      jest.mocked(fetchAPI).mockImplementation(async (asked = '') => {
        // Compares the last part of the path alone, so the version and the country in front of it
        // do not matter.
        const end = asked.split('/').at(-1) ?? '';
        if (end !== path) {
          // A copy is handed out, so code that changes an answer cannot spoil the tables for the
          // next run.
          const data = structuredClone(state[end]);
          // States may hold a ready failure, such as a user who is no longer found. It has
          // `isSuccess` and is passed on as it is; everything else is wrapped as an answer.
          return (typeof data === 'object' && data && 'isSuccess' in data ? data : answered(data)) as never;
        }
        sent += 1;
        // The state changes before the failure is returned: the backend has done its work and only
        // the answer is missing.
        if (arrives) state = after;
        // The error is the same in both runs, so the call can learn the difference only by looking
        // at the state.
        return failed({ code: 'NETWORK_REQUEST_FAILED' }) as never;
      });
      const result = await call();
      // Exactly one sending in either run. A second one could book or pay twice, and none would
      // mean that the case tests nothing.
      expect(sent).toBe(1);
      return result;
    };

    it('is as if answered where it has arrived', async () => {
      const result = await send(true);
      expect(result).toMatchObject({ isSuccess: true });
      // Some calls succeed without data; the empty object lets those pass where `told` is empty
      // too.
      expect(result.data ?? {}).toMatchObject(told);
    });

    // The state stays as it was, so claiming success here would tell the customer of something
    // that never happened.
    it('is no success where it has not', async () => expect(await send(false)).toMatchObject({ isSuccess: false }));
  },
);

/**
 * The name makes the address differ, which is how the posts with photo a and photo b are told
 * apart.
 */
const photo = (name: string) => ({ imageUrl: `https://photos/${name}`, thumbnailUrl: `https://photos/${name}` });
/**
 * Looking for own posts and remarks starts with the customer's profile; without an `_id` there, no
 * post could be found.
 */
const community = { 'get-user': { _id: 'mai' } };
/**
 * Comments reach the lookup inside the details of the post, so they are placed there and not in a
 * list of their own.
 */
const comments = (...said: object[]): State => ({ ...community, 'get-post-detail': { _id: 'p1', comments: said } });

/** Each request is lost, then something similar appears. */
const SIMILAR: readonly (readonly [path: string, call: Call, states: readonly [State, State]])[] = [
  [
    'home-cleaning',
    () => book('home-cleaning', { serviceId: 's1', date: START, address: '1 Lê Lợi', description: '12B' } as never),
    ofList('get-upcoming-tasks', { service: { _id: 's1' }, date: START, address: '9 Hai Bà Trưng', description: '3' }),
  ],
  [
    'subscription',
    () =>
      postTaskSubscriptionProvider('subscription', {
        serviceId: 's1',
        schedule: [START],
        address: '1 Lê Lợi',
      } as never),
    ofList('get-subscriptions', { service: { _id: 's1' }, schedule: [START], address: '9 Hai Bà Trưng' }),
  ],
  [
    'pay-combo-voucher-vn',
    () => payComboVoucher({ comboVoucherId: 'v1', payment: wallet }),
    ofList('get-user-gift', gift, { 'get-list-user-combo-voucher': [{ _id: 'other', comboVoucherId: 'v2' }] }),
  ],
  ['get-free-combo-voucher', () => getFreeComboVoucher('v1'), ofList('get-user-gift', gift)],
  [
    'redeem-gift',
    () => redeemGift('r1', { id: 'r1', title: { en: 'Any coffee' } } as never),
    ofList('get-user-gift', gift),
  ],
  [
    'create-post',
    () => CommunityAPI.createNewsPostAPI({ content: '', tagIds: [], images: [photo('a')] }, 'photo a'),
    ofList('get-user-posts', { images: [photo('b')] }, community),
  ],
  [
    'share-post',
    () => CommunityAPI.sharePostAPI({ postId: 'p1', content: '' }, 'share p1'),
    ofList('get-user-shared-posts', { sharedByPostId: 'p2' }, community),
  ],
  [
    'comment-post',
    () => CommunityAPI.commentPostAPI({ postId: 'p1', content: 'Thank you!' }),
    [comments(), comments({ _id: 'new', content: 'Thank you!', userInfo: { _id: 'an' } })],
  ],
  [
    'reply-comment',
    () => CommunityAPI.replyCommentAPI({ postId: 'p1', commentId: 'c1', content: 'Thank you!', mentionIds: [] }),
    ofList('get-comments', { content: 'Thank you!', userInfo: { _id: 'an' } }, community),
  ],
];

// The first attempt is lost without effect, then something that resembles it appears, and the
// customer tries again. Were the lookalike taken for the customer's own, the second call could
// report success without sending, and something never done would pass for done.
it.each(SIMILAR)('%s is sent again although something similar has appeared', async (path, call, [before, after]) => {
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'tries again' });
  // Kept outside the mock, so that the test can exchange it between the two attempts.
  let state = before;
  let sent = 0;
  jest.mocked(fetchAPI).mockImplementation(async (asked = '') => {
    const end = asked.split('/').at(-1) ?? '';
    // A path that the case does not mention answers with an empty list, so the tables name only
    // what matters to the comparison.
    if (end !== path) return answered(structuredClone(state[end] ?? [])) as never;
    sent += 1;
    // Only the first sending fails. The later answer carries both a `bookingId` and a `postId`, so
    // that one answer serves bookings and posts alike.
    return (
      sent === 1 ? failed({ code: 'NETWORK_REQUEST_FAILED' }) : answered({ bookingId: 'b', postId: 'b' })
    ) as never;
  });
  // Nothing resembling the request exists yet, so the call can say for certain that it did not
  // arrive.
  expect(await call()).toMatchObject({ error: { code: 'NOT_ARRIVED' } });
  // The lookalike appears only now, as something new since the first attempt; had it been there
  // from the start, it would count as old.
  state = after;
  expect(await call()).toMatchObject({ isSuccess: true });
  // One sending for each attempt: the second went out in spite of the lookalike.
  expect(sent).toBe(2);
});

// Lists of transactions are asked for by month, so a transfer near the end of one could be
// searched for in the wrong list.
it('a transfer is found in the month that the company has, whatever that of the phone is', async () => {
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'abroad' });
  // Month 0 is January, so the phone's own clock shows 20:00 on 31 January. For a phone at UTC
  // that is 03:00 on 1 February at UTC+7, the time in Vietnam.
  jest.spyOn(Date, 'now').mockReturnValue(new Date(2027, 0, 31, 20).getTime());
  let isMoved = false;
  jest.mocked(fetchAPI).mockImplementation(async (path = '', request = {}) => {
    if (path.endsWith('topup-members-level')) {
      // From here on the transfer exists, although its answer is lost.
      isMoved = true;
      return failed({ code: 'NETWORK_REQUEST_FAILED' }) as never;
    }
    // Other requests come without a month and get the state before, which does no harm because the
    // members are the same in both.
    const { month } = request as { month?: number };
    const [before, after] = [moves(), moves('TOP_UP_ZUPAY_BY_BUSINESS')];
    // The transfer is shown for month 2 alone, counted from 1. A lookup that asked only for the
    // phone's January would miss it and the test would fail.
    return answered((isMoved && month === 2 ? after : before)[path.split('/').at(-1) ?? '']) as never;
  });
  expect(await topUpMemberLevelAPI(company)).toMatchObject({ isSuccess: true });
  // Gives the real clock back to the tests that follow.
  jest.mocked(Date.now).mockRestore();
});

// Here every request fails, the reading ones included, so the state before the transfer cannot be
// noted.
it('no money moves that could not be found again', async () => {
  setCountryCodeToGlobal('VN');
  jest
    .mocked(fetchAPI)
    .mockClear()
    .mockResolvedValue(failed({ code: 'NETWORK_REQUEST_FAILED' }));
  // The call may say that nothing arrived, since the transfer itself was never sent.
  expect(await topUpMemberLevelAPI(company)).toMatchObject({ error: { code: 'NOT_ARRIVED' } });
  // The whole list of calls is compared: after the members could not be read, no request for the
  // transfer may follow. The mock is cleared above because calls from earlier tests would be
  // listed as well.
  expect(jest.mocked(fetchAPI).mock.calls.map(([path]) => path)).toEqual(['v5/api-asker-vn/list-members-by-level']);
});

// Removing needs no look at the state before: if a repeated removal finds nothing, the aim has
// been reached.
it('what was taken away without an answer is gone', async () => {
  setCountryCodeToGlobal('VN');
  // Handed out in order: the first answer is lost, the second says that the schedule does not
  // exist. Only together do they mean success.
  const answers = [failed({ code: 'NETWORK_REQUEST_FAILED' }), failed({ code: 'TASK_SCHEDULE_NOT_FOUND' })];
  jest.mocked(fetchAPI).mockImplementation(async () => answers.shift() as never);
  expect(await cancelTaskSchedule({ scheduleId: 's1' })).toMatchObject({ isSuccess: true });
});
