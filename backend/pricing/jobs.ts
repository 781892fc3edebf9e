/*
 * Works out what the work of one task costs and how many hours it takes. JOBS leads from the name
 * of a service to a function that turns a Job into a Work; nothing is stored on the way. Itemised
 * services read their details from the task, look up what the city offers and refuse what is
 * missing or unknown. Prices in ₫ from the shared tables go through job.money, while prices on the
 * service record already stand in the country's money and are taken as listed.
 */
import type { BeautyMainService, CityMainService, CityOption } from '../../src/lib/records/beauty.ts';
import type { PriceResult, PriceTask } from '../../src/lib/records/booking.ts';
import type { IsoCode, ServiceName } from '../../src/lib/records/common.ts';
import type { DetailItem } from '../../src/lib/records/details.ts';
import type { DurationCost, LaundryBlock, Service } from '../../src/lib/records/services.ts';
import { refuse } from '../failures.ts';
import { hourlyPrices, roomPrices, unitPrices, upholsteryPrices, upholsteryPricesTH } from '../world/prices.ts';
import { t } from '../world/texts.ts';

/** What is to be priced, and what its prices are made with. */
export interface Job {
  service: Service;
  task: PriceTask;
  country: IsoCode;
  city: string;
  district: string;
  /** From ₫, at this city's level. */
  money: (dong: number) => number;
  /** As a factor to prices that stand in the country's money. */
  level: number;
  /** Kilometres between the homes of a move. */
  movingDistance: () => number;
}

/** The work alone: extras, times and discounts are the same for every service. */
export interface Work {
  cost: number;
  /** Hours. */
  duration: number;
  /** Of one visit, where extras are paid for each. */
  taskers?: number;
  /**
   * Kept out of cost, so that it can be shown under its own key.
   */
  increase?: { key: string; value: number };
  depositMoney?: number;
  fees?: NonNullable<PriceResult['excludeTaskerFee']>;
}

/**
 * Zero, empty text and NaN count as missing too. Several callers rely on that to refuse an order
 * with nothing in it, as with zero rooms.
 */
const need = <Value>(value: Value | null | undefined, what: string): Value =>
  value || refuse('BAD_REQUEST', { message: `${what} is missing` });

/**
 * A list that is absent adds up to 0, so optional parts of an order need no check of their own.
 */
const sum = <Entry>(list: readonly Entry[] | undefined, value: (entry: Entry) => number) =>
  (list ?? []).reduce((total, entry) => total + value(entry), 0);

/**
 * Some callers ignore the result and call this just to refuse a city that is not served, while
 * their prices come from the shared tables.
 */
const inCity = <Entry extends { name: string }>(list: readonly Entry[] | undefined, { city }: Job): Entry =>
  list?.find(({ name }) => name === city) ?? refuse('SERVICE_NOT_SUPPORT_IN_AREA');

/**
 * Compares the name where an entry has one, otherwise its type. Refusing here keeps a customer's
 * own wording from being priced at nothing.
 */
const pick = <Entry extends object>(list: readonly Entry[] | undefined, key: unknown): Entry =>
  list?.find((entry) => ('name' in entry ? entry.name : 'type' in entry && entry.type) === key) ??
  refuse('BAD_REQUEST', { message: `"${String(key)}" is not offered` });

const hours = ({ task }: Job) => need(task.duration, 'duration');
/**
 * Reads a comma as the decimal sign: "50,5" is 50.5. Nothing given becomes 0 and other words
 * become NaN, both of which need() then refuses.
 */
const squareMetres = (area: number | string | undefined) => Number(String(area ?? 0).replace(',', '.'));

const byTheHour = (name: keyof typeof hourlyPrices) => (job: Job) => ({
  cost: job.money(hourlyPrices[name]) * hours(job),
  duration: hours(job),
});

/**
 * Each tasker is paid for the full time, and the visit does not get shorter: two taskers for three
 * hours cost six hours and take three.
 */
function byTeam(name: keyof typeof hourlyPrices, taskersOf: (task: PriceTask) => number | undefined) {
  return (job: Job): Work => {
    const taskers = need(taskersOf(job.task), 'numberOfTaskers');
    return { cost: job.money(hourlyPrices[name]) * taskers * hours(job), duration: hours(job), taskers };
  };
}

interface Areas {
  area?: { name: string };
  customArea?: number | string;
}

/** None where a served city lists none. */
const sizesIn = <Size>(
  list: readonly { name: string; area: readonly Size[] }[] | undefined,
  { city }: Job,
): readonly Size[] => list?.find(({ name }) => name === city)?.area ?? [];

