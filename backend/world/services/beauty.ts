import type {
  BeautyOffer,
  CityMainService,
  CityOption,
  HairColorSetting,
  MakeupStyle,
  NailTypeSetting,
} from '../../../src/lib/records/beauty.ts';
import type { Service } from '../../../src/lib/records/services.ts';
import type { Country, PricedCity } from '../countries.ts';
import { type Text, t } from '../texts.ts';

const process = (...steps: Text[]): BeautyOffer['workingProcesses'] => [
  {
    title: t('How it works', 'Cách thực hiện', 'ขั้นตอน', 'Cara kerjanya', 'Cara kerja', '진행 순서'),
    steps: steps.map((description) => ({ description })),
  },
];

const arrive = t(
  'Your tasker arrives with clean tools.',
  'Tasker đến với dụng cụ đã vệ sinh.',
  'ผู้ให้บริการมาพร้อมอุปกรณ์ที่สะอาด',
  'Mitra datang dengan alat yang bersih.',
  'Petugas datang dengan peralatan bersih.',
  '헬퍼가 깨끗한 도구를 가지고 도착해요.',
);
const agree = t(
  'You agree on the look before it begins.',
  'Hai bên thống nhất kiểu trước khi làm.',
  'ตกลงแบบที่ต้องการก่อนเริ่ม',
  'Gayanya disepakati dulu sebelum mulai.',
  'Gaya dipersetujui sebelum bermula.',
  '시작하기 전에 원하는 스타일을 정해요.',
);
const finish = t(
  'You look at the result together.',
  'Cùng xem kết quả.',
  'ดูผลงานด้วยกัน',
  'Hasilnya dilihat bersama.',
  'Hasilnya dilihat bersama.',
  '완성된 모습을 함께 확인해요.',
);

const termAndCondition = {
  content: [
    t(
      'Tell your tasker about **allergies** before the start.',
      'Báo cho Tasker về **dị ứng** trước khi bắt đầu.',
      'แจ้งผู้ให้บริการเรื่อง**อาการแพ้**ก่อนเริ่ม',
      'Beri tahu mitra soal **alergi** sebelum mulai.',
      'Beritahu petugas tentang **alahan** sebelum bermula.',
      '**알레르기**가 있으면 시작 전에 헬퍼에게 알려 주세요.',
    ),
    t(
      'A change of the look may change the price.',
      'Đổi kiểu có thể làm thay đổi giá.',
      'ถ้าเปลี่ยนแบบ ราคาอาจเปลี่ยนตาม',
      'Kalau gayanya diganti, harga bisa berubah.',
      'Harga mungkin berubah jika gaya ditukar.',
      '스타일을 바꾸면 요금이 달라질 수 있어요.',
    ),
  ],
};

interface Choice {
  name: string;
  title: Text;
  price: number;
}
const choice = (name: string, price: number, title: Text): Choice => ({ name, price, title });

/** The same names in every city, at the city's prices. */
type Maker = (one: Choice) => CityOption;
const maker =
  (country: Country, { money }: PricedCity, picture: string): Maker =>
  ({ name, title, price }) => ({ name, title, price: money(price), image: country.picture(picture) });

// Makeup

const makeupOccasions = [
  choice('everyday', 400_000, t('Everyday', 'Hằng ngày', 'ลุคประจำวัน', 'Sehari-hari', 'Harian', '데일리')),
  choice('party', 600_000, t('Party', 'Dự tiệc', 'ออกงาน', 'Pesta', 'Majlis', '파티')),
  choice('wedding', 900_000, t('Wedding', 'Cô dâu', 'เจ้าสาว', 'Pernikahan', 'Perkahwinan', '웨딩')),
];
const makeupStyles = [
  choice('natural', 0, t('Natural', 'Tự nhiên', 'ธรรมชาติ', 'Natural', 'Semula jadi', '내추럴')),
  choice('glowing', 50_000, t('Glowing', 'Căng bóng', 'ผิวฉ่ำ', 'Glowing', 'Berseri', '물광')),
];
const lashes = choice(
  'lashes',
  80_000,
  t('False lashes', 'Mi giả', 'ติดขนตาปลอม', 'Bulu mata palsu', 'Bulu mata palsu', '속눈썹'),
);

