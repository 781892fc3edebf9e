import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import { countryFamily, operation, PATHS } from '@/lib/countryFamily';
import type { CountryChangeAnswer, User } from '@/lib/records/account.ts';

export const { getUser, deleteAccount, updateUserCountry, updateLanguage, updateLastOnline } = countryFamily(
  PATHS.userAsker,
  {
    getUser: operation<[], User | null>('get-user'),
    deleteAccount: operation<[reason: string], unknown>('delete-account', { body: (reason) => ({ reason }) }),
    updateUserCountry: operation<[IsoCode], Partial<CountryChangeAnswer>>('update-user-country', {
      body: (isoCode) => ({ isoCode }),
    }),
    updateLanguage: operation<[Locale], unknown>('update-language', { body: (language) => ({ language }) }),
    updateLastOnline: operation<[], unknown>('update-last-online'),
  },
);
