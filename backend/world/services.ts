/*
 * Builds a country's catalogue out of one table of services. Each row goes through `build`, which
 * adds ids, pictures, cities and related services and then lays the row's own details over them.
 * The catalogue keeps the order of the table, and that is also the order of the tiles. `build`
 * itself writes neither where a service is offered nor whether it is hidden, so
 * `startableServices` goes back to the table by name to find out.
 */
import { ISO_CODE } from '../../src/lib/constants/countries.ts';
import type { IsoCode, ServiceName } from '../../src/lib/records/common.ts';
import type { Service } from '../../src/lib/records/services.ts';
import { cities } from './cities.ts';
import type { Country } from './countries.ts';
import { airConditioner, washingMachine, waterHeater } from './services/appliances.ts';
import { beautyCare, hairStyling, makeup, nail } from './services/beauty.ts';
import {
  childCare,
  childCarePlan,
  elderlyCare,
  elderlyCarePlan,
  patientCare,
  patientCarePlan,
} from './services/care.ts';
import {
  deepCleaning,
  homeCleaning,
  homeCleaningPlan,
  housekeeping,
  ironing,
  officeCleaning,
  officeCleaningPlan,
} from './services/cleaning.ts';
import { disinfection, groceries, homeCooking, laundry } from './services/household.ts';
import { industrialCleaning, officeCarpets } from './services/machines.ts';
import { massage } from './services/massage.ts';
import { homeMoving } from './services/moving.ts';
import type { Service as ServiceTable } from './services/rows.ts';
import { upholstery } from './services/upholstery.ts';
import { type Text, t } from './texts.ts';

/**
 * What is the same in every country; whatever differs comes from `details` or is worked out in
 * `build`. The name is the key by which related services, ids and the startable list find a row,
 * so it must stay unique: two rows of one name would give two catalogue entries with the same id.
 */
interface ServiceRow {
  /**
   * More than a label. The id is made from it, and an ending of `_SUBSCRIPTION` alone turns the
   * entry into a subscription with at least 4 tasks. Renaming a row therefore changes its id, and
   * may change its kind.
   */
  name: ServiceName;
  /**
   * The full name, also shown where another service lists this one as related. Without a
   * `shortText` it goes on the tile as well, after `onTile` has joined the Thai words that should
   * not be parted.
   */
  text: Text;
  /** On the tile, where the full name is too long for two lines. */
  shortText?: Text;
  /**
   * The name handed to the country's `picture`. One picture serves as icon and thumbnail here, and
   * again as the thumbnail in the related lists of other services.
   */
  tile: string;
  /** Where it can be booked. */
  offeredIn: readonly IsoCode[];
  /** Reached through another service, so it has no tile of its own. */
  isHidden?: boolean;
  /**
   * Works one way: laundry names home cleaning, but home cleaning does not name laundry. The order
   * written here has no effect, since `build` filters the table and so keeps the table's order.
   * Air conditioners name washing machines, water heaters and cleaning, yet cleaning comes first
   * in the result.
   */
  related?: ServiceName[];
  /**
   * A function, because prices and options depend on the country. Its result is spread last in
   * `build`, so it can replace any of the common fields, such as the posting limits or the default
   * hour. Rows without it, like the two old names at the end, keep the common fields alone.
   */
  details?: (country: Country) => Partial<ServiceTable>;
}

/**
 * Taken from the constants, so a country added there gets all these services at once, and each of
 * their `details` has to cope with it.
 */
const everywhere = Object.values(ISO_CODE);
/**
 * Written out by hand, so a new country stays out of these services until it is added. The
 * constant assertion keeps the codes as literals; as plain strings they would not fit `offeredIn`.
 */
const notInMalaysia = ['VN', 'TH', 'ID'] as const;

/** Thai lines break between any two words: on a tile these stay together. */
const onTile = (name: Text): Text => ({
  ...name,
  th: name.th.replace(/ราย(?=ชั่วโมง|เดือน)|ซัก(?=ผ้า)|ที่(?=บ้าน)|ทำ(?=น้ำ)|น้ำ(?=อุ่น)/g, '$&\u2060'),
});

