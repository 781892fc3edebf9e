import { NUMBERS } from './fields';

// Neither an id of many digits nor one that begins with 0.
const NUMBER = /^\s*-?(?:0|[1-9]\d{0,14})(?:\.\d+)?\s*$/;

/** Some servers write a moment as seconds since 1970. */
const isMoment = (value: object): value is { seconds: number } =>
  'seconds' in value &&
  Number.isFinite(value.seconds) &&
  Object.keys(value).every((name) => /^(?:seconds|nano(?:second)?s)$/.test(name));

function cleanField(name: string, value: unknown): unknown {
  if (typeof value === 'string' && NUMBERS.has(name)) return NUMBER.test(value) ? Number(value) : value || undefined;
  // An empty record says as little as none.
  if (typeof value === 'object' && value && !Array.isArray(value) && !Object.keys(value).length) return undefined;
  return clean(value);
}

/**
 * What a server says, as the types of the records have it: where it writes null, there is nothing, or an empty list; lists
 * have no gaps; an amount is a number, also where it comes as a text; a moment is written as all the others are.
 * Everything that comes from outside passes here once, so that nobody guards against it where it is read.
 * Works on the value itself, which has just been parsed and is nobody else's.
 */
export function clean(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value ?? undefined;
  if (Array.isArray(value)) return value.filter((item) => item !== null).map(clean);
  if (isMoment(value)) return new Date(value.seconds * 1000).toISOString();
  const record = value as Record<string, unknown>;
  for (const name of Object.keys(record)) record[name] = cleanField(name, record[name]);
  return record;
}
