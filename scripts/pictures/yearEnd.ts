/*
 * Builds pictures as SVG markup, each a plain string of shapes put together with `+`. Small
 * helpers return one shape each, scene functions join them with the figures and objects that the
 * imported modules draw, and the table at the end gives each finished picture a name to call it
 * by. What comes later in a string is painted over what comes before, so the order of the parts
 * decides what hides what. Nothing is kept between calls, and no randomness is used.
 */
import { recolor, themeColor } from './colors.ts';
import { place, writeShapes } from './drawing.ts';
import { letters } from './letters.ts';
import { bust, neighbours, people } from './people.ts';
import { row, stand } from './scenes.ts';

// The look back on the year: one street, from deep night to morning. Everything stands on the picture's lower edge.

const night = '#190631';
const wall = '#3E4989';
const stone = '#9FA8DA';
const gold = '#FACC10';
const amber = '#FFB847';
const orange = '#FF8228';
const cream = '#FEF6CB';
const board = themeColor('lightOrange6');

/**
 * To set `opacity`, `rx` must be passed too, as the window bars do with `0, 0.5`.
 */
const rect = (x: number, y: number, width: number, height: number, fill: string, rx = 0, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}" opacity="${opacity}"/>`;
const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
/**
 * A door or window whose top is a half circle as wide as the whole, with `foot` as its lower edge.
 * The height includes the round part, so it must be at least half the width. For the house door,
 * `arch(177, 380, 36, 50)`, the radius is 18: the sides rise to 348 and the top reaches 330.
 */
const arch = (x: number, foot: number, width: number, height: number, fill: string) => {
  const r = width / 2;
  return path(`M${x} ${foot}V${foot - height + r}a${r} ${r} 0 0 1 ${width} 0V${foot}z`, fill);
};
/**
 * `y` is the flat lower edge and the centre of the circle, so the shape rises to `y - r`.
 */
const halfSun = (x: number, y: number, r: number, fill: string) =>
  path(`M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}Z`, fill);

/** Bulbs on a string that hangs between two points. */
function bulbs(from: number, to: number, y: number, sag: number, count: number): string {
  // The hanging height at a share of the way from 0 to 1. It is 0 at both ends and exactly `sag`
  // in the middle, where 4 * 0.5 * 0.5 is 1.
  const at = (part: number) => [from + (to - from) * part, y + 4 * sag * part * (1 - part)] as const;
  const lamps = Array.from({ length: count }, (_, i) => {
    // The half step keeps lamps off the fixing points: with 7 lamps, they hang at 1/14, 3/14 and
    // so on to 13/14.
    const [x, foot] = at((i + 0.5) / count);
    return circle(x, foot + 5, 4.5, [gold, orange, recolor('#DD617D')][i % 3] ?? gold);
  });
  // A quadratic curve passes at half the depth of its control point, hence twice the sag here.
  // With the control point halfway along, it matches `at` everywhere, so the lamps stay on the
  // string; change both together.
  return line(`M${from} ${y}Q${(from + to) / 2} ${y + 2 * sag} ${to} ${y}`, stone, 1.5) + lamps.join('');
}

// 1: the street at night, and the ticket that lets the customer in.

const STREET = 320;
/**
 * Rows hold left edge, width, height and fill. Each house begins 4 units before the last one ends,
 * so no gap shows between them, and together they span 0 to 390.
 */
const street = (): string =>
  [
    [0, 62, 236, '#2D1850'],
    [58, 84, 292, '#3E2262'],
    [138, 66, 214, '#2D1850'],
    [200, 78, 264, '#3E2262'],
    [274, 56, 312, '#2D1850'],
    [326, 64, 246, '#3E2262'],
  ]
    .map(([x, width, height, fill], house) => {
      // The rows mix numbers and text, so TypeScript sees either in every place; the conversions
      // only settle the types.
      const [left, wide, high] = [Number(x), Number(width), Number(height)];
      // Two windows for every full 34 units of height: a house of 236 gets 6 rows, so 12 windows.
      // Which are lit follows from `i` and `house` alone: in the first house 0, 5 and 10, in the
      // second 1, 6 and 11. The street therefore looks the same in every picture.
      const windows = Array.from({ length: Math.floor(high / 34) * 2 }, (_, i) =>
        arch(
          left + wide * (i % 2 ? 0.58 : 0.2),
          STREET - high + 34 + Math.floor(i / 2) * 34,
          14,
          19,
          (i * 7 + house * 3) % 5 === 0 ? gold : night,
        ),
      );
      return rect(left, STREET - high, wide, high, String(fill)) + windows.join('');
    })
    .join('');

