// The nine pieces: squares of a grid, held together by a tab on each inner edge.

export const COUNT = 9;
const ROW = 3;
/** Of the whole board, and of one piece without its tabs. */
export const BOARD = 338;
export const CELL = BOARD / ROW;

/** One edge with its tab, as parts of its length: how far along, how far over. */
const EDGE = [
  [
    [0.2, 0.03],
    [0.44, -0.05],
    [0.4, 0.06],
  ],
  [
    [0.37, 0.13],
    [0.33, 0.14],
    [0.35, 0.2],
  ],
  [
    [0.38, 0.28],
    [0.62, 0.28],
    [0.65, 0.2],
  ],
  [
    [0.67, 0.14],
    [0.63, 0.13],
    [0.6, 0.06],
  ],
  [
    [0.56, -0.05],
    [0.8, 0.03],
    [1, 0],
  ],
] as const;
/** Where the middle of a tab lies, and how far it reaches from there. */
const KNOB = { over: 0.16, radius: 0.15 };

interface Side {
  /** Where it begins when one goes round the piece, and which way it leads. */
  from: readonly [x: number, y: number];
  along: readonly [x: number, y: number];
  /** To the piece behind it. */
  out: readonly [x: number, y: number];
}
const SIDES: readonly Side[] = [
  { from: [0, 0], along: [1, 0], out: [0, -1] },
  { from: [1, 0], along: [0, 1], out: [1, 0] },
  { from: [1, 1], along: [-1, 0], out: [0, 1] },
  { from: [0, 1], along: [0, -1], out: [-1, 0] },
];

export const placeOf = (index: number) => [index % ROW, Math.floor(index / ROW)] as const;

/** 1 where the piece's own tab goes over that side, -1 where the next one's comes in, 0 at the board's edge. */
function tabAt(index: number, { out: [dx, dy] }: Side): number {
  const [column, row] = placeOf(index);
  const isInside = [column + dx, row + dy].every((place) => place >= 0 && place < ROW);
  if (!isInside) return 0;
  // Every second piece has its tabs above and below, the others at their sides.
  return (column + row) % 2 === (dx === 0 ? 0 : 1) ? 1 : -1;
}

/** The outline, on the board's own measures. */
export function outlineOf(index: number): string {
  const [column, row] = placeOf(index);
  const points = SIDES.map((side) => {
    const [x, y] = [column + side.from[0], row + side.from[1]];
    const over = tabAt(index, side);
    const at = ([far, high]: readonly [number, number]) =>
      [0, 1]
        .map((axis) => (axis ? y : x) + (side.along[axis] ?? 0) * far + (side.out[axis] ?? 0) * high * over)
        .map((part) => (part * CELL).toFixed(2))
        .join(' ');
    return over ? EDGE.map((curve) => `C${curve.map(at).join(' ')}`).join('') : `L${at([1, 0])}`;
  });
  return `M${column * CELL} ${row * CELL}${points.join('')}Z`;
}

/** Which piece covers this place of a square: its own, or one whose tab reaches into it. */
export function pieceAt(index: number, x: number, y: number): number {
  const side = SIDES.find((one) => {
    const middle = [0, 1].map((axis) => 0.5 + (one.out[axis] ?? 0) * (0.5 - KNOB.over)) as [number, number];
    return tabAt(index, one) < 0 && Math.hypot(x - middle[0], y - middle[1]) < KNOB.radius;
  });
  return side ? index + side.out[0] + ROW * side.out[1] : index;
}
