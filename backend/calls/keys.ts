import { createHmac } from 'node:crypto';
import type { Relay } from '../../src/lib/records/calls.ts';
import { same, sign } from '../customers.ts';
import { environment, setting } from '../environment.ts';

const TOKEN_DAYS = 30;

/** Lets an app call and be called under this id, until it ends. Apps ask for another one then. */
export function callToken(userId: string, now = Date.now()): string {
  const claim = `${now + TOKEN_DAYS * 86_400_000}.${userId}`;
  return `${sign(`call.${claim}`)}.${claim}`;
}

export function ownerOfToken(token: string, now = Date.now()): string | undefined {
  const [signature = '', end = '', ...rest] = token.split('.');
  const userId = rest.join('.');
  return same(signature, sign(`call.${end}.${userId}`)) && now < Number(end) ? userId : undefined;
}

const RELAY_HOURS = 6;

/** As relays with a shared secret check them: the name says until when it is good, the password is made from it. */
export function relaysFor(
  userId: string,
  now = new Date(),
  urls = setting('CALL_RELAYS'),
  secret = environment('CALL_RELAY_SECRET'),
): Relay[] {
  if (!urls) return [];
  const username = `${Math.floor(Number(now) / 1000) + RELAY_HOURS * 3600}:${userId}`;
  const credential = createHmac('sha1', secret).update(username).digest('base64');
  return [{ urls: urls.split(','), username, credential }];
}
