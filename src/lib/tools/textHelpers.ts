export const capitalize = (text = ''): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Breaks no line between a number and what it counts: "6 years". */
export const keepUnits = (text: string): string => text.replace(/(\d) (?=\p{L})/gu, '$1\u00a0');

/** Breaks no line within a given name: "Nguyễn | Thu Hà", "Trần Thị | Ngọc Lan". */
export const writeName = (name: string): string => name.replace(/^(.* .*) (\S+)$/, '$1\u00a0$2');

/** What an address adds to the street that stands above it. */
export const addressBelow = (address = '', street = ''): string =>
  street && address.startsWith(street) ? address.slice(street.length).replace(/^[\s,]+/, '') : address;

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

export const sleep = (milliseconds = 1000): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));
