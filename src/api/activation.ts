import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { answered, isOutcomeUnknown } from '@/lib/backend/http';
import { passwordDigest } from '@/lib/backend/passwordDigest';
import type { Locale } from '@/lib/constants/countries.ts';
import type {
  ActivationAnswer,
  CodeSentAnswer,
  CodeSupplier,
  Session,
  UpdateSocialInfoRequest,
} from '@/lib/records/account.ts';
import { loginWithPassword } from './login';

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
    once: 'harmless',
  }),
  /** `username`: what the customer logs in with. */
  setPassword: operation<[proof: ActivationAnswer, password: string, username: string], Session>('set-password', {
    body: ({ userId, activationToken }, password) => ({ userId, activationToken, password: passwordDigest(password) }),
    // It is saved once it lets the customer in.
    once: (_proof, password, username) => ({
      async find() {
        const session = await loginWithPassword(username, password);
        if (session.isSuccess) return answered(session.data.token ? (session.data as Session) : null);
        return isOutcomeUnknown(session.error) ? session : answered(null);
      },
    }),
    wish: ({ activationToken }, password) => [activationToken, passwordDigest(password)],
  }),
  updateSocialInfoToUser: operation<[UpdateSocialInfoRequest], Partial<Session> & { isNewUser?: boolean }>(
    'update-social-info',
    { once: 'harmless' },
  ),
});
