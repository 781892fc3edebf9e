/*
 * Defines the voucher packages and works them out for one country. The table holds amounts in đồng
 * and titles in six languages. packagesOf turns each row into two views of the same content:
 * combo, the record that is shown and paid for, and vouchers, the presents that fill in
 * packageSales.ts hands out. Both follow the order of the row's vouchers, and heldPackageDetail
 * matches them by position.
 */
import type { ComboVoucher, ComboVoucherType } from '../../src/lib/records/rewards.ts';
import type { Service } from '../../src/lib/records/services.ts';
import type { Country } from '../world/countries.ts';
import { type Text, t } from '../world/texts.ts';
import { type Present, type VoucherRow, voucher } from './presents.ts';

/** Vouchers that are sold together, once or for each period until the customer cancels. */
export interface VoucherPackage {
  /**
   * Type and days are required here because selling depends on them: the type decides whether a
   * package renews, the days how long a period lasts.
   */
  combo: ComboVoucher & { type: ComboVoucherType; numberOfDayDueDate: number };
  /**
   * Patterns to copy from: giveGift makes a gift of its own from the present, as many times as
   * quantity says in each period.
   */
  vouchers: { present: Present; quantity: number }[];
}

interface Row {
  /**
   * Becomes the end of the package's id and names its picture, with Small added for the thumbnail.
   * past.ts finds packages by it.
   */
  name: string;
  type: ComboVoucherType;
  /**
   * Length of one period, at whose end the package and its vouchers run out together. The dates in
   * past.ts were chosen to fit these numbers, so change both.
   */
  days: number;
  /** In ₫, as are the vouchers. */
  price: number;
  title: Text;
  /**
   * The amount is required, because the worth of a package is summed from it; a voucher with just
   * a share has no fixed amount to add.
   */
  vouchers: (VoucherRow & { dong: number; quantity: number })[];
}

/**
 * A price of 0 makes a package free: buyPackage refuses it and takeFreePackage hands it out. The
 * others cost less than their vouchers are worth, such as 99,000 for 5 × 30,000 = 150,000. The
 * order matters as well, since past.ts takes the first voucher of the last package.
 */
const rows: Row[] = [
  {
    name: 'packageCleaning',
    type: 'COMBO_VOUCHER',
    days: 60,
    price: 99_000,
    title: t(
      'Clean home pack',
      'Gói nhà sạch',
      'แพ็กบ้านสะอาด',
      'Paket rumah bersih',
      'Pakej rumah bersih',
      '깨끗한 집 패키지',
    ),
    vouchers: [{ service: 'CLEANING', dong: 30_000, quantity: 5 }],
  },
  {
    name: 'packageMonthly',
    type: 'SUBSCRIPTION',
    days: 30,
    price: 49_000,
    title: t('Every month', 'Gói mỗi tháng', 'แพ็กทุกเดือน', 'Paket setiap bulan', 'Pakej setiap bulan', '매달 패키지'),
    vouchers: [{ dong: 20_000, quantity: 4 }],
  },
  {
    name: 'packageFreshAir',
    type: 'COMBO_VOUCHER',
    days: 90,
    price: 129_000,
    title: t(
      'Fresh air pack',
      'Gói không khí trong lành',
      'แพ็กอากาศสดชื่น',
      'Paket udara segar',
      'Pakej udara segar',
      '상쾌한 공기 패키지',
    ),
    vouchers: [
      { service: 'AIR_CONDITIONER_SERVICE', dong: 40_000, quantity: 2 },
      { service: 'SofaCleaning', dong: 50_000, quantity: 2 },
    ],
  },
  {
    name: 'packageSeason',
    type: 'SUBSCRIPTION',
    days: 90,
    price: 139_000,
    title: t(
      'Every season',
      'Gói mỗi quý',
      'แพ็กทุกสามเดือน',
      'Paket setiap 3 bulan',
      'Pakej setiap 3 bulan',
      '석 달 패키지',
    ),
    vouchers: [
      { service: 'CLEANING', dong: 30_000, quantity: 6 },
      { service: 'LAUNDRY', dong: 20_000, quantity: 3 },
    ],
  },
  {
    name: 'packageDeepCleaning',
    type: 'COMBO_VOUCHER',
    days: 120,
    price: 149_000,
    title: t(
      'Big clean pack',
      'Gói tổng vệ sinh',
      'แพ็กบิ๊กคลีนนิ่ง',
      'Paket deep cleaning',
      'Pakej cuci menyeluruh',
      '대청소 패키지',
    ),
    vouchers: [{ service: 'DEEP_CLEANING', dong: 100_000, quantity: 2 }],
  },
  {
    name: 'packageFree',
    type: 'COMBO_VOUCHER',
    days: 30,
    price: 0,
    title: t('Getting started', 'Gói làm quen', 'แพ็กเริ่มต้น', 'Paket perkenalan', 'Pakej permulaan', '첫걸음 패키지'),
    vouchers: [{ dong: 15_000, quantity: 2 }],
  },
];

