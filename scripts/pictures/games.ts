/*
 * Builds the pictures of the games as svg text and returns them from gamePictures as pairs of name
 * and content. The helpers give pieces of markup that are joined in painting order, so what is
 * added later covers what came before. PRIZES serves twice: it yields the single prize pictures
 * and the objects on the wheel, whose segments follow the order of SEGMENTS. Only the campaign
 * picture is put together on import; the others are drawn when gamePictures runs, and two of them
 * read an existing drawing through bodyOf.
 */
import { readFileSync } from 'node:fs';
import { SEGMENTS } from '../../backend/games/wheel.ts';
import { writeSvg } from './drawing.ts';
import { archedWindow, stand } from './scenes.ts';

const orange = '#FF8228';

const rect = (x: number, y: number, width: number, height: number, fill: string, r = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"/>`;
const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

type Picture = [name: string, svg: string];

/**
 * The id ties the fill to its gradient, so two skies in one picture need two ids.
 */
const sky = (id: string, from: string, to: string, width: number, height: number) =>
  `<defs><linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>${rect(0, 0, width, height, `url(#${id})`)}`;

const single = ([name, object]: [string, string]): Picture => [
  name,
  writeSvg(120, 120, stand(object, 60, 112, 104, 112)),
];

/** The way into a game, floating over the home tab. */
const floats: Record<string, string> = {
  gameFloatPresent: 'wrapped-gift',
  gameFloatWater: 'water-pistol',
  gameFloatPuzzle: 'puzzle-piece',
  gameFloatBubbles: 'bubbles',
};

const float = (inside: string) =>
  writeSvg(120, 120, circle(60, 60, 58, '#FFFFFF') + circle(60, 60, 52, '#FFE3CC') + inside);

/** The body of a drawing, to stand in another one. */
const bodyOf = (file: string) =>
  readFileSync(new URL(file, import.meta.url), 'utf8').replace(/^<svg[^>]*>|<\/svg>\s*$/g, '');

/**
 * The inner svg scales the 54 by 56 drawing by 72 / 54 = 1.33 and sets it inside the white ring.
 */
const floatingWheel = () =>
  float(`<svg x="24" y="20" width="72" height="75" viewBox="0 0 54 56">${bodyOf('drawn/accountWheel.svg')}</svg>`);

// The wheel: what each segment holds stands in the backend's table.

const PRIZES: Record<string, string> = {
  '': 'four-leaf-clover',
  voucherCleaning: 'bucket',
  voucherAnything: 'ticket',
  rewardCoffee: 'hot-beverage',
  rewardIceCream: 'ice-cream',
  rewardCinema: 'popcorn',
  rewardCroissant: 'croissant',
};

/** `gamePrizeRewardCoffee`; the one that is none, `gamePrize`. */
const prize = ([name, object]: [string, string]): [string, string] => [
  `gamePrize${name.charAt(0).toUpperCase()}${name.slice(1)}`,
  object,
];

/**
 * Taken in turn round the wheel. Were the count of segments one more than a multiple of four, the
 * last and the first would touch in the same colour.
 */
const FILLS = ['#FFFFFF', '#FFDDC5', '#F3D0D8', '#FEF6CB'];

/** The disc alone. A spin ends 5 degrees further than a whole segment, so all is drawn 5 degrees back. */
function wheel(): string {
  const angle = 360 / SEGMENTS.length;
  // Half a segment in radians. With 8 segments it would be 22.5 degrees, which puts the wedge's
  // corners at x 57.40 and y 138.58 either way from the top.
  const half = (angle / 2 / 180) * Math.PI;
  const r = 150;
  const [x, y] = [Math.sin(half) * r, Math.cos(half) * r].map((side) => side.toFixed(2));
  const segments = SEGMENTS.map((name, index) => {
    // The wedge points straight up from the origin and is turned into place below. The minus signs
    // are written in front of the numbers, so x and y must not be negative.
    const wedge = `<path d="M0 0L-${x} -${y}A${r} ${r} 0 0 1 ${x} -${y}Z" fill="${FILLS[index % FILLS.length]}"/>`;
    const prize = stand(PRIZES[name] ?? 'ticket', 0, -77, 52, 58);
    // The turn happens round the origin before the move to the centre, so wedge and object travel
    // together.
    return `<g transform="translate(195 195) rotate(${index * angle - 5})">${wedge}${prize}</g>`;
  });
  const ring = '<circle cx="195" cy="195" r="75" fill="none" stroke="#FFCDA8" stroke-width="5"/>';
  // The orange disc is 6 wider than the wedges and shows as their rim; the ring comes last and
  // runs over the objects.
  return writeSvg(390, 390, circle(195, 195, 156, orange) + segments.join('') + ring);
}

/** What one solved piece of the puzzle uncovers. */
function piece(index: number): Picture {
  // The winner's picture is cut three by three. Index 5 is column 2 of row 1, so its view begins
  // at 225.3 and 112.7, and its name ends in 6.
  const [x, y] = [(index % 3) * 112.67, Math.floor(index / 3) * 112.67].map((side) => side.toFixed(1));
  const body = bodyOf('../../assets/games/puzzle-winner.svg');
  const view = `<svg x="6" y="6" width="108" height="108" viewBox="${x} ${y} 112.7 112.7">${body}</svg>`;
  return [`gamePiece${index + 1}`, writeSvg(120, 120, rect(0, 0, 120, 120, '#FFFFFF', 14) + view)];
}

const bubbles = () => {
  // Each row is x, y and radius. The blue disc is 4 smaller than the white one, which leaves a
  // rim, and a small gloss sits up and to the left.
  const drops = [
    [80, 90, 46],
    [190, 150, 70],
    [330, 90, 58],
    [400, 220, 44],
    [110, 250, 60],
    [270, 270, 50],
  ].map(
    ([x = 0, y = 0, r = 0]) =>
      circle(x, y, r, '#FFFFFF') + circle(x, y, r - 4, '#B9DBF3') + circle(x - r / 3, y - r / 3, r / 5, '#FFFFFF'),
  );
  return writeSvg(480, 360, sky('bubbles', '#CFE4F5', '#FFF1D6', 480, 360) + drops.join(''));
};

const fresh = writeSvg(
  780,
  390,
  rect(0, 0, 780, 390, '#FFDDC5') +
    archedWindow(250, 330, 280, 290, 'ready') +
    rect(0, 330, 780, 14, '#FFAB6F') +
    rect(0, 344, 780, 46, '#FFCDA8') +
    stand('potted-plant', 130, 330, 170) +
    stand('bucket', 600, 330, 150) +
    stand('lotion-bottle', 705, 330, 120),
);

/** File names without their ending, each with its picture. */
export const gamePictures = (): Picture[] => [
  ...Object.entries(floats).map(([name, object]): Picture => [name, float(stand(object, 60, 92, 64, 70))]),
  ['gameFloatWheel', floatingWheel()],
  ...Object.entries(PRIZES).map((row) => single(prize(row))),
  ['gameWheel', wheel()],
  ...Array.from({ length: 9 }, (_, index) => piece(index)),
  ['photoBubbles', bubbles()],
  ['campaignFresh', fresh],
];