/** By a listed band, or by the square metre. */
function byArea(
  job: Job,
  { area, customArea }: Areas,
  bands: readonly { name: string; to: number; price: number }[],
  squareMetre: number,
) {
  // A listed band wins over a custom area. Its price is used as it stands, and its upper end
  // serves as the size from which the hours are worked out.
  if (area) {
    const band = pick(bands, area.name);
    return { cost: band.price, size: band.to };
  }
  // Here the price is in ₫ and has to be converted, unlike that of a band.
  const size = need(squareMetres(customArea), 'area');
  return { cost: job.money(squareMetre) * size, size };
}

/** The row of that length; a length between two rows costs what its share of the row before does. */
function byLength(rows: readonly DurationCost[] | undefined, duration: number): number {
  // Sorted as a copy, since the rows belong to the shared service record.
  const sorted = need(rows, 'cost of a visit').toSorted((a, b) => a.duration - b.duration);
  // With rows of 2 hours for 200000 and 4 hours for 360000, 3 hours cost 100000 × 3 = 300000, and
  // 5 hours 90000 × 5 = 450000. A length below the first row uses the rate of that row, so 1 hour
  // costs 100000.
  const row = sorted.findLast((one) => one.duration <= duration) ?? sorted[0];
  return row ? (row.cost / row.duration) * duration : 0;
}

// Pieces

const pieces = (job: Job, list: readonly DetailItem[] | undefined, prefix = '') =>
  sum(list, ({ name, type, quantity = 1 }) => {
    // The prefix keeps two prices apart for one name, as curtains that are washed cost something
    // else than those dry-cleaned. A name that is not in the table is refused.
    const price = upholsteryPrices[prefix + (name ?? type)];
    return job.money(need(price, 'A known piece')) * quantity;
  });

const count = (...lists: (readonly DetailItem[] | undefined)[]) => sum(lists.flat(), (item) => item?.quantity ?? 1);

function upholstery(job: Job): Work {
  const { sofa, mattress, carpet, curtain } = need(job.task.detailSofa, 'detailSofa');
  inCity(job.service.detailSofa?.city, job);
  // Each sofa brings three lists of parts, which are priced alike, so they are laid out as one.
  const sofas = (sofa ?? []).flatMap(({ typeSofa = [], stool = [], others = [] }) => [typeSofa, stool, others].flat());
  const items = count(sofas, mattress, carpet, curtain?.dryclean) + Number(Boolean(curtain?.washing?.length));
  return {
    cost:
      pieces(job, sofas) +
      pieces(job, mattress) +
      pieces(job, carpet) +
      pieces(job, curtain?.dryclean) +
      pieces(job, curtain?.washing, 'washing'),
    duration: job.task.duration || Math.max(1, Math.ceil(need(items, 'A piece') / 2)),
  };
}

function upholsteryTH(job: Job): Work {
  const { sofa, bed, carpet, curtain } = need(job.task.detailSofaTH, 'detailSofaTH');
  const offer = inCity(job.service.detailSofaTH?.city, job);
  // These prices are in the country's money already, so the city's level is applied as a factor
  // instead of job.money.
  const price = (name: string) => need(upholsteryPricesTH[name], `Price of ${name}`) * job.level;
  // Lines with quantity 0 are skipped before their price is looked up, so an untouched line cannot
  // cause a refusal.
  const priced = (list: readonly { name: string; quantity: number }[]) =>
    sum(list, ({ name, quantity }) => (quantity > 0 ? price(name) * quantity : 0));
  // Curtains have a least price: pieces worth 300 with a base price of 500 cost 500. Where nothing
  // was chosen the sum is 0 and the base price is not asked. Without a service option the onSite
  // price applies.
  const curtains = sum(curtain, ({ name, serviceOption, type }) => {
    const kind = pick(offer.curtain, name);
    const cost = sum(
      type,
      (one) => pick(pick(kind.type, one.name).prices, serviceOption ?? 'onSite').price * one.quantity,
    );
    return cost > 0 ? Math.max(cost, kind.basePrice ?? 0) : 0;
  });
  // A carpet measured by hand costs its area times the number of such carpets: 6 square metres
  // twice are paid as 12.
  const cost =
    sum(sofa, ({ type, additionalSeat = 0 }) => priced(type) + price('additionalSeat') * additionalSeat) +
    sum(bed, ({ quantity }) => price('mattress') * quantity) +
    sum(
      carpet,
      ({ type = [], customArea = 0, quantityCustomArea = 1 }) =>
        priced(type) + price('carpetSquareMetre') * customArea * quantityCustomArea,
    ) +
    curtains;
  // A sum of zero means that nothing was chosen, and is refused.
  return { cost: need(cost, 'A piece'), duration: job.task.duration || 2 };
}

