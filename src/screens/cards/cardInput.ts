import { CARD_TYPE } from '@/lib/constants/payments.ts';

// What a customer types from a card, and whether it can be right.

const digitsOf = (text: string): string => text.replace(/\D/g, '');

/** In groups of four, as on most cards. */
export const writeCardNumber = (text: string): string =>
  digitsOf(text)
    .slice(0, 19)
    .replace(/(\d{4})(?=\d)/g, '$1 ');

/** "1230" and "12/2030" are both read as 12/30. */
export function writeExpiry(text: string): string {
  const [month = '', year] = text.split('/');
  const digits = digitsOf(year === undefined ? month : month.padStart(2, '0') + year.trim().replace(/^20(?=\d\d)/, ''));
  const whole = /^[2-9]/.test(digits) ? `0${digits}` : digits;
  return whole.length > 2 ? `${whole.slice(0, 2)}/${whole.slice(2, 4)}` : whole;
}

export function typeOfCard(number: string): string {
  const digits = digitsOf(number);
  if (digits.startsWith('4')) return CARD_TYPE.CARD_VISA;
  const start = Number(digits.slice(0, 4));
  return (start >= 5100 && start <= 5599) || (start >= 2221 && start <= 2720) ? CARD_TYPE.CARD_MASTER : 'other';
}

/** The last digit of a card number checks the others. */
export function isCardNumber(text: string): boolean {
  const digits = digitsOf(text);
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return digits.length >= 13 && sum % 10 === 0;
}

/** A card is good until the last day of its month. */
export function readExpiry(text: string, now = new Date()): { expiryMonth: string; expiryYear: string } | null {
  const [, month = '', year = ''] = /^(\d\d)\/(\d\d)$/.exec(text) ?? [];
  const isMonth = Number(month) >= 1 && Number(month) <= 12;
  const ends = new Date(2000 + Number(year), Number(month), 1);
  return isMonth && ends > now ? { expiryMonth: month, expiryYear: `20${year}` } : null;
}

export const isSecurityCode = (text: string): boolean => /^\d{3,4}$/.test(text);

export interface CardInput {
  number: string;
  expiry: string;
  cvv: string;
  holderName: string;
}
