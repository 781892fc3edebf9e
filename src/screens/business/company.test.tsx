/*
 * Runs the company's calls and two of its flows against a fetchAPI that is mocked, while the
 * store, the screens and the code between them are real. Each test first sets what the backend
 * answers, then looks at what shows or at which requests went out. The mock, the store and the
 * globals are shared by all tests here, so a test that reads the recorded calls resets the mock
 * first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { business } from '@/state/app/business';
import { store } from '@/state/store';
import { leaveCompany, moneyLeft, updateGroup } from './company';
import ListGroupBusinessAccount from './ListGroup';
import { OPERATIONS } from './money';
import { transfer } from './moveMoney';

// Only fetchAPI is replaced. The rest of the module stays real, so that answered builds the same
// results here as in the code under test.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const office = { detail: { _id: 'office', name: 'Office', amount: 0 }, nameText: {}, totalMember: 0 };

test.each([
  ['a company without groups', {}, 'btnNewGroup'],
  ['a group without members', { levels: [office] }, 'group_office'],
])('%s shows', async (_what, data, testID) => {
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: testID });
  // Every request gets this one answer, whichever it is, so it has to hold enough for all that the
  // screen loads.
  jest.mocked(fetchAPI).mockImplementation(async () => answered({ balance: 0, ...data }) as never);
  const { unmount } = await renderScreens({ ListGroupBusinessAccount }, 'ListGroupBusinessAccount');
  // findByTestId waits, as the list shows only after its answer has come.
  expect(await screen.findByTestId(testID)).toBeOnTheScreen();
  await unmount();
});

test('who leaves the company keeps its money in no product', async () => {
  setCountryCodeToGlobal('VN');
  const company = { _id: 'mai', businessServices: ['zuBenefit', 'zuFlexible'] };
  // moneyLeft and leaveCompany take no company as an argument. They read it, its products and the
  // open product from the store, which is why that is filled first.
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'admin', token: 'token' } });
  store.dispatch(app.actions.updateUser({ _id: 'admin', business: company } as never));
  store.dispatch(business.actions.setBusinessService('zuBenefit'));
  // Lan stands in the entry without detail, so in no group. Both products get this same answer,
  // and 200 + 200 make the 400 below.
  const levels = [{ nameText: {}, totalMember: 1, members: [{ _id: 'lan', name: 'Lan', phone: '', zuPay: 200 }] }];
  jest.mocked(fetchAPI).mockResolvedValue(answered({ balance: 0, levels }));
  // Two products, one member: all of it is told first.
  expect(await moneyLeft('lan')).toMatchObject({ data: 400 });
  // The reset also forgets the calls that moneyLeft has made, so that only the removals are
  // counted.
  jest.mocked(fetchAPI).mockReset().mockResolvedValue(answered({}));
  await leaveCompany('lan');
  const left = jest.mocked(fetchAPI).mock.calls.map(([, request]) => JSON.stringify(request));
  // zuBenefit comes first in the company's list but is the open product, so the loop passes over
  // it and it goes last.
  expect(left).toEqual([expect.stringContaining('zuFlexible'), expect.stringContaining('zuBenefit')]);
});

test('who renames a group leaves it the amount that somebody else has set meanwhile', async () => {
  const detail = { _id: 'office', name: 'Office', amount: 100 };
  const levels = [{ detail, nameText: {}, totalMember: 0, members: [] }];
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockResolvedValue(answered({ balance: 0, levels }));
  // The customer saw 500 and left it at 500, while the backend now says 100. Only the name differs
  // from what was shown, so 100 has to be sent.
  await updateGroup({ ...detail, amount: 500 }, { name: 'Head office', amount: 500 });
  // updateGroup loads the groups before it writes, so the update is the last call.
  const [, sent] = jest.mocked(fetchAPI).mock.lastCall ?? [];
  expect(sent).toMatchObject({ levelId: 'office', name: 'Head office', amount: 100 });
});

test.each([
  ['TOP_UP', 0],
  ['REVOKE', 1],
] as const)('a company that stays below zero: %s goes out %i times', async (kind, times) => {
  // Holds the fields of both totals. Either way it comes to the same figures as the total passed
  // to transfer, so a confirmed one is not asked about again.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockResolvedValue(answered({ zuPay: -500, zuPayTopup: 200, zuPayRevoke: 200, remain: -300 }));
  // Only the move is replaced. The total is still fetched by the operation's own function, through
  // the mocked fetchAPI.
  const move = jest.fn(async () => answered({}));
  const { unmount } = await renderScreens({ Home: View }, 'Home');
  // transfer is not awaited: it stays open until the dialog is answered, and awaiting it here
  // would block the press below.
  await act(
    async () => void transfer({ ...OPERATIONS[kind], move }, ['office'], { zuPay: -500, moved: 200, remain: -300 }),
  );
  // queryByTestId gives null instead of throwing. That is the case for TOP_UP, where a remainder
  // of -300 leaves the dialog without a confirm button.
  const confirm = screen.queryByTestId('btnConfirmTransfer');
  if (confirm) await act(async () => fireEvent.press(confirm));
  expect(move).toHaveBeenCalledTimes(times);
  await unmount();
});
