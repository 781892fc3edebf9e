/*
 * Checks how capacityText words closed, open and missing ranges in different countries.
 */
import type { IsoCode } from '@/lib/constants/countries.ts';
import { setCountryCodeToGlobal } from '@/lib/globals';
import './texts';
import { capacityText } from './units';

it.each<[IsoCode, Parameters<typeof capacityText>[0], string]>([
  ['VN', { from: 1, to: 1.5 }, '1 – 1.5 HP'],
  ['VN', { from: null, to: 2 }, 'Below 2 HP'],
  ['ID', { from: 2, to: null }, '2 PK and more'],
  ['TH', { from: 9000, to: 18000 }, '9,000 – 18,000 BTU'],
  ['TH', { from: 18000, to: null }, '18,000 BTU and more'],
  ['TH', undefined, ''],
])('in %s a machine of %p has "%s"', (country, hp, text) => {
  // capacityText finds its unit through the global country, so that must be set first.
  // Non-breaking spaces are replaced to let the expected texts use plain ones.
  setCountryCodeToGlobal(country);
  expect(capacityText(hp).replaceAll('\u00a0', ' ')).toBe(text);
});
