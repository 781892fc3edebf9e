/*
 * Shows kinds of clothes as a row of tabs that scrolls sideways, and below it the items of the
 * open kind. Which tab is open is kept here, while the chosen pieces and the drawing of an item
 * come from the owner. The badges are counted anew from those pieces on each render. The measured
 * widths decide whether an arrow is needed, and the scroll position decides which way it points.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Appear } from '@/components/booking/Appear';
import { Touchable } from '@/components/buttons/Touchable';
import { Badge } from '@/components/choices/Badge';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { count } from '@/components/services/counted';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { textScale } from '@/lib/device/device';
import type { LaundryBlock, LaundryItem } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { LaundryPiece } from './slice';

/**
 * Keyed by the `type` of a kind. Any type that isn't listed gets 'laundryOther'.
 */
const PICTURES: Record<string, PictureName> = {
  dryClean_1: 'laundrySuit',
  dryClean_2: 'laundryShirt',
  dryClean_3: 'laundryTrousers',
  dryClean_4: 'laundryDress',
  dryClean_5: 'laundryBlanket',
};

interface GarmentTabsProps {
  kinds: NonNullable<LaundryBlock['data']>;
  /**
   * Pieces of all kinds together; each tab picks out its own by type.
   */
  chosen: readonly LaundryPiece[];
  /**
   * Passed directly to `map`, so it must set a key on what it returns.
   */
  drawItem: (item: LaundryItem, index: number) => ReactNode;
}

/** Kinds of clothes as pictures; the one that is open shows what there is of it. */
export function GarmentTabs({ kinds, chosen, drawItem }: GarmentTabsProps) {
  const { t, locale } = useTranslations();
  const row = useRef<React.ComponentRef<typeof ScrollView>>(null);
  // The two widths arrive from separate events in no fixed order, so each handler updates its own
  // and keeps the other. Both start at 0, which hides the arrow until the content is measured as
  // wider than the row.
  const [widths, setWidths] = useState({ row: 0, content: 0 });
  const [isAtEnd, setAtEnd] = useState(false);
  // A chosen piece belongs to a kind if one of the kind's items has the same type.
  const countOf = ({ data }: (typeof kinds)[number]) =>
    count(chosen.filter(({ type }) => data.some((item) => item.type === type)));
  // Opens the first kind that already has chosen pieces, since a count of 0 is falsy to `find`. If
  // there is none, all tabs start closed. The function runs on the first render only, so later
  // choices don't switch the tab.
  const [openType, open] = useState(() => kinds.find(countOf)?.type);
  // Looked up by type on each render, so it also holds when `kinds` arrives as a new array.
  const shown = kinds.find(({ type }) => type === openType);

  // Jumps to the far end, or back to the start from there. The state isn't set here; the scroll
  // events that follow turn the arrow.
  const turn = () => {
    if (isAtEnd) row.current?.scrollTo({ x: 0 });
    else row.current?.scrollToEnd();
  };
  // The end counts as reached past half of the scrollable distance: content of 600 in a row of 360
  // leaves 240, so from an offset above 120 the arrow moves to the left and is mirrored. The key
  // on `Appear` mounts it anew for each kind, so its appearance starts over when another tab
  // opens.
  return (
    <>
      <BlockView>
        <ScrollView
          ref={row}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={100}
          onLayout={({ nativeEvent: { layout } }) => setWidths((known) => ({ ...known, row: layout.width }))}
          onContentSizeChange={(content) => setWidths((known) => ({ ...known, content }))}
          onScroll={({ nativeEvent: { contentOffset } }) =>
            setAtEnd(contentOffset.x > (widths.content - widths.row) / 2)
          }
          style={styles.row}
          contentContainerStyle={styles.tabs}
        >
          {kinds.map((kind) => {
            // Comparing objects works because `shown` was found in this same array. Pressing the
            // open tab closes it.
            const isOpen = kind === shown;
            return (
              <Touchable
                key={kind.type}
                role="tab"
                aria-selected={isOpen}
                onPress={() => open(isOpen ? undefined : kind.type)}
                testID={kind.text.vi}
                style={styles.tab}
              >
                <Picture
                  name={PICTURES[kind.type] ?? 'laundryOther'}
                  width={SIDE}
                  style={[styles.picture, isOpen && styles.open]}
                />
                <CText
                  center
                  bold={isOpen}
                  size={THEME.FONT_SIZE.small}
                  color={isOpen ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
                >
                  {getTextWithLocale(kind.text, locale)}
                </CText>
                {countOf(kind) > 0 ? <Badge value={countOf(kind)} badgeStyle={styles.badge} /> : null}
              </Touchable>
            );
          })}
        </ScrollView>
        {widths.content > widths.row ? (
          <Touchable
            aria-label={t('SEE_MORE')}
            hitSlop={6}
            onPress={turn}
            style={[styles.arrow, isAtEnd ? { left: 0, transform: [{ scaleX: -1 }] } : { right: 0 }]}
          >
            <Icon bold name="iconArrowRight" size={14} color={THEME.COLOR.black3} />
          </Touchable>
        ) : null}
      </BlockView>
      {shown ? (
        <Appear key={shown.type} duration={300}>
          {shown.data.map(drawItem)}
        </Appear>
      ) : null}
    </>
  );
}

/**
 * Width of a picture. The arrow, 32 high, takes its top from it: (64 - 32) / 2 = 16.
 */
const SIDE = 64;
/**
 * How far a badge sticks out of its tab. The row has the same padding on top, since the scroll
 * view would otherwise cut the badge off.
 */
const ROOM = 8;

/**
 * The negative margin of the row and the padding of its content, both 14, cancel out: the first
 * tab lines up with the page, yet tabs can scroll beyond that edge. The tab width is computed
 * once, when the module loads, from the text scale at that moment.
 */
const styles = StyleSheet.create({
  // The counts stand out over the pictures.
  row: { marginHorizontal: -14, marginBottom: 8 },
  tabs: { gap: 8, paddingTop: ROOM, paddingHorizontal: 14 },
  tab: { alignItems: 'center', width: SIDE * textScale(), gap: 4 },
  picture: { borderWidth: 2, borderColor: 'transparent', borderRadius: 15 },
  open: { borderColor: THEME.PRIMARY_COLOR },
  badge: { position: 'absolute', top: -ROOM, right: -ROOM, backgroundColor: THEME.PRIMARY_COLOR },
  arrow: {
    position: 'absolute',
    top: (SIDE - 32) / 2,
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 16,
    backgroundColor: THEME.COLOR.white,
  },
});
