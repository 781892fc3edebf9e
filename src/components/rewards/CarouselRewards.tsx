/*
 * Shows offers as a row of ticket cards under a title, with a way to see more. `OfferCarousel`
 * knows only offers and reports a press by its index. `CarouselRewards` makes the offers from
 * rewards in the same order, so that the index leads back to the reward to open or redeem. Opening
 * is tracked and goes to the detail page, while redeeming is dispatched to the store.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { TypeOfRewards } from '@/lib/constants/rewards.ts';
import { go } from '@/lib/navigation';
import type { Incentive } from '@/lib/records/rewards.ts';
import { trackingCleverTapRewardClicked } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { useCarousel } from '../blocks/useCarousel';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { CardZuReward } from './CardZuReward';
import { type Offer, offerOf } from './offer';
import { redeemReward } from './redeem';
import { SaleClock } from './SaleClock';

/**
 * Both the space between cards and a part of the carousel's step. The two have to agree, or the
 * place in front would drift from card to card.
 */
const GAP = THEME.MARGIN.small3;

interface OfferCarouselProps {
  title: string;
  /** Beside the title. */
  clock?: ReactNode;
  offers: readonly Offer[];
  /** Room before the first card. */
  edge?: number;
  isFlashSale?: boolean;
  onOpen: (index: number) => void;
  /**
   * Asked once for each card while drawing. Where it gives nothing, the card has no button.
   */
  onRedeem?: (index: number) => (() => unknown) | undefined;
  onSeeMore: () => void;
  /** Ends the test id of the way to all of them. */
  name: string;
}

/** What points buy, card by card; the first one is in front. Nothing without any. */
export function OfferCarousel({
  title,
  clock,
  offers,
  edge = THEME.MARGIN.medium2,
  isFlashSale,
  onOpen,
  onRedeem,
  onSeeMore,
  name,
}: OfferCarouselProps) {
  const { t } = useTranslations();
  // Three quarters of the window leave the next card in sight: 390 gives 293.
  const width = Math.round(useWindowDimensions().width * 0.75);
  // One step is a card and its gap. The hook runs before the return for an empty list, because
  // hooks must be called in the same order at each render.
  const { place, rowProps, slideStyle } = useCarousel({
    count: offers.length,
    step: width + GAP,
    edge,
    isEndless: false,
    pause: 0,
  });
  if (offers.length === 0) return null;
  // Cards that are not in front are drawn at 0.9 of their size. They are keyed by `_id`, so an
  // offer may appear only once in a row.
  return (
    <BlockView style={styles.block}>
      <BlockView row horizontal style={[styles.header, { marginHorizontal: edge }]}>
        <BlockView flex row wrap horizontal gap={10}>
          <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.large}>
            {title}
          </CText>
          {clock}
        </BlockView>
        <Touchable
          aria-label={`${t('SEE_MORE')}: ${title}`}
          onPress={onSeeMore}
          style={styles.more}
          testID={`seeMore${name}`}
        >
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('SEE_MORE')}
          </CText>
        </Touchable>
      </BlockView>
      <ScrollView contentContainerStyle={{ gap: GAP, paddingHorizontal: edge }} {...rowProps}>
        {offers.map((offer, index) => (
          <BlockView
            key={offer._id}
            style={[styles.slide, slideStyle, index === place ? null : { transform: [{ scale: 0.9 }] }]}
          >
            <CardZuReward
              offer={offer}
              width={width}
              isFlashSale={isFlashSale}
              onPress={() => onOpen(index)}
              onRedeem={onRedeem?.(index)}
            />
          </BlockView>
        ))}
      </ScrollView>
    </BlockView>
  );
}

interface CarouselRewardsProps extends Pick<OfferCarouselProps, 'title' | 'edge' | 'onSeeMore' | 'name'> {
  rewards: readonly Incentive[];
  type?: TypeOfRewards;
  /**
   * Goes along to the detail page. The clock appears only if `onSaleEnd` is given too.
   */
  saleEndDate?: string;
  /** The sale that the customer looks at has ended. */
  onSaleEnd?: () => void;
}

/** Rewards of the catalogue; each can be redeemed on the spot. */
export function CarouselRewards({ rewards, type, saleEndDate, onSaleEnd, ...carousel }: CarouselRewardsProps) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  // The reward is looked up by index, which may find none; then nothing happens.
  const open = (reward: Incentive | undefined) => {
    if (!reward) return;
    // Not awaited, so that the report does not hold up the page. It uses the English title
    // whatever the customer reads, which gives a reward one name in the reports.
    void trackingCleverTapRewardClicked({
      rewardName: reward.title.en,
      rankName: user?.rankInfo?.rankName,
      idReward: reward._id,
    });
    go('RewardDetail', { data: reward, saleEndDate });
  };
  // The clock has the end of the sale as its key, so another end mounts a new clock instead of
  // changing the running one.
  return (
    <OfferCarousel
      {...carousel}
      offers={rewards.map(offerOf)}
      isFlashSale={type === 'FLASH_SALE'}
      clock={saleEndDate && onSaleEnd ? <SaleClock key={saleEndDate} end={saleEndDate} onEnd={onSaleEnd} /> : null}
      onOpen={(index) => open(rewards[index])}
      onRedeem={(index) => {
        const reward = rewards[index];
        // Without `isShowRedeem` there is no function, and so no button on that card.
        return reward?.isShowRedeem ? () => dispatch(redeemReward(reward)) : undefined;
      }}
    />
  );
}

/**
 * `transformOrigin` lets a smaller card shrink towards its left edge, which stays in line with the
 * step. The heights of 44 leave enough room for a finger.
 */
const styles = StyleSheet.create({
  block: { marginTop: THEME.MARGIN.large2 },
  header: { minHeight: 44, gap: THEME.MARGIN.small2, marginBottom: 4 },
  more: { minHeight: 44, justifyContent: 'center' },
  slide: { transformOrigin: 'left' },
});
