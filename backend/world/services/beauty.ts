/*
 * Builds the records for makeup, hair and nails, and the group that presents the three together.
 * Everything on offer starts as a `Choice` with a base price and a picture key, independent of any
 * country. For each city, `maker` gives a function that turns a choice into a finished option with
 * that city's price and the country's image, and the services nest these options as main services,
 * styles and extras. The explanatory steps and the terms are the same for all three services. The
 * group record holds no prices; it links to the services through ids that the caller looks up.
 */
import type {
  BeautyOffer,
  CityMainService,
  CityOption,
  HairColorSetting,
  MakeupStyle,
  NailTypeSetting,
} from '../../../src/lib/records/beauty.ts';
import type { Country, PricedCity } from '../countries.ts';
import { type Text, t } from '../texts.ts';
import type { Service } from './rows.ts';

/**
 * Wraps the steps in a list with one titled section, since the record allows several sections. The
 * steps keep the order of the arguments.
 */
const process = (...steps: Text[]): BeautyOffer['workingProcesses'] => [
  {
    title: t('How it works', 'Cách thực hiện', 'ขั้นตอน', 'Cara kerjanya', 'Cara kerja', '진행 순서'),
    steps: steps.map((description) => ({ description })),
  },
];

/**
 * The first of three steps that makeup, hair and nails all show in the same order: arrive, agree,
 * finish.
 */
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

/**
 * One object shared by the three services, so a change here reaches all of them. The double
 * asterisks mark the stressed word and have to be kept in each translation.
 */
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

/**
 * An offer before it belongs to a country or city. `maker` replaces `price` and `picture` with
 * their finished forms; the other fields pass through unchanged.
 */
interface Choice {
  name: string;
  /**
   * A key for `country.picture`, not an address or a finished image.
   */
  picture: string;
  title: Text;
  /**
   * Base amount before a city's `money` is applied. Zero is a normal value, used for the plainest
   * type or style.
   */
  price: number;
  /**
   * Absent for most choices; of those defined here, skin care alone has one.
   */
  description?: Text;
}
/**
 * Without a description the spread adds nothing, so the key is missing rather than present with
 * the value undefined. `maker` copies the remaining fields, so the finished option has no empty
 * description either.
 */
const choice = (name: string, picture: string, price: number, title: Text, description?: Text): Choice => ({
  name,
  picture,
  price,
  title,
  ...(description && { description }),
});

/** The same names in every city, at the city's prices. */
type Maker = (one: Choice) => CityOption;
/**
 * Takes the country and city first and returns a function for single choices, so a service sets it
 * up once per city and then maps its tables with it. `picture` and `price` are taken out of the
 * rest: the raw key must not reach the record, and `price` is written anew as the city's amount.
 * For the party makeup, 600,000 goes through `money` and `makeupParty` becomes `image`.
 */
const maker =
  (country: Country, { money }: PricedCity): Maker =>
  ({ picture, price, ...one }) => ({ ...one, price: money(price), image: country.picture(picture) });

// Makeup

const makeupOccasions = [
  choice(
    'everyday',
    'makeupEveryday',
    400_000,
    t('Everyday', 'Hằng ngày', 'ลุคประจำวัน', 'Sehari-hari', 'Harian', '데일리'),
  ),
  choice('party', 'makeupParty', 600_000, t('Party', 'Dự tiệc', 'ออกงาน', 'Pesta', 'Majlis', '파티')),
  choice('wedding', 'makeupWedding', 900_000, t('Wedding', 'Cô dâu', 'เจ้าสาว', 'Pernikahan', 'Perkahwinan', '웨딩')),
];
/**
 * These prices are kept apart from the occasion's: `makeup` turns each style into an option at its
 * own price, 0 for natural and 50,000 for glowing, without adding the occasion's price.
 */
const makeupStyles = [
  choice('natural', 'makeupNatural', 0, t('Natural', 'Tự nhiên', 'ธรรมชาติ', 'Natural', 'Semula jadi', '내추럴')),
  choice('glowing', 'makeupGlowing', 50_000, t('Glowing', 'Căng bóng', 'ผิวฉ่ำ', 'Glowing', 'Berseri', '물광')),
];
/**
 * Offered below each makeup style, not directly below the occasion.
 */
const lashes = choice(
  'lashes',
  'careLashes',
  80_000,
  t('False lashes', 'Mi giả', 'ติดขนตาปลอม', 'Bulu mata palsu', 'Bulu mata palsu', '속눈썹'),
);

