/** Every service, in every country that offers it: priced, booked, listed as ordered, noticed as a clash, and moved. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type IsoCode, isoCodeSchema } from '../src/lib/records/common.ts';
import type { Service } from '../src/lib/records/services.ts';
import { taskSchema } from '../src/lib/records/task.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * One server and one world serve all the tests below, so bookings pile up in it; book() keeps them
 * apart by signing in a new customer each time.
 */
const server = await startServer();
// The orders have fixed dates, so the world needs a fixed time too. book() orders for 03:00 UTC on
// 5 March, 49 hours after this moment, whatever the real date is.
await server.control('world', { now: '2025-03-03T02:00:00Z', live: false });

/**
 * Path segments do not follow the country codes: Indonesia is "indo", as in `api-asker-indo`, and
 * for Vietnam the booking path has no suffix at all.
 */
const PARTS = { VN: 'vn', TH: 'th', ID: 'indo', MY: 'my' };
const BOOKING = { VN: 'booking', TH: 'booking-th', ID: 'booking-indo', MY: 'booking-my' };

/**
 * Reduces a record to what an order repeats of it. Fields in `more` are spread last, so they win
 * over the name and text.
 */
const chosen = ({ name, text }: Json, more: Json = {}) => ({ name, text, ...more });
const titled = ({ name, title }: Json, more: Json = {}) => ({ name, title, ...more });
/**
 * Unlike the two helpers above it keeps every field of the item, and replaces a quantity that is
 * already there.
 */
const counted = (item: Json, quantity = 1) => ({ ...item, quantity });

/**
 * Makes two packages, from the first and the last main service of the first city; with a single
 * service both are the same. `choose` runs on the first option and again on the service itself,
 * whose result is spread last and may replace fields. So any `choose` passed in has to cope with
 * both kinds of record.
 */
const beauty = (offer: Json, choose: (service: Json) => Json) => {
  const services = offer.city[0].mainServices;
  return {
    type: 'SEQUENCE',
    packages: [services[0], services.at(-1)].map((service: Json) => ({
      mainServices: [titled(service, { options: service.options.slice(0, 1).map(choose), ...choose(service) })],
    })),
  };
};

/**
 * Takes the first type with the last of its styles. The type and the style each keep their own
 * price.
 */
const nailType = ({ nailType: { listType } }: Json) => {
  const [type] = listType;
  const { name, title, price } = type.nailStyle.at(-1);
  return { ...titled(type), price: type.price, nailStyle: { name, title, price } };
};

/**
 * Describes one end of a move. Both ends use the same place and the first home type, with the
 * first of its sub-types, so they differ only by date and by what the caller adds.
 */
const movingHome = (service: Json, place: Json, when: string) => {
  const [kind] = service.detailService.homeMoving.city[0].homeType;
  return {
    addressDetail: { address: `9 ${place.district}`, contactName: 'An', phone: '0900000001', taskPlace: place },
    homeType: chosen(kind, { type: kind.type[0] }),
    isCleaningRequired: true,
    date: when,
    taskNote: 'Mind the windows',
  };
};

interface Row {
  /** Ends of the paths; one when both are the same. */
  price: string;
  /**
   * Needed where the two paths differ: air conditioners are priced at `air-conditioner-v2` but
   * booked at `air-conditioner`.
   */
  book?: string;
  /** What the customer chose from the service's own record, for `duration` hours where the service asks. */
  task: (service: Json, where: { place: Json; later: (hours: number) => string }) => Json;
}

/**
 * A duration inside `task` would win, since it is spread last.
 */
const hours = (duration: number, task: Json = {}) => ({ duration, ...task });

/**
 * Each row is a full booking of its own, so a service with two rows is ordered twice per country.
 * The map is partial for the compiler, but a service that is offered and has no row fails its
 * test.
 */
