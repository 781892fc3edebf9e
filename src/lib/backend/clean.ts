/**
 * What a server says, as the types of the records have it: where it writes null, there is nothing; a list has no gaps.
 * Everything that comes from outside passes here once, so that nobody guards against null where it is read.
 * Works on the value itself, which has just been parsed and is nobody else's.
 */
export function clean(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value ?? undefined;
  if (Array.isArray(value)) return value.filter((item) => item !== null).map(clean);
  const record = value as Record<string, unknown>;
  for (const name of Object.keys(record)) record[name] = clean(record[name]);
  return record;
}
