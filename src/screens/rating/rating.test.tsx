/*
 * Checks the rules for reasons and badges as plain functions, and the rating pages as whole flows
 * through real navigation. Only the backend call is replaced: each flow decides what fetchAPI
 * answers, presses elements by testID, and then looks at the requests made, the current screen or
 * the form. Several flows refuse the rating on purpose, because the form then stays open and can
 * be examined after sending.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { BEAUTY_ARR_QUESTION_5_STAR, HOME_COOKING_5_STAR } from '@/lib/constants/feedback.ts';
import { REWARD_LIXI } from '@/lib/constants/rewards.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { translate } from '@/lib/translations';
import type { RatingRow } from '@/state/booking/services';
import { store } from '@/state/store';
import DoneTask from './DoneTask';
import Rating from './Rating';
import { badgesFor, excludedBy, reasonsFor } from './reasons';

// The rest of the module stays real, since failed is used below to build the refusals.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

/**
 * The order counts in the first table, which compares lists as they are shown; the second table
 * sorts both sides.
 */
const OF_THE_WORK = ['CLEAN', 'ON_TIME', 'ATTITUDE', 'CARE'];
/**
 * Holds just the fields that these tests need, hence the cast. Whatever is passed in more
 * overrides them.
 */
const taskOf = (name: ServiceName, more?: Partial<Task>) =>
  ({ _id: 't1', service: { _id: 's1', name }, date: '2027-03-04T07:00:00.000Z', ...more }) as Task;

// One and two stars share the reasons of three. A service with first, such as the cooking row,
// gets its own reasons ahead of the usual ones at five stars and no badges; the others get badges
// there and no reasons. Entries in without are removed at the end.
it.each<[RatingRow, number, reasons: string[], badges: string[]]>([
  [{}, 2, [...OF_THE_WORK, 'NOT_COMING', 'WORKING_OUTSIDE', 'OTHER'], []],
  [{}, 5, [], OF_THE_WORK],
  [{ without: ['WORKING_OUTSIDE'] }, 4, [...OF_THE_WORK, 'NOT_COMING', 'OTHER'], []],
  [{ without: ['NOT_COMING'] }, 1, [...OF_THE_WORK, 'WORKING_OUTSIDE', 'OTHER'], []],
  [{ first: { 5: HOME_COOKING_5_STAR } }, 5, ['FOOD', 'KITCHEN', ...OF_THE_WORK], []],
  [{ badges: BEAUTY_ARR_QUESTION_5_STAR }, 5, [], ['SKILLED', 'ON_TIME', 'ATTITUDE', 'CARE']],
])('asks of a service with %j and %d stars for %j or %j', (row, stars, reasons, badges) => {
  const values = (options: readonly { value: string }[]) => options.map(({ value }) => value);
  expect(values(reasonsFor(stars, {}, row))).toEqual(reasons);
  expect(values(badgesFor(stars, row))).toEqual(badges);
});

// The last matching rule wins. CARE with WORKING_OUTSIDE matches two rules, and the later one, for
// the quality of the work, excludes NOT_COMING and OTHER.
it.each([
  [[], []],
  [['NOT_COMING'], [...OF_THE_WORK, 'OTHER']],
  [
    ['CARE', 'WORKING_OUTSIDE'],
    ['NOT_COMING', 'OTHER'],
  ],
  [['OTHER'], [...OF_THE_WORK, 'NOT_COMING', 'WORKING_OUTSIDE']],
])('lets %j exclude %j', (chosen, excluded) => {
  expect([...excludedBy(chosen)].sort()).toEqual([...excluded].sort());
});

/**
 * Matches the end of the path after a slash, so the country part, as in
 * v5/rating-vn/customer-rating, doesn't matter.
 */
const calls = (end: string) => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith(`/${end}`));
/**
 * The sleep inside act lets promises that the press has started settle and render before the test
 * goes on.
 */
const press = async (testID: string) => {
  await fireEvent.press(await screen.findByTestId(testID));
  await act(() => sleep(0));
};

/** The work is done, and nothing else is answered. */
const refuseAllBut = (allowed: string, code: string) =>
  jest.mocked(fetchAPI).mockImplementation(async (path) => {
    // Every request gets a finished cleaning task if its path ends with the allowed name, and a
    // failure with the given code if not.
    const data = taskOf('CLEANING', { status: 'DONE' });
    return (path?.endsWith(allowed) ? { isSuccess: true, data } : failed({ code })) as ApiResult<never>;
  });

