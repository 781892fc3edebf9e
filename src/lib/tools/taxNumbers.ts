import type { IsoCode } from '../constants/countries.ts';
import { byCountry } from '../globals';

interface TaxNumber {
  pattern: RegExp;
  example: string;
  /** What companies write between the signs that count, or copy along with them. */
  extras: RegExp;
}

const TAX_NUMBERS: Record<IsoCode, TaxNumber> = {
  // Three more digits stand for a branch, twelve for a household.
  VN: { pattern: /^(?:\d{10}|\d{12,13})$/, example: '0101234567', extras: /\D/g },
  TH: { pattern: /^\d{13}$/, example: '0105536000123', extras: /\D/g },
  // The old form has a digit less.
  ID: { pattern: /^\d{15,16}$/, example: '0012345678901000', extras: /\D/g },
  // Letters say what kind of taxpayer it is.
  MY: { pattern: /^[A-Z]{1,2}\d{9,12}$/, example: 'C2584563202', extras: /[^A-Z\d]/g },
};

export const exampleTaxNumber = (): string => byCountry(TAX_NUMBERS).example;

/** The keyboard that has all its signs. */
export const taxNumberInput = () => (/\D/.test(exampleTaxNumber()) ? 'text' : 'numeric');

/** As it is stored, however it was typed or pasted. */
export const cleanTaxNumber = (text: string): string => text.toUpperCase().replace(byCountry(TAX_NUMBERS).extras, '');

export const validTaxNumber = (text: string): boolean => byCountry(TAX_NUMBERS).pattern.test(cleanTaxNumber(text));