/** In the order of the tiles. */
const rows: ServiceRow[] = [
  {
    name: 'CLEANING',
    text: t('Home cleaning', 'Giúp việc theo giờ', 'แม่บ้านรายชั่วโมง', 'Bersih-bersih rumah', 'Cuci rumah', '집 청소'),
    shortText: t(
      'Home cleaning',
      'Giúp việc theo giờ',
      'แม่บ้านรายชั่วโมง',
      'Bersih-bersih rumah',
      'Cuci rumah',
      '집 청소',
    ),
    tile: 'tileCleaning',
    offeredIn: everywhere,
    related: ['AIR_CONDITIONER_SERVICE', 'DEEP_CLEANING', 'IRONING'],
    details: homeCleaning,
  },
  {
    name: 'AIR_CONDITIONER_SERVICE',
    text: t('AC cleaning', 'Vệ sinh máy\u00a0lạnh', 'ล้างแอร์', 'Cuci AC', 'Servis aircond', '에어컨 청소'),
    tile: 'tileAirConditioner',
    offeredIn: everywhere,
    related: ['WASHING_MACHINE', 'WATER_HEATER', 'CLEANING'],
    details: airConditioner,
  },
  {
    name: 'LAUNDRY',
    text: t('Laundry', 'Giặt ủi', 'ซักรีด', 'Laundry', 'Dobi', '세탁'),
    tile: 'tileLaundry',
    offeredIn: everywhere,
    related: ['IRONING', 'SofaCleaning', 'CLEANING'],
    details: laundry,
  },
  {
    name: 'HOME_COOKING',
    text: t('Home cooking', 'Nấu ăn tại\u00a0nhà', 'ทำอาหารที่บ้าน', 'Masak di rumah', 'Masak di rumah', '집밥 요리'),
    tile: 'tileHomeCooking',
    offeredIn: notInMalaysia,
    related: ['GO_MARKET', 'CLEANING'],
    details: homeCooking,
  },
  {
    name: 'GO_MARKET',
    text: t('Grocery shopping', 'Đi chợ hộ', 'ฝากซื้อของ', 'Titip belanja', 'Beli barang dapur', '장보기 대행'),
    tile: 'tileGroceryAssistant',
    offeredIn: notInMalaysia,
    related: ['HOME_COOKING', 'CLEANING'],
    details: groceries,
  },
  {
    name: 'SofaCleaning',
    text: t(
      'Sofa & mattress cleaning',
      'Vệ sinh sofa,\u00a0nệm',
      'ซักโซฟา ที่นอน',
      'Cuci sofa & kasur',
      'Cuci sofa & tilam',
      '소파·매트리스 청소',
    ),
    shortText: t('Sofa cleaning', 'Vệ sinh sofa,\u00a0nệm', 'ซักโซฟา ที่นอน', 'Cuci sofa', 'Cuci sofa', '소파 청소'),
    tile: 'tileSofa',
    offeredIn: everywhere,
    related: ['DEEP_CLEANING', 'CLEANING'],
    details: upholstery,
  },
  {
    name: 'CHILD_CARE',
    text: t('Child care', 'Trông trẻ', 'พี่เลี้ยงเด็ก', 'Jaga anak', 'Jaga anak', '아이 돌봄'),
    tile: 'tileChildCare',
    offeredIn: everywhere,
    related: ['CHILD_CARE_SUBSCRIPTION', 'CLEANING'],
    details: childCare,
  },
  {
    name: 'DEEP_CLEANING',
    text: t('Deep cleaning', 'Tổng vệ sinh', 'บิ๊กคลีนนิ่ง', 'Deep cleaning', 'Cuci menyeluruh', '대청소'),
    tile: 'tileDeepCleaning',
    offeredIn: everywhere,
    related: ['CLEANING', 'SofaCleaning', 'DISINFECTION_SERVICE'],
    details: deepCleaning,
  },
  {
    name: 'IRONING',
    text: t('Ironing', 'Ủi đồ', 'รีดผ้า', 'Setrika', 'Gosok baju', '다림질'),
    tile: 'tileIroning',
    offeredIn: notInMalaysia,
    related: ['LAUNDRY', 'CLEANING'],
    details: ironing,
  },
  {
    name: 'ELDERLY_CARE',
    text: t(
      'Elderly care',
      'Chăm sóc người cao\u00a0tuổi',
      'ดูแลผู้สูงอายุ',
      'Jaga lansia',
      'Jaga warga emas',
      '어르신 돌봄',
    ),
    tile: 'tileElderlyCare',
    offeredIn: everywhere,
    related: ['ELDERLY_CARE_SUBSCRIPTION', 'PATIENT_CARE'],
    details: elderlyCare,
  },
  {
    name: 'PATIENT_CARE',
    text: t('Patient care', 'Chăm sóc người bệnh', 'ดูแลผู้ป่วย', 'Jaga pasien', 'Jaga pesakit', '간병'),
    tile: 'tilePatientCare',
    offeredIn: everywhere,
    related: ['PATIENT_CARE_SUBSCRIPTION', 'ELDERLY_CARE'],
    details: patientCare,
  },
  {
    name: 'MASSAGE',
    text: t('Massage', 'Massage', 'นวด', 'Pijat', 'Urut', '마사지'),
    tile: 'tileMassage',
    offeredIn: ['TH', 'ID', 'MY'],
    related: ['BEAUTY_CARE', 'CLEANING'],
    details: massage,
  },
  {
    name: 'BEAUTY_CARE',
    text: t('Beauty', 'Làm đẹp', 'เสริมสวย', 'Kecantikan', 'Kecantikan', '뷰티'),
    tile: 'tileBeautyCare',
    offeredIn: everywhere,
    related: ['MASSAGE', 'CLEANING'],
    // Beauty care refers to other services by id, so it receives a function that makes the id from
    // a name, the same one that `build` uses; the two cannot drift apart. `idOf` is a constant
    // declared below this table. That works because the arrow function runs only when a catalogue
    // is built, after the module has loaded. Calling `idOf` directly while the table is being
    // filled would throw a ReferenceError.
    details: (country) => beautyCare(country, (name) => idOf(country.isoCode, name)),
  },
  {
    name: 'WASHING_MACHINE',
    text: t(
      'Washing machine cleaning',
      'Vệ sinh máy\u00a0giặt',
      'ล้างเครื่องซักผ้า',
      'Cuci mesin cuci',
      'Cuci mesin basuh',
      '세탁기 청소',
    ),
    shortText: t(
      'Washing machine',
      'Vệ sinh máy\u00a0giặt',
      'ล้างเครื่องซักผ้า',
      'Mesin cuci',
      'Mesin basuh',
      '세탁기 청소',
    ),
    tile: 'tileWashingMachine',
    offeredIn: everywhere,
    related: ['AIR_CONDITIONER_SERVICE', 'WATER_HEATER'],
    details: washingMachine,
  },
  {
    name: 'WATER_HEATER',
    text: t(
      'Water heater cleaning',
      'Vệ sinh máy nước nóng',
      'ล้างเครื่องทำน้ำอุ่น',
      'Servis water heater',
      'Servis pemanas air',
      '온수기 청소',
    ),
    shortText: t(
      'Water heater',
      'Vệ sinh máy nước nóng',
      'ล้างเครื่องทำน้ำอุ่น',
      'Water heater',
      'Pemanas air',
      '온수기 청소',
    ),
    tile: 'tileWaterHeater',
    offeredIn: everywhere,
    related: ['AIR_CONDITIONER_SERVICE', 'WASHING_MACHINE'],
    details: waterHeater,
  },
  {
    name: 'HOME_MOVING',
    text: t('Home moving', 'Chuyển nhà', 'ย้ายบ้าน', 'Pindahan rumah', 'Pindah rumah', '이사'),
    tile: 'tileHomeMoving',
    offeredIn: everywhere,
    related: ['DEEP_CLEANING', 'CLEANING'],
    details: homeMoving,
  },
  {
    name: 'DISINFECTION_SERVICE',
    text: t('Disinfection', 'Phun khử\u00a0khuẩn', 'พ่นฆ่าเชื้อ', 'Semprot disinfektan', 'Sanitasi', '방역 소독'),
    tile: 'tileDisinfection',
    offeredIn: everywhere,
    related: ['DEEP_CLEANING', 'SofaCleaning'],
    details: disinfection,
  },
  {
    name: 'HOUSE_KEEPING',
    text: t(
      'Housekeeping',
      'Dọn phòng homestay',
      'ทำความสะอาดห้องพัก',
      'Bersih-bersih penginapan',
      'Kemas bilik homestay',
      '숙소 청소',
    ),
    shortText: t(
      'House\u00adkeeping',
      'Dọn phòng homestay',
      'ทำความสะอาดห้องพัก',
      'Bersih penginapan',
      'Kemas homestay',
      '숙소 청소',
    ),
    tile: 'tileHouseKeeping',
    offeredIn: ['VN', 'ID', 'MY'],
    related: ['LAUNDRY', 'CLEANING'],
    details: housekeeping,
  },
  {
    name: 'OFFICE_CLEANING',
    text: t(
      'Office cleaning',
      'Vệ sinh văn\u00a0phòng',
      'ทำความสะอาดออฟฟิศ',
      'Bersih-bersih kantor',
      'Cuci pejabat',
      '사무실 청소',
    ),
    shortText: t(
      'Office cleaning',
      'Vệ sinh văn\u00a0phòng',
      'ทำความสะอาดออฟฟิศ',
      'Bersih kantor',
      'Cuci pejabat',
      '사무실 청소',
    ),
    tile: 'tileOfficeCleaning',
    offeredIn: everywhere,
    related: ['OFFICE_CLEANING_SUBSCRIPTION', 'OFFICE_CARPET_CLEANING'],
    details: officeCleaning,
  },
  {
    name: 'OFFICE_CARPET_CLEANING',
    text: t(
      'Office carpet cleaning',
      'Giặt thảm văn\u00a0phòng',
      'ซักพรมออฟฟิศ',
      'Cuci karpet kantor',
      'Cuci karpet pejabat',
      '사무실 카펫 청소',
    ),
    shortText: t(
      'Office carpets',
      'Giặt thảm văn\u00a0phòng',
      'ซักพรมออฟฟิศ',
      'Cuci karpet',
      'Cuci karpet',
      '사무실 카펫 청소',
    ),
    tile: 'tileOfficeCarpetCleaning',
    offeredIn: everywhere,
    related: ['OFFICE_CLEANING', 'INDUSTRIAL_CLEANING'],
    details: officeCarpets,
  },
  {
    name: 'INDUSTRIAL_CLEANING',
    text: t(
      'Industrial cleaning',
      'Vệ sinh công nghiệp',
      'ทำความสะอาดด้วยเครื่องจักร',
      'General cleaning',
      'Cuci profesional',
      '전문 장비 청소',
    ),
    tile: 'tileIndustrialCleaning',
    offeredIn: notInMalaysia,
    related: ['DEEP_CLEANING', 'OFFICE_CARPET_CLEANING'],
    details: industrialCleaning,
  },
  {
    name: 'CLEANING_SUBSCRIPTION',
    text: t(
      'Home cleaning subscription',
      'Giúp việc định\u00a0kỳ',
      'แม่บ้านรายเดือน',
      'Langganan bersih rumah',
      'Langganan cuci rumah',
      '정기 집 청소',
    ),
    shortText: t('Home cleaning', 'Giúp việc', 'แม่บ้าน', 'Bersih-bersih rumah', 'Cuci rumah', '집 청소'),
    tile: 'tileCleaningSubscription',
    offeredIn: everywhere,
    related: ['CLEANING', 'DEEP_CLEANING'],
    details: homeCleaningPlan,
  },
  {
    name: 'CHILD_CARE_SUBSCRIPTION',
    text: t(
      'Child care subscription',
      'Trông trẻ định\u00a0kỳ',
      'พี่เลี้ยงเด็กรายเดือน',
      'Langganan jaga anak',
      'Langganan jaga anak',
      '정기 아이 돌봄',
    ),
    tile: 'tileChildCareSubscription',
    offeredIn: everywhere,
    related: ['CHILD_CARE', 'CLEANING_SUBSCRIPTION'],
    details: childCarePlan,
  },
  {
    name: 'ELDERLY_CARE_SUBSCRIPTION',
    text: t(
      'Elderly care subscription',
      'Chăm sóc người cao\u00a0tuổi định\u00a0kỳ',
      'ดูแลผู้สูงอายุรายเดือน',
      'Langganan jaga lansia',
      'Langganan jaga warga emas',
      '정기 어르신 돌봄',
    ),
    tile: 'tileElderlyCareSubscription',
    offeredIn: everywhere,
    related: ['ELDERLY_CARE', 'PATIENT_CARE_SUBSCRIPTION'],
    details: elderlyCarePlan,
  },
  {
    name: 'PATIENT_CARE_SUBSCRIPTION',
    text: t(
      'Patient care subscription',
      'Chăm sóc người bệnh định\u00a0kỳ',
      'ดูแลผู้ป่วยรายเดือน',
      'Langganan jaga pasien',
      'Langganan jaga pesakit',
      '정기 간병',
    ),
    tile: 'tilePatientCareSubscription',
    offeredIn: everywhere,
    related: ['PATIENT_CARE', 'ELDERLY_CARE_SUBSCRIPTION'],
    details: patientCarePlan,
  },
  {
    name: 'OFFICE_CLEANING_SUBSCRIPTION',
    text: t(
      'Office cleaning subscription',
      'Vệ sinh văn\u00a0phòng định\u00a0kỳ',
      'ทำความสะอาดออฟฟิศรายเดือน',
      'Langganan bersih kantor',
      'Langganan cuci pejabat',
      '정기 사무실 청소',
    ),
    tile: 'tileOfficeCleaningSubscription',
    offeredIn: notInMalaysia,
    related: ['OFFICE_CLEANING', 'OFFICE_CARPET_CLEANING'],
    details: officeCleaningPlan,
  },
  {
    name: 'MAKEUP',
    text: t('Makeup', 'Trang điểm', 'แต่งหน้า', 'Makeup', 'Solekan', '메이크업'),
    tile: 'tileMakeup',
    offeredIn: everywhere,
    isHidden: true,
    related: ['HAIR_STYLING', 'NAIL'],
    details: makeup,
  },
  {
    name: 'HAIR_STYLING',
    text: t('Hair styling', 'Làm tóc', 'ทำผม', 'Tata rambut', 'Dandanan rambut', '헤어 스타일링'),
    tile: 'tileHairStyling',
    offeredIn: everywhere,
    isHidden: true,
    related: ['MAKEUP', 'NAIL'],
    details: hairStyling,
  },
  {
    name: 'NAIL',
    text: t('Nail care', 'Làm móng', 'ทำเล็บ', 'Perawatan kuku', 'Rawatan kuku', '네일 케어'),
    tile: 'tileNail',
    offeredIn: everywhere,
    isHidden: true,
    related: ['MAKEUP', 'HAIR_STYLING'],
    details: nail,
  },
  // Names that old tasks carry.
  {
    name: 'UPHOLSTERY_SERVICE',
    text: t(
      'Sofa & mattress cleaning',
      'Vệ sinh sofa,\u00a0nệm',
      'ซักโซฟา ที่นอน',
      'Cuci sofa & kasur',
      'Cuci sofa & tilam',
      '소파·매트리스 청소',
    ),
    tile: 'tileUpholstery',
    offeredIn: [],
  },
  {
    name: 'GO_MARKET_OLD',
    text: t('Grocery shopping', 'Đi chợ hộ', 'ฝากซื้อของ', 'Titip belanja', 'Beli barang dapur', '장보기 대행'),
    tile: 'tileGroceryAssistantOld',
    offeredIn: [],
  },
];

