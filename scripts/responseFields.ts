/**
 * Writes `src/lib/built/responseFields.ts`, the table from which `src/lib/backend/fillResponse.ts` fills in what a server left
 * out. The schemas in `src/lib/records` say which fields are certain, `backend/promises/answers.txt` which endpoint returns
 * what. `--check` writes nothing and fails if the file is out of date.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { z } from 'zod';
import { answers, type Field as ContractField, fieldsOf, type Promised } from '../backend/promises/promises.ts';
import { getSign, schemaOf, unwrap } from '../backend/promises/schemas.ts';
import { NUMBERS } from '../src/lib/backend/fields.ts';
import { localizedTextSchema } from '../src/lib/records/common.ts';
import { root } from './processes.ts';

interface Field {
  name: string;
  sign: string;
  /** The fields of the record in this field, or of each record in its list. */
  record?: Field[];
}

const records = new Map<z.core.$ZodType, Field[]>();

function readSchema(schema: z.core.$ZodType): Field[] | undefined {
  const { inner } = unwrap(schema);
  if (inner instanceof z.ZodArray) return readSchema(inner.element);
  if (!(inner instanceof z.ZodObject) || inner === localizedTextSchema) return undefined;
  const known = records.get(inner);
  if (known) return known;
  const fields: Field[] = [];
  records.set(inner, fields);
  for (const [name, field] of Object.entries<z.core.$ZodType>(inner.shape)) {
    fields.push({ name, sign: getSign(name, field), record: readSchema(field) });
  }
  return fields;
}

/** What stands for an empty response: see `fillResponse`. What has a key may not exist, a balance always does. */
function getResponseSign({ missing, type }: ContractField, fields: readonly Field[] = []): string {
  if (missing || type.kind === 'value' || type.kind === 'list') return '?';
  return fields.some(({ name }) => name === '_id') ? '=' : '{';
}

/** A record that the contract spells out has no schema: only its lists and numbers are certain. */
function readResponse(promised: Promised): Field[] | undefined {
  if (promised.kind === 'list') return readResponse(promised.of);
  const schema = promised.kind === 'record' && schemaOf(promised.name);
  if (schema) return readSchema(schema);
  return [...(fieldsOf(promised) ?? [])].map(([name, { missing, type }]) => {
    const sign = type.kind === 'list' ? '[' : NUMBERS.has(name) ? '#' : '?';
    return { name, sign: missing ? '?' : sign, record: readResponse(type) };
  });
}

const families = [...answers].map(([name, type]): Field => {
  const endpoints = [...(fieldsOf(type) ?? [])];
  const record = endpoints.map(([endpoint, response]) => {
    const fields = readResponse(response.type);
    return { name: endpoint, sign: getResponseSign(response, fields), record: fields };
  });
  return { name, sign: '?', record };
});

const lines: string[] = [];
const lineNumbers = new Map<Field[], number>();

/** Whether there is anything to fill in, here or below. */
const isNeeded = ({ sign, record = [] }: Field, above: readonly Field[][] = []): boolean =>
  sign !== '?' || (!above.includes(record) && record.some((field) => isNeeded(field, [...above, record])));

/** Writes a record and those that it holds; returns the number of its line. */
function writeRecord(record: Field[]): number {
  const known = lineNumbers.get(record);
  if (known !== undefined) return known;
  const lineNumber = lines.push('') - 1;
  lineNumbers.set(record, lineNumber);
  const fields = record.filter((field) => isNeeded(field));
  lines[lineNumber] = fields
    .map(({ name, sign, record: held = [] }) => {
      return `${name}${sign}${held.some((field) => isNeeded(field)) ? writeRecord(held) : ''}`;
    })
    .join(' ');
  return lineNumber;
}
writeRecord(families);

const file = path.join(root, 'src/lib/built/responseFields.ts');
const content = `// Built by scripts/responseFields.ts. Change the schemas in src/lib/records, not this file.
export const RESPONSE_FIELDS = \`
${lines.join('\n')}
\`;
`;
if (!process.argv.includes('--check')) writeFileSync(file, content);
else if (readFileSync(file, 'utf8') !== content) {
  console.error('src/lib/built/responseFields.ts is out of date. Run: node scripts/run.mjs responseFields');
  process.exitCode = 1;
}
