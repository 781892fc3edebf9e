/*
 * Draws an offer's picture with its discount seal, and its price in points. Both pieces take their
 * fields from Offer under the same names, and both leave out what is absent or zero: the seal
 * without a discount, the old price without an original one. The texts are imported for their side
 * effect, which registers the translations before anything here is rendered.
 */
import './texts';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { FastImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { PriceBefore } from '../text/PriceBefore';
import type { Offer } from './offer';

interface RewardPictureProps extends Pick<Offer, 'image' | 'discountPercent'> {
  /** For rows, whose pictures are half as wide. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Twice as wide as high, with what is saved. */
export function RewardPicture({ image, discountPercent, isSmall, style }: RewardPictureProps) {
  // At a text scale of 1.2 the seal measures 54 × 1.2 = 64.8, or 57.6 when small; from 1.5 on it
  // stays at 81 or 72. GROWS is declared further down, which works because this runs on render,
  // after the module has loaded.
  const star = (isSmall ? 48 : 54) * GROWS;
  return (
    <BlockView style={[styles.picture, style]}>
      <FastImage source={{ uri: image }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      {discountPercent ? (
        <BlockView center width={star} height={star} style={[styles.star, isSmall && styles.corner]}>
          <Icon name="imgFlashSale" size={star} style={StyleSheet.absoluteFill} />
          <CText bold size={12} color={THEME.COLOR.white}>
            {`−${discountPercent}%`}
          </CText>
        </BlockView>
      ) : null}
    </BlockView>
  );
}

interface PointsProps extends Pick<Offer, 'point' | 'originalPoint'> {
  /**
   * Of the number; the icon is 2 larger, so 16 gives an icon of 18.
   */
  size?: number;
  testID?: string;
  originalTestID?: string;
}

/** A price in points, and the one before. */
export function Points({ point, originalPoint, size = THEME.FONT_SIZE.large, testID, originalTestID }: PointsProps) {
  const { t } = useTranslations();
  return (
    <BlockView row horizontal gap={THEME.MARGIN.tiny3}>
      <Icon name="zupoint" size={size + 2} label={t('ZUPOINT')} />
      <CText bold size={size} testID={testID}>
        {formatMoney(point)}
      </CText>
      {originalPoint ? <PriceBefore price={formatMoney(originalPoint)} testID={originalTestID} /> : null}
    </BlockView>
  );
}

/** A seal grows with its words, but leaves something of the picture. */
const GROWS = Math.min(1.5, textScale());

/**
 * The corner comes after the star in the style array, so its 4 replaces the 14 while the absolute
 * position stays.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 2, overflow: 'hidden' },
  star: { position: 'absolute', top: 14, left: 14 },
  corner: { top: 4, left: 4 },
});
