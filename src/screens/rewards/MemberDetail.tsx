/*
 * Draws the membership screen: a card with the customer's tier and points, the incentives of each
 * tier, and recommended rewards. The member info is loaded once inside the sign-in block and
 * handed down to the card and to the incentives, while the recommendations load on their own. The
 * tiers themselves come from the app settings in the store, and two blocks read them through one
 * sorted hook, where "first" means the tier with the fewest points. Blocks and buttons that lack
 * their data are left out instead of being drawn empty.
 */
import './texts';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getMemberInfo, getRewardsForYouService } from '@/api/rewards';
import { SignedIn } from '@/components/blocks/SignedIn';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { IconImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { offerOf } from '@/components/rewards/offer';
import { RewardItem } from '@/components/rewards/RewardItem';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { isTextLarge } from '@/lib/device/device';
import { go, replaceWith, type ScreenProps } from '@/lib/navigation';
import type { RankSetting } from '@/lib/records/foundation.ts';
import type { MemberInfo } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { getTextWithLocale, type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { lookOfRank } from './HeaderUserReward';

/**
 * The spread copies the list before sorting, because `sort` works in place and this array belongs
 * to the store. Points rise along the result: tiers at 500, 0 and 100 come out as 0, 100, 500.
 * Without settings the list is empty, so callers must cope with a missing first tier.
 */
const useRanks = (): readonly RankSetting[] =>
  [...(useAppSelector(AppSelector.settings)?.settingSystem?.rankSetting ?? [])].sort((a, b) => a.point - b.point);

/**
 * Returns a handler rather than opening the page itself. A tier that is missing or has no link
 * gives undefined, and both callers use that to leave out their button, so no button ever leads to
 * an empty address.
 */
const openRankPage = (rank: RankSetting | undefined): (() => void) | undefined => {
  const url = getTextWithLocale(rank?.webLink?.url);
  return url ? () => go('WebviewDetail', { url, title: 'MENU_REWARDS' }) : undefined;
};

interface WayProps {
  icon: IconName;
  label: TextKey;
  onPress: () => void;
  testID: string;
}

/**
 * Each button takes an equal share of its row through `flex: 1` in its style, so the card can show
 * two or three of them without any change to the layout.
 */
const BlockButton = ({ icon, label, onPress, testID }: WayProps) => {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.way} testID={testID}>
      <BlockView center round={60} backgroundColor={THEME.COLOR.lightOrange}>
        <Icon name={icon} size={30} color={THEME.PRIMARY_COLOR} />
      </BlockView>
      <CText center size={12}>
        {t(label)}
      </CText>
    </Touchable>
  );
};

function Progress({ info: { currentRankInfo, nextRankInfo } }: { info: MemberInfo }) {
  const { t } = useTranslations();
  // The bar measures the points of the current rank info, which is another field than the
  // `currentPoint` printed large on the card. The two figures can differ.
  const done = currentRankInfo.point;
  const whole = nextRankInfo?.point;
  // With 150 points of 200 the part is 0.75 and the bar is 75% wide; 250 of 200 is capped at 1, so
  // it cannot outgrow its track. Without a next tier, or with one at 0 points, the bar is full,
  // which also avoids dividing by zero.
  const part = whole ? Math.min(1, done / whole) : 1;
  return (
    <BlockView row horizontal gap={8}>
      <BlockView
        flex
        role="progressbar"
        aria-label={t('REWARDS.TO_NEXT_TIER')}
        aria-valuemin={0}
        aria-valuemax={whole ?? done}
        aria-valuenow={done}
        style={styles.bar}
      >
        <BlockView height={6} width={`${part * 100}%`} radius={3} backgroundColor={THEME.PRIMARY_COLOR} />
      </BlockView>
      {nextRankInfo ? (
        <>
          <CText bold size={12} color={THEME.COLOR.black3}>
            {`${formatMoney(done)} / ${formatMoney(whole)}`}
          </CText>
          <Picture name={lookOfRank(nextRankInfo.rankName).icon} width={20} height={20} />
        </>
      ) : null}
    </BlockView>
  );
}

