import { themeColor } from './colors.ts';
import type { Drawing } from './drawing.ts';
import { place, readShapes, writeShapes } from './drawing.ts';
import { object, tinted } from './glyphs.ts';

/** Where it is `still`, the sun shows somewhere else. */
export type Mood = 'ready' | 'still' | 'done' | 'failed';

const morning = { window: themeColor('lightOrange'), board: themeColor('lightOrange6'), bars: '#FFFFFF' };
const moods = {
  ready: morning,
  still: morning,
  done: { ...morning, bars: undefined },
  failed: { window: themeColor('grey4'), board: themeColor('lightGrey5'), bars: '#F8F8F8' },
};

/** What hangs in the air instead of standing on the board. */
const floating = new Set(
  'sparkles bubbles zzz musical-notes snowflake red-heart sparkling-heart heart-with-arrow droplet star glowing-star crescent-moon cloud cloud-with-rain speech-balloon high-voltage microbe fireworks confetti-ball'.split(
    ' ',
  ),
);
export const floats = (name: string) => floating.has(name);

/** Heights as a part of the largest; what is not listed is as high as its neighbours. */
const natural: Record<string, number> = {
  broom: 1.3,
  bucket: 0.9,
  'lotion-bottle': 0.95,
  ticket: 0.62,
  'credit-card': 0.66,
  coin: 0.6,
  label: 0.6,
  pill: 0.45,
  soap: 0.5,
  sponge: 0.5,
  'air-conditioner': 0.8,
  carpet: 0.62,
  iron: 0.7,
  'delivery-truck': 0.8,
  bed: 0.72,
  gloves: 0.7,
  'billed-cap': 0.6,
  memo: 0.85,
  pencil: 0.8,
  'potted-plant': 1.15,
  'electric-plug': 1.05,
  'office-building': 1.15,
  door: 1.25,
  'teacup-without-handle': 0.55,
  'incoming-envelope': 0.7,
  'identification-card': 0.7,
  toolbox: 0.75,
  purse: 0.7,
};

const rounded = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

/** The radius of the sun, as a part of the window's width. */
const SUN = 0.31;

/** An arched window on a board, with the sun behind the board when all is well. Its foot stands on `y`. */
export function archedWindow(x: number, y: number, width: number, height: number, mood: Mood): string {
  const { window, bars } = moods[mood];
  const r = width / 2;
  const top = y - height;
  const middle = x + r;
  const bar = Math.max(2, Math.min(5, width / 27));
  const sun = width * SUN;
  let result = `<path fill="${window}" d="M${x} ${y}V${top + r}A${r} ${r} 0 0 1 ${x + width} ${top + r}V${y}Z"/>`;
  if (mood === 'ready') {
    result += `<path fill="${themeColor('yellow')}" d="M${middle - sun} ${y}A${sun} ${sun} 0 0 1 ${middle + sun} ${y}Z"/>`;
  }
  if (bars) {
    result += rounded(middle - bar / 2, top, bar, height, 0, bars);
    result += rounded(x, top + height * 0.56, width, bar, 0, bars);
  }
  return result + (mood === 'done' ? risenSun(middle, top + height * 0.5, width * 0.275) : '');
}

export const risenSun = (x: number, y: number, r: number): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${themeColor('SECONDARY_COLOR')}"/>` +
  `<path d="M${x - r * 0.47} ${y + r * 0.02}l${r * 0.34} ${r * 0.34}l${r * 0.62} ${-r * 0.67}" fill="none" stroke="#FFFFFF" stroke-width="${r * 0.155}"/>`;

const draw = (markup: string) => writeShapes(readShapes(markup));
const widthAt = ({ box }: Drawing, height: number) => (box.width / box.height) * height;

/** Fits an object into a frame, standing on its foot. */
export function stand(name: string, middle: number, foot: number, height: number, maxWidth = Infinity): string {
  const drawing = object(name);
  const fitted = Math.min(height, (maxWidth * drawing.box.height) / drawing.box.width);
  return writeShapes(place(drawing, middle - widthAt(drawing, fitted) / 2, foot - fitted, fitted));
}

