/*
 * Composes scenes as strings of svg markup, which are looked up by name in illustrations and drawn
 * only when their function is called. Small helpers give shapes, larger ones give rooms, windows,
 * doors and furniture, and an entry joins them in painting order, so what is added later covers
 * what came before. Things stand by a foot, the height of the board or floor under them, so moving
 * a board means moving the foot of what stands on it. The colours are read from the theme once, on
 * import.
 */
import { accountDrawings } from './account.ts';
import { recolor, themeColor } from './colors.ts';
import { place, transformShapes, writeShapes } from './drawing.ts';
import { object } from './glyphs.ts';
import { massageDrawings } from './massage.ts';
import { bust } from './people.ts';
import { archedWindow, type Mood, risenSun, room, row, stand } from './scenes.ts';
import { yearEndDrawings } from './yearEnd.ts';

const orange = themeColor('PRIMARY_COLOR');
const green = themeColor('SECONDARY_COLOR');
const navy = themeColor('THIRD_COLOR_1');
const lilac = themeColor('THIRD_COLOR');
const sky = themeColor('THIRD_COLOR_2');
const sun = themeColor('yellow');
const board = themeColor('lightOrange6');
const wall = themeColor('lightOrange2');
const morning = themeColor('lightOrange');
const paper = themeColor('lightOrange8');

const rect = (x: number, y: number, width: number, height: number, fill: string, rx = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}"/>`;
const circle = (cx: number, cy: number, r: number, fill: string) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
/**
 * The upper half of a disc, with y as its flat edge: at 128, 204 with radius 98 it runs from 30 to
 * 226.
 */
const halfSun = (x: number, y: number, r: number, fill = sun) =>
  path(`M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}Z`, fill);

/**
 * The object is first placed as usual and then reflected about its own middle: each x becomes
 * twice the middle less x. With the middle at 300, a point at 280 lands at 320, so the thing turns
 * round without leaving its spot.
 */
function mirrored(name: string, middle: number, foot: number, height: number): string {
  const drawing = object(name);
  const width = (drawing.box.width * height) / drawing.box.height;
  const standing = place(drawing, middle - width / 2, foot - height, height);
  return writeShapes(transformShapes(standing, [-1, 0, 0, 1, middle * 2, 0]));
}

/** The app's own mark in a square of 256: an open day behind a door that says done. */
export const mark = (): string =>
  halfSun(128, 204, 98) +
  rect(80, 66, 96, 138, orange, 9) +
  line('M103 130l17 17l33-35', '#FFFFFF', 14) +
  circle(162, 172, 5, '#FFFFFF') +
  rect(16, 204, 224, 13, board, 6.5);

/** The mark in one ink, white, with what is left out of it black. */
export const stencil = (): string =>
  path('M30 204a98 98 0 0 1 196 0z', '#FFFFFF') +
  rect(68, 54, 120, 150, '#000000', 16) +
  rect(80, 66, 96, 138, '#FFFFFF', 9) +
  line('M103 130l17 17l33-35', '#000000', 16) +
  rect(16, 204, 224, 13, '#FFFFFF', 6.5);

/**
 * The content is drawn for a square of 256. The move stands outside the scaling, so x and y count
 * in the units of the finished picture.
 */
const scaled = (content: string, size: number, x = 0, y = 0) =>
  `<g transform="translate(${x} ${y}) scale(${size / 256})">${content}</g>`;

/** The half sun in front of which a damaged thing stands; its foot is at 155, where the card begins. */
const dawn = (x: number, content: string) =>
  rect(0, 0, 390, 195, morning) + circle(x, 155, 92, themeColor('lightOrange5')) + circle(x, 155, 74, sun) + content;

/**
 * Drawn round the origin, so x and y are its centre and it turns about that. All but the dots'
 * radius grows with the length: 48 long is 17.28 high, with a pad of 16 in the middle.
 */
const plaster = (x: number, y: number, length: number, angle: number) => {
  const height = length * 0.36;
  const dots = [-0.1, 0, 0.1].flatMap((dx) => [-0.06, 0.06].map((dy) => circle(length * dx, length * dy, 1.2, orange)));
  return `<g transform="translate(${x} ${y}) rotate(${angle})">${
    rect(-length / 2, -height / 2, length, height, recolor('#FFAB6F'), height / 2) +
    rect(-length / 6, -height / 2, length / 3, height, themeColor('lightOrange5')) +
    dots.join('')
  }</g>`;
};

