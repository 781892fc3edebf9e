/*
 * Shows the running campaigns as a row of banners, which loops and moves by itself if the settings
 * say so. BannerCarousel asks for the campaigns, filters what the state holds and shows a
 * placeholder until the first answer; Carousel lays out the slides and leaves scrolling and
 * position to useCarousel. A press reports the click and opens the campaign's detail, a place in
 * the app or a web address. leadsSomewhere and openCampaign branch on the same fields, so a new
 * kind of target concerns both.
 */
import { useEffect, useState } from 'react';
import {
  Animated,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { Dots } from '@/components/blocks/Dots';
import { useCarousel, withCopies } from '@/components/blocks/useCarousel';
import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { isIOS } from '@/lib/device/device';
import { openUrl } from '@/lib/links';
import { go } from '@/lib/navigation';
import type { MarketingCampaign } from '@/lib/records/campaigns.ts';
import { trackingCleverTapBannerInAppClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { getMarketingCampaign } from '@/state/app/campaigns';
import { isRunning, marketingCampaign } from '@/state/app/marketingCampaign';
import { wayOfCampaign } from '@/state/outside/ways';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { BannerPlaceholder } from './OffersPlaceholder';
import { DISC } from './Swinging';

/**
 * Used for the layout of the row and for the step of the carousel. If the two differed, the slides
 * would drift from their places.
 */
const GAP = THEME.MARGIN.small3;

/** Whether something is there behind the banner. */
function leadsSomewhere({ type, primaryButtonConfig }: MarketingCampaign): boolean {
  const action = primaryButtonConfig?.action;
  // Any other type opens its own detail screen and needs no target.
  if (type !== 'LINK') return true;
  // A place that wayOfCampaign has no way to gives undefined, and its banner is left out of the
  // row.
  return !action?.navigateTo || wayOfCampaign(action, 'HomeBanner') !== undefined;
}

/**
 * The report is not awaited, so a slow one does not hold up the opening. Where an action has both,
 * navigateTo goes before the address.
 */
function openCampaign(campaign: MarketingCampaign): void {
  void trackingCleverTapBannerInAppClick({
    idBanner: campaign._id,
    titleBanner: campaign.title.en,
    bannerPosition: 'Home',
  });
  const action = campaign.primaryButtonConfig?.action;
  if (campaign.type !== 'LINK') go('MarketingCampaignDetail', { payload: campaign });
  else if (action?.navigateTo) wayOfCampaign(action, 'HomeBanner')?.();
  else void openUrl(action?.url);
}

interface SlideProps extends Pick<TouchableProps, 'aria-hidden' | 'tabIndex'> {
  campaign: MarketingCampaign;
  width: number;
  isCurrent: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

/**
 * A slide that is not the current one is drawn at 94 percent, held at its left edge, and on iOS
 * also dimmed. A transform leaves the layout alone, so the distance between slides stays the same.
 */
function Slide({ campaign, width, isCurrent, style, ...props }: SlideProps) {
  const { locale } = useTranslations();
  return (
    <Touchable
      {...props}
      aria-label={getTextWithLocale(campaign.title, locale)}
      testID={`marketingCampaign_${campaign.type}`}
      style={[
        styles.slide,
        style,
        { width, height: width / 2 },
        isCurrent ? null : { transform: [{ scale: 0.94 }], opacity: isIOS ? 0.6 : 1 },
      ]}
    >
      <FastImage source={{ uri: campaign.image }} resizeMode="cover" style={{ width, height: width / 2 }} />
    </Touchable>
  );
}

function Carousel({ campaigns }: { campaigns: readonly MarketingCampaign[] }) {
  const window = useWindowDimensions();
  const setting = useAppSelector((state) => state.app.settings?.settingSystem?.campaignSetting);
  const isAlone = campaigns.length === 1;
  // A single banner has no neighbour to go round to, whatever the settings say.
  const isEndless = Boolean(setting?.loop) && !isAlone;
  // In a window of 400 a lone banner is 360 wide and fits exactly between two edges of 20. Among
  // others it is 340, which leaves 40 at its right for the gap and the start of the next.
  const width = Math.round(window.width * (isAlone ? 0.9 : 0.85));
  const edge = Math.round(window.width * 0.05);
  // Without autoPlay the pause is 0. With it, a duration that is missing or 0 becomes 3000.
  const { current, place, rowProps, slideStyle } = useCarousel({
    count: campaigns.length,
    step: width + GAP,
    edge,
    isEndless,
    pause: setting?.autoPlay ? setting.duration || 3000 : 0,
  });

  // Made once and kept in state; a new value on each render would begin again at 0.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, delay: 100, duration: 300, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [opacity]);

  // The index counts the copies of an endless row too, so it is compared with place, while the
  // dots count the campaigns themselves.
  return (
    <Animated.View style={[styles.block, { opacity }]}>
      <ScrollView contentContainerStyle={{ gap: GAP, paddingHorizontal: edge }} {...rowProps}>
        {withCopies(campaigns, isEndless).map(({ slide: campaign, key, unseen }, index) => (
          <Slide
            key={key}
            {...unseen}
            campaign={campaign}
            width={width}
            isCurrent={index === place}
            onPress={() => openCampaign(campaign)}
            style={slideStyle}
          />
        ))}
      </ScrollView>
      <BlockView style={styles.foot}>
        <Dots count={campaigns.length} current={current} />
      </BlockView>
    </Animated.View>
  );
}

/** The campaigns of the moment. */
export function BannerCarousel() {
  const dispatch = useAppDispatch();
  const { locale } = useTranslations();
  // Filtered outside the selector, which would otherwise return a new array each time and cause
  // needless renders.
  const campaigns = useAppSelector(marketingCampaign.select((campaigns) => campaigns.marketingCampaignData)).filter(
    (campaign) => isRunning(campaign) && leadsSomewhere(campaign),
  );
  const customer = useAppSelector((state) => state.app.user?._id);
  // Banners carry words, in the language that the backend knows of the customer.
  const language = useAppSelector((state) => state.app.user?.language) ?? locale;
  const isRefreshing = useAppSelector((state) => state.app.isLoadingRefreshHome);
  const [isAnswered, setAnswered] = useState(false);
  // The request takes neither customer nor language as an argument; they are named so that a
  // change of either asks again. During a refresh nothing is sent, and the request follows when
  // the flag falls back.
  useEffect(() => {
    void [customer, language];
    if (!isRefreshing) void dispatch(getMarketingCampaign()).then(() => setAnswered(true));
  }, [dispatch, customer, language, isRefreshing]);
  // Another number of campaigns mounts a new carousel, so its position and its fade begin afresh.
  if (campaigns.length > 0) return <Carousel key={campaigns.length} campaigns={campaigns} />;
  // An answer without banners leaves an empty strip as high as the foot.
  return isAnswered ? <BlockView style={styles.foot} /> : <BannerPlaceholder />;
}

const styles = StyleSheet.create({
  block: { marginTop: THEME.MARGIN.large },
  // As high as the disc that stands at its end. The dots keep their distance from above, so they get the same below.
  foot: {
    justifyContent: 'center',
    height: DISC,
    marginTop: THEME.MARGIN.tiny2,
    paddingBottom: THEME.MARGIN.small2,
  },
  // The row cuts off what lies around it, the ring of the focus too.
  slide: { borderRadius: THEME.BORDER_RADIUS_MS, overflow: 'hidden', transformOrigin: 'left', outlineOffset: -2 },
});
