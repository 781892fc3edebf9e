type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;
export const isRecord = (value: unknown): value is Fields => isObject(value) && !Array.isArray(value);
const isPlain = (value: unknown): value is Fields | unknown[] => {
  if (!isObject(value)) return false;
  const prototype = Object.getPrototypeOf(value);
  return Array.isArray(value) || prototype === Object.prototype || prototype === null;
};

/** Paths may come from data: they must not reach into what all objects share. */
const isUnsafe = (name: string): boolean => name === '__proto__' || name === 'constructor' || name === 'prototype';

const own = (value: unknown, name: string): unknown =>
  isObject(value) && Object.hasOwn(value, name) ? value[name] : undefined;

/** The value at a dotted path: `costDetail.finalCost`, `items.0.name`. */
export const valueAt = (record: unknown, path: string): unknown => path.split('.').reduce<unknown>(own, record);

/** A copy of lists and records to any depth. Dates and the like are taken over as they are, they hold no fields of ours. */
export function deepCopy<Value>(value: Value): Value {
  if (!isPlain(value)) return value;
  if (Array.isArray(value)) return value.map(deepCopy) as Value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, deepCopy(entry)])) as Value;
}

/** A copy without these keys; nothing when there is no record or no key. */
export function removeKeysInObject<Item extends object, Key extends string>(
  record: Item | null | undefined,
  keys: readonly Key[] = [],
): Omit<Item, Key> | undefined {
  if (!isObject(record) || keys.length === 0) return undefined;
  const unwanted: readonly string[] = keys;
  return Object.fromEntries(Object.entries(record).filter(([name]) => !unwanted.includes(name))) as Omit<Item, Key>;
}

const isMissing = (value: unknown): boolean =>
  value === null || value === undefined || value === '' || Number.isNaN(value);
const isEmpty = (value: unknown): boolean => isPlain(value) && Object.keys(value).length === 0;

/** A copy without empty values at any depth, null when there is nothing to copy. 0 and false stay. */
export function removeNullValues<Item>(record: Item): Partial<Item> | null {
  if (!isPlain(record) || isEmpty(record)) return null;
  const kept = Object.entries(record)
    .map(([name, value]) => [name, isPlain(value) ? removeNullValues(value) : value] as const)
    .filter(([, value]) => !isMissing(value) && !isEmpty(value));
  return (Array.isArray(record) ? kept.map(([, value]) => value) : Object.fromEntries(kept)) as Partial<Item>;
}

/** A copy with the value at a dotted path. A missing level is made: a list where a number follows, else a record. */
export function updateValueObjectByPath<Item extends object>({
  object,
  path,
  value,
}: {
  object: Item | null | undefined;
  path: string;
  value: unknown;
}): Item | undefined {
  const names = path ? path.split('.') : [];
  if (!isObject(object) || names.length === 0 || names.some(isUnsafe)) return undefined;
  const copy = deepCopy(object);
  const level = names.slice(0, -1).reduce<Fields>((current, name, position) => {
    if (!isObject(own(current, name))) current[name] = /^\d+$/.test(names[position + 1] ?? '') ? [] : {};
    return current[name] as Fields;
  }, copy as Fields);
  level[names.at(-1) as string] = value;
  return copy;
}

/** Deep equality, for `memo`: draw again only when the content has changed. */
export function areEqualMemo(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (one instanceof Date && other instanceof Date) return one.getTime() === other.getTime();
  if (!isPlain(one) || !isPlain(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  const names = Object.keys(one);
  return (
    names.length === Object.keys(other).length &&
    names.every((name) => Object.hasOwn(other, name) && areEqualMemo((one as Fields)[name], (other as Fields)[name]))
  );
}

const idOf = (item: unknown, place: number): unknown => own(item, '_id') ?? place;

/**
 * `next`, with every part of `known` that has not changed: the same answer once more is the same object, and whoever shows
 * it is not drawn anew. In a list, records are told apart by their id: one more above leaves the others as they are.
 */
export function keepAlike<Value>(known: unknown, next: Value): Value {
  if (known === next || !isPlain(known) || !isPlain(next) || Array.isArray(known) !== Array.isArray(next)) return next;
  const places = Array.isArray(known) && new Map(known.map((item, place) => [idOf(item, place), item]));
  const before = (name: string, value: unknown) => (places ? places.get(idOf(value, Number(name))) : own(known, name));
  const kept = Object.entries(next).map(([name, value]) => [name, keepAlike(before(name, value), value)] as const);
  const isIn = (record: object) =>
    kept.every(([name, value]) => Object.hasOwn(record, name) && own(record, name) === value);
  if (kept.length === Object.keys(known).length && isIn(known)) return known as Value;
  if (isIn(next)) return next;
  return (Array.isArray(next) ? kept.map(([, value]) => value) : Object.fromEntries(kept)) as Value;
}

/** For selectors that make plain records anew at each look. */
export const isSameText = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** Only those that are there. */
export const pick = <Source extends object, Name extends keyof Source>(source: Source, ...names: Name[]) =>
  Object.fromEntries(names.filter((name) => source[name] !== undefined).map((name) => [name, source[name]])) as Pick<
    Source,
    Name
  >;
