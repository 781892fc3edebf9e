/*
 * Finds drawings by name and returns them ready to place. An address leads through glyph to raw
 * markup, from our own icons or an installed set; object and tinted turn that markup into shapes.
 * An object gets the palette's colours and is cut to its ink, while a tinted glyph takes one
 * colour and keeps its full box. Sets and objects are kept after the first request, so the same
 * Drawing is handed to every caller and must not be changed in place.
 */
import { readFileSync } from 'node:fs';
import { recolor, themeColor } from './colors.ts';
import type { Drawing, Shape } from './drawing.ts';
import { cutToInk, readShapes } from './drawing.ts';
import { drawings, ownIcons } from './drawings.ts';

type Glyph = { body: string; width?: number; height?: number };
type GlyphSet = {
  icons: Record<string, Glyph>;
  aliases?: Record<string, { parent: string }>;
  width: number;
  height: number;
};

const sets = new Map<string, GlyphSet>();

/** A glyph of the installed sets, by "set:name". */
export function glyph(address: string): Required<Glyph> {
  const [name = '', icon = ''] = address.split(':');
  const own = name === 'own' ? ownIcons[icon] : undefined;
  if (own) return { body: own, width: 256, height: 256 };
  let set = sets.get(name);
  if (!set) {
    const file = new URL(`../../node_modules/@iconify-json/${name}/icons.json`, import.meta.url);
    set = JSON.parse(readFileSync(file, 'utf8')) as GlyphSet;
    sets.set(name, set);
  }
  // One step of alias is followed; a parent that is itself an alias ends in the error below.
  const found = set.icons[icon] ?? set.icons[set.aliases?.[icon]?.parent ?? ''];
  if (!found) throw new Error(`There is no glyph ${address}`);
  // The glyph is spread last, so a size of its own wins over that of its set.
  return { width: set.width ?? 16, height: set.height ?? 16, ...found };
}

const objects = new Map<string, Drawing>();

/** An object in the palette, cut to its ink: our own drawing of that name, or an emoji. */
export function object(name: string): Drawing {
  let found = objects.get(name);
  if (!found) {
    // Our own drawings keep their colours; only emojis are repainted.
    const own = drawings[name];
    found = cutToInk(own ? readShapes(own) : repaint(name, readShapes(glyph(`fluent-emoji-flat:${name}`).body)));
    objects.set(name, found);
  }
  return found;
}

/** The palette's pink would make them look unripe. */
const ripe = new Set(['tomato', 'red-apple', 'cherries', 'strawberry', 'hot-pepper', 'watermelon']);

function repaint(name: string, shapes: Shape[]): Shape[] {
  const paint = (color: string) => {
    if (color === 'none') return color;
    // The comparison is exact, so the red has to arrive in small letters.
    return color === '#f8312f' && ripe.has(name) ? themeColor('red1') : recolor(color);
  };
  return shapes.map((shape) => ({ ...shape, fill: paint(shape.fill), stroke: paint(shape.stroke) }));
}

/** A glyph of one colour. */
export function tinted(address: string, color: string): Drawing {
  const { body, width, height } = glyph(address);
  // The colour goes in before parsing, so the shapes carry a real colour instead of a keyword.
  const shapes = readShapes(body.replaceAll('currentColor', color));
  return { shapes, box: { x: 0, y: 0, width, height } };
}
