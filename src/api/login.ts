/*
 * Signs the customer in by password or through Apple, Facebook or Google. The three social calls
 * share one type of answer, while the password call has its own and also builds its own body.
 */
import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { passwordDigest } from '@/lib/backend/passwordDigest';
import type {
  AppleSignInRequest,
  FacebookSignInRequest,
  GoogleSignInRequest,
  SignInAnswer,
  SocialSignInAnswer,
} from '@/lib/records/account.ts';

export const { loginWithPassword, loginWithApple, loginWithFacebook, loginWithGoogle } = countryFamily(
  PATHS.userAsker,
  {
    loginWithPassword: operation<[username: string, password: string], SignInAnswer>('login', {
      // The body carries the digest in place of the typed password, so callers must pass the plain
      // one; a digest passed in would be digested twice.
      body: (username, password) => ({ username, password: passwordDigest(password), type: 'ASKER' }),
    }),
    loginWithApple: operation<[AppleSignInRequest], SocialSignInAnswer>('login-apple'),
    loginWithFacebook: operation<[FacebookSignInRequest], SocialSignInAnswer>('login-facebook'),
    loginWithGoogle: operation<[GoogleSignInRequest], SocialSignInAnswer>('login-google'),
  },
);
