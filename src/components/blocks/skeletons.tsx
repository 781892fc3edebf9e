import { StyleSheet, type ViewStyle } from 'react-native';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { Shimmer, type ShimmerProps } from './Shimmer';

/** The shapes of a list that is loading: a block above, then rows with a picture, lines of text and a mark. */
interface SkeletonShape {
  above?: readonly ShimmerProps[];
  rows: number;
  picture: ShimmerProps;
  lines: readonly ShimmerProps[];
  /**
   * Spreads the lines over the height of the row, beside the picture.
   */
  spread: ViewStyle['justifyContent'];
  mark?: ShimmerProps;
}

/**
 * Sizes follow the window as it was when the module loaded. A window 390 wide gives a `ROOM` of
 * 360, a `FACE` of 60 and a `CARD` of 144, half as high.
 */
const ROOM = DeviceHelper.WINDOW.WIDTH - 30;
const FACE = Math.round(ROOM / 6);
const CARD = Math.round(ROOM / 2.5);

const bar = (width: `${number}%`, height: number, style?: ViewStyle): ShimmerProps => ({ width, height, style });
/**
 * A radius of half the side makes the square round: a side of 56 gets 28. `bar` sets none and
 * keeps the default of `Shimmer`.
 */
const circle = (side: number, style?: ViewStyle): ShimmerProps => ({
  width: side,
  height: side,
  radius: side / 2,
  style,
});

/**
 * The keys are the names that `shape` accepts, so a new outline needs no more than a row here.
 */
const SHAPES = {
  friends: {
    above: [
      bar('65%', 20, { marginBottom: 15 }),
      bar('95%', 15, { marginVertical: 3 }),
      bar('95%', 15, { marginVertical: 3 }),
    ],
    rows: 3,
    picture: circle(FACE),
    lines: [bar('85%', 20), bar('65%', 15)],
    spread: 'space-evenly',
    mark: circle(FACE / 2, { marginTop: 15 }),
  },
  taskers: {
    rows: 5,
    picture: circle(56),
    lines: [bar('60%', 18), bar('20%', 14)],
    spread: 'space-evenly',
    mark: circle(20),
  },
  rewards: {
    rows: 7,
    picture: { width: CARD, height: CARD / 2, radius: THEME.BORDER_RADIUS },
    lines: [bar('100%', 20), bar('65%', 20), bar('40%', 20)],
    spread: 'space-between',
  },
  // A task card: tile, name and state.
  cards: {
    rows: 4,
    picture: { width: 48, height: 48, radius: THEME.BORDER_RADIUS_MS },
    lines: [bar('60%', 16), bar('40%', 12)],
    spread: 'space-evenly',
  },
} satisfies Record<string, SkeletonShape>;

export interface SkeletonProps {
  shape: keyof typeof SHAPES;
  /**
   * Wins over the count of the shape; 0 is taken at its word and draws no rows.
   */
  rows?: number;
  /** While the screen itself is still moving in. */
  isStill?: boolean;
}

export function Skeleton({ shape: name, rows, isStill }: SkeletonProps) {
  const { t } = useTranslations();
  // Typed as `SkeletonShape` because not each row has `above` or `mark`.
  const shape: SkeletonShape = SHAPES[name];
  return (
    <BlockView role="progressbar" aria-label={t('LOADING')} aria-busy>
      {shape.above?.map((line, index) => (
        <Shimmer key={index} isStill={isStill} {...line} />
      ))}
      {Array.from({ length: rows ?? shape.rows }, (_row, index) => (
        <BlockView key={index} row padding={{ vertical: 15 }}>
          <Shimmer isStill={isStill} {...shape.picture} />
          <BlockView flex justify={shape.spread} style={styles.lines}>
            {shape.lines.map((line, position) => (
              <Shimmer key={position} isStill={isStill} {...line} />
            ))}
          </BlockView>
          {shape.mark ? <Shimmer isStill={isStill} {...shape.mark} /> : null}
        </BlockView>
      ))}
    </BlockView>
  );
}

/**
 * Draws the three rows that its shape sets, with the light moving unless the device or a test
 * holds it still.
 */
export const SkeletonListFriend = () => <Skeleton shape="friends" />;
export const SkeletonListReward = () => <Skeleton shape="rewards" />;

const styles = StyleSheet.create({ lines: { marginLeft: 15 } });
