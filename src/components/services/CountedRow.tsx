import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Counter, type CounterProps } from '../choices/Counter';
import { BlockView, MOST_OF_ROW } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

interface CountedRowProps extends Omit<CounterProps, 'isWide'> {
  /** What it is or costs; without it the row is a plain question. */
  note?: string;
  /** Sets it apart from the row above. */
  hasLine?: boolean;
}

/** One kind of thing, and how many of it. */
export const CountedRow = ({ note, hasLine, ...counter }: CountedRowProps) => (
  <BlockView
    row
    horizontal
    jBetween
    gap={12}
    style={[styles.row, Boolean(note) && styles.tall, hasLine && styles.line]}
  >
    <BlockView flex style={MOST_OF_ROW}>
      <CText bold={Boolean(note)}>{counter.name}</CText>
      <Detail>{note}</Detail>
    </BlockView>
    <Counter {...counter} />
  </BlockView>
);

const styles = StyleSheet.create({
  row: { minHeight: 44 },
  // What follows brings the distance, and so does the edge of a card.
  tall: { minHeight: 68, marginBottom: isTextLarge() ? 0 : -12 },
  line: { marginTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
