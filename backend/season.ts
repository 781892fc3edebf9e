/*
 * Opens and closes the booking season around the Lunar New Year for one country. The control
 * request is checked by seasonSchema and passed to setSeason, which works out the dates in the
 * country's time zone and writes them to the settings, the catalogue and world.preBookings. The
 * entry in preBookings is also the switch that isFestive reads, so prices rise only while a season
 * is open.
 */
import { z } from 'zod';
import { type IsoCode, isoCodeSchema, serviceNameSchema } from '../src/lib/records/common.ts';
import type { SpecialPreBooking } from '../src/lib/records/foundation.ts';
import type { TetBookingDates } from '../src/lib/records/services.ts';
import { ORIGIN } from './address.ts';
import type { Control } from './control.ts';
import { refuse } from './failures.ts';
import { localTime, momentOf } from './localTime.ts';
import type { World } from './model.ts';
import { same, t } from './world/texts.ts';

// The weeks around the Lunar New Year, for which people book their help long before. There is no season until
// `/control/season` begins one.

/** By the clock of Vietnam, which now and then begins the year a day before China. */
const NEW_YEARS = [
  '2025-01-29',
  '2026-02-17',
  '2027-02-06',
  '2028-01-26',
  '2029-02-13',
  '2030-02-02',
  '2031-01-23',
  '2032-02-11',
  '2033-01-31',
  '2034-02-19',
  '2035-02-08',
];
const DAY = 86_400_000;
/**
 * Date-only texts are parsed as midnight UTC, so the result is a whole number whatever the
 * server's time zone, and negative when "to" comes first: from 2026-02-17 to 2026-02-14 is -3.
 */
const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;
/**
 * Counts in UTC, where every day has 24 hours: 2026-02-17 with -14 gives 2026-02-03.
 */
const addDays = (day: string, days: number) => new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);

/** Days before and after New Year's Day on which the season is open, and on which work costs more. */
const OPEN = { before: 14, after: 9 };
/**
 * Both ends count, which makes seven days: for 2026-02-17, from 14 to 20 February.
 */
const FESTIVE = { before: 3, after: 3 };

/** Whether families are at home that day and taskers hard to find, while the season runs. */
export const isFestive = (world: World, country: IsoCode, day: string): boolean =>
  Boolean(world.preBookings[country]) &&
  NEW_YEARS.some((newYear) => {
    const distance = daysBetween(newYear, day);
    return distance >= -FESTIVE.before && distance <= FESTIVE.after;
  });

/**
 * One object shared by every service on offer. Each text stands in the order that t takes:
 * English, Vietnamese, Thai, Indonesian, Malay, Korean.
 */
const note: TetBookingDates['note'] = {
  title: t(
    'Booking for Tet',
    'Đặt trước cho Tết',
    'จองช่วงเทศกาลเต๊ต',
    'Pesan untuk Tet',
    'Tempahan untuk Tet',
    '뗏 기간 예약',
  ),
  content: [
    t(
      'Choose your day early\nThe best hours go first',
      'Chọn ngày sớm\nGiờ đẹp thường hết trước',
      'เลือกวันแต่เนิ่นๆ\nเวลาดีๆ เต็มก่อน',
      'Pilih hari lebih awal\nJam favorit cepat penuh',
      'Pilih hari lebih awal\nMasa terbaik cepat penuh',
      '미리 날짜를 정하세요\n좋은 시간은 먼저 마감돼요',
    ),
    t(
      'Pay when you book\nBy card or zuPay',
      'Thanh toán khi đặt\nBằng thẻ hoặc zuPay',
      'ชำระเงินตอนจอง\nด้วยบัตรหรือ zuPay',
      'Bayar saat memesan\nDengan kartu atau zuPay',
      'Bayar semasa menempah\nDengan kad atau zuPay',
      '예약할 때 결제해요\n카드나 zuPay로 결제할 수 있어요',
    ),
    t(
      'Changed your mind?\nCanceling is free until a tasker accepts',
      'Bạn đổi ý?\nHủy miễn phí khi chưa có Tasker nhận việc',
      'เปลี่ยนใจได้\nยกเลิกฟรีจนกว่าจะมีผู้ให้บริการรับงาน',
      'Berubah pikiran?\nBatal gratis sampai ada mitra yang menerima',
      'Berubah fikiran?\nPembatalan percuma sehingga ada petugas menerima',
      '마음이 바뀌었나요?\n헬퍼가 수락하기 전에는 무료로 취소돼요',
    ),
  ],
  detailNote: t(
    'Around New Year’s Day work costs more. You see the price before you book.',
    'Những ngày sát Tết giá cao hơn. Bạn xem giá trước khi đặt.',
    'วันใกล้ปีใหม่ราคาสูงขึ้น เห็นราคาก่อนจอง',
    'Di sekitar hari raya harganya lebih tinggi. Harganya terlihat sebelum kamu pesan.',
    'Sekitar hari raya harganya lebih tinggi. Harga dipaparkan sebelum anda tempah.',
    '설날 전후에는 요금이 더 나와요. 예약 전에 금액을 확인할 수 있어요.',
  ),
};

