/*
 * Shows kinds as a row of picture tiles that act as a radio group. The caller holds the chosen
 * name; a tap hands back the whole kind, and the next render marks the tile whose name matches.
 * The component is generic so that the callbacks for picture, count and test id receive the
 * caller's own type. Counts are separate from the choice: a tile can carry a badge without being
 * the chosen one.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { type PictureName, pictures } from '@/lib/built/pictures';
import { textScale } from '@/lib/device/device';
import type { LocalizedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Badge } from '../choices/Badge';
import { Image } from '../images/NetImage';
import { Needed } from '../inputs/needs';
import { BlockView } from '../layout/BlockView';
import { choiceStyle, chosenStyle } from '../layout/boxes';
import { CText } from '../text/CText';

/**
 * The least that a kind must have. Names have to be unique in the list, since a name is the tile's
 * key and decides which tile is marked.
 */
interface Kind {
  name: string;
  text: LocalizedText;
}

interface KindTilesProps<Offered extends Kind> {
  /** The question that they answer. */
  label: string;
  kinds: readonly Offered[];
  /** Its name, or its address where it comes from the server. */
  pictureOf: (kind: Offered) => string;
  /**
   * A name that no kind has counts as no choice, so the text that one is required is passed on.
   */
  chosen?: string;
  /**
   * Called for a tap on the chosen tile, too; no tap takes the choice back.
   */
  onChoose: (kind: Offered) => void;
  /** How many of a kind are chosen, where there can be several. */
  countOf?: (kind: Offered) => number;
  testID: (kind: Offered) => string;
}

/**
 * Built-in names are looked up first, and whatever isn't among them is taken as an address. A
 * misspelt name therefore ends up as a uri and raises no error.
 */
const sourceOf = (picture: string) =>
  picture in pictures ? pictures[picture as PictureName].source : { uri: picture };

/** Kinds of one thing as pictures, each on its board. They share the width, and come with a swipe where there are many. */
export function KindTiles<Offered extends Kind>({
  label,
  kinds,
  pictureOf,
  chosen,
  onChoose,
  countOf = () => 0,
  testID,
}: KindTilesProps<Offered>) {
  const { t, locale } = useTranslations();
  return (
    <Needed text={!kinds.some(({ name }) => name === chosen) && t('CHOICE_IS_REQUIRED')}>
      <ScrollView
        horizontal
        role="radiogroup"
        aria-label={label}
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.tiles}
      >
        {kinds.map((kind) => {
          const isChosen = kind.name === chosen;
          // The picture is hidden from screen readers, because the text below it already names the
          // kind. A count of 0, which is also the default, draws no badge.
          return (
            <Touchable
              key={kind.name}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(kind)}
              testID={testID(kind)}
              style={[styles.tile, isChosen && styles.chosen]}
            >
              <BlockView style={styles.window}>
                <BlockView style={styles.arch} />
                <Image
                  source={sourceOf(pictureOf(kind))}
                  contentFit="scale-down"
                  contentPosition="bottom"
                  style={styles.picture}
                  alt=""
                  aria-hidden
                />
              </BlockView>
              <BlockView style={styles.board} />
              <CText bold center color={isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black}>
                {getTextWithLocale(kind.text, locale)}
              </CText>
              {countOf(kind) > 0 ? <Badge value={countOf(kind)} badgeStyle={styles.count} /> : null}
            </Touchable>
          );
        })}
      </ScrollView>
    </Needed>
  );
}

/**
 * The row reaches out by this much on both sides and its content is padded by the same. So the
 * tiles start in line with what surrounds the row, yet scroll on to its outer edge.
 */
const EDGE = THEME.MARGIN.medium2;
/** For the counts, which stand out over the frames. */
const ROOM = 8;

/**
 * ROOM does the same at the top: a scroll view clips its content, so the padding makes space for
 * badges at −8, and the negative margin takes that space back. A chosen tile has 1 less padding
 * above and below, so its height stays the same only while the frame in chosenStyle is 1 wider
 * than the one in choiceStyle. The arch's radius of 32 is half its width, which makes its top a
 * half circle; the picture, 88 wide in a window of 64, may stand out by 12 on either side.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: -ROOM, marginHorizontal: -EDGE },
  tiles: { flexGrow: 1, gap: 8, paddingTop: ROOM, paddingHorizontal: EDGE },
  tile: {
    ...choiceStyle,
    flexGrow: 1,
    alignItems: 'center',
    width: 104 * textScale(),
    paddingTop: 16,
    paddingBottom: 8,
  },
  chosen: { ...chosenStyle, paddingTop: 15, paddingBottom: 7 },
  window: { alignItems: 'center', justifyContent: 'flex-end', width: 64, height: 56 },
  arch: {
    position: 'absolute',
    width: 64,
    height: 56,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: THEME.COLOR.lightOrange5,
  },
  picture: { width: 88, height: 52 },
  board: { width: 88, height: 5, marginBottom: 6, borderRadius: 3, backgroundColor: THEME.COLOR.lightOrange6 },
  count: { position: 'absolute', top: -ROOM, right: -ROOM / 2, backgroundColor: THEME.PRIMARY_COLOR },
});
