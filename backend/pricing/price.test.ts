/*
 * Checks prices through the routes of a test server, from the request to the answered body,
 * without calling the pricing functions directly. One server and one world clock, set up before
 * the tests, serve the whole run. A table gives one test per row by way of price(), which picks
 * the country's route and fills in a default task. The tests after it cover refusals, plans,
 * promotion codes and a choice of times; plans and the early check of a code build their own
 * requests, because those have another shape.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IsoCode } from '../../src/lib/records/common.ts';
import { type Json, startServer } from '../testServer.ts';

const server = await startServer();
// This is 09:00 on 3 March at +07:00, one day before the default task in price(). It has to be set
// before the first request, since a code such as SOON20 depends on how far away the task is.
await server.control('world', { now: '2025-03-03T02:00:00Z' });

/**
 * The part of the route that stands for the country; it is not always the country code in lower
 * case, as ID shows.
 */
const PARTS = { VN: 'vn', TH: 'th', ID: 'indo', MY: 'my' };
/**
 * The country of a place selects the route and the service id, and its city and district go into
 * the task. Two places share a city and differ in district, which the cases about districts need.
 */
const PLACES: Record<string, { country: IsoCode; city: string; district: string }> = {
  saigon: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
  tanBinh: { country: 'VN', city: 'Hồ Chí Minh', district: 'Tân Bình' },
  hanoi: { country: 'VN', city: 'Hà Nội', district: 'Ba Đình' },
  danang: { country: 'VN', city: 'Đà Nẵng', district: 'Hải Châu' },
  bangkok: { country: 'TH', city: 'Bangkok', district: 'Watthana' },
  jakarta: { country: 'ID', city: 'Jakarta', district: 'Jakarta Pusat' },
  kualaLumpur: { country: 'MY', city: 'Kuala Lumpur', district: 'Bangsar' },
};

/**
 * Asks for the price of one task. The operation names the route and the service names the
 * catalogue entry, so a test can pair two that do not belong together and expect a refusal.
 */
async function price(place: string, operation: string, service: string, task: Json, token?: string) {
  // The cast hides that an unknown key gives undefined; a misspelt place then fails at the
  // destructuring below, before any request is sent.
  const taskPlace = PLACES[place] as (typeof PLACES)[string];
  const { country } = taskPlace;
  // The given task is spread last, so a row can replace the default date. At 14:00 the default
  // lies before the evening hours that start at 17:00, and 4 March is not among the fixed
  // holidays, so plain rows carry no surcharge.
  const request = {
    service: { _id: `${country.toLowerCase()}-${service}` },
    task: { date: '2025-03-04T14:00:00+07:00', timezone: 'Asia/Bangkok', taskPlace, ...task },
  };
  return server.ask(`v5/pricing-${PARTS[country]}/${operation}`, request, { country, token });
}

const text = { vi: '', en: '', ko: '', th: '', id: '' };
/**
 * Nested calls build the trees of types and options that the detailed services take. Whatever is
 * in more wins over the name and the text, because it is spread last.
 */
const named = (name: string, more: object = {}) => ({ name, text, ...more });
/**
 * Turns '2025-03-04T17:00' into '2025-03-04T17:00:00+07:00'. It brings the three hours along, so
 * spreading it over another task also resets that task's duration.
 */
const at = (date: string) => ({ duration: 3, date: `${date}:00+07:00` });
const address = (taskPlace: object) => ({ addressDetail: { address: '', taskPlace } });

/**
 * Costs are whole amounts in the currency of the place's country, with surcharges and VAT inside.
 * For the office row, 360000 for the work and 120000 for carpets make 480000, and a tenth of VAT
 * brings 528000. The carpets by band are 1000000 plus 100000 of VAT in the same way. The rows send
 * prices such as 1 or 0 for add-ons, laundry and nails, and the expected costs show that those do
 * not count.
 */
