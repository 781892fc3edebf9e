/*
 * Draws the pictures for nails, make-up, hair, care products and massages. Three tables hold
 * functions that compose markup from hands, feet, faces and objects inside a common frame, later
 * parts covering earlier ones; a fourth just lists grounds and objects for `room`. The exported
 * function walks the four tables, gives each its size, and sends the markup of the first three
 * through `clean` before writing it. Hands and feet are drawn around their own origin and then
 * moved, while everything on a face uses the coordinates of `bust`.
 */
import { recolor, themeColor } from './colors.ts';
import { readShapes, writeShapes, writeSvg } from './drawing.ts';
import { bust } from './people.ts';
import { room, stand } from './scenes.ts';

// What the local backend shows of massages and of beauty care.

const rose = recolor('#DD617D');
const blush = recolor('#F3D0D8');
const berry = recolor('#9D4559');
const navy = themeColor('THIRD_COLOR_1');
/**
 * The colours called lilac and peach in rewards.ts are fixed values of their own; these two follow
 * the theme, so a change to one does not reach the other.
 */
const lilac = themeColor('THIRD_COLOR');
const sky = themeColor('THIRD_COLOR_2');
const sun = themeColor('yellow');
const orange = themeColor('PRIMARY_COLOR');
const peach = themeColor('lightOrange5');
const morning = themeColor('lightOrange');
const board = themeColor('lightOrange6');
const wall = themeColor('lightOrange2');
const veil = themeColor('lightGrey3');

const black = '#2B2440';
const brown = '#5A3420';
const SKIN = '#F1C6A5';
const SHADE = '#E3AC86';

/**
 * The radius comes after the fill here, the other way round from `rounded` in scenes.ts.
 */
const rect = (x: number, y: number, width: number, height: number, fill: string, rx = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}"/>`;
const circle = (cx: number, cy: number, r: number, fill: string) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * Round caps reach half the width beyond both ends. Fingers depend on it: a stroke of 24 ends in a
 * round tip 12 beyond its last point.
 */
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

// --- Hands and feet ---------------------------------------------------------------------------------------------

/** A hand that rises, fingers from left to right; nails as far beyond the tips as `long` says. */
function hand(x: number, y: number, nail: string, shine: string, long = 0): string {
  // Middle lines from root to tip, relative to the hand's origin; upwards is negative. Root and
  // tip must differ, because the nail divides by the distance between them.
  const fingers: [fromX: number, fromY: number, tipX: number, tipY: number, width: number][] = [
    [-31, 4, -45, -79, 23],
    [-10, -4, -14, -104, 24],
    [13, -4, 18, -100, 24],
    [34, 4, 48, -72, 21],
  ];
  const nailOf = (fromX: number, fromY: number, tipX: number, tipY: number, width: number) => {
    const length = Math.hypot(tipX - fromX, tipY - fromY);
    // The finger's direction with length 1, so that distances along it count in the same units for
    // a leaning finger as for an upright one.
    const [dx, dy] = [(tipX - fromX) / length, (tipY - fromY) / length];
    const own = width * 0.62;
    // A point `distance` beyond the tip and `aside` across the finger. For one that points
    // straight up the direction is 0, -1, so a positive `aside` goes to the left and the shine
    // lies there.
    const along = (distance: number, aside = 0) =>
      `${tipX + dx * distance + dy * aside} ${tipY + dy * distance - dx * aside}`;
    // For a width of 24 the nail is 14.88 wide and its cap adds 7.44. With `long` 0 it ends 8.44
    // beyond the tip, inside the 12 of skin; with 12 it ends at 20.44 and stands out over the
    // finger.
    return (
      line(`M${along(-9)}L${along(1 + long)}`, nail, own) +
      line(`M${along(-9, own * 0.18)}L${along(long - 3, own * 0.18)}`, shine, 2.2)
    );
  };
  // The thumb comes before the palm, which hides its root; the creases come last, over palm and
  // fingers. The wrist goes down to 180, far enough to run out of the picture wherever the hand is
  // placed here.
  return `<g transform="translate(${x} ${y})">${
    line('M-26 52L-66 6', SKIN, 25) +
    nailOf(-26, 52, -66, 6, 25) +
    rect(-43, -14, 88, 92, SKIN, 30) +
    rect(-27, 40, 56, 140, SKIN, 10) +
    fingers
      .map(([a, b, c, d, width]) => line(`M${a} ${b}L${c} ${d}`, SKIN, width) + nailOf(a, b, c, d, width))
      .join('') +
    line('M-20.5 2l-1-11M1.5 -2v-12M23.5 2l1-11', SHADE, 2) +
    line('M-27 34q10 10 8 26', SHADE, 2)
  }</g>`;
}

