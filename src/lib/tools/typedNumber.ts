import type { IsoCode } from '../constants/countries.ts';
import { formatMoney } from './money';

/**
 * Numbers that customers type or paste: money, areas and counts, all of them whole.
 *
 * The app groups thousands with commas in every language, so a comma before three digits is the app's own. What follows the
 * number, such as decimals or a unit, doesn't count. It stays visible until the customer leaves the field, because
 * "1.5" may still become "1.500".
 */
interface NumberCountry {
  /** Small amounts buy nothing, so customers leave out the thousands: 35 means 35,000. */
  typesThousands: boolean;
  /** "1.500" is fifteen hundred. Elsewhere it is one and a half. */
  groupsWithPoints: boolean;
}

const COUNTRIES: Record<IsoCode, NumberCountry> = {
  VN: { typesThousands: true, groupsWithPoints: true },
  TH: { typesThousands: false, groupsWithPoints: false },
  ID: { typesThousands: true, groupsWithPoints: true },
  MY: { typesThousands: false, groupsWithPoints: false },
};

type Country = IsoCode | '' | null;

export const typesThousands = (country: Country): boolean => COUNTRIES[country || 'VN'].typesThousands;

export interface NumberRules {
  unit: 'money' | 'area' | 'count';
  /** Vietnam if it is unknown. */
  country: Country;
  maxDigits: number;
  /** The field shows ",000" behind the digits that are typed. */
  hasZeros?: boolean;
}

/** 1,250,000 or 1.250.000 or 1 250 000: the same mark before every three digits. */
const GROUPED = /(?<![\d.,])\d{1,3}([.,\s'])\d{3}(?:\1\d{3})*(?!\d)/;
const NUMBER = /(\d+)(?:[.,](\d*))?\s*(k(?!\p{L}))?/iu;

/** The value of a complete text, 0 if it has no digits. */
export function parseNumber(text: string, { unit, country }: Pick<NumberRules, 'unit' | 'country'>): number {
  const { groupsWithPoints } = COUNTRIES[country || 'VN'];
  const ungrouped = text.replace(GROUPED, (number) =>
    /^\d+\.\d+$/.test(number) && !groupsWithPoints ? number : number.replace(/\D/g, ''),
  );
  const [, whole = '', decimals = '', thousand] = ungrouped.match(NUMBER) ?? [];
  if (unit !== 'money') return Number(whole);
  if (thousand) return Number(whole + decimals.slice(0, 3).padEnd(3, '0'));
  return Number(whole) * (Number(whole) < 1000 && typesThousands(country) ? 1000 : 1);
}

/** The value of a text that a field shows. */
export const readField = (text: string, { hasZeros, ...rules }: NumberRules): number =>
  hasZeros ? parseNumber(text, { ...rules, unit: 'count' }) * 1000 : parseNumber(text, rules);

/** How a field shows a value. */
export const writeField = (value: number, { hasZeros }: NumberRules): string =>
  value ? formatMoney(hasZeros ? Math.trunc(value / 1000) : value) : '';

const withoutCommas = (text: string): string => text.replace(/,/g, '');

/** How many characters were put in at once. The app's own commas don't count, as a slow phone may lack the newest ones. */
function countInserted(before: string, text: string): number {
  const [old, now] = [withoutCommas(before), withoutCommas(text)];
  const most = Math.min(old.length, now.length);
  let start = 0;
  while (start < most && old[start] === now[start]) start++;
  let end = 0;
  while (end < most - start && old.at(-1 - end) === now.at(-1 - end)) end++;
  const newCommas = text.length - now.length - (before.length - old.length);
  return now.length - start - end + Math.max(0, newCommas);
}

/** Backspace behind a comma of ours takes the digit before it. Without this, the comma would come back and nothing happen. */
function deleteBehindComma(before: string, text: string): string {
  const comma = [...before].findIndex((character, index) => character !== text[index]);
  const isComma = /^,\d{3}/.test(before.slice(comma)) && before.slice(0, comma) + before.slice(comma + 1) === text;
  return isComma ? text.slice(0, comma - 1) + text.slice(comma) : text;
}

/** What a field shows after its text has changed from `before` to `text`. A number with too many digits is not taken. */
export function editField(before: string, text: string, rules: NumberRules): string {
  const { country, maxDigits, hasZeros } = rules;
  const { groupsWithPoints } = COUNTRIES[country || 'VN'];
  const isPasted = countInserted(before, text) > 1;
  if (isPasted && /\D/.test(text)) {
    const pasted = writeField(parseNumber(text, rules), rules);
    return withoutCommas(pasted).length > maxDigits ? before : pasted;
  }
  const edited = deleteBehindComma(before, text);
  const hasTypedComma = edited.endsWith(',') || /,\d{0,2}$/.test(before);
  const end = hasTypedComma && edited.includes(',') ? edited.lastIndexOf(',') : edited.length;
  const [, digits = '', rest = ''] =
    `${withoutCommas(edited.slice(0, end))}${edited.slice(end)}`
      .replace(/^(?:\D|0(?=\d))+/, '')
      .replace(groupsWithPoints ? /^(\d+)[.,](\d{3})$/ : /^(\d+),(\d{3})$/, '$1$2')
      .match(/^(\d*)(.*)$/s) ?? [];
  // Customers may type or paste the zeros that the field shows already.
  const isWhole = hasZeros && digits.endsWith('000') && (isPasted || digits.length > maxDigits);
  const whole = isWhole ? digits.slice(0, -3) : digits;
  if (whole.length > maxDigits && text.length > before.length) return before;
  return whole && formatMoney(Number(whole)) + rest;
}
