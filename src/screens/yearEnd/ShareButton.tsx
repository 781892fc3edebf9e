/*
 * Draws the large share button and works out how much room it needs at the bottom. `useGap` feeds
 * both the button's margin and `useShareFloor`, so the room that is kept free matches the place
 * where the button really stands.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * Used for the button, its background picture and the floor, so all three change together.
 */
const HEIGHT = 65;
/**
 * An inset of 0 also falls back to the margin, so the button never touches the edge.
 */
const useGap = () => useInsets().bottom || THEME.MARGIN.medium2;

/** From the board down. */
export const useShareFloor = (): number => THEME.MARGIN.small2 + HEIGHT + useGap();

interface ShareButtonProps {
  /** The customer has shared the year before. */
  isAgain?: boolean;
  onPress: () => Promise<void>;
}

/** On the floor of the last slide, beside the music. */
export function ShareButton({ isAgain, onPress }: ShareButtonProps) {
  const { t } = useTranslations();
  const marginBottom = useGap();
  const window = useWindowDimensions();
  // Leaves at least 64 on either side, enough for the music icon, which reaches 56 in from the
  // right. A window of 400 gives min(290, 272) = 272, one of 600 gives min(435, 472) = 435.
  const width = Math.min(0.725 * window.width, window.width - 2 * 64);
  return (
    <Touchable onPress={onPress} style={[styles.button, { width, marginBottom }]} testID="btnShareYear">
      <Picture name="bgButton" width={width} height={HEIGHT} fit="fill" style={StyleSheet.absoluteFill} />
      <View>
        <Icon name="share2" />
      </View>
      <CText bold size={16} color={THEME.COLOR.white} numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
        {t(isAgain ? 'SHARE_NOW' : 'YEAR_END_SUMMARY.SHARE_LOOK_BACK')}
      </CText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: THEME.MARGIN.medium2,
    gap: THEME.MARGIN.small2,
  },
  label: { flexShrink: 1 },
});
