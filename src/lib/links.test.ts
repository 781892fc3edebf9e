/*
 * Checks which links may leave the app, and what is read out of links and codes. Opening is mocked
 * to succeed, so a recorded call means that a link passed the check of its scheme, and single
 * tests let it fail once to reach the next address.
 */
import { openOutside } from '@/platform/outside';
import {
  formatUrl,
  getCodeFromDeepLink,
  getParamsFromNavigateTo,
  openUrl,
  parseQRcodeToTask,
  queryString,
} from './links';

jest.mock('@/platform/outside', () => ({ openOutside: jest.fn(async () => true), composeMail: jest.fn() }));
const opened = jest.mocked(openOutside);

beforeEach(() => opened.mockClear());

// Outer blanks and capitals in the scheme do not matter. A line break inside the scheme leaves
// none to recognise, and the intent is judged by the scheme it names, here "other", which is not
// on the list.
it.each([
  ['https://vindaro.example', true],
  [' HTTP://vindaro.example', true],
  ['tel:1900', true],
  ['momo://pay?id=1', true],
  ['shopeemy://pay/1', true],
  ['javascript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['file:///data/data', false],
  ['intent://scan/#Intent;scheme=other;end', false],
  ['data:text/html,hello', false],
  ['/relative', false],
])('a link to %p opens: %p', async (url, isOpened) => {
  const onFailure = jest.fn();
  await openUrl(url, onFailure);
  // Exactly one of the two happens: the link is opened or the failure is told.
  expect([opened.mock.calls.length, onFailure.mock.calls.length]).toEqual(isOpened ? [1, 0] : [0, 1]);
});

it('opens the app that a page for Android names, else the page for phones without it', async () => {
  const link =
    'intent://pay?id=1#Intent;scheme=momo;package=com.momo;S.browser_fallback_url=https%3A%2F%2Fmomo.example;end';
  await openUrl(link);
  expect(opened.mock.calls).toEqual([['momo://pay?id=1']]);
  // The app's address fails once, so the loop goes on to the decoded fallback page.
  opened.mockResolvedValueOnce(false);
  await openUrl(link);
  expect(opened).toHaveBeenLastCalledWith('https://momo.example');
  // Both addresses now have refused schemes, file and javascript, so the count stays at three: one
  // call from the first opening and two from the second.
  await openUrl(link.replace('momo;', 'file;').replace('https', 'javascript'));
  expect(opened).toHaveBeenCalledTimes(3);
});

// An empty link returns before the failure callback, so only the first call counts.
it('says when no app is there for a link, and nothing without a link', async () => {
  const onFailure = jest.fn();
  opened.mockResolvedValueOnce(false);
  await openUrl('zalo://chat', onFailure);
  await openUrl('', onFailure);
  expect(onFailure).toHaveBeenCalledTimes(1);
});

// An empty value differs from a missing parameter, and names match in any case. Only the leading
// http is changed, and a local address keeps it.
it('reads parameters as they are written', () => {
  expect(queryString('https://x.io/?a=1&PromotionCode=', 'promotionCode')).toBe('');
  expect(queryString('https://x.io/?a=1', 'promotionCode')).toBeNull();
  expect(formatUrl('HTTP://x.io/http://')).toBe('https://x.io/http://');
  expect(formatUrl('http://localhost:4000/a.png')).toBe('http://localhost:4000/a.png');
});

it('finds the screen of a campaign', () => {
  expect(getParamsFromNavigateTo('Route?serviceId=42&from=push')).toEqual({
    screenName: 'Route',
    params: { serviceId: '42', from: 'push' },
  });
});

// Each step adds a stronger code to the same link, so the order of preference decides and not the
// place in the link.
it('prefers a gift to a promotion to a referral', () => {
  const link = 'https://x.io/?referralCode=ann';
  expect(getCodeFromDeepLink(link)).toEqual({ name: 'referralCode', code: 'ann' });
  expect(getCodeFromDeepLink(`${link}&promotionCode=TET`)).toEqual({ name: 'promotionCode', code: 'TET' });
  expect(getCodeFromDeepLink(`${link}&promotionCode=TET&giftId=g1&userId=u1`)).toEqual({
    name: 'giftId',
    code: { giftId: 'g1', userId: 'u1' },
  });
});

// The first part matches greedily, so the last "-W-" divides task from tasker. Both parts need at
// least one character, and a trailing line break spoils the match.
it.each([
  ['T-abc-W-xyz', { taskId: 'abc', taskerId: 'xyz' }],
  ['T-a-W-b-W-c', { taskId: 'a-W-b', taskerId: 'c' }],
  ['T--W-x', {}],
  ['xT-a-W-b', {}],
  ['T-a-W-b\n', {}],
  [undefined, {}],
])('the code %p names %p', (text, task) => expect(parseQRcodeToTask(text)).toEqual(task));
