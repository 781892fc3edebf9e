/*
 * Turns a short text into outlines by reading the font file itself. letters loads a font once per
 * weight, maps each character to a glyph number, and lets outline read that glyph's contours as
 * path segments, shifted by the widths of the letters before it. All numbers stay in the font's
 * own units until the finished path is cut to its ink. The offsets follow the TrueType layout,
 * where numbers are stored with the high byte first, as DataView reads them by default.
 */
import { readFileSync } from 'node:fs';
import type { Drawing } from './drawing.ts';
import { cutToInk } from './drawing.ts';
import type { Segment } from './paths.ts';

const FILES = { bold: '700Bold/Montserrat_700Bold.ttf', medium: '500Medium/Montserrat_500Medium.ttf' };
export type Weight = keyof typeof FILES;

type Font = { data: DataView; tables: Record<string, number>; glyphOf: (code: number) => number; longOffsets: boolean };
const fonts: Partial<Record<Weight, Font>> = {};

function readFont(weight: Weight): Font {
  const bytes = readFileSync(
    new URL(`../../node_modules/@expo-google-fonts/montserrat/${FILES[weight]}`, import.meta.url),
  );
  // A Buffer can be a window on a larger block of memory, so its own start and length must be
  // passed on.
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const tables: Record<string, number> = {};
  for (let i = 0; i < data.getUint16(4); i++) {
    // The directory begins at 12 with 16 bytes for each table: the tag first, the table's offset 8
    // bytes in.
    const entry = 12 + i * 16;
    tables[bytes.toString('latin1', entry, entry + 4)] = data.getUint32(entry + 8);
  }
  const cmap = tables.cmap!;
  let sub = 0;
  for (let i = 0; i < data.getUint16(cmap + 2); i++) {
    const at = cmap + data.getUint32(cmap + 8 + i * 8);
    // Only the format 4 character table is understood below, so the font must have one; the last
    // one found is used.
    if (data.getUint16(at) === 4) sub = at;
  }
  // Twice the number of segments, which is also the length in bytes of each of the parallel arrays
  // read below.
  const count = data.getUint16(sub + 6);
  const glyphOf = (code: number) => {
    for (let at = sub + 14; at < sub + 14 + count; at += 2) {
      // The segments are sorted by their last code, so the first that is not too small is the only
      // one that can hold the code.
      if (code > data.getUint16(at)) continue;
      const start = data.getUint16(at + 2 + count);
      const offsetAt = at + 2 + count * 3;
      const offset = data.getUint16(offsetAt);
      if (code < start) return 0;
      // This offset counts from the place where it is itself stored.
      if (offset) return data.getUint16(offsetAt + offset + (code - start) * 2);
      // The sum wraps at 65536, which lets a delta act as negative: 65 + 65507 gives 36.
      return (code + data.getUint16(at + 2 + count * 2)) & 0xffff;
    }
    return 0;
  };
  return { data, tables, glyphOf, longOffsets: data.getInt16(tables.head! + 50) === 1 };
}

