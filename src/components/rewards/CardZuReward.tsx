/*
 * Draws one offer as a ticket of the given width: a body to press, with picture, title, brand and
 * points, and a button to redeem that floats over its lower right corner. The button lies beside
 * the body in the tree and not inside it, so each has its own press handler. The card keeps no
 * state; what a press does is up to the caller.
 */
import { StyleSheet } from 'react-native';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PillButton } from '../buttons/PillButton';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import type { Offer } from './offer';
import { Points, RewardPicture } from './parts';
import { Notch, ticketStyle } from './ticket';

interface CardZuRewardProps {
  offer: Offer;
  width: number;
  onPress: () => unknown;
  /** Nothing to press without it. */
  onRedeem?: () => unknown;
  /**
   * Here it only decides the test id of the original points.
   */
  isFlashSale?: boolean;
}

const { CONTAINER_BTN, REDEEM_BTN, TITLE_TXT, POINT_TXT } = TEST_ID.CARD_ZU_REWARD;

/** A reward as a ticket: its picture, and below the tear what it is and costs. */
export function CardZuReward({ offer, width, onPress, onRedeem, isFlashSale }: CardZuRewardProps) {
  const { t, locale } = useTranslations();
  const { title, brand } = offer;
  // The notches follow the width: a card of 300 has them at 138. The button's label also names the
  // reward, since many cards in a row have the same word on it.
  return (
    <BlockView style={[ticketStyle, styles.card, { width }]}>
      <Touchable onPress={onPress} style={styles.fill} testID={CONTAINER_BTN}>
        <RewardPicture {...offer} />
        <BlockView flex style={styles.paper}>
          <CText bold size={16} numberOfLines={2} testID={TITLE_TXT}>
            {getTextWithLocale(title, locale)}
          </CText>
          {brand ? (
            <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
              {getTextWithLocale(brand, locale)}
            </CText>
          ) : null}
          <BlockView style={styles.price}>
            <Points
              {...offer}
              testID={POINT_TXT}
              originalTestID={isFlashSale ? 'originalPointFlashSale' : 'originalPoint'}
            />
          </BlockView>
        </BlockView>
      </Touchable>
      {onRedeem ? (
        <PillButton
          title={t('REDEEM')}
          aria-label={`${t('REDEEM')}: ${getTextWithLocale(title, locale)}`}
          titleProps={{ size: THEME.FONT_SIZE.small }}
          onPress={onRedeem}
          style={styles.redeem}
          testID={REDEEM_BTN}
        />
      ) : null}
      <Notch side="left" at={width / 2 - 12} />
      <Notch side="right" at={width / 2 - 12} />
    </BlockView>
  );
}

/**
 * Built once when the module loads, so `isTextLarge` is asked then and not at each render. `price`
 * fills the height that is left, which keeps the points at the bottom, where the button is.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  fill: { flex: 1 },
  paper: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 14 },
  // Large words need a line of their own, above the button.
  price: { flex: 1, justifyContent: 'flex-end', minHeight: 40, paddingBottom: isTextLarge() ? 44 : 0 },
  redeem: { position: 'absolute', right: 16, bottom: 12 },
});
