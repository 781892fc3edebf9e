/*
 * Runs the shop endpoints of one started server from listing stores to booking a cart, with a
 * reset before each test. Most checks go through `ask`, which builds the country's path and hands
 * back the body alone. Products found by a search are passed on to the cart and then to the
 * booking, so later assertions compare whole records with what the search returned. The expected
 * names and store ids come from the lists the server itself is stocked with.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { groceryCatalogueSchema, groceryStoreSchema } from '../../src/lib/records/grocery.ts';
import { type Json, startServer } from '../testServer.ts';

/**
 * Started once while the module loads; every test below talks to this one server.
 */
const server = await startServer();
// The cart test moves the clock, changes a price and sells out eggs, so no test may rely on what
// an earlier one left behind.
beforeEach(() => server.control('reset'));

/**
 * Indonesia's part of the path is not its code in lower case, hence a table. Its keys also decide
 * which countries are tested.
 */
const PARTS = { VN: 'vn', TH: 'th', ID: 'indo' };
type Country = keyof typeof PARTS;
const HOMES: Record<Country, Json> = {
  VN: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3', lat: 10.7865, lng: 106.6789 },
  TH: { country: 'TH', city: 'Bangkok', district: 'Watthana', lat: 13.733, lng: 100.583 },
  ID: { country: 'ID', city: 'Jakarta', district: 'Jakarta Pusat', lat: -6.192, lng: 106.839 },
};

/**
 * The status is dropped, so a refusal shows only in the body. With 'ID' and 'get-grocery-stores'
 * the path is v5/api-asker-indo/get-grocery-stores.
 */
const ask = async (country: Country, operation: string, body: Json, token?: string) =>
  (await server.ask(`v5/api-asker-${PARTS[country]}/${operation}`, body, { country, token })).body;
const storesNear = (taskPlace: Json) => ask(taskPlace.country, 'get-grocery-stores', { taskPlace });

for (const country of Object.keys(PARTS) as Country[]) {
  test(`the shops of ${country} have everything for a household, in every language and with a picture`, async () => {
    const stores = await storesNear(HOMES[country]);
    const distances = stores.map(({ distance }: Json) => distance);
    // `toSorted` gives a copy. Sorting in place would compare the list with itself and pass in
    // whatever order the stores came.
    assert.deepEqual(
      distances,
      distances.toSorted((a: number, b: number) => a - b),
    );
    const pictures = new Set<string>();
    // Keyed by id, so a product listed in several groups is counted and checked once.
    const products = new Map<string, Json>();
    for (const store of stores) {
      // Comparing the parsed copy with the answer also catches fields that parsing would drop or
      // change.
      assert.deepEqual(groceryStoreSchema.parse(store), store);
      pictures.add(store.image);
      const { categories } = await ask(country, 'grocery-get-categories', { storeId: store._id });
      assert.ok(categories.length >= 5);
      for (const { _id: categoryId } of categories) {
        // The same operation answers with the categories when only a store is given, and with the
        // shelves of one category when `categoryId` is added.
        const catalogue = await ask(country, 'grocery-get-categories', { storeId: store._id, categoryId });
        assert.deepEqual(groceryCatalogueSchema.parse(catalogue), catalogue);
        for (const { products: group } of catalogue.subCategories) {
          for (const product of group) products.set(product._id, product);
        }
      }
    }
    assert.ok(products.size > 2000, `${products.size} products`);
    for (const { text, price, image, _id } of products.values()) {
      // Six names, one for each language, and none of them blank or a single character.
      assert.equal(Object.values(text).filter((name) => String(name).trim().length > 1).length, 6, _id);
      assert.ok(!/undefined|=|\?/.test(JSON.stringify(text)) && price > 0, _id);
      pictures.add(image);
    }
    assert.ok(pictures.size >= 150, `${pictures.size} pictures`);
    // The set holds store and product pictures together, so an address used by many products is
    // fetched once.
    for (const picture of pictures) assert.equal((await fetch(picture)).status, 200, picture);
  });
}

test('nobody shops where there is no shop', async () => {
  assert.deepEqual(
    await storesNear({ country: 'VN', city: 'Đà Nẵng', district: 'Hải Châu', lat: 16.07, lng: 108.22 }),
    [],
  );
  // The city still has shops, but this point lies roughly 70 km from them: the city's name alone
  // must not be enough.
  assert.deepEqual(await storesNear({ ...HOMES.VN, lat: 10.3, lng: 107.1 }), []);
});

/** What somebody types in which language, and the first thing that is found. */
const SEARCHES: [Country, language: string, text: string, first: string | undefined][] = [
  ['VN', 'vi', 'nước mắm', 'Nước mắm Bếp Chín Mùa 500 ml'],
  ['VN', 'vi', 'nuoc mam', 'Nước mắm Bếp Chín Mùa 500 ml'],
  ['VN', 'en', 'fsh sauce', 'Bếp Chín Mùa fish sauce, 500 ml'],
  ['VN', 'vi', 'ga', 'Gà ta nguyên con'],
  ['VN', 'vi', 'xoài', 'Xoài 500 g'],
  ['VN', 'en', 'dau goi', 'Ngõ Thơm rose shampoo, 340 ml'],
  ['VN', 'en', 'mosquito net', undefined],
  ['TH', 'th', 'นำปลา', 'น้ำปลา ตราครัวเก้าฤดู 500 มล.'],
  ['TH', 'th', 'มะม่วน', 'มะม่วง 500 ก.'],
  ['ID', 'id', 'telor', 'Telur ayam Dapur Sembilan Musim isi 10'],
];

