/*
 * Lists rewards of one type or category, or the whole catalogue when neither is given. Route
 * params and the chosen filter together form the query for usePages, whose result is spread into
 * RewardList. When an end date is given, a clock runs above the list and marks it as over; the
 * effect then waits for the screen to have focus before it closes the page or loads the list
 * again.
 */
import './texts';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Screen } from '@/components/layout/Screen';
import { SaleClock } from '@/components/rewards/SaleClock';
import { usePages } from '@/lib/backend/loaded';
import { REWARD_LIXI } from '@/lib/constants/rewards.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { type Filter, FilterButton, type Orders } from './FilterButton';
import { catalogue } from './lists';
import { RewardList } from './RewardList';

type Order = 'LASTEST' | 'POINT_INCREASE' | 'POINT_DECREASE';
const ORDERS: Orders<Order> = ['LASTEST', 'POINT_INCREASE', 'POINT_DECREASE'];
const FIRST: Filter<Order> = { order: 'LASTEST', isAffordable: false };

/** Rewards of one kind, or all: sorted, and those within reach. */
export default function AllRewards({ route: { params = {} } }: ScreenProps<'AllRewards'>) {
  const { t } = useTranslations();
  const { type, title, categoryName, saleEndDate, handleRedeemSuccess } = params;
  const [filter, setFilter] = useState(FIRST);
  const { order, isAffordable } = filter;
  const points = useAppSelector(AppSelector.user)?.point ?? 0;
  // Lucky money is redeemed to be given at once.
  const isLuckyMoney = categoryName === REWARD_LIXI;
  // Each conditional spread leaves its key out altogether when it doesn't apply, instead of
  // sending it as undefined. With the affordable filter on, 300 points give exchangedPoint 300,
  // and a guest or an empty balance still sends 0.
  const list = usePages(catalogue, {
    filterBy: {
      ...(type && { type }),
      ...(categoryName && { categoryName }),
      ...((isAffordable || isLuckyMoney) && { exchangedPoint: points }),
    },
    sortBy: order,
  });

  const isSale = type === 'FLASH_SALE';
  const [isOver, setOver] = useState(false);
  const isFocused = useIsFocused();
  // As an effect event this sees the latest isSale and list without being a dependency, so a new
  // list object doesn't set the effect off again.
  const leave = useEffectEvent(async () => {
    if (isSale) {
      // Awaited, so that the page closes only after the message has been dealt with.
      await tell('TITLE_END_FLASH_SALE', { title: 'LABEL_EXPIRED', picture: 'imgFlashSaleExpired' });
      goBack();
    } else {
      void list.load();
    }
  });
  // Whoever looks at one of its rewards hears of it on the way back.
  useEffect(() => {
    if (isOver && isFocused) void leave();
  }, [isOver, isFocused]);

  return (
    <Screen
      title={title ?? t('REWARDS.CATALOGUE')}
      action={isLuckyMoney || !list.data ? null : <FilterButton orders={ORDERS} first={filter} onChange={setFilter} />}
      scroll={false}
      testID="allRewards"
    >
      {saleEndDate && !isOver ? (
        <SaleClock
          end={saleEndDate}
          onEnd={() => setOver(true)}
          label={t('END_FLASH_SALE')}
          testID={TEST_ID.USER_REWARD_DETAIL_SCREEN.BOX_FLASH_SALE}
        />
      ) : null}
      <RewardList
        {...list}
        saleEndDate={isSale ? saleEndDate : undefined}
        handleRedeemSuccess={handleRedeemSuccess}
        empty={{
          picture: 'imgEmptyGift',
          message: t(isAffordable || isLuckyMoney ? 'ERROR_USER_NOT_ENOUGH_POINTS' : 'REWARDS.NONE_HERE'),
        }}
      />
    </Screen>
  );
}