/** A foot seen from above; `side` -1 is the left one. */
function foot(x: number, y: number, side: number, nail: string, shine: string): string {
  // The big toe first, at the side of growing x. A `side` of -1 mirrors the whole group, nails and
  // shine included.
  const toes: [x: number, y: number, r: number][] = [
    [18, -74, 14],
    [-4, -82, 9.5],
    [-20, -76, 8.5],
    [-33, -66, 8],
    [-43, -53, 7.5],
  ];
  // Nails are measured from the toe's radius: for 14 the nail is 15.68 wide, centred on the toe,
  // and starts 11.76 above its middle.
  return `<g transform="translate(${x} ${y}) scale(${side} 1)">${
    path('M33 -60C36 -20 22 10 24 50C26 84 -22 84 -24 50C-25 20 -52 -10 -50 -48C-48 -78 30 -84 33 -60Z', SKIN) +
    toes
      .map(
        ([a, b, r]) =>
          circle(a, b, r, SKIN) +
          rect(a - r * 0.56, b - r * 0.84, r * 1.12, r * 1.2, nail, r * 0.5) +
          rect(a - r * 0.3, b - r * 0.6, 2, r * 0.6, shine, 1),
      )
      .join('')
  }</g>`;
}

// --- Faces ------------------------------------------------------------------------------------------------------

/** Closed, with colour on the lids. */
const lids = (shadow: string, lash = 1.6) =>
  `<path d="M36.5 46.500a5.500 5 0 0 1 11 0zM52.500 46.500a5.500 5 0 0 1 11 0z" fill="${shadow}"/>` +
  `<path d="M36.500 46.500q5.500 4 11 0M52.500 46.500q5.500 4 11 0" fill="none" stroke="${black}" stroke-width="${lash}" stroke-linecap="round"/>` +
  (lash > 2
    ? `<path d="M36.800 47.500l-2.200 1.800M39 48.600l-1.200 2.200M63.200 47.500l2.200 1.800M61 48.600l1.200 2.200" fill="none" stroke="${black}" stroke-width="1.100" stroke-linecap="round"/>`
    : '');
/**
 * Spans 43.5 to 56.5, so it is centred on 50 like the two lids; the face's middle line lies there.
 */
const lips = (color: string) => path('M43.500 59.500q3.500-2.500 6.500-1q3-1.500 6.500 1q-6.500 6-13 0z', color);

/**
 * Taken from the parameters of `bust`, so `customer` and `guest` follow when its signature
 * changes.
 */
type Face = Parameters<typeof bust>;

/** A customer before the window, shoulders behind the sill's edge. */
const customer = (...[person, look]: Face) => `<g transform="translate(-1 64) scale(2.4)">${bust(person, look)}</g>`;
/**
 * Repeats the transform of `customer`, and both must change together. The ears' places, 29.5 and
 * 70.5, lie equally far from the face's middle at 50.
 */
const earrings = (color: string) =>
  `<g transform="translate(-1 64) scale(2.4)">${circle(29.5, 56, 2.2, color) + circle(70.5, 56, 2.2, color)}</g>`;

/** Small flowers in the hair. */
const wreath = () =>
  [
    [78, 140],
    [93, 124],
    [112, 117],
    [132, 119],
    [150, 130],
  ]
    .map(([x = 0, y = 0], index) => circle(x, y, 7, index % 2 ? '#FFFFFF' : rose) + circle(x, y, 2.6, sun))
    .join('');

const asian = { skin: SKIN, color: black } as const;

// --- The pictures -----------------------------------------------------------------------------------------------

const [WIDTH, HEIGHT] = [234, 304];

/** A window, a sill, and what it is about before them. */
const tall = (ground: string, content: string) =>
  rect(0, 0, WIDTH, HEIGHT, ground) +
  path('M37 236V112a80 80 0 0 1 160 0V236z', '#FFFFFF') +
  path('M65 236a52 52 0 0 1 104 0z', sun) +
  rect(114.5, 32, 5, 204, ground) +
  rect(37, 146, 160, 5, ground) +
  rect(0, 236, WIDTH, 7, board) +
  rect(0, 243, WIDTH, 61, wall) +
  content;

/**
 * Functions instead of finished strings, so the markup is made when the exported function asks for
 * it. The keys become file names.
 */
