/*
 * Lists secret boxes, with sorting and an affordable-only choice in the header. The filter state
 * feeds the usePages query and also goes back to FilterButton as the starting point of the next
 * choice. For display each box is turned into an offer by offerOfBox, while a tap hands the box
 * itself to openBox.
 */
import './texts';
import { useEffect, useState } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { offerOfBox } from '@/components/rewards/offer';
import { PointsBadge } from '@/components/rewards/PointsBadge';
import { RewardItem } from '@/components/rewards/RewardItem';
import { usePages } from '@/lib/backend/loaded';
import { trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { type Filter, FilterButton, type Orders } from './FilterButton';
import { openBox } from './ListSecretBox';
import { secretBoxes } from './lists';

type Order = 'LATEST' | 'LOW_TO_HIGH' | 'HIGH_TO_LOW';
/**
 * Position carries the meaning here: newest, rising, falling. The strings go out unchanged as
 * sortBy and differ from those in AllRewards, so the two lists can't share one set.
 */
const ORDERS: Orders<Order> = ['LATEST', 'LOW_TO_HIGH', 'HIGH_TO_LOW'];

/** All secret boxes, in the order and within the points that the customer wants. */
export default function ListFilterBundleVoucher() {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  const [filter, setFilter] = useState<Filter<Order>>({ order: 'LATEST', isAffordable: false });
  // A guest's query has no userId key at all, whereas isOnlyDealsCanBuy is sent even when false. A
  // new filter changes this query, which is how the choice reaches the list.
  const boxes = usePages(secretBoxes, {
    ...(user && { userId: user._id }),
    sortBy: filter.order,
    isOnlyDealsCanBuy: filter.isAffordable,
  });
  useEffect(() => {
    // The empty dependency list makes this one report per mount, so changing the filter doesn't
    // count as another view.
    trackingScreenView({ featureName: 'Bundle', screenName: 'ListBundle', entryPoint: 'zuReward' });
  }, []);
  // The filter button waits for boxes.data. An empty array is truthy too, so the button remains
  // when a filter finds nothing and the customer can undo it.
  return (
    <Screen
      title={t('BUNDLE_VOUCHER_TITLE')}
      action={
        <BlockView row horizontal gap={THEME.MARGIN.small3}>
          <PointsBadge />
          {boxes.data ? <FilterButton orders={ORDERS} first={filter} onChange={setFilter} /> : null}
        </BlockView>
      }
      scroll={false}
    >
      <ListPage
        {...boxes}
        isPlain
        skeleton={<Skeleton shape="rewards" />}
        empty={
          <EmptyState
            picture="imgEmptyGift"
            message={t(filter.isAffordable ? 'ERROR_USER_NOT_ENOUGH_POINTS' : 'TITLE_NO_PROMOTION')}
          />
        }
        renderItem={({ item, index }) => (
          <RewardItem offer={offerOfBox(item)} index={index} onPress={() => openBox(item, 'ListBundle')} />
        )}
        testID="listBundleVoucher"
      />
    </Screen>
  );
}