export const makeup = (country: Country): Partial<Service> => ({
  detailService: {
    makeup: {
      workingProcesses: process(arrive, agree, finish),
      termAndCondition,
      city: country.inCities((city) => {
        const option = maker(country, city, 'tileMakeup');
        const listStyle: MakeupStyle[] = makeupStyles.map((style) => ({
          ...option(style),
          images: [country.picture('tileMakeup')],
          options: [option(lashes)],
        }));
        return {
          mainServices: makeupOccasions.map(
            (occasion): CityMainService => ({ ...option(occasion), options: [], categories: { listStyle } }),
          ),
        };
      }),
    },
  },
});

// Hair

const hairServices = [
  choice(
    'styling',
    250_000,
    t(
      'Blow-dry and styling',
      'Sấy tạo kiểu',
      'เป่าและจัดทรง',
      'Blow dan tata',
      'Keringkan dan dandan',
      '드라이·스타일링',
    ),
  ),
  choice('cut', 300_000, t('Haircut', 'Cắt tóc', 'ตัดผม', 'Potong rambut', 'Gunting rambut', '커트')),
  choice(
    'rootTouchup',
    600_000,
    t('Root touch-up', 'Nhuộm chân tóc', 'ย้อมโคนผม', 'Warnai akar rambut', 'Warnakan akar rambut', '뿌리 염색'),
  ),
  choice(
    'coloring',
    1_200_000,
    t('Full color', 'Nhuộm toàn bộ', 'ย้อมทั้งศีรษะ', 'Warnai seluruh rambut', 'Warnakan semua rambut', '전체 염색'),
  ),
];
const hairWash = choice('wash', 60_000, t('Wash', 'Gội đầu', 'สระผม', 'Keramas', 'Cuci rambut', '샴푸'));

const chooseColor: HairColorSetting = {
  title: t('Which color?', 'Bạn chọn màu nào?', 'เลือกสีไหน', 'Warna apa?', 'Warna apa?', '어떤 색으로 할까요?'),
  colorList: [
    { color: '#1C1A1A', title: t('Black', 'Đen', 'ดำ', 'Hitam', 'Hitam', '블랙') },
    { color: '#4A2C20', title: t('Dark brown', 'Nâu đậm', 'น้ำตาลเข้ม', 'Cokelat tua', 'Perang gelap', '다크 브라운') },
    { color: '#8C4816', title: t('Copper', 'Nâu đồng', 'ทองแดง', 'Tembaga', 'Tembaga', '코퍼') },
    {
      color: '#C8A070',
      title: t('Honey blonde', 'Vàng mật ong', 'บลอนด์น้ำผึ้ง', 'Pirang madu', 'Perang madu', '허니 블론드'),
    },
  ],
};

export const hairStyling = (country: Country): Partial<Service> => ({
  detailService: {
    hairStyling: {
      workingProcesses: process(arrive, agree, finish),
      termAndCondition,
      city: country.inCities((city) => {
        const option = maker(country, city, 'tileHairStyling');
        return {
          mainServices: hairServices.map(
            (one): CityMainService => ({
              ...option(one),
              options: [option(hairWash)],
              ...(['rootTouchup', 'coloring'].includes(one.name) && { chooseColor }),
            }),
          ),
        };
      }),
    },
  },
});

// Nails

