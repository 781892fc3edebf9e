/*
 * Builds the list of things that points can buy in one country. Three tables hold the raw rows:
 * gifts of partner brands, vouchers for bookings and envelopes of money for taskers. rewardsOf
 * turns each row into a present with the matching helper of presents.ts, wraps it in an Incentive
 * record and then drops the categories that the caller did not ask for. Amounts in the tables are
 * in đồng and titles come in six languages, so the helpers get the country as well.
 */
import type { Incentive } from '../../src/lib/records/rewards.ts';
import type { Service } from '../../src/lib/records/services.ts';
import { writeTime } from '../localTime.ts';
import type { Country } from '../world/countries.ts';
import { type Text, t } from '../world/texts.ts';
import type { BrandName } from './brands.ts';
import { luckyMoney, type Present, partnerGift, type VoucherRow, voucher } from './presents.ts';

/** A present that points buy. */
export interface Reward {
  /**
   * What is shown of the reward. Its _id is the key by which other code finds the reward again, as
   * controlRewards does.
   */
  incentive: Incentive;
  /** A category of the settings. */
  category: string;
  /** Whole per cent less while the flash sale runs. */
  sale?: number;
  /**
   * What the buyer receives. giveGift copies its gift under a new id, so one reward can be handed
   * out many times.
   */
  present: Present;
}

/**
 * What the three tables share. The name becomes the end of the reward's id, so it has to be unique
 * across all three: a lookup by id takes the first match.
 */
interface Row {
  /** Of its picture too. */
  name: string;
  /**
   * The row is offered if the list of categories given to rewardsOf has this very string; a value
   * that is missing there hides it without an error.
   */
  category: 'FOOD' | 'SHOPPING' | 'BEAUTY' | 'HEALTH' | 'VINDARO' | 'LIXI_TASKER';
  /**
   * Points to pay now. Beside an originalPoint this is already the lower price. 0 is a valid
   * price, as in voucherWelcome.
   */
  point: number;
  /** Before it became a deal. */
  originalPoint?: number;
  /**
   * Passed on as it is. Nothing here takes the per cent off: rewardCake keeps its 240 points
   * beside a sale of 40.
   */
  sale?: number;
}

/**
 * Rows for partnerGift. Each brings its brand and its own title, while the vouchers and envelopes
 * further down have neither and get their titles from the helpers.
 */