/** Where the customer stands, on the morning of the tier. */
function MemberRankCard({ info }: { info: MemberInfo }) {
  const { t, locale } = useTranslations();
  // The hook sorts by rising points, so the first entry is the lowest tier. Its page serves the
  // button about earning points, whatever tier the customer has; with no tiers it is undefined and
  // that button disappears.
  const [lowest] = useRanks();
  // The picture and the text colour come from one lookup by `rankName`, so they change together
  // and the title stays matched to its background.
  const { imageBackground, ink } = lookOfRank(info.currentRankInfo.rankName);
  const learn = openRankPage(lowest);
  // An empty note drops the whole row with the clock, not just its text.
  const reset = getTextWithLocale(info.zuPointResetNote, locale);
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <BlockView style={styles.card}>
        <Picture name={imageBackground} fit="cover" style={styles.ground} />
        <BlockView style={styles.standing}>
          <CText bold size={18} color={ink} testID="txtRank">
            {getTextWithLocale(info.currentRankInfo.text, locale)}
          </CText>
          <BlockView row wrap horizontal columnGap={8}>
            <Icon name="zupoint" size={30} />
            <CText bold size={30} color={THEME.COLOR.black} testID="txtCurrentPoint">
              {formatMoney(info.currentPoint)}
            </CText>
            <CText flexShrink bold>
              {t('ZUPOINT')}
            </CText>
          </BlockView>
        </BlockView>
        <BlockView style={styles.foot}>
          <Progress info={info} />
          <CText size={12} color={THEME.COLOR.black3}>
            {getTextWithLocale(info.zuPointNote, locale)}
          </CText>
        </BlockView>
      </BlockView>
      {reset ? (
        <BlockView row horizontal gap={8} style={styles.reset}>
          <Icon bold name="clock" size={20} color={THEME.PRIMARY_COLOR} />
          <CText bold flex size={12}>
            {reset}
          </CText>
        </BlockView>
      ) : null}
      <BlockView row>
        <BlockButton
          icon="comboVoucher"
          label="LBL_SHOP_GIFT"
          onPress={() => replaceWith('UserRewards')}
          testID="btnShopGift"
        />
        <BlockButton
          icon="clock"
          label="HISTORY_OF_POINT"
          onPress={() => go('HistoryPoints')}
          testID="btnHistoryPoints"
        />
        {learn ? (
          <BlockButton
            icon="newBoxBundleVoucher"
            label="ACCUMULATE_REWARD_POINT"
            onPress={learn}
            testID="btnEarnPoints"
          />
        ) : null}
      </BlockView>
    </BlockView>
  );
}

/** What each tier brings. */
function RankIncentivesBlock({ rankName }: { rankName: string }) {
  const { t, locale } = useTranslations();
  const ranks = useRanks();
  // The customer's own tier is chosen at first. `useState` takes its argument on the first render
  // only, so a later change of `rankName` leaves the chosen tab where it is.
  const [chosen, choose] = useState(rankName);
  // A name that the settings do not list falls back to the lowest tier. Only an empty list leaves
  // `rank` undefined, and then the block is not drawn.
  const rank = ranks.find((one) => one.rankName === chosen) ?? ranks[0];
  if (!rank) return null;
  const more = openRankPage(rank);
  return (
    <BlockView style={styles.block}>
      <Grid columns={ranks.length} gap={0} role="tablist">
        {ranks.map((one) => {
          // Compared with the tier that was found, not with the chosen name, so that the tab is
          // also marked when the fallback above has stepped in. Both come from the same array,
          // hence identity is enough.
          const isChosen = one === rank;
          return (
            <Touchable
              key={one.rankName}
              role="tab"
              aria-selected={isChosen}
              onPress={() => choose(one.rankName)}
              style={[styles.tab, isChosen && styles.chosen]}
              testID={`rank_${one.rankName}`}
            >
              <CText center size={12} bold={isChosen} numberOfLines={2}>
                {getTextWithLocale(one.text, locale)}
              </CText>
            </Touchable>
          );
        })}
      </Grid>
      <BlockView gap={12} padding={16}>
        <CText bold size={16}>
          {t('INCENTIVES_FOR', { t: getTextWithLocale(rank.text, locale) })}
        </CText>
        {rank.privilege.map(({ icon, text }) => (
          <BlockView key={icon + text.en} row gap={12}>
            <IconImage source={{ uri: icon }} size={20} color={rank.color} />
            <CText flex color={THEME.COLOR.black3}>
              {getTextWithLocale(text, locale)}
            </CText>
          </BlockView>
        ))}
        <CText size={12}>{t('REDEEM_POINTS_NOT_AFFECT')}</CText>
        {more ? <MoreLink onPress={more} testID="btnMoreOfRank" /> : null}
      </BlockView>
    </BlockView>
  );
}

