/*
 * Frames a shelf of things in a card, with a heading row and a note above it where they are given.
 * The parts are independent except for the action, which lives in the heading row and is left out
 * with it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { cardStyle } from '../layout/boxes';
import { CText } from '../text/CText';
import { Shelf, type ShelfThing } from './Shelf';

interface CupboardProps {
  /**
   * Without a title the shelf is also told to spread its things.
   */
  title?: string;
  /** At the right of the title. */
  action?: ReactNode;
  /** Over the first board. */
  note?: ReactNode;
  /**
   * An empty list leaves out the boards but not the card, which may still hold its note.
   */
  things: readonly ShelfThing[];
}

/** A card whose boards run from side to side. */
export const Cupboard = ({ title, action, note, things }: CupboardProps) => (
  <BlockView style={styles.card}>
    {title ? (
      <BlockView row horizontal jBetween style={styles.heading}>
        <CText bold flex role="heading" aria-level={2} size={THEME.FONT_SIZE.large}>
          {title}
        </CText>
        {action}
      </BlockView>
    ) : null}
    <BlockView gap={THEME.MARGIN.medium2} style={styles.inside}>
      {note}
      {things.length > 0 ? (
        <BlockView style={styles.boards}>
          <Shelf room={4} isSpread={!title} things={things} />
        </BlockView>
      ) : null}
    </BlockView>
  </BlockView>
);

/**
 * The card's hidden overflow is what cuts the boards: their margin of −3 on either side makes them
 * 6 wider than the space inside.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, overflow: 'hidden' },
  heading: {
    minHeight: 55,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  inside: { paddingTop: THEME.MARGIN.medium2, paddingBottom: 14 },
  // Their round ends lie behind the frame.
  boards: { marginHorizontal: -3 },
});
