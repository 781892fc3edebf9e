const SECRET_NAME =
  /password|token|secret|nonce|authorization|access_?key|decrypt_?key|cvv|cvc|otp|card_?number|encrypted|holder_?name|expiry_?(month|year)/i;

// One-time codes and card numbers travel in fields with harmless names: their form gives them away.
// Error, country and currency codes don't have it.
const isSecretValue = (name: string, value: unknown): boolean =>
  typeof value === 'string' &&
  ((/code$/i.test(name) && /^\d{4,8}$/.test(value)) ||
    (/number$/i.test(name) && /^[\d ]{12,23}$/.test(value) && !/phone/i.test(name)));

/** A copy without passwords, tokens, keys, card data and one-time codes. Everything that leaves the app as a report passes it. */
export function redact(value: unknown, seen: readonly object[] = []): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (seen.includes(value)) return undefined;
  const path = [...seen, value];
  if (Array.isArray(value)) return value.map((entry) => redact(entry, path));
  if (value instanceof Error) return { name: value.name, message: value.message };
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, entry]) => !SECRET_NAME.test(name) && !isSecretValue(name, entry))
      .map(([name, entry]) => [name, redact(entry, path)]),
  );
}
