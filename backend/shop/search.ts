import type { IsoCode, Locale } from '../../src/lib/records/common.ts';
import { simple } from '../maps.ts';
import { type Good, shelfName } from './goods.ts';

const LANGUAGES: Record<IsoCode, Locale> = { VN: 'vi', TH: 'th', ID: 'id', MY: 'ms' };

const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFC')
    .split(/[\s,]+/)
    .filter(Boolean);

interface Word {
  written: string;
  plain: string;
}

const parse = (text: string): Word[] => wordsOf(text).map((written) => ({ written, plain: simple(written) }));

const known = new Map<string, Word[]>();

/** Names are read again and again. */
function read(name: string): Word[] {
  const words = known.get(name) ?? parse(name);
  known.set(name, words);
  return words;
}

/** One letter too many, too few or another one, or two that changed places. */
function isNear(a: string, b: string): boolean {
  let [start, end] = [0, 0];
  while (start < Math.min(a.length, b.length) && a[start] === b[start]) start += 1;
  while (end < Math.min(a.length, b.length) - start && a.at(-1 - end) === b.at(-1 - end)) end += 1;
  const [one, other] = [a, b].map((text) => text.slice(start, text.length - end)) as [string, string];
  return Math.max(one.length, other.length) <= 1 || (one.length === 2 && one === other[1] + (other[0] ?? ''));
}

/** Thai puts no blanks between its words. */
const isJoined = (word: string) => /\p{Script=Thai}/u.test(word);

const SHORTEST_WITH_MISTAKE = 3;

/** How well a wanted word fits, 0 being best. Typed without marks it means every word that has these letters. */
function fit({ written, plain }: Word, word: Word, withMistakes: boolean): number {
  const forms = [word.written, word.plain];
  if (forms.includes(written)) return 0;
  if (forms.some((form) => form.startsWith(written))) return 1;
  if (word.plain === plain) return 2;
  if (isJoined(plain) && word.plain.includes(plain)) return 3;
  if (!withMistakes || plain.length < SHORTEST_WITH_MISTAKE) return NEVER;
  const ends = [word.plain.length, plain.length - 1, plain.length, plain.length + 1];
  return ends.some((end) => isNear(plain, word.plain.slice(0, end))) ? 4 : NEVER;
}

const NEVER = Number.POSITIVE_INFINITY;

/** The first words of a name say most. */
const bestFit = (wanted: Word, text: string, withMistakes = false) =>
  read(text).reduce((best, word, place) => Math.min(best, fit(wanted, word, withMistakes) + place / 10), NEVER);

/**
 * By name in the customer's language, the country's or English, each word of it with or without its marks. Words that
 * only the maker or the shelf has come last; small mistakes are forgiven when nothing else fits.
 */
export function search<Entry extends { good: Good }>(
  entries: readonly Entry[],
  text: string,
  country: IsoCode,
  language: Locale,
): Entry[] {
  const wanted = parse(text);
  if (wanted.length === 0) return [];
  const locales = [...new Set([language, LANGUAGES[country], 'en' as const])];
  const rank = ({ name, text: whole, shelf }: Good, withMistakes: boolean) =>
    locales.reduce((best, locale, place) => {
      const fits = wanted.map((word) =>
        Math.min(
          bestFit(word, name[locale], withMistakes),
          bestFit(word, whole[locale]) + 5,
          bestFit(word, shelfName(shelf, locale)) + 10,
        ),
      );
      return Math.min(best, place / 2 + fits.reduce((sum, one) => sum + one, 0));
    }, NEVER);
  const find = (withMistakes: boolean) =>
    entries
      .map((entry) => ({ entry, rank: rank(entry.good, withMistakes) }))
      .filter((found) => found.rank < NEVER)
      .sort((a, b) => a.rank - b.rank)
      .map(({ entry }) => entry);
  const exact = find(false);
  return exact.length > 0 ? exact : find(true);
}
