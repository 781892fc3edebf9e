import { NUMBERS } from './fields';

// Excludes ids: those have many digits, or begin with 0.
const NUMBER = /^\s*-?(?:0|[1-9]\d{0,14})(?:\.\d+)?\s*$/;

/** Some servers send a date as seconds since 1970. */
const isDateInSeconds = (value: object): value is { seconds: number } =>
  'seconds' in value &&
  Number.isFinite(value.seconds) &&
  Object.keys(value).every((name) => /^(?:seconds|nano(?:second)?s)$/.test(name));

function cleanField(name: string, value: unknown): unknown {
  if (typeof value === 'string' && NUMBERS.has(name)) return NUMBER.test(value) ? Number(value) : value || undefined;
  // An empty record means the same as a missing one.
  if (typeof value === 'object' && value && !Array.isArray(value) && !Object.keys(value).length) return undefined;
  return clean(value);
}

/**
 * Converts a parsed response or socket message to what the types in `lib/records` describe: null becomes undefined, lists have
 * no gaps, numbers that were sent as text are numbers, and dates are ISO 8601 texts. Changes the value itself.
 * `fillResponse` adds missing fields afterwards. Socket messages hold only what has changed, so nothing is added to them.
 */
export function clean(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value ?? undefined;
  if (Array.isArray(value)) return value.filter((item) => item !== null).map(clean);
  if (isDateInSeconds(value)) return new Date(value.seconds * 1000).toISOString();
  const record = value as Record<string, unknown>;
  for (const name of Object.keys(record)) record[name] = cleanField(name, record[name]);
  return record;
}
