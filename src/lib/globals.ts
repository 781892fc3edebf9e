import type { IsoCode, Locale } from './constants/countries.ts';
import type { SupportCity } from './records/foundation.ts';

// What code below the store needs to know of the run. Customer, language and cities follow the store by themselves
// (state/store.ts). The country is the one whose backend is asked: while the customer moves to another, the store is
// ahead of it.
const globals: {
  isoCode: IsoCode | '';
  userId: string | null;
  locale: Locale | '';
  citesReg: readonly SupportCity[];
} = { isoCode: '', userId: null, locale: '', citesReg: [] };

const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of listeners) listener();
};

/** For whom the backend answers: customer, country and language. */
export const getAudience = (): string => `${globals.userId} ${globals.isoCode} ${globals.locale}`;
export const onAudienceChange = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const getIsoCodeGlobal = (): IsoCode | '' => globals.isoCode;
export const setCountryCodeToGlobal = (isoCode: IsoCode | '' | null): void => {
  globals.isoCode = isoCode ?? '';
  tell();
};

export const getUserIdGlobal = (): string | null => globals.userId;

/** What differs by country: the row of the chosen one, or of another. Until one is chosen, it is Vietnam. */
export const byCountry = <Rows extends Readonly<Record<IsoCode, unknown>>>(
  rows: Rows,
  isoCode?: IsoCode,
): Rows[IsoCode] => rows[isoCode ?? (globals.isoCode || 'VN')];

/** Nobody at log-out; the country stays. */
export function saveUserInfoToGlobal(info: { userId?: string | null; isoCode?: IsoCode | null }): void {
  globals.userId = info.userId ?? null;
  if (info.isoCode) globals.isoCode = info.isoCode;
  tell();
}

export const getLocaleGlobal = (): Locale => globals.locale || 'en';
export const setLocaleGlobal = (locale: Locale): void => {
  globals.locale = locale;
  tell();
};

export const getCitiesGlobal = (): readonly SupportCity[] => globals.citesReg;
export const setCitiesGlobal = (cities: readonly SupportCity[]): void => {
  globals.citesReg = cities;
};
