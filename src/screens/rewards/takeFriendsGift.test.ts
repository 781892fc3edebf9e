/*
 * Runs takeFriendsGift on a store of its own with a faked backend. The table checks which message
 * each outcome gives and whether the link's gift stays in the store; the second test checks that
 * links opened in quick succession are each taken once.
 */
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import * as dialogs from '@/lib/dialogs/dialogs';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { setGiftCodeData } from '@/state/app/app';
import { createStore } from '@/state/store';
import { takeFriendsGift } from './takeFriendsGift';

// Waits made through sleep end at once, so they cost the tests no real time.
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  sleep: async () => {},
}));
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const refusal = (code: string) => failed({ code, errorCode: code, message: '', data: '' });
const lost = refusal('NETWORK_REQUEST_FAILED');
const gift = answered({ _id: 'gift', type: 'GIFT' });

// In each row share answers the request to take the gift, and held the lookup by its id. In the
// second row the taking fails with GIFT_NOT_FOUND but the lookup succeeds, so the gift counts as
// arrived earlier; as no sharedName came with it, the words without a name are used.
it.each([
  // The link's gift is forgotten only once it is there, or never will be.
  { share: answered({ sharedName: 'An' }), held: gift, says: 'REWARD_RECEIVE_GIFT_CONTENT', keeps: false },
  { share: refusal('GIFT_NOT_FOUND'), held: gift, says: 'REWARDS.GIFT_IS_HERE', keeps: false },
  { share: refusal('GIFT_NOT_FOUND'), held: refusal('GIFT_NOT_FOUND'), says: 'REWARD_SHARE_NOT_FOUND', keeps: false },
  { share: refusal('GIFT_CAN_NOT_SHARE'), held: gift, says: 'REWARD_CAN_NOT_SHARE', keeps: false },
  { share: lost, held: gift, says: 'REWARDS.GIFT_IS_HERE', keeps: false },
  { share: lost, held: lost, says: 'ERROR.OUTCOME_UNKNOWN', keeps: true },
])('says $says', async ({ share, held, says, keeps }) => {
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => (path.endsWith('share-gift') ? share : held) as never);
  const said: unknown[] = [];
  // Both faked dialogs resolve to undefined, so no answer equals "look" and the thunk does not
  // navigate.
  jest.spyOn(dialogs, 'ask').mockImplementation(async (words: unknown) => void said.push(words));
  jest.spyOn(dialogs, 'tell').mockImplementation(async (words: unknown) => void said.push(words));
  const store = createStore();
  store.dispatch({ type: 'app/updateUser', payload: { _id: 'mai' } });
  // The sender "an" must differ from the user "mai": with equal ids the thunk would forget the
  // gift without a request or a message.
  store.dispatch(setGiftCodeData({ giftId: 'gift', userId: 'an' }));
  await store.dispatch(takeFriendsGift());
  expect(said).toEqual([says]);
  expect(store.getState().app.giftCodeData !== null).toBe(keeps);
});

it('takes the gifts of further links though nobody has closed the news of the first', async () => {
  setCountryCodeToGlobal('VN');
  const taken: unknown[] = [];
  jest.mocked(fetchAPI).mockImplementation(async (_path, params) => {
    taken.push(params?.giftId);
    return answered({ sharedName: 'An' }) as never;
  });
  // This dialog never closes. Later links get through because isTaking is reset when the request
  // ends, before the dialog is awaited.
  jest.spyOn(dialogs, 'ask').mockReturnValue(new Promise(() => {}));
  const store = createStore();
  store.dispatch({ type: 'app/updateUser', payload: { _id: 'mai' } });
  const open = (giftId: string) => {
    store.dispatch(setGiftCodeData({ giftId, userId: 'an' }));
    void store.dispatch(takeFriendsGift());
  };
  // A timeout runs after the promise steps already queued, which gives the faked requests time to
  // finish.
  const settle = () => new Promise((resolve) => setTimeout(resolve));
  open('first');
  await settle();
  // Not awaited, so the third link finds isTaking set and its own call returns at once. When the
  // second is done, it sees another giftId in the store and starts a new round for that one.
  open('second');
  // And one more while that is on its way.
  open('third');
  await settle();
  expect(taken).toEqual(['first', 'second', 'third']);
  expect(store.getState().app.giftCodeData).toBeNull();
});
