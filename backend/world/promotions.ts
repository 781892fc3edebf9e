/*
 * Holds a country's promo codes as data, along with the texts that announce or refuse them.
 * `promotionsOf` gives the rules and `textsOf` turns one of them into a title and a line on its
 * condition; reductions tied to a way of paying are a separate list. Nothing here tests a booking
 * against a rule. Fixed amounts go through the country's `money`, while shares stay fractions in
 * every country.
 */
import type { Currency, IsoCode, PaymentMethod, ServiceName } from '../../src/lib/records/common.ts';
import type { PaymentMethodPromotion } from '../../src/lib/records/money.ts';
import { cities } from './cities.ts';
import type { Country } from './countries.ts';
import { discountText, moneyText, same, type Text, t } from './texts.ts';

/** A code with what it takes off, and the bookings that it is for. */
export interface PromotionRule {
  code: string;
  /** A percentage is a fraction. */
  value: { type: 'MONEY' | 'PERCENTAGE'; value: number };
  /**
   * Not read by `textsOf`: a rule limited by services alone would be announced as valid for every
   * service.
   */
  services?: ServiceName[];
  /** The price that it needs. */
  minimum?: number;
  city?: string;
  /**
   * Goes with `city`, and is the one of the two that the customer reads.
   */
  district?: string;
  /** Hours of the day. */
  between?: { from: number; to: number };
  /** Tasks of the next days only. */
  days?: number;
  /** The last moment for a task. */
  until?: string;
  /** The ways to pay that it goes with. */
  methods?: PaymentMethod[];
}

/**
 * The constant assertion keeps the type as the literal 'PERCENTAGE'; a plain string would not fit
 * the union in the rule.
 */
const share = (value: number) => ({ type: 'PERCENTAGE', value }) as const;

/**
 * The district of the last code is the first one listed under the main city. Should the city not
 * be found by name, the district is undefined and the rule names the city alone.
 */
export const promotionsOf = ({ isoCode, money, mainCity, secondCity }: Country): PromotionRule[] => [
  { code: 'HELLO10', value: share(0.1) },
  {
    code: 'CLEAN30',
    value: { type: 'MONEY', value: money(30_000) },
    services: ['CLEANING', 'DEEP_CLEANING', 'CLEANING_SUBSCRIPTION'],
    minimum: money(200_000),
  },
  { code: 'MORNING15', value: share(0.15), between: { from: 7, to: 12 } },
  { code: 'SOON20', value: share(0.2), days: 7 },
  { code: 'CITY20', value: share(0.2), city: secondCity },
  {
    code: 'NEARBY20',
    value: share(0.2),
    city: mainCity,
    district: cities[isoCode].find(({ name }) => name === mainCity)?.district[0]?.name,
  },
];

/** What a method of payment takes off by itself. */
export const methodPromotionsOf = ({ isoCode, money }: Country): PaymentMethodPromotion[] => {
  // Keyed by every country code, so a new country does not compile until it has a list, even an
  // empty one.
  const methods: Record<IsoCode, PaymentMethodPromotion['applyFor'][]> = {
    VN: ['SHOPEE_PAY'],
    TH: ['TRUE_MONEY', 'SHOPEE_PAY'],
    ID: [],
    MY: [],
  };
  // SHOPEE_PAY becomes SHOPEEPAY20. Replacing by a string touches the first underscore only, so a
  // name with two would keep the second.
  return methods[isoCode].map((applyFor) => ({
    applyFor,
    code: `${applyFor.replace('_', '')}20`,
    value: { type: 'MONEY', value: money(20_000) },
  }));
};

/** What a listed code promises, and which bookings it is for. */
export function textsOf(rule: PromotionRule, currency: Currency): { title: Text; content: Text } {
  // One condition is told, the first that is set: minimum, then hours, then days, then place. A
  // rule with both a minimum and hours would mention just the minimum.
  const { value, minimum, between, days, city, district } = rule;
  // Rounding hides what fractions leave behind: 0.07 * 100 is 7.000000000000001 in floating point.
  const off = value.type === 'MONEY' ? moneyText(value.value, currency) : same(`${Math.round(value.value * 100)}%`);
  const title = discountText(off);
  const place = district ?? city;
  const everyJob = t(
    'For every service',
    'Cho mọi dịch vụ',
    'ใช้ได้กับทุกบริการ',
    'Untuk semua layanan',
    'Untuk semua perkhidmatan',
    '모든 서비스',
  );
  // The wording speaks of home cleaning whatever `services` holds, so a minimum on another kind of
  // service needs a text of its own. A minimum of 0 counts as none.
  if (minimum) {
    const least = moneyText(minimum, currency);
    const content = t(
      `Home cleaning from ${least.en}`,
      `Giúp việc theo giờ từ ${least.vi}`,
      `แม่บ้านรายชั่วโมง ตั้งแต่ ${least.th}`,
      `Bersih-bersih rumah mulai ${least.id}`,
      `Cuci rumah bermula ${least.ms}`,
      `집 청소 ${least.ko}부터`,
    );
    return { title, content };
  }
  // The object is tested, not its hours, so a span from 0 works too. 7 to 12 reads "7:00 – 12:00"
  // in each language.
  if (between) {
    const hours = `${between.from}:00 – ${between.to}:00`;
    return { title, content: same(hours) };
  }
  if (days) {
    const content = t(
      `For bookings in the next ${days} days`,
      `Cho công việc trong ${days} ngày tới`,
      `สำหรับการจองภายใน ${days} วัน`,
      `Untuk pesanan ${days} hari ke depan`,
      `Untuk tempahan dalam ${days} hari`,
      `${days}일 안의 예약`,
    );
    return { title, content };
  }
  // A rule without any of these conditions, such as HELLO10, ends up with the text for every
  // service.
  return { title, content: place ? same(place) : everyJob };
}

