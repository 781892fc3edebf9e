/*
 * Turns one table of boxes into what a country offers for points. Each row names its rewards
 * without a country; secretBoxesOf finds them in the country's own catalogue, writes the texts
 * that customers see, and keeps the rewards beside them for drawing. Every call builds new boxes
 * whose count starts at 0, so countries don't share their place in the row of gifts.
 */
import type { BundleVoucher } from '../../src/lib/records/rewards.ts';
import type { Country } from '../world/countries.ts';
import { type Text, t } from '../world/texts.ts';
import { daysFromNow, type Reward } from './catalogue.ts';

/** Whoever buys one gets some of what may be inside. */
export interface SecretBox {
  /**
   * The exchange is required here, so the price in points can be read without a check.
   */
  bundle: BundleVoucher & Required<Pick<BundleVoucher, 'exchange'>>;
  /**
   * The order counts, as gifts are handed out in turn. A reward that is listed twice takes two
   * places: the family box has five places with three different rewards.
   */
  inside: Reward[];
  /** Gifts in a box. */
  draws: number;
  /** The next one begins after what the last one had: nobody has to be lucky to see everything. */
  next: number;
}

interface Row {
  /**
   * Ends the id and picks the picture: boxBreakfast becomes vn-boxBreakfast in Vietnam. Renaming a
   * row therefore changes the id that customers ask for.
   */
  name: string;
  point: number;
  title: Text;
  /** Rewards of the catalogue; those that a country lacks are left out. */
  inside: string[];
  /**
   * One gift when nothing is said. With four rewards and two draws, as in boxCleanHome, the first
   * box gives the first two and the second box the other two.
   */
  draws?: number;
  /** Everybody sees what is inside. */
  isOpen?: boolean;
  /** Says nothing about itself. */
  isSilent?: boolean;
}

/** The newest first. */
const rows: Row[] = [
  {
    name: 'boxSurprise',
    point: 100,
    title: t('Surprise box', 'Hộp bất ngờ', 'กล่องเซอร์ไพรส์', 'Kotak kejutan', 'Kotak kejutan', '깜짝 박스'),
    inside: ['rewardCroissant', 'voucherWelcome', 'rewardIceCream', 'voucherCleaning'],
  },
  {
    name: 'boxBreakfast',
    point: 180,
    title: t('Breakfast box', 'Hộp bữa sáng', 'กล่องมื้อเช้า', 'Kotak sarapan', 'Kotak sarapan', '아침 식사 박스'),
    inside: ['rewardCoffee', 'rewardCroissant'],
    draws: 2,
  },
  {
    name: 'boxSweet',
    point: 160,
    title: t('Sweet box', 'Hộp ngọt ngào', 'กล่องของหวาน', 'Kotak manis', 'Kotak manis', '달콤한 박스'),
    inside: ['rewardCake', 'rewardIceCream', 'rewardBubbleTea'],
  },
  {
    name: 'boxGarden',
    point: 380,
    title: t('Garden box', 'Hộp vườn xanh', 'กล่องสวนสวย', 'Kotak kebun', 'Kotak kebun', '정원 박스'),
    inside: ['rewardPlant', 'rewardFlowers'],
  },
  {
    name: 'boxWeekend',
    point: 520,
    title: t('Weekend box', 'Hộp cuối tuần', 'กล่องวันหยุด', 'Kotak akhir pekan', 'Kotak hujung minggu', '주말 박스'),
    inside: ['rewardCinema', 'rewardNoodles', 'rewardBook'],
  },
  {
    name: 'boxCleanHome',
    point: 300,
    title: t(
      'Clean home box',
      'Hộp nhà sạch',
      'กล่องบ้านสะอาด',
      'Kotak rumah bersih',
      'Kotak rumah bersih',
      '깨끗한 집 박스',
    ),
    inside: ['voucherCleaning', 'voucherAirConditioner', 'voucherLaundry', 'voucherSofa'],
    draws: 2,
  },
  {
    name: 'boxBeauty',
    point: 700,
    title: t('Beauty box', 'Hộp làm đẹp', 'กล่องความงาม', 'Kotak kecantikan', 'Kotak kecantikan', '뷰티 박스'),
    inside: ['rewardLipstick', 'rewardNails', 'rewardHaircut'],
  },
  {
    name: 'boxRainyDay',
    point: 340,
    title: t('Rainy day box', 'Hộp ngày mưa', 'กล่องวันฝนตก', 'Kotak hari hujan', 'Kotak hari hujan', '비 오는 날 박스'),
    inside: ['rewardBook', 'rewardCoffee', 'rewardNoodles'],
  },
  {
    name: 'boxKitchen',
    point: 480,
    title: t('Kitchen box', 'Hộp nhà bếp', 'กล่องครัว', 'Kotak dapur', 'Kotak dapur', '주방 박스'),
    inside: ['rewardVegetables', 'rewardNoodles'],
    isSilent: true,
  },
  {
    name: 'boxFamily',
    point: 1240,
    title: t('Family box', 'Hộp gia đình', 'กล่องครอบครัว', 'Kotak keluarga', 'Kotak keluarga', '가족 박스'),
    inside: ['rewardIceCream', 'rewardIceCream', 'rewardCinema', 'rewardCinema', 'voucherDeepCleaning'],
    draws: 5,
  },
  {
    name: 'boxGold',
    point: 2400,
    title: t('Golden box', 'Hộp vàng', 'กล่องทอง', 'Kotak emas', 'Kotak emas', '골드 박스'),
    inside: ['rewardSpa', 'voucherDeepCleaning', 'rewardHaircut', 'rewardFlowers'],
    draws: 3,
  },
  {
    name: 'boxMovie',
    point: 680,
    title: t(
      'Movie night box',
      'Hộp tối xem phim',
      'กล่องคืนดูหนัง',
      'Kotak malam nonton',
      'Kotak malam wayang',
      '영화의 밤 박스',
    ),
    inside: ['rewardCinema', 'rewardIceCream', 'rewardBubbleTea'],
    draws: 2,
  },
  {
    name: 'setLaundry',
    point: 420,
    title: t(
      'Laundry set',
      'Bộ voucher giặt ủi',
      'เซ็ตคูปองซักรีด',
      'Set voucher laundry',
      'Set baucar dobi',
      '세탁 쿠폰 세트',
    ),
    inside: ['voucherLaundry', 'voucherLaundry'],
    draws: 2,
    isOpen: true,
  },
];

