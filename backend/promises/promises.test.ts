/*
 * Holds the tables of promises against the schemas of the app, the list of operations and the
 * answers that really come out of `keepAnswer`. The comparisons of tables gather every fault in a
 * list and expect it to be empty, so that one failing run names them all. The test of responses
 * switches the way of sending less, which the whole module shares, and has to switch it back.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import path from 'node:path';
import { test } from 'node:test';
import { z } from 'zod';
import { fillResponse } from '../../src/lib/backend/fillResponse.ts';
import { families } from '../api/index.ts';
import { join } from '../operations.ts';
import { answers, fieldsOf, keepAnswer, type Promised, records, sayLess } from './promises.ts';
import { getSign, hasEmptyValue, schemaOf } from './schemas.ts';

type Shape = Readonly<Record<string, z.ZodType>>;

/** What is in a record, whatever it is wrapped in; of a choice, what is in each of its kinds. */
function shapesOf(schema: z.core.$ZodType): Shape[] {
  // Wrappers such as optional or nullable keep their content in `innerType`, arrays in `element`;
  // both are peeled off until an object or a choice appears.
  const { def } = schema._zod as { def: { innerType?: z.core.$ZodType; element?: z.core.$ZodType } };
  if (schema instanceof z.ZodObject) return [schema.shape as Shape];
  if (schema instanceof z.ZodUnion) return schema.options.flatMap(shapesOf);
  const inner = def.innerType ?? def.element;
  return inner ? shapesOf(inner) : [];
}

/** The fields that the app counts on, although nobody has promised them. */
function leansOn(type: Promised, schema: z.core.$ZodType, at: string): string[] {
  const fields = fieldsOf(type.kind === 'list' ? type.of : type);
  const shapes = shapesOf(schema);
  // A plain value promises nothing about its inside, so there is nothing to compare.
  if (!fields) return [];
  return [...new Set(shapes.flatMap(Object.keys))].flatMap((name) => {
    const [promised, here] = [fields.get(name), `${at}.${name}`];
    // Shorter than `shapes` where some kind of a choice lacks the field.
    const held = shapes.flatMap((shape) => shape[name] ?? []);
    if (!promised) return `${here} is not promised`;
    // The app relies on a field when each kind has it, none accepts undefined and `getSign` says
    // that nothing is filled in. A required number has the sign `#`, so it may be missing without
    // a fault.
    const isCertain =
      held.length === shapes.length &&
      held.every((field) => !field.safeParse(undefined).success && getSign(name, field) === '?');
    if (promised.missing && isCertain) return `${here} may be missing`;
    // Named records are looked at by themselves.
    const inner = promised.type.kind === 'list' ? promised.type.of : promised.type;
    // Only fields written in place are followed, by the first kind that holds them.
    return fieldsOf(inner) && inner.kind === 'fields' && held[0] ? leansOn(inner, held[0], here) : [];
  });
}

test('the records of the app count on what was promised, and on no more', () => {
  const faults = [...records].flatMap(([name, type]) => {
    const schema = schemaOf(name);
    return schema ? leansOn(type, schema, name) : `${name} is no record`;
  });
  assert.deepEqual(faults, []);
});

test('every answer that is promised belongs to an operation', () => {
  const known = new Set([...join(families).values()].map(({ name }) => name));
  const named = [...answers].flatMap(([family, type]) =>
    [...(fieldsOf(type)?.keys() ?? [])].map((end) => `${family}/${end}`),
  );
  // An end with `*` stands for whatever else its family has, so no single operation bears that
  // name.
  assert.deepEqual(
    named.filter((name) => !known.has(name) && !name.endsWith('*')),
    [],
  );
});

test('a response holds no more than was promised, and less where that is wanted', (context) => {
  // Without this, tests that run later in this process would get leaner answers.
  context.after(() => sayLess(''));
  const voucher = { _id: 'v1', price: 0, vouchers: [], termsAndCondition: 'None' };
  // The trip through JSON drops undefined fields, as sending would; `secret` is the field that
  // nobody promised.
  const respond = () =>
    JSON.parse(JSON.stringify(keepAnswer('api-asker/get-combo-voucher-detail', { ...voucher, secret: 1 })));
  assert.deepEqual(respond(), voucher);
  // `price` and `vouchers` give way because they are empty, `termsAndCondition` although it has a
  // text, since it may be missing at any time. `currency` isn't in the voucher at all: a promised
  // record that is absent is sent as null or `{}`.
  for (const [way, sent] of [
    ['absent', { _id: 'v1' }],
    ['null', { _id: 'v1', price: null, vouchers: null, termsAndCondition: null, currency: null }],
    ['empty', { _id: 'v1', price: 0, vouchers: [], termsAndCondition: '', currency: {} }],
  ] as const) {
    sayLess(way);
    assert.deepEqual(respond(), sent);
  }
  assert.equal(keepAnswer('community/like-post', { isLiked: true }), undefined);
});

test('an empty response is filled with everything that its schema calls certain, but for keys and texts', () => {
  const script = path.join(import.meta.dirname, '../../scripts/responseFields.ts');
  // A script that ends with an error code makes this call throw, which fails the test.
  execFileSync(process.execPath, [script, '--check'], { stdio: 'inherit' });

  const missing = [...answers].flatMap(([family, type]) =>
    [...(fieldsOf(type) ?? [])].flatMap(([endpoint, { type: answer }]) => {
      // Only named records have a schema; other answers yield no issues.
      const promised = answer.kind === 'list' ? answer.of : answer;
      const schema = promised.kind === 'record' ? schemaOf(promised.name) : undefined;
      const issues = schema?.safeParse(fillResponse({ unknown: 0 }, `v5/${family}-vn`, endpoint)).error?.issues ?? [];
      // Counts what is absent or of the wrong type. Texts are left out here, keys and positions by
      // `hasEmptyValue` below.
      return issues
        .filter((issue) => issue.code === 'invalid_type' && issue.expected !== 'string')
        .filter(({ path: at }) => hasEmptyValue(String(at.at(-1))))
        .map(({ path: at }) => `${endpoint}: ${at.join('.')}`);
    }),
  );
  assert.deepEqual(missing, []);
});
