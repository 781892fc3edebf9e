import { Platform } from 'react-native';
import { setReviewStore } from '@/api/rating';
import { ask } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { URL_RATE_APP_ANDROID, URL_RATE_APP_IOS } from '@/lib/operator';
import { trackingCleverTapReviewStore } from '@/lib/reports/trackers';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';

const OFTEN_ENOUGH = 3;

async function openStore(): Promise<boolean> {
  let isOpen = true;
  await openUrl(Platform.OS === 'ios' ? URL_RATE_APP_IOS : URL_RATE_APP_ANDROID, () => {
    isOpen = false;
  });
  return isOpen;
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
  const hasOpened = isReviewing && (await openStore());
  await setReviewStore(hasOpened ? { isReviewStore: true } : { count: 1 });
  void dispatch(getUserInfo());
};