/**
 * Before the sun, things keep a fine edge of what lies behind it: yellow ones would melt into it. `sun` is its middle, on
 * the board, and its radius.
 */
export function standBefore(
  [x, foot, radius]: readonly [x: number, foot: number, radius: number],
  sky: string,
  things: string,
): string {
  const edge = readShapes(things).map((shape) => ({
    ...shape,
    fill: shape.fill === 'none' ? 'none' : sky,
    stroke: sky,
    strokeWidth: (shape.stroke === 'none' ? 0 : shape.strokeWidth) + radius * 0.16,
  }));
  const disc = `<clipPath id="sun"><path d="M${x - radius} ${foot}a${radius} ${radius} 0 0 1 ${2 * radius} 0z"/></clipPath>`;
  return `${disc}<g clip-path="url(#sun)">${writeShapes(edge)}</g>${things}`;
}

/** The square picture of empty, failed and finished states: at most one large object and its small company. */
export function scene(width: number, height: number, names: string[], mood: Mood): string {
  const side = Math.min(width, height);
  const left = (width - side) / 2;
  const board = Math.max(3, side * 0.036);
  const foot = height - (height - side * 0.9) / 2 - board;
  const windowWidth = side * 0.66;
  const middle = width / 2;
  const back =
    draw(archedWindow(middle - windowWidth / 2, foot, windowWidth, side * 0.84, mood)) +
    draw(rounded(left, foot, side, board, board / 2, moods[mood].board));
  let result = '';
  const grounded = names.filter((name) => !floats(name));
  const aloft = names.filter(floats);
  const [large, ...small] = grounded;
  if (large) {
    const size = side * (mood === 'done' ? 0.34 : 0.42) * Math.min(1.2, natural[large] ?? 1);
    const alone = small.length === 0 && aloft.length === 0 && mood !== 'done';
    const only = large === 'electric-plug' || large === 'potted-plant';
    if (only)
      result += stand(large, large === 'electric-plug' ? left + side * 0.9 : left + side * 0.18, foot, side * 0.34);
    else if (mood === 'done') result += stand(large, left + side * 0.19, foot, size, side * 0.34);
    else result += stand(large, left + side * (alone ? 0.3 : 0.26), foot, size, side * 0.46);
  }
  small.forEach((name, i) => {
    const size = side * 0.27 * Math.min(1.25, natural[name] ?? 1);
    const at = small.length === 1 ? 0.8 : 0.68 + i * 0.2;
    // Nothing reaches over the end of the board.
    result += stand(name, left + side * at, foot, size, side * Math.min(0.3, 2 * (1 - at)));
  });
  aloft.forEach((name, i) => {
    const inWindow = name === 'cloud-with-rain';
    const size = side * (inWindow ? 0.4 : 0.2);
    // Beside a risen sun, not on it.
    const x = inWindow ? middle : left + side * ((mood === 'done' ? 0.85 : 0.68) - i * 0.3);
    result += stand(name, x, foot - side * (inWindow ? 0.33 : 0.44), size, size);
  });
  return (
    back + (mood === 'ready' ? standBefore([middle, foot, windowWidth * SUN], moods.ready.window, result) : result)
  );
}

/** The wide picture above an introduction: a wall with the window, things in a row on the board. */
export function room(width: number, height: number, names: string[], ground: string): string {
  const board = 7;
  const foot = height - Math.max(15, height * 0.085) - board;
  const windowWidth = Math.min(width * 0.53, foot * 0.85);
  const middle = width / 2;
  const result =
    draw(rounded(0, 0, width, height, 0, ground)) +
    draw(archedWindow(middle - windowWidth / 2, foot, windowWidth, foot * 0.9, 'ready')) +
    draw(rounded(0, foot, width, board, 0, moods.ready.board));
  // Things stand at both sides, so that the sun is seen between them.
  const size = Math.min(foot * 0.38, width * 0.24);
  const half = Math.ceil(names.length / 2);
  const [left, right] = [names.slice(0, half), names.slice(half)];
  const from = width * (right.length > 1 ? 0.6 : 0.68);
  return result + row(left, width * 0.07, width * 0.43, foot, size) + row(right, from, width * 0.93, foot, size);
}

