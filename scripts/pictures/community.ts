import { writeSvg } from './drawing.ts';
import { floats, row, stand } from './scenes.ts';

const [WIDTH, HEIGHT] = [480, 360];

const rect = (x: number, y: number, width: number, height: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"/>`;

/** What people photograph at home: wall, floor, and what stands there. */
const photos: Record<string, [wall: string, floor: string, ...objects: string[]]> = {
  photoSink: ['#DCEBF2', '#B9CDD8', 'lotion-bottle', 'sponge', 'soap'],
  photoFridge: ['#F4EDE4', '#D9C9B6', 'ice', 'tangerine', 'glass-of-milk'],
  photoMop: ['#FBE6B0', '#E3C27A', 'broom', 'bucket'],
  photoWindow: ['#CFE4F5', '#F2F2F4', 'window', 'lotion-bottle'],
  photoLemon: ['#E7F0D8', '#C9D8AC', 'lemon', 'salt', 'sponge'],
  photoLaundry: ['#E6E0F2', '#C7BDDF', 'basket', 't-shirt', 'socks'],
  photoWall: ['#D8D3C8', '#BDB4A2', 'paintbrush', 'bucket'],
  photoSofa: ['#F3D0D8', '#D9A9B4', 'couch-and-lamp', 'hot-beverage'],
  photoTap: ['#DCEBF2', '#AFC6D4', 'potable-water', 'wrench'],
  photoAnts: ['#F4EDE4', '#D8C4A6', 'honey-pot', 'ant', 'ant'],
  photoCleanKitchen: ['#FFF0E3', '#E9C9A8', 'pot-of-food', 'sparkles', 'lotion-bottle'],
  photoWardrobe: ['#EDE6F5', '#CDBFE0', 't-shirt', 'dress', 'jeans'],
  photoBathroom: ['#D5EDEA', '#A9D2CC', 'bathtub', 'sparkles', 'soap'],
  photoTable: ['#FBE9D7', '#D8A878', 'teapot', 'teacup-without-handle', 'bouquet'],
  photoBalcony: ['#BFE0F4', '#D9B48A', 'potted-plant', 'chair', 'hibiscus'],
  photoReading: ['#F5E7CF', '#C79A6B', 'books', 'chair', 'potted-plant'],
  photoDesk: ['#E3EDF0', '#C9A67F', 'laptop', 'potted-plant', 'hot-beverage'],
  photoPlants: ['#E4F1E1', '#B98F63', 'potted-plant', 'cactus', 'tulip'],
  photoBedroom: ['#E9E3F3', '#C4A58A', 'bed', 'potted-plant'],
  photoKitchen: ['#DDF0E6', '#BBD9C8', 'cooking', 'pot-of-food', 'leafy-green'],
  photoCat: ['#FCE8D5', '#D9A77E', 'cat', 'yarn'],
  photoDog: ['#E1ECF6', '#C7A585', 'dog', 'bone'],
  photoShelf: ['#FFF4D9', '#DDB77C', 'teddy-bear', 'books', 'puzzle-piece'],
  photoTea: ['#F0E4D8', '#B9855A', 'teapot', 'shortcake'],
};

function photo([wall, floor, ...objects]: [string, string, ...string[]]): string {
  const foot = HEIGHT * 0.8;
  const back = rect(0, 0, WIDTH, HEIGHT, wall) + rect(0, HEIGHT * 0.68, WIDTH, HEIGHT * 0.32, floor);
  return back + row(objects, WIDTH * 0.12, WIDTH * 0.88, foot, objects.length > 2 ? 130 : 165);
}

/** Grounds for short posts: things at the edge, the middle free for the words. */
const themes: Record<string, [from: string, to: string, ...objects: string[]]> = {
  themeMorning: ['#FFE3C2', '#FFC08A', 'sun', 'potted-plant', 'hot-beverage'],
  themeGarden: ['#DDF2DC', '#A9D8A6', 'hibiscus', 'butterfly', 'tulip'],
  themeEvening: ['#C9CFEF', '#8F9AD6', 'crescent-moon', 'star', 'candle'],
  themeKitchen: ['#FFF1D6', '#F6CF8B', 'pot-of-food', 'carrot', 'lemon'],
  themeRain: ['#DCE8F1', '#A9C3D6', 'cloud-with-rain', 'umbrella', 'teapot'],
  themeParty: ['#FBDDE6', '#EFA3BA', 'balloon', 'confetti-ball', 'shortcake'],
};

function theme(name: string, [from, to, first = '', ...others]: [string, string, ...string[]]): string {
  const ground = `<defs><linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;
  const low = others.filter((object) => !floats(object));
  const high = others.filter(floats);
  return (
    ground +
    rect(0, 0, WIDTH, HEIGHT, `url(#${name})`) +
    stand(first, 62, 92, 68, 80) +
    high.map((object) => stand(object, WIDTH - 62, 88, 54, 64)).join('') +
    low.map((object, index) => stand(object, index ? 62 : WIDTH - 62, HEIGHT - 18, 66, 84)).join('')
  );
}

const medals: Record<string, [ground: string, object: string]> = {
  medalFirstPost: ['#FFDDC5', 'writing-hand'],
  medalNeighbor: ['#CFE8DC', 'handshake'],
  medalStoryteller: ['#FBE6B0', 'open-book'],
};

const medal = ([ground, object]: [string, string]) =>
  `<path d="M38 84l-10 40 20-9 14 15 12-40zM90 84l10 40-20-9-14 15-12-40z" fill="#DD617D"/>` +
  `<circle cx="64" cy="56" r="50" fill="#FFB847"/><circle cx="64" cy="56" r="41" fill="${ground}"/>${stand(object, 64, 80, 48, 52)}`;

/** A wreath around a hashtag. */
const frame = `<rect x="2" y="2" width="116" height="36" rx="18" fill="none" stroke="#FF8228" stroke-width="3"/>${stand('sparkles', 108, 16, 16)}${stand('sparkles', 12, 38, 12)}`;

/** File names without their ending, each with its picture. */
export const communityPictures = (): [string, string][] => [
  ...Object.entries(photos).map(([name, entry]): [string, string] => [name, writeSvg(WIDTH, HEIGHT, photo(entry))]),
  ...Object.entries(themes).map(([name, entry]): [string, string] => [
    name,
    writeSvg(WIDTH, HEIGHT, theme(name, entry)),
  ]),
  ...Object.entries(medals).map(([name, entry]): [string, string] => [name, writeSvg(128, 132, medal(entry))]),
  ['tagFrame', writeSvg(120, 40, frame)],
];
