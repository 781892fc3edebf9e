import { RESPONSE_FIELDS } from '../built/responseFields.ts';

// Servers leave out fields that are empty. The types in `lib/records` still call most fields certain, because a missing list
// and an empty one mean the same to a customer. `fillResponse` makes these types true: it adds every certain field that is
// missing, so that no screen has to check for it. Keys, dates and enumerations stay missing, as they have no empty value.
// A field whose absence means something else than "empty" is `optional()` in its schema.
//
// `RESPONSE_FIELDS` has a line for each record. `city[4 price# image?7` is a record with a list, a number and an optional
// field; the list holds records of line 4, the image is one of line 7. The first line lists the families of endpoints.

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
    (lines[Number(line)] ?? '').matchAll(/([\w-]+)([^\w-])(\d*)/g),
    ([, name = '', sign = '', held = '']) => ({ name, sign, line: held }),
  );
  return parsedLines[line];
}

function fillRecord(value: unknown, line: string): unknown {
  if (Array.isArray(value)) return value.map((entry) => fillRecord(entry, line));
  if (typeof value !== 'object' || value === null) return value;
  const record = Object.fromEntries(Object.entries(value).filter(([, held]) => held !== undefined));
  for (const field of getFields(line)) {
    const held = record[field.name] ?? EMPTY_VALUES[field.sign]?.();
    if (held !== undefined) record[field.name] = field.line ? fillRecord(held, field.line) : held;
  }
  return record;
}

const findLine = (line: string, name: string): string =>
  getFields(line).find((field) => field.name === name)?.line ?? '';

/** Adds the fields that a server left out. `path` is where the family of the endpoint begins: "v5/api-asker-vn". */
export function fillResponse(response: unknown, path: string, endpoint: string): unknown {
  const family = findLine('0', path.replace(/^v\d\/|-(?:vn|th|indo|my)$/g, ''));
  const line = family && findLine(family, endpoint);
  return line ? fillRecord(response, line) : response;
}
