/**
 * Draws a product on the shop's shelf from a few words: "mango*2", or "bottle:brown:fish" for a brown bottle with a
 * fish on its label. The objects themselves come from `assets/goods.json`, which `scripts/pictures` builds.
 */
import { readFileSync } from 'node:fs';
import { ORIGIN } from '../address.ts';

/**
 * The jug uses this colour too, to make the gap in its handle look open.
 */
const WALL = '#FFF4EC';
const BOARD = '#FDCAA5';
const SIZE = 130;
/**
 * The height at which the goods touch the board. It leaves 20 units below, of which the board
 * takes the upper 6.
 */
const FOOT = 110;

/** Of what a package is made, and its second colour. */
const COLORS: Record<string, [main: string, second: string]> = {
  red: ['#DD617D', '#9D4559'],
  pink: ['#F3D0D8', '#DD617D'],
  orange: ['#FF8228', '#B55C1C'],
  yellow: ['#FFB847', '#E87624'],
  green: ['#1BB55C', '#006F65'],
  teal: ['#006F65', '#1BB55C'],
  blue: ['#3E4989', '#9FA8DA'],
  lilac: ['#9FA8DA', '#3E4989'],
  brown: ['#8C4816', '#6B3711'],
  white: ['#F2F2F4', '#9FA8DA'],
  grey: ['#354351', '#78818A'],
};

interface Package {
  /** Middle and size of the label. */
  label: [x: number, y: number, size: number];
  /**
   * Returns bare shapes in grid units; pack() adds the label and scales both together.
   */
  draw: (main: string, second: string) => string;
}

