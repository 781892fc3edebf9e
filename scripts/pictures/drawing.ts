/*
 * Reads SVG markup into a flat list of paths and writes such lists back as markup. While reading,
 * a stack of group states hands down colours, opacity and matrix, and each element becomes path
 * data with its matrix already worked in. The shapes therefore need no groups, and can be
 * measured, moved and joined as plain data before they are written.
 */
import type { Box, Matrix, Segment } from './paths.ts';
import { boundsOf, multiply, parsePath, parseTransform, transformPath, writePath } from './paths.ts';

export type Shape = {
  path: Segment[];
  fill: string;
  stroke: string;
  strokeWidth: number;
  opacity: number;
  evenOdd: boolean;
};
/**
 * The box need not start at zero; `place` takes its offset out again.
 */
export type Drawing = { shapes: Shape[]; box: Box };

/**
 * The square root of the determinant, so mirroring does not matter. Uneven scaling gives a mean:
 * factors 2 and 8 count as 4.
 */
const scaleOf = (m: Matrix) => Math.sqrt(Math.abs(m[0] * m[3] - m[1] * m[2]));

/**
 * The leading space keeps `width` from matching inside `stroke-width`, and `d` inside `id`.
 */
const attribute = (tag: string, name: string) => new RegExp(`\\s${name}="([^"]*)"`).exec(tag)?.[1];

function outline(name: string, tag: string): string | undefined {
  const value = (key: string, fallback = 0) => Number(attribute(tag, key) ?? fallback);
  if (name === 'path') return attribute(tag, 'd');
  if (name === 'circle' || name === 'ellipse') {
    const [rx, ry] = name === 'circle' ? [value('r'), value('r')] : [value('rx'), value('ry')];
    const [x, y] = [value('cx'), value('cy')];
    // Two half turns, since an arc that ends where it starts draws nothing.
    return `M${x - rx} ${y}A${rx} ${ry} 0 1 1 ${x + rx} ${y}A${rx} ${ry} 0 1 1 ${x - rx} ${y}Z`;
  }
  if (name !== 'rect') return undefined;
  const [x, y, w, h] = [value('x'), value('y'), value('width'), value('height')];
  // A radius beyond half the shorter side is cut: `rx` 3 on a height of 4 becomes 2.
  const r = Math.min(value('rx', value('ry')), w / 2, h / 2);
  if (r === 0) return `M${x} ${y}H${x + w}V${y + h}H${x}Z`;
  const corner = (toX: number, toY: number) => `A${r} ${r} 0 0 1 ${toX} ${toY}`;
  return (
    `M${x + r} ${y}H${x + w - r}${corner(x + w, y + r)}V${y + h - r}${corner(x + w - r, y + h)}` +
    `H${x + r}${corner(x, y + h - r)}V${y + r}${corner(x + r, y)}Z`
  );
}