/** Somebody at an arched window whose sill is at 163. */
const atWindow = (x: number, who: Parameters<typeof bust>[0], shirt: string) =>
  path(`M${x - 56} 163V102a56 56 0 0 1 112 0v61z`, '#FFFFFF') +
  path(`M${x - 50} 163V102a50 50 0 0 1 100 0v61z`, morning) +
  circle(x, 113, 41, sun) +
  `<g transform="translate(${x - 49} 69) scale(0.98)">${bust(who, { shirt })}</g>`;

/** What hangs over a small board, 32 by 28. */
const partOfDay = (content: string) => content + rect(0, 25, 32, 3, board, 1.5);

/**
 * A sun of separate beams. One number serves as the centre in both directions, so the picture is
 * square, and the beams begin at the distance from, which leaves the middle free.
 */
function rays(middle: number, reach: number, count: number, from = 0): string {
  return Array.from({ length: count }, (_, i) => {
    // A share of 0.5 is half the way to the next beam, so beams and gaps are equally wide: 16 of
    // them are 11.25 degrees each.
    const at = (share: number, r: number) => {
      const angle = ((i + share) * 2 * Math.PI) / count;
      return `${middle + r * Math.cos(angle)} ${middle + r * Math.sin(angle)}`;
    };
    // The two colours take turns, which closes evenly round the circle only for an even count.
    return path(
      `M${at(0, from)}L${at(0, reach)}L${at(0.5, reach)}L${at(0.5, from)}Z`,
      i % 2 ? sun : recolor('#FFAB6F'),
    );
  }).join('');
}

/** A room with its window on a wall, 390 wide; what the room is about stands on the floor. */
const plainRoom = (height: number, content: string) =>
  rect(0, 0, 390, height, wall) +
  rect(0, height - 22, 390, 22, morning) +
  rect(0, height - 22, 390, 5, board) +
  content;

/** What cools it hangs beside the morning sun. */
const coolRoom = (unit: string) =>
  plainRoom(140, archedWindow(46, 118, 96, 100, 'ready') + stand('potted-plant', 348, 118, 58) + unit);

/**
 * Grows from the middle of the 390 wide room, 48 for each seat. Five seats are 240 wide and begin
 * at 75, with the plant at 23 and the lamp at 359. A sixth would put the plant's middle at -1 and
 * push the lampshade past the right edge.
 */
function sofa(seats: number, corner = false): string {
  // The top of the floor in a room 170 high, since plainRoom lays a floor of 22. Change one and
  // the sofa floats or sinks.
  const foot = 148;
  const seat = 48;
  const width = seats * seat;
  const left = 195 - width / 2;
  // A back and a seat for each place, 2 narrower than the place, so a thin gap parts them.
  const cushions = Array.from(
    { length: seats },
    (_, i) =>
      rect(left + i * seat + 1, foot - 62, seat - 2, 40, navy, 7) +
      rect(left + i * seat + 1, foot - 34, seat - 2, 18, lilac, 5),
  ).join('');
  const legs =
    rect(left + 2, foot - 8, 5, 8, recolor('#8C4816')) + rect(left + width - 7, foot - 8, 5, 8, recolor('#8C4816'));
  const arm = (x: number) => rect(x, foot - 46, 16, 40, navy, 7);
  // With a corner, a long seat stands in for the left arm: it covers the first place and juts out
  // 14 beyond it.
  const long = corner
    ? rect(left - 14, foot - 34, seat + 14, 30, sky, 7) + rect(left - 14, foot - 20, seat + 14, 16, lilac, 5)
    : arm(left - 14);
  const lamp = left + width + 44;
  // The arms come after the cushions because they overlap the outer ones slightly; the small
  // pillow lies on top of both.
  return plainRoom(
    170,
    line(`M${lamp} ${foot}V52`, recolor('#78818A'), 3) +
      path(`M${lamp - 16} 56l7-24h18l7 24z`, sun) +
      rect(lamp - 12, foot - 4, 24, 4, recolor('#78818A'), 2) +
      legs +
      rect(left - 2, foot - 20, width + 4, 14, navy, 5) +
      cushions +
      long +
      arm(left + width - 2) +
      rect(left + 12, foot - 54, 22, 22, orange, 5) +
      stand('potted-plant', left - 52, foot, 54),
  );
}

/** At the right end of a band whose board runs on below it: the window, and before it what a question is about. */
const beforeWindow = (middle: number, content: string) =>
  path(`M${middle - 62} 112V76a62 62 0 0 1 124 0v36z`, themeColor('lightOrange5')) +
  halfSun(middle - 15, 112, 37) +
  line(`M${middle} 14V112M${middle - 62} 70H${middle + 62}`, themeColor('lightOrange4'), 5) +
  content;

/**
 * The feet end at 67, and the move down by 45 brings them to 112, the lower edge of the window in
 * beforeWindow. The cover's last shape, with the arms, is painted over the ends of back and seat,
 * and the pillow follows it.
 */