const TALL: Record<string, () => string> = {
  nailHands: () => tall(blush, stand('polish-bottle', 206, 236, 50) + hand(117, 214, rose, blush)),
  nailLong: () => tall(sky, stand('tulip', 30, 236, 74) + hand(117, 218, navy, lilac, 12)),
  // The feet stand 40 to either side of the window's middle, mirrored so that the big toes meet
  // inside. The navy strokes cover the heels, reaching up to 229 with their caps and down past the
  // lower edge at 304; the lilac ones cross them last.
  nailFeet: () =>
    tall(
      peach,
      foot(77, 196, 1, orange, morning) +
        foot(157, 196, -1, orange, morning) +
        line('M77 262v60M157 262v60', navy, 66) +
        line('M47 236h60M127 236h60', lilac, 9),
    ),
  // 117 is the middle of the window and 236 the top of the sill; the object stands there before
  // the sun.
  typePolish: () => tall(blush, stand('polish-bottle', 117, 236, 124)),
  typeGel: () => tall(sky, stand('polish-bottle-blue', 117, 236, 124)),
  typeMassage: () => tall(peach, stand('lotion-bottle', 117, 236, 118)),
  typeScrub: () => tall(sky, stand('soap', 117, 236, 84)),
  makeupEveryday: () =>
    tall(peach, customer({ ...asian, hair: 'bob' }, { shirt: lilac, eyes: lids(blush), mouth: lips(rose) })),
  // A lash width above 2 makes `lids` add single lashes at the outer corners; the default of 1.6
  // leaves them out.
  makeupParty: () =>
    tall(
      sky,
      customer({ ...asian, hair: 'bun' }, { shirt: berry, eyes: lids(lilac, 2.2), mouth: lips(berry) }) + earrings(sun),
    ),
  // The veil has to come first to fall behind the head, the wreath after the customer to lie on
  // the hair. Both use the picture's coordinates, not those of the face. The bouquet's foot is the
  // lower edge, 304.
  makeupWedding: () =>
    tall(
      blush,
      path('M50 304C44 190 62 92 118 92C174 92 192 190 186 304z', veil) +
        customer({ ...asian, hair: 'parted' }, { shirt: '#FFFFFF', eyes: lids(blush, 2.2), mouth: lips(rose) }) +
        wreath() +
        stand('bouquet', 168, 304, 78),
    ),
  makeupNatural: () =>
    tall(
      wall,
      customer({ skin: SKIN, color: brown, hair: 'long' }, { shirt: sky, eyes: lids(SHADE), mouth: lips('#D98A7A') }),
    ),
  // The two white spots go over the finished face with the same transform as `customer`, 13.5 to
  // either side of its middle.
  makeupGlowing: () =>
    tall(
      peach,
      customer({ skin: SKIN, color: black, hair: 'ponytail' }, { shirt: rose, eyes: lids(sun), mouth: lips(rose) }) +
        `<g transform="translate(-1 64) scale(2.4)">${circle(36.5, 52.5, 2.4, '#FFFFFF') + circle(63.5, 52.5, 2.4, '#FFFFFF')}</g>`,
    ),
  hairStyling: () =>
    tall(sky, customer({ ...asian, hair: 'long' }, { shirt: rose }) + stand('hair-pick', 206, 236, 46)),
  hairCut: () => tall(peach, customer({ ...asian, hair: 'bob' }, { shirt: navy }) + stand('scissors', 203, 236, 44)),
  hairRoots: () =>
    tall(
      blush,
      customer({ skin: SKIN, color: brown, hair: 'parted' }, { shirt: lilac }) + stand('paintbrush', 205, 236, 46),
    ),
  hairColor: () =>
    tall(
      sky,
      customer({ skin: SKIN, color: '#B55C1C', hair: 'long' }, { shirt: peach }) +
        stand('artist-palette', 205, 236, 42),
    ),
};

/**
 * The board begins at 136 and is 7 high, so it ends exactly at the lower edge of 143. Window and
 * sun are both centred on 280.
 */
const [WIDE, LOW] = [358, 143];

/** A window at the right; the words stand at the left. */
const wide = (ground: string, content: string) =>
  rect(0, 0, WIDE, LOW, ground) +
  path('M224 136V76a56 56 0 0 1 112 0V136z', '#FFFFFF') +
  path('M244 136a36 36 0 0 1 72 0z', sun) +
  rect(0, 136, WIDE, 7, board) +
  content;
/**
 * Brings the face's middle to the window's: 222 + 50 * 1.16 = 280.
 */
const guest = (...[person, look]: Face) => `<g transform="translate(222 31) scale(1.16)">${bust(person, look)}</g>`;

const BANNERS: Record<string, () => string> = {
  beautyMakeup: () =>
    wide(blush, guest({ ...asian, hair: 'bun' }, { shirt: berry, eyes: lids(lilac, 2.2), mouth: lips(berry) })),
  beautyHair: () => wide(sky, guest({ skin: SKIN, color: '#B55C1C', hair: 'long' }, { shirt: peach })),
  // The hand is drawn around 0, 0 so that the outer group can scale it about its origin. Its wrist
  // would end at 112 + 180 * 0.66 = 230.8 and is cut off by the lower edge.
  beautyNails: () => wide(peach, `<g transform="translate(280 112) scale(.66)">${hand(0, 0, rose, blush)}</g>`),
};

