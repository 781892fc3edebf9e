/** Path data as absolute segments, so that drawings can be measured, moved and written short. */
export type Segment = { op: 'M' | 'L' | 'C' | 'Q' | 'A' | 'Z'; v: number[] };
/**
 * Left, top and size in the units of the path. A path without any points gives infinite values, as
 * boundsOf starts from an inverted box.
 */
export type Box = { x: number; y: number; width: number; height: number };
type Point = [number, number];
/**
 * In SVG order a, b, c, d, e, f: x becomes a*x + c*y + e, and y becomes b*x + d*y + f.
 */
export type Matrix = [number, number, number, number, number, number];

const argumentCount: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, T: 2, A: 7, Z: 0 };

function numbers(text: string, isArc: boolean): number[] {
  // A sign or a second point starts a new number, so "1-2.5.5" reads as 1, -2.5 and .5. Text
  // without numbers gives an empty list.
  if (!isArc) return (text.match(/[-+]?(?:\d*\.\d+|\d+\.?)(?:e[-+]?\d+)?/gi) ?? []).map(Number);
  // The two flags of an arc may stand without a separator: "0 01-3 3".
  const result: number[] = [];
  let rest = text;
  while (true) {
    rest = rest.replace(/^[\s,]+/, '');
    if (rest === '') return result;
    // Position within the current group of seven. Places 3 and 4 take a single digit, so "3 3 0
    // 01-3 3" reads as 3, 3, 0, 0, 1, -3, 3.
    const place = result.length % 7;
    const match = (place === 3 || place === 4 ? /^[01]/ : /^[-+]?(?:\d*\.\d+|\d+\.?)(?:e[-+]?\d+)?/i).exec(rest);
    if (!match) throw new Error(`Not an arc: ${text}`);
    result.push(Number(match[0]));
    rest = rest.slice(match[0].length);
  }
}

export function parsePath(d: string): Segment[] {
  const result: Segment[] = [];
  let [x, y, startX, startY] = [0, 0, 0, 0];
  let control: Point | undefined;
  let last = '';
  // The letter e is left in the argument text, so an exponent such as 1e-3 isn't split off as a
  // command.
  for (const [, letter = '', text = ''] of d.matchAll(/([a-z])([^a-df-z]*)/gi)) {
    const upper = letter.toUpperCase();
    const relative = letter !== upper;
    const count = argumentCount[upper];
    if (count === undefined) throw new Error(`Unknown path command ${letter}`);
    const all = numbers(text, upper === 'A');
    // Runs once even without numbers: Z needs its turn, and a command lacking its arguments has to
    // reach the error below. Z must leave by break, since its step of 0 would never advance.
    for (let i = 0; i === 0 || i < all.length; i += count) {
      if (count === 0) {
        result.push({ op: 'Z', v: [] });
        [x, y] = [startX, startY];
        last = 'Z';
        break;
      }
      const v = all.slice(i, i + count);
      if (v.length < count) throw new Error(`Path ends early: ${d.slice(0, 60)}`);
      // Further pairs after a move are lines: "M1 2 3 4" becomes M 1 2 and L 3 4.
      let op = upper === 'M' && i > 0 ? 'L' : upper;
      if (relative) {
        // All points of a relative segment count from the pen where it begins, so x and y may
        // change only afterwards. Of an arc's seven values just the last two are a point; radii,
        // angle and flags stay.
        if (op === 'H') v[0]! += x;
        else if (op === 'V') v[0]! += y;
        else for (let k = op === 'A' ? 5 : 0; k < v.length; k++) v[k]! += (op === 'A' ? k - 5 : k) % 2 ? y : x;
      }
      if (op === 'H') v.push(y);
      if (op === 'V') v.unshift(x);
      // The missing first control point mirrors the previous one about the pen: pen 10,0 and
      // control 8,3 give 12,-3. Without a preceding cubic it is the pen itself. This must happen
      // before the pen moves to the end point.
      if (op === 'S') v.unshift(...(last === 'C' && control ? [2 * x - control[0], 2 * y - control[1]] : [x, y]));
      if (op === 'T') v.unshift(...(last === 'Q' && control ? [2 * x - control[0], 2 * y - control[1]] : [x, y]));
      op = { H: 'L', V: 'L', S: 'C', T: 'Q' }[op] ?? op;
      [x, y] = v.slice(-2) as Point;
      if (op === 'M') [startX, startY] = [x, y];
      control = op === 'C' || op === 'Q' ? (v.slice(-4, -2) as Point) : undefined;
      // Keeps the converted letter, so an S after an S still finds a C to mirror, and a T after a
      // T finds a Q.
      last = op;
      result.push({ op: op as Segment['op'], v });
    }
  }
  return result;
}