const ROWS: Partial<Record<Service['name'], Row[]>> = {
  CLEANING: [
    {
      price: 'home-cleaning',
      // Sends the first requirement by its type alone; a service with an empty list sends an empty
      // list.
      task: ({ requirements }) =>
        hours(3, { requirements: requirements.slice(0, 1).map(({ type }: Json) => ({ type })) }),
    },
  ],
  DEEP_CLEANING: [
    {
      price: 'deep-cleaning',
      task({ detailAreaV3 }) {
        // Area, number of taskers and hours come from the same entry, because they belong
        // together; mixing entries would order a combination that the record does not list.
        const [{ area, numberOfTaskers, duration }] = detailAreaV3[0].value;
        return hours(duration, {
          detailDeepCleaning: { areaDeepCleaning: area, numberOfTaskersDeepCleaning: numberOfTaskers },
        });
      },
    },
  ],
  OFFICE_CLEANING: [
    {
      price: 'office-cleaning',
      task({ detailService }) {
        const [{ area, numberOfTaskers, duration }] = detailService.officeCleaning.areas[0].options;
        return hours(duration, { detailOfficeCleaning: { area, numberOfTaskers } });
      },
    },
  ],
  OFFICE_CARPET_CLEANING: [
    { price: 'carpet-cleaning', task: () => ({ detailCarpet: { customArea: 80 } }) },
    {
      price: 'carpet-cleaning',
      // The row above orders an area typed in by the customer, this one an area from the list. Its
      // price is dropped, so the order does not carry one.
      task({ detailService }) {
        const { price: _, ...area } = detailService.carpetCleaning.city[0].area[0];
        return { detailCarpet: { area } };
      },
    },
  ],
  INDUSTRIAL_CLEANING: [
    {
      price: 'industrial-cleaning',
      task({ detailService }) {
        const { homeType, services } = detailService.industrialCleaning.city[0];
        const [kind] = homeType[0].type;
        // The services of this record differ in shape; only the one with a sofaType can be ordered
        // in the way below, so it is searched for and not taken by position.
        const sofas = services.find(({ sofaType }: Json) => sofaType);
        return {
          detailIndustrialCleaning: {
            homeType: chosen(homeType[0], { type: chosen(kind, { area: kind.area[0] }) }),
            services: [
              chosen(sofas, {
                sofaType: sofas.sofaType.map((one: Json) =>
                  chosen(one, { options: [counted(chosen(one.options[0]))] }),
                ),
              }),
            ],
          },
        };
      },
    },
  ],
  HOUSE_KEEPING: [
    {
      price: 'housekeeping-v2',
      // Orders one of each room type and one of each option, so that every entry of the first home
      // type is exercised at once.
      task({ detailService }) {
        const [home] = detailService.housekeeping.city[0].homeTypes;
        return {
          detailHousekeeping: chosen(home, {
            roomTypes: home.roomTypes.map((room: Json) => counted(room)),
            options: home.options.map((option: Json) => chosen(option, { quantity: 1 })),
          }),
        };
      },
    },
  ],
  SofaCleaning: [
    {
      price: 'sofa',
      task({ detailSofa, detailSofaTH }) {
        // The shape of the record decides, not the country: where detailSofaTH exists, the order
        // has to use that layout and the same field name.
        if (detailSofaTH) {
          const { sofa, bed, carpet, curtain } = detailSofaTH.city[0];
          // `more` is added to each piece of furniture, next to its types: an extra seat for
          // sofas, a way of cleaning for curtains.
          const all = (list: Json[], more: Json = {}) =>
            list.map((one) => chosen(one, { type: one.type.map((type: Json) => counted(type)), ...more }));
          return {
            detailSofaTH: {
              sofa: all(sofa, { additionalSeat: 1 }),
              bed: bed.map((one: Json) => counted(one)),
              carpet: all(carpet),
              curtain: all(curtain, { serviceOption: 'takeAway' }),
            },
          };
        }
        // In this layout a sofa holds three lists of its own, and curtains are split by the way
        // they are cleaned, so the Thai helper does not fit.
        const { sofa, mattress, carpet, curtain } = detailSofa.city[0];
        const all = (list: Json[]) => list.map((one) => counted(one));
        return {
          detailSofa: {
            sofa: sofa.map((one: Json) =>
              chosen(one, { typeSofa: all(one.typeSofa), stool: all(one.stool), others: all(one.others) }),
            ),
            mattress: all(mattress),
            carpet: all(carpet),
            curtain: { dryclean: all(curtain.dryclean), washing: [counted(curtain.washing.at(-1), 16)] },
          },
        };
      },
    },
  ],
  DISINFECTION_SERVICE: [
    {
      price: 'disinfection',
      task({ disinfectionDetail, text }) {
        // The last area in the list, without its price, as with carpets.
        const { price: _, ...area } = disinfectionDetail.city[0].area.at(-1);
        return { disinfectionDetail: { space: 'OFFICE', spaceText: text, area } };
      },
    },
  ],
  AIR_CONDITIONER_SERVICE: [
    {
      price: 'air-conditioner-v2',
      book: 'air-conditioner',
      // One entry for each horsepower range of each type, so two types with two ranges each make
      // four entries. A range that is open at one end has a missing or zero bound there, which is
      // sent as null.
      task: ({ detail }) => ({
        detailAirConditioner: detail.city[0].type.flatMap((type: Json) =>
          type.services[0].prices.map(({ HPFrom, HPTo }: Json) => ({
            type: chosen(type),
            hp: { from: HPFrom || null, to: HPTo || null },
            quantity: 2,
            options: [{ name: 'REFILL_GAS', quantity: 1 }],
          })),
        ),
      }),
    },
  ],
  WASHING_MACHINE: [
    {
      price: 'washing-machine',
      task: ({ detailService }) => ({
        detailWashingMachine: detailService.washingMachine.city[0].type.map((machine: Json) => {
          // Only the last weight class of each machine is ordered, with all its options.
          const weight = machine.type.at(-1);
          return chosen(machine, { type: chosen(weight, { options: weight.options.map((one: Json) => chosen(one)) }) });
        }),
      }),
    },
  ],
  WATER_HEATER: [
    {
      price: 'water-heater',
      // The add-ons go back exactly as the record lists them, while heaters and their options are
      // reduced and counted.
      task: ({ detailService, addons }) => ({
        addons,
        detailWaterHeater: detailService.waterHeater.city[0].type.map((heater: Json) =>
          chosen(heater, { quantity: 2, options: heater.options.map((one: Json) => counted(chosen(one))) }),
        ),
      }),
    },
  ],
  LAUNDRY: [
    {
      price: 'laundry',
      task({ detailLaundry }, { later }) {
        // The three blocks are told apart by position alone, so this relies on their order in the
        // record.
        const [washing, dryClean, others] = detailLaundry.city[0].detail;
        // Three of each item in a block. Dry cleaning is not passed through here, because its
        // items lie one level deeper, in groups.
        const items = (block: Json) => block.dataV2.map((item: Json) => counted(item, 3));
        return {
          date: later(24),
          collectionDate: later(0),
          duration: 1,
          detailLaundry: {
            washing: { type: washing.type, text: washing.text, dataV2: items(washing) },
            dryClean: { type: dryClean.type, text: dryClean.text, data: [counted(dryClean.data[0].data[0])] },
            others: { type: others.type, text: others.text, dataV2: items(others), data: { text: 'Cold water only' } },
          },
        };
      },
    },
  ],
  IRONING: [{ price: 'ironing', task: () => hours(3) }],
  HOME_COOKING: [
    {
      price: 'home-cooking',
      // The meal is set for the end of the work: with a duration of 2 hours, eatingTime is 05:00
      // UTC and the job's date stays at 03:00. book() later checks this field, not the date, after
      // moving the task.
      task({ detailCooking }, { later }) {
        const [{ eater, dish, duration }] = detailCooking.eaterAndDishToDuration;
        return hours(duration, {
          cookingDetail: {
            numberEater: eater,
            numberDish: dish,
            eatingTime: later(duration),
            taste: detailCooking.taste[0],
            haveFruit: false,
            isGoMarket: false,
            dishDetail: [{ name: 'Soup' }],
          },
        });
      },
    },
  ],
  GO_MARKET: [
    {
      price: 'grocery-assistant',
      task: ({ estimatedAmountConfig }) =>
        hours(1, {
          goMarketDetail: {
            distance: 0,
            listBuy: 'Rice\nEggs',
            estimatedAmount: estimatedAmountConfig.estimatedAmount[0],
          },
        }),
    },
  ],
  HOME_MOVING: [
    {
      price: 'home-moving',
      // The old home is due 4 hours after the job's base time and the new one 26 hours after it,
      // so the move spans two days. Furniture without option groups gets no `options` field; with
      // them, the first option of every group is taken once.
      task(service, { place, later }) {
        const { furniture, options } = service.detailService.homeMoving.city[0];
        return {
          detailHomeMoving: {
            oldHomeDetail: { ...movingHome(service, place, later(4)), options: [chosen(options[0])] },
            newHomeDetail: movingHome(service, place, later(26)),
            furniture: furniture.type.map(({ options: groups, ...type }: Json) => ({
              ...type,
              quantity: 3,
              images: [],
              ...(groups && {
                options: groups.map((group: Json) => ({ ...group, options: [counted(group.options[0])] })),
              }),
            })),
            isInBuilding: false,
          },
        };
      },
    },
  ],
  CHILD_CARE: [
    {
      price: 'child-care',
      // The hours come from the record's own price list, so the duration is one that it has a
      // price for. The two children differ in weight and age type.
      task: ({ city, text }) =>
        hours(city[0].younger6YearsBaseCost[0].duration, {
          detailChildCare: {
            numberOfChildren: 2,
            detailChildren: [1, 2].map((weight) => ({ weight, age: { type: weight, text } })),
          },
        }),
    },
  ],
  ELDERLY_CARE: [{ price: 'elderly-care', task: () => hours(4) }],
  PATIENT_CARE: [{ price: 'patient-care', task: () => hours(4) }],
  MASSAGE: [
    {
      price: 'massage',
      // Up to two packages are booked to run side by side, each with its first option; a city with
      // one package still gives a valid list.
      task: ({ detailService }) => ({
        detailMassage: {
          type: 'SIMULTANEOUSLY',
          packages: detailService.massage.city[0].packages
            .slice(0, 2)
            .map((one: Json) =>
              titled(one, { thumbnail: one.thumbnail, option: chosen(one.options[0]), taskerGender: 'FEMALE' }),
            ),
        },
      }),
    },
  ],
  MAKEUP: [
    {
      price: 'makeup',
      task: ({ detailService }) => ({
        detailMakeup: beauty(detailService.makeup, (service) => {
          // Options and services both pass through here. One with styles is ordered by its first
          // style, with all options of that style; one without falls back to name and title.
          const [style] = service.categories?.listStyle ?? [];
          return style
            ? { style: { ...style, options: style.options.map((one: Json) => titled(one)) } }
            : titled(service);
        }),
      }),
    },
  ],
  HAIR_STYLING: [
    {
      price: 'hair-styling',
      // The colour is added only where the record lets the customer choose one, so no undefined
      // field is sent.
      task: ({ detailService }) => ({
        detailHairStyling: beauty(detailService.hairStyling, (service) => ({
          ...titled(service),
          ...(service.chooseColor && { color: service.chooseColor.colorList[0] }),
        })),
      }),
    },
  ],
  NAIL: [
    {
      price: 'nail',
      // Both the service and its first option need a nailType here, since beauty() calls this
      // function for each of them.
      task: ({ detailService }) => ({
        detailNail: beauty(detailService.nail, (service) => titled(service, { nailType: nailType(service) })),
      }),
    },
  ],
};

