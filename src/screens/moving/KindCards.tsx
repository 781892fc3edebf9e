/*
 * Draws a group of radio cards, one for a kind, from which a single kind is picked. It keeps no
 * choice of its own: the parent passes in the chosen name, a press hands the whole kind back
 * through onChoose, and the look changes once the parent passes another name. Names do the
 * matching throughout, as list key, test id and mark of the chosen card, so two kinds must not
 * share one.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { choiceStyle, chosenStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import type { NamedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

interface KindCardsProps<Kind extends NamedText> {
  /** The question that they answer. */
  label: string;
  kinds: readonly Kind[];
  /**
   * The name of the chosen kind, not the kind itself. Left out while nothing is chosen yet.
   */
  chosen?: string;
  onChoose: (kind: Kind) => void;
}

/** A house or a flat. */
export function KindCards<Kind extends NamedText>({ label, kinds, chosen, onChoose }: KindCardsProps<Kind>) {
  const { locale } = useTranslations();
  return (
    <Grid columns={kinds.length} gap={THEME.MARGIN.medium2} role="radiogroup" aria-label={label}>
      {kinds.map((kind) => {
        // Names are compared, not objects, so a kind that was loaded anew still counts as chosen.
        const isChosen = kind.name === chosen;
        return (
          <Touchable
            key={kind.name}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(kind)}
            testID={`movingKind_${kind.name}`}
            style={[styles.card, isChosen && styles.chosen]}
          >
            <BlockView style={styles.window}>
              <BlockView style={styles.arch} />
              <Picture name={kind.name === 'HOME' ? 'imgHouseMoving' : 'imgServicedApartment'} height={64} />
            </BlockView>
            <BlockView style={styles.board} />
            <CText
              bold
              center
              size={THEME.FONT_SIZE.medium2}
              color={isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
            >
              {getTextWithLocale(kind.text, locale)}
            </CText>
          </Touchable>
        );
      })}
    </Grid>
  );
}

/**
 * The chosen card has one unit less padding on all sides (15 for 16, 7 for 8, 11 for 12), so its
 * content stays in place when the border of chosenStyle is one unit thicker. The arch is 82 wide
 * with two top corners of 41, which makes a half circle; it is placed absolutely and drawn before
 * the picture, so it lies behind it.
 */
const styles = StyleSheet.create({
  card: {
    ...choiceStyle,
    flex: 1,
    alignItems: 'center',
    paddingTop: 16,
    paddingHorizontal: 8,
    paddingBottom: 12,
    backgroundColor: THEME.COLOR.grey3,
  },
  chosen: { ...chosenStyle, paddingTop: 15, paddingHorizontal: 7, paddingBottom: 11 },
  window: { alignItems: 'center', justifyContent: 'flex-end', width: 82, height: 72 },
  arch: {
    position: 'absolute',
    width: 82,
    height: 72,
    borderTopLeftRadius: 41,
    borderTopRightRadius: 41,
    backgroundColor: THEME.COLOR.lightOrange5,
  },
  board: {
    width: 128,
    maxWidth: '100%',
    height: 5,
    marginBottom: 8,
    borderRadius: 3,
    backgroundColor: THEME.COLOR.lightOrange6,
  },
});