/**
 * Used further up, in the incentives block, although a `const` is not hoisted with its value. That
 * works because components run at render time, after the whole module has been evaluated; calling
 * it while the module loads would throw.
 */
const MoreLink = ({ onPress, testID }: Pick<WayProps, 'onPress' | 'testID'>): ReactNode => {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.more} testID={testID}>
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t('SEE_MORE')}
      </CText>
    </Touchable>
  );
};

function RecommendBlock() {
  const { t } = useTranslations();
  // Until there is data the default is an empty list, so this block shows neither a skeleton nor a
  // message and simply appears under the others once rewards have arrived.
  const { data: rewards = [] } = useLoaded(getRewardsForYouService);
  if (rewards.length === 0) return null;
  // Kept in a variable because the same translated words serve as the heading here and as the
  // title handed to the page with all of them.
  const title = t('RECOMMEND_FOR_YOU');
  return (
    <BlockView>
      <CText bold size={18} role="heading" aria-level={2}>
        {title}
      </CText>
      {rewards.map((reward, index) => (
        <RewardItem
          key={reward._id}
          offer={offerOf(reward)}
          index={index}
          onPress={() => go('RewardDetail', { data: reward })}
        />
      ))}
      <MoreLink onPress={() => go('AllRewards', { type: 'RECOMMEND_FOR_YOU', title })} testID="btnMoreForYou" />
    </BlockView>
  );
}

function Member() {
  // This is a component of its own so that loading starts when it is mounted inside the sign-in
  // block, not when the screen is. The whole load state is spread into the page, and the function
  // below runs with the loaded info.
  const member = useLoaded(getMemberInfo);
  return (
    <LoadedPage {...member} skeleton={<Skeleton shape="cards" />}>
      {(info) => (
        <BlockView gap={THEME.MARGIN.large3}>
          <MemberRankCard info={info} />
          <RankIncentivesBlock rankName={info.currentRankInfo.rankName} />
          <RecommendBlock />
        </BlockView>
      )}
    </LoadedPage>
  );
}

/** The customer's tier and points, and what they are good for. */
export default function MemberDetail(_props: ScreenProps<'MemberDetail'>) {
  const { t } = useTranslations();
  return (
    <Screen title={t('MENU_REWARDS')} testID="memberDetail">
      <SignedIn title="REWARDS.SIGN_IN">
        <Member />
      </SignedIn>
    </Screen>
  );
}

/**
 * In the card, the picture is taken out of the layout and drawn first, so the texts lie over it
 * and the white foot hides its lower part. Its height follows from the width: a card 358 wide gets
 * about 200 at ratio 1.79, and about 275 at 1.3, which leaves more picture behind large text. The
 * hidden overflow clips it to the card.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, overflow: 'hidden' },
  // The sun rises behind the white part.
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: undefined,
    aspectRatio: isTextLarge() ? 1.3 : 1.79,
  },
  standing: { gap: 4, padding: 16, minHeight: 128, justifyContent: 'center' },
  foot: {
    gap: 8,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  bar: { height: 6, borderRadius: 3, backgroundColor: THEME.COLOR.lightOrange5 },
  reset: { padding: 12, borderRadius: THEME.BORDER_RADIUS, backgroundColor: THEME.COLOR.lightOrange2 },
  way: { flex: 1, alignItems: 'center', gap: 8 },
  block: {
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    overflow: 'hidden',
  },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 2,
    borderBottomColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.grey2,
  },
  chosen: { borderBottomColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.white },
  more: { minHeight: 44, alignSelf: 'center', justifyContent: 'center' },
});
