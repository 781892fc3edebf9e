/*
 * Builds flags as SVG fragments without an outer `svg` tag. The rectangular ones are put together
 * once, when the module loads, from small helpers that return path data or markup, all on a field
 * of 33 x 22. `roundFlag` instead takes a ready glyph on each call and clips it to a circle of the
 * wanted size.
 */
import { glyph } from './glyphs.ts';

/**
 * Corners alternate between the radius `r` and `r * inner`, starting straight up; `turn` is in
 * radians. With 5 points the step is 36 degrees, and a star at y 11.4 with radius 6.4 has its tip
 * at y 5.
 */
const star = (x: number, y: number, r: number, points: number, inner: number, turn = 0) =>
  Array.from({ length: points * 2 }, (_, i) => {
    const angle = (Math.PI * i) / points - Math.PI / 2 + turn;
    const reach = i % 2 ? r * inner : r;
    return `${i ? 'L' : 'M'}${x + reach * Math.cos(angle)} ${y + reach * Math.sin(angle)}`;
  }).join('') + 'Z';

/**
 * Stacks the bands from the top, so their heights must add up to the 22 of the field, as 4 * 3.67
 * + 7.32 does.
 */
const stripes = (colors: [string, number][]) => {
  let y = 0;
  return colors
    .map(([color, height]) => {
      // `y` is already the lower edge when the band is written, hence the subtraction below.
      y += height;
      return `<rect y="${y - height}" width="33" height="${height}" fill="${color}"/>`;
    })
    .join('');
};

/** Three short bars, whole or broken, as they stand round the circle of the Korean flag. */
const trigram = (x: number, y: number, degrees: number, broken: [boolean, boolean, boolean]) =>
  broken
    .map((isBroken, i) => {
      // Bar centres lie 1.3 apart around `y`, less half the bar height of 0.9: for y 4.9 the tops
      // are 3.15, 4.45 and 5.75.
      const at = y - 1.3 + i * 1.3 - 0.45;
      // Two pieces of 2.4 with a gap of 0.4 span the same 5.2 as a whole bar.
      return isBroken
        ? `<rect x="${x - 2.6}" y="${at}" width="2.4" height="0.9"/><rect x="${x + 0.2}" y="${at}" width="2.4" height="0.9"/>`
        : `<rect x="${x - 2.6}" y="${at}" width="5.2" height="0.9"/>`;
    })
    .join('')
    .replace(/^/, `<g fill="#333333" transform="rotate(${degrees} ${x} ${y})">`) + '</g>';

const red = '#D80027';
const blue = '#0052B4';
const yellow = '#FFDA44';
const white = '#F0F0F0';

/** Flags in rows of a list, 33 x 22. */
export const flags: Record<string, string> = {
  vn: `<rect width="33" height="22" fill="${red}"/><path fill="${yellow}" d="${star(16.5, 11.4, 6.4, 5, 0.382)}"/>`,
  id: stripes([
    [red, 11],
    [white, 11],
  ]),
  th: stripes([
    [red, 3.67],
    [white, 3.67],
    [blue, 7.32],
    [white, 3.67],
    [red, 3.67],
  ]),
  my:
    stripes(Array.from({ length: 14 }, (_, i): [string, number] => [i % 2 ? white : red, 22 / 14])) +
    `<rect width="17" height="${(22 / 14) * 8}" fill="${blue}"/>` +
    `<path fill="${yellow}" d="M9.2 2.4a4.4 4.4 0 1 0 0 7.8a3.9 3.9 0 1 1 0-7.8z"/>` +
    `<path fill="${yellow}" d="${star(11.4, 6.3, 3.3, 14, 0.55)}"/>`,
  kr:
    `<rect width="33" height="22" fill="${white}"/><g transform="rotate(33.7 16.5 11)">` +
    `<circle cx="16.5" cy="11" r="5.5" fill="${blue}"/>` +
    `<path fill="${red}" d="M11 11a5.5 5.5 0 0 1 11 0a2.75 2.75 0 0 1-5.5 0a2.75 2.75 0 0 0-5.5 0z"/></g>` +
    trigram(7.3, 4.9, -56.3, [false, false, false]) +
    trigram(25.7, 4.9, 56.3, [true, false, true]) +
    trigram(7.3, 17.1, 56.3, [false, true, false]) +
    trigram(25.7, 17.1, -56.3, [true, true, true]),
  gb:
    `<rect width="33" height="22" fill="${blue}"/>` +
    `<path fill="${white}" d="M0 0h3.7L33 19.5V22h-3.7L0 2.5zM33 0v2.5L3.7 22H0v-2.5L29.3 0z"/>` +
    `<path fill="${red}" d="M0 0l11 7.3h2.5L2.5 0zM33 0l-11 7.3h-2.5L30.5 0zM0 22l11-7.3h2.5L2.5 22zM33 22l-11-7.3h-2.5L30.5 22z"/>` +
    `<path fill="${white}" d="M13 0h7v7.5h13v7H20V22h-7v-7.5H0v-7h13z"/>` +
    `<path fill="${red}" d="M14.5 0h4v9H33v4H18.5v9h-4v-9H0V9h14.5z"/>`,
};

/** The round flags come with a mask; a clip does the same and every drawing library knows it. */
export function roundFlag(country: string, size: number): string {
  // Only the opening tag of the masked group goes; its closing tag stays in the body and closes
  // one of the two groups opened below. A body without such a group would leave one open.
  const body = glyph(`circle-flags:${country}`)
    .body.replace(/<mask[^]*?<\/mask>/, '')
    .replace(/<g mask="[^"]*">/, '');
  // Brings the glyph's grid of 512 to `size`: 32 gives 0.0625. The clip sits on the outer group,
  // so its circle is measured in the final size and not scaled.
  const scale = size / 512;
  return (
    `<clipPath id="disc"><circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}"/></clipPath>` +
    `<g clip-path="url(#disc)"><g transform="scale(${scale})">${body}</g>`
  );
}