const couch = (cover: string, seat: string, seam: string, pillow: string) => {
  const wood = recolor('#8C4816');
  return `<g transform="translate(50 45)">${
    rect(8, 58, 5, 9, wood) +
    rect(101, 58, 5, 9, wood) +
    path('M14 22a8 8 0 0 1 8-8h33a2 2 0 0 1 2 2 2 2 0 0 1 2-2h33a8 8 0 0 1 8 8v26H14z', cover) +
    path('M14 40h43v14H14zM57.5 40H100v14H57.5z', seat) +
    line('M57.2 14v40', seam, 1) +
    path('M2 34a8 8 0 0 1 16 0v16h78V34a8 8 0 0 1 16 0v23a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4z', cover) +
    `<g transform="rotate(-8 30 32)">${rect(22, 24, 17, 17, pillow, 3)}</g>`
  }</g>`;
};

/** One curtain, gathered at the outer side; `tie` pulls it in at that height. */
function curtain(
  x: number,
  top: number,
  width: number,
  height: number,
  color: string,
  fold: string,
  tie?: number,
): string {
  // Folds at a quarter, half and three quarters of the width. They are straight and so are used
  // only where the curtain hangs free.
  const folds = [0.25, 0.5, 0.75]
    .map((share) => line(`M${x + width * share} ${top + 6}V${top + height - 5}`, fold, 2))
    .join('');
  if (tie === undefined) return rect(x, top, width, height, color, 3) + folds;
  // The side is told by the middle of a 390 wide picture: a curtain that begins left of 195 is
  // held at its left edge, any other at its right. The sign turns the same curve round for both.
  const inner = x < 195 ? 1 : -1;
  const outer = x < 195 ? x : x + width;
  // From full width at the top the cloth narrows to 0.38 of it at the tie and widens again to 0.72
  // at the foot. A width of 74 becomes 28 and then 53. The band is 0.42 wide, a little more than
  // the cloth, so it seems to grip it.
  return (
    path(
      `M${outer} ${top}h${inner * width}q${-inner * 4} ${tie * 0.7} ${-inner * width * 0.62} ${tie}q${inner * width * 0.3} ${(height - tie) * 0.4} ${inner * width * 0.34} ${height - tie}H${outer}Z`,
      color,
    ) + line(`M${outer} ${top + tie}h${inner * width * 0.42}`, sun, 5)
  );
}

/**
 * The glass first, then the two bars of the frame over it; the cross bar sits a little above the
 * middle.
 */
const pane = (x: number, y: number, width: number, height: number) =>
  rect(x, y, width, height, sky, 3) +
  rect(x + width / 2 - 2.5, y, 5, height, '#FFFFFF') +
  rect(x, y + height * 0.45, width, 5, '#FFFFFF');
const rod = (y: number, from = 100, to = 290) =>
  line(`M${from} ${y}H${to}`, recolor('#8C4816'), 5) + circle(from, y, 5, sun) + circle(to, y, 5, sun);

/**
 * Each row is the left edge, width and height of a house; its top is reckoned up from the foot
 * they share.
 */
const houses = (foot: number) =>
  [
    [8, 64, 40],
    [82, 50, 62],
    [142, 72, 36],
    [224, 54, 66],
    [288, 86, 42],
  ]
    .map(([x = 0, width = 0, height = 0], i) => {
      const middle = x + width / 2;
      const top = foot - height;
      // Only houses over 50 get windows. At a height of 40 their lower edge would be 17 above the
      // foot, beside a door that reaches 23, and they would run into it. At 62 they end 39 above
      // the foot.
      return (
        rect(x, top, width, height, i % 2 ? themeColor('lightOrange5') : morning) +
        path(
          `M${x - 6} ${top}L${middle} ${top - width * 0.42}L${x + width + 6} ${top}Z`,
          i % 2 ? recolor('#FFAB6F') : board,
        ) +
        path(`M${middle - 7} ${foot}v-16a7 7 0 0 1 14 0v16z`, orange) +
        (height > 50 ? rect(middle - 16, top + 10, 11, 13, sun, 2) + rect(middle + 5, top + 10, 11, 13, sun, 2) : '')
      );
    })
    .join('');

/**
 * The bezel is 0.06 of the width on each side, also above and below: 6.84 for a phone of 114. The
 * content is neither moved nor clipped, so it is given in the coordinates of the whole picture and
 * has to fit the screen itself.
 */
const phone = (x: number, y: number, width: number, height: number, content: string) =>
  rect(x, y, width, height, navy, width * 0.12) +
  rect(x + width * 0.06, y + width * 0.06, width * 0.88, height - width * 0.12, '#FFFFFF', width * 0.08) +
  content;

