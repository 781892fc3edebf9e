/**
 * Builds assets/pictures and src/lib/built/{pictures,icons,moreShapes}.ts from pictures.tsv, and assets/goods.json
 * from the tables of the local backend's shops.
 * `--check` writes nothing and fails when a committed file is not what the table gives.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { THEME_TOKENS } from '../../src/lib/constants/theme.ts';
import { themeColor } from './colors.ts';
import { communityPictures } from './community.ts';
import type { Drawing } from './drawing.ts';
import { cutToInk, place, readShapes, transformShapes, writeShapes, writeSvg } from './drawing.ts';
import { flags, roundFlag } from './flags.ts';
import { gamePictures } from './games.ts';
import { glyph, object, tinted } from './glyphs.ts';
import { goodsObjects } from './goods.ts';
import { illustrations } from './illustrations.ts';
import { letters } from './letters.ts';
import { writePath } from './paths.ts';
import { portraits } from './people.ts';
import { promotionPictures } from './promotions.ts';
import { rewardPictures } from './rewards.ts';
import type { Mood } from './scenes.ts';
import { band, floats, pattern, room, scene } from './scenes.ts';
import { START_ICONS } from './start.ts';
import { storyPictures } from './stories.ts';
import { wellnessPictures } from './wellness.ts';

/**
 * What `picture` holds depends on `kind`: names joined by `+`, a glyph as `set:name`, a text to be
 * lettered, or the name of a drawing or file.
 */
type Row = { name: string; kind: string; picture: string; colors: string[]; width: number; height: number };
type Picture = { width: number; height: number; svg: string };

const root = new URL('../../', import.meta.url);
const inRoot = (path: string) => new URL(path, root);

function readTable(): Row[] {
  // The first line holds the headings. Without trimEnd, the line break at the end would give an
  // empty row, which is refused below.
  const [, ...lines] = readFileSync(new URL('pictures.tsv', import.meta.url), 'utf8')
    .trimEnd()
    .split('\n');
  return lines.map((line) => {
    const [name = '', kind = '', picture = '', colors = '', size = ''] = line.split('\t');
    const [width = 0, height = 0] = size.split('x').map(Number);
    // A size such as `48x32` gives two numbers. A missing part gives 0 and an unreadable one NaN,
    // and both are refused here. An unknown kind only fails in `draw`.
    if (!name || !width || !height) throw new Error(`Incomplete row: ${line}`);
    return { name, kind, picture, colors: colors.split(' ').filter(Boolean), width, height };
  });
}

/** The first object large, the others small at its foot or, if they float, at its shoulder. */
function group(names: string[]): Drawing {
  // The large object is scaled to a height of 100, and all other measures here are relative to
  // that.
  const [large = '', ...others] = names;
  const first = object(large);
  const width = (100 * first.box.width) / first.box.height;
  const shapes = place(first, 0, 0, 100);
  others.forEach((name, i) => {
    const drawing = object(name);
    // At most 52 high and 56 wide: an object twice as wide as high gets min(52, 28) = 28, and so a
    // width of 56.
    const height = Math.min(52, (56 * drawing.box.height) / drawing.box.width);
    const own = (height * drawing.box.width) / drawing.box.height;
    // The second object overlaps the right edge, but starts no further left than 45% of the large
    // one's width. With widths 60 and 40 that is max(38, 27) = 38. Those after it stick out on the
    // left, all by the same rule, so a fourth would lie over the third.
    const x = i === 0 ? Math.max(width - own * 0.55, width * 0.45) : -own * 0.35;
    shapes.push(...place(drawing, x, floats(name) ? -8 : 100 - height, height));
  });
  // The small ones can reach left of 0 or above it, so the box is taken anew from what was drawn.
  return cutToInk(shapes);
}

/**
 * The height at which a drawing fits into the area with its proportions kept: one of 200 x 100 in
 * 50 x 50 gives min(50, 25) = 25. The width follows from it at the callers.
 */
const contain = ({ box }: Drawing, width: number, height: number) => Math.min(height, (width * box.height) / box.width);

function centered(drawing: Drawing, width: number, height: number, maxWidth: number, maxHeight: number): string {
  const fitted = contain(drawing, maxWidth, maxHeight);
  const x = (width - (drawing.box.width * fitted) / drawing.box.height) / 2;
  return writeShapes(place(drawing, x, (height - fitted) / 2, fitted));
}