/** Services that lead to others, and plans, are not booked themselves. */
const isBooked = ({ name, isSubscription }: Service) => !isSubscription && name !== 'BEAUTY_CARE';

/**
 * Lists what can be booked in a country. The settings name the services behind BEAUTY_CARE only by
 * id, so a second request fetches their records. The filter runs on the joined list and then drops
 * BEAUTY_CARE itself, along with the plans.
 */
async function offered(country: IsoCode): Promise<Service[]> {
  const ask = async (operation: string, body?: Json) =>
    (await server.ask(`v5/api-asker-${PARTS[country]}/${operation}`, body, { country })).body;
  const { services } = await ask('get-all-settings-without-login');
  const beautyCare = services.find(({ name }: Service) => name === 'BEAUTY_CARE');
  const ids = beautyCare.services.map(({ _id }: Json) => _id);
  return [...services, ...(await ask('get-services-v2', { serviceIds: ids }))].filter(isBooked);
}

for (const country of isoCodeSchema.options) {
  test(`every service of ${country} can be booked`, async (suite) => {
    const services = await offered(country);
    for (const service of services) {
      // Awaiting each subtest books the services one after another. A failed subtest does not
      // throw here, so the remaining services still run.
      await suite.test(service.name, async () => {
        const rows = ROWS[service.name];
        assert.ok(rows, 'nobody knows how it is ordered');
        for (const row of rows) await book(country, service, row);
      });
    }
  });
}

