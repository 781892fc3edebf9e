/*
 * Runs redeemReward on a store with the network and the dialogs replaced. Each test queues the
 * server's answers by endpoint, puts a balance in the store, dispatches the thunk, and then checks
 * what was shown or handed on and how many requests to redeem went out. The mocks are shared and
 * reset before each test, so answers don't carry over from one to the next.
 */
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import * as dialogs from '@/lib/dialogs/dialogs';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { Incentive } from '@/lib/records/rewards.ts';
import { createStore, type RootState } from '@/state/store';
import { redeemReward } from './redeem';

// Only fetchAPI is replaced; answered and failed stay real and build the results that the mock
// returns.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const coffee = { _id: 'coffee', point: 200, title: { en: 'Coffee' } } as Incentive;
const old = { _id: 'old', type: 'GIFT' };
const fresh = { _id: 'new', type: 'GIFT', promotionCode: 'MOKA', source: 'SYSTEM_WITH_PARTNER' };
/**
 * One shared object, because answer recognises it by identity and returns it as it is instead of
 * wrapping it as data.
 */
const lost = failed({ code: 'NETWORK_REQUEST_FAILED', errorCode: '', message: '', data: '' });

/** Answers by the end of the path, one after the other; the last one stays. */
function answer(answers: Record<string, unknown[]>): void {
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => {
    const name = path.split('/').at(-1) ?? '';
    // An endpoint that a test leaves out answers with an empty object; only get-user has a
    // default, a user without points.
    const list = answers[name] ?? (name === 'get-user' ? [{ _id: 'mai' }] : []);
    // Answers are used up from the front: [[old], [old, fresh]] gives [old] once, then [old,
    // fresh] for every later call.
    const next = list.length > 1 ? list.shift() : list[0];
    return (next === lost ? lost : answered(next ?? {})) as never;
  });
}

const sent = (name: string) => jest.mocked(fetchAPI).mock.calls.filter(([path = '']) => path.endsWith(name)).length;

/**
 * Somebody is signed in, since redeemReward opens the login where the store has no user.
 */
function storeWith(point: number) {
  const store = createStore();
  store.dispatch({ type: 'app/updateUser', payload: { _id: 'mai', point } as RootState['app']['user'] });
  return store;
}

let ask: jest.SpyInstance;
let tell: jest.SpyInstance;
beforeEach(() => {
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockReset();
  // The customer agrees unless a test queues another answer.
  ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue('redeem');
  tell = jest.spyOn(dialogs, 'tell').mockReset().mockResolvedValue(undefined);
});

it('finds the gift whose answer was lost among those that were not there before, and spends no second time', async () => {
  // The first list is what was there before the request, the second what is there after it. The
  // gift that only the second one has is the result.
  answer({
    'get-user-gift': [[old], [old, fresh]],
    'get-reward-detail': [coffee],
    'redeem-gift': [lost],
  });
  const onRedeemed = jest.fn();
  await storeWith(200).dispatch(redeemReward(coffee, onRedeemed));
  expect(onRedeemed).toHaveBeenCalledWith(expect.objectContaining({ data: 'new', code: 'MOKA' }));
  expect(sent('redeem-gift')).toBe(1);
});

it('asks anew where the price has changed since it was read', async () => {
  answer({ 'get-user-gift': [[old]], 'get-reward-detail': [{ ...coffee, point: 300 }] });
  // The second answer ends it: the server goes on naming 300, so another consent would match that
  // price and send the request.
  ask.mockResolvedValueOnce('redeem').mockResolvedValueOnce('close');
  await storeWith(1000).dispatch(redeemReward(coffee, jest.fn()));
  // Takes from each dialog's third argument the price that it showed.
  expect(ask.mock.calls.map(([, , { values }]) => values.t)).toEqual(['200', '300']);
  expect(sent('redeem-gift')).toBe(0);
});

it('says by how much the points fall short, once it has asked for those that came in meanwhile', async () => {
  saveUserInfoToGlobal({ userId: 'mai' });
  // 200 − 150 leaves 50 missing. The 20 in the store are out of date and must not reach the
  // message.
  answer({ 'get-user': [{ _id: 'mai', point: 150 }] });
  await storeWith(20).dispatch(redeemReward(coffee, jest.fn()));
  expect(tell).toHaveBeenCalledWith(
    'GET_GIFT_NOT_ENOUGH',
    expect.objectContaining({ values: { t1: '50', t2: '150' } }),
  );
  expect(ask).not.toHaveBeenCalled();
});

it('takes a free reward that names neither a price nor services', async () => {
  // The price is taken out altogether, not set to 0, to cover the default in redeemReward.
  const { point: _free, ...tea } = coffee;
  answer({ 'get-user-gift': [[old]], 'get-reward-detail': [tea], 'redeem-gift': [{ code: 'TEA', data: 'new' }] });
  const shown = jest.spyOn(navigation, 'go').mockReturnValue(undefined);
  // No callback is passed, so the default one runs and navigates.
  await storeWith(0).dispatch(redeemReward(tea as Incentive));
  expect(shown).toHaveBeenCalledWith('RedeemRewardSuccess', expect.objectContaining({ promotionCode: 'TEA' }));
  expect(sent('redeem-gift')).toBe(1);
});
