import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { getVersionAppName } from '@/lib/device/build';
import type { CodeSentAnswer, SignUpRequest } from '@/lib/records/account.ts';

/** The customer's part of the request; the app's version joins it on the way. */
export type SignUpRecord = Omit<SignUpRequest, 'appVersion'>;

/** Also sends the first one-time code. */
export const { register } = countryFamily(PATHS.userAsker, {
  register: operation<[SignUpRecord], CodeSentAnswer>('sign-up-customer', {
    path: { VN: 'sign-up-customer-v2' },
    body: (request) => ({ ...request, appVersion: getVersionAppName() }),
    once: 'harmless',
  }),
});

export const { checkReferralCode } = countryFamily(PATHS.promotion, {
  checkReferralCode: operation<[code: string], unknown>('sign-up', {
    path: { ID: 'check', MY: 'check' },
    body: (code) => ({ code }),
  }),
});
