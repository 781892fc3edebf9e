/*
 * Builds the presents that the shop, the boxes and the referrals hand out: vouchers for a booking,
 * gifts of partner brands and lucky money for a tasker. Each builder takes a Country, which turns
 * an amount in ₫ into its own money and finds the picture. The result is a template without an
 * owner: what the customer reads is in gift, and what the present is worth stands beside it in
 * discount or luckyMoney. A partner's gift has neither.
 */
import type { PaymentMethod, ServiceName } from '../../src/lib/records/common.ts';
import type { Service } from '../../src/lib/records/services.ts';
import type { Gift } from '../records.ts';
import type { Country } from '../world/countries.ts';
import type { PromotionRule } from '../world/promotions.ts';
import { discountText, moneyText, same, type Text, t } from '../world/texts.ts';
import { type BrandName, brandInfoOf, partnerOf } from './brands.ts';

/** Something that a customer can be given, again and again: each gift made of it gets its own id, code and expiry. */
export interface Present {
  gift: Omit<Gift, '_id' | 'type'>;
  /** What its code takes off a booking. */
  discount?: Omit<PromotionRule, 'code'>;
  /** What a tasker gets. */
  luckyMoney?: number;
}

const atPartner = t(
  'Show this code when you pay. It works once.',
  'Bạn đưa mã này khi thanh toán nhé. Mã dùng được một lần.',
  'แสดงโค้ดนี้ตอนชำระเงิน ใช้ได้หนึ่งครั้ง',
  'Tunjukkan kode ini saat membayar. Berlaku sekali.',
  'Tunjukkan kod ini semasa membayar. Sah sekali sahaja.',
  '결제할 때 이 코드를 보여 주세요. 한 번 쓸 수 있어요.',
);

const atBooking = t(
  'For one booking that begins before it expires. Choose this code on the last step.',
  'Dùng cho một công việc bắt đầu trước khi mã hết hạn. Bạn chọn mã ở bước cuối khi đặt nhé.',
  'ใช้กับการจองหนึ่งครั้งที่เริ่มก่อนโค้ดหมดอายุ เลือกโค้ดนี้ในขั้นตอนสุดท้าย',
  'Untuk satu pesanan yang mulai sebelum kodenya berakhir. Pilih kode ini di langkah terakhir.',
  'Untuk satu tempahan yang bermula sebelum kod tamat. Pilih kod ini pada langkah terakhir.',
  '만료 전에 시작하는 예약 한 건에 쓸 수 있어요. 예약 마지막 단계에서 이 코드를 선택하세요.',
);

const forTasker = t(
  'Give it to a tasker who has done well.',
  'Gửi tặng Tasker đã làm tốt.',
  'มอบให้ผู้ให้บริการที่ทำงานได้ดี',
  'Berikan kepada mitra yang kerjanya bagus.',
  'Berikan kepada petugas yang bekerja dengan baik.',
  '수고한 헬퍼에게 선물하세요.',
);

/**
 * Lowers the first letter alone, for a text that ends up in the middle of a title.
 */
const small = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);

function discountTitle(off: Text, service?: Service): Text {
  const plain = discountText(off);
  if (!service) return plain;
  const { en, vi, th, id, ms = en, ko } = service.text;
  // English puts the discount first, the other languages the service. An English name that begins
  // with two capitals is taken for an abbreviation and keeps them: "AC cleaning" stays, while
  // "Cleaning" becomes "cleaning".
  return t(
    `${plain.en} ${/^[A-Z]{2}/.test(en) ? en : small(en)}`,
    `${vi}: ${small(plain.vi)}`,
    `${th} ${plain.th}`,
    `${id}: ${small(plain.id)}`,
    `${ms}: ${small(plain.ms)}`,
    `${ko} ${plain.ko}`,
  );
}

/** Without a service it is good for every booking. */
export interface VoucherRow {
  /** In ₫. */
  dong?: number;
  /** As a fraction. */
  share?: number;
  service?: ServiceName;
  method?: PaymentMethod;
}

/**
 * A share goes before an amount: with share 0.2 the title says 20% and the rule takes a PERCENTAGE
 * of 0.2, whatever dong is. Title and rule are made from the same values, so that the customer
 * reads what the booking takes off.
 */
export function voucher(
  { currency, money, picture }: Country,
  services: readonly Service[],
  { dong = 0, share, service: name, method }: VoucherRow,
  image = 'voucherAnything',
): Present {
  // Stays undefined when the row names no service; then the title is the bare discount and
  // applyFor lists no service, which the shop reads as good for all of them.
  const service = services.find((one) => one.name === name);
  const amount = money(dong);
  // Undefined without a method, so that the spreads below leave the field out instead of setting
  // an empty list.
  const methods = method && [method];
  return {
    gift: {
      title: discountTitle(share ? same(`${share * 100}%`) : moneyText(amount, currency), service),
      content: atBooking,
      image: picture(image),
      brandInfo: brandInfoOf('vindaro'),
      source: 'SYSTEM',
      applyFor: { service: service ? [service._id] : [], isAllUsers: true, isSharePublic: false },
      ...(methods && { paymentMethods: methods }),
    },
    discount: {
      value: share ? { type: 'PERCENTAGE', value: share } : { type: 'MONEY', value: amount },
      ...(name && { services: [name] }),
      ...(methods && { methods }),
    },
  };
}

/**
 * Without a discount there is nothing to take off a booking, so rewardsForService passes it over.
 */
export const partnerGift = ({ isoCode, picture }: Country, brand: BrandName, title: Text, image: string): Present => ({
  gift: {
    title,
    content: atPartner,
    image: picture(image),
    brandInfo: brandInfoOf(brand),
    source: 'SYSTEM_WITH_PARTNER',
    ...partnerOf(brand, isoCode),
  },
});

export function luckyMoney({ currency, money, picture }: Country, dong: number, image: string): Present {
  // The same converted amount goes into the title and into luckyMoney, so the two can't differ.
  const amount = money(dong);
  const { en, vi, th, id, ms, ko } = moneyText(amount, currency);
  return {
    gift: {
      title: t(`Lucky money of ${en}`, `Lì xì ${vi}`, `อั่งเปา ${th}`, `Angpao ${id}`, `Angpau ${ms}`, `세뱃돈 ${ko}`),
      content: forTasker,
      image: picture(image),
      brandInfo: brandInfoOf('vindaro'),
      source: 'SYSTEM',
      incentiveType: 'LIXI_TASKER',
    },
    luckyMoney: amount,
  };
}