/** Objects side by side on one line, spread over the width; floating ones hang above the gaps. */
export function row(names: string[], from: number, to: number, foot: number, height: number): string {
  const grounded = names.filter((name) => !floats(name));
  const sizes = grounded.map((name) => {
    const wanted = height * (name === 'broom' ? 2 : (natural[name] ?? 1));
    const drawing = object(name);
    const fitted = Math.min(wanted, (height * 1.5 * drawing.box.height) / drawing.box.width);
    const width = widthAt(drawing, fitted);
    // The handle of a broom leans over what stands next to it.
    const leans = name === 'broom' && grounded.length > 1 && grounded.at(-1) !== name;
    return { name, height: fitted, width: leans ? width * 0.62 : width, drawn: width };
  });
  const total = sizes.reduce((sum, { width }) => sum + width, 0);
  if (total > to - from) return row(names, from, to, foot, (height * (to - from) * 0.97) / total);
  const gap = sizes.length > 1 ? (to - from - total) / (sizes.length - 1) : 0;
  let x = sizes.length > 1 ? from : (from + to - total) / 2;
  let result = '';
  for (const size of sizes) {
    result += stand(size.name, x + size.drawn / 2, foot, size.height);
    x += size.width + gap;
  }
  names.filter(floats).forEach((name, i) => {
    result += stand(
      name,
      from + (to - from) * (i % 2 ? 0.2 : 0.78),
      Math.max(foot - height * 1.15, height * 0.42 + 4),
      height * 0.42,
    );
  });
  return result;
}

/** Small things all over a ground, with its middle left calm. */
function scatter(width: number, height: number, drawings: Drawing[]): string {
  const places = [
    [0.12, 0.14, 1],
    [0.82, 0.1, 0.6],
    [0.9, 0.36, 1],
    [0.07, 0.52, 0.5],
    [0.94, 0.68, 0.5],
    [0.16, 0.86, 0.8],
    [0.78, 0.9, 1],
  ];
  const size = Math.min(width, height) * 0.13;
  return places
    .map(([x = 0, y = 0, share = 1], i) => {
      const drawing = drawings[i % drawings.length]!;
      const own = size * share;
      return writeShapes(place(drawing, width * x - widthAt(drawing, own) / 2, height * y - own / 2, own));
    })
    .join('');
}

/** A ground strewn with one glyph in one colour. */
export const pattern = (width: number, height: number, address: string, ground: string, tint: string): string =>
  draw(rounded(0, 0, width, height, 0, ground)) + scatter(width, height, [tinted(address, tint)]);

/** A plain ground with its objects on a board: in the middle, on a low strip at the right, where its words are not. */
export function band(width: number, height: number, names: string[], ground: string | undefined): string {
  const board = Math.min(7, height * 0.05);
  const tall = height > width;
  const foot = height - (tall ? height * 0.06 : Math.max(4, height * 0.085)) - board;
  const size = Math.min(height * 0.55, width * (tall ? 0.3 : 0.22));
  const back = ground ? draw(rounded(0, 0, width, height, 0, ground)) : '';
  if (names.every(floats)) return back + scatter(width, height, names.map(object));
  // The usual board would not show on a ground of nearly its own colour.
  const wood = ground === themeColor('orange4') ? '#FFAB6F' : moods.ready.board;
  const plank = height < 50 ? '' : draw(rounded(0, foot, width, board, 0, wood));
  const isStrip = height < width / 2;
  const isFull = names.filter((name) => !floats(name)).length > 2;
  const from = tall ? 0.1 : isStrip ? (names.length > 2 ? 0.3 : 0.5) : isFull ? 0.15 : 0.26;
  return back + plank + row(names, width * from, width * (isStrip ? 0.94 : 1 - from), foot, size);
}