const partners: (Row & { brand: BrandName; title: Text })[] = [
  {
    name: 'rewardCoffee',
    category: 'FOOD',
    brand: 'mokavi',
    point: 200,
    title: t('Any coffee', 'Một ly cà phê', 'กาแฟหนึ่งแก้ว', 'Segelas kopi', 'Secawan kopi', '커피 한 잔'),
  },
  {
    name: 'rewardFlowers',
    category: 'SHOPPING',
    brand: 'florimi',
    point: 450,
    title: t('A small bouquet', 'Một bó hoa nhỏ', 'ช่อดอกไม้เล็ก', 'Buket kecil', 'Jambangan kecil', '작은 꽃다발'),
  },
  {
    name: 'rewardCinema',
    category: 'SHOPPING',
    brand: 'popolun',
    point: 600,
    title: t('A cinema ticket', 'Một vé xem phim', 'ตั๋วหนังหนึ่งใบ', 'Tiket bioskop', 'Tiket wayang', '영화 관람권'),
  },
  {
    name: 'rewardBubbleTea',
    category: 'FOOD',
    brand: 'mokavi',
    point: 140,
    originalPoint: 180,
    title: t('A bubble tea', 'Một ly trà sữa', 'ชานมไข่มุกหนึ่งแก้ว', 'Segelas boba', 'Secawan teh boba', '버블티 한 잔'),
  },
  {
    name: 'rewardNoodles',
    category: 'FOOD',
    brand: 'nudelo',
    point: 300,
    originalPoint: 380,
    title: t('A bowl of noodles', 'Một tô mì', 'บะหมี่หนึ่งชาม', 'Semangkuk mi', 'Semangkuk mi', '국수 한 그릇'),
  },
  {
    name: 'rewardCake',
    category: 'FOOD',
    brand: 'mokavi',
    point: 240,
    sale: 40,
    title: t('A slice of cake', 'Một miếng bánh kem', 'เค้กหนึ่งชิ้น', 'Sepotong kue', 'Sepotong kek', '조각 케이크'),
  },
  {
    name: 'rewardIceCream',
    category: 'FOOD',
    brand: 'nudelo',
    point: 160,
    title: t(
      'Two scoops of ice cream',
      'Hai viên kem',
      'ไอศกรีมสองลูก',
      'Dua skup es krim',
      'Dua skup aiskrim',
      '아이스크림 두 스쿱',
    ),
  },
  {
    name: 'rewardCroissant',
    category: 'FOOD',
    brand: 'mokavi',
    point: 120,
    title: t('A croissant', 'Một bánh sừng bò', 'ครัวซองต์หนึ่งชิ้น', 'Satu croissant', 'Sebiji croissant', '크루아상 한 개'),
  },
  {
    name: 'rewardVegetables',
    category: 'SHOPPING',
    brand: 'kartani',
    point: 700,
    title: t(
      'A basket of vegetables',
      'Một giỏ rau củ',
      'ผักสดหนึ่งตะกร้า',
      'Sekeranjang sayur',
      'Sebakul sayur',
      '채소 한 바구니',
    ),
  },
  {
    name: 'rewardBook',
    category: 'SHOPPING',
    brand: 'kartani',
    point: 320,
    title: t('A paperback', 'Một cuốn sách', 'หนังสือหนึ่งเล่ม', 'Satu buku', 'Sebuah buku', '책 한 권'),
  },
  {
    name: 'rewardPlant',
    category: 'SHOPPING',
    brand: 'florimi',
    point: 420,
    sale: 30,
    title: t('A potted plant', 'Một chậu cây xanh', 'ต้นไม้หนึ่งกระถาง', 'Tanaman pot', 'Pokok dalam pasu', '화분 하나'),
  },
  {
    name: 'rewardHaircut',
    category: 'BEAUTY',
    brand: 'savika',
    point: 820,
    title: t(
      'A haircut',
      'Một lần cắt tóc',
      'ตัดผมหนึ่งครั้ง',
      'Satu kali potong rambut',
      'Sekali gunting rambut',
      '헤어 커트 1회',
    ),
  },
  {
    name: 'rewardNails',
    category: 'BEAUTY',
    brand: 'savika',
    point: 650,
    sale: 20,
    title: t(
      'A manicure',
      'Một lần làm móng tay',
      'ทำเล็บมือหนึ่งครั้ง',
      'Satu kali manikur',
      'Sekali manikur',
      '손톱 관리 1회',
    ),
  },
  {
    name: 'rewardLipstick',
    category: 'BEAUTY',
    brand: 'savika',
    point: 540,
    title: t('A lipstick', 'Một thỏi son', 'ลิปสติกหนึ่งแท่ง', 'Satu lipstik', 'Sebatang gincu', '립스틱 한 개'),
  },
  {
    name: 'rewardSpa',
    category: 'BEAUTY',
    brand: 'savika',
    point: 1600,
    title: t(
      'An hour at the spa',
      'Một giờ thư giãn ở spa',
      'สปาหนึ่งชั่วโมง',
      'Satu jam di spa',
      'Sejam di spa',
      '스파 1시간',
    ),
  },
  {
    name: 'rewardVitamins',
    category: 'HEALTH',
    brand: 'medira',
    point: 360,
    title: t(
      'A month of vitamins',
      'Vitamin dùng một tháng',
      'วิตามินหนึ่งเดือน',
      'Vitamin sebulan',
      'Vitamin sebulan',
      '비타민 한 달분',
    ),
  },
  {
    name: 'rewardDentist',
    category: 'HEALTH',
    brand: 'medira',
    point: 900,
    title: t('A dental check-up', 'Một lần khám răng', 'ตรวจฟันหนึ่งครั้ง', 'Periksa gigi', 'Pemeriksaan gigi', '치과 검진'),
  },
  {
    name: 'rewardSwimming',
    category: 'HEALTH',
    brand: 'medira',
    point: 180,
    title: t(
      'A day at the pool',
      'Một ngày ở hồ bơi',
      'ว่ายน้ำหนึ่งวัน',
      'Sehari di kolam renang',
      'Sehari di kolam renang',
      '수영장 1일권',
    ),
  },
];