const PRICES: [what: string, place: string, operation: string, service: string, task: Json, cost: number][] = [
  // 3 × 80000
  ['home cleaning', 'saigon', 'home-cleaning', 'cleaning', { duration: 3 }, 240_000],
  ['one visit of its plan', 'saigon', 'home-cleaning', 'cleaning-subscription', { duration: 3 }, 240_000],
  ['a tenth less in the second city', 'hanoi', 'home-cleaning', 'cleaning', { duration: 3 }, 216_000],
  ['฿', 'bangkok', 'home-cleaning', 'cleaning', { duration: 3 }, 810],
  ['Rp', 'jakarta', 'home-cleaning', 'cleaning', { duration: 3 }, 192_000],
  ['RM', 'kualaLumpur', 'home-cleaning', 'cleaning', { duration: 3 }, 96],
  // Cooking is in the hours; tools, pets and the choice of a tasker cost 30000 + 30000 + 20000.
  [
    'home cleaning with extras',
    'saigon',
    'home-cleaning',
    'cleaning',
    {
      duration: 3,
      requirements: [{ type: 1 }, { type: 3 }],
      addons: [{ name: 'PET', cost: 1 }],
      autoChooseTasker: false,
    },
    320_000,
  ],
  ['premium: a quarter more', 'saigon', 'home-cleaning', 'cleaning', { duration: 3, isPremium: true }, 300_000],
  ['no premium there', 'hanoi', 'home-cleaning', 'cleaning', { duration: 3, isPremium: true }, 216_000],
  ['evening: a tenth more', 'saigon', 'home-cleaning', 'cleaning', at('2025-03-04T17:00'), 264_000],
  ['holiday: three tenths more', 'saigon', 'home-cleaning', 'cleaning', at('2025-05-01T09:00'), 312_000],
  // 110000 × 2 taskers × 3 hours
  [
    'deep cleaning',
    'saigon',
    'deep-cleaning',
    'deep-cleaning',
    { duration: 3, detailDeepCleaning: { areaDeepCleaning: 60, numberOfTaskersDeepCleaning: 2 } },
    660_000,
  ],
  // 90000 × 2 × 2 and carpets 60000 × 2, with a tenth of VAT
  [
    'office cleaning',
    'saigon',
    'office-cleaning',
    'office-cleaning',
    { duration: 2, detailOfficeCleaning: { area: 80, numberOfTaskers: 2 }, requirements: [{ type: 7 }] },
    528_000,
  ],
  [
    'office carpets by band',
    'saigon',
    'carpet-cleaning',
    'office-carpet-cleaning',
    { detailCarpet: { area: { name: '50-100', from: 50, to: 100 } } },
    1_100_000,
  ],
  // 22000 × 100, glass 15000 × 10, a sofa 250000 × 2
  [
    'industrial cleaning',
    'saigon',
    'industrial-cleaning',
    'industrial-cleaning',
    {
      detailIndustrialCleaning: {
        homeType: named('HOME', { type: named('oldHouse', { area: named('100') }) }),
        services: [
          named('glassesCleaning', { customArea: '10' }),
          named('sofaCleaning', { sofaType: [named('sofa', { options: [named('twoSeats', { quantity: 2 })] })] }),
        ],
      },
    },
    2_850_000,
  ],
  // Rooms 90000 × 2, to set up 20000 × 2, lobby 100000; detergents for 2 hours
  [
    'housekeeping',
    'saigon',
    'housekeeping-v2',
    'house-keeping',
    {
      detailHousekeeping: named('HOTEL', {
        roomTypes: [named('singleRoom', { quantity: 2 })],
        options: [named('SETUP_ROOM', { quantity: 2 }), named('CLEANING_LOBBY')],
      }),
    },
    340_000,
  ],
  // 250000 × 2, 350000, curtains 20000 × 20
  [
    'upholstery',
    'saigon',
    'sofa',
    'sofa-cleaning',
    {
      detailSofa: {
        sofa: [named('fabricSofa', { typeSofa: [named('twoSeats', { quantity: 2 })] })],
        mattress: [{ type: 'doubleMattress', text, quantity: 1 }],
        curtain: { washing: [{ type: 3, text, quantity: 20 }] },
      },
    },
    1_250_000,
  ],
  // 800 × 2, a seat 300, and two curtains of 300 that cost 1000 at least
  [
    'upholstery in Thailand',
    'bangkok',
    'sofa',
    'sofa-cleaning',
    {
      detailSofaTH: {
        sofa: [named('deepClean', { type: [named('12seats', { quantity: 2 })], additionalSeat: 1 })],
        curtain: [named('window', { serviceOption: 'onSite', type: [named('sheer', { quantity: 2 })] })],
      },
    },
    2_900,
  ],
  // 250000 × 2, one refill of 150000, the fee of apartments
  [
    'air conditioners',
    'saigon',
    'air-conditioner-v2',
    'air-conditioner-service',
    {
      addons: [{ name: 'APARTMENT', cost: 1 }],
      detailAirConditioner: [
        { type: named('WALL'), hp: { from: 2, to: null }, quantity: 2, options: [{ name: 'REFILL_GAS', quantity: 1 }] },
      ],
    },
    680_000,
  ],
  [
    'disinfection by the square metre',
    'saigon',
    'disinfection',
    'disinfection-service',
    { disinfectionDetail: { space: 'HOME', spaceText: text, customArea: '70' } },
    420_000,
  ],
  // 450000 + 50000 + 100000
  [
    'a washing machine',
    'saigon',
    'washing-machine',
    'washing-machine',
    {
      detailWashingMachine: [named('FRONT_LOADING', { type: named('FROM_9KG', { options: [named('REMOVE_TUB')] }) })],
    },
    600_000,
  ],
  [
    'water heaters',
    'saigon',
    'water-heater',
    'water-heater',
    { detailWaterHeater: [named('WITH_TANK', { quantity: 2, options: [named('REPLACE_ROD', { quantity: 1 })] })] },
    550_000,
  ],
  // 25000 × 4 and 90000, three tenths more for the same day
  [
    'laundry, back fast',
    'saigon',
    'laundry',
    'laundry',
    {
      duration: 1,
      date: '2025-03-04T18:00:00+07:00',
      collectionDate: '2025-03-04T02:00:00Z',
      detailLaundry: {
        washing: { type: 'washing', text, dataV2: [{ type: 'washing_1', text, quantity: 4, price: 1 }] },
        dryClean: { type: 'dryClean', text, data: [{ type: 'dryClean_1_1', text, quantity: 1 }] },
      },
    },
    // In the evening: 190000 + 19000 + 57000
    266_000,
  ],
  ['ironing', 'saigon', 'ironing', 'ironing', { duration: 2 }, 160_000],
  ['home cooking', 'saigon', 'home-cooking', 'home-cooking', { duration: 3 }, 270_000],
  [
    'groceries: the way, not the goods',
    'saigon',
    'grocery-assistant',
    'go-market',
    { goMarketDetail: { distance: 2, listBuy: 'Rice', estimatedAmount: 500_000 } },
    70_000,
  ],
  // 1500000, stairs 200000, 2 pieces of furniture, an appliance
  [
    'a move within the building',
    'saigon',
    'home-moving',
    'home-moving',
    {
      detailHomeMoving: {
        isInBuilding: true,
        oldHomeDetail: {
          ...address(PLACES.saigon as object),
          homeType: named('HOME', { type: named('small') }),
          options: [named('stairsTransport')],
        },
        furniture: [
          named('solidFurniture', { quantity: 2 }),
          named('electronic', {
            quantity: 1,
            options: [named('airConditioner', { options: [named('airConditioner', { quantity: 1 })] })],
          }),
        ],
      },
    },
    1_910_000,
  ],
  [
    'child care for two',
    'saigon',
    'child-care',
    'child-care',
    {
      duration: 4,
      detailChildCare: { numberOfChildren: 2, detailChildren: [{ weight: 1, age: { type: 1, text } }] },
    },
    442_000,
  ],
  [
    'child care of older ones in a dearer district',
    'tanBinh',
    'child-care',
    'child-care',
    {
      duration: 3,
      detailChildCare: { numberOfChildren: 1, detailChildren: [{ weight: 1, age: { type: 2, text } }] },
    },
    267_300,
  ],
  ['elderly care', 'saigon', 'elderly-care', 'elderly-care', { duration: 4 }, 360_000],
  ['elderly care by row', 'bangkok', 'elderly-care', 'elderly-care', { duration: 8 }, 2_400],
  ['patient care', 'saigon', 'patient-care', 'patient-care', { duration: 4 }, 400_000],
  [
    'massage for two',
    'bangkok',
    'massage',
    'massage',
    {
      detailMassage: {
        type: 'SIMULTANEOUSLY',
        packages: [
          { name: 'thai', title: text, thumbnail: '', option: named('60') },
          { name: 'oil', title: text, thumbnail: '', option: named('90') },
        ],
      },
    },
    3_160,
  ],
  // In gel 250000, French 50000
  [
    'nails',
    'saigon',
    'nail',
    'nail',
    {
      detailNail: {
        packages: [
          {
            mainServices: [
              {
                name: 'manicure',
                title: text,
                nailType: { name: 'gel', title: text, price: 0, nailStyle: { name: 'french', title: text, price: 0 } },
              },
            ],
          },
        ],
      },
    },
    300_000,
  ],
];