/**
 * Makes one id from country and name: 'SofaCleaning' in VN gives vn-sofa-cleaning, and
 * 'HOME_COOKING' in TH gives th-home-cooking. The hyphen between a small and a capital letter has
 * to go in before all is put in lower case, as the border can't be seen afterwards. Names in
 * capitals pass that first step unchanged and get their hyphens from the underscores.
 */
const idOf = (isoCode: IsoCode, name: ServiceName) =>
  `${isoCode}-${name.replace(/([a-z])([A-Z])/g, '$1-$2').replaceAll('_', '-')}`.toLowerCase();

/**
 * Says nothing about `isHidden`, and that matters to its two callers. Related lists use this test
 * alone, so hidden services do appear there: makeup leads to hair styling and nail care. The
 * startable list checks for hidden rows itself. An empty `offeredIn`, as the old names have, is
 * false for every country.
 */
const isOffered = (row: ServiceRow, isoCode: IsoCode) => row.offeredIn.includes(isoCode);

/**
 * Common fields first, the row's details last, so the details win. Every entry is ACTIVE, even one
 * that the country does not offer, so the status can't tell whether it is bookable. Related
 * services are left out where they are not offered: in VN, beauty care leads to home cleaning but
 * not to massage, which is for TH, ID and MY. A row that names none gets an empty list, because
 * the filter then sees undefined for each candidate. The minimum of 4 tasks is absent, not zero,
 * on anything but a subscription.
 */
