/*
 * Checks the referral code encoder and the helpers that clean, change and compare records,
 * including that the copying ones leave their input alone.
 */
import { areEqualMemo, removeKeysInObject, removeNullValues, updateValueObjectByPath } from './objects';
import { encodeBase58 } from './textHelpers';

it('encodes referral codes', () => {
  // A leading zero character adds nothing to the number, so it is written as an extra "1"; "a" is
  // 97, or 1 × 58 + 39, which gives "2g".
  expect(['abc', '', '\0a', 'Hello World!'].map(encodeBase58)).toEqual(['ZiCa', '1', '12g', '2NEpo7TZRRrLZSi2U']);
});

it('drops what is empty at any depth, and nothing else', () => {
  const date = new Date();
  const record = { a: 0, b: null, c: { d: '', e: 1 }, f: false, g: { h: undefined }, i: [Number.NaN, 'x'], date };
  // Emptiness moves upwards: g loses h, is then empty itself and goes as well.
  expect(removeNullValues(record)).toEqual({ a: 0, c: { e: 1 }, f: false, i: ['x'], date });
  expect(record.c).toEqual({ d: '', e: 1 });
  expect([removeNullValues({}), removeNullValues(null), removeNullValues('text')]).toEqual([null, null, null]);
  expect(removeKeysInObject({ a: 1, b: 2 }, ['b'])).toEqual({ a: 1 });
});

it('sets a value deep in a copy', () => {
  const object = { rooms: [{ name: 'old' }], note: 'x' };
  const set = (path: string) => updateValueObjectByPath({ object, path, value: 'new' });
  expect(set('rooms.0.name')).toEqual({ rooms: [{ name: 'new' }], note: 'x' });
  // The missing "pets" becomes a list because the next name, "0", is a number.
  expect(set('pets.0.name')).toEqual({ ...object, pets: [{ name: 'new' }] });
  expect(object.rooms[0]?.name).toBe('old');
  expect(set('__proto__.polluted')).toBeUndefined();
  expect({}).not.toHaveProperty('polluted');
});

it('compares by content', () => {
  const props = () => ({ list: [{ at: new Date(5), n: Number.NaN }], go: Math.max });
  expect(areEqualMemo(props(), props())).toBe(true);
  // Both have one key and read as undefined under either name, so only the check for the key
  // itself tells them apart.
  expect(areEqualMemo({ a: undefined }, { b: undefined })).toBe(false);
  expect(areEqualMemo([1], { 0: 1 })).toBe(false);
});
