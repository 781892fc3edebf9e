/*
 * Builds the front page of the rewards from two separate loads, the home record and the secret
 * boxes, and refreshes the user info beside them. The home record supplies the header's number and
 * the groups, which become carousels; the boxes follow beneath. Pulling down repeats all three
 * requests, whereas the end of a sale reloads the home record alone. The toolbar lies over the
 * scrolling page and gets its background once the page has moved.
 */
import './texts';
import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { Shimmer } from '@/components/blocks/Shimmer';
import { EmptyState } from '@/components/blocks/StatePage';
import { IconButton } from '@/components/buttons/IconButton';
import { WayBack } from '@/components/buttons/WayBack';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CarouselRewards } from '@/components/rewards/CarouselRewards';
import { CText } from '@/components/text/CText';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import { go } from '@/lib/navigation';
import type { RewardsHome } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Categories } from './Categories';
import { HeaderUserReward, RankGround } from './HeaderUserReward';
import { ListSecretBox } from './ListSecretBox';
import { rewardsHome, secretBoxes } from './lists';

/**
 * Turns the home record into one carousel per group, keyed by type, so types must not repeat. Each
 * carousel gets reload as its onSaleEnd, so a sale that runs out fetches the whole record anew.
 */
function Groups({ home, hasBoxes, reload }: { home: RewardsHome; hasBoxes: boolean; reload: () => void }) {
  const { t, locale } = useTranslations();
  const groups = home.listReward;
  // The empty picture needs both to be missing. With no groups but some boxes, the map below
  // yields nothing and ListSecretBox fills the page.
  if (groups.length === 0 && !hasBoxes) {
    return <EmptyState picture="imgVoucherEmpty" message={t('VOUCHER_NOT_YET')} />;
  }
  // A group may come without rewards; the default still gives CarouselRewards a list. The group's
  // endDate goes on as the saleEndDate of its carousel and of the AllRewards page.
  return groups.map(({ type, text, rewards = [], endDate: saleEndDate }) => {
    const title = getTextWithLocale(text, locale);
    return (
      <CarouselRewards
        key={type}
        name={`UserReward${type}`}
        title={title}
        rewards={rewards}
        type={type}
        saleEndDate={saleEndDate}
        onSaleEnd={reload}
        onSeeMore={() => go('AllRewards', { type, title, saleEndDate })}
      />
    );
  });
}

/**
 * Placeholder in the shape of two carousels. Two cards of 292 and a gap of 12 need 596, wider than
 * a phone held upright, so the overflow is cut. The negative right margin cancels the padding and
 * lets the row run to the screen's edge.
 */
const Waiting = () => {
  const { t } = useTranslations();
  return (
    <BlockView role="progressbar" aria-label={t('LOADING')} aria-busy padding={THEME.MARGIN.medium2} gap={12}>
      {[0, 1].map((row) => (
        <BlockView key={row} gap={12} margin={{ top: 12 }}>
          <Shimmer width="45%" height={24} />
          <BlockView row gap={12} overflow="hidden" margin={{ right: -THEME.MARGIN.medium2 }}>
            <Shimmer width={292} height={236} radius={15} />
            <Shimmer width={292} height={236} radius={15} />
          </BlockView>
        </BlockView>
      ))}
    </BlockView>
  );
};

/** The front page of what points buy: the customer's standing, and the rewards of the moment. */
export default function UserRewards() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const { top, bottom } = useInsets();
  // Kept apart from the state of the loads, so the pull spinner does not appear on the first load
  // or on the reload after a sale.
  const [isPulled, setPulled] = useState(false);
  // Follows the scroll offset: up to 20 the toolbar has no background, beyond that it turns white
  // with a border.
  const [isScrolled, setScrolled] = useState(false);
  // A starting value for RankGround until onLayout reports the real width.
  const [width, setWidth] = useState(390);
  const home = useLoaded(rewardsHome);
  // A visitor has no id, so the boxes are then asked for without a userId.
  const boxes = usePages(secretBoxes, user ? { userId: user._id } : {});
  // Shared by RankGround and the header's top margin, which must change together to stay lined up.
  // A top inset of 47 gives 119.
  const edge = top + 72;
  // The void matters: an effect may return nothing but a cleanup function, and dispatch returns
  // something else here.
  useEffect(() => void dispatch(getUserInfo()), [dispatch]);
  // The spinner goes once the slowest of the three requests is done, because they run side by side
  // and are awaited together.
  const pull = async () => {
    setPulled(true);
    await Promise.all([home.load(), boxes.load(), dispatch(getUserInfo())]);
    setPulled(false);
  };
  return (
    <BlockView
      flex
      role="main"
      backgroundColor={THEME.COLOR.white}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 20)}
        refreshControl={
          <RefreshControl
            refreshing={isPulled}
            onRefresh={pull}
            progressViewOffset={top + 52}
            colors={[THEME.PRIMARY_COLOR]}
            tintColor={THEME.PRIMARY_COLOR}
          />
        }
        contentContainerStyle={{ paddingBottom: bottom + THEME.MARGIN.large3 }}
        testID="scrollUserReward"
      >
        <RankGround width={width} edge={edge} />
        <BlockView style={{ marginTop: edge }}>
          <HeaderUserReward numberOfRewards={home.data?.numberRewardOfUser} />
        </BlockView>
        <Categories />
        <LoadedPage {...home} skeleton={<Waiting />}>
          {(data) => <Groups home={data} hasBoxes={Boolean(boxes.data?.length)} reload={() => void home.load()} />}
        </LoadedPage>
        <ListSecretBox boxes={boxes.data ?? []} />
      </ScrollView>
      <BlockView row horizontal style={[styles.toolbar, { paddingTop: top }, isScrolled && styles.scrolled]}>
        <WayBack testID="header-back" />
        <CText bold flex center size={16} role="heading" aria-level={1} numberOfLines={1}>
          {t('DEALS')}
        </CText>
        <IconButton
          name="iconSearch"
          size={24}
          label={t('SEARCH')}
          onPress={() => go('SearchRewards')}
          style={styles.search}
          testID="btnSearchRewards"
        />
      </BlockView>
    </BlockView>
  );
}

/**
 * The toolbar is taken out of the flow, so the content scrolls beneath it. Its top padding is
 * added inline because the inset is known just at run time.
 */
const styles = StyleSheet.create({
  toolbar: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: 52 },
  scrolled: {
    backgroundColor: THEME.COLOR.white,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  search: { marginRight: 6 },
});
