/*
 * Draws a row with a title and an arrow that leads to where the pieces are chosen. It keeps no
 * state: the count comes from the caller, and above 0 it switches the colours and the style and
 * adds the amount.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { choiceStyle, chosenStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface OpenCardProps {
  title: string;
  /** How many are chosen. */
  count: number;
  onPress: () => void;
  testID?: string;
}

/** Something whose pieces are chosen elsewhere: on a screen or in a panel of their own. */
export function OpenCard({ title, count, onPress, testID }: OpenCardProps) {
  const { t } = useTranslations();
  // A count of 0 shows no amount at all, rather than a zero.
  const isAny = count > 0;
  const ink = isAny ? THEME.PRIMARY_COLOR : THEME.COLOR.black;
  return (
    <Touchable onPress={onPress} testID={testID} style={[styles.card, isAny && styles.any]}>
      <CText bold flex size={THEME.FONT_SIZE.medium2} color={ink}>
        {title}
      </CText>
      {isAny ? (
        <CText bold size={THEME.FONT_SIZE.medium2} color={ink}>
          {t('DRY_CLEAN_AMOUNT', { t: count })}
        </CText>
      ) : null}
      <Icon bold name="iconArrowRight" size={16} color={THEME.COLOR.black3} />
    </Touchable>
  );
}

/**
 * `any` is laid over `card`, so its padding of 7 and 14 replaces the 8 and 15; it must also stay
 * behind `chosenStyle` to win over it.
 */
const styles = StyleSheet.create({
  card: {
    ...choiceStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 15,
  },
  any: { ...chosenStyle, paddingVertical: 7, paddingHorizontal: 14 },
});
