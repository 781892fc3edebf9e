/*
 * Draws one gift as a pressable ticket, with a logo on the stub and title, kind, brand, expiry and
 * a call to action beside it. The row holds no state and loads nothing: it derives logo, colours
 * and texts from its props and reports a press through `onPress`. Whether a gift is inactive or
 * ready for use is decided by the caller.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { inactiveStyle } from '@/components/layout/boxes';
import { ticketStyle, UprightTear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import type { Gift, UserGift } from '@/lib/records/rewards.ts';
import { getDataByType } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { expiryOf } from './gift';

/**
 * Most fields are optional so that callers can spread a gift into the row and add their own flags;
 * `title` and `onPress` are the ones they must supply.
 */
interface GiftRowProps extends Partial<Pick<Gift, 'brandInfo' | 'expired' | 'used'>>, Pick<UserGift, 'title'> {
  type?: string;
  image?: string;
  /** How many of them. */
  quantity?: number;
  /** Used, or no longer good. */
  isInActive?: boolean;
  /** Ready to be used. */
  isUseNow?: boolean;
  /**
   * Passed on to the tear, with the usual page background as default. A list on another background
   * has to hand in its colour.
   */
  ground?: string;
  onPress: () => unknown;
  testID?: string;
}

/**
 * Sets both the width of the stub and the position of the tear, which must agree or the tear would
 * miss the edge.
 */
const STUB = 96;

/** A gift as a small ticket: from whom at the left, what it is at the right. */
export function GiftRow({
  type,
  title,
  brandInfo,
  image,
  expired,
  used,
  quantity = 1,
  isInActive,
  isUseNow,
  ground = THEME.BG_COLOR,
  onPress,
  testID,
}: GiftRowProps) {
  const { t, locale } = useTranslations();
  // May be undefined, hence the optional reads below. For a used gift the words for "used" replace
  // the expiry text, and red is kept for an expiry that is soon on a row that is still active.
  const expiry = expiryOf(locale, expired);
  // The brand's picture goes before the gift's own; with neither, the bundled default logo is
  // shown.
  const logo = brandInfo?.image ?? image;
  const kind = getDataByType(type);
  const ink = isInActive ? THEME.COLOR.black3 : THEME.COLOR.black;
  return (
    <Touchable onPress={onPress} style={[ticketStyle, styles.row, isInActive && styles.old]} testID={testID}>
      <BlockView center width={STUB} style={[styles.stub, isInActive && styles.grey]}>
        <FastImage source={logo ? { uri: logo } : 'logoVindaroDefault'} resizeMode="cover" style={styles.logo} />
      </BlockView>
      <UprightTear at={STUB} ground={ground} />
      <BlockView flex style={styles.words}>
        <CText bold size={16} color={ink} numberOfLines={2}>
          {getTextWithLocale(title, locale)}
          {quantity > 1 ? ` × ${quantity}` : ''}
        </CText>
        {kind.iconNotRadius ? (
          <BlockView row horizontal gap={6}>
            <Picture name={kind.iconNotRadius} width={16} height={16} />
            <CText bold size={12} color={kind.color}>
              {kind.title}
            </CText>
          </BlockView>
        ) : null}
        {brandInfo ? (
          <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
            {getTextWithLocale(brandInfo.text, locale)}
          </CText>
        ) : null}
        <BlockView row wrap horizontal jBetween style={styles.foot}>
          <CText size={12} color={expiry?.isSoon && !isInActive ? THEME.COLOR.red : THEME.COLOR.black3}>
            {used ? t('USED_REWARDS') : expiry?.text}
          </CText>
          <CText bold size={12} color={Colors.primary800} style={styles.pill}>
            {t(isUseNow ? 'USED_GIFT' : 'REWARDS.VIEW')}
          </CText>
        </BlockView>
      </BlockView>
    </Touchable>
  );
}

/**
 * The inactive styles come later in their style arrays and so win over the normal backgrounds. In
 * `grey` the background likewise follows the spread, so it holds whatever `inactiveStyle` brings.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 112, overflow: 'hidden' },
  old: { backgroundColor: THEME.COLOR.grey2 },
  stub: { backgroundColor: THEME.COLOR.lightOrange8 },
  grey: { ...inactiveStyle, backgroundColor: THEME.COLOR.grey2 },
  logo: { width: 56, height: 56, borderRadius: 28 },
  words: { gap: 2, paddingVertical: 12, paddingHorizontal: 14 },
  foot: { flexGrow: 1, gap: 4, alignItems: 'flex-end', marginTop: 6 },
  pill: {
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
    overflow: 'hidden',
  },
});