function laundry(job: Job): Work {
  const { washing, dryClean, others } = need(job.task.detailLaundry, 'detailLaundry');
  const offer = inCity(job.service.detailLaundry?.city, job);
  // A city lists its items flat in dataV2, in groups in data, or both; this makes one list of
  // them. A block the city lacks gives an empty list.
  const itemsOf = (type: LaundryBlock['type']) => {
    const block = offer.detail.find((one) => one.type === type);
    return [...(block?.dataV2 ?? []), ...(block?.data ?? []).flatMap(({ data }) => data)];
  };
  const priced = (type: LaundryBlock['type'], list: readonly DetailItem[] | undefined) =>
    sum(list, (item) => {
      // The customer's item may carry the type or just a name; either is compared with the type on
      // offer.
      const known = itemsOf(type).find((one) => one.type === (item.type ?? item.name));
      return need(known, 'A known piece').price * (item.quantity ?? 1);
    });
  // The quantity in washing.data names no item, so it is paid at the price of the first washing
  // item, or at nothing where the city has none.
  const cost =
    priced('washing', washing?.dataV2) +
    (washing?.data?.quantity ?? 0) * (itemsOf('washing')[0]?.price ?? 0) +
    priced('dryClean', dryClean?.data) +
    priced('other', others?.dataV2);

  const { collectionDate, date, duration = 0 } = job.task;
  // Hours between collection and return. Without a collection date the wait is endless, which no
  // band matches, so there is no fee.
  const wait = collectionDate ? (Date.parse(date) - Date.parse(collectionDate)) / 3_600_000 : Number.POSITIVE_INFINITY;
  // The first band above the wait counts, so the bands have to stand in rising order. With a band
  // up to 24, a wait of 20 hours falls in it and one of exactly 24 does not.
  const share = offer.emergencyFeePercent?.find(({ to }) => wait < to);
  const fixed = offer.emergencyFee?.find(({ to }) => wait < to);
  // A share goes before a fixed fee, and is a fraction: 0.3 of 200000 adds 60000.
  const value = share ? cost * share.percent : (fixed?.fee ?? 0);
  return { cost, duration, increase: value ? { key: 'EMERGENCY_TASK_FEE', value } : undefined };
}

// Rooms and halls

function housekeeping(job: Job): Work {
  const { detailHousekeeping: detail, detailHostel: older } = job.task;
  inCity(job.service.detailService?.housekeeping?.city, job);
  // Two shapes of the same order are accepted, and the newer field is read first.
  const rooms: { name?: string; quantity: number }[] = need(detail?.roomTypes ?? older?.rooms, 'detailHousekeeping');
  const number = need(
    sum(rooms, ({ quantity }) => quantity),
    'A room',
  );
  const options = detail?.options ?? [];
  const lobby = options.some(({ name }) => name === 'CLEANING_LOBBY');
  const setUp = options.find(({ name }) => name === 'SETUP_ROOM');
  // Setting up without a quantity means all the rooms.
  const roomsToSetUp = setUp ? (setUp.quantity ?? number) : 0;
  // Half an hour a room, a quarter for each one set up, half for the lobby, and one hour at least.
  // Four rooms with two set up and the lobby take 2 + 0.5 + 0.5 = 3 hours.
  const duration = Math.max(1, number / 2 + roomsToSetUp / 4 + (lobby ? 0.5 : 0));
  // A room name without a price of its own costs 90000 ₫ instead of being refused. The cleaning
  // products grow with the hours and are listed as a fee beside the cost, not inside it.
  return {
    cost:
      sum(rooms, ({ name = '', quantity }) => job.money(roomPrices[name] ?? 90_000) * quantity) +
      job.money(unitPrices.housekeepingSetUpRoom) * roomsToSetUp +
      (lobby ? job.money(unitPrices.housekeepingLobby) : 0),
    duration,
    fees: [
      {
        name: 'AGENT_FREE_BY_DURATION',
        text: t('Cleaning products', 'Nước tẩy rửa', 'น้ำยาทำความสะอาด', 'Cairan pembersih', 'Bahan pencuci', '세제'),
        price: job.money(unitPrices.detergents) * duration,
        icon: job.service.icon,
      },
    ],
  };
}

