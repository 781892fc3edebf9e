/*
 * Sends the proven phone together with the social account's id and name, and builds the session
 * that the customer goes on with. The record wins over the passed country and locale, which only
 * fill gaps.
 */
import { updateSocialInfoToUser } from '@/api/activation';
import {
  LOGIN_TYPE_APPLE,
  LOGIN_TYPE_FACEBOOK,
  LOGIN_TYPE_GOOGLE,
  type SocialLoginType,
} from '@/lib/constants/account.ts';
import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import type { Session } from '@/lib/records/account.ts';
import type { VerificationRecord } from '@/state/session/signUp';

const SOCIAL: readonly string[] = [
  LOGIN_TYPE_APPLE,
  LOGIN_TYPE_FACEBOOK,
  LOGIN_TYPE_GOOGLE,
] satisfies SocialLoginType[];

interface Completion {
  isNewUser?: boolean;
  session: Session;
}

/** Gives a social account its proven phone. A new customer keeps the session of the sign-in service's account. */
export async function completeSocialSignUp(
  record: VerificationRecord,
  { isoCode, locale, referralCode }: { isoCode: IsoCode; locale: Locale; referralCode: string },
): Promise<Completion> {
  const { phone, countryCode, infoLoginSocial } = record;
  // Both checks come before the request, so a record that can't be completed changes nothing on
  // the server.
  if (!SOCIAL.includes(record.loginType)) throw new Error('unknow method login');
  if (!infoLoginSocial) throw new Error('infoLoginSocial not exist');
  const country = record.isoCode ?? isoCode;
  const result = await updateSocialInfoToUser({
    _id: infoLoginSocial.userId,
    phone,
    countryCode,
    isoCode: country,
    language: record.language ?? locale,
    friendCode: referralCode,
    type: 'ASKER',
    name: infoLoginSocial.name,
  });
  // What is thrown is the API result itself, not an Error, so a catcher finds the reason under its
  // `error`.
  if (!result.isSuccess) throw result;
  const { isNewUser, ...answer } = result.data;
  const { token, refreshToken, expiredAt } = infoLoginSocial;
  // The spread comes first, so for a new customer the earlier tokens replace any in the answer.
  const session = isNewUser ? { ...answer, token, refreshToken, expiredAt, isoCode: country } : answer;
  if (!session.userId || !session.token) throw new Error('A sign-up without a session');
  return { isNewUser, session: session as Session };
}
