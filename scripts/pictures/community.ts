import { readFileSync } from 'node:fs';
import { readShapes, writeShapes, writeSvg } from './drawing.ts';
import { row, stand } from './scenes.ts';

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
  photoReading: ['#F5E7CF', '#C79A6B', 'books', 'chair', 'potted-plant'],
  photoDesk: ['#E3EDF0', '#C9A67F', 'laptop', 'potted-plant', 'hot-beverage'],
  photoPlants: ['#E4F1E1', '#B98F63', 'potted-plant', 'cactus', 'tulip'],
  photoBedroom: ['#E9E3F3', '#C4A58A', 'bed', 'potted-plant'],
  photoCat: ['#FCE8D5', '#D9A77E', 'cat', 'yarn'],
  photoDog: ['#E1ECF6', '#C7A585', 'dog', 'bone'],
  photoTea: ['#F0E4D8', '#B9855A', 'teapot', 'shortcake'],
};

function photo([wall, floor, ...objects]: [string, string, ...string[]]): string {
  const foot = HEIGHT * 0.8;
  const back = rect(0, 0, WIDTH, HEIGHT, wall) + rect(0, HEIGHT * 0.68, WIDTH, HEIGHT * 0.32, floor);
  return back + row(objects, WIDTH * 0.12, WIDTH * 0.88, foot, objects.length > 2 ? 130 : 165);
}

/**
 * Drawn by hand: homes as neighbours would show them, grounds for short posts whose middle is free for the words, and what
 * hangs on a hashtag.
 */
const drawn = [
  'photoBefore',
  'photoAfter',
  'photoBalcony',
  'photoShelf',
  'photoStove',
  'photoTable',
  'themeMorning',
  'themeGarden',
  'themePaper',
  'themePetals',
  'themeRain',
  'themeTiles',
  'tagFrame',
];

const medals: Record<string, [sun: string, object: string]> = {
  medalFirstPost: ['#FFB847', 'writing-hand'],
  medalNeighbor: ['#FF8228', 'handshake'],
  medalStoryteller: ['#DD617D', 'open-book'],
};

const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

/** A scalloped sun with what it was given for. */
function medal([sun, object]: [string, string]): string {
  const rays = Array.from({ length: 16 }, (_, index) => (index * Math.PI) / 8).map((angle) =>
    circle(48 + 37 * Math.cos(angle), 48 + 37 * Math.sin(angle), 9, sun),
  );
  const disc = circle(48, 48, 38, sun) + circle(48, 48, 33, '#FFFFFF') + circle(48, 48, 30, '#FEF6CB');
  return writeShapes(readShapes(rays.join('') + disc)) + stand(object, 48, 66, 36, 40);
}

/** File names without their ending, each with its picture. */
export const communityPictures = (): [string, string][] => [
  ...Object.entries(photos).map(([name, entry]): [string, string] => [name, writeSvg(WIDTH, HEIGHT, photo(entry))]),
  ...drawn.map((name): [string, string] => [name, readFileSync(new URL(`drawn/${name}.svg`, import.meta.url), 'utf8')]),
  ...Object.entries(medals).map(([name, entry]): [string, string] => [name, writeSvg(96, 96, medal(entry))]),
];
