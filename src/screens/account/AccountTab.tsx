import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getNumberOfGift } from '@/api/rewards';
import { BlockView } from '@/components/layout/BlockView';
import { LazyPart } from '@/components/loaded/LazyPart';
import { useLoaded } from '@/lib/backend/loaded';
import { THEME } from '@/lib/theme';
import { AppSelector, setBageTabAccount } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { AccountMenuList, AccountMenuTop } from './AccountMenu';
import { AccountProfileHeader } from './AccountProfileHeader';
import { YearEndSummaryBanner } from './YearEndSummaryBanner';

const loadBusiness = () => import('@/components/business/BusinessAccountItem');

export default function AccountTabScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const isoCode = useAppSelector(AppSelector.isoCode);
  const newGifts = useLoaded(user ? getNumberOfGift : null).data?.totalNewGifts ?? 0;
  useEffect(() => void dispatch(setBageTabAccount(false)), [dispatch]);

  return (
    <ScrollView
      role="main"
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={styles.content}
      testID="scrollAccount"
    >
      <AccountProfileHeader user={user} />
      <AccountMenuTop user={user} />
      <YearEndSummaryBanner />
      {user && isoCode !== 'MY' ? (
        <BlockView style={styles.business}>
          <LazyPart load={loadBusiness} waiting={<BlockView height={57} />} failed={null} />
        </BlockView>
      ) : null}
      <AccountMenuList user={user} bageReward={newGifts} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: THEME.COLOR.white },
  business: {
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.small2,
    marginBottom: -THEME.MARGIN.small2,
  },
  content: { paddingBottom: THEME.MARGIN.large3 },
});