for (const [country, language, text, first] of SEARCHES) {
  test(`somebody looks for “${text}”`, async () => {
    // Supermarkets have no `sells` list, so a missing result cannot be blamed on the kind of shop.
    const storeId = (await storesNear(HOMES[country])).find(({ type }: Json) => type.text.en === 'Supermarket')._id;
    const [found] = await ask(country, 'grocery-find-product', { storeId, text, language, page: 1, limit: 20 });
    // Names may hold no-break spaces, which the table writes as plain ones. When nothing is found,
    // the optional chain gives undefined, which is what the mosquito net expects.
    assert.equal(found?.text[language].replaceAll('\u00a0', ' '), first);
  });
}

test('a search comes page by page, a popular shelf whole', async () => {
  const storeId = 'vn-nang-mai';
  const page = (number: number, more: Json) =>
    ask('VN', 'grocery-find-product', { storeId, language: 'en', limit: 20, page: number, ...more });
  const ids = [];
  let last: Json[] = [];
  // `last` is empty before the first request, so page 1 needs its own condition. A page with fewer
  // than 20 products ends the loop; if the total divides evenly by 20, one empty page more is
  // asked for.
  for (let number = 1; number === 1 || last.length === 20; number += 1) {
    last = await page(number, { text: 'rice' });
    ids.push(...last.map(({ _id }) => _id));
  }
  // More than 40 ids means at least three pages, and equal sizes mean that no product came on two
  // of them.
  assert.ok(ids.length > 40 && new Set(ids).size === ids.length);
  const [{ _id: subCategoryId, text }] = await ask('VN', 'grocery-popular-products', { storeId });
  const [first] = await page(1, { subCategoryId });
  assert.deepEqual([text.en, first.text.en.replaceAll('\u00a0', ' ')], ['Fruit', 'Mangoes, 500 g']);
});

test('a cart lives until it is booked, at the prices of the day and without what is sold out', async () => {
  await server.control('world', { now: '2025-03-03T02:00:00Z' });
  const { user, token } = await server.signIn('VN', '0900000001');
  const storeId = 'vn-nang-mai';
  const search = async (text: string) =>
    (await ask('VN', 'grocery-find-product', { storeId, text, language: 'en', page: 1, limit: 20 }))[0];
  const put = (productId: string, quantity: number) =>
    ask('VN', 'grocery-update-shopping-cart', { productId, action: 'SET', quantity }, token);
  const cart = async () => (await ask('VN', 'grocery-get-shopping-cart', { storeId }, token)).products;
  const [rice, eggs, tofu] = [await search('jasmine rice'), await search('eggs'), await search('tofu')];
  for (const product of [rice, eggs, tofu]) await put(product._id, 2);
  // Setting the quantity to 0 takes the tofu out, so the cart below holds two products, in the
  // order they were put in.
  await put(tofu._id, 0);
  assert.deepEqual(await cart(), [
    { ...rice, quantity: 2 },
    { ...eggs, quantity: 2 },
  ]);

  await server.control('products', { productId: rice._id, price: 99_000 });
  // Given by name and without a store, this reaches every shop that has eggs of this name, whereas
  // the price above changes in one shop only.
  await server.control('products', { name: eggs.text.vi, isSoldOut: true });
  assert.deepEqual(await cart(), [{ ...rice, price: 99_000, quantity: 2 }]);
  assert.notEqual((await search('eggs'))._id, eggs._id);

  // Something the customer typed in: its id names no shop, so the sold-out check has nothing to
  // find for it.
  const typed = { _id: 'typed-1', text: { vi: 'Diêm', en: 'Diêm', ko: 'Diêm', th: 'Diêm' }, price: 5_000, quantity: 1 };
  const book = async (shoppingCart: Json) => {
    const request = {
      askerId: user._id,
      serviceId: 'vn-go-market',
      isoCode: 'VN',
      address: '27 Trần Quang Diệu',
      phone: user.phone,
      countryCode: '+84',
      lat: HOMES.VN.lat,
      lng: HOMES.VN.lng,
      taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
      date: '2025-03-04T03:00:00Z',
      duration: 1,
      payment: { method: 'CASH' },
      goMarketDetail: { placeSuperMarket: { storeId, address: '' }, distance: 0, shoppingCart },
    };
    return (await server.ask('v5/booking/grocery-assistant-v3', request, { token })).body;
  };
  // The eggs are sold out by now, so this booking must fail, with a reason that begins with their
  // name. The cart must outlive it.
  const { error } = await book([{ ...eggs, quantity: 2 }]);
  assert.deepEqual([error.code, error.data.reason.en.slice(0, 15)], ['SERVICE_PAUSE', eggs.text.en.slice(0, 15)]);
  const goods = [
    { ...rice, quantity: 2 },
    { ...typed, isUserCreated: true, categoryId: 'others' },
  ];
  const { bookingId } = await book(goods);
  const { goMarketDetail } = await ask('VN', 'get-task-detail', { taskId: bookingId }, token);
  // The task keeps the list as it was sent, the typed entry included; only the cart is emptied.
  assert.deepEqual(goMarketDetail.shoppingCart, goods);
  assert.deepEqual(await cart(), []);
});