/** The same street, far away. */
const farStreet = (x: number, foot: number, scale: number): string =>
  `<g transform="translate(${x} ${foot - STREET * scale}) scale(${scale})">${street()}</g>`;

/**
 * The text to letter, the object for the emblem and the paper colour. `as const` keeps each row a
 * tuple, from which `ticket` takes the type of its parameter.
 */
const TICKETS = {
  Plus: ['zuPlus', 'star', recolor('#FFAB6F')],
  Vip: ['zuVIP', 'crown', amber],
  VVip: ['zuVVIP', 'gem-stone', gold],
} as const;

function ticket([name, emblem, paper]: (typeof TICKETS)[keyof typeof TICKETS]): string {
  // A ticket of 312 by 150 with rounded corners. The two arcs of radius 15 turn inwards and cut
  // the notches between 60 and 90 on either side.
  const body =
    'M14 0H298a14 14 0 0 1 14 14V60a15 15 0 0 0 0 30v46a14 14 0 0 1-14 14H14a14 14 0 0 1-14-14V90a15 15 0 0 0 0-30V14A14 14 0 0 1 14 0z';
  const lettering = letters(name, night);
  // Fits the name into 150 by 34 without distorting it. A box of 200 by 20 becomes 150 by 15; one
  // of 100 by 40 stops at the height of 34 and is 85 wide. `wide` then centres it on 201, the
  // middle of the pale panel.
  const height = Math.min(34, (150 * lettering.box.height) / lettering.box.width);
  const wide = (height * lettering.box.width) / lettering.box.height;
  return (
    path(body, paper) +
    rect(104, 14, 194, 122, '#FFFFFF', 8, 0.4) +
    line('M92 12v10M92 34v10M92 56v10M92 78v10M92 100v10M92 122v10', night, 2.5) +
    circle(50, 75, 30, night) +
    stand(emblem, 50, 94, 38, 38) +
    writeShapes(place(lettering, 201 - wide / 2, 50 - height / 2 + 4, height)) +
    line('M150 88h102', night, 2) +
    Array.from({ length: 22 }, (_, i) => rect(140 + i * 5.6, 100, i % 3 ? 2 : 3.6, 20, night)).join('')
  );
}

// 2: the house. Every window is lit here; the app draws the blinds of those that are not.

const THINGS: Record<number, [thing: string, height: number]> = {
  3: ['potted-plant', 22],
  7: ['black-cat', 24],
  14: ['teapot', 18],
  17: ['lotion-bottle', 20],
  25: ['potted-plant', 20],
  28: ['bucket', 20],
};

/**
 * Windows count from 0 to 29, row by row from the top, five to a row; the keys of `THINGS` use the
 * same count. Index 7 is the third window of the second row, at x 180 with its foot at 128, and
 * holds the cat. An object takes the place of the window bars.
 */
function pane(index: number): string {
  const [x, foot] = [90 + 45 * (index % 5), 84 + 44 * Math.floor(index / 5)];
  const thing = THINGS[index];
  // Amber falls on every third index, gold on the rest.
  const light = (index * 7) % 3 ? gold : amber;
  const inside = thing
    ? stand(thing[0], x + 15, foot, thing[1], 24)
    : rect(x + 14, foot - 34, 2, 34, wall, 0, 0.5) + rect(x, foot - 17, 30, 2, wall, 0, 0.5);
  return arch(x, foot, 30, 34, light) + inside + rect(x - 3, foot, 36, 3, stone, 1.5);
}

const awning = (x: number) =>
  rect(x + 4, 336, 64, 28, night, 4, 0.45) +
  rect(x, 332, 72, 10, orange, 4) +
  [6, 30, 54].map((at) => rect(x + at, 332, 12, 10, cream)).join('');

/** The more visits, the more festive. */
const house = (party: 0 | 1 | 2): string =>
  rect(266, 4, 26, 22, wall, 3) +
  rect(262, 1, 34, 7, stone, 3) +
  rect(62, 22, 266, 12, stone, 4) +
  rect(70, 30, 250, 350, wall) +
  Array.from({ length: 30 }, (_, index) => pane(index)).join('') +
  rect(70, 316, 250, 6, stone) +
  arch(177, 380, 36, 50, gold) +
  path('M177 380v-32a18 18 0 0 1 18-18v50z', orange) +
  awning(82) +
  awning(236) +
  stand('deciduous-tree', 36, 380, 92).replaceAll(recolor('#1BB55C'), '#006F65') +
  stand('motor-scooter', 346, 380, 50) +
  (party > 0 ? bulbs(66, 195, 33, 7, 7) + bulbs(195, 324, 33, 7, 7) : '') +
  (party > 1 ? stand('crown', 150, 23, 24) : '');

