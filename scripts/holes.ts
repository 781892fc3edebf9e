// Writes what the border fills in: of each answer its record, of each record what is certain.
import { readdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { z } from 'zod';
import { answers, fieldsOf } from '../backend/promises/promises.ts';
import { root } from './processes.ts';

type Schema = z.core.$ZodType;
const unwrap = (schema: Schema): { held: Schema; isOptional: boolean } => {
  const { def } = schema._zod as { def: { type: string; innerType?: Schema } };
  if (!def.innerType) return { held: schema, isOptional: false };
  const { held, isOptional } = unwrap(def.innerType);
  return { held, isOptional: isOptional || def.type === 'optional' };
};

const folder = path.join(root, 'src/lib/records');
const modules = await Promise.all(readdirSync(folder).map((file) => import(path.join(folder, file))));
const schemas = new Map(modules.flatMap((module) => Object.entries<Schema>(module)));

const ids = new Map<Schema, string>();
/** Of each field: what stands for it, where it is certain; the record that it holds. */
const records: Record<string, Record<string, [certain: string, held: string]>> = {};

/** The row of the record that is in there, if it has one. */
function rowOf(schema: Schema): string {
  const { held } = unwrap(schema);
  if (held instanceof z.ZodArray) return rowOf(held.element);
  if (!(held instanceof z.ZodObject) || 'vi' in held.shape) return '';
  const known = ids.get(held);
  if (known !== undefined) return known;
  const id = ids.size.toString(36);
  ids.set(held, id);
  const row = Object.entries<Schema>(held.shape).flatMap(([name, field]) => {
    const { held: inner, isOptional } = unwrap(field);
    const certain = isOptional
      ? ''
      : inner instanceof z.ZodArray
        ? '['
        : inner instanceof z.ZodObject
          ? '{'
          : inner instanceof z.ZodNumber
            ? '0'
            : '';
    const held = rowOf(inner);
    return certain || held ? [[name, [certain, held]]] : [];
  });
  if (row.length) records[id] = Object.fromEntries(row);
  return id;
}

const ends: Record<string, string> = {};
for (const [family, type] of answers) {
  for (const [end, { type: answer }] of fieldsOf(type) ?? []) {
    const promised = answer.kind === 'list' ? answer.of : answer;
    const name = promised.kind === 'record' && promised.name;
    const schema = name && schemas.get(`${name.charAt(0).toLowerCase()}${name.slice(1)}Schema`);
    const id = schema && rowOf(schema);
    if (id && records[id]) ends[`${family}/${end}`] = id;
  }
}
// A record without holes needs no row, nor what only leads to it.
for (const row of Object.values(records)) for (const what of Object.values(row)) if (!records[what[1]]) what[1] = '';
for (const row of Object.values(records)) {
  for (const [name, [certain, held]] of Object.entries(row)) if (!certain && !held) delete row[name];
}
const file = path.join(root, 'src/lib/built/holes.ts');
writeFileSync(
  file,
  `// Written by scripts/holes.ts from the records.\nexport const ANSWERS: Readonly<Record<string, string>> = ${JSON.stringify(ends)};\nexport const RECORDS: Readonly<Record<string, Readonly<Record<string, readonly string[]>>>> = ${JSON.stringify(records)};\n`,
);
