/*
 * Draws people as SVG strings on a grid of 100. A person's hair style picks a pair of layers, and
 * bust stacks these with body, face and extras from back to front; portraits then puts a coloured
 * ground behind each bust and pairs it with a name. The colours of the taskers are settled on
 * loading, whereas shirts and grounds of the neighbours stay plain hex until portraits passes them
 * through recolor.
 */
import { recolor, themeColor } from './colors.ts';

type Hair = 'long' | 'bob' | 'bun' | 'ponytail' | 'short' | 'parted' | 'curly' | 'scarf' | 'cap';
/**
 * The colour belongs to the hair, or to the cloth for a scarf or cap. A beard takes it too, so it
 * matches the hair.
 */
type Person = { skin: string; hair: Hair; color: string; glasses?: true; beard?: true };
/** Taskers wear green, others any other colour. */
type Look = { shirt?: string; eyes?: string; mouth?: string };

const black = '#2B2440';
const brown = '#5A3420';

/** The taskers of the demonstration data. */
export const people: Record<string, Person> = {
  'tasker-01': { skin: '#F1C6A5', hair: 'long', color: black },
  'tasker-02': { skin: '#D9A07A', hair: 'short', color: black },
  'tasker-03': { skin: '#F1C6A5', hair: 'bun', color: brown },
  'tasker-04': { skin: '#B97A52', hair: 'curly', color: black, beard: true },
  'tasker-05': { skin: '#D9A07A', hair: 'scarf', color: themeColor('THIRD_COLOR') },
  'tasker-06': { skin: '#F1C6A5', hair: 'parted', color: brown, glasses: true },
  'tasker-07': { skin: '#D9A07A', hair: 'bob', color: black, glasses: true },
  'tasker-08': { skin: '#8C5636', hair: 'short', color: black },
  'tasker-09': { skin: '#E8B48F', hair: 'ponytail', color: black },
  'tasker-10': { skin: '#E8B48F', hair: 'cap', color: themeColor('PRIMARY_COLOR') },
  'tasker-11': { skin: '#B97A52', hair: 'scarf', color: recolor('#DD617D') },
  'tasker-12': { skin: '#D9A07A', hair: 'parted', color: '#78818A', beard: true },
};

const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

/** Hair behind the head and in front of it, on a grid of 100 with the face at 50/46. */
const hairs: Record<Hair, (color: string) => [string, string]> = {
  // The back layer ends at y 76, where the shirt's shoulders begin; the front layer leaves the
  // forehead open.
  long: (c) => [
    path('M27 44a23 24 0 0 1 46 0V76H27z', c),
    path('M29 46C28 26 40 21 50 21s22 5 21 25c-3-7-8-11-12-12-8 5-20 4-25 1-2 3-4 6-5 11z', c),
  ],
  bob: (c) => [
    path('M26 44a24 24 0 0 1 48 0v17a5 5 0 0 1-5 5H31a5 5 0 0 1-5-5z', c),
    path('M30 44c0-15 8-22 20-22s20 7 20 22c-2-5-4-7-6-8H36c-2 1-4 3-6 8z', c),
  ],
  bun: (c) => [
    `<circle cx="50" cy="17" r="9" fill="${c}"/>`,
    path('M29 46c-1-17 9-25 21-25s22 8 21 25c-3-8-8-13-21-13s-18 5-21 13z', c),
  ],
  ponytail: (c) => [
    path('M64 30c16-4 20 12 15 34-8-4-11-14-15-20z', c),
    path('M29 46c-1-17 9-25 21-25s22 8 21 25c-2-6-5-10-9-13-9 4-20 3-27 0-3 4-5 7-6 13z', c),
  ],
  // Styles with nothing behind the head still return an empty string, because bust joins both
  // layers unconditionally.
  short: (c) => ['', path('M29 44c-2-16 7-24 21-24s23 8 21 24l-3-1c0-5-2-8-4-10-8 2-20 2-28 0-2 2-4 5-4 10z', c)],
  parted: (c) => [
    '',
    path('M29 44c-3-15 6-25 20-25 16 0 24 9 22 25l-3-1c-1-6-3-9-6-11-7 0-14-1-19-4-3 5-8 6-11 15z', c),
  ],
  // Seven overlapping circles, mirrored about x 50, the middle of the face.
  curly: (c) => [
    '',
    [
      [33, 33, 8],
      [40, 25, 8],
      [50, 22, 9],
      [60, 25, 8],
      [67, 33, 8],
      [30, 41, 5],
      [70, 41, 5],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}"/>`)
      .join(''),
  ],
  scarf: (c) => [path('M24 48a26 27 0 0 1 52 0c0 14 3 22 8 34H16c5-12 8-20 8-34z', c), ''],
  // Only the crown takes the person's colour; the strip of hair is black and the peak has its own
  // colour. The peak runs out to x 86, past one side of the head.
  cap: (c) => [
    path('M29 44h42v8H29z', black),
    path('M28 38c0-13 9-19 22-19s22 6 22 19z', c) + path('M28 35h44c7 0 12 2 14 6H28z', recolor('#E87624')),
  ],
};

