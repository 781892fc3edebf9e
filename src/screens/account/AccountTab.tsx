import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getNumberOfGift } from '@/api/rewards';
import { THEME } from '@/lib/theme';
import { AppSelector, setBageTabAccount } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { AccountMenuList, AccountMenuTop } from './AccountMenu';
import { AccountProfileHeader } from './AccountProfileHeader';
import { YearEndSummaryBanner } from './YearEndSummaryBanner';

/** Asked for at each visit; a failed answer leaves the count of the last one. */
function useNewGifts(userId: string | undefined): number {
  const isFocused = useIsFocused();
  const [gifts, setGifts] = useState({ userId, count: 0 });
  useEffect(() => {
    if (!isFocused || !userId) return undefined;
    let isCurrent = true;
    void getNumberOfGift().then((result) => {
      if (isCurrent && result.isSuccess) setGifts({ userId, count: result.data.totalNewGifts ?? 0 });
    });
    return () => {
      isCurrent = false;
    };
  }, [isFocused, userId]);
  // Those of a former customer are nobody's business.
  return userId && gifts.userId === userId ? gifts.count : 0;
}

export default function AccountTabScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const newGifts = useNewGifts(user?._id);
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