/** A square scene of 310: window, sun and board, and what stands before them. */
const stage = (content: string, mood: Mood = 'ready') =>
  archedWindow(55, 288, 200, 262, mood) + rect(0, 288, 310, 8, board, 4) + content;

/** An open front door with the morning in it. */
const door = (x: number, foot: number, width: number, height: number) => {
  // A panel on the opened leaf, which swings out to the left of the opening. From and to run from
  // the hinge, 0, to the free edge, 1; top and bottom run down the leaf.
  const leaf = (from: number, to: number, top: number, bottom: number) => {
    const at = (share: number, level: number) => {
      // The leaf's top sinks towards the free edge while its bottom stays on the floor. For a door
      // 150 high the free edge is 9 lower, and level 1 still comes out at the foot.
      const slant = height * 0.06 * share;
      return `${x - width * 0.5 * share} ${foot - height + slant + (height - slant) * level}`;
    };
    return `M${at(from, top)}L${at(to, top)}L${at(to, bottom)}L${at(from, bottom)}Z`;
  };
  // The frame, the opening and the sun in it come first, so that the leaf can be laid beside them
  // with its panels and knob on top.
  return (
    rect(x - 6, foot - height - 6, width + 12, height + 6, recolor('#E87624'), 3) +
    rect(x, foot - height, width, height, themeColor('orange2')) +
    halfSun(x + width / 2, foot, width * 0.4) +
    path(leaf(0, 1, 0, 1), orange) +
    path(leaf(0.2, 0.8, 0.08, 0.42), recolor('#E87624')) +
    path(leaf(0.2, 0.8, 0.54, 0.9), recolor('#E87624')) +
    circle(x - width * 0.44, foot - height * 0.47, width * 0.045, sun)
  );
};

/** A lantern on its string. */
const lantern = (x: number, foot: number, height: number) =>
  line(`M${x} 0V${foot - height + 2}`, themeColor('orange4'), 2) + stand('red-paper-lantern', x, foot, height);

const tiles = (x: number, y: number) =>
  ['broom', 'air-conditioner', 't-shirt', 'pot-of-food', 'couch-and-lamp', 'teddy-bear']
    .map((name, i) => {
      // Two columns, 46 apart, and rows 56 apart. From 112, 92 the fourth tile, index 3, lies at
      // 158, 148.
      const [left, top] = [x + (i % 2) * 46, y + Math.floor(i / 2) * 56];
      // The first tile is the chosen one: an orange plate 2 larger on each side lies under it and
      // shows as a border.
      const chosen = i === 0 ? rect(left - 2, top - 2, 44, 48, orange, 10) : '';
      return chosen + rect(left, top, 40, 44, wall, 8) + stand(name, left + 20, top + 37, 29, 30);
    })
    .join('');

/** The tier is the colour of the morning: a card over the lower half lets the sun rise behind it. */
const rankSun = (ground: string, halo: string, fill: string) =>
  rect(0, 0, 358, 200, ground) + circle(272, 134, 60, halo) + circle(272, 134, 37, fill);

/**
 * Here place is the function handed in to shift x, not the one imported for drawings. The same
 * count gives the same pieces each time. With the halves pressed outwards, an x of 100 becomes 40
 * and 300 becomes 348, so the stretch from 76 to 304 stays free.
 */
const confetti = (count: number, place: (x: number) => number) =>
  Array.from({ length: count }, (_, i) => {
    // Steps that share no divisor with the size spread the pieces evenly without chance.
    const [x, y] = [Math.round(place((i * 149) % 380)), (i * 277) % 736];
    const color = [sun, orange, green, lilac, recolor('#DD617D')][i % 5] ?? sun;
    // Each third piece is a dot, beginning with the first; the others are strips, turned about
    // their corner by 37 degrees more for each index. Piece 3 is a dot near 67, 95.
    return i % 3
      ? `<g transform="rotate(${i * 37} ${x} ${y})">${rect(x, y, 11, 5, color, 1)}</g>`
      : circle(x + 5, y + 5, 3.5, color);
  }).join('');

