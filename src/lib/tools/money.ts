import type { IsoCode, Locale } from '../constants/countries.ts';
import { CURRENCIES, countryOfMoney } from '../constants/prices.ts';
import { getLocaleGlobal } from '../globals';
import type { Currency } from '../records/common.ts';
import { valueAt } from './objects';

/** Smallest top-up of the wallet where the server's settings name none. */
export const minTopUpValueDefault = { VN: 200000, TH: 200, ID: 200000, MY: 100 } as const satisfies Record<
  IsoCode,
  number
>;

// Amount fields read their own text back on every keystroke, so the grouping mark is the same in every language.
const group = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, ',');

const write = (amount: number | null | undefined, decimals: number): string => {
  if (!amount || !Number.isFinite(amount)) return '0';
  // Halves go away from zero, also those that binary fractions hold a hair too small (1.005).
  const factor = 10 ** decimals;
  const rounded = Math.round(Number((Math.abs(amount) * factor).toPrecision(15))) / factor;
  const [whole = '0', fraction] = rounded.toFixed(Number.isInteger(rounded) ? 0 : decimals).split('.');
  return `${amount < 0 && rounded > 0 ? '-' : ''}${group(whole)}${fraction ? `.${fraction}` : ''}`;
};

/** Whole units: 1,250,000. */
export const formatMoney = (amount?: number | null): string => write(amount, 0);

export const formatNumber = (count?: number | null): string => write(count, 0);

/** Whose money has its sign before the amount, in every language. */
const IS_SIGN_FIRST: Readonly<Record<IsoCode, boolean>> = { VN: false, TH: false, ID: true, MY: true };

/** A written amount with its sign, which no line break parts. */
export function withCurrency(amount: string, currency?: string | null, locale: Locale = getLocaleGlobal()): string {
  const country = countryOfMoney(currency ?? '');
  // Also where a record gives the code.
  const sign = country ? CURRENCIES[country].sign : currency;
  // In the languages of these countries, every currency stands there.
  const isFirst = (country && IS_SIGN_FIRST[country]) || locale === 'id' || locale === 'ms';
  if (isFirst && amount.startsWith('-')) return `-${withCurrency(amount.slice(1), currency, locale)}`;
  return (isFirst ? [sign, amount] : [amount, sign]).filter(Boolean).join('\u00a0');
}

/** Money as customers read it, with cents where there are any: 240,000 ₫, RM 80.50. Texts take it as it comes from here. */
export const writeMoney = (amount?: number | null, currency?: string | null, locale?: Locale): string =>
  withCurrency(write(amount, 2), currency, locale);

/** The number in a text, NaN where it has no digits. */
export const unFormatMoney = (text = '0'): number => Number.parseFloat(text.replace(/[^\d.-]/g, ''));

export const formatNumberInput = (text: string): string => text.replace(/\D/g, '');

const SHORT_SUFFIXES = ['', 'k', 'm', 'b', 't'];

/** 12345 gives "12k"; a number below 1000 stays one. */
export function formatNumberToShort(count: number): number | string {
  if (count < 1000) return count;
  const power = Math.min(Math.floor((Math.trunc(count).toString().length - 1) / 3), SHORT_SUFFIXES.length - 1);
  const leading = Number((count / 1000 ** power).toPrecision(2));
  return `${Math.trunc(leading)}${SHORT_SUFFIXES[power]}`;
}

export const sumArray = (numbers: readonly number[] = []): number => numbers.reduce((sum, entry) => sum + entry, 0);

/** The currency of a record: itself (kind 0), its code (1) or its sign (2); empty where there is none. */
export function getCurrency(record: unknown, kind?: 0, key?: string): Currency | '';
export function getCurrency(record: unknown, kind: 1 | 2, key?: string): string;
export function getCurrency(record: unknown, kind: 0 | 1 | 2 = 0, key = 'currency'): Currency | string {
  const currency = valueAt(record, key) as Currency | undefined;
  if (!currency) return '';
  return [currency, currency.code, currency.sign][kind] ?? '';
}

interface Price {
  cost?: number;
  costDetail?: { finalCost?: number; newFinalCost?: number } | null;
}

/** What the customer pays. A booked task whose price has risen costs the new price. */
export function getFinalCost(price?: Price | null): number {
  const cost = price?.costDetail?.finalCost ?? price?.cost ?? 0;
  return Math.max(cost, price?.costDetail?.newFinalCost || cost);
}
