/*
 * Holds the pairs of text and ground colour that are accepted although their contrast is weak, and
 * tells through `isWanted` whether a pair is among them. The table is flattened once, on loading,
 * into a set of keys, so a lookup finds exact pairs only.
 */
import { Colors, THEME_TOKENS } from '../src/lib/constants/theme.ts';

const { PRIMARY_COLOR: orange, SECONDARY_COLOR: green, COLOR, BG_COLOR2, BORDER_COLOR } = THEME_TOKENS;
const { white, grey, red } = COLOR;

type Pair = [text: string, grounds: readonly string[], why: string];

/**
 * A row with three grounds stands for three pairs. The reason at its end is for the reader and
 * does not enter the keys.
 */
const PAIRS: readonly Pair[] = [
  [white, [green], 'the one green button'],
  [white, [orange], 'what is chosen, counts'],
  [white, [red], 'counts of what is new'],
  [white, [Colors.secondary], 'the rose pill'],
  [green, [white, COLOR.lightOrange8, COLOR.lightGreen1], 'links'],
  [green, [COLOR.grey2, BORDER_COLOR], 'second buttons in sheets'],
  [orange, [white, COLOR.lightOrange8], 'titles under pictures, the chosen tab, money'],
  [orange, [COLOR.lightOrange2, COLOR.lightOrange4], 'the chosen tile'],
  [orange, [BG_COLOR2], 'the code of a gift'],
  [Colors.secondary, [Colors.gray07], 'the quiet rose pill'],
  [grey, [white, COLOR.lightGrey2, BG_COLOR2], 'hints and what is not chosen'],
  [red, [white, BG_COLOR2], 'what is wrong or gets lost'],
  [red, [COLOR.red2], 'a number that another company has'],
  [COLOR.blue, ['#EBF4FF'], 'a number that is a member already'],
  [Colors.error, [white], 'the same on the screens of the second generation'],
];

/**
 * Text comes first, so a pair does not cover its reverse. Lower case makes `#EBF4FF` and `#ebf4ff`
 * the same, but `rgb()` notation would not match.
 */
const key = (text: string, ground: string): string => `${text} ${ground}`.toLowerCase();
const wanted = new Set(PAIRS.flatMap(([text, grounds]) => grounds.map((ground) => key(text, ground))));

/** Whether the design asks for just these colours, though their contrast is weak. Any other weak pair is a fault. */
export const isWanted = (text: string, ground: string): boolean => wanted.has(key(text, ground));
