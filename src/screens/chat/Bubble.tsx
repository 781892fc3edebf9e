/*
 * Draws the frame around what one side of a chat says, and the hour beneath it. The line tells
 * whose side it is and whether it ends a run, and from this follow the place, the colour, the
 * pointed corner and whether the hour is shown. The content comes in as children, and a caller can
 * put a foot of its own in the hour's place.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TimeGiftChat } from '@/components/blocks/TimeGiftChat';
import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';
import type { Line } from './lines';

/**
 * The bubble has padding of its own, so that of the hour is taken away on both sides.
 */
const NO_PADDING = {
  left: { paddingHorizontal: 0, paddingBottom: 0 },
  right: { paddingHorizontal: 0, paddingBottom: 0 },
};

/** When it was written. */
export const Hour = ({ message: { createdAt }, isMine }: Pick<Line, 'message' | 'isMine'>) =>
  createdAt ? (
    <TimeGiftChat currentMessage={{ createdAt }} position={isMine ? 'right' : 'left'} containerStyle={NO_PADDING} />
  ) : null;

interface BubbleProps {
  line: Line;
  children: ReactNode;
  /** In place of the hour. */
  foot?: ReactNode;
  /**
   * Applied last, so it wins over the bubble's own styles.
   */
  style?: StyleProp<ViewStyle>;
}

/** What one side says. The newest of a run points to who has written it, and carries the hour. */
export function Bubble({ line, children, foot, style }: BubbleProps) {
  // The hour gives way to any foot but undefined: passing null shows neither, even at the end of a
  // run.
  const { isMine, isLastOfRun } = line;
  return (
    <BlockView
      style={[
        styles.bubble,
        isMine ? styles.mine : styles.theirs,
        isLastOfRun && (isMine ? styles.myTail : styles.theirTail),
        style,
      ]}
    >
      {children}
      {foot === undefined && isLastOfRun ? (
        <BlockView style={styles.hour}>
          <Hour {...line} />
        </BlockView>
      ) : (
        foot
      )}
    </BlockView>
  );
}

/**
 * The tails come after `bubble` in the style list, so their radius of 5 replaces 20 at one lower
 * corner and leaves the other three round.
 */
const styles = StyleSheet.create({
  // A short text and its hour share a line.
  bubble: {
    maxWidth: '86%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    columnGap: 8,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 20,
  },
  hour: { marginLeft: 'auto' },
  mine: { alignSelf: 'flex-end', backgroundColor: THEME.COLOR.lightOrange },
  theirs: {
    alignSelf: 'flex-start',
    backgroundColor: THEME.COLOR.white,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
  },
  myTail: { borderBottomRightRadius: 5 },
  theirTail: { borderBottomLeftRadius: 5 },
});