/** A disc or a square with something on it. */
function badge({ picture, colors, width, height, kind }: Row): string {
  const [ground = 'white', tint = 'white'] = colors;
  const side = Math.min(width, height);
  // Half the side makes a disc; squares have rounder corners from a side of 40 on.
  const radius = kind === 'disc' ? side / 2 : side < 40 ? 8 : 15;
  const back = writeShapes(
    readShapes(`<rect width="${width}" height="${height}" rx="${radius}" fill="${themeColor(ground)}"/>`),
  );
  // A colon tells a glyph, which takes the tint, from the names of objects, which keep their own
  // colours.
  if (picture.includes(':')) {
    return back + centered(tinted(picture, themeColor(tint)), width, height, side * 0.62, side * 0.62);
  }
  return back + centered(group(picture.split('+')), width, height, side * 0.66, side * 0.66);
}

/** Marks of other companies keep their own colours and shapes. */
function mark({ picture, colors, width, height }: Row): string {
  const { body, width: ownWidth, height: ownHeight } = glyph(picture);
  const [ground, tint] = colors;
  // For these two signs the shop's name is written beside the sign; for any other glyph this is
  // undefined and the sign stands alone.
  const store = { 'logos:apple-app-store': 'App Store', 'logos:google-play-icon': 'Google Play' }[picture];
  // On a ground the sign fills at most 60% of each side; without one it may touch the edges.
  const room = ground ? 0.6 : 1;
  const scale = Math.min((width * room) / ownWidth, (height * room) / ownHeight);
  // A sign with a label starts near the left edge to leave room for the text; one without is
  // centred.
  const x = store ? height * 0.22 : (width - ownWidth * scale) / 2;
  const back = ground
    ? `<rect width="${width}" height="${height}" rx="${Math.min(width, height) < 40 ? 8 : 15}" fill="${themeColor(ground)}"/>`
    : '';
  const name = store ? letters(store, '#FFFFFF') : undefined;
  const labelX = x + ownWidth * scale + 8;
  // The label gets what is left of the width, less a margin of 12, and at most 30% of the height.
  const labelHeight = name ? contain(name, width - labelX - 12, height * 0.3) : 0;
  const label = name ? place(name, labelX, (height - labelHeight) / 2, labelHeight) : [];
  const y = (height - ownHeight * scale) / 2;
  const moved = `<g transform="translate(${x.toFixed(2)} ${y.toFixed(2)}) scale(${scale.toFixed(4)})">`;
  return `${back}${moved}${body.replaceAll('currentColor', tint ?? '#000000')}</g>${writeShapes(label)}`;
}

/** The mark that a company hands out takes the place of the sign in the table, once an owner has put it there. */
function handedOut({ name, width, height }: Row): string | undefined {
  const file = new URL(`marks/${name}.svg`, import.meta.url);
  if (!existsSync(file)) return undefined;
  // The new size replaces that of the opening svg tag only; the shapes within stay as they are.
  // The space in the pattern keeps `stroke-width` from being taken for a width.
  const resize = (tag: string) =>
    tag.replace(/\s(width|height)="[^"]*"/g, '').replace('<svg', `<svg width="${width}" height="${height}"`);
  return readFileSync(file, 'utf8').replace(/<svg[^>]*>/, resize);
}

function draw(row: Row): Picture {
  const { kind, picture, colors, width, height } = row;
  // Asked before the kind, so a file in marks/ wins over whatever the row says, and the row's size
  // is forced on it.
  const own = handedOut(row);
  if (own) return { width, height, svg: own };
  const names = picture.split('+');
  const framed = (content: string): Picture => ({ width, height, svg: writeSvg(width, height, content) });
  switch (kind) {
    case 'object':
    case 'letters': {
      const drawing = kind === 'object' ? group(names) : letters(picture, themeColor(colors[0] ?? 'black'));
      // For these kinds the table's size is a limit, not the result: a drawing of 100 x 200 in 80
      // x 80 becomes a picture of 40 x 80. Rows of the framed kinds keep their size exactly.
      const fitted = contain(drawing, width, height);
      const own = (drawing.box.width * fitted) / drawing.box.height;
      const size = [own, fitted].map((side) => Math.round(side * 10) / 10) as [number, number];
      return { width: size[0], height: size[1], svg: writeSvg(...size, writeShapes(place(drawing, 0, 0, fitted))) };
    }
    case 'scene':
      return framed(scene(width, height, names, (colors[0] ?? 'ready') as Mood));
    case 'room':
      return framed(room(width, height, names, themeColor(colors[0] ?? 'lightOrange2')));
    case 'band':
      return framed(band(width, height, names, colors[0] && themeColor(colors[0])));
    case 'pattern':
      return framed(
        pattern(width, height, picture, themeColor(colors[0] ?? 'white'), themeColor(colors[1] ?? 'white')),
      );
    case 'disc':
    case 'square':
      return framed(badge(row));
    case 'flag':
      return framed(colors[0] === 'disc' ? roundFlag(picture, width) : writeShapes(readShapes(flags[picture] ?? '')));
    case 'mark':
      return framed(mark(row));
    // Scenes that are drawn by hand.
    case 'file': {
      const drawn = readFileSync(new URL(`drawn/${picture}.svg`, import.meta.url), 'utf8');
      // The file's own svg element is taken off, because `framed` puts a new one with the row's
      // size around the content.
      return framed(drawn.replace(/^<svg[^>]*>|<\/svg>\s*$/g, ''));
    }
    case 'drawing': {
      const markup = illustrations[picture];
      if (!markup) throw new Error(`${picture} is not drawn yet`);
      return framed(writeShapes(readShapes(markup())));
    }
    default:
      throw new Error(`${row.name} has the unknown kind ${kind}`);
  }
}

