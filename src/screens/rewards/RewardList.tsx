/*
 * Draws pages of rewards as a list whose rows open RewardDetail. The caller owns the loading and
 * the words for an empty result; its loaded pages go on to ListPage as they are. The sale end and
 * the redeem handler are not used here but handed to the detail together with the tapped record.
 */
import type { ReactNode } from 'react';
import { EmptyState, type EmptyStateProps } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { ListPage } from '@/components/loaded/ListPage';
import { offerOf } from '@/components/rewards/offer';
import { RewardItem } from '@/components/rewards/RewardItem';
import type { LoadedPages } from '@/lib/backend/loaded';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { go } from '@/lib/navigation';
import type { Incentive } from '@/lib/records/rewards.ts';
import type { CatalogueParams } from './feature';

interface RewardListProps extends LoadedPages<Incentive>, Pick<CatalogueParams, 'saleEndDate' | 'handleRedeemSuccess'> {
  empty: EmptyStateProps;
  /**
   * Header and footer are not named in the component: they reach ListPage through the rest spread.
   */
  header?: ReactNode;
  footer?: ReactNode;
}

/** Rewards below each other; each opens. */
export const RewardList = ({ empty, saleEndDate, handleRedeemSuccess, ...list }: RewardListProps) => (
  <ListPage
    {...list}
    isPlain
    skeleton={<Skeleton shape="rewards" />}
    empty={<EmptyState {...empty} />}
    renderItem={({ item, index }) => (
      <RewardItem
        offer={offerOf(item)}
        index={index}
        onPress={() => go('RewardDetail', { data: item, saleEndDate, handleRedeemSuccess })}
      />
    )}
    testID={TEST_ID.CATEGORIES_REWARD.LIST_ITEM_CATEGORY}
  />
);
