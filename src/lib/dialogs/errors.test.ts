/*
 * Hands failed calls to the error handlers and reads what the customer then sees, the text first
 * and the buttons after it. The handlers that open a dialog are not awaited, since their promises
 * resolve only when it is answered; it can be read at once because they open it before they first
 * wait.
 */
import { failed } from '@/lib/backend/http';
import { setLocaleGlobal } from '@/lib/globals';
import { API_ERROR_CODE } from '../constants/api.ts';
import type { ApiError } from '../records/foundation.ts';
import { getDialogs, tell } from './dialogs';
import { handleError, handleErrorCheckPromotion, type Refusals, sayInPassing } from './errors';
import { ToastHelpers } from './holders';
import { leaveDialogs, readDialog } from './testing';

const errorText = { en: 'Sold out', vi: 'Hết chỗ', th: 'เต็ม', id: 'Penuh', ko: '마감' };
const REFUSALS: Refusals = {
  FULL: 'CITY_LOCKED',
  usedUp: 'CITY_LOCKED',
  LATE: ({ data }) => tell('LIMIT_DURATION', { values: { t: Number(data) } }),
};

// Open dialogs are module state and outlast a test. `tell` would also join an unanswered one with
// the same words instead of opening another, and two rows below expect the same text.
beforeEach(leaveDialogs);

// The rows follow the order of the lookup: the caller's code, a lost line, the caller's kind, then
// the server's text or a reason. Errors written out here have no kind; `failed` adds one, from the
// status 410 where the code is unknown.
it.each<[string, ApiError | undefined, string]>([
  ['the caller’s own text', { code: 'FULL', errorText }, 'Bookings in this city are paused'],
  ['the caller’s own words, with what the error carries', { code: 'LATE', data: 4 }, 'lasts 4 hours at most'],
  ['a text of all, rather than the server’s', { code: 'NETWORK_REQUEST_FAILED', errorText }, 'We can’t reach Vindaro.'],
  ['the server’s text', { code: 'OTHER', errorText }, 'Sold out'],
  ['a general text with the code', { code: 500, errorCode: 'E7' }, 'Try again in a moment. E7'],
  ['a reason by the kind of code', failed({ code: 'POST_NOT_FOUND' }).error!, 'This is no longer here.'],
  ['the caller’s own words for a kind', failed({ code: 'ALL_USED_UP' }).error!, 'Bookings in this city are paused'],
  ['a reason by the status of a code that nobody knows', failed({ code: 'X' }, {}, 410).error!, 'no longer here'],
  ['a general text where there is no error at all', undefined, 'Try again in a moment.'],
])('says %s', (_what, error, text) => {
  void handleError(error, REFUSALS);
  expect(readDialog()).toEqual([expect.stringContaining(text), '[Got it]']);
});

// `passing` would match by kind, but the codes of a lost line are looked up before it.
it('blames a line that is cut, not the payment that could not begin', () => {
  void handleError(failed({ code: 'IP_ADDRESS_NOT_FOUND' }).error, { passing: 'TOP_UP_PAYMENT_FAILED' });
  expect(readDialog()).toEqual([expect.stringContaining('We can’t reach Vindaro.'), '[Got it]']);
});

it('leads to our support where a refusal has no reason', () => {
  void handleError(failed({ code: 'TEAPOT' }).error);
  expect(readDialog()).toEqual([expect.stringContaining('contact customer support'), '[Back]', '[Contact us]']);
});

it.each([
  ['how much is missing', 150_000, 'You need 150,000 ₫ more in zuPay. Top up or pay another way.'],
  ['the server’s text where the amount is unknown', undefined, 'Sold out'],
])('leads from an empty wallet to the top-up, with %s', (_words, amount, text) => {
  // With an amount our own text wins, although the server's is there in both rows; without one
  // `offerTopUp` falls back to the server's.
  const data = { amount, currency: { code: 'VND', sign: '₫' } };
  void handleError({ code: 'NOT_ENOUGH_MONEY', errorText, data });
  expect(readDialog()).toEqual([text, '[Back]', '[Top up]']);
});

it.each([
  ['in the words of the details', errorText, [{ errorText: { en: 'Only for friends' } }], 'Only for friends'],
  ['in those of the error', errorText, [{ errorText: {} }], 'Sold out'],
  ['in ours', undefined, [], 'This promo code has expired. Try another one.'],
])('says why a promotion does not fit, %s and with a picture', (_whose, own, details, text) => {
  setLocaleGlobal('en');
  // The promotion's code is read from `message`, not `code`. The empty `errorText` of the second
  // row is an object but yields no text, so the error's own is used.
  void handleErrorCheckPromotion(failed({ message: 'PROMOTION_CODE_EXPIRED', errorText: own }, details));
  expect(readDialog()[0]).toBe(text);
  expect(getDialogs()[0]?.picture).toBe('imgErrorExpiredCode');
});

it('mentions what may still work, not that a session has ended', () => {
  const mention = jest.spyOn(ToastHelpers, 'showError').mockImplementation();
  for (const code of [API_ERROR_CODE.UNAUTHORIZED, API_ERROR_CODE.NETWORK_REQUEST_FAILED]) {
    sayInPassing(failed({ code }).error, 'STATE.FAILED_TITLE');
  }
  // One toast for two errors: the ended session is passed over in silence.
  expect(mention).toHaveBeenCalledTimes(1);
  expect(getDialogs()).toEqual([]);
});
