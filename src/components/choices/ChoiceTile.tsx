/*
 * Draws two kinds of tiles: an answer that excludes the others, and an extra that is ticked on its
 * own. Both take `isChosen` from the owner and keep no state. They share `Line` for small text,
 * and the `frame` and `chosen` styles, which `ChoiceTile` puts on the whole tile and `ExtraTile`
 * on its picture alone. The `lines` of an answer must differ from each other, as each is its own
 * key.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { keepUnits } from '@/lib/tools/textHelpers';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import type { AppImageSource } from '../images/CachedImage';
import { IconImage } from '../images/FastImage';
import { BlockView } from '../layout/BlockView';
import { choiceStyle, chosenStyle } from '../layout/boxes';
import { CText, type CTextProps } from '../text/CText';

interface TileProps {
  title: string;
  isChosen?: boolean;
  disabled?: boolean;
  /**
   * Reaches `Touchable` through the spread, like `disabled` and `testID`.
   */
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Closer lines than elsewhere; Thai needs the room for its marks. */
function Line(props: CTextProps) {
  // Size and line height below are defaults: the props are spread after them and win.
  const { locale } = useTranslations();
  return <CText center size={THEME.FONT_SIZE.small} lineHeight={locale === 'th' ? 18 : 16} {...props} />;
}

/** One of a few answers to a screen's question; they share the width of their row. */
export const ChoiceTile = ({
  title,
  lines = [],
  isChosen = false,
  style,
  ...props
}: TileProps & { lines?: readonly string[] }) => (
  <Touchable
    role="radio"
    aria-checked={isChosen}
    {...props}
    style={[styles.frame, styles.answer, isChosen && styles.chosen, style]}
  >
    <CText
      bold
      center
      size={THEME.FONT_SIZE.large}
      color={isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
      margin={{ horizontal: THEME.MARGIN.tiny2, bottom: lines.length > 0 ? THEME.MARGIN.tiny2 : 0 }}
    >
      {keepUnits(title)}
    </CText>
    {lines.map((line) => (
      <Line key={line} color={THEME.COLOR.black3}>
        {keepUnits(line)}
      </Line>
    ))}
  </Touchable>
);

/** Something extra to tick, with its name and what it adds below. */
export const ExtraTile = ({
  title,
  icon,
  hasOwnColors = false,
  adds,
  isChosen = false,
  style,
  ...props
}: TileProps & { icon: AppImageSource; hasOwnColors?: boolean; adds?: string }) => {
  // Left undefined when not chosen, because the parts then differ: the title falls back to
  // `black`, the icon and `adds` to `black3`.
  const ink = isChosen ? THEME.PRIMARY_COLOR : undefined;
  // An icon with `hasOwnColors` gets no tint and is drawn at 40 instead of 32, so being chosen
  // shows in its frame and the texts only.
  return (
    <Touchable role="checkbox" aria-checked={isChosen} {...props} style={[styles.extra, style]}>
      <BlockView center style={[styles.frame, styles.picture, isChosen && styles.chosen]}>
        <IconImage
          source={icon}
          size={hasOwnColors ? 40 : 32}
          color={hasOwnColors ? undefined : (ink ?? THEME.COLOR.black3)}
        />
      </BlockView>
      <Line bold color={ink ?? THEME.COLOR.black}>
        {title}
      </Line>
      {adds ? (
        <Line bold={isChosen} color={ink ?? THEME.COLOR.black3}>
          {adds}
        </Line>
      ) : null}
    </Touchable>
  );
};

/**
 * `chosen` has to follow `answer` in a style list: its paddings of 7 and 3 replace the 8 and 4
 * there. `extra` stretches with its row, while `picture` stays 64 wide.
 */
const styles = StyleSheet.create({
  frame: { ...choiceStyle },
  chosen: { ...chosenStyle, paddingVertical: 7, paddingHorizontal: 3 },
  answer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 92,
    paddingVertical: 8,
    paddingHorizontal: 4,
  },
  extra: { flex: 1, alignItems: 'center' },
  picture: { width: 64, height: 64, marginBottom: 8 },
});
