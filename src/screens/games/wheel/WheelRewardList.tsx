/*
 * Lays the rewards out as a row of tiles that scrolls sideways over the board's picture. The
 * scroll position feeds one flag, which decides with the number of rewards whether the arrow is
 * shown, and the arrow scrolls the same list to its end.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { textScale } from '@/lib/device/device';
import { useReducedMotion } from '@/lib/device/motion';
import type { WheelConfig, WheelReward } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/**
 * Shared out around a tile, half on either side.
 */
const GAP = 14;
/** Of the board on its ground picture. */
const EDGE = 27;

interface WheelRewardListProps {
  config: WheelConfig;
  /**
   * Names serve as keys, so they must differ from one another.
   */
  rewards: readonly WheelReward[];
  width: number;
}

/** What can be won, to leaf through. */
export function WheelRewardList({ config, rewards, width }: WheelRewardListProps) {
  const { t, locale } = useTranslations();
  const isReduced = useReducedMotion();
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  // Starts false, so the arrow is there before the first scroll event.
  const [isAtEnd, setAtEnd] = useState(false);
  // Makes four tiles fill the board at normal text scale. At a width of 390 a tile is 65.5; four
  // of them with gaps take 318, the row's padding 18 and the two edges 54, together 390. Changing
  // GAP, EDGE or the padding means changing 128 as well.
  const side = (width - 128) / 4;
  // The height is a minimum, so larger text can stretch the board. The end counts as reached half
  // a tile early: six tiles at 390 make a row of 495 in a view of 336, and the arrow goes once the
  // offset passes 126.25 of the possible 159.
  return (
    <BlockView width={width} style={{ minHeight: (2 / 3) * width }}>
      <CachedImage
        source={{ uri: getTextWithLocale(config.rewardList, locale) }}
        resizeMode="stretch"
        style={StyleSheet.absoluteFill}
      />
      <BlockView flexGrow vertical padding={{ top: 34 * textScale(), bottom: 24 * textScale() }}>
        <CText bold center role="heading" size={18} color={THEME.COLOR.white} margin={{ horizontal: EDGE }}>
          {t('GAME_LUCKY_DRAW.REWARD')}
        </CText>
        <ScrollView
          ref={list}
          horizontal
          // For whoever leafs with the keys.
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={64}
          onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
            setAtEnd(contentOffset.x + layoutMeasurement.width > contentSize.width - side / 2)
          }
          style={styles.list}
          contentContainerStyle={styles.tiles}
          testID="wheelRewards"
        >
          {rewards.map(({ name, title, thumbnail }) => (
            <BlockView key={name} width={textScale() * side + GAP} horizontal>
              <BlockView center width={side} height={side} style={styles.tile}>
                <CachedImage source={{ uri: thumbnail }} style={{ width: 0.85 * side, height: 0.85 * side }} />
              </BlockView>
              <CText bold center size={12} color={THEME.COLOR.white} numberOfLines={3} margin={{ top: 8 }}>
                {getTextWithLocale(title, locale)}
              </CText>
            </BlockView>
          ))}
        </ScrollView>
      </BlockView>
      {rewards.length > 4 && !isAtEnd ? (
        <Touchable
          aria-label={t('GAME_LUCKY_DRAW.MORE')}
          onPress={() => list.current?.scrollToEnd({ animated: !isReduced })}
          hitSlop={6}
          style={[styles.next, { top: (2 / 3) * width * 0.43 }]}
          testID="btnMoreRewards"
        >
          <CachedImage source={{ uri: config.iconNext }} style={styles.arrow} />
        </Touchable>
      ) : null}
    </BlockView>
  );
}

/**
 * Half a GAP is taken off because each tile brings that much itself: 9 + 7 puts the first tile 16
 * from the list's edge.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, marginHorizontal: EDGE, marginTop: 16 },
  tiles: { paddingHorizontal: 16 - GAP / 2 },
  tile: { borderRadius: THEME.BORDER_RADIUS_MS, backgroundColor: THEME.COLOR.white, overflow: 'hidden' },
  next: { position: 'absolute', right: 4 },
  arrow: { width: 32, height: 32 },
});
