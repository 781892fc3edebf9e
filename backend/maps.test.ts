/*
 * Asks the map routes over HTTP, all from one server that is started before the first test. `ask`
 * sends every request and checks the cross-origin header on the way. The tests carry one answer
 * into the next question: the id of a prediction into the place details, and the coordinates of a
 * saved home into the reverse look-up.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IsoCode } from '../src/lib/records/common.ts';
import { type Json, startServer } from './testServer.ts';

const server = await startServer();

/**
 * The query is spread after the default key, so one that brings its own `key` replaces it.
 */
const ask = async (path: string, query: Record<string, string>): Promise<Json> => {
  const response = await fetch(`${server.address}/maps/api/${path}?${new URLSearchParams({ key: 'key', ...query })}`, {
    headers: { origin: 'https://app.example' },
  });
  assert.equal(response.headers.get('access-control-allow-origin'), 'https://app.example');
  return response.json();
};

test('a typed address is found without its accents and keeps the house number', async () => {
  const { predictions } = await ask('place/autocomplete/json', { input: '12/3 vo van tan', components: 'country:vn' });
  assert.equal(predictions[0].description, '12/3 Võ Văn Tần, Quận 3, Thành phố Hồ Chí Minh');
  const { result } = await ask('place/details/json', { placeid: predictions[0].place_id });
  assert.equal(result.formatted_address, predictions[0].description);
  const jakarta = await ask('place/autocomplete/json', { input: 'jalan senopati', components: 'country:id' });
  assert.match(jakarta.predictions[0].description, /^Jl\. Senopati No\. 71/);
  // The same street as above, but in another country: the search must not cross the border.
  const abroad = await ask('place/autocomplete/json', { input: 'vo van tan', components: 'country:th' });
  assert.equal(abroad.status, 'ZERO_RESULTS');
});

test('every saved place of the demo customers lies where the map says, in a served district', async () => {
  // A key is a pattern, such as "a|b" for either name, and is tried without regard to capitals.
  const served = (list: { key: string; name: string }[], text: string) =>
    list.find(({ key }) => new RegExp(key, 'i').test(text));
  for (const { user } of server.world.customers) {
    for (const { lat, lng, city, district, isoCode, shortAddress } of user.locations ?? []) {
      const { results } = await ask('geocode/json', { latlng: `${lat},${lng}` });
      const part = (type: string) =>
        results[0].address_components.find(({ types }: Json) => types.includes(type))?.short_name ?? '';
      const mapped = served(server.world.cities[isoCode as IsoCode], part('administrative_area_level_1'));
      assert.equal(mapped?.name, city, shortAddress);
      const districts = (mapped as Json).district;
      // Vietnam and Indonesia carry the district in the first type, Thailand and Malaysia in the
      // second. `part` gives an empty string for a type that is absent, which lets `||` go on.
      const name = part('administrative_area_level_2') || part('sublocality_level_1');
      assert.equal(served(districts, name)?.name, district, shortAddress);
    }
  }
  // This point is further from every known street than the map reaches.
  assert.equal((await ask('geocode/json', { latlng: '0,0' })).status, 'ZERO_RESULTS');
});
