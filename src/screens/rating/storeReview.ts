import { Platform } from 'react-native';
import { setReviewStore } from '@/api/rating';
import { ConfigHelpers } from '@/lib/device/build';
import { ask } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { URL_RATE_APP_ANDROID, URL_RATE_APP_IOS } from '@/lib/operator';
import { trackingCleverTapReviewStore } from '@/lib/reports/trackers';
import { sleep } from '@/lib/tools/textHelpers';
import { reviewInApp } from '@/platform/storeReview';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';

const OFTEN_ENOUGH = 3;

/** Whether the customer may have written one. Nobody learns whether it was sent. */
async function review(): Promise<boolean> {
  // The store's window doesn't open while the question is on its way out.
  await sleep();
  if (await reviewInApp()) return true;
  await openUrl(Platform.OS === 'ios' ? URL_RATE_APP_IOS : URL_RATE_APP_ANDROID);
  return false;
}

/** Whoever is happy may want to tell others, but is not asked for ever. */
export const askForStoreReview = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isReviewStore, count = 0 } = getState().app.user?.reviewStore ?? {};
  if (isReviewStore || count >= OFTEN_ENOUGH) return;
  const answers = {
    later: { text: 'RATING.LATER', testID: 'btnLater' },
    now: { text: 'RATING.REVIEW_NOW', testID: 'btnOK' },
  } as const;
  const look = { picture: 'review-store.png', isLocked: true } as const;
  const isReviewing = (await ask('RATING.DESCRIPTION_REVIEW_APP_ON_STORE', answers, look)) === 'now';
  trackingCleverTapReviewStore(isReviewing);
  const hasReviewed = isReviewing && !ConfigHelpers.isE2ETesting && (await review().catch(() => false));
  await setReviewStore(hasReviewed ? { isReviewStore: true } : { count: 1 });
  void dispatch(getUserInfo());
};