for (const [what, place, operation, service, task, cost] of PRICES) {
  test(`price: ${what}`, async () => {
    const { body } = await price(place, operation, service, task);
    // No row sends a promotion code, so all three amounts have to agree. The body is the failure
    // message, which shows what the server answered when it refused instead of giving a price.
    assert.deepEqual([body.cost, body.finalCost, body.baseCost], [cost, cost, cost], JSON.stringify(body));
    // Rows such as upholstery and moving send no duration, so the answer has to bring one of its
    // own.
    assert.ok(body.duration > 0);
  });
}

test('what is incomplete or not offered has no price', async () => {
  // In order: no hours, a service that does not belong to the operation, a city where the service
  // is not offered, and two services that are not offered in the country at all.
  const refusals = [
    await price('saigon', 'home-cleaning', 'cleaning', { duration: 0 }),
    await price('saigon', 'home-cleaning', 'deep-cleaning', { duration: 3 }),
    await price('danang', 'washing-machine', 'washing-machine', { detailWashingMachine: [] }),
    await price('saigon', 'massage', 'massage', {}),
    await price('kualaLumpur', 'ironing', 'ironing', { duration: 2 }),
  ];
  // The last two answer 404 without an error code, while the others answer 400 with a code that
  // tells them apart.
  assert.deepEqual(
    refusals.map(({ status, body }) => [status, body.error?.code]),
    [
      [400, 'BAD_REQUEST'],
      [400, 'SERVICE_NOT_FOUND'],
      [400, 'SERVICE_NOT_SUPPORT_IN_AREA'],
      [404, undefined],
      [404, undefined],
    ],
  );
});