/** A crew with machines does so much in an hour. */
const SQUARE_METRES_AN_HOUR = 25;

function industrial(job: Job): Work {
  const { homeType, services } = need(job.task.detailIndustrialCleaning, 'detailIndustrialCleaning');
  const offer = inCity(job.service.detailService?.industrialCleaning?.city, job);
  const area = homeType.type?.area;
  // The area entered by hand comes first. Otherwise the name of the chosen area is itself read as
  // a number, so such names have to be numeric.
  const size = need(squareMetres(area?.customArea ?? area?.name), 'area');
  const extras = sum(services, ({ name, customArea, sofaType }) => {
    const extra = pick(offer.services, name);
    const furniture = sum(sofaType, (kind) => {
      const { options } = pick(extra.sofaType, kind.name);
      return sum(kind.options, (item) => pick(options, item.name).price * (item.quantity ?? 1));
    });
    // An extra can be charged by the square metre, by pieces of furniture, or both; the part that
    // does not apply adds 0.
    return (extra.pricePerSquare ?? 0) * squareMetres(customArea) + furniture;
  });
  // 60 square metres make 2.4, rounded up to 3 hours; up to 50 it stays at the least, 2. Extras
  // raise the cost but not the time.
  return {
    cost: job.money(unitPrices.industrialSquareMetre) * size + extras,
    duration: Math.max(2, Math.ceil(size / SQUARE_METRES_AN_HOUR)),
  };
}

// Machines

function airConditioners(job: Job): Work {
  const units = need(job.task.detailAirConditioner ?? job.task.detail, 'detailAirConditioner');
  const offer = inCity(job.service.detail?.city, job);
  const cost = sum(units, ({ type, hp, quantity, options }) => {
    // Looks up one service for this type of unit at exactly the chosen capacity. A bound left out
    // counts as 0 on both sides, so types without a capacity match as well.
    const price = (service: string) =>
      pick(pick(offer.type, type.name).services, service).prices?.find(
        ({ HPFrom, HPTo }) => (HPFrom ?? 0) === (hp?.from ?? 0) && (HPTo ?? 0) === (hp?.to ?? 0),
      )?.price ?? refuse('BAD_REQUEST', { message: 'This capacity is not offered' });
    // Options are services in the same list and are priced by the same capacity, but with a
    // quantity of their own.
    return price('CLEANING') * quantity + sum(options, (one) => price(one.name) * one.quantity);
  });
  const number = sum(units, ({ quantity }) => quantity);
  // Three quarters of an hour a unit, rounded up: three units are 2.25 and take 3 hours.
  return { cost: need(cost, 'A unit'), duration: Math.ceil(number * 0.75) };
}

function washingMachines(job: Job): Work {
  const machines = need(job.task.detailWashingMachine, 'detailWashingMachine');
  inCity(job.service.detailService?.washingMachine?.city, job);
  const { TOP_LOADING, FRONT_LOADING, from9Kilos, REMOVE_TUB } = unitPrices.washingMachine;
  // Each entry is one machine, with no quantity. Any name but FRONT_LOADING pays the price of a
  // top loader; size and tub removal are added to that. Two machines take three hours.
  return {
    cost: sum(
      machines,
      ({ name, type }) =>
        job.money(name === 'FRONT_LOADING' ? FRONT_LOADING : TOP_LOADING) +
        (type.name === 'FROM_9KG' ? job.money(from9Kilos) : 0) +
        (type.options?.some((option) => option.name === 'REMOVE_TUB') ? job.money(REMOVE_TUB) : 0),
    ),
    duration: need(machines.length, 'A machine') * 1.5,
  };
}

function waterHeaters(job: Job): Work {
  const heaters = need(job.task.detailWaterHeater, 'detailWaterHeater');
  const offer = inCity(job.service.detailService?.waterHeater?.city, job);
  return {
    cost: sum(heaters, ({ name, quantity, options }) => {
      // Refuses a kind the city does not offer before its price is read. What a city offers must
      // therefore also stand in unitPrices.waterHeater, which the cast on the next line does not
      // check.
      const kind = pick(offer.type, name);
      const price = unitPrices.waterHeater[name as keyof typeof unitPrices.waterHeater];
      return job.money(price) * quantity + sum(options, (one) => pick(kind.options, one.name).price * one.quantity);
    }),
    duration: need(
      sum(heaters, ({ quantity }) => quantity),
      'A heater',
    ),
  };
}

// Household

