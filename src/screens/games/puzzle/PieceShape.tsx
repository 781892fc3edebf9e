import Svg, { Path } from 'react-native-svg';
import { CELL, outlineOf, placeOf } from './pieces';

/** Room for the tabs around a piece. */
const ROOM = 0.32 * CELL;
/** With its room, on the board's measures. */
export const PIECE = CELL + 2 * ROOM;

/** Where the drawing of a piece begins on the board. */
export const cornerOf = (index: number) => placeOf(index).map((place) => place * CELL - ROOM) as [number, number];

/** One piece, drawn in a square that has room for its tabs. */
export const PieceShape = ({ index, size, fill }: { index: number; size: number; fill: string }) => (
  <Svg width={size} height={size} viewBox={`${cornerOf(index).join(' ')} ${PIECE} ${PIECE}`}>
    <Path d={outlineOf(index)} fill={fill} stroke="#FFC195" strokeWidth={2} />
  </Svg>
);