// The visits lie on both sides of the holiday rule: 29 April is an ordinary day, and 1 May costs
// three tenths more. Their sum is 552000, and a twentieth of it, 27600, comes off for the two
// months.
test('a plan costs what its visits do, less for more months', async () => {
  const taskPlace = PLACES.saigon;
  // The schedule and the month stand beside the task and not in it, so price() with its single
  // default date cannot send this request.
  const { body } = await server.ask('v5/pricing-vn/subscription', {
    schedule: ['2025-04-29T09:00:00+07:00', '2025-05-01T09:00:00+07:00'],
    timezone: 'Asia/Ho_Chi_Minh',
    isoCode: 'VN',
    month: 2,
    service: { _id: 'vn-cleaning-subscription' },
    task: { taskPlace, duration: 3, homeType: 'HOME', autoChooseTasker: true },
  });
  // 240000 and, on a holiday, 312000; a twentieth less for two months
  assert.deepEqual([body.session, body.cost, body.finalCost], [2, 552_000, 524_400]);
  // The reasons belong to the visits in the order of the schedule. The ordinary day has no such
  // key at all, which reads as undefined here, and the holiday reports 72000, three tenths of
  // 240000.
  assert.deepEqual(
    body.pricing.map(({ costDetail }: Json) => costDetail.increaseReasons),
    [undefined, [{ key: 'SPECIAL_TIME', value: 72_000 }]],
  );
});