/**
 * Each row has either a fixed amount in dong or a share, and some name a service or a payment
 * method. past.ts looks up voucherCleaning, voucherSofa and voucherAnything by name, so a new name
 * there changes what the demo customers have.
 */
const vouchers: (Row & VoucherRow)[] = [
  { name: 'voucherCleaning', category: 'VINDARO', point: 200, dong: 20_000, service: 'CLEANING' },
  { name: 'voucherAnything', category: 'VINDARO', point: 480, dong: 50_000, sale: 25 },
  { name: 'voucherAirConditioner', category: 'VINDARO', point: 150, share: 0.1, service: 'AIR_CONDITIONER_SERVICE' },
  { name: 'voucherSofa', category: 'VINDARO', point: 280, dong: 30_000, service: 'SofaCleaning', method: 'CREDIT' },
  { name: 'voucherLaundry', category: 'VINDARO', point: 260, originalPoint: 340, dong: 40_000, service: 'LAUNDRY' },
  { name: 'voucherDeepCleaning', category: 'VINDARO', point: 1240, dong: 120_000, service: 'DEEP_CLEANING' },
  { name: 'voucherWelcome', category: 'VINDARO', point: 0, dong: 15_000 },
];

/**
 * Money for a tasker, at 100 đồng a point in each row: 200 points for 20,000.
 */
const envelopes: (Row & { dong: number })[] = [
  { name: 'luckyMoney20', category: 'LIXI_TASKER', point: 200, dong: 20_000 },
  { name: 'luckyMoney50', category: 'LIXI_TASKER', point: 500, dong: 50_000 },
  { name: 'luckyMoney100', category: 'LIXI_TASKER', point: 1000, dong: 100_000 },
];

/**
 * Counts from the machine's own clock in steps of exactly 24 hours: 60 days are 5,184,000,000 ms.
 * The time of day stays as it is, unlike endOfDay in gifts.ts, which goes to the end of a local
 * day.
 */
export const daysFromNow = (days: number) => writeTime(Date.now() + days * 86_400_000);

/** What the catalogue of a country offers, the newest first. */
export function rewardsOf(country: Country, services: readonly Service[], categories: readonly string[]): Reward[] {
  // Worked out once, so that all rewards of one call share the same end. It does not move on
  // later.
  const endDate = daysFromNow(60);
  // Joins a row and its present: name and prices come from the row; title, picture, brand and
  // source from the present.
  const reward = ({ name, category, point, originalPoint, sale }: Row, present: Present): Reward => {
    const { title, image, brandInfo, source } = present.gift;
    // Ids look like vn-rewardCoffee, with the country's code in lower case. An originalPoint adds
    // a rounded discount: 140 instead of 180 points is 1 - 0.778 = 0.222, so 22. Without it
    // neither field is there, and 0 is skipped too, so nothing is divided by zero.
    const incentive: Incentive = {
      _id: `${country.isoCode.toLowerCase()}-${name}`,
      title,
      image,
      from: source,
      brandInfo,
      brandText: brandInfo?.text,
      point,
      ...(originalPoint && { originalPoint, discountPercent: Math.round((1 - point / originalPoint) * 100) }),
      isShowRedeem: true,
      endDate,
    };
    // The category stays outside the incentive, where the filter below and pastGifts read it.
    return { incentive, category, sale, present };
  };
  // Partners first, then vouchers, then envelopes, each in table order, and the filter keeps that
  // order. pastGifts depends on it, as it treats gifts by their position. Presents are built for
  // hidden rows too, since the filter comes last.
  return [
    ...partners.map((row) => reward(row, partnerGift(country, row.brand, row.title, row.name))),
    ...vouchers.map((row) => reward(row, voucher(country, services, row, row.name))),
    ...envelopes.map((row) => reward(row, luckyMoney(country, row.dong, row.name))),
  ].filter(({ category }) => categories.includes(category));
}