const header =
  '// Built by scripts/pictures/build.ts from scripts/pictures/pictures.tsv. Change the table, not this file.\n';
/**
 * Names that are no plain identifier, such as `tabs/home.png`, must be quoted to be keys in the
 * written code.
 */
const key = (name: string) => (/^[a-z_$][\w$]*$/i.test(name) ? name : `'${name}'`);

function writePictures(rows: Row[]): Map<string, string> {
  const files = new Map<string, string>();
  // From the finished markup to the file that holds it; equal text is what makes two pictures the
  // same.
  const fileOf = new Map<string, string>();
  const lines = rows.map((row) => {
    const { width, height, svg } = draw(row);
    // Names that show the same picture share its file.
    let file = fileOf.get(svg);
    if (!file) {
      // `shop/cart.png` becomes `shop-cart.svg`, so `shop-cart.png` would claim the same file. If
      // the two are drawn differently, the next line stops the build rather than lose one.
      file = `${row.name.replace(/\.(png|jpg)$/, '').replaceAll('/', '-')}.svg`;
      if (files.has(`assets/pictures/${file}`)) throw new Error(`Two pictures would be written to ${file}`);
      fileOf.set(svg, file);
      files.set(`assets/pictures/${file}`, svg);
    }
    // The path is written out in full since Metro resolves `require` only with a literal. It is
    // relative to src/lib/built.
    return `  ${key(row.name)}: picture(${width}, ${height}, () => require('../../../assets/pictures/${file}')),\n`;
  });
  files.set(
    'src/lib/built/pictures.ts',
    `${header}
export type Picture = { readonly source: number; readonly width: number; readonly height: number };

/** A picture's file is looked up when it is first shown, not when the app starts. */
const picture = (width: number, height: number, load: () => number): Picture => ({
  width,
  height,
  get source() {
    return load();
  },
});

export const pictures = {
${lines.join('')}};

export type PictureName = keyof typeof pictures;
`,
  );
  return files;
}

/** Icons have one colour and stand on a grid of 256, whatever grid their set uses. */
function writeIcons(rows: Row[]): [file: string, text: string][] {
  const shapes = new Map<string, string>();
  const first = new Set<string>();
  const lines = rows.map(({ name, picture, colors: [color = 'black'], width }) => {
    const [set = '', glyphName = ''] = picture.split(':');
    // Only glyphs of the set `ph` go by their bare name; others carry their set in front, which
    // keeps equal names of two sets apart.
    const shape = set === 'ph' ? glyphName : `${set}-${glyphName}`;
    // Icons that differ in size or colour alone share one outline.
    if (!shapes.has(shape)) {
      const { shapes: parts, box } = tinted(picture, '#000000');
      // A glyph on a grid of 24 is enlarged by 256 / 24, about 10.67. The width decides for both
      // directions.
      const scale = 256 / box.width;
      const whole = transformShapes(parts, [scale, 0, 0, scale, 0, 0]).flatMap(({ path }) => path);
      shapes.set(shape, writePath(whole, 0));
    }
    // One name among the start icons is enough to put the shape into the first file, even if other
    // icons use it too.
    if (START_ICONS.includes(name)) first.add(shape);
    // This is written as code, not as a string. A colour outside THEME_TOKENS.COLOR therefore has
    // to be one of the constants that the written file declares: PRIMARY_COLOR or SECONDARY_COLOR.
    const token = color in THEME_TOKENS.COLOR ? `COLOR.${color}` : color;
    return `  ${key(name)}: icon('${shape}', ${width}, ${token}),\n`;
  });
  // Sorted by name, so that moving rows in the table does not reorder the outlines.
  const sorted = [...shapes].sort(([a], [b]) => (a < b ? -1 : 1));
  const write = (isWanted: (name: string) => boolean) =>
    sorted.flatMap(([name, d]) => (isWanted(name) ? `  ${key(name)}: '${d}',\n` : [])).join('');
  const icons = `${header}import { THEME_TOKENS } from '@/lib/constants/theme';

const { COLOR, PRIMARY_COLOR, SECONDARY_COLOR } = THEME_TOKENS;

/** Outlines to be filled, on a grid of 256 x 256: those of the first screens. The others lie in moreShapes.ts. */
export const shapes: Record<string, string> = {
${write((name) => first.has(name))}};

export type Icon = { readonly shape: string; readonly size: number; readonly color: string };

const icon = (shape: string, size: number, color: string): Icon => ({ shape, size, color });

/** Each icon with the size and colour it has where nothing else is said. */
export const icons = {
${lines.join('')}};

export type IconName = keyof typeof icons;
`;
  const others = `${header}
/** Outlines to be filled, on a grid of 256 x 256. */
export default {
${write((name) => !first.has(name))}} as Record<string, string>;
`;
  return [
    ['src/lib/built/icons.ts', icons],
    ['src/lib/built/moreShapes.ts', others],
  ];
}