let customers = 0;

async function book(country: IsoCode, service: Service, { price: priced, book: booked = priced, task }: Row) {
  // A fresh customer for every booking, numbered by the counter: the first gets 09 followed by
  // 00000001. Without this, the check for clashes would find tasks of earlier bookings.
  const { user, token } = await server.signIn(country, `09${String((customers += 1)).padStart(8, '0')}`);
  // Stops at the first answer that is not 200 and puts the path and the body into the message, as
  // a bare status would not say which step failed.
  const ask = async (path: string, body?: Json) => {
    const { status, body: answer } = await server.ask(`v5/${path}`, body, { country, token });
    assert.equal(status, 200, `${path}: ${JSON.stringify(answer)}`);
    return answer;
  };
  const asker = `api-asker-${PARTS[country]}`;
  const [city] = await ask(`${asker}/get-support-city`);
  const place = { country, city: city.name, district: city.district[0].name };
  // Counts hours from 03:00 UTC on 5 March 2025, so later(27) is 06:00 UTC on 6 March.
  const later = (more: number) => new Date(Date.parse('2025-03-05T03:00:00Z') + more * 3_600_000).toISOString();
  // The row's task is spread last and may replace these defaults. Laundry does so with `date`, and
  // the checks below therefore read job.date instead of later(0).
  const job = {
    date: later(0),
    timezone: city.timezone,
    taskPlace: place,
    homeType: 'HOME',
    ...task(service, { place, later }),
  };

  const price = await ask(`pricing-${PARTS[country]}/${priced}`, { service: { _id: service._id }, task: job });
  assert.ok(price.finalCost > 0 && price.duration > 0, JSON.stringify(price));
  // Asked before booking and again afterwards with the same date: the answer has to turn from
  // false to true, which shows that this booking causes the clash.
  assert.equal(await ask(`${asker}/check-task-sametime`, { serviceId: service._id, date: job.date }), false);
  const { bookingId } = await ask(`${BOOKING[country]}/${booked}`, {
    ...job,
    askerId: user._id,
    serviceId: service._id,
    isoCode: country,
    address: `9 ${place.district}`,
    phone: user.phone,
    countryCode: user.countryCode,
    lat: 0,
    lng: 0,
    description: '9',
    houseNumber: '9',
    autoChooseTasker: true,
    payment: { method: 'CASH' },
  });

  const stored = await ask(`${asker}/get-task-detail`, { taskId: bookingId });
  // strict() rejects unknown fields at the top level. Zod by default drops them silently from
  // nested objects, and there the comparison with the untouched answer brings them to light.
  assert.deepEqual(taskSchema.strict().parse(stored), stored, 'the task has fields that nobody reads');
  // The time zone is taken out before comparing. The stored task may hold more than was ordered,
  // but everything else that was ordered must be in it unchanged.
  const { timezone: _, ...ordered } = job;
  assert.partialDeepStrictEqual(stored, ordered);
  // A home move may be stored as a main task with subtasks, each with its own cost. Together they
  // have to match the quoted price: 500 for the main task with 100 and 200 for subtasks needs a
  // quote of 800. Other services have no related tasks and add nothing.
  const { oldHomeMovingSubTasks = [], newHomeMovingSubTasks = [] } = stored.relatedTasks ?? {};
  const costs = [stored, ...oldHomeMovingSubTasks, ...newHomeMovingSubTasks].map((one) => one.costDetail.finalCost);
  assert.deepEqual(
    [stored.status, stored.service.name, stored.duration, costs.reduce((sum, cost) => sum + cost, 0)],
    ['POSTED', service.name, price.duration, price.finalCost],
  );
  const upcoming = await ask(`${asker}/get-upcoming-tasks`);
  assert.ok(upcoming.some(({ _id }: Json) => _id === bookingId));
  assert.equal(await ask(`${asker}/check-task-sametime`, { serviceId: service._id, date: job.date }), true);

  const change = { taskId: bookingId, timezone: city.timezone, newDate: later(27) };
  // The update paths carry no version: `housekeeping-v2` becomes `update-housekeeping`.
  await ask(`update-task-${PARTS[country]}/update-${booked.replace('-v2', '')}`, change);
  const moved = await ask(`${asker}/get-task-detail`, { taskId: bookingId });
  // For cooking, the new date applies to the meal, so eatingTime is checked where there is one.
  // Parsing both sides compares moments and not the way they are written.
  assert.equal(Date.parse(moved.cookingDetail?.eatingTime ?? moved.date), Date.parse(change.newDate));
  assert.equal(moved.costDetail.finalCost, stored.costDetail.finalCost);
}
