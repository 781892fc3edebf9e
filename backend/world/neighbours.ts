/*
 * Makes a fixed list of customers per country: the table holds the names and the start of the
 * phone numbers, and the rest is worked out from each name's place in the list. Neither a clock
 * nor chance is used here, so ids, phones and codes repeat on each call. The locked user is the
 * first Vietnamese one with its own id, name, phone and code laid over it.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { User } from '../records.ts';
import { face } from './taskers.ts';

/** Other customers. They sign in as the demo customers do. */
const people: Record<IsoCode, { countryCode: string; phone: string; names: string[] }> = {
  VN: {
    countryCode: '+84',
    phone: '09380000',
    names: [
      'Trần Bảo Ngọc',
      'Phạm Gia Huy',
      'Đỗ Khánh Vy',
      'Nguyễn Hải Đăng',
      'Vũ Thảo Nhi',
      'Hoàng Đức Anh',
      'Bùi Ngọc Hân',
      'Lý Minh Khôi',
      'Đặng Thanh Trúc',
      'Phan Quốc Việt',
      'Mai Tú Anh',
      'Trịnh Công Thành',
      'Cao Yến Nhi',
      'Tạ Hoài Nam',
    ],
  },
  TH: {
    countryCode: '+66',
    phone: '08980000',
    names: [
      'ณัฐชา บุญศรี',
      'ภูมิ วัฒนกุล',
      'ชนิดา แสงทอง',
      'กิตติ พงษ์ไพร',
      'มินตรา สุวรรณ',
      'ธีรภัทร ชูใจ',
      'ปาริชาต คงสุข',
      'วรเมธ อินทร์แก้ว',
      'สิรินทร์ ดาวเรือง',
      'ปกรณ์ ทวีโชค',
      'ลลิตา มีสุข',
      'ศุภชัย ขันทอง',
      'อรอุมา พรหมดี',
      'นนทกร แก้วใส',
    ],
  },
  ID: {
    countryCode: '+62',
    phone: '081380000',
    names: [
      'Citra Maharani',
      'Raka Wijaya',
      'Nadia Safitri',
      'Bagas Pramono',
      'Intan Permata',
      'Dimas Ardiansyah',
      'Laras Kusuma',
      'Fajar Nugroho',
      'Maya Anggraini',
      'Yoga Saputra',
      'Putri Ramadhani',
      'Arif Hidayat',
      'Tiara Melati',
      'Galih Santoso',
    ],
  },
  MY: { countryCode: '+60', phone: '01380000', names: ['Aina Sofea', 'Chong Kah Wai', 'Deepa Nair'] },
};

const language = { VN: 'vi', TH: 'th', ID: 'id', MY: 'ms' } as const;

/** The first three have come with the demo customer's referral code. */
export const neighboursOf = (isoCode: IsoCode, friendCode = ''): User[] =>
  people[isoCode].names.map((name, index) => {
    const { countryCode, phone } = people[isoCode];
    // Counts from 1 and is padded to two digits, so the first Vietnamese phone is 09380000 + 01.
    // The locked user holds 99 on that same prefix: a list of 99 names would share it.
    const number = index + 1;
    // The remainders keep the dates valid: months run from 01 to 08 and days from 10 to 18. Index
    // 9 gives 2025-02-10 and picture 2.
    return {
      _id: `${isoCode.toLowerCase()}-neighbour-${number}`,
      name,
      avatar: face(`neighbour-${(index % 8) + 1}`),
      phone: `${phone}${String(number).padStart(2, '0')}`,
      countryCode,
      isoCode,
      language: language[isoCode],
      status: 'ACTIVE',
      taskDone: index % 3 === 2 ? 0 : number,
      point: 0,
      locations: [],
      referralCode: `NEIGHBOUR${isoCode}${number}`,
      friendCode: index < 3 ? friendCode : '',
      createdAt: `2025-0${(index % 8) + 1}-1${index % 9}T03:00:00Z`,
    };
  });

/** Whom the company has locked out. */
export const lockedUser = {
  ...neighboursOf('VN')[0],
  _id: 'vn-locked',
  name: 'Hồ Tấn Lộc',
  phone: '0938000099',
  email: 'loc.ho@example.com',
  status: 'LOCKED',
  referralCode: 'LOCKED',
} as User & { email: string };
