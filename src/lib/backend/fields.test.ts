/*
 * Imports each module of the records folder, walks the zod schemas it exports and gathers the
 * schema types found under each field name. The walk runs while this module loads, so `kinds` is
 * complete before the test compares it with `NUMBERS`.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { z } from 'zod';
import { NUMBERS } from './fields';

/** The schema types of each field name in all records. */
const kinds = new Map<string, Set<string>>();
const seen = new Set<unknown>();

function unwrap(schema: z.core.$ZodType): z.core.$ZodType {
  // Wrappers such as optional hold `innerType`, pipes hold `in`; following both lets an optional
  // number count as `number`.
  const { innerType, in: input } = schema._zod.def as { innerType?: z.core.$ZodType; in?: z.core.$ZodType };
  const wrapped = innerType ?? input;
  return wrapped ? unwrap(wrapped) : schema;
}

function read(schema: z.core.$ZodType): void {
  const inner = unwrap(schema);
  // Schemas shared between records, or holding themselves, come by again; without this a recursive
  // one would never end.
  if (seen.has(inner)) return;
  seen.add(inner);
  if (inner instanceof z.ZodObject) {
    for (const [name, field] of Object.entries<z.core.$ZodType>(inner.shape)) {
      kinds.set(name, (kinds.get(name) ?? new Set()).add(unwrap(field)._zod.def.type));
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

const WORDS = ['string', 'literal', 'enum', 'union', 'unknown'];

test('lists every field name that holds a number in all records', () => {
  // A name that is a number in one record and text in another is dropped, which is why `type` is
  // added by hand below.
  const numbers = [...kinds].flatMap(([name, types]) =>
    types.has('number') && !WORDS.some((word) => types.has(word)) ? [name] : [],
  );
  expect([...NUMBERS].sort()).toEqual([...numbers, 'type'].sort());
});
