/*
 * Composes SVG fragments of chairs or faces above a board 64 wide. The man and the woman are drawn
 * once on loading and shared, while the record holds functions, so each picture is put together
 * when it is asked for.
 */
import { recolor, themeColor } from './colors.ts';
import { bust, people } from './people.ts';
import { stand } from './scenes.ts';

const board = (width: number) =>
  `<rect x="0" y="45" width="${width}" height="3" rx="1.5" fill="${themeColor('lightOrange6')}"/>`;

const WOMAN = bust(people['tasker-01'] as (typeof people)[string]);
const MAN = bust(people['tasker-02'] as (typeof people)[string]);
/** Whoever has time. */
const SOMEBODY = `<path fill="${recolor('#FFAB6F')}" d="M50 24a21 21 0 1 1 0 42 21 21 0 0 1 0-42zM14 100c0-15 12-23 26-24h20c14 1 26 9 26 24z"/>`;

/** One behind a board, or two side by side. */
const faces = (...shown: string[]) =>
  shown
    .map((one, i) => `<g transform="translate(${27 - 16 * shown.length + 32 * i} 3) scale(0.42)">${one}</g>`)
    .join('') + board(64);

/** Who gets a massage, and who gives it. */
export const massageDrawings: Record<string, () => string> = {
  oneChair: () => stand('chair', 32, 45, 40) + board(64),
  twoChairs: () => stand('chair', 17, 45, 40, 28) + stand('chair', 47, 45, 40, 28) + board(64),
  // One bust is shifted by 11, two by -5 and 27; scaled to 42 wide, their middles fall at 32, or
  // at 16 and 48.
  man: () => faces(MAN),
  woman: () => faces(WOMAN),
  somebody: () => faces(SOMEBODY),
  twoMen: () => faces(MAN, MAN),
  twoWomen: () => faces(WOMAN, WOMAN),
  womanAndMan: () => faces(WOMAN, MAN),
  twoPeople: () => faces(SOMEBODY, SOMEBODY),
};
