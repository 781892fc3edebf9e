import { getGiftDetail, updateGiftFromFriendShare } from '@/api/rewards';
import { markStale } from '@/lib/backend/answers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import { AppSelector, setGiftCodeData, withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { ownGifts } from './lists';

let isTaking = false;

/** What a link to a friend's gift has brought. It is forgotten once the gift is there, or never will be. */
export const takeFriendsGift = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const code = getState().app.giftCodeData;
  const user = AppSelector.user(getState());
  if (!code || !user || isTaking) return;
  const { giftId, userId } = code;
  const forget = () => {
    if (getState().app.giftCodeData?.giftId === giftId) dispatch(setGiftCodeData(null));
  };
  // Nobody gives a gift to himself.
  if (userId === user._id) return forget();
  isTaking = true;
  const { result, isHeld } = await withLoading(async () => {
    const result = await updateGiftFromFriendShare(userId, giftId);
    // It may have arrived before, with an answer that got lost.
    const isGone = result.error?.code === 'GIFT_NOT_FOUND';
    return { result, isHeld: result.isSuccess || (isGone && (await getGiftDetail(giftId)).isSuccess) };
  }).finally(() => {
    isTaking = false;
  });
  // The customer may have opened a further link meanwhile.
  if (getState().app.giftCodeData?.giftId !== giftId) void dispatch(takeFriendsGift());
  if (isHeld) {
    forget();
    markStale(ownGifts);
    const name = result.data?.sharedName;
    const answers = { close: 'CLOSE', look: 'REWARD_RECEIVE_GIFT_BUTTON' } as const;
    const look = { title: 'REWARD_RECEIVE_GIFT_TITLE', picture: 'imgGiftReceived' } as const;
    const answer = name
      ? await ask('REWARD_RECEIVE_GIFT_CONTENT', answers, { ...look, values: { t: name } })
      : await ask('REWARDS.GIFT_IS_HERE', answers, look);
    if (answer === 'look') go('MyRewardsDetail', { data: { _id: giftId } });
  } else if (result.error?.code === 'GIFT_CAN_NOT_SHARE') {
    forget();
    await tell('REWARD_CAN_NOT_SHARE');
  } else if (result.error?.code === 'GIFT_NOT_FOUND') {
    forget();
    await tell('REWARD_SHARE_NOT_FOUND');
  } else {
    // It may have come nevertheless.
    markStale(ownGifts);
    await handleError(result.error);
  }
};