/** What the customer reads when a code does not fit. */
export const refusalTexts = {
  CODE_INVALID: t(
    'We don’t know this promo code. Check the spelling.',
    'Mã khuyến mãi này chưa đúng. Bạn kiểm tra lại nhé.',
    'ไม่พบโค้ดส่วนลดนี้ ตรวจสอบตัวสะกดอีกครั้ง',
    'Kode promo ini tidak ditemukan. Cek lagi ejaannya.',
    'Kod promo ini tidak ditemui. Semak ejaannya.',
    '없는 할인 코드예요. 철자를 확인해 주세요.',
  ),
  CODE_USED: t(
    'You have already used this code.',
    'Bạn đã dùng mã này rồi.',
    'คุณใช้โค้ดนี้ไปแล้ว',
    'Kode ini sudah kamu pakai.',
    'Anda sudah guna kod ini.',
    '이미 사용한 코드예요.',
  ),
  CODE_EXPIRED: t(
    'This code is only for bookings in the next few days.',
    'Mã này chỉ dùng cho công việc trong vài ngày tới.',
    'โค้ดนี้ใช้ได้กับการจองในอีกไม่กี่วันนี้เท่านั้น',
    'Kode ini hanya untuk pesanan beberapa hari ke depan.',
    'Kod ini hanya untuk tempahan beberapa hari akan datang.',
    '며칠 안의 예약에만 쓸 수 있는 코드예요.',
  ),
  NOT_APPLY_PAYMENT_METHOD: t(
    'This code doesn’t go with this payment method.',
    'Mã này không dùng được với phương thức thanh toán này.',
    'โค้ดนี้ใช้กับวิธีชำระเงินนี้ไม่ได้',
    'Kode ini tidak berlaku untuk metode pembayaran ini.',
    'Kod ini tidak sah untuk kaedah pembayaran ini.',
    '이 결제 수단으로는 쓸 수 없는 코드예요.',
  ),
  NOT_APPLY_SERVICE: t(
    'This code is for another service.',
    'Mã này dành cho dịch vụ khác.',
    'โค้ดนี้ใช้กับบริการอื่น',
    'Kode ini untuk layanan lain.',
    'Kod ini untuk perkhidmatan lain.',
    '다른 서비스에 쓰는 코드예요.',
  ),
  CODE_MIN_ORDER_VALUE_NOT_REACHED: t(
    'The price is too low for this code.',
    'Giá chưa đủ để dùng mã này.',
    'ยอดยังไม่ถึงขั้นต่ำของโค้ดนี้',
    'Harganya belum cukup untuk kode ini.',
    'Harga belum cukup untuk kod ini.',
    '이 코드를 쓰기에는 금액이 부족해요.',
  ),
  CODE_ERROR_CONDITION_CITY: t(
    'This code is for another city.',
    'Mã này dành cho thành phố khác.',
    'โค้ดนี้ใช้ในเมืองอื่น',
    'Kode ini untuk kota lain.',
    'Kod ini untuk bandar lain.',
    '다른 도시에서 쓰는 코드예요.',
  ),
  CODE_ERROR_CONDITION_DISTRICT: t(
    'This code is for another district.',
    'Mã này dành cho quận khác.',
    'โค้ดนี้ใช้ในเขตอื่น',
    'Kode ini untuk wilayah lain.',
    'Kod ini untuk daerah lain.',
    '다른 구역에서 쓰는 코드예요.',
  ),
  CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: t(
    'This code is for another time of day.',
    'Mã này dành cho khung giờ khác.',
    'โค้ดนี้ใช้ในช่วงเวลาอื่น',
    'Kode ini untuk jam lain.',
    'Kod ini untuk waktu lain.',
    '다른 시간대에 쓰는 코드예요.',
  ),
};