/**
 * Has no colon of its own, since listed adds it.
 */
const found = t(
  'You may find',
  'Bạn có thể nhận được',
  'คุณอาจได้รับ',
  'Kamu bisa mendapatkan',
  'Anda mungkin dapat',
  '들어 있을 수 있는 선물',
);

/**
 * These 30 days are about the gifts once they are drawn; the box itself is on offer for 45 days,
 * see endDate below.
 */
const terms = t(
  'Each gift is valid for 30 days. An opened box can’t be returned.',
  'Mỗi món quà dùng được trong 30 ngày. Hộp đã mở không đổi lại được.',
  'ของขวัญแต่ละชิ้นใช้ได้ 30 วัน กล่องที่เปิดแล้วคืนไม่ได้',
  'Setiap hadiah berlaku 30 hari. Kotak yang sudah dibuka tidak bisa dikembalikan.',
  'Setiap hadiah sah 30 hari. Kotak yang telah dibuka tidak boleh dipulangkan.',
  '선물은 30일 동안 쓸 수 있어요. 연 박스는 돌려드릴 수 없어요.',
);

/**
 * Writes a heading, an empty line and one line for each title, as in "You may find:" followed by
 * "- " and the name of a reward.
 */
const listed = (head: Text, titles: Text[]): Text => {
  // The Set drops equal lines, so the laundry set with its two vouchers names them once. Titles
  // are compared within one language, after translation.
  const write = (language: keyof Text) =>
    [`${head[language]}:`, '', ...new Set(titles.map((title) => `- ${title[language]}`))].join('\n');
  return t(write('en'), write('vi'), write('th'), write('id'), write('ms'), write('ko'));
};

/** Malaysia has none. */
export const secretBoxesOf = ({ isoCode, picture }: Country, rewards: readonly Reward[]): SecretBox[] =>
  (isoCode === 'MY' ? [] : rows).map((row) => {
    // The hyphen makes the whole name count: vn-rewardCake is found by rewardCake, but would not
    // be by Cake. A name without a match adds nothing, and a name given twice adds its reward
    // twice.
    const inside = row.inside.flatMap((name) => rewards.filter(({ incentive }) => incentive._id.endsWith(`-${name}`)));
    // Listed reads all six languages, so the cast relies on catalogue titles that have each of
    // them.
    const titles = inside.map(({ incentive }) => incentive.title as Text);
    // A silent row gets no content field at all, and an open one goes out as a voucher set instead
    // of a secret box.
    return {
      bundle: {
        _id: `${isoCode.toLowerCase()}-${row.name}`,
        title: row.title,
        ...(!row.isSilent && { content: listed(found, titles) }),
        termsAndCondition: terms,
        image: picture(row.name),
        type: row.isOpen ? 'VOUCHER_SET' : 'SECRET_BOX',
        exchange: { requiredPoint: row.point },
        endDate: daysFromNow(45),
      },
      inside,
      draws: row.draws ?? 1,
      next: 0,
    };
  });
