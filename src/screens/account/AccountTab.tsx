/*
 * Puts the account tab together from the header, the banner, the groups of rows and the feedback
 * card, and loads what they need. User and country decide which groups appear. The number of new
 * gifts goes down as a prop, while the wallet is only set loading here: AccountMenuTop reads it
 * from the store. The screen also clears the mark on its tab when it is looked at, and lays a
 * white strip behind the clock once the band has scrolled away.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getNumberOfGift } from '@/api/rewards';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { LazyPart } from '@/components/loaded/LazyPart';
import { useLoaded } from '@/lib/backend/loaded';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { AppSelector, setBageTabAccount } from '@/state/app/app';
import { inStore } from '@/state/inStore';
import { getFinancialAccount } from '@/state/payments/wallet';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { AccountMenuList, AccountMenuTop, APP, OWN } from './AccountMenu';
import { AccountProfileHeader } from './AccountProfileHeader';
import { FeedbackCard } from './FeedbackCard';
import { YearEndSummaryBanner } from './YearEndSummaryBanner';

/**
 * Made once, outside the component, so that each render hands useLoaded the same function.
 */
const loadWallet = inStore(getFinancialAccount);
/**
 * Imported on demand: guests, countries without extras and mere members of a business do without
 * this code here. While it loads, a box of 56 holds its place; if that fails, the place stays
 * empty.
 */
const loadBusiness = () => import('@/components/business/BusinessAccountItem');

/** From here on the coloured band is no longer behind the clock. */
const BAND = 130;

/** Between groups of rows. */
const Board = () => <BlockView height={8} backgroundColor={THEME.COLOR.lightOrange4} />;

/** Whoever only gets money from a company has no part in its account. */
const isOnlyMember = ({ business, isBusinessAdmin, isBusinessCreator }: User): boolean =>
  business?.status === 'ACTIVE' && !isBusinessAdmin && !isBusinessCreator;

export default function AccountTabScreen() {
  const dispatch = useAppDispatch();
  const { top } = useInsets();
  // Changes at BAND only: an offset of 130 still gives false, 131 gives true. Scrolling sets it
  // many times over, but React does not draw again for an equal value.
  const [isPastBand, setPastBand] = useState(false);
  const user = useAppSelector(AppSelector.user);
  // Also decides whether guests get the group of OWN. Without extras it would have no rows for
  // them, and an empty box with a stripe below it would remain.
  const hasExtras = byCountry(HAS_EXTRAS);
  // Hooks must run on every render, so a guest is told by null and not by leaving out the call.
  // Until an answer is there the count is 0, which shows no badge.
  const newGifts = useLoaded(user ? getNumberOfGift : null).data?.totalNewGifts ?? 0;
  // What repeats by itself is paid while nobody looks.
  useLoaded(user ? loadWallet : null);
  const isMarked = useAppSelector(({ app }) => app.isShowBageTabAccount);
  useFocusEffect(
    useCallback(() => {
      // Runs when the tab gains focus, and again if the mark is set while the tab is open, since
      // `isMarked` is among the dependencies. The check spares the store an action when there is
      // nothing to clear.
      if (isMarked) dispatch(setBageTabAccount(false));
    }, [isMarked, dispatch]),
  );

  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        onScroll={({ nativeEvent }) => setPastBand(nativeEvent.contentOffset.y > BAND)}
        scrollEventThrottle={32}
        contentContainerStyle={styles.content}
        testID="scrollAccount"
      >
        <AccountProfileHeader user={user} card={<AccountMenuTop />} />
        <YearEndSummaryBanner />
        {user || hasExtras ? (
          <>
            <BlockView style={styles.rows}>
              <AccountMenuList entries={OWN} user={user} bageReward={newGifts} />
            </BlockView>
            <Board />
          </>
        ) : null}
        {user && hasExtras && !isOnlyMember(user) ? (
          <>
            <BlockView style={styles.rows}>
              <LazyPart load={loadBusiness} waiting={<BlockView height={56} />} failed={null} />
            </BlockView>
            <Board />
          </>
        ) : null}
        <BlockView style={styles.rows}>
          <AccountMenuList entries={APP} user={user} />
        </BlockView>
        {user ? (
          <>
            <Board />
            <FeedbackCard user={user} />
          </>
        ) : null}
      </ScrollView>
      {isPastBand ? <BlockView height={top} style={styles.clock} /> : null}
    </BlockView>
  );
}

/**
 * `clock` is taken out of the flow and comes after the scroll view, so it covers the rows that
 * pass beneath it. Its height is the top inset.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: THEME.MARGIN.large3 },
  rows: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: THEME.MARGIN.tiny3 },
  clock: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: THEME.COLOR.white },
});