/** An arc as cubic curves, each of at most a quarter turn. */
function arcToCubics([x1, y1]: Point, v: number[]): number[][] {
  const [radiusX, radiusY, degrees, large, sweep, x2, y2] = v as [
    number,
    number,
    number,
    number,
    number,
    number,
    number,
  ];
  let [rx, ry] = [Math.abs(radiusX), Math.abs(radiusY)];
  // Without a radius or a distance there is no ellipse to solve, and the divisions below would
  // fail; a straight cubic takes its place.
  if (rx === 0 || ry === 0 || (x1 === x2 && y1 === y2)) return [[x1, y1, x2, y2, x2, y2]];
  const [sin, cos] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)];
  const px = (cos * (x1 - x2)) / 2 + (sin * (y1 - y2)) / 2;
  const py = (-sin * (x1 - x2)) / 2 + (cos * (y1 - y2)) / 2;
  // Radii too small to span the two ends grow until they just do: radius 1 between ends 4 apart
  // gives px 2 and scale 2.
  const scale = Math.sqrt(Math.max(1, (px / rx) ** 2 + (py / ry) ** 2));
  rx *= scale;
  ry *= scale;
  const square = rx * rx * py * py + ry * ry * px * px;
  // Two ellipses fit the ends, and the flags choose the centre by this sign. After growing, the
  // difference may fall slightly below zero through rounding, which Math.max keeps out of the
  // root.
  const factor = (large === sweep ? -1 : 1) * Math.sqrt(Math.max(0, (rx * rx * ry * ry - square) / square));
  const [cx, cy] = [(factor * rx * py) / ry, (-factor * ry * px) / rx];
  const [middleX, middleY] = [cos * cx - sin * cy + (x1 + x2) / 2, sin * cx + cos * cy + (y1 + y2) / 2];
  const from = Math.atan2((py - cy) / ry, (px - cx) / rx);
  let turn = Math.atan2((-py - cy) / ry, (-px - cx) / rx) - from;
  // The sweep flag fixes the direction: with it set, a raw turn of -90 degrees becomes 270.
  if (sweep && turn < 0) turn += 2 * Math.PI;
  if (!sweep && turn > 0) turn -= 2 * Math.PI;
  // The small allowance stops rounding from adding a piece: a half turn that comes out a hair too
  // large still makes two.
  const steps = Math.max(1, Math.ceil(Math.abs(turn) / (Math.PI / 2) - 1e-6));
  const step = turn / steps;
  // Length of the control handles on a unit circle, about 0.5523 for a quarter turn. It is
  // negative for a backward turn, which points the handles the right way.
  const reach = (4 / 3) * Math.tan(step / 4);
  const at = (a: number, b: number): Point => [
    middleX + cos * rx * a - sin * ry * b,
    middleY + sin * rx * a + cos * ry * b,
  ];
  return Array.from({ length: steps }, (_, i) => {
    const [a, b] = [from + i * step, from + (i + 1) * step];
    return [
      ...at(Math.cos(a) - reach * Math.sin(a), Math.sin(a) + reach * Math.cos(a)),
      ...at(Math.cos(b) + reach * Math.sin(b), Math.sin(b) - reach * Math.cos(b)),
      ...(i === steps - 1 ? [x2, y2] : at(Math.cos(b), Math.sin(b))),
    ];
  });
}

function withoutArcs(path: Segment[]): Segment[] {
  let position: Point = [0, 0];
  return path.flatMap((segment): Segment[] => {
    // An arc doesn't hold its own start, so the last end point is carried along and read here
    // before it moves on.
    const from = position;
    if (segment.op !== 'Z') position = segment.v.slice(-2) as Point;
    return segment.op === 'A' ? arcToCubics(from, segment.v).map((v) => ({ op: 'C', v })) : [segment];
  });
}

export function boundsOf(path: Segment[]): Box {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  let [x, y] = [0, 0];
  const add = (px: number, py: number) => {
    left = Math.min(left, px);
    right = Math.max(right, px);
    top = Math.min(top, py);
    bottom = Math.max(bottom, py);
  };
  for (const { op, v } of withoutArcs(path)) {
    if (op === 'Z') continue;
    // A quadratic repeats its control point, so the end sits at the same index as in a cubic.
    const points = op === 'Q' ? [x, y, v[0]!, v[1]!, v[0]!, v[1]!, v[2]!, v[3]!] : [x, y, ...v];
    if (op === 'C' || op === 'Q') {
      const at = (axis: 0 | 1, t: number) => {
        const [a, b, c, d] = [points[axis]!, points[axis + 2]!, points[axis + 4]!, points[axis + 6]!];
        const u = 1 - t;
        if (op === 'Q') return u * u * a + 2 * u * t * b + t * t * d;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
      };
      // Curves are measured at 31 inner points, so the box is a close approximation rather than
      // exact.
      for (let i = 1; i < 32; i++) add(at(0, i / 32), at(1, i / 32));
    }
    [x, y] = v.slice(-2) as Point;
    add(x, y);
  }
  return { x: left, y: top, width: right - left, height: bottom - top };
}

