/*
 * Checks how the stored list of shown pictures is taken over at the start: merged while young,
 * dropped when old, ignored when damaged.
 */
import { keyValue } from '@/platform/keyValue';
import { CacheImagesHelpers, StorageHelpers } from './shownImages';

const day = 86_400_000;
const stored = async () => (await StorageHelpers.getCacheImages())?.data;

test.each([
  ['of this month stay known, beside those shown while the list was read', 20, ['c', 'a', 'b']],
  ['of a former month are forgotten', 32, []],
])('pictures %s', async (_name, age, known) => {
  CacheImagesHelpers.cacheImages = [];
  const createdAt = new Date(Date.now() - age * day).toISOString();
  await keyValue.write('CacheImage', JSON.stringify({ createdAt, data: ['a', 'b'] }));

  // Not awaited yet, so that add runs while the read is under way. It puts c and a in front, and
  // the merge then brings only b from the stored list.
  const started = CacheImagesHelpers.init();
  if (age < 30) await CacheImagesHelpers.add(['c', 'a']);
  await started;
  expect(CacheImagesHelpers.get()).toEqual(known);
  expect(await stored()).toEqual(known);
});

test('a damaged list costs only itself', async () => {
  CacheImagesHelpers.cacheImages = [];
  // Cut off in the middle, so JSON.parse throws.
  await keyValue.write('CacheImage', '{"data":');
  await CacheImagesHelpers.init();
  expect(CacheImagesHelpers.get()).toEqual([]);
});
