/*
 * Checks what is recorded after the customer was asked for a store review. Each row gives an
 * answer to the dialog and a behaviour of the store's window, then expects what the backend is
 * told and how often a page is opened outside the app.
 */
import '@/components/rating/texts';
import { setReviewStore } from '@/api/rating';
import { answered } from '@/lib/backend/http';
import { answerDialog } from '@/lib/dialogs/testing';
import { openOutside } from '@/platform/outside';
import { reviewInApp } from '@/platform/storeReview';
import { store } from '@/state/store';
import { askForStoreReview } from './storeReview';

jest.mock('@/api/rating', () => ({ setReviewStore: jest.fn() }));
jest.mock('@/platform/storeReview', () => ({ reviewInApp: jest.fn() }));
jest.mock('@/platform/outside', () => ({ openOutside: jest.fn(async () => true) }));

it.each([
  ['Later', async () => true, { count: 1 }, 0],
  ['Review now', async () => true, { isReviewStore: true }, 0],
  // Without a window of the store the customer gets its page, and may be asked again.
  ['Review now', async () => false, { count: 1 }, 1],
  ['Review now', async () => Promise.reject(new Error('No store')), { count: 1 }, 0],
])('"%s" counts as a review once the store’s window was there (%#)', async (answer, ask, told, pages) => {
  // Resets the call counts between rows but keeps openOutside answering true.
  jest.clearAllMocks();
  jest.mocked(reviewInApp).mockImplementation(ask);
  jest.mocked(setReviewStore).mockResolvedValue(answered(null));
  // Not awaited yet: the thunk waits for the dialog, which is answered on the next line.
  const end = store.dispatch(askForStoreReview());
  await answerDialog(answer);
  await end;
  expect(setReviewStore).toHaveBeenCalledWith(told);
  expect(openOutside).toHaveBeenCalledTimes(pages);
});
