export const capitalize = (text = ''): string => text.charAt(0).toUpperCase() + text.slice(1);

/** What one is called by friends: in Vietnam the last word of the name, elsewhere the first. */
export function givenName(name = '', isoCode?: string): string {
  const words = name.trim().split(/\s+/);
  return words.at(isoCode === 'VN' ? -1 : 0) ?? '';
}

/**
 * For searching: "Đà Nẵng" becomes "Da Nang".
 * @deprecated No screen uses it.
 */
export const removeVietnameseTones = (text = ''): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u02c6]/g, '')
    .replace(/đ/g, 'd')
    .replace(/Đ/g, 'D')
    .normalize('NFC')
    .replace(/ {2,}/g, ' ')
    .trim();

/** Breaks no line between a part of town and its number: "Quận 3". */
export const writeAddress = (address: string): string => address.replace(/(\p{L}) (?=\d+(?:,|$))/gu, '$1\u00a0');

/** Breaks no line between a number and what it counts: "6 years". */
export const keepUnits = (text: string): string => text.replace(/(\d) (?=\p{L})/gu, '$1\u00a0');

/** What an address adds to the street that stands above it. */
export const addressBelow = (address = '', street = ''): string =>
  writeAddress(street && address.startsWith(street) ? address.slice(street.length).replace(/^[\s,]+/, '') : address);

const BASE58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';

/** The text's characters as one large number, written with letters and digits that nobody mixes up. */
export function encodeBase58(text: string): string {
  let number = 0n;
  for (let index = 0; index < text.length; index++) number = number * 256n + BigInt(text.charCodeAt(index));
  let encoded = '';
  do {
    encoded = BASE58.charAt(Number(number % 58n)) + encoded;
    number /= 58n;
  } while (number > 0n);
  const zeros = text.search(/[^\0]|$/);
  return '1'.repeat(zeros) + encoded;
}

const fraction = (): string => Math.random().toString(36).slice(2);

const RANDOM = {
  number: () => String(Math.floor(10_000_000 + Math.random() * 90_000_000)).slice(1),
  character: () =>
    fraction()
      .replace(/[^a-z]/g, '')
      .slice(1),
  both: (length: number) => [fraction(), fraction()].map((part) => part.slice(0, Math.max(0, length - 2))).join(''),
};

/**
 * For file names and the like. Too easy to guess for a secret.
 * @deprecated No screen uses it.
 */
export const randomCode = (kind: keyof typeof RANDOM, length: number): string | undefined =>
  kind in RANDOM ? RANDOM[kind](length).slice(0, length) : undefined;

export const sleep = (milliseconds = 1000): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));
