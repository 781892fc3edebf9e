/*
 * Checks the seed of each country in two ways. The first test compares it with the app's own
 * schemas and service names, then walks through all its values for pictures without a file and
 * texts without a language. The second treats the keys of cities and districts as search patterns
 * and makes sure that they tell the places apart. Each test makes its own seed, so they share no
 * state.
 */
import assert from 'node:assert/strict';
import { existsSync } from 'node:fs';
import { test } from 'node:test';
import { z } from 'zod';
import { fillResponse } from '../../src/lib/backend/fillResponse.ts';
import { SERVICES } from '../../src/lib/constants/services.ts';
import { userSchema } from '../../src/lib/records/account.ts';
import { isoCodeSchema, localeSchema } from '../../src/lib/records/common.ts';
import { type Settings, settingsSchema, supportCitySchema } from '../../src/lib/records/foundation.ts';
import { serviceSchema } from '../../src/lib/records/services.ts';
import { taskerSchema } from '../../src/lib/records/task.ts';
import { seedOf } from './index.ts';

/**
 * Marks the picture addresses in the seed, and is cut off again to find the file under assets.
 */
const ORIGIN = 'http://pictures.test';
const photoStorage = { keyPrefix: 'local', bucket: 'local', region: 'local', accessKey: 'local', secretKey: 'local' };
const seed = (isoCode: z.infer<typeof isoCodeSchema>) =>
  seedOf(isoCode, { origin: ORIGIN, photoStorage, cardPublicKey: 'local' });

/** Strict, so that a field no reader knows of shows up as well. */
const seedSchema = z.object({
  cities: z.array(supportCitySchema),
  catalogue: z.array(serviceSchema),
  settings: settingsSchema,
  customer: z.looseObject({ user: userSchema, wallet: z.number() }),
  neighbours: z.array(userSchema),
  taskers: z.array(taskerSchema),
});

/**
 * Depth first, a value before what is inside it; list places become keys, as in `.cities.0.name`.
 * The holder comes along so that a text's other languages can be looked up.
 */
function* textsIn(value: unknown, path = ''): Generator<[path: string, text: unknown, record: object]> {
  if (typeof value !== 'object' || value === null) return;
  for (const [key, inner] of Object.entries(value)) {
    yield [`${path}.${key}`, inner, value];
    yield* textsIn(inner, `${path}.${key}`);
  }
}

for (const isoCode of isoCodeSchema.options) {
  test(`the first state of ${isoCode} keeps to the records`, () => {
    const { catalogue, settings, ...world } = seed(isoCode);
    // As the app finds them, with the empty lists.
    const fill = (sent: unknown) => fillResponse(sent, 'api-asker', 'get-all-settings') as Settings;
    const state = { ...world, catalogue: fill({ services: catalogue }).services, settings: fill(settings) };
    // Zod's plain objects drop keys that they don't know, so an unknown field shows as a
    // difference from the input, while a wrong type already throws in `parse`.
    assert.deepEqual(seedSchema.parse(state), state, 'a field is missing in the records');
    const names = state.catalogue.map(({ name }) => name);
    assert.deepEqual(names.toSorted(), Object.values(SERVICES).toSorted(), 'each service of the app, once');

    // Collected first, so that one run names every fault.
    const wrong = [...textsIn(state)].flatMap(([path, value, record]) => {
      if (typeof value === 'string' && value.startsWith(`${ORIGIN}/`)) {
        const file = new URL(`../../assets${value.slice(ORIGIN.length)}`, import.meta.url);
        return existsSync(file) ? [] : [`${path}: no file for ${value}`];
      }
      const isText = 'en' in record && 'vi' in record;
      // Looked at under `.en` only, so a text is reported once and not once per language.
      return isText && path.endsWith('.en') && localeSchema.options.some((locale) => !(locale in record))
        ? [`${path}: a language is missing`]
        : [];
    });
    assert.deepEqual(wrong, []);
  });

  test(`the places of ${isoCode} are found by their own names, and only those`, () => {
    const { cities, customer } = seed(isoCode);
    for (const city of cities) {
      // All matches are kept: a key that also fits another city shows up as a second name.
      const found = (text: string) =>
        cities.filter(({ key }) => new RegExp(key, 'i').test(text)).map(({ name }) => name);
      assert.deepEqual(found(city.name), [city.name]);
      for (const { name } of city.district) {
        const districts = city.district.filter(({ key }) => new RegExp(key, 'i').test(name));
        assert.deepEqual(
          districts.map((district) => district.name),
          [name],
        );
      }
    }
    for (const { address, city, district } of customer.user.locations ?? []) {
      const served = cities.find(({ name }) => name === city);
      assert.ok(served && new RegExp(served.key, 'i').test(address), `${address} is not in ${city}`);
      // The first match in list order counts, so an address that fits two districts belongs to the
      // earlier one.
      const itsDistrict = served.district.find(({ key }) => new RegExp(key, 'i').test(address));
      assert.equal(itsDistrict?.name, district);
    }
  });
}
