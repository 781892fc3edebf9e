/*
 * Lists the rewards that points can buy for a service, and uses what was bought on the booking at
 * once. Pressing a reward dispatches redeemReward with two callbacks: one takes the gift and tries
 * its code through the same thunk as the tab with codes, the other reports the click. The gift's
 * payment methods go along with its code, so the booking may change to a method that the gift
 * allows.
 */
import { getRewardsByTask } from '@/api/promotions';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { ListPage } from '@/components/loaded/ListPage';
import { offerOf } from '@/components/rewards/offer';
import { RewardItem } from '@/components/rewards/RewardItem';
import { redeemReward } from '@/components/rewards/redeem';
import { useLoaded } from '@/lib/backend/loaded';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch } from '@/state/store';
import { tryCode } from './AvailableCodes';

/** Points make the booking cheaper. */
export function RedeemRewardTab({ serviceId }: { serviceId: string }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The service id is the argument of the load, so the list belongs to that service and not to the
  // details of the booking.
  const rewards = useLoaded(getRewardsByTask, serviceId);
  return (
    <ListPage
      {...rewards}
      isPlain
      skeleton={<Skeleton shape="rewards" />}
      empty={<EmptyState picture="imgVoucherEmpty" message={t('REWARDS.NONE_FOR_BOOKING')} />}
      renderItem={({ item, index }) => (
        <RewardItem
          offer={offerOf(item)}
          index={index}
          action={t('REDEEM')}
          onPress={() =>
            dispatch(
              redeemReward(
                item,
                (gift) => void dispatch(tryCode(gift.code, gift.paymentMethods)),
                () => dispatch(reportClick('PostTaskPromotion', 'RedeemGift')),
              ),
            )
          }
        />
      )}
      testID="listPromotion"
    />
  );
}
