/*
 * Turns a reward into a gift in fixed steps: login, balance, consent, a second look at the price,
 * spending. The thunk stops at the first step that isn't met, and after a login or a changed price
 * it dispatches itself again from the top. Nothing is spent before the customer has agreed. A gift
 * goes to onRedeemed, which opens the success page unless the caller brings its own.
 */
import './texts';
import { getIncentiveDetail, redeemGift } from '@/api/rewards';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError, REDEEM_REFUSALS } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { Incentive, RedeemAnswer } from '@/lib/records/rewards.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { trackingCleverTapRedeemSuccess } from '@/lib/reports/trackers';
import { formatMoney } from '@/lib/tools/money';
import { AppSelector, withLoading } from '@/state/app/app';
import { getDealOfReward } from '@/state/app/rewards';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';
import { balanceFor } from './balance';

/** What comes after a redemption, where it isn't the page that says so. */
export type OnRedeemed = (gift: RedeemAnswer) => unknown;

/**
 * Only the first service goes along; a gift without services leaves serviceId undefined.
 */
const showGift: OnRedeemed = ({ source, code, service, paymentMethods }) =>
  go('RedeemRewardSuccess', { source, promotionCode: code, serviceId: service?.[0], paymentMethods });

const spend = ({ _id: id, image, title, from, brandInfo }: Incentive) =>
  redeemGift(id, { id, image, title, from, brandInfo });

const track =
  ({ _id: idReward, point: pointNumber, title, from }: Incentive, code: string): AppThunk =>
  (_dispatch, getState) => {
    const rankName = AppSelector.user(getState())?.rankInfo?.rankName;
    // Neither report is awaited, so that they don't hold up showing the gift.
    void trackingCleverTapRedeemSuccess({ pointNumber, rankName, rewardName: title.en, from, idReward, code });
    void TrackFirebaseAnalytics.redeemSuccess({ incentiveId: idReward });
  };

/** Turns points into a gift, once the customer has said so and the price is still the one that was read. */
export const redeemReward =
  (reward: Incentive, onRedeemed: OnRedeemed = showGift, onAgreed?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const user = AppSelector.user(getState());
    if (!user) {
      // This run ends here, so its promise settles before anything is redeemed; the login starts a
      // new run with the same arguments.
      ModalHelpers.showLogin({ callBackLoggedIn: () => void dispatch(redeemReward(reward, onRedeemed, onAgreed)) });
      return;
    }
    // A reward without a price counts as free, and a balance of 0 is enough for it.
    const { point: price = 0 } = reward;
    const balance = await dispatch(balanceFor(price));
    if (balance < price) {
      // A price of 200 and a balance of 150 give 50 missing and 150 owned.
      const values = { t1: formatMoney(price - balance), t2: formatMoney(balance) };
      return tell('GET_GIFT_NOT_ENOUGH', { title: 'CONFIRED_GET_GIFT_TITLE', values });
    }
    const redeem = { text: 'REDEEM', testID: TEST_ID.MODAL_CONFIRM_REDEEM.CONFIRM_BTN } as const;
    const answer = await ask(
      'CONFIRED_GET_GIFT',
      { close: 'CANCEL', redeem },
      { title: 'CONFIRED_GET_GIFT_TITLE', values: { t: formatMoney(price) } },
    );
    if (answer !== 'redeem') return;
    // Runs once for each consent, so a second time if the price changed and the customer agrees
    // again.
    onAgreed?.();
    const { now, result } = await withLoading(async () => {
      // A sale may have ended while the customer was reading.
      const { data: now } = await getIncentiveDetail(reward._id);
      // Compares with the raw field, not with the default of 0, so a reward that names no price on
      // either side counts as unchanged. If 200 has become 300, only the new record is returned
      // and nothing is spent.
      return now && now.point !== reward.point ? { now } : { result: await spend(reward) };
    });
    // Dispatched whatever the outcome, a changed price included, and not waited for.
    void dispatch(getDealOfReward());
    if (!result) {
      await tell('REWARDS.PRICE_CHANGED', { values: { t: formatMoney(now.point) } });
      // Balance and consent are checked again for the new price, since the old consent doesn't
      // cover it.
      return dispatch(redeemReward(now, onRedeemed, onAgreed));
    }
    // Stands before the check for success, so the user is loaded again after a refusal as well.
    void dispatch(getUserInfo());
    if (!result.isSuccess) return handleError(result.error, REDEEM_REFUSALS);
    dispatch(track(reward, result.data.code));
    onRedeemed(result.data);
  };
