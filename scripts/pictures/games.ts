import { SEGMENTS } from '../../backend/games/wheel.ts';
import { place, writeShapes, writeSvg } from './drawing.ts';
import { tinted } from './glyphs.ts';
import { stand } from './scenes.ts';

const orange = '#FF8228';
const navy = '#3E4989';
const wood = '#FFAB6F';

const rect = (x: number, y: number, width: number, height: number, fill: string, r = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"/>`;
const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

type Picture = [name: string, svg: string];

/** Round buttons with one sign. */
const icons: Record<string, string> = {
  Back: 'ph:caret-left-bold',
  Next: 'ph:caret-right-bold',
  Close: 'ph:x-bold',
  Checked: 'ph:check-bold',
  Info: 'ph:question-bold',
  Share: 'ph:share-network-bold',
  Reward: 'ph:gift-bold',
  Spin: 'ph:ticket-bold',
  MuteOn: 'ph:speaker-high-bold',
  MuteOff: 'ph:speaker-slash-bold',
  Lock: 'ph:lock-simple-bold',
  Unlock: 'ph:lock-simple-open-bold',
};

const icon = ([name, glyph]: [string, string]): Picture => {
  const sign = writeShapes(place(tinted(glyph, '#FFFFFF'), 24, 24, 48));
  const ground = name === 'Checked' ? '#1BB55C' : name === 'Lock' ? '#78818A' : orange;
  return [`gameIcon${name}`, writeSvg(96, 96, circle(48, 48, 46, '#FFFFFF') + circle(48, 48, 40, ground) + sign)];
};

/** What words stand on. */
const plates: Record<string, [width: number, height: number, fill: string, edge: string]> = {
  gamePlate: [195, 52, orange, '#B55C1C'],
  gamePlateOff: [195, 52, '#C0C5C9', '#8E959B'],
  gamePlateSecond: [195, 52, '#FFFFFF', '#9FA8DA'],
  gamePlateBig: [390, 56, orange, '#B55C1C'],
  gamePlateBigOff: [390, 56, '#C0C5C9', '#8E959B'],
  gameRibbon: [220, 60, navy, '#2B3568'],
  gameAnswer: [180, 108, '#FFB847', '#E87624'],
  gameAnswerLong: [360, 63, '#FFB847', '#E87624'],
  gameRow: [360, 96, '#4E5AA0', '#2B3568'],
};

const plate = ([name, [width, height, fill, edge]]: [string, (typeof plates)[string]]): Picture => {
  const r = Math.min(height / 2, 22);
  return [name, writeSvg(width, height, rect(0, 0, width, height, edge, r) + rect(0, 0, width, height - 5, fill, r))];
};

const sky = (id: string, from: string, to: string, width: number, height: number) =>
  `<defs><linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>${rect(0, 0, width, height, `url(#${id})`)}`;

/** Whole screens, and the sheets that slide over them. */
const grounds: Record<string, [from: string, to: string, ...objects: string[]]> = {
  gameRoom: ['#FBE9D7', '#F2C79A', 'potted-plant', 'couch-and-lamp'],
  gameBeach: ['#BFE6F7', '#FCE6B8', 'beach-with-umbrella', 'water-pistol'],
  gameMorning: ['#FFEBD3', '#FFC793', 'potted-plant', 'house-with-garden'],
  gameSheet: ['#4E5AA0', '#2B3568'],
};

const ground = ([name, [from, to, left = '', right = '']]: [string, (typeof grounds)[string]]): Picture => {
  const [width, height] = [430, 932];
  const things = left ? stand(left, 70, 900, 110, 120) + stand(right, 350, 905, 120, 130) : '';
  return [name, writeSvg(width, height, sky(name, from, to, width, height) + things)];
};

/** Three boards with a top; the boxes stand on them. */
const shelf = (top: string, post: string, board: string) =>
  rect(40, 60, 14, 560, post, 7) +
  rect(376, 60, 14, 560, post, 7) +
  [182, 334, 486].map((y) => rect(24, y, 382, 16, board, 8)).join('') +
  stand(top, 215, 78, 76, 130) +
  rect(24, 70, 382, 12, board, 6);

const boxes: Record<string, string> = {
  gameBox1: 'wrapped-gift',
  gameBox2: 'shopping-bags',
  gameBox3: 'teddy-bear',
  gameBox4: 'basket',
  gameBucket1: 'bucket',
  gameBucket2: 'coconut',
  gameBucket3: 'volleyball',
  gameHand: 'backhand-index-pointing-up',
  gameCloud: 'cloud',
  gameSplash: 'sweat-droplets',
};

const single = ([name, object]: [string, string]): Picture => [
  name,
  writeSvg(120, 120, stand(object, 60, 112, 104, 112)),
];

/** The way into a game, floating over the home tab. */
const floats: Record<string, string> = {
  gameFloatWheel: 'ferris-wheel',
  gameFloatPresent: 'wrapped-gift',
  gameFloatWater: 'water-pistol',
  gameFloatPuzzle: 'puzzle-piece',
  gameFloatBubbles: 'bubbles',
};

const float = ([name, object]: [string, string]): Picture => [
  name,
  writeSvg(120, 120, circle(60, 60, 58, '#FFFFFF') + circle(60, 60, 52, '#FFE3CC') + stand(object, 60, 92, 64, 70)),
];

// The wheel: what each segment holds stands in the backend's table.

const PRIZES: Record<string, string> = {
  '': 'cloud',
  voucherCleaning: 'bucket',
  voucherAnything: 'ticket',
  rewardCoffee: 'hot-beverage',
  rewardIceCream: 'soft-ice-cream',
  rewardCinema: 'popcorn',
  rewardCroissant: 'croissant',
};

function wheel(): string {
  const angle = 360 / SEGMENTS.length;
  const half = (angle / 2 / 180) * Math.PI;
  const r = 195;
  const [x, y] = [Math.sin(half) * r, Math.cos(half) * r];
  const segments = SEGMENTS.map((name, index) => {
    const fill = name === '' ? '#FFFFFF' : index % 2 ? '#FFD9B8' : '#FFB98A';
    const wedge = `<path d="M0 0L${-x} ${-y}A${r} ${r} 0 0 1 ${x} ${-y}Z" fill="${fill}"/>`;
    return `<g transform="translate(200 200) rotate(${index * angle})">${wedge}${stand(PRIZES[name] ?? 'cloud', 0, -108, 58, 62)}</g>`;
  });
  return writeSvg(400, 400, circle(200, 200, 199, orange) + segments.join('') + circle(200, 200, 26, navy));
}

function wheelFrame(): string {
  const lights = Array.from({ length: 16 }, (_, index) => {
    const turn = (index / 16) * 2 * Math.PI;
    return circle(240 + Math.sin(turn) * 222, 240 - Math.cos(turn) * 222, 7, index % 2 ? '#FFFFFF' : '#FFD36B');
  });
  return writeSvg(480, 480, circle(240, 240, 239, navy) + lights.join(''));
}

const needle = writeSvg(
  60,
  80,
  `<path d="M30 78L6 26a26 26 0 1 1 48 0z" fill="#DD617D"/>${circle(30, 24, 10, '#FFFFFF')}`,
);

// The puzzle: one picture, and its nine pieces.

const garden =
  sky('puzzle', '#CFE9FB', '#FFF3DC', 338, 338) +
  rect(0, 250, 338, 88, '#BFE3B4') +
  stand('house-with-garden', 176, 286, 190, 230) +
  stand('sun', 284, 84, 60, 60) +
  stand('cloud', 66, 84, 44, 70) +
  stand('tulip', 54, 326, 66, 60) +
  stand('dog', 280, 326, 66, 80);

const piece = (index: number): Picture => {
  const [x, y] = [(index % 3) * 112.67, Math.floor(index / 3) * 112.67];
  const view = `<svg x="6" y="6" width="108" height="108" viewBox="${x.toFixed(1)} ${y.toFixed(1)} 112.7 112.7">${garden}</svg>`;
  return [`gamePiece${index + 1}`, writeSvg(120, 120, rect(0, 0, 120, 120, '#FFFFFF', 14) + view)];
};

const rays = () => {
  const beams = Array.from(
    { length: 12 },
    (_, index) =>
      `<path d="M150 150L128 -20h44z" fill="#FFD36B" opacity=".55" transform="rotate(${index * 30} 150 150)"/>`,
  );
  return writeSvg(300, 300, beams.join('') + circle(150, 150, 70, '#FFF1CF'));
};

const bubbles = () => {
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
  664,
  800,
  sky('fresh', '#FFE9D6', '#FFB98A', 664, 800) +
    stand('potted-plant', 200, 690, 260, 260) +
    stand('bucket', 440, 690, 240, 260) +
    stand('sparkles', 520, 300, 150, 150) +
    stand('sun', 180, 300, 170, 170),
);

/** File names without their ending, each with its picture. */
export const gamePictures = (): Picture[] => [
  ...Object.entries(icons).map(icon),
  ...Object.entries(plates).map(plate),
  ...Object.entries(grounds).map(ground),
  ...Object.entries(boxes).map(single),
  ...Object.entries(floats).map(float),
  ['gameTree', writeSvg(430, 645, shelf('house-with-garden', '#C98A57', wood))],
  ['gameStage', writeSvg(430, 645, shelf('beach-with-umbrella', '#4FA3C7', '#8FD0E8'))],
  ['gameWheel', wheel()],
  ['gameWheelFrame', wheelFrame()],
  ['gameNeedle', needle],
  ['gameRays', rays()],
  ['gamePuzzleFrame', writeSvg(644, 763, rect(0, 0, 644, 763, wood, 40) + rect(30, 104, 584, 584, '#FFF4EC', 24))],
  ['gamePuzzleWhole', writeSvg(338, 338, garden)],
  ...Array.from({ length: 9 }, (_, index) => piece(index)),
  ['photoBubbles', bubbles()],
  ['campaignFresh', fresh],
];
