/*
 * Reads, changes and deletes the customer's account. `getUser` also decides whether a deletion has
 * arrived, so a change in how it reports a missing account changes `deleteAccount` too.
 */
import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { answered } from '@/lib/backend/http';
import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import type { CountryChangeAnswer, UpdateProfileRequest, User } from '@/lib/records/account.ts';

/** The customer's own account. Saved addresses, one-time codes and blocked taskers have files of their own. */
export const { getUser, updateLastOnline, updateUserCountry, updateLanguage, updateProfile, sendVerificationEmail } =
  countryFamily(PATHS.userAsker, {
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
  });

export const { deleteAccount } = countryFamily(PATHS.userAsker, {
  deleteAccount: operation<[reason: string]>('delete-account', {
    body: (reason) => ({ reason }),
    removes: true,
    once: () => ({
      async find() {
        const user = await getUser();
        // Here a failure of kind 'gone' is the wanted result, so it must become a success before
        // the line below passes failures on.
        if (user.error?.kind === 'gone') return answered({});
        // A user who is still there gives `answered(null)`, and a null user gives `answered({})`.
        // Another failure is returned as it is, so a failed read is not mistaken for a deleted
        // account.
        return user.isSuccess ? answered(user.data ? null : {}) : user;
      },
    }),
  }),
});