/**
 * Values go into the markup without escaping, so callers pass constants from this module.
 */
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
const rect = (x: number, y: number, width: number, height: number, fill: string, r = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"/>`;
const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

const PAPER = '#FFFFFF';
const METAL = '#C0C5C9';

/** On a grid of 32; all stand on 31. */
const PACKAGES: Record<string, Package> = {
  bottle: {
    label: [16, 21, 9.8],
    // SVG paints in order: neck, body, then the white paper that covers part of the body. The
    // label is added after all of them. The other packages depend on the same order.
    draw: (main, second) =>
      rect(13, 1, 6, 4.5, second, 1) +
      path('M13.800 5h4.400v4c0 2 4.300 3 4.300 7v13a2 2 0 0 1-2 2h-9a2 2 0 0 1-2-2V16c0-4 4.300-5 4.300-7z', main) +
      rect(9.5, 15.5, 13, 11, PAPER),
  },
  'small-bottle': {
    label: [16, 21, 10.3],
    draw: (main, second) =>
      rect(12, 5, 8, 4, second, 1) +
      path('M12.500 9h7c0 2 4 3 4 6v14a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2V15c0-3 4-4 4-6z', main) +
      rect(8.5, 15.5, 15, 11, PAPER),
  },
  'water-bottle': {
    label: [16, 19, 8],
    // The bottle itself keeps a fixed pale blue; the main colour goes to the cap and the wrapper,
    // the second to the wave on it.
    draw: (main, second) =>
      rect(13, 1, 6, 3.5, main, 1) +
      path('M13.500 4.500h5c0 3 4 4 4 8V29a2 2 0 0 1-2 2h-9a2 2 0 0 1-2-2V12.500c0-4 4-5 4-8z', '#B2C0E3') +
      rect(9.5, 14, 13, 9, main) +
      path('M9.500 19c2-2 4.300-2 6.500 0s4.500 2 6.500 0v4h-13z', second),
  },
  can: {
    label: [16, 18, 8.8],
    draw: (main, second) =>
      path('M10 4l1.500-2h9L22 4z', METAL) +
      path('M9 6l1-2h12l1 2v21l-1.500 3h-11L9 27z', main) +
      rect(9, 24.5, 14, 2, second) +
      path('M10.500 30h11l-1 1h-9z', METAL) +
      oval(16, 18, 5.8, 5.8, PAPER),
  },
  tin: {
    label: [16, 20.5, 10.3],
    draw: (main, second) =>
      rect(5, 9, 22, 22, main, 2) +
      oval(16, 10, 11, 3, METAL) +
      oval(16, 10, 8, 1.8, '#D8D8D8') +
      rect(5, 27, 22, 1.8, second) +
      oval(16, 20.5, 6.5, 6, PAPER),
  },
  jar: {
    label: [16, 20.5, 10.3],
    draw: (main, second) =>
      rect(8.5, 3, 15, 5.5, second, 1.5) +
      path('M9 8.500h14c3 1 4 3 4 5V28a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3V13.500c0-2 1-4 4-5z', main) +
      rect(8, 14.5, 16, 12, PAPER, 2),
  },
  jug: {
    label: [15, 21.5, 10.9],
    // The rectangle in the wall's colour stands for the hole in the handle. It has to come after
    // the body and match the background.
    draw: (main, second) =>
      rect(9, 1, 7, 4.5, second, 1) +
      path('M9.500 5.500h6l1.500 3h6a4 4 0 0 1 4 4V28a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3V12c0-3 4-4 4.500-6.500z', main) +
      rect(19.5, 11.5, 4.5, 7.5, WALL, 2) +
      oval(15, 22, 6.5, 6.5, PAPER),
  },
  pump: {
    label: [16, 21.5, 10.3],
    draw: (main, second) =>
      path('M9 2h8.500a2 2 0 0 1 2 2v1h-4v5h-2.500V5H9z', second) +
      rect(11, 8.5, 10, 4, second, 1) +
      path('M11 12.500h10c3 1 4 3 4 5V28a3 3 0 0 1-3 3H10a3 3 0 0 1-3-3V17.500c0-2 1-4 4-5z', main) +
      oval(16, 21.5, 6.3, 6.3, PAPER),
  },
  shaker: {
    label: [16, 20, 0],
    // A label size of 0 makes pack() leave the label out; the paper with a stripe of the second
    // colour takes its place.
    draw: (main, second) =>
      path('M10 8a6 5 0 0 1 12 0v2H10z', METAL) +
      `<path d="M13.500 6v.100M16 5v.100M18.500 6v.100" stroke="#354351" stroke-width="1.300" stroke-linecap="round"/>` +
      path('M10 10h12l2 19a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2z', '#B2C0E3') +
      path('M9.300 17h13.400l1.300 12a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2z', main) +
      rect(10.5, 19, 11, 7, PAPER, 1) +
      rect(12, 21.5, 8, 2, second, 1),
  },
  tube: {
    label: [16, 14.5, 10.3],
    draw: (main, second) =>
      path('M6 1h20l-2.500 24h-15z', main) +
      rect(6, 1, 20, 2.5, second) +
      rect(11, 25, 10, 6, second, 1) +
      oval(16, 14, 6, 6, PAPER),
  },
  carton: {
    label: [16, 21, 11.5],
    draw: (main, second) =>
      rect(8, 1, 16, 3, second) +
      path('M8 4h16l3 7H5z', second) +
      rect(5, 11, 22, 20, main, 1) +
      oval(16, 21, 7.5, 7.5, PAPER),
  },
  brick: {
    label: [16, 19.5, 10.3],
    draw: (main, second) =>
      `<path d="M20 8V3l4-2" fill="none" stroke="${METAL}" stroke-width="1.600"/>` +
      rect(7, 7, 18, 24, main, 1) +
      rect(7, 7, 18, 3.5, second, 1) +
      oval(16, 20, 6.8, 6.8, PAPER),
  },
  tub: {
    label: [16, 21, 9.8],
    draw: (main, second) =>
      rect(4, 8, 24, 4, second, 1.5) +
      path('M5.500 12h21l-2.500 17a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2z', main) +
      oval(16, 21, 6, 6, PAPER),
  },
  'ice-tub': {
    label: [16, 20, 11.5],
    draw: (main, second) =>
      rect(2, 5, 28, 5.5, second, 2) +
      path('M3.500 10.500h25l-2 18.500a2 2 0 0 1-2 2h-17a2 2 0 0 1-2-2z', main) +
      oval(16, 20.5, 8, 7.3, PAPER),
  },
  cup: {
    label: [16, 19, 10.3],
    draw: (main, second) =>
      rect(5, 3, 22, 3, PAPER, 1) +
      path('M6 6h20l-3.500 25h-13z', main) +
      path('M6 6h20l-.500 3.500h-19z', second) +
      oval(16, 19, 6, 6, PAPER),
  },
  box: {
    label: [14.5, 20, 11.5],
    draw: (main, second) =>
      path('M2 10l4-4h24l-4 4z', PAPER) +
      path('M26 10l4-4v21l-4 4z', second) +
      rect(2, 10, 24, 21, main) +
      rect(6, 13, 17, 14.5, PAPER, 2),
  },
  cereal: {
    label: [14.5, 20, 12.6],
    draw: (main, second) =>
      path('M5 4l3-3h20l-3 3z', PAPER) +
      path('M25 4l3-3v27l-3 3z', second) +
      rect(5, 4, 20, 27, main) +
      rect(5, 7, 20, 4, second) +
      oval(15, 20.5, 7.5, 7.5, PAPER),
  },
  bag: {
    label: [16, 19.5, 11.5],
    draw: (main, second) =>
      path('M6 2h20l1 27-2 2H7l-2-2z', main) + rect(6, 2, 20, 4, second) + oval(16, 19, 7.5, 7.5, PAPER),
  },
  pillow: {
    label: [16, 17, 12.6],
    draw: (main, second) =>
      path(
        'M5 2l2 1 2-1 2 1 2-1 3 1 3-1 2 1 2-1 2 1 2-1c-1 9-1 19 0 29l-2-1-2 1-2-1-2 1-3-1-3 1-2-1-2 1-2-1-2 1c1-10 1-20 0-29z',
        main,
      ) +
      path('M5.500 7h21v2.500h-21z', second) +
      oval(16, 18, 7.8, 7.8, PAPER),
  },
  packet: {
    label: [16, 18, 11.5],
    draw: (main, second) =>
      rect(4, 4, 24, 27, main, 1) +
      rect(4, 4, 24, 3.5, second, 1) +
      rect(4, 27.5, 24, 3.5, second, 1) +
      rect(7.5, 10.5, 17, 14, PAPER, 3),
  },
  sack: {
    label: [16, 19, 12.6],
    draw: (main, second) =>
      path('M9 1h14l-2 5h-10z', main) +
      rect(9.5, 5, 13, 2.5, second, 1) +
      path('M11 7h10c6 3 8 9 7 19-.500 4-2 5-5 5H9c-3 0-4.500-1-5-5C3 16 5 10 11 7z', main) +
      oval(16, 19, 7.8, 7.5, PAPER),
  },
  freezer: {
    label: [16, 19, 12.6],
    draw: (main, second) =>
      rect(3, 3, 26, 28, main, 2) +
      path('M3 5a2 2 0 0 1 2-2h22a2 2 0 0 1 2 2v4l-3-2-3 3-3-2-4 3-4-3-3 2-3-3-3 2z', '#B2C0E3') +
      oval(16, 20, 8, 8, PAPER) +
      rect(3, 29, 26, 2, second, 1),
  },
  'roll-pack': {
    label: [16, 20, 9.8],
    draw: (main, second) =>
      path('M2 11l3 1.500h22L30 11v19l-3-1.500H5L2 30z', main) +
      rect(5, 12.5, 2.5, 16, second) +
      rect(24.5, 12.5, 2.5, 16, second) +
      rect(9.5, 14.5, 13, 12, PAPER, 2),
  },
  roll: {
    label: [16, 20, 0],
    // No label here either: its size is 0, and the lines in the second colour are the only
    // decoration.
    draw: (main, second) =>
      path('M4 20c0-5 2-9 5-9h14c3 0 5 4 5 9s-2 9-5 9H9c-3 0-5-4-5-9z', main) +
      `<path d="M10 11v18M16 11v18M22 11v18M4 20h24" stroke="${second}" stroke-width="1.200"/>`,
  },
  /** Fresh from the counter, under film. */
  tray: {
    label: [16, 18, 17],
    // White and blue share this second colour, and both get a grey inside; the other colours get
    // white.
    draw: (main, second) =>
      rect(1, 8, 30, 23, main, 4) + rect(3, 10, 26, 17.5, second === '#9FA8DA' ? '#D8D8D8' : PAPER, 3),
  },
};

interface Shape {
  /** At a height of 100. */
  width: number;
  /**
   * Inner SVG without a root element, drawn in a box as wide as `width` and 100 high. It is placed
   * into a group unchanged.
   */
  markup: string;
}

/**
 * Filled at the first lookup and kept as long as the process runs, so a rebuilt goods.json shows
 * only after a restart.
 */
let shapes: Record<string, Shape> | undefined;

/**
 * A name that the file does not hold gives undefined; callers then leave out the label or give up
 * the picture.
 */
function shapeOf(name: string): Shape | undefined {
  shapes ??= JSON.parse(readFileSync(new URL('../../assets/goods.json', import.meta.url), 'utf8')) as Record<
    string,
    Shape
  >;
  return shapes[name];
}

/**
 * The markup is scaled first and then moved, so x and y count in the units of the surrounding
 * drawing, not of the markup.
 */
const put = (markup: string, x: number, y: number, scale: number) =>
  `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${scale.toFixed(3)})">${markup}</g>`;

/** As large as fits, its foot on a line. */
function stand({ width, markup }: Shape, middle: number, foot: number, maxWidth: number, maxHeight: number) {
  // The width limit is turned into a height, and the smaller of the two wins. A shape 200 wide
  // with 56 units of room becomes 56 * 100 / 200 = 28 high and 56 wide; its left edge is then 28
  // left of the middle.
  const height = Math.min(maxHeight, (maxWidth * 100) / width);
  return put(markup, middle - (width * height) / 200, foot - height, height / 100);
}

const GRID = 32;

function pack(kind: Package, [main, second]: [string, string], label: Shape | undefined): string {
  const [x, y, size] = kind.label;
  // stand() wants a foot, but labels are given by their middle, so the height is worked out here
  // in the same way. On a bottle, a label 50 wide is 9.8 high and its foot is at 21 + 4.9 = 25.9.
  // Without a shape, or with size 0, no sign is drawn.
  const height = label && Math.min(size, (size * 100) / label.width);
  const sign = label && height ? stand(label, x, y + height / 2, size, size) : '';
  const scale = 84 / GRID;
  return put(kind.draw(main, second) + sign, (SIZE - GRID * scale) / 2, FOOT - 31 * scale, scale);
}

/** Three small things stand closer together than two large ones. */
const HEIGHTS = [80, 58, 46];

/**
 * Returns a whole SVG document, or undefined if the words name no known object or ask for a number
 * of them other than 1, 2 or 3.
 */
export function drawProduct(picture: string): string | undefined {
  const [first = '', color = '', label = ''] = picture.split(':');
  const kind = PACKAGES[first];
  const colors = COLORS[color];
  let content = '';
  // A package needs a known colour as well. Without one the first word is looked up as an object
  // instead. An unknown label does not stop the drawing; the package is shown without it.
  if (kind && colors) {
    content = pack(kind, colors, shapeOf(label));
  } else {
    const [name = '', count = '1'] = first.split('*');
    const shape = shapeOf(name);
    const number = Number(count);
    // The table also limits the count: "mango*4" finds no height and ends in undefined.
    const height = HEIGHTS[number - 1];
    if (!shape || !height) return undefined;
    // The shelf has 112 units to share. For "mango*2" each gets 56, and the middles lie 56 * 0.9 =
    // 50.4 apart, at 39.8 and 90.2. The factor 0.9 lets shapes that fill their room overlap a
    // little.
    const room = 112 / number;
    for (let place = 0; place < number; place += 1) {
      content += stand(shape, SIZE / 2 + (place - (number - 1) / 2) * room * 0.9, FOOT, room, height);
    }
  }
  // The wall comes first, then the board, then the goods, since each covers what was painted
  // before it.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 ${SIZE} ${SIZE}">` +
    `${rect(0, 0, SIZE, SIZE, WALL)}${rect(0, FOOT, SIZE, 6, BOARD)}${content}</svg>`
  );
}

/**
 * The words hold colons, which encoding turns into %3A, so the whole picture stays one segment of
 * the path.
 */
export const drawingAddress = (picture: string) => `${ORIGIN}/goods/${encodeURIComponent(picture)}.svg`;

/** The objects that a picture needs. */
export const objectsIn = (picture: string): string[] => {
  // A package needs only its label: "bottle:brown:fish" gives fish, and with no label the list is
  // empty. Anything else is an object itself, without its count, so "mango*2" gives mango. The
  // colour is not looked at.
  const [first = '', , label] = picture.split(':');
  return first in PACKAGES ? [label ?? ''].filter(Boolean) : [first.replace(/\*\d$/, '')];
};
