import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getNumberOfGift } from '@/api/rewards';
import { useLoaded } from '@/lib/backend/loaded';
import { THEME } from '@/lib/theme';
import { AppSelector, setBageTabAccount } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { AccountMenuList, AccountMenuTop } from './AccountMenu';
import { AccountProfileHeader } from './AccountProfileHeader';
import { YearEndSummaryBanner } from './YearEndSummaryBanner';

export default function AccountTabScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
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
      <AccountMenuList user={user} bageReward={newGifts} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: THEME.COLOR.white },
  content: { paddingBottom: THEME.MARGIN.large3 },
});