function groceries(job: Job): Work {
  const { shoppingCart, estimatedAmount = 0, distance = 0 } = need(job.task.goMarketDetail, 'goMarketDetail');
  // A cart is added up even if it is empty; the estimate counts when there is no cart at all.
  const goods = shoppingCart ? sum(shoppingCart, ({ price, quantity }) => price * quantity) : estimatedAmount;
  // The cost is the errand alone, a fee plus the kilometres. The goods are not in it: from the
  // worth of 500000 ₫ their whole amount is asked as a deposit, below that nothing.
  return {
    cost: job.money(unitPrices.groceryFee) + job.money(unitPrices.groceryKilometre) * distance,
    duration: 1,
    depositMoney: goods >= job.money(500_000) ? goods : 0,
  };
}

/**
 * The same three names are keys of unitPrices.moving, so a new size has to be added in both
 * places.
 */
const MOVING_HOURS = { small: 3, medium: 4, large: 6 } as const;

function moving(job: Job): Work {
  const { oldHomeDetail, newHomeDetail, furniture, isInBuilding } = need(job.task.detailHomeMoving, 'detailHomeMoving');
  inCity(job.service.detailService?.homeMoving?.city, job);
  // No size given counts as small, while an unknown one is refused on the next line.
  const size = (oldHomeDetail?.homeType?.type?.name ?? 'small') as keyof typeof MOVING_HOURS;
  const duration = need(MOVING_HOURS[size], 'A known area');
  // Counts homes, not floors: stairs at both ends are paid twice.
  const stairs = [oldHomeDetail, newHomeDetail].filter((home) =>
    home?.options?.some(({ name }) => name === 'stairsTransport'),
  );
  // Appliances lie two levels down, under the options of each piece of furniture.
  const appliances = (furniture ?? []).flatMap(({ options = [] }) => options.flatMap((kind) => kind.options));
  const installed = sum(appliances, ({ quantity = 1 }) => quantity);
  const pieces = sum(furniture, ({ quantity = 1 }) => quantity);
  // Appliances are taken out of the furniture so that they are not paid twice: five pieces with
  // two appliances are three at one price and two at the other. The distance is asked for just
  // when the move leaves the building.
  return {
    cost:
      job.money(unitPrices.moving[size]) +
      (isInBuilding ? 0 : job.money(unitPrices.movingKilometre) * job.movingDistance()) +
      job.money(unitPrices.movingStairs) * stairs.length +
      job.money(unitPrices.movingFurniture) * Math.max(0, pieces - installed) +
      job.money(unitPrices.movingAppliance) * installed,
    duration,
  };
}

// Care

function childCare(job: Job): Work {
  const { numberOfChildren, detailChildren } = need(job.task.detailChildCare, 'detailChildCare');
  const city = inCity(job.service.city, job);
  const district = city.district?.find(({ name }) => name === job.district);
  // One child of age type 2 puts the whole visit on the list for older children.
  const list = detailChildren.some(({ age }) => age.type === 2) ? 'older6YearsBaseCost' : 'younger6YearsBaseCost';
  // A district with prices of its own goes before the city.
  const cost = byLength(district?.[list] ?? city[list], hours(job));
  // The surcharge is a fraction for the whole visit: 0.5 for two children makes 200000 into
  // 300000. A number of children that is not listed adds nothing.
  const more = city.numberOfChildInPercentage?.find(({ number }) => number === numberOfChildren)?.percentage ?? 0;
  return { cost: cost * (1 + more), duration: hours(job) };
}

function elderlyCare(job: Job): Work {
  const city = inCity(job.service.city, job);
  // District first, then city. Where neither lists any rows, the hourly price from the shared
  // table is used.
  const rows =
    city.district?.find(({ name }) => name === job.district)?.elderlyCareBaseCost ?? city.elderlyCareBaseCost;
  return rows ? { cost: byLength(rows, hours(job)), duration: hours(job) } : byTheHour('ELDERLY_CARE')(job);
}

// Wellness: two people at once, or one after the other

const together = (lengths: number[], type: string | undefined) =>
  type === 'SIMULTANEOUSLY' ? Math.max(...lengths) : sum(lengths, (length) => length);

function massage(job: Job): Work {
  const { packages, type } = need(job.task.detailMassage, 'detailMassage');
  const offer = inCity(job.service.detailService?.massage?.city, job);
  // Price and length both come from the city's offer, not from the request, so a customer cannot
  // send her own. Lengths of 1.5 and 1 take 1.5 at the same time and 2.5 one after the other.
  const options = packages.map(({ name, option }) => pick(pick(offer.packages, name).options, option.name));
  return {
    cost: sum(options, ({ price }) => price),
    duration: together(
      options.map(({ duration }) => duration),
      type,
    ),
  };
}

