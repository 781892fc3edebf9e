import { YesNo } from '../constants/analytics.ts';

const SECRET_NAME =
  /password|token|secret|nonce|authorization|access_?key|decrypt_?key|cvv|cvc|otp|card_?number|encrypted|holder_?name|expiry_?(month|year)/i;

/** Meant to be passed on, also where they are digits alone. */
const SHARED_CODE = /^(promotion|referral|friend) ?code$/i;

// One-time codes and card numbers travel in fields with harmless names: their form gives them away.
// Error, country and currency codes don't have it.
const isSecretValue = (name: string, value: unknown): boolean =>
  typeof value === 'string' &&
  ((/code$/i.test(name) && !SHARED_CODE.test(name) && /^\d{4,8}$/.test(value)) ||
    (/number$/i.test(name) && /^[\d ]{12,23}$/.test(value) && !/phone/i.test(name)));

/**
 * What a report says of a request: the names of its fields. Their values are the customer's: where she lives, how the gate
 * opens, what she has written.
 */
export function fieldsOf(value: unknown): string {
  if (typeof value !== 'object' || value === null) return '';
  if (Array.isArray(value)) return value.length > 0 ? `[${fieldsOf(value[0])}]` : '[]';
  return `{${Object.entries(value)
    .map(([name, entry]) => name + fieldsOf(entry))
    .join(', ')}}`;
}

/** And of a failure: its codes. Its texts may repeat what was sent. */
export function codesOf(failure: unknown): object | null {
  if (failure instanceof Error) return { name: failure.name };
  const { error, code, errorCode, data } = (failure ?? {}) as Record<string, unknown>;
  if (error) return codesOf(error);
  const { subCode } = (data ?? {}) as Record<string, unknown>;
  return code === undefined ? null : { code, errorCode, subCode };
}

/** A note tells the tasker how to get in. */
const isNote = (name: string, value: unknown): boolean =>
  /note$/i.test(name) && typeof value === 'string' && value !== '';

/**
 * A copy without passwords, tokens, keys, card data and one-time codes; of a note it says only that there is one. Everything
 * that analytics get passes it.
 */
export function redact(value: unknown, seen: readonly object[] = []): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (seen.includes(value)) return undefined;
  const path = [...seen, value];
  if (Array.isArray(value)) return value.map((entry) => redact(entry, path));
  if (value instanceof Error) return { name: value.name, message: value.message };
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, entry]) => !SECRET_NAME.test(name) && !isSecretValue(name, entry))
      .map(([name, entry]) => [name, isNote(name, entry) ? YesNo.Yes : redact(entry, path)]),
  );
}
