/*
 * Draws one offer as a pressable row, with its picture beside the title, the brand and the price.
 * Title and brand are picked for the current locale here, while RewardPicture and Points get the
 * whole offer spread into their props, so a change to the fields of Offer reaches them too. What a
 * press does is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import type { Offer } from './offer';
import { Points, RewardPicture } from './parts';

interface RewardItemProps {
  offer: Offer;
  /**
   * Goes into the test ids only: the row with index 0 is itemReward_0.
   */
  index: number;
  /** What happens at the press, where it isn't that the reward opens. */
  action?: string;
  onPress: () => unknown;
}

/** A reward in a list, with a line below it. */
export function RewardItem({ offer, index, action, onPress }: RewardItemProps) {
  const { locale } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.row} testID={`itemReward_${index}`}>
      <RewardPicture isSmall {...offer} style={styles.picture} />
      <BlockView flex vertical gap={2}>
        <CText bold size={16} numberOfLines={2} testID={`categoriesRewardTitleItemCategory-${index}`}>
          {getTextWithLocale(offer.title, locale)}
        </CText>
        {offer.brand ? (
          <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
            {getTextWithLocale(offer.brand, locale)}
          </CText>
        ) : null}
        <BlockView row horizontal jBetween style={styles.price}>
          <Points {...offer} size={16} />
          {action ? (
            <CText bold size={12} color={THEME.SECONDARY_COLOR}>
              {action}
            </CText>
          ) : null}
        </BlockView>
      </BlockView>
    </Touchable>
  );
}

/**
 * isTextLarge is asked once, when the module loads and the styles are made. Large text gets a
 * picture of 30% instead of 42%, which leaves more width for the words. The price line may wrap,
 * so the action moves below the points where both don't fit.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: THEME.MARGIN.medium2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  picture: { width: isTextLarge() ? '30%' : '42%', borderRadius: THEME.BORDER_RADIUS },
  price: { flexWrap: 'wrap', gap: 4, marginTop: 4 },
});
