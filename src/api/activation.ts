import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { passwordDigest } from '@/lib/backend/passwordDigest';
import type { Locale } from '@/lib/constants/countries.ts';
import type {
  ActivationAnswer,
  CodeSentAnswer,
  CodeSupplier,
  Session,
  UpdateSocialInfoRequest,
} from '@/lib/records/account.ts';

type Phone = [phone: string, countryCode: string];

/** One-time codes that prove whose a phone is, and what the proof allows. */
export const {
  sendActivationCode,
  resendActivationCode,
  sendPasswordResetCode,
  validateActivationCode,
  setPassword,
  updateSocialInfoToUser,
} = countryFamily(PATHS.userAsker, {
  sendActivationCode: operation<[...Phone, userId: string, language: Locale], CodeSentAnswer>('send-activation-code', {
    body: (phone, countryCode, userId, language) => ({ phone, countryCode, userId, language }),
  }),
  resendActivationCode: operation<[...Phone, supplier?: CodeSupplier], CodeSentAnswer>('resend-activation-code', {
    body: (phone, countryCode, supplier) => ({ phone, countryCode, supplier }),
  }),
  sendPasswordResetCode: operation<Phone, CodeSentAnswer>('send-password-reset-code', {
    body: (phone, countryCode) => ({ phone, countryCode }),
  }),
  /** A code serves once, as does the proof that it brings: whose answer is lost must not need another. */
  validateActivationCode: operation<[...Phone, code: string], ActivationAnswer>('validate-activation-code', {
    body: (phone, countryCode, code) => ({ phone, countryCode, code }),
    once: true,
  }),
  setPassword: operation<[proof: ActivationAnswer, password: string], Session>('set-password', {
    body: ({ userId, activationToken }, password) => ({ userId, activationToken, password: passwordDigest(password) }),
    once: ({ activationToken }, password) => [activationToken, passwordDigest(password)],
  }),
  updateSocialInfoToUser: operation<[UpdateSocialInfoRequest], Partial<Session> & { isNewUser?: boolean }>(
    'update-social-info',
    { once: true },
  ),
});
