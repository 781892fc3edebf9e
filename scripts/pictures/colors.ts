import { THEME_TOKENS } from '../../src/lib/constants/theme.ts';

/** The colours that objects are drawn in, whatever colours their glyphs bring along. */
const colored =
  '#FFFFFF #FFF4EC #FFDDC5 #FFCDA8 #FFAB6F #FF8228 #E87624 #B55C1C #8C4816 #6B3711 #440A0A #FFB847 #FEF6CB #1BB55C #006F65 #3E4989 #9FA8DA #B2C0E3 #DD617D #F3D0D8 #9D4559'.split(
    ' ',
  );
const greys = '#FFFFFF #F2F2F4 #D8D8D8 #C0C5C9 #78818A #354351 #383838'.split(' ');

function toOklab(hex: string): [number, number, number] {
  const long = hex.length === 4 ? hex.replace(/[0-9a-f]/gi, '$&$&') : hex;
  const [r, g, b] = [1, 3, 5].map((at) => {
    const value = Number.parseInt(long.slice(at, at + 2), 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

/** The light on a red heart is nearest to orange, and would look like a stain. */
const known = new Map([['#f37366', '#F3D0D8']]);

/** The nearest colour of the palette; lightness counts a little more than hue. */
export function recolor(hex: string): string {
  const found = known.get(hex);
  if (found) return found;
  const [l, a, b] = toOklab(hex);
  let [best, distance] = ['', Infinity];
  for (const candidate of Math.hypot(a, b) < 0.035 ? greys : colored) {
    const other = toOklab(candidate);
    const away = Math.hypot((l - other[0]) * 1.2, a - other[1], b - other[2]);
    if (away < distance) [best, distance] = [candidate, away];
  }
  known.set(hex, best);
  return best;
}

/** A colour of the theme by its name, or a colour value as it is. */
export function themeColor(name: string): string {
  if (name.startsWith('#')) return name;
  const { COLOR, ...rest } = THEME_TOKENS;
  const value = (COLOR as Record<string, string>)[name] ?? (rest as Record<string, unknown>)[name];
  if (typeof value !== 'string') throw new Error(`The theme has no colour ${name}`);
  return value;
}