function beautyCost(offers: readonly CityMainService[], chosen: BeautyMainService): number {
  const offer = pick(offers, chosen.name);
  // Of nails the type and the style make the price.
  const priceOf = ({ price, nailType }: CityOption, nail: BeautyMainService['nailType']) => {
    // With nail types on offer, the prices of the type and of its style replace the plain price,
    // and a request that names no type is refused.
    if (!nailType) return price;
    const type = pick(nailType.listType, need(nail, 'nailType').name);
    return type.price + pick(type.nailStyle, nail?.nailStyle.name).price;
  };
  // A style is optional, but one that is named must be on offer. Its options are looked up under
  // that style, so those of another style are refused.
  const style = chosen.style && pick(offer.categories?.listStyle, chosen.style.name);
  return (
    priceOf(offer, chosen.nailType) +
    sum(chosen.options, (one) => priceOf(pick(offer.options, one.name), one.nailType)) +
    (style?.price ?? 0) +
    sum(chosen.style?.options, (one) => pick(style?.options, one.name).price)
  );
}

/**
 * Makes the function for one of three services that differ just in where the request and the offer
 * are found. Each main service counts as one hour, so a person with two takes two; options cost
 * more but add no time.
 */
const beauty =
  (detail: 'detailMakeup' | 'detailHairStyling' | 'detailNail', offer: 'makeup' | 'hairStyling' | 'nail') =>
  (job: Job): Work => {
    const { packages, type } = need(job.task[detail], detail);
    const { mainServices } = inCity(job.service.detailService?.[offer]?.city, job);
    return {
      cost: sum(packages, (one) => sum(one.mainServices, (chosen) => beautyCost(mainServices, chosen))),
      duration: together(
        packages.map((one) => one.mainServices.length),
        type,
      ),
    };
  };

/** What each service asks for its work. A plan's visit costs what a single one does. */
export const JOBS: Partial<Record<ServiceName, (job: Job) => Work>> = {
  CLEANING: byTheHour('CLEANING'),
  IRONING: byTheHour('IRONING'),
  HOME_COOKING: byTheHour('HOME_COOKING'),
  PATIENT_CARE: byTheHour('PATIENT_CARE'),
  DEEP_CLEANING: byTeam('DEEP_CLEANING', ({ detailDeepCleaning }) => detailDeepCleaning?.numberOfTaskersDeepCleaning),
  OFFICE_CLEANING: byTeam('OFFICE_CLEANING', ({ detailOfficeCleaning }) => detailOfficeCleaning?.numberOfTaskers),
  OFFICE_CARPET_CLEANING(job) {
    const area = sizesIn(job.service.detailService?.carpetCleaning?.city, job);
    const chosen = need(job.task.detailCarpet, 'detailCarpet');
    const { cost, size } = byArea(job, chosen, area, unitPrices.carpetSquareMetre);
    // 50 square metres an hour and two hours at least: 120 make 2.4, rounded up to 3.
    return { cost, duration: Math.max(2, Math.ceil(size / 50)) };
  },
  DISINFECTION_SERVICE(job) {
    const area = sizesIn(job.service.disinfectionDetail?.city, job);
    const chosen = need(job.task.disinfectionDetail, 'disinfectionDetail');
    return { cost: byArea(job, chosen, area, unitPrices.disinfectionSquareMetre).cost, duration: 2 };
  },
  INDUSTRIAL_CLEANING: industrial,
  HOUSE_KEEPING: housekeeping,
  // The service record decides, not the country: one that has detailSofaTH is priced by that
  // shape.
  SofaCleaning: (job) => (job.service.detailSofaTH ? upholsteryTH : upholstery)(job),
  AIR_CONDITIONER_SERVICE: airConditioners,
  WASHING_MACHINE: washingMachines,
  WATER_HEATER: waterHeaters,
  LAUNDRY: laundry,
  GO_MARKET: groceries,
  HOME_MOVING: moving,
  CHILD_CARE: childCare,
  ELDERLY_CARE: elderlyCare,
  MASSAGE: massage,
  MAKEUP: beauty('detailMakeup', 'makeup'),
  HAIR_STYLING: beauty('detailHairStyling', 'hairStyling'),
  NAIL: beauty('detailNail', 'nail'),
};
