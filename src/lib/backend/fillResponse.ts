import { RESPONSE_FIELDS } from '../built/responseFields.ts';

// Servers leave out fields that are empty. The types in `lib/records` still call most fields certain, because a missing list
// and an empty one mean the same to a customer. `fillResponse` makes these types true: it adds every certain field that is
// missing, so that no screen has to check for it. Keys, dates and enumerations stay missing, as they have no empty value.
// A field whose absence means something else than "empty" is `optional()` in its schema.
//
// `RESPONSE_FIELDS` has a line for each record and for each family of endpoints: its name, then its fields with a sign for the
// empty value (`?` for none) and what they hold, a record by name or spelled out. So `Shop items[(price#) owner?User` is a
// record with a list of prices and an optional user. `*` stands for every other field or endpoint.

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
  /** The record in this field: the name of its line, or its fields. */
  held: string | readonly Field[];
}

/** Reads fields up to the bracket that closes them. */
function parseFields(tokens: string[]): Field[] {
  const fields: Field[] = [];
  for (let token = tokens.shift(); token && token !== ')'; token = tokens.shift()) {
    const [, name = '', sign = '', held = ''] = /^([\w*-]+)(\W)(.*)$/.exec(token) ?? [];
    fields.push({ name, sign, held: held === '(' ? parseFields(tokens) : held });
  }
  return fields;
}

const lines = new Map(RESPONSE_FIELDS.split('\n').map((line) => line.split(/ (.*)/) as [string, string]));
const parsedLines: Record<string, readonly Field[]> = {};

function getFields(name: string): readonly Field[] {
  parsedLines[name] ??= parseFields(lines.get(name)?.match(/[\w*-]+[^\w )](?:\w+|\()?|\)/g) ?? []);
  return parsedLines[name];
}

function fillField(value: unknown, { sign, held }: Field): unknown {
  const filled = value ?? EMPTY_VALUES[sign]?.();
  return held ? fillRecord(filled, typeof held === 'string' ? getFields(held) : held) : filled;
}

function fillRecord(value: unknown, fields: readonly Field[]): unknown {
  if (Array.isArray(value)) return value.map((entry) => fillRecord(entry, fields));
  if (typeof value !== 'object' || value === null) return value;
  const record = Object.fromEntries(Object.entries(value).filter(([, held]) => held !== undefined));
  for (const field of fields) {
    for (const name of field.name === '*' ? Object.keys(record) : [field.name]) {
      const held = fillField(record[name], field);
      if (held !== undefined) record[name] = held;
    }
  }
  return record;
}

const isEmptyRecord = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && Object.keys(value).length === 0;

/**
 * Adds the fields that a server left out. `path` is where the family of the endpoint begins: "v5/api-asker-vn".
 * Null and an empty record say that there is nothing. That becomes null where callers expect it (`?`), a record of empty
 * fields where there always is one, as for a balance (`{`), and otherwise undefined: what was asked for doesn't exist.
 */
export function fillResponse(response: unknown, path: string, endpoint: string): unknown {
  const family = path.replace(/^v\d\/|-(?:vn|th|indo|my)$/g, '');
  const fields = getFields(family);
  const field = fields.find(({ name }) => name === endpoint) ?? fields.find(({ name }) => name === '*');
  if (!field) return response;
  return fillField(isEmptyRecord(response) ? null : response, field) ?? (field.sign === '?' ? null : undefined);
}