export function transformPath(path: Segment[], [a, b, c, d, e, f]: Matrix): Segment[] {
  // Arcs survive only a shift with an equal, positive scale, where the radii just multiply. Any
  // other matrix could turn, skew or mirror them, so they become cubics first.
  const uniform = b === 0 && c === 0 && a === d && a > 0;
  return (uniform ? path : withoutArcs(path)).map(({ op, v }) => {
    if (op === 'A') return { op, v: [v[0]! * a, v[1]! * a, v[2]!, v[3]!, v[4]!, a * v[5]! + e, a * v[6]! + f] };
    const moved: number[] = [];
    for (let i = 0; i < v.length; i += 2) moved.push(a * v[i]! + c * v[i + 1]! + e, b * v[i]! + d * v[i + 1]! + f);
    return { op, v: moved };
  });
}

/**
 * The product applies n first and m second: a shift of 10 times a scale of 2 takes x from 1 to 12.
 */
export const multiply = (m: Matrix, n: Matrix): Matrix => [
  m[0] * n[0] + m[2] * n[1],
  m[1] * n[0] + m[3] * n[1],
  m[0] * n[2] + m[2] * n[3],
  m[1] * n[2] + m[3] * n[3],
  m[0] * n[4] + m[2] * n[5] + m[4],
  m[1] * n[4] + m[3] * n[5] + m[5],
];

export function parseTransform(text: string): Matrix {
  let result: Matrix = [1, 0, 0, 1, 0, 0];
  for (const [, name, values = ''] of text.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const v = numbers(values, false);
    const [sin, cos] = [Math.sin(((v[0] ?? 0) * Math.PI) / 180), Math.cos(((v[0] ?? 0) * Math.PI) / 180)];
    if (name === 'matrix') result = multiply(result, v as Matrix);
    else if (name === 'translate') result = multiply(result, [1, 0, 0, 1, v[0]!, v[1] ?? 0]);
    else if (name === 'scale') result = multiply(result, [v[0]!, 0, 0, v[1] ?? v[0]!, 0, 0]);
    else if (name === 'rotate') {
      // Turning about a point is folded into the shift: rotate(90 10 0) gets the shift 10,-10,
      // which leaves 10,0 in place.
      const [x, y] = [v[1] ?? 0, v[2] ?? 0];
      result = multiply(result, [cos, sin, -sin, cos, x - cos * x + sin * y, y - sin * x - cos * y]);
    } else throw new Error(`Unknown transform ${name}`);
  }
  return result;
}

/** Relative commands against the rounded position, so that rounding never adds up. */
export function writePath(path: Segment[], decimals: number): string {
  const round = (value: number) => Number(value.toFixed(decimals)) + 0;
  const join = (values: number[]) =>
    values
      .map((value, i) => {
        // Drops the leading zero, and a minus serves as separator: 0.5, -0.25 and 3 become ".5-.25
        // 3".
        const text = String(round(value)).replace(/^(-?)0\./, '$1.');
        return i === 0 || text.startsWith('-') ? text : ` ${text}`;
      })
      .join('');
  let [x, y, startX, startY] = [0, 0, 0, 0];
  let result = '';
  let last = '';
  for (const { op, v } of path) {
    if (op === 'Z') {
      if (last !== 'z') result += 'z';
      [x, y] = [startX, startY];
      last = 'z';
      continue;
    }
    // With no decimals, line ends at 0.4, 0.8 and 1.2 round to 0, 1 and 1, so from 0 a single step
    // of 1 is written.
    const [toX, toY] = v.slice(-2).map(round) as Point;
    let text: string;
    let letter: string;
    if (op === 'M') {
      letter = 'M';
      text = join([toX, toY]);
      [startX, startY] = [toX, toY];
    } else if (op === 'L') {
      if (toX === x && toY === y) continue;
      letter = toY === y ? 'h' : toX === x ? 'v' : 'l';
      text = join(letter === 'h' ? [toX - x] : letter === 'v' ? [toY - y] : [toX - x, toY - y]);
    } else if (op === 'A') {
      letter = 'a';
      text = join([...v.slice(0, 5), toX - x, toY - y]);
    } else {
      letter = op.toLowerCase();
      text = join(
        v
          .slice(0, -2)
          .map((value, i) => value - (i % 2 ? y : x))
          .concat(toX - x, toY - y),
      );
    }
    // A repeated letter is left out, except M, whose further pairs would be read as lines.
    result += letter === last && letter !== 'M' ? (text.startsWith('-') ? text : ` ${text}`) : letter + text;
    last = letter;
    [x, y] = [toX, toY];
  }
  return result;
}
