import { readdirSync } from 'node:fs';
import path from 'node:path';
import { z } from 'zod';
import { LISTS, NUMBERS } from './fields';

/** Of each field in all records: what it holds, and whether it may be missing. */
const kinds = new Map<string, Set<string>>();
const seen = new Set<unknown>();

function unwrap(schema: z.core.$ZodType): { inner: z.core.$ZodType; isOptional: boolean } {
  const { def } = schema._zod as { def: { type: string; innerType?: z.core.$ZodType; in?: z.core.$ZodType } };
  const wrapped = def.innerType ?? def.in;
  if (!wrapped) return { inner: schema, isOptional: false };
  const { inner, isOptional } = unwrap(wrapped);
  return { inner, isOptional: isOptional || def.type === 'optional' };
}

function read(schema: z.core.$ZodType): void {
  const { inner } = unwrap(schema);
  if (seen.has(inner)) return;
  seen.add(inner);
  if (inner instanceof z.ZodObject) {
    for (const [name, field] of Object.entries<z.core.$ZodType>(inner.shape)) {
      const { inner: held, isOptional } = unwrap(field);
      const kind = held._zod.def.type === 'array' && isOptional ? 'some array' : held._zod.def.type;
      kinds.set(name, (kinds.get(name) ?? new Set()).add(kind));
      read(field);
    }
  }
  if (inner instanceof z.ZodArray) read(inner.element);
  if (inner instanceof z.ZodRecord) read(inner.valueType);
  if (inner instanceof z.ZodUnion) for (const option of inner.options) read(option);
  if (inner instanceof z.ZodIntersection) for (const side of [inner.def.left, inner.def.right]) read(side);
}

const RECORDS = path.join(__dirname, '../records');
for (const file of readdirSync(RECORDS)) {
  for (const value of Object.values(require(path.join(RECORDS, file)))) if (value instanceof z.ZodType) read(value);
}
const fieldsOf = (isWanted: (kinds: readonly string[]) => boolean) =>
  [...kinds].flatMap(([name, all]) => (isWanted([...all]) ? [name] : [])).sort();

const WORDS = ['string', 'literal', 'enum', 'union', 'unknown'];

test('the records agree on what is a number and what is a list', () => {
  const numbers = fieldsOf((all) => all.includes('number') && !all.some((kind) => WORDS.includes(kind)));
  const lists = fieldsOf((all) => all.every((kind) => kind === 'array'));
  expect([...NUMBERS].sort()).toEqual([...numbers, 'type'].sort());
  expect([...LISTS].sort()).toEqual(lists);
});
