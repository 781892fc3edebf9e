/*
 * Checks pieceAt against the drawn outlines: for five places in each square, just one outline may
 * enclose the place, and it must be that of the piece pieceAt names.
 */
import { BOARD, CELL, COUNT, outlineOf, pieceAt, placeOf } from './pieces';

type Point = readonly [x: number, y: number];

/** The corners and control points of an outline: enough to tell what it encloses, away from its edges. */
function isInside(index: number, [x, y]: Point): boolean {
  const points = [...outlineOf(index).matchAll(/([\d.]+) ([\d.]+)/g)].map(
    ([, a, b]) => [Number(a), Number(b)] as Point,
  );
  // Keeps the edges that a ray from the point to the right would cross. An odd number of crossings
  // means the point lies inside.
  const crossings = points.filter(([ax, ay], place) => {
    const [bx, by] = points[(place + 1) % points.length]!;
    return ay > y !== by > y && x < ax + ((y - ay) / (by - ay)) * (bx - ax);
  });
  return crossings.length % 2 === 1;
}

const PIECES = Array.from({ length: COUNT }, (_, index) => index);
const HALF = 0.5;
/**
 * A tab's middle lies this far from the edge, the same depth pieceAt uses.
 */
const TAB = 0.16;
const PLACES: readonly Point[] = [
  [HALF, HALF],
  [HALF, TAB],
  [HALF, 1 - TAB],
  [TAB, HALF],
  [1 - TAB, HALF],
];

test('a tap belongs to the piece that lies there, also on a tab that reaches into the next square', () => {
  const tabs = PIECES.flatMap((index) => {
    const [column, row] = placeOf(index);
    return PLACES.filter(([x, y]) => {
      const place = [(column + x) * CELL, (row + y) * CELL] as const;
      expect(PIECES.filter((piece) => isInside(piece, place))).toEqual([pieceAt(index, x, y)]);
      return pieceAt(index, x, y) !== index;
    });
  });
  // One on each of the twelve inner edges.
  expect(tabs).toHaveLength(12);
  expect(3 * CELL).toBeCloseTo(BOARD);
});
