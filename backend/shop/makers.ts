/*
 * Tells which makers stand on a shop category's shelves, under the names they have in a country.
 * SHELVES refers to makers by their place in NAMES, so a country's list must keep all twelve in
 * the same order; moving one name would put it on other shelves.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import { same, type Text, thai } from '../world/texts.ts';

/** Nobody's real marks: each country has the same twelve makers under names of its own. */
const NAMES: Partial<Record<IsoCode, Text[]>> = {
  VN: [
    'Bếp Chín Mùa',
    'Cối Đá Nhỏ',
    'Sếu Đồng Xa',
    'Rổ Tre Xanh',
    'Mây Sữa',
    'Giếng Nhà',
    'Mầm Nắng',
    'Gió Nồm',
    'Chuồn Kim',
    'Bọt Mây',
    'Ngõ Thơm',
    'Sương Lá',
  ].map(same),
  TH: [
    thai('ครัวเก้าฤดู', 'Khrua Kao Ruedu'),
    thai('ครกหินน้อย', 'Khrok Hin Noi'),
    thai('กระเรียนนา', 'Krarian Na'),
    thai('กระบุงเขียว', 'Krabung Khiao'),
    thai('เมฆนม', 'Mek Nom'),
    thai('บ่อหลังบ้าน', 'Bo Lang Ban'),
    thai('หน่อตะวัน', 'No Tawan'),
    thai('ลมว่าวเช้า', 'Lom Wao Chao'),
    thai('แมลงปอแดง', 'Malaeng Po Daeng'),
    thai('ฟองเมฆ', 'Fong Mek'),
    thai('ซอยหอมละมุน', 'Soi Hom Lamun'),
    thai('น้ำค้างใบไม้', 'Nam Khang Bai Mai'),
  ],
  ID: [
    'Dapur Sembilan Musim',
    'Lesung Kecil',
    'Bangau Sawah',
    'Bakul Hijau',
    'Awan Susu',
    'Sumur Belakang',
    'Tunas Surya Kecil',
    'Angin Ladang',
    'Capung Merah',
    'Busa Awan',
    'Gang Wangi',
    'Embun Daun',
  ].map(same),
};

/** Who fills which shelves, the best known first. What grows, swims or lives has no maker. */
const SHELVES: Record<string, number[]> = {
  chilled: [0, 4, 6],
  dairy: [4, 5, 6],
  staples: [0, 2, 1, 3],
  seasoning: [0, 1, 2, 3],
  drinks: [5, 7, 3, 8],
  breakfast: [6, 3, 0],
  treats: [8, 6, 3],
  freezer: [4, 0, 7],
  home: [9, 10, 7],
  care: [10, 11, 9],
  family: [6, 10, 4],
};

/**
 * The order of SHELVES is kept: dairy gives the names at places 4, 5 and 6. An unknown category,
 * or a country without names, gives an empty list, and its goods are then made without a maker.
 */
export const makersOf = (country: IsoCode, category: string): Text[] =>
  (SHELVES[category] ?? []).flatMap((maker) => NAMES[country]?.[maker] ?? []);
