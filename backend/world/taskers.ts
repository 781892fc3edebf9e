/*
 * Expands compact rows, twelve per country, into full tasker records with portrait, badges and
 * reviews. A row holds what differs from person to person; `taskersOf` derives the rest from the
 * number of finished tasks and from the row's position. Nothing is random, so the same country
 * gives the same records as long as the rows and portrait files stay as they are. Portraits are
 * read from disk and embedded in the record, so no separate image request is needed.
 */
import { readFileSync } from 'node:fs';
import type { Gender, IsoCode } from '../../src/lib/records/common.ts';
import type { Tasker } from '../records.ts';

/**
 * `portrait` is the number in the picture's file name, and `more` holds fields that replace or
 * extend the derived ones.
 */
type Row = [
  name: string,
  gender: Gender,
  portrait: number,
  avgRating: number,
  taskDone: number,
  more?: Partial<Tasker>,
];

/**
 * These three are shared between rows but only spread into records, so a record's own top-level
 * fields can change without touching them. A premium tasker brings a cleaning kit too, so no row
 * needs both `premium` and `withKit`.
 */
const premium = { isPremiumTasker: true, hasCleaningKit: true };
const withKit = { hasCleaningKit: true };
const company = { companyId: 'company-1', isCompany: true };

/**
 * Append new people at the end: ids count positions, so a row inserted in the middle gives
 * everyone after it a different id and different reviews.
 */
const rows: Record<IsoCode, Row[]> = {
  VN: [
    ['Nguyễn Thu Hà', 'FEMALE', 1, 4.9, 482, premium],
    ['Trần Thị Ngọc Lan', 'FEMALE', 3, 4.8, 315, withKit],
    ['Lê Văn Tùng', 'MALE', 2, 4.7, 208, withKit],
    ['Phạm Kim Oanh', 'FEMALE', 7, 4.9, 1240, premium],
    ['Võ Thị Bích Phượng', 'FEMALE', 9, 4.6, 96],
    ['Đặng Minh Quân', 'MALE', 6, 4.8, 167, withKit],
    ['Huỳnh Thị Mỹ Duyên', 'FEMALE', 1, 5, 12],
    ['Bùi Thanh Tâm', 'FEMALE', 3, 4.5, 74],
    ['Hồ Quốc Bảo', 'MALE', 10, 4.9, 530, company],
    ['Đỗ Thị Hồng Nhung', 'FEMALE', 7, 4.7, 289],
    ['Ngô Thùy Trang', 'FEMALE', 9, 4.8, 143, withKit],
    ['Dương Hoàng Nam', 'MALE', 12, 4.4, 58],
  ],
  TH: [
    ['สุนีย์ แก้วมณี', 'FEMALE', 1, 4.9, 451, premium],
    ['มาลี ศรีสุข', 'FEMALE', 3, 4.8, 322, withKit],
    ['ประเสริฐ วงศ์ดี', 'MALE', 2, 4.7, 190, withKit],
    ['วันเพ็ญ ทองใบ', 'FEMALE', 7, 4.9, 1105, premium],
    ['นภา จันทร์เพ็ญ', 'FEMALE', 9, 4.6, 88],
    ['อนุชา บุญมา', 'MALE', 6, 4.8, 154, withKit],
    ['กมลชนก พันธุ์ดี', 'FEMALE', 1, 5, 9],
    ['รัตนา สายทอง', 'FEMALE', 3, 4.5, 67],
    ['ธนพล เจริญสุข', 'MALE', 10, 4.9, 498, company],
    ['พรทิพย์ ใจงาม', 'FEMALE', 7, 4.7, 271],
    ['ดวงใจ รุ่งเรือง', 'FEMALE', 9, 4.8, 139, withKit],
    ['สมชาย คำแก้ว', 'MALE', 12, 4.4, 51],
  ],
  ID: [
    ['Siti Nurhaliza Putri', 'FEMALE', 5, 4.9, 467, premium],
    ['Dewi Lestari', 'FEMALE', 1, 4.8, 301, withKit],
    ['Agus Setiawan', 'MALE', 2, 4.7, 215, withKit],
    ['Sri Wahyuni', 'FEMALE', 11, 4.9, 1178, premium],
    ['Ni Made Ayu', 'FEMALE', 3, 4.6, 92],
    ['Budi Hartono', 'MALE', 6, 4.8, 172, withKit],
    ['Rina Marlina', 'FEMALE', 7, 5, 14],
    ['Yuni Astuti', 'FEMALE', 5, 4.5, 70],
    ['Dedi Kurniawan', 'MALE', 10, 4.9, 512, company],
    ['Fitri Handayani', 'FEMALE', 11, 4.7, 264],
    ['Wulan Sari', 'FEMALE', 9, 4.8, 148, withKit],
    ['Eko Prasetyo', 'MALE', 12, 4.4, 55],
  ],
  MY: [
    ['Nur Aisyah binti Rahman', 'FEMALE', 5, 4.9, 438, premium],
    ['Tan Mei Ling', 'FEMALE', 1, 4.8, 296, withKit],
    ['Ahmad Faizal', 'MALE', 2, 4.7, 183, withKit],
    ['Kavitha Subramaniam', 'FEMALE', 3, 4.9, 1032, premium],
    ['Siti Hajar', 'FEMALE', 11, 4.6, 85],
    ['Lim Wei Jie', 'MALE', 6, 4.8, 161, withKit],
    ['Farah Nadia', 'FEMALE', 5, 5, 11],
    ['Wong Siew Ching', 'FEMALE', 7, 4.5, 63],
    ['Rajesh Kumar', 'MALE', 10, 4.9, 476, company],
    ['Zainab Othman', 'FEMALE', 11, 4.7, 258],
    ['Priya Devi', 'FEMALE', 9, 4.8, 132, withKit],
    ['Hafiz Azman', 'MALE', 12, 4.4, 49],
  ],
};