/** Reads plain SVG markup; what clips or masks is left out, the glyphs use it only for their own frame. */
export function readShapes(markup: string): Shape[] {
  type State = Omit<Shape, 'path' | 'evenOdd'> & { matrix: Matrix };
  // The root state holds SVG's own defaults, for markup that sets no colour or stroke.
  const states: State[] = [{ fill: '#000000', stroke: 'none', strokeWidth: 1, opacity: 1, matrix: [1, 0, 0, 1, 0, 0] }];
  const shapes: Shape[] = [];
  const visible = markup.replace(/<(defs|mask|clipPath)\b[^]*?<\/\1>/g, '');
  for (const [tag, closing, name = ''] of visible.matchAll(/<(\/?)([a-zA-Z]+)[^>]*>/g)) {
    if (closing) {
      if (name === 'g') states.pop();
      continue;
    }
    const parent = states.at(-1)!;
    const transform = attribute(tag, 'transform');
    const opacity = Number(attribute(tag, 'opacity') ?? 1) * Number(attribute(tag, 'fill-opacity') ?? 1);
    const state: State = {
      fill: attribute(tag, 'fill') ?? parent.fill,
      stroke: attribute(tag, 'stroke') ?? parent.stroke,
      strokeWidth: Number(attribute(tag, 'stroke-width') ?? parent.strokeWidth),
      opacity: parent.opacity * opacity,
      matrix: transform ? multiply(parent.matrix, parseTransform(transform)) : parent.matrix,
    };
    if (name === 'g') {
      // A self-closing group gets no closing tag to pop it, so its state would leak to what
      // follows.
      if (!tag.endsWith('/>')) states.push(state);
      continue;
    }
    const d = outline(name, tag);
    if (d === undefined) continue;
    const { matrix, ...look } = state;
    // The path leaves its group's coordinates, so the stroke must grow with it. States keep the
    // unscaled width; otherwise nested groups would scale it twice.
    look.strokeWidth *= scaleOf(matrix);
    const evenOdd = attribute(tag, 'fill-rule') === 'evenodd';
    shapes.push({ ...look, path: transformPath(parsePath(d), matrix), evenOdd });
  }
  return shapes;
}

/** The box of what is seen, strokes included. */
export function inkOf(shapes: Shape[]): Box {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const shape of shapes) {
    const box = boundsOf(shape.path);
    // Half of a stroke lies outside its path: a width of 1.6 adds .8 on each side.
    const edge = shape.stroke === 'none' ? 0 : shape.strokeWidth / 2;
    left = Math.min(left, box.x - edge);
    top = Math.min(top, box.y - edge);
    right = Math.max(right, box.x + box.width + edge);
    bottom = Math.max(bottom, box.y + box.height + edge);
  }
  return { x: left, y: top, width: right - left, height: bottom - top };
}

export const cutToInk = (shapes: Shape[]): Drawing => ({ shapes, box: inkOf(shapes) });

/** The drawing with its box at the given place and height. */
export function place(drawing: Drawing, x: number, y: number, height: number): Shape[] {
  const scale = height / drawing.box.height;
  // The offset undoes the scaled origin of the box: with x 4, scale 3 and a target of 100 it is
  // 88, and 4 * 3 + 88 = 100.
  const matrix: Matrix = [scale, 0, 0, scale, x - drawing.box.x * scale, y - drawing.box.y * scale];
  return transformShapes(drawing.shapes, matrix);
}

export const transformShapes = (shapes: Shape[], matrix: Matrix): Shape[] =>
  shapes.map((shape) => ({
    ...shape,
    path: transformPath(shape.path, matrix),
    strokeWidth: shape.strokeWidth * scaleOf(matrix),
  }));

/**
 * At most two decimals, without trailing zeros or a leading zero: 0.50 becomes `.5`.
 */
const short = (value: number) => String(Number(value.toFixed(2))).replace(/^0\./, '.');

/**
 * `decimals` rounds only the path; stroke width and opacity go through `short`. Stroke ends and
 * joins come out round whatever the markup said, as a shape does not record them.
 */
export function writeShapes(shapes: Shape[], decimals = 2): string {
  return shapes
    .filter(({ opacity }) => opacity > 0)
    .map(({ path, fill, stroke, strokeWidth, opacity, evenOdd }) => {
      const stroked =
        stroke === 'none'
          ? ''
          : ` stroke="${stroke}" stroke-width="${short(strokeWidth)}" stroke-linecap="round" stroke-linejoin="round"`;
      return (
        `<path fill="${fill}"${stroked}${opacity < 1 ? ` opacity="${short(opacity)}"` : ''}` +
        `${evenOdd ? ' fill-rule="evenodd"' : ''} d="${writePath(path, decimals)}"/>`
      );
    })
    .join('');
}

export const writeSvg = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${short(width)}" height="${short(height)}" ` +
  `viewBox="0 0 ${short(width)} ${short(height)}">${content}</svg>\n`;
