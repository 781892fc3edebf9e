/*
 * Draws the covers of three stories: a large night scene of 390 by 468 and two small ones of 140
 * by 168 with an animal before the moon. Each cover is one string of markup, put together from
 * back to front, so the order of the parts decides what covers what. The large scene is composed
 * of the small helpers and fixed shapes here, the small ones share a single layout.
 */
import { writeSvg } from './drawing.ts';
import { stand } from './scenes.ts';

/**
 * The third number is a radius wherever the scene uses these.
 */
type Point = readonly [x: number, y: number, size: number];
/**
 * Returns the list untouched. Its parameter type makes the compiler check each row as a triple,
 * where a bare literal would be taken for lists of numbers of any length.
 */
const points = (list: Point[]): Point[] => list;

const star = (x: number, y: number, r: number, o = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#FEF6CB" opacity="${o}"/>`;
/**
 * Four curves run from the top over right, bottom and left back to the top. Their control points
 * lie just 0.18 of the radius off the middle on both axes, 1.8 for a radius of 10, which pinches
 * the sides into a star.
 */
const spark = (x: number, y: number, r: number) =>
  `<path d="M${x} ${y - r}q${r * 0.18} ${r * 0.82} ${r} ${r}q${-r * 0.82} ${r * 0.18} ${-r} ${r}q${-r * 0.18} ${-r * 0.82} ${-r} ${-r}q${r * 0.82} ${-r * 0.18} ${r} ${-r}z" fill="#FFB847"/>`;
/**
 * Drawn from back to front: the arm follows the stick so that the hand lies over it, and the hat
 * comes last to cover the top of the head. The scene scales the group by 1.16 around the seat and
 * moves that to 237, 259.
 */
const child =
  // Sits on the buffalo's back; the grid's origin is the seat.
  '<path d="M-6 -3C-12 2 -14 12 -13 22l8 1c0-8 2-12 7-16z" fill="#9FA8DA"/><path d="M-13 21l8 1-1 7h-9z" fill="#E8B48F"/>' +
  '<path d="M-9 3c-3-14 0-27 9-28 10-1 14 12 13 28q-11 5-22 0z" fill="#DD617D"/>' +
  '<circle cx="0" cy="-33" r="12" fill="#E8B48F"/><path d="M8 -42c6 3 6 16 1 22-4-1-5-3-5-6z" fill="#2B2440"/>' +
  '<circle cx="-6.500" cy="-32" r="1.400" fill="#2B2440"/><circle cx="-4.500" cy="-27.500" r="2.200" fill="#DD617D" opacity=".4"/>' +
  '<path d="M-9 -25l-27 8 1.200 4 27-8z" fill="#B55C1C"/><circle cx="-22" cy="-19" r="1" fill="#6B3711"/><circle cx="-27" cy="-17.500" r="1" fill="#6B3711"/>' +
  '<path d="M1 -17c-7 5-13 5-18 1" fill="none" stroke="#9D4559" stroke-width="6" stroke-linecap="round"/><circle cx="-18" cy="-17" r="3.600" fill="#E8B48F"/>' +
  '<g transform="translate(1 -5) rotate(4)"><path d="M-22 -36L0 -55a3 3 0 0 1 4 0L26 -36q-24 7-48 0z" fill="#FFB847"/><path d="M-22 -36q24 7 48 0l-4-3.500q-20 5-40 0z" fill="#E87624"/></g>';
/**
 * Each shape reaches down to 468 and covers all below its upper edge, so the order must stay. They
 * work in pairs: the second begins a little lower, 400 after 392 at the left edge, and leaves a
 * thin strip of the first.
 */
const paddies = [
  ['M0 352C70 318 150 314 214 326S340 352 390 326V468H0z', '#1F6E74'],
  ['M0 366C70 334 150 330 214 340S340 366 390 342V468H0z', '#006F65'],
  ['M0 392C90 362 160 372 230 384S350 396 390 376V468H0z', '#9FA8DA'],
  ['M0 400C90 371 160 381 230 393S350 405 390 386V468H0z', '#0A5F62'],
  ['M0 424C80 408 180 420 260 428S360 430 390 420V468H0z', '#7F89C4'],
  ['M0 432C80 416 180 428 260 436S360 438 390 429V468H0z', '#14505F'],
]
  .map(([d, fill]) => `<path d="${d}" fill="${fill}"/>`)
  .join('');
/**
 * Four blades, each leaning by its own number. At scale 1 the blade of 28 has its tip 12.6 to the
 * right and 24 up, and comes down 3 beside its start, so every foot is 3 wide.
 */
const rice = (x: number, y: number, s: number, color: string) =>
  [-34, -14, 8, 28]
    .map(
      (a) =>
        `<path d="M${x} ${y}q${a * 0.1 * s} ${-14 * s} ${a * 0.45 * s} ${-24 * s}q${a * 0.12 * s - 3 * s} ${14 * s} ${-a * 0.45 * s + 3 * s} ${24 * s}z" fill="${color}"/>`,
    )
    .join('');

/** The moon that follows a child home. */
const moon = (): string =>
  '<rect width="390" height="468" fill="#3E4989"/>' +
  '<circle cx="206" cy="226" r="196" fill="#9FA8DA" opacity=".14"/><circle cx="206" cy="226" r="156" fill="#9FA8DA" opacity=".2"/><circle cx="206" cy="226" r="118" fill="#FEF6CB"/>' +
  '<circle cx="252" cy="170" r="15" fill="#FFDDC5" opacity=".75"/><circle cx="284" cy="214" r="9" fill="#FFDDC5" opacity=".75"/><circle cx="154" cy="158" r="10" fill="#FFDDC5" opacity=".6"/>' +
  points([
    [46, 128, 2],
    [88, 96, 1.4],
    [30, 210, 1.5],
    [352, 92, 2],
    [318, 66, 1.4],
    [366, 180, 1.6],
    [120, 64, 1.6],
    [64, 262, 1.6],
    [350, 268, 1.4],
    [22, 300, 1.3],
  ])
    .map(([x, y, r]) => star(x, y, r, 0.9))
    .join('') +
  spark(70, 168, 9) +
  spark(336, 132, 11) +
  spark(234, 66, 7) +
  '<path d="M0 318C46 288 92 296 138 330V380H0zM390 300c-48-18-88-2-124 34v46h124z" fill="#5660A0"/>' +
  paddies +
  stand('water-buffalo', 206, 343, 118) +
  '<ellipse cx="264.500" cy="322" rx="6.500" ry="8.500" fill="#383838"/>' +
  `<g transform="translate(237 259) scale(1.16)">${child}</g>` +
  rice(40, 372, 1.1, '#1BB55C') +
  rice(66, 366, 0.8, '#1BB55C') +
  rice(330, 372, 1, '#1BB55C') +
  rice(358, 366, 1.2, '#1BB55C') +
  rice(302, 374, 0.7, '#1BB55C') +
  points([
    [58, 336, 2.2],
    [112, 356, 1.8],
    [318, 338, 2],
    [356, 322, 1.6],
    [284, 372, 1.8],
  ])
    .map(
      ([x, y, r]) =>
        `<circle cx="${x}" cy="${y}" r="${r * 2.6}" fill="#FFB847" opacity=".25"/><circle cx="${x}" cy="${y}" r="${r}" fill="#FEF6CB"/>`,
    )
    .join('');

/** Somebody before the moon, on a board. */
const cover = (sky: string, halo: string, ground: string, somebody: string): string =>
  `<rect width="140" height="168" fill="${sky}"/><circle cx="88" cy="70" r="62" fill="${halo}"/>` +
  `<circle cx="88" cy="70" r="44" fill="#FEF6CB"/>${somebody}` +
  `<rect y="132" width="140" height="36" fill="${ground}"/><rect y="132" width="140" height="5" fill="#FDCAA5"/>`;

/** Covers of the stories that the local backend tells. */
export const storyPictures = (): [string, string][] => [
  ['story-moon', writeSvg(390, 468, moon())],
  ['story-owl', writeSvg(140, 168, cover('#9FA8DA', '#B2C0E3', '#3E4989', stand('owl', 70, 133, 66)))],
  ['story-turtle', writeSvg(140, 168, cover('#B2C0E3', '#D5DDF0', '#006F65', stand('turtle', 70, 133, 46)))],
];
