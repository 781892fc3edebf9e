import { RESPONSE_FIELDS } from '../built/responseFields.ts';

// Servers leave out fields that are empty. The types in `lib/records` still call most fields certain, because a missing list
// and an empty one mean the same to a customer. `fillResponse` makes these types true: it adds every certain field that is
// missing, so that no screen has to check for it. Keys, dates and enumerations stay missing, as they have no empty value.
// A field whose absence means something else than "empty" is `optional()` in its schema.
//
// `RESPONSE_FIELDS` has a line for each record. `city[4 price# image?7` is a record with a list, a number and an optional
// field; the list holds records of line 4, the image is one of line 7. The first line lists the families of endpoints, and
// each family lists its endpoints like fields.

const EMPTY_VALUES: Readonly<Record<string, () => unknown>> = {
  '[': () => [],
  '{': () => ({}),
  '#': () => 0,
  '!': () => false,
  '"': () => '',
};

interface Field {
  name: string;
  sign: string;
  /** The number of the line that describes the record in this field. */
  line: string;
}

const lines = RESPONSE_FIELDS.trim().split('\n');
const parsedLines: Record<string, readonly Field[]> = {};

function getFields(line: string): readonly Field[] {
  parsedLines[line] ??= Array.from(
    (lines[Number(line)] ?? '').matchAll(/(\S+?)([?[{#!"=])(\d*)(?= |$)/g),
    ([, name = '', sign = '', held = '']) => ({ name, sign, line: held }),
  );
  return parsedLines[line];
}

function fillField(value: unknown, { sign, line }: Field): unknown {
  const held = value ?? EMPTY_VALUES[sign]?.();
  return line ? fillRecord(held, line) : held;
}

function fillRecord(value: unknown, line: string): unknown {
  if (Array.isArray(value)) return value.map((entry) => fillRecord(entry, line));
  if (typeof value !== 'object' || value === null) return value;
  const record = Object.fromEntries(Object.entries(value).filter(([, held]) => held !== undefined));
  for (const field of getFields(line)) {
    const held = fillField(record[field.name], field);
    if (held !== undefined) record[field.name] = held;
  }
  return record;
}

const findField = (line: string, name: string): Field | undefined =>
  getFields(line).find((field) => field.name === name);

const isEmptyRecord = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && Object.keys(value).length === 0;

/**
 * Adds the fields that a server left out. `path` is where the family of the endpoint begins: "v5/api-asker-vn".
 * Null and an empty record say that there is nothing. That becomes null where callers expect it (`?`), a record of empty
 * fields where there always is one, as for a balance (`{`), and otherwise undefined: what was asked for doesn't exist.
 */
export function fillResponse(response: unknown, path: string, endpoint: string): unknown {
  const family = findField('0', path.replace(/^v\d\/|-(?:vn|th|indo|my)$/g, ''));
  const field = family && findField(family.line, endpoint);
  if (!field) return response;
  return fillField(isEmptyRecord(response) ? null : response, field) ?? (field.sign === '?' ? null : undefined);
}