test('a code lowers the price, or says why it does not', async () => {
  // The extra fields come after the code and the three hours, so a case can shorten the task or
  // move it to another time.
  const withCode = async (code: string, more: Json = {}, place = 'saigon') =>
    (await price(place, 'home-cleaning', 'cleaning', { duration: 3, promotion: { code }, ...more })).body;
  // Cuts off the common prefix to keep the expectations short. An accepted code has no reason and
  // gives undefined, so a case that expects a refusal fails when the code works.
  const condition = async (...asked: Parameters<typeof withCode>) =>
    (await withCode(...asked)).reason?.promotionCodeErrorCondition.replace('PROMOTION_CODE_', '');

  // The code is found although it is typed in lower case. It takes a tenth, 24000, off the final
  // cost and leaves the cost itself at 240000.
  assert.deepEqual([(await withCode('hello10')).cost, (await withCode('hello10')).finalCost], [240_000, 216_000]);
  assert.equal((await withCode('CLEAN30')).finalCost, 210_000);
  // The percentage works on the price of the city: 216000 in Hanoi, less a fifth, is 172800.
  assert.equal((await withCode('CITY20', {}, 'hanoi')).finalCost, 172_800);
  assert.equal(await condition('NONSENSE'), 'INVALID');
  // Two hours cost 160000, too little for a code that the 240000 above satisfied.
  assert.equal(await condition('CLEAN30', { duration: 2 }), 'ERROR_MIN_ORDER_VALUE_NOT_REACHED');
  // The default task starts at 14:00, a time of day that this code does not accept.
  assert.equal(await condition('MORNING15'), 'ERROR_CONDITION_TASKTIME_SAME_DATE');
  // 20 March is 17 days after the world's now, too far ahead for this code.
  assert.equal(await condition('SOON20', at('2025-03-20T09:00')), 'ERROR_CONDITION_TASKTIME');
  assert.equal(await condition('CITY20'), 'ERROR_CONDITION_CITY');
  // The city is the same as in the default case, so only the district can be the cause.
  assert.equal(await condition('NEARBY20', {}, 'tanBinh'), 'ERROR_CONDITION_DISTRICT');
  // A refused code does not stop the pricing: the answer gives its reason and the full price.
  assert.equal((await withCode('CITY20')).finalCost, 240_000);
});

test('a code can be checked before the booking', async () => {
  const { user, token } = await server.signIn('VN', '0900000001');
  const check = async (code: string, more: Json = {}) => {
    // There is no task here, only the customer, the service and the country. More can add a cost,
    // and without one the minimum order value does not stand in the way.
    const question = { promotion: { code }, askerId: user._id, serviceId: 'vn-cleaning', isoCode: 'VN', ...more };
    return (await server.ask('v5/promotion-vn/post-task', question, { token })).body;
  };
  // The answer gives the code in its stored spelling, whatever the case in which it was typed.
  assert.deepEqual(await check('clean30'), { promotion: { code: 'CLEAN30' } });
  // The same 160000 that two hours cost above, now sent as an amount.
  const { error, details } = await check('CLEAN30', { costDetail: { cost: 160_000 } });
  // This route leaves out the ERROR_ that the pricing route puts into its name for the same
  // condition.
  assert.equal(error.message, 'PROMOTION_CODE_MIN_ORDER_VALUE_NOT_REACHED');
  assert.ok(details[0].errorText.en);
});

test('every time to choose from has its own price', async () => {
  // One time before the evening hours and one within them: 240000, and 240000 plus a tenth.
  const dateOptions = [{ date: '2025-03-05T09:00:00+07:00' }, { date: '2025-03-05T18:00:00+07:00' }];
  const { body } = await price('saigon', 'task-date-options', 'cleaning', { duration: 3, dateOptions });
  // The options keep their order and their date strings as sent, so a caller can match each price
  // to its time.
  assert.deepEqual(
    body.dateOptions.map((option: Json) => [option.date, option.costDetail.finalCost]),
    [
      [dateOptions[0]?.date, 240_000],
      [dateOptions[1]?.date, 264_000],
    ],
  );
});