const openEyes = `<circle cx="42" cy="47" r="2.2" fill="${black}"/><circle cx="58" cy="47" r="2.2" fill="${black}"/>`;
const smile = path('M43 58.500h14a7 6.5 0 0 1-14 0z', '#FFFFFF');

/** Head and shoulders on a grid of 100. */
export function bust({ skin, hair, color, glasses, beard }: Person, look: Look = {}): string {
  const [behind, front] = hairs[hair](color);
  const shade = recolor('#B55C1C');
  const { shirt = themeColor('SECONDARY_COLOR'), eyes = openEyes, mouth = smile } = look;
  // A scarf hides ears and neck, so both are left out and a piece of cloth covers the chest
  // instead.
  const covered = hair === 'scarf';
  const ears = covered
    ? ''
    : `<circle cx="30" cy="49" r="4.5" fill="${skin}"/><circle cx="70" cy="49" r="4.5" fill="${skin}"/>`;
  // The outer outline runs clockwise and the inner one the other way, so the default fill rule
  // leaves a hole between them for the face. Reversing either would cover the face with cloth.
  const hem = covered
    ? path(
        'M27 46a23 24 0 0 1 46 0c0 17-8 28-23 28S27 63 27 46zM31 48c0 14 8 23 19 23s19-9 19-23-7-20-19-20-19 6-19 20z',
        color,
      )
    : '';
  // Later shapes cover earlier ones, so the order matters: the beard lies over the face but under
  // the mouth, front hair covers the top of the head, and glasses come after the eyes. The neck
  // shadow gets its opacity by replacing the tag's end, as the path helper takes only a shape and
  // a fill.
  return (
    behind +
    path('M14 100c0-15 12-23 26-24h20c14 1 26 9 26 24z', shirt) +
    (covered
      ? path('M28 64h44l6 21q-28 16-56 0z', color)
      : path('M42 62h16v15a8 8 0 0 1-16 0z', skin) +
        path('M42 66q8 7 16 0v4q-8 7-16 0z', shade).replace('/>', ' opacity=".35"/>')) +
    ears +
    path('M31 44c0-13 8-19 19-19s19 6 19 19v6c0 13-8 21-19 21s-19-8-19-21z', skin) +
    (beard ? path('M31 50c0 14 8 22 19 22s19-8 19-22c-3 6-6 8-9 8H40c-3 0-6-2-9-8z', color) : '') +
    hem +
    front +
    eyes +
    `<path d="M38.5 41.500q3.5-2 7 0M54.5 41.500q3.5-2 7 0" fill="none" stroke="${black}" stroke-width="1.3"/>` +
    (glasses
      ? `<path d="M35 47a7 7 0 0 1 14 0a7 7 0 0 1-14 0M51 47a7 7 0 0 1 14 0a7 7 0 0 1-14 0M49 46h2" fill="none" stroke="${recolor('#3E4989')}" stroke-width="1.6"/>`
      : '') +
    `<circle cx="37" cy="55" r="3" fill="${recolor('#DD617D')}" opacity=".3"/><circle cx="63" cy="55" r="3" fill="${recolor('#DD617D')}" opacity=".3"/>` +
    mouth
  );
}

/** Other customers of the demonstration data, women and men in turn. */
export const neighbours: [Person, shirt: string, ground: string][] = [
  [{ skin: '#F1C6A5', hair: 'bob', color: black }, '#3E4989', '#B2C0E3'],
  [{ skin: '#D9A07A', hair: 'short', color: black }, '#FFB847', '#FFCDA8'],
  [{ skin: '#E8B48F', hair: 'ponytail', color: brown }, '#DD617D', '#F3D0D8'],
  [{ skin: '#F1C6A5', hair: 'parted', color: black, glasses: true }, '#9FA8DA', '#FFDDC5'],
  [{ skin: '#D9A07A', hair: 'long', color: black }, '#FFB847', '#B2C0E3'],
  [{ skin: '#B97A52', hair: 'curly', color: black }, '#3E4989', '#F3D0D8'],
  [{ skin: '#F1C6A5', hair: 'bun', color: black }, '#DD617D', '#FFDDC5'],
  [{ skin: '#E8B48F', hair: 'parted', color: brown }, '#9FA8DA', '#FFCDA8'],
];

/**
 * The ground comes first and fills the whole grid; without a look, bust uses its own shirt, eyes
 * and mouth.
 */
const portrait = (person: Person, ground: string, look?: Look) =>
  `<rect width="100" height="100" fill="${ground}"/>${bust(person, look)}`;

/**
 * Taskers are named by their keys, neighbours by position from 1, so reordering the neighbours
 * gives a name another face.
 */
export const portraits = (): [string, string][] => [
  ...Object.entries(people).map(([name, person]): [string, string] => [name, portrait(person, themeColor('orange4'))]),
  ...neighbours.map(([person, shirt, ground], index): [string, string] => [
    `neighbour-${index + 1}`,
    portrait(person, recolor(ground), { shirt: recolor(shirt) }),
  ]),
];