// 3: a shop window with what Vindaro does.

const services = (): string =>
  arch(35, 340, 320, 340, stone) +
  arch(43, 340, 304, 332, '#FFE3B0') +
  [132, 236].map((y) => rect(43, y, 304, 6, recolor('#B55C1C'))).join('') +
  row(['teapot', 't-shirt', 'lotion-bottle'], 112, 278, 132, 54) +
  row(['iron', 'pot-of-food', 'basket', 'washing-machine'], 62, 328, 236, 58) +
  row(['bucket', 'teddy-bear', 'couch-and-lamp', 'broom'], 58, 326, 340, 66);

// 4 and 6: people at their windows and on the balcony.

const heart = (x: number, y: number, size: number) => stand('red-heart', x, y, size);

/**
 * `inside` is painted over the wall and the ledge, but under the ground floor.
 */
const front = (inside: string): string =>
  rect(18, 0, 354, 14, stone, 4) +
  rect(28, 12, 334, 288, wall) +
  rect(28, 224, 334, 6, stone) +
  inside +
  rect(46, 252, 96, 48, night, 4, 0.45) +
  rect(248, 252, 96, 48, night, 4, 0.45) +
  arch(165, 300, 60, 62, gold) +
  path('M165 300v-32a30 30 0 0 1 30-30v62z', orange);

/** Someone at a lit window; the sill covers the rest of them. */
const atWindow = (x: number, width: number, who: string | undefined): string => {
  // Without a name, or with one that `people` does not know, the window stays dark.
  const person = who ? people[who] : undefined;
  // Shrinks or stretches the 100 units of a bust to 98% of the window's width. Together with the
  // shift below, that centres it and puts its lower edge at 190, on the sill.
  const scale = (width * 0.98) / 100;
  const sun = person ? circle(x, 190 - width * 0.52, width * 0.4, amber) : '';
  return (
    arch(x - width / 2 - 5, 190, width + 10, width * 1.24 + 5, stone) +
    arch(x - width / 2, 190, width, width * 1.24, person ? cream : night) +
    sun +
    (person
      ? `<g transform="translate(${x - width * 0.49} ${190 - width * 0.98}) scale(${scale})">${bust(person)}</g>`
      : '') +
    rect(x - width / 2 - 10, 190, width + 20, 7, board, 3)
  );
};

/**
 * The hearts come last because their places, 140 and 250, lie on the frame of the middle window,
 * which reaches from 138 to 252.
 */
const favourites = (): string =>
  front(
    atWindow(86, 82, 'tasker-03') +
      atWindow(195, 104, 'tasker-01') +
      atWindow(304, 82, 'tasker-08') +
      bulbs(28, 362, 30, 8, 14) +
      heart(140, 190, 20) +
      heart(250, 190, 20),
  );

/**
 * The middle window is first drawn dark for its frame, then covered by a lit arch of the same
 * size. Its sill is repeated at the same place, over the cat and the plant.
 */
const noFavourites = (): string =>
  front(
    atWindow(86, 82, undefined) +
      atWindow(195, 104, undefined) +
      arch(143, 190, 104, 129, gold) +
      stand('cat', 178, 190, 52) +
      stand('potted-plant', 222, 190, 46) +
      rect(133, 190, 124, 7, board, 3) +
      atWindow(304, 82, undefined),
  );

const friends = (count: number): string => {
  // Above three, people are smaller and closer. Five then reach from 9 to 381; at the larger size
  // and step they would run past both edges of the street's 390 units.
  const size = count > 3 ? 92 : 108;
  const step = count > 3 ? 70 : 92;
  const seats = neighbours.slice(0, count).map(([person, shirt], i) => {
    // The left edge of a seat, with the whole row centred on 195. For four people, the first
    // starts at 44 and the last ends at 346.
    const x = 195 + (i - (count - 1) / 2) * step - size / 2;
    // Those in the second row look over the shoulders of the others.
    return {
      i,
      markup: `<g transform="translate(${x} ${198 - size - (i % 2) * 14}) scale(${size / 100})">${bust(person, { shirt: recolor(shirt) })}</g>`,
    };
  });
  // Painted first, so that the others cover them: five people come in the order 1, 3, 0, 2, 4.
  const behind = seats.filter(({ i }) => i % 2).concat(seats.filter(({ i }) => i % 2 === 0));
  const rails = Array.from({ length: 15 }, (_, i) => rect(20 + i * 25, 190, 6, 70, stone, 2)).join('');
  const things = count
    ? ''
    : stand('hot-beverage', 150, 184, 34) + stand('love-letter', 205, 184, 34) + stand('potted-plant', 318, 184, 76);
  // The balcony must follow the people. Busts end at 198, or at 184 in the raised row, both below
  // the top of the handrail at 182, which hides where they stop.
  return (
    rect(8, 14, 7, 180, wall, 3) +
    rect(375, 14, 7, 180, wall, 3) +
    bulbs(12, 378, 20, 16, 13) +
    behind.map(({ markup }) => markup).join('') +
    things +
    rect(12, 190, 366, 70, '#2D2B61') +
    rails +
    rect(6, 182, 378, 10, board, 4) +
    rect(6, 250, 378, 10, wall)
  );
};

