/*
 * Lists the customer's gifts in two tabs, unused and used, and opens the page that fits the
 * pressed one. Both tabs share one list component that differs by a single flag. A gift code
 * waiting in the store is also redeemed from here, as soon as a customer is known.
 */
import './texts';
import { useEffect, useState } from 'react';
import { SignedIn } from '@/components/blocks/SignedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { ListPage } from '@/components/loaded/ListPage';
import { isForBooking } from '@/components/rewards/bookWithGift';
import { usePages } from '@/lib/backend/loaded';
import { MY_REWARD_TYPE, type MyRewardTab } from '@/lib/constants/rewards.ts';
import { go } from '@/lib/navigation';
import type { UserGift } from '@/lib/records/rewards.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ownGifts } from './lists';
import { GiftRow } from './MyRewardItem';
import { takeFriendsGift } from './takeFriendsGift';

/**
 * The names come from constants, while the state below starts at the literal 'NEW' and the list
 * compares with 'USED'. Those keys have to stay the same.
 */
const TABS = [
  { name: MY_REWARD_TYPE.NEW.key, label: MY_REWARD_TYPE.NEW.label },
  { name: MY_REWARD_TYPE.USED.key, label: MY_REWARD_TYPE.USED.label },
] as const;

/**
 * A campaign travels whole, as its page takes it as payload. Other gifts pass their id alone,
 * which makes the detail page load them afresh.
 */
function open(gift: UserGift): void {
  if (gift.type !== 'MARKETING_CAMPAIGN') go('MyRewardsDetail', { data: { _id: gift._id } });
  else go('MarketingCampaignDetail', { payload: gift });
}

function Gifts({ isUsed }: { isUsed: boolean }) {
  const { t } = useTranslations();
  // The flag goes to the loader and also picks the empty message, the row style and the test id,
  // so they cannot disagree. Only the unused tab offers a button to find rewards when it is empty.
  const gifts = usePages(ownGifts, isUsed);
  return (
    <ListPage
      {...gifts}
      skeleton={<Skeleton shape="cards" />}
      empty={
        <EmptyState
          picture="imgEmptyGift"
          message={t(isUsed ? 'REWARDS.NONE_USED' : 'NO_REWARD')}
          button={isUsed ? undefined : { title: t('REWARDS.FIND'), onPress: () => go('UserRewards') }}
        />
      }
      renderItem={({ item, index }) => (
        <GiftRow
          {...item}
          isInActive={isUsed}
          isUseNow={!isUsed && item.type === 'GIFT' && isForBooking(item)}
          onPress={() => open(item)}
          testID={`myReward_${index}`}
        />
      )}
      testID={isUsed ? 'listUsedRewards' : 'listNewRewards'}
    />
  );
}

/** What the customer holds: gifts to use, and those that are used. */
export default function MyRewards() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const [tab, choose] = useState<MyRewardTab>('NEW');
  const code = useAppSelector((state) => state.app.giftCodeData);
  const customer = useAppSelector(AppSelector.user)?._id;
  // Code and customer may arrive in either order, so the effect depends on both and acts once the
  // second is there. Signing in on this very screen therefore takes the gift without another
  // visit.
  useEffect(() => {
    if (code && customer) void dispatch(takeFriendsGift());
  }, [dispatch, code, customer]);
  return (
    <Screen title={t('MY_REWARD_TITLE')} scroll={false} testID="myRewards">
      <SignedIn title={code ? 'REWARDS.SIGN_IN_FOR_GIFT' : 'REWARDS.SIGN_IN'}>
        <TopTabs tabs={TABS} chosen={tab} onChoose={choose}>
          {(name) => <Gifts isUsed={name === 'USED'} />}
        </TopTabs>
      </SignedIn>
    </Screen>
  );
}