export const makeup = (country: Country): Partial<Service> => ({
  detailService: {
    makeup: {
      workingProcesses: process(arrive, agree, finish),
      termAndCondition,
      city: country.inCities((city) => {
        // Has to be made inside the callback, because the price depends on the city's `money`.
        const option = maker(country, city);
        // Built once per city and then shared by the three occasions. The pictures start with the
        // style's own, followed by those of the occasions, so each style shows four.
        // `country.picture` is handed to `map` as a bare function, so it must work without `this`
        // and ignore the index that `map` passes along.
        const listStyle: MakeupStyle[] = makeupStyles.map((style) => ({
          ...option(style),
          images: [style.picture, ...makeupOccasions.map(({ picture }) => picture)].map(country.picture),
          options: [option(lashes)],
        }));
        // The occasion's own `options` stay empty because the false lashes hang on the styles
        // inside `categories`.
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
    'hairStyling',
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
  choice('cut', 'hairCut', 300_000, t('Haircut', 'Cắt tóc', 'ตัดผม', 'Potong rambut', 'Gunting rambut', '커트')),
  choice(
    'rootTouchup',
    'hairRoots',
    600_000,
    t('Root touch-up', 'Nhuộm chân tóc', 'ย้อมโคนผม', 'Warnai akar rambut', 'Warnakan akar rambut', '뿌리 염색'),
  ),
  choice(
    'coloring',
    'hairColor',
    1_200_000,
    t('Full color', 'Nhuộm toàn bộ', 'ย้อมทั้งศีรษะ', 'Warnai seluruh rambut', 'Warnakan semua rambut', '전체 염색'),
  ),
];
/**
 * Offered as an extra with all four hair services, at the same base price of 60,000.
 */
const hairWash = choice('wash', 'careShampoo', 60_000, t('Wash', 'Gội đầu', 'สระผม', 'Keramas', 'Cuci rambut', '샴푸'));

/**
 * The same colors for both services that dye hair. They carry no price, so the choice of color
 * does not change the cost in this data.
 */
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

/**
 * The hair services are a flat list: unlike makeup and nails they have no styles below them, just
 * the wash as an extra and, where hair is dyed, the colors.
 */
export const hairStyling = (country: Country): Partial<Service> => ({
  detailService: {
    hairStyling: {
      workingProcesses: process(arrive, agree, finish),
      termAndCondition,
      city: country.inCities((city) => {
        const option = maker(country, city);
        // The names in this check must match those in `hairServices`. If `coloring` were renamed
        // there alone, the condition would give false, the spread would add nothing and the color
        // question would vanish without an error. For a cut or styling, the key is absent on
        // purpose.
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

// Nails. What is chosen costs as much as its type and its style together.

const nailServices = [
  choice('manicure', 'nailHands', 150_000, t('Manicure', 'Làm móng tay', 'ทำเล็บมือ', 'Manikur', 'Manikur', '손톱 케어')),
  choice(
    'pedicure',
    'nailFeet',
    200_000,
    t('Pedicure', 'Làm móng chân', 'ทำเล็บเท้า', 'Pedikur', 'Pedikur', '발톱 케어'),
  ),
  choice(
    'extensions',
    'nailLong',
    300_000,
    t('Extensions', 'Nối móng', 'ต่อเล็บ', 'Sambung kuku', 'Sambung kuku', '손톱 연장'),
  ),
];
/**
 * Surcharges on top of the nail service, so the plain polish costs 0 more. `kindsOf` adds them to
 * the service's price before the city's `money` is applied.
 */
const nailTypes = [
  choice(
    'polish',
    'typePolish',
    0,
    t('Nail polish', 'Sơn thường', 'ทาสีธรรมดา', 'Kuteks biasa', 'Pengilat biasa', '일반 매니큐어'),
  ),
  choice('gel', 'typeGel', 100_000, t('Gel polish', 'Sơn gel', 'ทาสีเจล', 'Kuteks gel', 'Pengilat gel', '젤')),
];
/**
 * Priced separately from the type: `kindsOf` does not add the service's price to these, as that
 * would count it twice once type and style are summed.
 */
const nailStyles = [
  choice('plain', 'nailPlain', 0, t('One color', 'Trơn một màu', 'สีเดียว', 'Satu warna', 'Satu warna', '단색')),
  choice('french', 'nailFrench', 50_000, t('French', 'French', 'เฟรนช์', 'French', 'French', '프렌치')),
  choice('art', 'nailArt', 150_000, t('Nail art', 'Vẽ họa tiết', 'เพนต์ลาย', 'Nail art', 'Seni kuku', '네일 아트')),
];

/**
 * Plays two parts in `nail`. It is an extra below each nail service, and its 60,000 is also the
 * base for its own types and styles, just as a manicure's price is for polish.
 */
const skinCare = choice(
  'skinCare',
  'careLotion',
  60_000,
  t('Skin care', 'Chăm sóc da', 'ดูแลผิว', 'Perawatan kulit', 'Rawatan kulit', '피부 케어'),
  t(
    'For soft hands and feet',
    'Cho tay chân mềm mại',
    'ให้มือและเท้านุ่ม',
    'Agar tangan dan kaki lembut',
    'Untuk tangan dan kaki yang lembut',
    '부드러운 손과 발을 위해',
  ),
);
/**
 * Added to the 60,000 of `skinCare`, so massage comes to 60,000 and the scrub to 80,000.
 */
const cares = [
  choice('massage', 'typeMassage', 0, t('Massage', 'Massage', 'นวด', 'Pijat', 'Urutan', '마사지')),
  choice('scrub', 'typeScrub', 20_000, t('Scrub', 'Tẩy tế bào chết', 'สครับ', 'Lulur', 'Skrub', '스크럽')),
];
/**
 * The counterpart of `nailStyles` for skin care. A scrub with warm oil is 80,000 for the type and
 * 40,000 for the style, together 120,000.
 */
const careStyles = [
  choice(
    'lotion',
    'careLotion',
    0,
    t('With lotion', 'Với sữa dưỡng', 'ด้วยโลชั่น', 'Dengan losion', 'Dengan losen', '로션으로'),
  ),
  choice(
    'oil',
    'careOil',
    40_000,
    t('With warm oil', 'Với dầu ấm', 'ด้วยน้ำมันอุ่น', 'Dengan minyak hangat', 'Dengan minyak suam', '따뜻한 오일로'),
  ),
];

/**
 * Each nail service carries two trees of the same shape, one for the polish and one for skin care
 * as an extra. `kindsOf` builds both, so a change to it affects both.
 */
export const nail = (country: Country): Partial<Service> => ({
  detailService: {
    nail: {
      workingProcesses: process(arrive, agree, finish),
      termAndCondition,
      city: country.inCities((city) => {
        const option = maker(country, city);
        // The base price goes into each type and never into a style, so type plus style gives the
        // full amount. For a manicure with gel and nail art, the type is 150,000 + 100,000 =
        // 250,000 and the style 150,000, together 400,000. The spread copies the type before the
        // new price is set, so the shared table keeps its surcharge and the next service starts
        // from the right number.
        const kindsOf = (
          { price, title }: Choice,
          types: Choice[],
          styles: Choice[],
          description: Text,
        ): NailTypeSetting => ({
          title,
          description,
          listType: types.map((type) => ({
            ...option({ ...type, price: price + type.price }),
            nailStyle: styles.map(option),
          })),
        });
        // Question shown with the polish types; `care` below is its counterpart for skin care.
        const polish = t(
          'Which polish would you like?',
          'Bạn thích loại sơn nào?',
          'อยากทาสีแบบไหน',
          'Mau kuteks yang mana?',
          'Mahu pengilat yang mana?',
          '어떤 매니큐어로 할까요?',
        );
        const care = t(
          'Which care would you like?',
          'Bạn muốn chăm sóc thế nào?',
          'อยากดูแลแบบไหน',
          'Mau perawatan yang mana?',
          'Mahu rawatan yang mana?',
          '어떤 케어로 할까요?',
        );
        // The 250,000 is the dearest type plus the dearest style, gel at 100,000 and nail art at
        // 150,000. It is a fixed number, so it has to be changed along with `nailTypes` or
        // `nailStyles`. The lower end is the bare price because polish and one color both cost 0.
        // A pedicure thus runs from 200,000 to 450,000, skin care not included.
        return {
          mainServices: nailServices.map(
            (one): CityMainService => ({
              ...option(one),
              priceRange: { fromPrice: city.money(one.price), toPrice: city.money(one.price + 250_000) },
              nailType: kindsOf(one, nailTypes, nailStyles, polish),
              options: [{ ...option(skinCare), nailType: kindsOf(skinCare, cares, careStyles, care) }],
            }),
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
    image: 'beautyMakeup',
    overviewImage: 'makeupParty',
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
    image: 'beautyHair',
    overviewImage: 'hairColor',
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
    image: 'beautyNails',
    overviewImage: 'nailHands',
  },
] as const;

/**
 * `idOf` accepts just the three names in `offers`: `as const` keeps them as literals, so a
 * misspelled name fails the type check. The caller supplies the ids, which tie each tile to its
 * service record. The two picture keys are resolved here, so `offers` itself stays independent of
 * the country.
 */
export const beautyCare = (
  country: Country,
  idOf: (name: (typeof offers)[number]['name']) => string,
): Partial<Service> => ({
  introService: { backgroundImage: country.picture('bgIntroMassage') },
  services: offers.map(({ name, title, description, image, overviewImage }) => ({
    _id: idOf(name),
    name,
    title,
    description,
    image: country.picture(image),
    overviewImage: country.picture(overviewImage),
    isComingSoon: false,
  })),
});
