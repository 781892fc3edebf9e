import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { keyValue } from '../keyValue';
import { randomId } from '../random/id';
import type { AskProvider, SocialIdentity } from './types';

/** Apple tells name and e-mail the first time only. */
const KNOWN = 'USER_INFO_APPLE_KEY';

interface Known {
  user: string;
  email: string;
  fullName: Partial<Record<'familyName' | 'middleName' | 'givenName', string | null>> | null;
}

async function remembered(user: string): Promise<Partial<Known>> {
  try {
    const known = JSON.parse((await keyValue.read(KNOWN)) ?? '{}') as Partial<Known>;
    return known.user === user ? known : {};
  } catch {
    return {};
  }
}

/** Its own words for a customer who thinks better of it, and for what it does not explain. */
const SILENT = ['ERR_REQUEST_CANCELED', 'ERR_REQUEST_UNKNOWN'];

export const askApple: AskProvider = async () => {
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  const nonce = randomId();
  const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];
  // The token carries the digest: who has only the token cannot use it again.
  const digest = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
  const answer = await signInAsync({ requestedScopes, nonce: digest }).catch((failure: { code?: string }) => {
    if (SILENT.includes(failure.code ?? '')) return null;
    throw failure;
  });
  if (!answer) return null;
  const { user, identityToken, authorizationCode } = answer;
  if (!identityToken) throw new Error('Apple gave no token');
  if (answer.email) {
    const { email, fullName } = answer;
    void keyValue.write(KNOWN, JSON.stringify({ user, email, fullName } satisfies Known)).catch(() => {});
  }
  const { email, fullName } = answer.email ? answer : await remembered(user);
  const name = [fullName?.familyName, fullName?.middleName, fullName?.givenName].filter(Boolean).join(' ');
  const proof = { token: identityToken, nonce, authorizationCode: authorizationCode ?? undefined };
  return { id: user, ...proof, name, email } satisfies SocialIdentity;
};
