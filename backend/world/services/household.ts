/*
 * Builds the country-dependent settings of four household services: laundry, home cooking,
 * groceries and disinfection. Each exported function takes a country and returns a partial service
 * for the caller to combine with the rest. Laundry and disinfection keep base prices in module
 * constants and run them through the money function of each city, while the grocery budgets are
 * written per country and used as they stand. The constants are shared by all calls, so prices are
 * changed on copies.
 */
import type { IsoCode } from '../../../src/lib/records/common.ts';
import type { LaundryItem } from '../../../src/lib/records/services.ts';
import type { Country, PricedCity } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import type { LaundryBlock, Service } from './rows.ts';

// Laundry

const item = (type: string, price: number, text: Text, unit?: Text): LaundryItem => ({
  type,
  price,
  text,
  ...(unit && { unit }),
});

/**
 * The unit is spread into an item only when given, so an item without one has no unit key at all.
 */
const kilo = t('kg', 'kg', 'กก.', 'kg', 'kg', 'kg');
/**
 * Used for shoes; the soft toy beside them has no unit.
 */
const pair = t('pair', 'đôi', 'คู่', 'pasang', 'pasang', '켤레');

/**
 * Prices here are base amounts, not yet passed through a city's money. A block holds its items
 * either flat in dataV2 or grouped by category in data, and priced handles both. The item codes
 * are written by hand and carry their place: dryClean_2_1 is the first item of the second
 * category, so a new item needs a code of its own.
 */
const laundryBlocks: LaundryBlock[] = [
  {
    type: 'washing',
    text: t('Wash and fold', 'Giặt sấy', 'ซักอบพับ', 'Cuci lipat', 'Basuh dan lipat', '세탁·건조'),
    dataV2: [
      item(
        'washing_1',
        25_000,
        t('Everyday clothes', 'Quần áo thường', 'เสื้อผ้าทั่วไป', 'Pakaian harian', 'Pakaian harian', '일상복'),
        kilo,
      ),
      item(
        'washing_2',
        60_000,
        t('Sheets and blankets', 'Chăn drap', 'ผ้าปูและผ้าห่ม', 'Seprai dan selimut', 'Cadar dan selimut', '침구'),
        kilo,
      ),
    ],
  },
  {
    type: 'dryClean',
    text: t('Dry cleaning', 'Giặt hấp', 'ซักแห้ง', 'Dry cleaning', 'Cucian kering', '드라이클리닝'),
    data: [
      {
        type: 'dryClean_1',
        text: t('Suits', 'Vest', 'สูท', 'Setelan', 'Sut', '정장'),
        data: [
          item('dryClean_1_1', 90_000, t('Jacket', 'Áo vest', 'เสื้อสูท', 'Jas', 'Jaket', '재킷')),
          item(
            'dryClean_1_2',
            120_000,
            t('Whole suit', 'Bộ vest', 'สูททั้งชุด', 'Setelan lengkap', 'Sut lengkap', '정장 한 벌'),
          ),
        ],
      },
      {
        type: 'dryClean_2',
        text: t('Shirts', 'Áo', 'เสื้อ', 'Atasan', 'Baju', '상의'),
        data: [
          item('dryClean_2_1', 50_000, t('Shirt', 'Áo sơ mi', 'เสื้อเชิ้ต', 'Kemeja', 'Kemeja', '셔츠')),
          item('dryClean_2_2', 60_000, t('Sweater', 'Áo len', 'เสื้อไหมพรม', 'Sweter', 'Baju sejuk', '스웨터')),
        ],
      },
      {
        type: 'dryClean_3',
        text: t('Pants', 'Quần', 'กางเกง', 'Celana', 'Seluar', '바지'),
        data: [
          item(
            'dryClean_3_1',
            50_000,
            t('Pants', 'Quần tây', 'กางเกงสแล็ค', 'Celana panjang', 'Seluar panjang', '정장 바지'),
          ),
        ],
      },
      {
        type: 'dryClean_4',
        text: t('Dresses', 'Váy đầm', 'เดรส', 'Gaun', 'Gaun', '원피스'),
        data: [
          item('dryClean_4_1', 80_000, t('Dress', 'Đầm', 'เดรส', 'Gaun', 'Gaun', '원피스')),
          item(
            'dryClean_4_2',
            110_000,
            t('Evening dress', 'Đầm dạ hội', 'ชุดราตรี', 'Gaun malam', 'Gaun malam', '드레스'),
          ),
        ],
      },
      {
        type: 'dryClean_5',
        text: t('Blankets', 'Chăn mền', 'ผ้าห่ม', 'Selimut', 'Selimut', '이불'),
        data: [item('dryClean_5_1', 120_000, t('Comforter', 'Mền bông', 'ผ้านวม', 'Bed cover', 'Gebar', '솜이불'))],
      },
    ],
  },
  {
    type: 'other',
    text: t('Something else', 'Đồ khác', 'อย่างอื่น', 'Lainnya', 'Lain-lain', '기타'),
    dataV2: [
      item('other_1', 80_000, t('Shoes', 'Giày', 'รองเท้า', 'Sepatu', 'Kasut', '신발'), pair),
      item('other_2', 100_000, t('Soft toy', 'Thú bông', 'ตุ๊กตา', 'Boneka', 'Anak patung', '봉제 인형')),
    ],
  },
];