const build = (country: Country, row: ServiceRow): ServiceTable => ({
  _id: idOf(country.isoCode, row.name),
  name: row.name,
  text: row.text,
  shortText: onTile(row.shortText ?? row.text),
  icon: country.picture(row.tile),
  thumbnail: country.picture(row.tile),
  status: 'ACTIVE',
  isSubscription: row.name.endsWith('_SUBSCRIPTION'),
  city: cities[country.isoCode].map(({ name }) => ({ name })),
  postingLimits: { from: '07:00:00', to: '21:00:00' },
  defaultTaskTime: 14,
  relatedServices: rows
    .filter((other) => row.related?.includes(other.name) && isOffered(other, country.isoCode))
    .map(({ name, text, tile }) => ({
      _id: idOf(country.isoCode, name),
      name,
      text,
      thumbnail: country.picture(tile),
      isNewService: name === 'IRONING',
    })),
  ...(row.name.endsWith('_SUBSCRIPTION') && { minTaskOfSubscription: 4 }),
  ...row.details?.(country),
});

/** Every service, offered in the country or not: tasks of the past may carry any of them. */
export const catalogueOf = (country: Country): Service[] => rows.map((row) => build(country, row) as Service);

/** What a customer can start from, in the order of the tiles. */
export const startableServices = (isoCode: IsoCode, catalogue: Service[]): Service[] =>
  catalogue.filter(({ name }) => rows.some((row) => row.name === name && !row.isHidden && isOffered(row, isoCode)));