function outline(font: Font, glyph: number, shift: number, lift = 0): Segment[] {
  const { data, tables, longOffsets } = font;
  // Short offsets are stored halved.
  const offset = (index: number) =>
    longOffsets ? data.getUint32(tables.loca! + index * 4) : data.getUint16(tables.loca! + index * 2) * 2;
  // Two equal offsets mean a glyph without an outline, such as a space; it still takes up its
  // width in letters.
  if (offset(glyph) === offset(glyph + 1)) return [];
  let at = tables.glyf! + offset(glyph);
  const contours = data.getInt16(at);
  if (contours < 0) {
    // A letter made of others, as "i" of its stem and its dot.
    const parts: Segment[] = [];
    for (let more = true, part = at + 10; more; ) {
      const flags = data.getUint16(part);
      if (flags & 0xc8) throw new Error('Scaled parts of letters cannot be drawn');
      const words = (flags & 1) === 1;
      const [x, y] = words
        ? [data.getInt16(part + 4), data.getInt16(part + 6)]
        : [data.getInt8(part + 4), data.getInt8(part + 5)];
      // A part is drawn like a glyph of its own, moved by its offset on top of the shift so far.
      parts.push(...outline(font, data.getUint16(part + 2), shift + x, lift + y));
      part += words ? 8 : 6;
      more = (flags & 0x20) !== 0;
    }
    return parts;
  }
  const ends = Array.from({ length: contours }, (_, i) => data.getUint16(at + 10 + i * 2));
  at += 10 + contours * 2;
  // Skips the hinting instructions, whose length stands in front of them.
  at += 2 + data.getUint16(at);
  const count = ends.at(-1)! + 1;
  const flags: number[] = [];
  while (flags.length < count) {
    const flag = data.getUint8(at++);
    // A flag with this bit is followed by a count of repeats: a count of 3 gives four equal flags.
    const times = flag & 8 ? data.getUint8(at++) + 1 : 1;
    for (let i = 0; i < times; i++) flags.push(flag);
  }
  const coordinates = (short: number, same: number) => {
    let value = 0;
    return flags.map((flag) => {
      // Each number is a step from the point before. A short step is one byte with its sign in the
      // flag; a long one takes two bytes; with only the same bit set, nothing is stored and the
      // value stays.
      if (flag & short) value += data.getUint8(at++) * (flag & same ? 1 : -1);
      else if (!(flag & same)) {
        value += data.getInt16(at);
        at += 2;
      }
      return value;
    });
  };
  // The x values are stored ahead of the y values and both calls move the same position, so this
  // order must stay.
  const xs = coordinates(2, 16);
  const ys = coordinates(4, 32);
  const path: Segment[] = [];
  let first = 0;
  for (const end of ends) {
    // Fonts count y upwards and pictures downwards, hence the changed sign.
    const points = flags.slice(first, end + 1).map((flag, i) => ({
      on: (flag & 1) === 1,
      x: xs[first + i]! + shift,
      y: -ys[first + i]! - lift,
    }));
    first = end + 1;
    const start = points.findIndex(({ on }) => on);
    // The contour is turned to begin on the curve, and its first point is repeated at the end, so
    // a handle in last place still has a point after it.
    const ordered = [...points.slice(start), ...points.slice(0, start + 1)];
    path.push({ op: 'M', v: [ordered[0]!.x, ordered[0]!.y] });
    for (let i = 1; i < ordered.length; i++) {
      // A handle followed by a point on the curve uses up both. Between two handles the curve
      // passes through their middle: 10, 0 and 20, 10 meet at 15, 5.
      const [point, next] = [ordered[i]!, ordered[i + 1]];
      if (point.on) path.push({ op: 'L', v: [point.x, point.y] });
      else if (next!.on) path.push({ op: 'Q', v: [point.x, point.y, ordered[++i]!.x, ordered[i]!.y] });
      else path.push({ op: 'Q', v: [point.x, point.y, (point.x + next!.x) / 2, (point.y + next!.y) / 2] });
    }
    path.push({ op: 'Z', v: [] });
  }
  return path;
}

/** A short text as outlines: pictures cannot count on a font. */
export function letters(text: string, color: string, weight: Weight = 'bold'): Drawing {
  const font = (fonts[weight] ??= readFont(weight));
  let shift = 0;
  const path = [...text].flatMap((letter) => {
    const glyph = font.glyphOf(letter.codePointAt(0)!);
    const metrics = font.data.getUint16(font.tables.hhea! + 34);
    const segments = outline(font, glyph, shift);
    // Glyphs beyond the last full entry share its width, so the index is capped.
    shift += font.data.getUint16(font.tables.hmtx! + Math.min(glyph, metrics - 1) * 4);
    return segments;
  });
  return cutToInk([{ path, fill: color, stroke: 'none', strokeWidth: 0, opacity: 1, evenOdd: false }]);
}