const nailServices = [
  choice('manicure', 150_000, t('Hands', 'Móng tay', 'เล็บมือ', 'Kuku tangan', 'Kuku tangan', '손')),
  choice('pedicure', 200_000, t('Feet', 'Móng chân', 'เล็บเท้า', 'Kuku kaki', 'Kuku kaki', '발')),
];
const nailCare = choice(
  'skinCare',
  100_000,
  t('Skin care', 'Chăm sóc da', 'ดูแลผิว', 'Perawatan kulit', 'Rawatan kulit', '각질 케어'),
);
const nailTypes = [
  choice('polish', 0, t('Nail polish', 'Sơn thường', 'ทาสีธรรมดา', 'Kuteks biasa', 'Pengilat biasa', '일반 매니큐어')),
  choice('gel', 100_000, t('Gel', 'Sơn gel', 'ทาสีเจล', 'Gel', 'Gel', '젤')),
];
const nailStyles = [
  choice('plain', 0, t('One color', 'Trơn một màu', 'สีเดียว', 'Satu warna', 'Satu warna', '단색')),
  choice('french', 50_000, t('French', 'French', 'เฟรนช์', 'French', 'French', '프렌치')),
  choice('art', 150_000, t('Nail art', 'Vẽ họa tiết', 'เพนต์ลาย', 'Nail art', 'Seni kuku', '네일 아트')),
];

export const nail = (country: Country): Partial<Service> => ({
  detailService: {
    nail: {
      workingProcesses: process(arrive, agree, finish),
      termAndCondition,
      city: country.inCities((city) => {
        const option = maker(country, city, 'tileNail');
        const nailType: NailTypeSetting = {
          title: t(
            'Polish and style',
            'Loại sơn và kiểu',
            'ชนิดสีและลาย',
            'Jenis kuteks dan gaya',
            'Jenis pengilat dan gaya',
            '컬러와 스타일',
          ),
          description: t(
            'Choose the polish, then the style.',
            'Chọn loại sơn rồi chọn kiểu.',
            'เลือกชนิดสี แล้วเลือกลาย',
            'Pilih kuteks, lalu gayanya.',
            'Pilih pengilat, kemudian gaya.',
            '컬러 종류를 고른 뒤 스타일을 골라 주세요.',
          ),
          listType: nailTypes.map((type) => ({ ...option(type), nailStyle: nailStyles.map(option) })),
        };
        return {
          mainServices: nailServices.map(
            (one): CityMainService => ({ ...option(one), nailType, options: [{ ...option(nailCare), nailType }] }),
          ),
        };
      }),
    },
  },
});

// The group

const offers = [
  {
    name: 'MAKEUP',
    title: t('Makeup', 'Trang điểm', 'แต่งหน้า', 'Makeup', 'Solekan', '메이크업'),
    description: t(
      'For every day or the big one',
      'Cho ngày thường hay ngày trọng đại',
      'สำหรับทุกวันหรือวันสำคัญ',
      'Untuk sehari-hari atau hari istimewa',
      'Untuk hari biasa atau hari istimewa',
      '평범한 날에도 특별한 날에도',
    ),
    tile: 'tileMakeup',
  },
  {
    name: 'HAIR_STYLING',
    title: t('Hair styling', 'Làm tóc', 'ทำผม', 'Tata rambut', 'Dandanan rambut', '헤어 스타일링'),
    description: t(
      'Cut, color and styling at home',
      'Cắt, nhuộm và tạo kiểu tại nhà',
      'ตัด ย้อม และจัดทรงถึงบ้าน',
      'Potong, warnai, dan tata di rumah',
      'Gunting, warna dan gaya di rumah',
      '집에서 커트, 염색, 스타일링',
    ),
    tile: 'tileHairStyling',
  },
  {
    name: 'NAIL',
    title: t('Nail care', 'Làm móng', 'ทำเล็บ', 'Perawatan kuku', 'Rawatan kuku', '네일 케어'),
    description: t(
      'Hands and feet, plain or painted',
      'Móng tay, móng chân, trơn hay vẽ',
      'มือและเท้า สีพื้นหรือเพนต์ลาย',
      'Tangan dan kaki, polos atau dilukis',
      'Tangan dan kaki, polos atau berlukis',
      '손과 발, 단색부터 아트까지',
    ),
    tile: 'tileNail',
  },
] as const;

export const beautyCare = (
  country: Country,
  idOf: (name: (typeof offers)[number]['name']) => string,
): Partial<Service> => ({
  introService: { backgroundImage: country.picture('bgIntroMassage') },
  services: offers.map(({ name, title, description, tile }) => ({
    _id: idOf(name),
    name,
    title,
    description,
    image: country.picture(tile),
    overviewImage: country.picture(tile),
    isComingSoon: false,
  })),
});
