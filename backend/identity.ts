import { createHmac, timingSafeEqual } from 'node:crypto';
import { keys } from './environment.ts';

export interface Identity {
  provider: Provider;
  id: string;
  email: string;
  name: string;
}

const PROVIDERS = ['google', 'facebook', 'apple'] as const;
export type Provider = (typeof PROVIDERS)[number];
export const isProvider = (name: string): name is Provider => PROVIDERS.includes(name as Provider);

/** How a customer's account names it. */
export const socialOf = ({ provider, id }: Pick<Identity, 'provider' | 'id'>) => `${provider}:${id}`;

/** The local providers know people by their e-mail. */
export const socialsOf = (email: string) => PROVIDERS.map((provider) => socialOf({ provider, id: email }));

const sign = (text: string) => createHmac('sha256', keys.session).update(`identity.${text}`).digest();

/** What a sign-in provider hands to the app, and only this backend can have made. */
export function identityToken(identity: Identity): string {
  const text = Buffer.from(JSON.stringify(identity)).toString('base64url');
  return `${text}.${sign(text).toString('base64url')}`;
}

export function readIdentity(provider: Provider, token: string): Identity | undefined {
  const [text = '', signature = ''] = token.split('.');
  const given = Buffer.from(signature, 'base64url');
  const expected = sign(text);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const identity = JSON.parse(Buffer.from(text, 'base64url').toString()) as Identity;
  return identity.provider === provider ? identity : undefined;
}
