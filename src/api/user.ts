import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import type { CountryChangeAnswer, UpdateProfileRequest, User } from '@/lib/records/account.ts';

/** The customer's own account. Saved addresses, one-time codes and blocked taskers have files of their own. */
export const {
  getUser,
  updateLastOnline,
  updateUserCountry,
  updateLanguage,
  updateProfile,
  sendVerificationEmail,
  deleteAccount,
} = countryFamily(PATHS.userAsker, {
  getUser: operation<[], User | null>('get-user'),
  updateLastOnline: operation<[], unknown>('update-last-online'),
  updateUserCountry: operation<[IsoCode], Partial<CountryChangeAnswer>>('update-user-country', {
    body: (isoCode) => ({ isoCode }),
  }),
  updateLanguage: operation<[Locale], unknown>('update-language', { body: (language) => ({ language }) }),
  updateProfile: operation<[UpdateProfileRequest], unknown>('update-profile'),
  sendVerificationEmail: operation<[email: string], unknown>('send-verification-email', {
    body: (email) => ({ email }),
  }),
  deleteAccount: operation<[reason: string], unknown>('delete-account', {
    removes: true,
    body: (reason) => ({ reason }),
  }),
});
