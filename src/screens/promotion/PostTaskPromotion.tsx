/*
 * Offers two tabs to a customer who is logged in, one with codes and one with rewards for points,
 * and asks everybody else to log in. The route tells where the customer came from, for the report
 * of the view, and may name a service for when the booking in the store has none yet. The tabs
 * themselves share no state here; what they apply goes to the booking in the store.
 */
import { useEffect, useState } from 'react';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { PointsBadge } from '@/components/rewards/PointsBadge';
import { goBack, type ScreenProps, useWayBack } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { AvailableCodes } from './AvailableCodes';
import { RedeemRewardTab } from './RedeemRewardTab';

/**
 * The constant assertion keeps the names as literal types, from which TabName is made. A new tab
 * also needs a branch below, where any name but the first shows the rewards.
 */
const TABS = [
  { name: 'Tab_Available', label: 'AVAILABLE' },
  { name: 'Tab_RedeemReward', label: 'REDEEM_REWARD' },
] as const;
type TabName = (typeof TABS)[number]['name'];

/** What makes the booking cheaper: a code that the customer has, one of those that are offered, or what points buy. */
export default function PostTaskPromotion({ route }: ScreenProps<'PostTaskPromotion'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { entryPoint } = route.params;
  const [tab, choose] = useState<TabName>('Tab_Available');
  // The service of the current booking goes before the one in the route, which only fills in when
  // the store has none.
  const bookedId = useAppSelector(({ postTask }) => postTask.service?._id) ?? route.params.serviceId;
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  // Reports the view once, and again only if the entry point changes. The void matters: React
  // would take a returned value for the effect's cleanup.
  useEffect(() => void dispatch(reportView('PostTaskPromotion', entryPoint)), [dispatch, entryPoint]);
  useWayBack(() => dispatch(reportClick('PostTaskPromotion', 'Back')));

  return (
    <Screen title={t('PROMOTION.TITLE')} action={<PointsBadge />} scroll={false} testID="postTaskPromotion">
      {isLoggedIn ? (
        <TopTabs tabs={TABS} chosen={tab} onChoose={choose}>
          {(name) => (name === 'Tab_Available' ? <AvailableCodes /> : <RedeemRewardTab serviceId={bookedId ?? ''} />)}
        </TopTabs>
      ) : (
        <NotLoggedIn
          image="imgPromotionNeedLogin"
          title="PROMOTION.REQUIRE_LOGIN"
          callback={goBack}
          testID="promotionBtnLoginNow"
        />
      )}
    </Screen>
  );
}