const rows = readTable();
/**
 * A row whose name was first found at an earlier place is a repetition. As keys of one object, the
 * second would silently replace the first.
 */
const twice = rows.find(({ name }, i) => rows.findIndex((row) => row.name === name) !== i);
if (twice) throw new Error(`${twice.name} stands in the table twice`);
const isIcon = ({ kind }: Row) => kind === 'icon';
const files = writePictures(rows.filter((row) => !isIcon(row)));
for (const [file, text] of writeIcons(rows.filter(isIcon))) files.set(file, text);

// Served by the local backend, not part of the app.
const backendPictures = [
  ...promotionPictures(),
  ...rewardPictures(),
  ...communityPictures(),
  ...gamePictures(),
  ...storyPictures(),
  ...wellnessPictures(),
];
// Listed in `files` like the rest, or they would count as left over below and be deleted.
for (const [name, svg] of backendPictures) files.set(`assets/pictures/${name}.svg`, svg);
files.set('assets/goods.json', goodsObjects());

for (const [name, markup] of portraits()) {
  // Portraits are drawn at half this size; the matrix doubles them to fill 200 x 200.
  const content = writeShapes(transformShapes(readShapes(markup), [2, 0, 0, 2, 0, 0]), 1);
  files.set(`assets/people/${name}.svg`, writeSvg(200, 200, content));
}

// Formatted before anything is compared, since `--check` looks for exact equality with the files
// on disk. Biome reads the text from stdin and uses the path only to know what kind of file it is.
for (const file of [...files.keys()].filter((path) => path.endsWith('.ts'))) {
  const biome = fileURLToPath(inRoot('node_modules/.bin/biome'));
  const options = { input: files.get(file), encoding: 'utf8', cwd: root } as const;
  files.set(file, execFileSync(biome, ['format', `--stdin-file-path=${file}`], options));
}

/**
 * The slash at the end matters: without it, `new URL(file, folder)` would replace `pictures`
 * instead of going into it.
 */
const folder = inRoot('assets/pictures/');
// Reading a folder that does not exist throws, so both are made before the listing.
for (const path of ['assets/pictures/', 'assets/people/']) mkdirSync(inRoot(path), { recursive: true });
/**
 * Pictures whose row was removed or renamed. Only this folder is searched, not assets/people.
 */
const leftOver = readdirSync(folder).filter((file) => !files.has(`assets/pictures/${file}`));
if (process.argv.includes('--check')) {
  // A file that is missing counts as changed.
  const changed = [...files].filter(
    ([file, text]) => !existsSync(inRoot(file)) || readFileSync(inRoot(file), 'utf8') !== text,
  );
  const wrong = [...changed.map(([file]) => file), ...leftOver];
  if (wrong.length > 0) {
    console.error(`Not what the table gives, run scripts/pictures/build.ts:\n${wrong.join('\n')}`);
    // Sets the code without ending at once, so that the list of files is still written out.
    process.exitCode = 1;
  }
} else {
  for (const file of leftOver) rmSync(new URL(file, folder));
  for (const [file, text] of files) writeFileSync(inRoot(file), text);
  console.log(`${files.size - 2} picture files, ${rows.length} names`);
}