// 5: the sun in the colour of the tier.

const tierSun = (halo: string, ring: string, sun: string): string =>
  halfSun(195, 230, 195, halo) + halfSun(195, 230, 158, ring) + halfSun(195, 230, 120, sun);

// 7: the time that was left for other things.

const leisure = (...things: [name: string, x: number, height: number][]): string =>
  things.map(([name, x, height]) => stand(name, x, 220, height)).join('');

const STARS = [
  [28, 70, 2],
  [352, 72, 2.5],
  [9, 176, 1.5],
  [381, 200, 2],
  [12, 296, 2],
  [379, 318, 2.5],
  [30, 388, 1.5],
  [352, 404, 2],
  [120, 30, 1.5],
  [262, 22, 1.5],
] as const;

/**
 * Functions, so that a picture is drawn only when asked for. The names are plain strings to the
 * compiler, which will not notice a misspelt one.
 */
export const yearEndDrawings: Record<string, () => string> = {
  yearStars: () => STARS.map(([x, y, r]) => circle(x, y, r, '#D8D8D8')).join(''),
  yearStreet: street,
  // At this scale a street is 167.7 wide, so two of them, 165 apart, fill the width of 330.
  yearInvitation: () =>
    rect(0, 0, 330, 363, night) +
    halfSun(165, 338, 190, '#2D1850') +
    halfSun(165, 338, 140, '#3E2262') +
    farStreet(0, 338, 0.43) +
    farStreet(165, 338, 0.43) +
    rect(0, 338, 330, 7, board) +
    stand('party-popper', 62, 338, 92) +
    stand('motor-scooter', 270, 338, 54),
  // Sun and street run past the right edge at 390, to 439 and 417, while everything left of 223
  // stays plain.
  yearBanner: () =>
    rect(0, 0, 390, 133, night) +
    halfSun(331, 124, 108, '#2D1850') +
    farStreet(300, 124, 0.3) +
    rect(0, 124, 390, 5, board) +
    stand('party-popper', 334, 124, 46),
  yearSpark: () => path('M10 0C11 7 13 9 20 10C13 11 11 13 10 20C9 13 7 11 0 10C7 9 9 7 10 0z', cream),
  yearTicketPlus: () => ticket(TICKETS.Plus),
  yearTicketVip: () => ticket(TICKETS.Vip),
  yearTicketVVip: () => ticket(TICKETS.VVip),
  // The steps add up: 1 brings the bulbs, 2 the bulbs and the crown.
  yearHouse: () => house(0),
  yearHouseBulbs: () => house(1),
  yearHouseCrown: () => house(2),
  yearServices: services,
  yearFavourites: favourites,
  yearNoFavourites: noFavourites,
  yearBronze: () => tierSun('#5E2A5A', '#9D4559', recolor('#E87624')),
  yearSilver: () => tierSun('#4A3F78', '#78818A', recolor('#D8D8D8')),
  yearGold: () => tierSun('#7A3F52', recolor('#E87624'), gold),
  yearPlatinum: () => tierSun(wall, stone, '#FFFFFF'),
  ...Object.fromEntries([0, 1, 2, 3, 4, 5].map((count) => [`yearFriends${count}`, () => friends(count)])),
  yearRest: () => leisure(['potted-plant', 62, 96], ['mantelpiece-clock', 176, 150], ['hot-beverage', 300, 78]),
  yearLongRest: () => leisure(['mantelpiece-clock', 76, 120], ['couch-and-lamp', 232, 190], ['hot-beverage', 356, 54]),
  yearLongestRest: () =>
    leisure(['trophy', 44, 88], ['couch-and-lamp', 186, 200], ['mantelpiece-clock', 338, 90], ['cat', 106, 56]),
};
