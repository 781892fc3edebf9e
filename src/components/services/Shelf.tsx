import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

// Half as many where their names need the room.
const IN_A_ROW = isTextLarge() ? 2 : 4;
const OBJECT_HEIGHT = 56;
const BOARD_HEIGHT = 6;

export interface ShelfThing {
  key: string;
  label: string;
  /** A second, quieter line. */
  subLabel?: string;
  /** What there is of it. */
  amount?: string;
  /** Stands on the board, 56 points high at most. */
  object: ReactNode;
  /** At the upper right corner. */
  badges?: ReactNode;
  /** Without it only its badge can be pressed. */
  onPress?: () => void;
  /** What a press does, where it is not to open it. */
  hint?: string;
  testID?: string;
}

const rowsOf = <Thing,>(things: readonly Thing[]): Thing[][] =>
  Array.from({ length: Math.ceil(things.length / IN_A_ROW) }, (_row, index) =>
    things.slice(index * IN_A_ROW, (index + 1) * IN_A_ROW),
  );

/** What the objects of a row stand on, from the first to the last. */
export const Board = () => <BlockView style={styles.board} />;

interface ShelfProps {
  things: readonly ShelfThing[];
  /** Between a name and the edge of its tile. */
  room?: number;
  /** Fewer than four share the whole board. */
  isSpread?: boolean;
}

/** Things to choose from, four on a board. */
export function Shelf({ things, room = 2, isSpread = false }: ShelfProps) {
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      {rowsOf(things).map((row) => (
        <BlockView key={row[0]?.key} row>
          <Board />
          {row.map((thing) => (
            <Place {...thing} room={room} key={thing.key} />
          ))}
          {/* An unfinished row keeps the width of its tiles. */}
          {!isSpread && row.length < IN_A_ROW && <BlockView style={{ flex: IN_A_ROW - row.length }} />}
        </BlockView>
      ))}
    </BlockView>
  );
}

/** On the board, with room below it for the label. */
export const Standing = ({ children }: { children: ReactNode }) => (
  <BlockView style={styles.object}>{children}</BlockView>
);

function Place({
  label,
  subLabel,
  amount,
  object,
  badges,
  onPress,
  hint,
  room,
  testID,
}: Omit<ShelfThing, 'key'> & Pick<ShelfProps, 'room'>) {
  const { locale } = useTranslations();
  const words = {
    center: true,
    size: 12,
    lineHeight: locale === 'th' ? 18 : 16,
    alignSelf: 'stretch',
    style: { marginHorizontal: room },
  } as const;
  const content = (
    <>
      <Standing>{object}</Standing>
      {badges ? <BlockView style={styles.badges}>{badges}</BlockView> : null}
      <CText {...words} numberOfLines={4}>
        {/* One reads on to the next line. */}
        {subLabel || amount ? `${label} ` : label}
      </CText>
      {subLabel ? (
        <CText {...words} numberOfLines={2} color={THEME.PRIMARY_COLOR}>
          {amount ? `${subLabel} ` : subLabel}
        </CText>
      ) : null}
      {amount ? (
        <CText {...words} bold numberOfLines={1} adjustsFontSizeToFit>
          {amount}
        </CText>
      ) : null}
    </>
  );
  if (!onPress) return <BlockView style={styles.place}>{content}</BlockView>;
  return (
    <Touchable
      onPress={onPress}
      testID={testID}
      aria-label={hint ?? [label, subLabel, amount].filter(Boolean).join(' ')}
      style={styles.place}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  board: {
    position: 'absolute',
    top: OBJECT_HEIGHT,
    left: 0,
    right: 0,
    height: BOARD_HEIGHT,
    borderRadius: BOARD_HEIGHT / 2,
    backgroundColor: THEME.COLOR.lightOrange6,
  },
  place: { flex: 1, alignItems: 'center' },
  object: { height: OBJECT_HEIGHT, justifyContent: 'flex-end', marginBottom: BOARD_HEIGHT + THEME.MARGIN.small2 },
  badges: { position: 'absolute', top: 0, right: 4, alignItems: 'flex-end' },
});
