/**
 * Writes `src/lib/built/responseFields.ts`, the table from which `src/lib/backend/fillResponse.ts` fills in what a server left
 * out. The schemas in `src/lib/records` say which fields are certain, `backend/promises/answers.txt` which endpoint returns
 * what. `--check` writes nothing and fails if the file is out of date.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { z } from 'zod';
import { answers, type Field, fieldsOf, type Promised } from '../backend/promises/promises.ts';
import { getSign, recordOf, schemaOf, unwrap } from '../backend/promises/schemas.ts';
import { NUMBERS } from '../src/lib/backend/fields.ts';
import { localizedTextSchema } from '../src/lib/records/common.ts';
import { root } from './processes.ts';

type Schema = z.core.$ZodType;

/** Each named record and each family of endpoints, with its fields. */
const lines = new Map<string, string>();

/** A field without an empty value is only needed for what it holds. */
const writeFields = (fields: readonly (readonly [name: string, sign: string, held: string])[]): string =>
  fields.flatMap(([name, sign, held]) => (sign === '?' && !held ? [] : [name + sign + held])).join(' ');

/** What a field of this type holds: the name of a record, or its fields in brackets. */
function writeSchema(schema: Schema): string {
  const { inner } = unwrap(schema);
  if (inner instanceof z.ZodArray) return writeSchema(inner.element);
  if (inner instanceof z.ZodRecord) {
    const held = writeSchema(inner.valueType);
    return held && `(*?${held})`;
  }
  if (!(inner instanceof z.ZodObject) || inner === localizedTextSchema) return '';
  const name = recordOf(inner);
  const known = name && lines.get(name);
  if (name && known !== undefined) return known && name;
  // A post holds the post that it shares.
  if (name) lines.set(name, '…');
  const fields = Object.entries<Schema>(inner.shape);
  const line = writeFields(fields.map(([field, held]) => [field, getSign(field, held), writeSchema(held)]));
  if (!name) return line && `(${line})`;
  lines.set(name, line);
  return line && name;
}

/** A record that the contract spells out has no schema: only its lists and numbers are certain. */
function writeResponse(promised: Promised): string {
  if (promised.kind === 'list') return writeResponse(promised.of);
  const schema = promised.kind === 'record' && schemaOf(promised.name);
  if (schema) return writeSchema(schema);
  const line = writeFields(
    [...(fieldsOf(promised) ?? [])].map(([name, { missing, type }]) => {
      const sign = type.kind === 'list' ? '[' : NUMBERS.has(name) ? '#' : '?';
      return [name, missing ? '?' : sign, writeResponse(type)];
    }),
  );
  return line && `(${line})`;
}

/** What stands for an empty response: see `fillResponse`. */
function getResponseSign({ missing, type }: Field): string {
  if (missing === '!') return '=';
  return missing || type.kind === 'value' || type.kind === 'list' ? '?' : '{';
}

for (const [family, type] of answers) {
  const endpoints = [...(fieldsOf(type) ?? [])];
  const line = endpoints.map(([name, field]) => [name, getResponseSign(field), writeResponse(field.type)] as const);
  lines.set(family, writeFields(line));
}

let table = [...lines].flatMap(([name, line]) => (line ? [`${name} ${line}\n`] : [])).join('');
// Spelling out the records that only one field holds makes the table smaller.
for (const name of lines.keys()) {
  const [definition, line = ''] = new RegExp(`^${name} (.*)\\n`, 'm').exec(table) ?? [];
  const parts = table.replace(definition ?? '', '').split(new RegExp(`(?<=[?[{=])${name}(?!\\w)`));
  if (parts.length === 2) table = parts.join(`(${line})`);
}

const file = path.join(root, 'src/lib/built/responseFields.ts');
const content = `// Built by scripts/responseFields.ts. Change the schemas in src/lib/records, not this file.
export const RESPONSE_FIELDS = \`
${table.trim().split('\n').sort().join('\n')}
\`;
`;
if (!process.argv.includes('--check')) writeFileSync(file, content);
else if (readFileSync(file, 'utf8') !== content) {
  console.error('src/lib/built/responseFields.ts is out of date. Run: node scripts/run.mjs responseFields');
  process.exitCode = 1;
}