/**
 * Keyed by the type of the package, so a further type needs its text here.
 */
const contents = {
  COMBO_VOUCHER: t(
    'Vouchers for your next bookings, all at once.',
    'Voucher cho những lần đặt tới, nhận ngay một lượt.',
    'คูปองสำหรับการจองครั้งต่อไป รับครบในครั้งเดียว',
    'Voucher untuk pesanan berikutnya, langsung semua.',
    'Baucar untuk tempahan seterusnya, dapat semua sekali gus.',
    '다음 예약에 쓸 쿠폰을 한 번에 받아요.',
  ),
  SUBSCRIPTION: t(
    'New vouchers for each period. Cancel whenever you like.',
    'Mỗi kỳ có voucher mới. Bạn hủy lúc nào cũng được.',
    'รับคูปองใหม่ทุกรอบ ยกเลิกได้ทุกเมื่อ',
    'Voucher baru di setiap periode. Bisa dibatalkan kapan saja.',
    'Baucar baharu setiap tempoh. Boleh dibatalkan bila-bila masa.',
    '기간마다 새 쿠폰을 받아요. 언제든 취소할 수 있어요.',
  ),
};

const terms = t(
  '- One voucher for each booking\n- For bookings that begin before the vouchers expire\n- They can’t be exchanged for money',
  '- Mỗi công việc dùng một voucher\n- Dùng cho công việc bắt đầu trước khi voucher hết hạn\n- Voucher không đổi thành tiền',
  '- ใช้ได้หนึ่งคูปองต่อการจอง\n- ใช้กับการจองที่เริ่มก่อนคูปองหมดอายุ\n- คูปองแลกเป็นเงินไม่ได้',
  '- Satu voucher untuk satu pesanan\n- Untuk pesanan yang mulai sebelum voucher berakhir\n- Tidak bisa diuangkan',
  '- Satu baucar untuk satu tempahan\n- Untuk tempahan yang bermula sebelum baucar tamat\n- Tidak boleh ditukar kepada wang',
  '- 예약마다 쿠폰 한 장\n- 쿠폰이 만료되기 전에 시작하는 예약에 쓸 수 있어요\n- 현금으로 바꿀 수 없어요',
);

/**
 * The same rows serve each country. The ids differ by its code, as in vn-packageFree, which keeps
 * held packages of two countries apart.
 */
export const packagesOf = (country: Country, services: readonly Service[]): VoucherPackage[] =>
  rows.map(({ name, type, days, price, title, vouchers: held }) => {
    // The quantity is split off, so that voucher gets the plain row.
    const vouchers = held.map(({ quantity, ...row }) => {
      // The gift is changed in place on the next step, before giveGift copies it. With isAllUsers
      // at false, takeSharedGift refuses to pass the voucher on unless isSharePublic is set.
      const present = voucher(country, services, row);
      // Whoever has paid for them keeps them.
      present.gift.applyFor = { ...present.gift.applyFor, isAllUsers: false };
      // Converted for each voucher, so that the list of contents and the sum for cost use the same
      // figure.
      return { present, quantity, price: country.money(row.dong) };
    });
    // cost is the worth of all vouchers, price what the package is sold for. For packageSeason
    // that is 6 × 30,000 + 3 × 20,000 = 240,000 against 139,000, before the country's conversion.
    return {
      combo: {
        _id: `${country.isoCode.toLowerCase()}-${name}`,
        title,
        content: contents[type],
        image: country.picture(name),
        thumbnail: country.picture(`${name}Small`),
        cost: vouchers.reduce((total, one) => total + one.price * one.quantity, 0),
        price: country.money(price),
        currency: country.currency,
        termsAndCondition: terms,
        vouchers: vouchers.map(({ present: { gift }, quantity, price: each }) => ({
          title: gift.title,
          quantity,
          price: each,
          image: country.picture('voucherAnythingSmall'),
        })),
        type,
        numberOfDayDueDate: days,
      },
      vouchers,
    };
  });