/**
 * Rebuilds the laundry list for one city, changing the prices and keeping types, texts, units and
 * order.
 */
const priced = ({ money }: PricedCity) => {
  // Copies each item before setting its price. Writing into the shared constant instead would make
  // the next city convert an already converted amount.
  const items = (list: LaundryItem[]) => list.map((one) => ({ ...one, price: money(one.price) }));
  // Both lists are taken out of the block and put back only if they were there, so a flat block
  // gains no data key and a grouped one no dataV2. A category without items ends up with an empty
  // list.
  return laundryBlocks.map(({ dataV2, data, ...block }) => ({
    ...block,
    ...(dataV2 && { dataV2: items(dataV2) }),
    ...(data && { data: data.map((category) => ({ ...category, data: items(category.data ?? []) })) }),
  }));
};

/** Clothes that have to be back fast cost more: a share in the main city, a fixed fee in the second. */
function fastReturn(country: Country, city: PricedCity) {
  // An empty object adds neither fee key when laundry spreads it into the city. In the other
  // countries a city gets exactly one of the two keys, and any city that isn't the main one takes
  // the fixed fee.
  if (country.isoCode === 'MY') return {};
  return city.name === country.mainCity
    ? { emergencyFeePercent: [{ from: 4, to: 20, percent: 0.3 }] }
    : { emergencyFee: [{ fee: city.money(30_000), to: 20 }] };
}

/**
 * Collecting and sorting are shared by both laundry processes, so a new wording there shows up in
 * each. Washing and steaming belong to one process apiece.
 */
const laundryWork = {
  collect: t(
    'Collect and count with you',
    'Nhận và đếm đồ cùng bạn',
    'รับผ้าและนับพร้อมคุณ',
    'Ambil dan hitung bersamamu',
    'Ambil dan kira bersama anda',
    '고객님과 함께 세며 수거',
  ),
  sort: t(
    'Sort by color and fabric',
    'Phân loại theo màu và vải',
    'แยกตามสีและเนื้อผ้า',
    'Pisahkan menurut warna dan bahan',
    'Asingkan ikut warna dan fabrik',
    '색상과 옷감별 분류',
  ),
  wash: t(
    'Wash, dry and fold',
    'Giặt, sấy và gấp gọn',
    'ซัก อบ และพับ',
    'Cuci, keringkan, dan lipat',
    'Basuh, keringkan dan lipat',
    '세탁, 건조 후 개기',
  ),
  steam: t(
    'Clean without water and press',
    'Giặt hấp và ủi phẳng',
    'ซักแห้งและรีดเรียบ',
    'Cuci kering dan setrika',
    'Cuci kering dan gosok',
    '드라이클리닝 후 다림질',
  ),
};

/**
 * Prices and fees are worked out per city, while the working process is the same for the whole
 * country. The process names, tumbleDrying and dryCleaning, differ from the block types washing
 * and dryClean, so one can't be used to look up the other.
 */
export const laundry = (country: Country): Partial<Service> => ({
  detailLaundry: {
    city: country.inCities((city) => ({ detail: priced(city), ...fastReturn(country, city) })),
  },
  workingProcessV2: {
    detail: [
      {
        ...named(
          'tumbleDrying',
          t('Wash and fold', 'Giặt sấy', 'ซักอบพับ', 'Cuci lipat', 'Basuh dan lipat', '세탁·건조'),
        ),
        workToDo: [laundryWork.collect, laundryWork.sort, laundryWork.wash],
      },
      {
        ...named(
          'dryCleaning',
          t('Dry cleaning', 'Giặt hấp', 'ซักแห้ง', 'Dry cleaning', 'Cucian kering', '드라이클리닝'),
        ),
        workToDo: [laundryWork.collect, laundryWork.sort, laundryWork.steam],
      },
    ],
  },
});

// Cooking

const span = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/**
 * The record type asks for an entry for each country code, so adding a country without tastes
 * fails type checking. The lists may differ in length: MY has two, the others three.
 */