/** Pictures that are more than objects on a board, each in its own size. */
export const illustrations: Record<string, () => string> = {
  ...accountDrawings,
  ...massageDrawings,
  ...yearEndDrawings,
  // The call inside reaches the function mark above, not this entry. The ground's corner of 54
  // shrinks to about 15 at a size of 72.
  mark: () => scaled(rect(0, 0, 256, 256, morning, 54) + mark(), 72),
  landing: () =>
    archedWindow(85, 254, 220, 254, 'ready') +
    rect(0, 254, 390, 7, board) +
    stand('potted-plant', 84, 254, 96) +
    mirrored('cat', 300, 254, 74),
  booked: () =>
    archedWindow(97.5, 195, 195, 195, 'done') +
    rect(0, 195, 390, 7, board) +
    stand('broom', 64, 195, 118) +
    stand('bucket', 323, 195, 62),
  // The same arch, board and objects as in booked, with a plain arch in place of the window. To
  // keep the two matching, move things in both.
  bookedRoom: () =>
    path('M97.5 195V97.5a97.5 97.5 0 0 1 195 0V195z', morning) +
    rect(0, 195, 390, 7, board) +
    stand('broom', 64, 195, 118) +
    stand('bucket', 323, 195, 62),
  bookAgain: () =>
    halfSun(134, 104, 74, themeColor('lightOrange5')) +
    halfSun(134, 104, 56) +
    stand('broom', 45, 104, 100) +
    stand('bucket', 138, 104, 54),
  // The windows span 84 to 196 and 236 to 348, so the gift at 216 stands in the middle of the gap
  // between them.
  friendsAtWindows: () =>
    rect(0, 0, 390, 195, themeColor('orange4')) +
    atWindow(140, { skin: '#F1C6A5', hair: 'long', color: '#5A3420' }, sun) +
    atWindow(292, { skin: '#D9A07A', hair: 'short', color: '#2B2440', glasses: true }, recolor('#DD617D')) +
    stand('wrapped-gift', 216, 162, 40) +
    stand('potted-plant', 52, 162, 44),
  // The work may be done: the sun is still rising.
  toConfirm: () =>
    archedWindow(44, 225, 172, 218, 'ready') +
    rect(0, 225, 260, 9, board, 4.5) +
    stand('house-with-garden', 43, 225, 88, 78) +
    stand('broom', 222, 225, 78),
  sun: () => circle(54, 54, 54, sun),
  sunDone: () => risenSun(54, 54, 54),
  headerImage: () =>
    rect(0, 0, 390, 242, morning) + halfSun(236, 103, 71, themeColor('lightOrange5')) + halfSun(236, 103, 40.5),
  rankMember: () => rankSun(morning, themeColor('lightOrange5'), recolor('#FFAB6F')),
  rankSilver: () => rankSun(themeColor('grey2'), '#FFFFFF', recolor('#C0C5C9')),
  rankGold: () => rankSun(themeColor('orange2'), '#FFE7A8', sun),
  rankPlatinum: () => rankSun(sky, '#D5DDF0', '#FFFFFF'),
  headerBackground: () => rect(0, 0, 390, 230, morning),
  // The sun goes behind the houses, and the board comes last to cover their feet. The house before
  // the sun peaks at 36 + 72 * 0.42 = 66 above the foot, so a sun of 96 still rises over its roof.
  splashGround: () => rect(0, 0, 390, 844, paper) + halfSun(195, 800, 96) + houses(800) + rect(0, 800, 390, 7, board),
  // Two quarter discs, centred on the upper corners, with radii of 150 and 210.
  softGround: () =>
    rect(0, 0, 390, 844, paper) +
    path('M0 0h150a150 150 0 0 1-150 150z', wall) +
    path('M390 0v210a210 210 0 0 1-210-210z', morning),
  callGround: () => rect(0, 0, 390, 844, navy) + circle(390, 0, 132, '#354080') + circle(0, 844, 132, '#354080'),
  // The lower edge is a curve whose handle lies 70 deeper than its ends. A curve of this kind goes
  // half as far, so the shape is deepest at 205, in the middle.
  transferGround: () => path('M0 0h390v170q-195 70-390 0z', orange),
  // The lighter field repeats the card's corner of 15 at the lower right; without that it would
  // stick out past the rounding.
  cardFace: () =>
    rect(0, 0, 358, 213, orange, 15) +
    path('M358 60v138a15 15 0 0 1-15 15H130A228 228 0 0 1 358 60z', recolor('#FFAB6F')) +
    rect(26, 62, 46, 34, sun, 7) +
    line('M26 79h14M58 79h14M49 62v10M49 86v10', orange, 2),
  // Each radius is half the height, which makes the ends round; the inner shape is 3 smaller on
  // each side and leaves a border.
  plate: () => rect(0, 0, 283, 65, sun, 32.5) + rect(3, 3, 277, 59, orange, 29.5),
  // The notches are half circles of radius 13.5, cut inwards from 36 to 63 on both sides. Their
  // arcs run against those of the corners; the same direction would make them bulge out.
  ticket: () =>
    path(
      'M10 0H188a10 10 0 0 1 10 10V36a13.5 13.5 0 0 0 0 27V89a10 10 0 0 1-10 10H10a10 10 0 0 1-10-10V63a13.5 13.5 0 0 0 0-27V10A10 10 0 0 1 10 0z',
      paper,
    ) + line('M34 14v6M34 32v6M34 50v6M34 68v6M34 84v2', board, 3),
  // The crown grows out of the ring, which covers the edge of a face of 80.
  premiumRing: () => {
    // The ring's stroke of 4 on a radius of 41 covers 39 to 43, so it overlaps the rim of a face
    // with radius 40 by 1.
    const gold = themeColor('orange3');
    // One ball for each tip of the crown. They repeat the tips' x, so they must move with the path
    // below.
    const peaks = [circle(33, 4.2, 2, gold), circle(52, 2.2, 2.2, gold), circle(71, 4.2, 2, gold)];
    return (
      `<circle cx="52" cy="52" r="41" fill="none" stroke="${gold}" stroke-width="4"/>` +
      path('M35.5 15L33 5L43.3 9L52 2.5L60.7 9L71 5L68.5 15A41.5 41.5 0 0 0 35.5 15z', gold) +
      peaks.join('')
    );
  },
  // A name stands before its foot.
  beautyRoom: () =>
    rect(0, 0, 390, 500, recolor('#F3D0D8')) +
    room(390, 410, ['lipstick', 'potted-plant', 'mirror'], recolor('#F3D0D8')),
  // Each lantern is given by its middle, foot and height, and its string ends 2 below its top so
  // that no gap shows. For the first that is 62 - 38 + 2 = 26.
  tetRoom: () =>
    room(360, 180, ['potted-plant', 'teapot'], wall) +
    stand('tangerine', 48, 157.7, 30) +
    stand('tangerine', 322, 157.7, 34) +
    lantern(62, 62, 38) +
    lantern(112, 44, 26) +
    lantern(300, 66, 38),
  // Between the greeting and the language.
  tetMorning: () => rect(0, 0, 390, 195, morning) + lantern(214, 26, 18) + lantern(248, 46, 28) + lantern(283, 30, 20),
  walletMorning: () =>
    rect(0, 0, 390, 130, morning) +
    halfSun(292, 123, 62, themeColor('lightOrange5')) +
    halfSun(292, 123, 38) +
    rect(0, 123, 390, 7, board) +
    stand('purse', 240, 123, 42) +
    stand('coin', 196, 123, 30) +
    stand('credit-card', 345, 123, 36),
  // The beams reach from 60 to 210 round 211, which leaves 1 free at the edge of a square of 422.
  winnerRays: () => rays(211, 210, 16, 60),
  lightRays: () => rays(117, 117, 12, 46),
  scanLine: () => rect(0, 0, 273, 4, orange, 2),
  confetti: () => confetti(60, (x) => x),
  // Falls on both sides of what one reads.
  confettiAside: () => confetti(32, (x) => (x < 190 ? 0.4 * x : 380 - 0.4 * (380 - x))),
  // The objects stand to both sides and leave the place before the sun empty.
  complaint: () => dawn(195, stand('potted-plant', 82, 155, 62) + stand('toolbox', 312, 155, 44)),
  // The sun moves to 222 to make room, and the plaster follows the broom in the list so that it
  // lies on it.
  complaintBroom: () =>
    dawn(
      222,
      stand('bucket', 237, 155, 56) +
        stand('broom', 132, 155, 108) +
        plaster(150, 95, 40, 30) +
        stand('potted-plant', 338, 155, 62),
    ),
  // Turned by 24 degrees, the round ends reach about 22.7 from the centre, so the plaster fits a
  // square of 48.
  plaster: () => plaster(24, 24, 48, -24),
  morning: () => partOfDay(halfSun(16, 25, 10) + line('M16 11V7M6.1 15.1 3.3 12.3M25.9 15.1l2.8-2.8', sun, 2.4)),
  afternoon: () => partOfDay(circle(16, 12, 10, sun)),
  evening: () =>
    partOfDay(path('M18.5 2.5a10 10 0 1 0 7.8 14.3A8.5 8.5 0 0 1 18.5 2.5z', lilac) + circle(25, 7, 1.5, sun)),
  // The five petals stand 72 degrees apart round 97.5, 118; the first points straight up, at 97.5,
  // 101. The red middle is painted after them to cover the place where they meet.
  redEnvelope: () =>
    rect(45, 12, 105, 168, themeColor('red1'), 12) +
    path('M45 24a12 12 0 0 1 12-12h81a12 12 0 0 1 12 12v22q-52.5 42-105 0z', themeColor('red')) +
    line('M47 47q50.5 41 101 0', sun, 4) +
    [0, 1, 2, 3, 4]
      .map((i) =>
        circle(97.5 + 17 * Math.sin((i * 2 * Math.PI) / 5), 118 - 17 * Math.cos((i * 2 * Math.PI) / 5), 13, sun),
      )
      .join('') +
    circle(97.5, 118, 7, themeColor('red1')) +
    rect(15, 180, 165, 7, board, 3.5),
  coolHall: () => room(390, 293, ['toolbox', 'potted-plant'], wall) + stand('air-conditioner', 62, 104, 74),
  wallUnit: () => coolRoom(stand('air-conditioner', 256, 104, 92)),
  // The ceiling is 10 deep, and the unit hangs from that line; the three strokes under it are the
  // moving air.
  ceilingUnit: () =>
    coolRoom(
      rect(0, 0, 390, 10, morning) +
        path('M201 10h110l-14 22h-82z', themeColor('grey4')) +
        path('M215 32h82l4.500-7h-91z', sky) +
        line('M228 28.500h56', navy, 3) +
        line('M228 44c0 10-7 10-7 22M256 44c0 11-5 12-5 24M284 44c0 10 7 10 7 22', lilac, 5),
    ),
  // Window and curtains both end at 173, the top of the floor in a room 195 high. Each curtain
  // covers 15 of the glass, so no wall shows between them.
  curtainFull: () =>
    plainRoom(
      195,
      pane(135, 34, 120, 139) +
        rod(26) +
        curtain(104, 28, 46, 145, orange, recolor('#E87624')) +
        curtain(240, 28, 46, 145, orange, recolor('#E87624')) +
        stand('potted-plant', 336, 173, 62),
    ),
  // The short version: the glass ends on the sill at 112, and the curtains stop at 108, just above
  // it.
  curtainWindow: () =>
    plainRoom(
      195,
      pane(135, 40, 120, 72) +
        rod(32) +
        rect(122, 112, 146, 6, board, 3) +
        curtain(112, 34, 40, 74, orange, recolor('#E87624')) +
        curtain(238, 34, 40, 74, orange, recolor('#E87624')) +
        stand('potted-plant', 336, 173, 62),
    ),
  // A window down to the floor beside a railing. Curtains and glass end at 173 as in curtainFull,
  // so a change of the room's height concerns both.
  curtainTall: () =>
    plainRoom(
      195,
      pane(145, 16, 100, 157) +
        rod(10, 116, 274) +
        curtain(118, 12, 40, 161, lilac, navy) +
        curtain(232, 12, 40, 161, lilac, navy) +
        rect(0, 92, 104, 6, recolor('#8C4816')) +
        line('M12 92V64M34 92V64M56 92V64M78 92V64M100 92V62M0 62H100', recolor('#8C4816'), 4) +
        stand('potted-plant', 336, 173, 62),
    ),
  curtainLouis: () => {
    const [velvet, dark] = [recolor('#9D4559'), recolor('#DD617D')];
    // One drooping piece is 64 wide; set at 99, 163 and 227, the three join without a gap.
    const swag = (x: number) =>
      path(`M${x} 22h64q-4 34-32 34t-32-34z`, dark) + line(`M${x} 24q4 32 32 32t32-32`, sun, 3);
    // The rod is painted after the cloth here, to hide the straight upper edges of the swags at
    // 22.
    return plainRoom(
      195,
      pane(135, 34, 120, 139) +
        curtain(96, 24, 74, 149, velvet, dark, 92) +
        curtain(220, 24, 74, 149, velvet, dark, 92) +
        swag(99) +
        swag(163) +
        swag(227) +
        rod(22, 92, 298) +
        stand('potted-plant', 346, 173, 62),
    );
  },
  sofaSmall: () => sofa(2),
  sofaWide: () => sofa(4),
  sofaCorner: () => sofa(5, true),
  fabricCouch: () => beforeWindow(62, couch(navy, lilac, recolor('#354351'), orange)),
  leatherCouch: () => beforeWindow(62, couch(recolor('#8C4816'), recolor('#B55C1C'), recolor('#6B3711'), sun)),
  // Uses the same move as couch, so that its feet also reach 112. The blanket comes after pillow
  // and sheet, and its turned-down end after the blanket.
  mattress: () =>
    beforeWindow(
      62,
      `<g transform="translate(50 45)">${
        rect(4, 58, 6, 9, recolor('#6B3711')) +
        rect(106, 58, 6, 9, recolor('#6B3711')) +
        path('M0 12a5 5 0 0 1 10 0v47H0z', recolor('#8C4816')) +
        rect(4, 48, 110, 12, recolor('#B55C1C'), 3) +
        rect(10, 32, 104, 17, '#FFFFFF', 6) +
        line('M10 40.5h104', recolor('#D8D8D8'), 1.5) +
        path('M14 25a7 7 0 0 1 7-7h14a7 7 0 0 1 7 7v7H14z', recolor('#F3D0D8')) +
        path('M50 32c0-5 3-8 8-8h46a10 10 0 0 1 10 10v9H50z', lilac) +
        path('M50 32c0-5 3-8 8-8h4v19H50z', sky)
      }</g>`,
    ),
  mistedRoom: () => {
    // Each row is x, y and radius, kept as fixed tuples so that all three are known to be numbers.
    const drops = [
      [52, 54, 5],
      [42, 44, 4],
      [40, 60, 3.5],
      [30, 52, 4.5],
      [28, 68, 3],
      [18, 60, 3.5],
      [20, 42, 3],
    ] as const;
    return beforeWindow(
      62,
      stand('spray-bottle', 96, 112, 74) + drops.map(([x, y, r]) => circle(x, y, r, '#FFFFFF')).join(''),
    );
  },
  rolledCarpet: () => beforeWindow(62, stand('carpet', 112, 112, 58)),
  // Everything is symmetrical about 58: an x on the left has its twin at 116 - x, such as the
  // bands at 10 to 30 and 86 to 106. A change on one side needs its mirror on the other, in the
  // folds as well.
  tiedCurtains: () => {
    const [cloth, fold] = [recolor('#DD617D'), recolor('#9D4559')];
    const folds =
      'M20 8v54M30 8c0 22-2 38-7 52M40 8c-1 18-4 32-11 45M96 8v54M86 8c0 22 2 38 7 52M76 8c1 18 4 32 11 45M18 74v20M25 74v20M98 74v20M91 74v20';
    // The bands lie near 66, where the cloth is narrowest, and come after the folds to cross them.
    return beforeWindow(
      82,
      `<g transform="translate(24 10)">${
        line('M4 4h108', recolor('#8C4816'), 4) +
        circle(4, 4, 4.5, sun) +
        circle(112, 4, 4.5, sun) +
        path('M12 6h36c0 32-6 50-22 60 4 8 5 18 5 32H12z', cloth) +
        path('M104 6H68c0 32 6 50 22 60-4 8-5 18-5 32h19z', cloth) +
        line(folds, fold, 1.6) +
        rect(10, 64, 20, 5, sun, 2.5) +
        rect(86, 64, 20, 5, sun, 2.5)
      }</g>`,
    );
  },
  fittedCarpet: () => plainRoom(170, row(['carpet', 'vacuum-cleaner', 'potted-plant'], 50, 340, 148, 76)),
  rug: () => plainRoom(170, row(['potted-plant', 'carpet'], 70, 320, 148, 76)),
  // The foot and the width are shared by the whole scene, so window, door and objects stay on one
  // board.
  openDoor: () => {
    const [foot, size] = [248, 273];
    return (
      archedWindow(46, foot, 181, 228, 'still') +
      rect(0, foot, size, 8, board, 4) +
      door(130, foot, 74, 150) +
      stand('potted-plant', 40, foot, 72) +
      stand('bucket', 238, foot, 44)
    );
  },
  // The phone is centred on 155 and its lower edge is at 58 + 230 = 288, the top of the board in
  // stage.
  chooseService: () =>
    stage(phone(98, 58, 114, 230, tiles(112, 92)) + stand('potted-plant', 44, 288, 84) + stand('broom', 262, 288, 118)),
  describeJob: () =>
    stage(
      stand('spiral-calendar', 66, 288, 98) +
        stand('alarm-clock', 160, 288, 78) +
        stand('house-with-garden', 252, 288, 96, 96),
    ),
  taskerComes: () =>
    stage(door(166, 288, 82, 172) + stand('broom', 58, 288, 130) + stand('bucket', 281, 288, 48), 'still'),
  // The ladder's rails lean 24 to the left over a height of 210, so each rung begins further left
  // the higher it is: 0.8 of the way up, at 372, that is 267. The phone ends at 540, on the board.
  maintenance: () =>
    rect(0, 0, 390, 649, paper) +
    archedWindow(75, 540, 240, 330, 'ready') +
    rect(0, 540, 390, 7, board) +
    phone(130, 300, 130, 240, row(['gear'], 150, 240, 450, 62)) +
    line('M286 540L262 330M322 540L298 330M267 372h36M272 414h36M277 456h36M282 498h36', recolor('#8C4816'), 6) +
    stand('toolbox', 66, 540, 58, 84),
};