/**
 * Made anew for each opening, so countries do not share one object. Cash is not among the payment
 * methods.
 */
const event = (): SpecialPreBooking => {
  const sky = `${ORIGIN}/pictures/headerTet.svg`;
  return {
    name: 'Lunar New Year',
    paymentMethods: ['CREDIT', 'CARD'],
    appConfig: { cacheImages: [{ image: sky }], headerImage: same(sky) },
  };
};

/**
 * A strict object, so a misspelt field is refused instead of being ignored.
 */
const seasonSchema = z.strictObject({
  isoCode: isoCodeSchema,
  /** False ends it. */
  isOpen: z.boolean().default(true),
  /** What can be booked ahead. */
  services: z
    .array(serviceNameSchema)
    .default(['CLEANING', 'DEEP_CLEANING', 'AIR_CONDITIONER_SERVICE', 'SofaCleaning', 'WASHING_MACHINE']),
  /** New Year's Day, "2027-02-06"; the next one when left out. */
  newYear: z.iso.date().optional(),
});

function setSeason(world: World, { isoCode, isOpen, services, newYear }: z.infer<typeof seasonSchema>) {
  // The first city speaks for the whole country; a country without cities counts in UTC.
  const timezone = world.cities[isoCode][0]?.timezone ?? 'UTC';
  const today = localTime(world.clock.now(), timezone).date;
  // ISO dates sort as text, so ">" finds the next one. On New Year's Day itself the following year
  // is taken. From 2035-02-08 on the list has none left and newYear has to be sent. The refusal
  // comes before the first write, so the world stays as it was.
  const day =
    newYear ?? NEW_YEARS.find((one) => one > today) ?? refuse('BAD_REQUEST', { message: 'newYear is needed' });
  const startOf = (distance: number) => momentOf(addDays(day, distance), 0, 0, timezone).toISOString();
  // toDate is the midnight after the last open day, hence the + 1: nine days after 17 February is
  // the 26th, and the season ends as the 27th begins.
  const bookTaskTime = { fromDate: startOf(-OPEN.before), toDate: startOf(OPEN.after + 1) };

  world.settings[isoCode].isHaveEventConfig = isOpen;
  world.preBookings[isoCode] = isOpen ? event() : undefined;
  // Settings and catalogue both list services, and both have to agree. Services not on offer are
  // cleared as well, so opening again with a shorter list, or closing, leaves no old dates behind.
  for (const service of [...world.settings[isoCode].services, ...world.catalogue[isoCode]]) {
    const isOffered = isOpen && services.includes(service.name);
    service.isTet = isOffered;
    service.tetBookingDates = isOffered ? { bookTaskTime, note } : undefined;
  }
  return { ...bookTaskTime, newYear: day };
}

export const controlSeason = (control: Control, world: World) =>
  control('season', seasonSchema, (season) => setSeason(world, season));
