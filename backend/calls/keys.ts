import { createHmac } from 'node:crypto';
import type { Relay } from '../../src/lib/records/calls.ts';
import { same, sign } from '../customers.ts';
import { environment, setting } from '../environment.ts';

/** Lets an app call and be called under this id. Apps ask for it once and keep it. */
export const callToken = (userId: string) => `${sign(`call.${userId}`)}.${userId}`;

export function ownerOfToken(token: string): string | undefined {
  const userId = token.slice(token.indexOf('.') + 1);
  return same(token, callToken(userId)) ? userId : undefined;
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
