import type { IsoCode, Locale } from './constants/countries.ts';
import type { SupportCity } from './records/foundation.ts';

// What code outside components needs to know of the run: written at the start, by sign-in and by log-out.
const globals: {
  isoCode: IsoCode | '';
  userId: string | null;
  token: string | null;
  locale: Locale | '';
  citesReg: readonly SupportCity[];
} = { isoCode: '', userId: null, token: null, locale: '', citesReg: [] };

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

/** Nulls at log-out; the country stays. */
export function saveUserInfoToGlobal(info: {
  token?: string | null;
  userId?: string | null;
  isoCode?: IsoCode | null;
}): void {
  globals.token = info.token ?? null;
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
