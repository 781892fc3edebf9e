import { readdirSync } from 'node:fs';
import path from 'node:path';
import { z } from 'zod';

type Schema = z.core.$ZodType;

const folder = path.join(import.meta.dirname, '../../src/lib/records');
const modules = await Promise.all(readdirSync(folder).map((file) => import(path.join(folder, file))));
const schemas = new Map(modules.flatMap((module) => Object.entries<z.ZodType>(module)));

/** The app's schema of a record in `records.txt`. */
export const schemaOf = (record: string): z.ZodType | undefined =>
  schemas.get(`${record.charAt(0).toLowerCase()}${record.slice(1)}Schema`);

const records = new Map([...schemas].map(([name, schema]) => [schema as Schema, name]));
/** The name of the record that has this schema. */
export const recordOf = (schema: Schema): string | undefined =>
  records.get(schema)?.replace(/^.|Schema$/g, (part) => (part === 'Schema' ? '' : part.toUpperCase()));

export function unwrap(schema: Schema): { inner: Schema; isCertain: boolean } {
  const { innerType } = schema._zod.def as { innerType?: Schema };
  return innerType ? { ...unwrap(innerType), isCertain: false } : { inner: schema, isCertain: true };
}

/** An empty key or position would be a wrong one, and so would be an amount to pay of 0. */
export const hasEmptyValue = (name: string): boolean => !/^(?:_?id|.*Id|lat|lng|finalCost)$/.test(name);

/** What the app fills in where a response lacks this field: a sign of `src/lib/backend/fillResponse.ts`, `?` for nothing. */
export function getSign(name: string, schema: Schema): string {
  const { inner, isCertain } = unwrap(schema);
  if (!isCertain || !hasEmptyValue(name)) return '?';
  if (inner instanceof z.ZodArray) return '[';
  if (inner instanceof z.ZodObject || inner instanceof z.ZodRecord) return '{';
  if (inner instanceof z.ZodNumber) return '#';
  if (inner instanceof z.ZodBoolean) return '!';
  // Dates aren't a `ZodString`.
  return inner instanceof z.ZodString ? '"' : '?';
}
