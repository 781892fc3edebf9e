/*
 * Stacks the pictures of the wheel in one square and passes the caller's ref on to FortuneWheel,
 * which alone moves. The counter of spins left lives here too, but is placed by the screen.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { WheelConfig } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { FortuneWheel, type WheelHandle } from './FortuneWheel';

/** The fixed frame, the disc in it, and the needle over both. */
export function WheelPanel({ config, side, ref }: { config: WheelConfig; side: number; ref: Ref<WheelHandle> }) {
  // Scales with the wheel: a side of 360 gives a needle of 80.
  const needle = { width: side / 4.5, height: side / 4.5 };
  // The order is the stacking: frame, disc, needle. The whole is hidden from screen readers, as it
  // consists of pictures only.
  return (
    <BlockView width={side} height={side} center aria-hidden testID="wheelPanel">
      <CachedImage
        source={{ uri: config.wheelFrame }}
        style={[StyleSheet.absoluteFill, { width: side, height: side }]}
      />
      <FortuneWheel ref={ref} config={config} side={side} />
      <BlockView style={[StyleSheet.absoluteFill, styles.middle]}>
        <CachedImage source={{ uri: config.needle }} style={needle} />
      </BlockView>
    </BlockView>
  );
}

export function SpinCounter({ numberOfSpins }: { numberOfSpins: number }) {
  const { t } = useTranslations();
  // None and many read alike.
  const count = numberOfSpins === 1 ? 1 : 2;
  // The number is a nested text so that it can have its own weight and colour within one flowing
  // line.
  return (
    <BlockView center style={styles.pill}>
      <CText size={16} testID="numberOfSpins">
        {`${t('GAME_LUCKY_DRAW.NUMBER_OF_SPIN_1')} `}
        <CText bold size={16} color={THEME.PRIMARY_COLOR}>
          {numberOfSpins}
        </CText>
        {` ${t('GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2', { count })}`}
      </CText>
    </BlockView>
  );
}

/**
 * The screen's margins around the counter rely on the pill's minHeight of 40. The needle's layer
 * covers the whole wheel, so it must not catch touches.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  pill: {
    alignSelf: 'center',
    minHeight: 40,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.white,
  },
});