/** Three finger tips, near by. */
const tips = (ground: string, draw: (x: number, y: number) => string) =>
  rect(0, 0, 130, 130, ground) +
  [
    [29, 46],
    [65, 30],
    [101, 42],
  ]
    .map(([x = 0, y = 0]) => rect(x - 16, y, 32, 130, SKIN, 16) + draw(x, y))
    .join('');
/**
 * The finger tip is 32 wide, so 5 of skin remain at both sides and above the nail.
 */
const nail = (x: number, y: number, color: string) => rect(x - 11, y + 5, 22, 36, color, 10);

/** Something on the shelf. */
const product = (content: string) => rect(0, 0, 130, 130, wall) + rect(0, 110, 130, 6, board) + content;

/**
 * Objects on the shelf need 110 as their foot, the upper edge of the board in `product`.
 */
const SQUARE: Record<string, () => string> = {
  careLotion: () => product(stand('lotion-bottle', 65, 110, 82)),
  careOil: () => product(stand('candle', 88, 110, 50) + stand('lotion-bottle', 46, 110, 74)),
  careShampoo: () => product(stand('soap', 88, 110, 40) + stand('lotion-bottle', 46, 110, 74)),
  // One closed eye fills the picture, without shelf. The lash line is lowest in the middle, at 62
  // + 34 / 2 = 79, which is where the middle lash starts; the others start near the curve and fan
  // outwards.
  careLashes: () =>
    rect(0, 0, 130, 130, SKIN) +
    path('M22 62q43 -44 86 0z', blush) +
    line('M22 62q43 34 86 0', black, 5) +
    [
      [28, 68, -9, 11],
      [44, 76, -6, 14],
      [65, 79, 0, 16],
      [86, 76, 6, 14],
      [102, 68, 9, 11],
    ]
      .map(([x = 0, y = 0, dx = 0, dy = 0]) => line(`M${x} ${y}l${dx} ${dy}`, black, 3.5))
      .join('') +
    line('M20 34q45 -26 90 -2', brown, 7),
  nailPlain: () => tips(wall, (x, y) => nail(x, y, rose) + line(`M${x - 5} ${y + 15}v12`, blush, 2.5)),
  // The arc rises from `y` + 15 to `y` + 5, the nail's upper edge, and the way back bends up to
  // `y` + 11.5, so the white is 6.5 high in the middle.
  nailFrench: () =>
    tips(wall, (x, y) => nail(x, y, blush) + path(`M${x - 11} ${y + 15}a11 10 0 0 1 22 0q-11 -7 -22 0z`, '#FFFFFF')),
  nailArt: () =>
    tips(wall, (x, y) => {
      // Five petals, 360 / 5 = 72 degrees apart.
      const petals = [0, 72, 144, 216, 288].map((angle) => {
        const turn = (angle * Math.PI) / 180;
        // Angle 0 points straight up and the angles grow clockwise: at 72 degrees the petal lies
        // 4.28 to the right of the flower's middle and 1.39 above it.
        return circle(x + 4.5 * Math.sin(turn), y + 20 - 4.5 * Math.cos(turn), 3.2, '#FFFFFF');
      });
      // The yellow middle comes last because the petals reach to within 1.3 of the centre; its
      // radius of 2.4 covers their inner ends.
      return nail(x, y, navy) + petals.join('') + circle(x, y + 20, 2.4, sun);
    }),
};

/**
 * Grounds are names that the theme resolves, not hex values. `room` puts the first half of the
 * objects left of the sun and the rest right, here one on each side.
 */
const ROOMS: Record<string, [ground: string, ...objects: string[]]> = {
  massageThai: ['lightOrange4', 'folding-hand-fan', 'potted-plant'],
  massageOil: ['lightOrange2', 'lotion-bottle', 'candle'],
  massageFoot: ['lightOrange8', 'thong-sandal', 'hibiscus'],
};

/**
 * Hand-written markup is read into shapes and written out again, so the tables may use just what
 * `readShapes` understands. Rooms skip this step, since `room` already does the same with its own
 * markup.
 */
const clean = (markup: string) => writeShapes(readShapes(markup));

/** File names without their ending, each with its picture. */
export const wellnessPictures = (): [string, string][] => [
  ...Object.entries(TALL).map(([name, draw]): [string, string] => [name, writeSvg(WIDTH, HEIGHT, clean(draw()))]),
  ...Object.entries(BANNERS).map(([name, draw]): [string, string] => [name, writeSvg(WIDE, LOW, clean(draw()))]),
  ...Object.entries(SQUARE).map(([name, draw]): [string, string] => [name, writeSvg(130, 130, clean(draw()))]),
  ...Object.entries(ROOMS).map(([name, [ground, ...objects]]): [string, string] => [
    name,
    writeSvg(360, 180, room(360, 180, objects, themeColor(ground))),
  ]),
];
