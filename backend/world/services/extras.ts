/*
 * Builds one extra of a service by joining a fixed entry, with its number, texts and picture key,
 * to the time or money the caller gives.
 */
import type { Country } from '../countries.ts';
import { t } from '../texts.ts';
import type { ServiceRequirement } from './rows.ts';

/**
 * The numbers are written out and skip 4 and 5, so they don't follow from position. Each icon is a
 * key that extra resolves per country.
 */
const extras = {
  cooking: { type: 1, text: t('Cooking', 'Nấu ăn', 'ทำอาหาร', 'Memasak', 'Memasak', '요리'), icon: 'extraCooking' },
  ironing: { type: 2, text: t('Ironing', 'Ủi đồ', 'รีดผ้า', 'Setrika', 'Gosok baju', '다림질'), icon: 'extraIroning' },
  tools: {
    type: 3,
    text: t('Bring tools', 'Mang dụng cụ', 'นำอุปกรณ์มา', 'Bawa alat', 'Bawa peralatan', '청소 도구 지참'),
    icon: 'extraTools',
  },
  windows: {
    type: 6,
    text: t('Windows', 'Lau kính', 'เช็ดกระจก', 'Lap kaca', 'Lap tingkap', '유리창 닦기'),
    icon: 'extraWindows',
  },
  carpet: {
    type: 7,
    text: t('Vacuum carpets', 'Hút bụi thảm', 'ดูดฝุ่นพรม', 'Vakum karpet', 'Vakum karpet', '카펫 청소기 돌리기'),
    icon: 'extraCarpet',
  },
  fridge: {
    type: 8,
    text: t('Clean the fridge', 'Lau tủ lạnh', 'เช็ดตู้เย็น', 'Bersihkan kulkas', 'Cuci peti sejuk', '냉장고 청소'),
    icon: 'extraFridge',
  },
} as const;

/**
 * Leaves out type, text and icon, so a typed cost can't replace them although it is spread last.
 */
type Cost = Pick<ServiceRequirement, 'duration' | 'cost' | 'costByDuration'>;

/** An extra, with the time or the money that it takes. */
export const extra = (country: Country, name: keyof typeof extras, cost: Cost): ServiceRequirement => ({
  ...extras[name],
  icon: country.picture(extras[name].icon),
  ...cost,
});