/**
 * Reads the file synchronously on each call, without a cache, and throws if the picture doesn't
 * exist.
 */
export const face = (name: string): string => {
  // Resolved from this module's own location, so the working directory of the process doesn't
  // matter.
  const file = new URL(`../../assets/people/${name}.svg`, import.meta.url);
  // SVG text may contain `#` and `%`, which would otherwise start a fragment or an escape and cut
  // or garble the picture.
  return `data:image/svg+xml,${encodeURIComponent(readFileSync(file, 'utf8'))}`;
};
/**
 * Pads to two digits to match the file names: 3 becomes `tasker-03`, 12 stays `tasker-12`.
 */
export const portrait = (number: number): string => face(`tasker-${String(number).padStart(2, '0')}`);

/**
 * Keep six texts per country, as the picking below wraps at 6: a seventh would never be shown, and
 * a gap would come out as an empty review.
 */
const reviews: Record<IsoCode, string[]> = {
  VN: [
    'Chị làm rất kỹ, bếp sạch bong. Lần sau mình sẽ đặt lại.',
    'Đến đúng giờ, làm nhanh mà cẩn thận.',
    'Thân thiện, hỏi kỹ trước khi dọn đồ.',
    'Nhà có mèo mà làm rất nhẹ nhàng, bé không sợ.',
    'Phòng tắm sạch như mới. Cảm ơn nhiều!',
    'Làm ổn, chỉ đến trễ 10 phút nhưng có báo trước.',
  ],
  TH: [
    'ทำงานละเอียดมาก ครัวสะอาดเหมือนใหม่ จะจองอีก',
    'มาตรงเวลา ทำเร็วและเรียบร้อย',
    'สุภาพ ถามก่อนย้ายของทุกครั้ง',
    'ที่บ้านมีหมา ทำงานใจเย็นมาก',
    'ห้องน้ำไม่มีคราบเหลือเลย ขอบคุณมาก',
    'โดยรวมดี มาช้า 10 นาทีแต่โทรแจ้งก่อน',
  ],
  ID: [
    'Kerjanya teliti, dapur jadi kinclong. Pasti pesan lagi.',
    'Datang tepat waktu, cepat, dan rapi.',
    'Ramah dan selalu tanya dulu sebelum memindahkan barang.',
    'Di rumah ada kucing, tapi kerjanya tenang sekali.',
    'Kamar mandi bersih seperti baru. Terima kasih!',
    'Bagus, cuma telat 10 menit. Untung sudah kasih kabar.',
  ],
  MY: [
    'Kerja sangat teliti, dapur berkilat. Pasti tempah lagi.',
    'Datang tepat masa, cepat dan kemas.',
    'Very friendly and always asks before moving things.',
    'Ada kucing di rumah tapi dia sangat sabar.',
    'Bathroom looks brand new. Thank you!',
    'Bagus, cuma lewat 10 minit tetapi ada maklum awal.',
  ],
};

/**
 * Order decides the counts: the first name gets a third of the finished tasks, the last a sixth.
 */
const badgeNames = ['CLEAN', 'ON_TIME', 'ATTITUDE', 'CARE'];

/**
 * Inside the callback `face` is the portrait number from the row and hides the function of that
 * name; `portrait` still reaches the function. Each call reads one picture per row.
 */
export const taskersOf = (isoCode: IsoCode): Tasker[] =>
  rows[isoCode].map(([name, gender, face, avgRating, taskDone, more], index) => {
    // Counts from 1 and isn't padded: the first row of `VN` becomes `vn-tasker-1`.
    const id = `${isoCode.toLowerCase()}-tasker-${index + 1}`;
    // Neighbours in the list share two of their three reviews at most.
    const written = taskDone <= 20 ? 1 : 3;
    // With 482 tasks the badges count 160, 120, 96 and 80, and `numberOfReview` is 161, far more
    // than the three texts listed. The row at index 4 shows texts 4, 5 and 0. `more` has to be
    // spread last: placed earlier, the default `isPremiumTasker: false` would overwrite the value
    // from `premium`. Rows without a kit have no `hasCleaningKit` field at all, rather than false.
    return {
      _id: id,
      taskerId: id,
      name,
      avatar: portrait(face),
      gender,
      avgRating,
      taskDone,
      numberOfTaskDone: taskDone,
      isPremiumTasker: false,
      isFavouriteTasker: false,
      badges: badgeNames.map((badge, place) => ({ name: badge, numOfBadges: Math.floor(taskDone / (place + 3)) })),
      reviews: Array.from({ length: written }, (_, place) => reviews[isoCode][(index + place) % 6] ?? ''),
      numberOfReview: Math.ceil(taskDone / 3),
      ...more,
    };
  });