const tastes: Record<Country['isoCode'], Text[]> = {
  VN: [
    t('Northern', 'Miền Bắc', 'เวียดนามเหนือ', 'Vietnam Utara', 'Vietnam Utara', '베트남 북부식'),
    t('Central', 'Miền Trung', 'เวียดนามกลาง', 'Vietnam Tengah', 'Vietnam Tengah', '베트남 중부식'),
    t('Southern', 'Miền Nam', 'เวียดนามใต้', 'Vietnam Selatan', 'Vietnam Selatan', '베트남 남부식'),
  ],
  TH: [
    t('Central Thai', 'Miền Trung Thái', 'ภาคกลาง', 'Thailand Tengah', 'Thai Tengah', '태국 중부식'),
    t('Northeastern', 'Đông Bắc Thái', 'อีสาน', 'Thailand Timur Laut', 'Thai Timur Laut', '태국 동북부식'),
    t('Southern', 'Miền Nam Thái', 'ปักษ์ใต้', 'Thailand Selatan', 'Thai Selatan', '태국 남부식'),
  ],
  ID: [
    t('Javanese', 'Kiểu Java', 'ชวา', 'Jawa', 'Jawa', '자바식'),
    t('Padang', 'Kiểu Padang', 'ปาดัง', 'Padang', 'Padang', '파당식'),
    t('Sundanese', 'Kiểu Sunda', 'ซุนดา', 'Sunda', 'Sunda', '순다식'),
  ],
  MY: [
    t('Malay', 'Kiểu Mã Lai', 'มลายู', 'Melayu', 'Melayu', '말레이식'),
    t('Chinese', 'Kiểu Hoa', 'จีน', 'Tionghoa', 'Cina', '중국식'),
  ],
};

/**
 * Kept out of the lists above because homeCooking appends it last for every country.
 */
const vegetarian = t('Vegetarian', 'Món chay', 'มังสวิรัติ', 'Vegetarian', 'Vegetarian', '채식');

/**
 * The duration table has one row for each pair of 1 to 8 eaters and 2 to 5 dishes, 32 in all. It
 * starts at 2 and adds 1 from five eaters and 1 from four dishes: 4 eaters with 3 dishes give 2, 6
 * eaters with 4 dishes give 4. The ranges in numberEater and numberDish repeat the limits of the
 * spans, so change them together or a choice may have no row. Taste names come from the English
 * text, "Central Thai" becoming CENTRAL_THAI, so rewording it also changes the name.
 */
export const homeCooking = (country: Country): Partial<Service> => ({
  defaultTaskTime: 18,
  detailCooking: {
    eaterAndDishToDuration: span(1, 8).flatMap((eater) =>
      span(2, 5).map((dish) => ({ eater, dish, duration: 2 + Number(eater >= 5) + Number(dish >= 4) })),
    ),
    goToMarket: { duration: 1 },
    haveFruit: { duration: 0.5 },
    numberEater: { from: 1, to: 8, default: 4 },
    numberDish: { from: 2, to: 5, default: 3 },
    taste: [...tastes[country.isoCode], vegetarian].map((text) =>
      named(text.en.toUpperCase().replaceAll(' ', '_'), text),
    ),
  },
});

// Groceries

/** What goods may cost, in amounts that somebody would name. */
const BUDGETS: Partial<Record<IsoCode, Service['estimatedAmountConfig']>> = {
  VN: { min: 100_000, max: 3_000_000, estimatedAmount: [200_000, 300_000, 500_000, 1_000_000] },
  TH: { min: 200, max: 5000, estimatedAmount: [300, 500, 1000, 2000] },
  ID: { min: 50_000, max: 2_000_000, estimatedAmount: [100_000, 200_000, 300_000, 500_000] },
};

/**
 * A country without a budget, such as MY, gets estimatedAmountConfig set to undefined; the key is
 * still present.
 */
export const groceries = ({ isoCode }: Country): Partial<Service> => ({
  goMarketWithStore: true,
  isOpenGoMarketDefault: true,
  estimatedAmountConfig: BUDGETS[isoCode],
});

// Disinfection

const band = (from: number, to: number, price: number) => ({ name: `${from}-${to}`, from, to, price });

/**
 * The name is built from the limits, so the first band is called 0-50. Neighbors share a limit: 50
 * ends one band and starts the next, and nothing here decides which of them it belongs to.
 */
const homes = [band(0, 50, 400_000), band(50, 100, 700_000), band(100, 200, 1_200_000)];
/**
 * Starts at 200, where the homes end, so the joined list has no gap from 0 to 4000.
 */
const halls = [band(200, 1000, 4_500_000), band(1000, 4000, 15_000_000)];

/**
 * Halls are added for TH alone, after the homes, which keeps the bands in rising order. Only the
 * price goes through the city's money; the area limits and the name stay as they are.
 */
export const disinfection = (country: Country): Partial<Service> => ({
  disinfectionDetail: {
    city: country.inCities(({ money }) => ({
      area: [...homes, ...(country.isoCode === 'TH' ? halls : [])].map((one) => ({ ...one, price: money(one.price) })),
    })),
  },
});