it('wants words for another reason, and does not ask again whoever leaves', async () => {
  saveUserInfoToGlobal({ userId: 'lan' });
  // The country ends up in the request path, which is expected below as rating-vn.
  setCountryCodeToGlobal('VN');
  refuseAllBut('get-task-detail', 'NO');
  await renderScreens({ First: () => null, Rating }, 'First');
  await act(() => go('Rating', { taskId: 't1', indexRating: 3 }));
  await act(() => sleep(0));
  await press('btnReasonOTHER');
  await press('btnRating');
  expect(screen.getByText(translate('THIS_FIELD_IS_REQUIRED'))).toBeOnTheScreen();
  // Choosing OTHER without any words must stop the form before a request leaves.
  expect(calls('customer-rating')).toEqual([]);

  await fireEvent.changeText(await screen.findByTestId('txtReview'), 'The key was not returned');
  await press('btnRating');
  expect(calls('customer-rating')).toMatchObject([
    ['v5/rating-vn/customer-rating', { rate: 3, review: 'The key was not returned' }, 'post', {}],
  ]);
  // Closes the message about the refusal; the written review must still be in the field
  // afterwards.
  await press('btnActionAlert0');
  expect((await screen.findByTestId('txtReview')).props.value).toBe('The key was not returned');

  // Leaving without a rating that the backend accepted reports this, and does so exactly once.
  await act(() => goBack());
  expect(calls('close-rating-task')).toHaveLength(1);
});

it('does not call a sent rating one that was declined', async () => {
  const task = taskOf('CLEANING', { status: 'DONE' });
  // Drops the calls and answers of earlier tests, which would otherwise be counted below.
  jest.mocked(fetchAPI).mockReset();
  jest.mocked(fetchAPI).mockImplementation(async () => ({ isSuccess: true, data: task }) as ApiResult<never>);
  await renderScreens({ First: () => null, Rating }, 'First');
  await act(() => go('Rating', { taskId: 't1', indexRating: 4 }));
  await press('btnReasonIMPROVE_ON_TIME');
  await press('btnRating');
  expect(currentScreen()?.name).toBe('First');
  expect(calls('customer-rating')).toHaveLength(1);
  // Going back after a successful rating also leaves the screen, but must not be reported as
  // declining.
  expect(calls('close-rating-task')).toEqual([]);
});

it('sends the tip that the form shows when the customer taps stars again', async () => {
  setCountryCodeToGlobal('VN');
  refuseAllBut('get-task-detail', 'NO');
  await renderScreens({ First: () => null, Rating }, 'First');
  await act(() => go('Rating', { taskId: 't1' }));
  // Does one round on the same open form: forgets earlier requests, presses, sends, closes the
  // refusal, and returns the body that was sent together with whether the 20,000 chip is checked.
  // Comparing both shows whether form and request agree.
  const sentAfter = async (...testIDs: string[]) => {
    jest.mocked(fetchAPI).mockClear();
    for (const testID of [...testIDs, 'btnRating']) await press(testID);
    await press('btnActionAlert0');
    await screen.findByTestId('tip1');
    const isHighlighted = screen.queryByRole('checkbox', { name: /20,000/, checked: true }) !== null;
    return [calls('customer-rating')[0]?.[1], isHighlighted];
  };
  // Tapping the same five stars again changes nothing, so tip and badge stay.
  expect(await sentAfter('star5', 'tip1', 'CLEAN', 'star5')).toMatchObject([{ tip: 20_000, badges: ['CLEAN'] }, true]);
  // Going to four stars and back starts a new choice, with tip 0 and no chip checked.
  expect(await sentAfter('star4', 'star5')).toMatchObject([{ tip: 0 }, false]);
  // Typing 20 means 20000 here. The chip with that amount stays unchecked, and the field keeps
  // showing 20.
  await fireEvent.changeText(screen.getByTestId('inputTip'), '20');
  expect(await sentAfter('star5')).toMatchObject([{ tip: 20_000 }, false]);
  expect(screen.getByTestId('inputTip').props.value).toBe('20');
});

it('offers lucky money only where its gifts are valid', async () => {
  setCountryCodeToGlobal('TH');
  const giftSetting = { category: [{ name: REWARD_LIXI }] };
  await act(() => store.dispatch({ type: 'app/setSetting', payload: { settingSystem: { giftSetting } } }));
  // The app's country stays TH in both rounds; only the country of the task differs.
  const isOffered = async (isoCode: 'TH' | 'VN') => {
    const data = taskOf('CLEANING', { status: 'DONE', isoCode });
    jest.mocked(fetchAPI).mockImplementation(async () => ({ isSuccess: true, data }) as ApiResult<never>);
    const { unmount } = await renderScreens({ First: () => null, Rating }, 'First');
    await act(() => go('Rating', { taskId: `${isoCode}1` }));
    // Waits for the loaded form first; otherwise a missing card could just mean that nothing was
    // rendered yet.
    await screen.findByTestId('btnRating');
    const isThere = screen.queryByTestId('luckyMoneyCard') !== null;
    await unmount();
    return isThere;
  };
  expect([await isOffered('TH'), await isOffered('VN')]).toEqual([true, false]);
});

// Ending the task is refused with TASK_NOT_CONFIRMED, and the customer must still arrive at the
// rating.
it('leads on to the rating though the work has ended by itself meanwhile', async () => {
  refuseAllBut('get-task-detail', 'TASK_NOT_CONFIRMED');
  await renderScreens({ First: () => null, DoneTask, Rating }, 'First');
  await act(() => go('DoneTask', { taskId: 't1' }));
  await press('btnDoneTask');
  expect(currentScreen()?.name).toBe('Rating');
});
