/*
 * Builds the upholstery cleaning service for a country, in one of two shapes. Thailand gets
 * detailSofaTH, put together from kinds and sizes that are combined with each other; the other
 * countries get detailSofa with one fixed catalogue. Both share the add-on for pets and the list
 * of work steps. The choices are constants, and upholstery() picks the shape, converts the add-on
 * costs and passes the choices to inCities().
 */
import type { Country } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import type { Service } from './rows.ts';

/**
 * Offered for fabric and leather alike, as typeSofa in the catalogue. Thailand doesn't use these;
 * it has ranges of seats instead.
 */
const seats = [
  named('oneSeat', t('One seat', '1 chỗ', '1 ที่นั่ง', '1 dudukan', '1 tempat duduk', '1인용')),
  named('twoSeats', t('Two seats', '2 chỗ', '2 ที่นั่ง', '2 dudukan', '2 tempat duduk', '2인용')),
  named('threeSeats', t('Three seats', '3 chỗ', '3 ที่นั่ง', '3 dudukan', '3 tempat duduk', '3인용')),
  named('cornerSofa', t('Corner sofa', 'Sofa góc', 'โซฟาเข้ามุม', 'Sofa sudut', 'Sofa sudut', '코너 소파')),
];
/**
 * A list with one entry, because the catalogue holds stools, like seats, as a list of choices.
 */
const stool = [named('normal', t('Stool', 'Ghế đôn', 'สตูล', 'Bangku', 'Bangku', '스툴'))];
const cushions = [named('cushions', t('Cushions', 'Gối tựa', 'หมอนอิง', 'Bantal sofa', 'Kusyen', '쿠션'))];

/**
 * Puts the identifier under type, where named() puts it under name. Mattresses and carpets in the
 * catalogue use this form, so the two helpers can't be swapped.
 */
const option = (type: string, text: Text, description: Text) => ({ type, text, description });

/**
 * Texts that several processes share, so a correction here reaches each item that uses the step.
 */
const steps = {
  vacuum: t(
    'Vacuum dust and hair',
    'Hút bụi và lông tóc',
    'ดูดฝุ่นและเส้นผม',
    'Sedot debu dan rambut',
    'Vakum habuk dan rambut',
    '먼지와 머리카락 흡입',
  ),
  stains: t('Treat stains', 'Xử lý vết bẩn', 'จัดการคราบ', 'Atasi noda', 'Rawat kotoran', '얼룩 제거'),
  wash: t(
    'Wash and draw out the water',
    'Giặt và hút nước',
    'ซักและดูดน้ำออก',
    'Cuci dan sedot airnya',
    'Cuci dan sedut air',
    '세척 후 물기 흡입',
  ),
  leather: t(
    'Clean and condition the leather',
    'Lau sạch và dưỡng da',
    'เช็ดและบำรุงหนัง',
    'Bersihkan dan rawat kulitnya',
    'Cuci dan rawat kulit',
    '가죽 세정과 영양 공급',
  ),
  dry: t(
    'Dry with a fan',
    'Làm khô bằng quạt',
    'เป่าให้แห้ง',
    'Keringkan dengan kipas',
    'Keringkan dengan kipas',
    '송풍기로 건조',
  ),
  hang: t(
    'Take down, wash and hang up again',
    'Tháo, giặt và treo lại',
    'ถอด ซัก และแขวนกลับ',
    'Lepas, cuci, lalu pasang lagi',
    'Tanggal, cuci dan pasang semula',
    '떼어 내어 세탁 후 다시 걸기',
  ),
};

/**
 * What is done to each item, with the steps in working order: vacuuming comes before anything wet,
 * drying comes last. Leather gets its own step in place of stain treatment, washing and drying,
 * and curtains have just one. The fabric sofa is called feltFabricSofa here but fabricSofa in the
 * catalogue, so its entries can't be matched by name alone.
 */
export const upholsteryProcess = [
  {
    ...named('feltFabricSofa', t('Fabric sofa', 'Sofa vải', 'โซฟาผ้า', 'Sofa kain', 'Sofa fabrik', '패브릭 소파')),
    workToDo: [steps.vacuum, steps.stains, steps.wash, steps.dry],
  },
  {
    ...named('leatherSofa', t('Leather sofa', 'Sofa da', 'โซฟาหนัง', 'Sofa kulit', 'Sofa kulit', '가죽 소파')),
    workToDo: [steps.vacuum, steps.leather],
  },
  {
    ...named('mattress', t('Mattress', 'Nệm', 'ที่นอน', 'Kasur', 'Tilam', '매트리스')),
    workToDo: [steps.vacuum, steps.stains, steps.wash, steps.dry],
  },
  { ...named('curtain', t('Curtains', 'Rèm', 'ม่าน', 'Gorden', 'Langsir', '커튼')), workToDo: [steps.hang] },
  {
    ...named('carpet', t('Carpet', 'Thảm', 'พรม', 'Karpet', 'Karpet', '카펫')),
    workToDo: [steps.vacuum, steps.stains, steps.wash, steps.dry],
  },
];

/**
 * Taken apart by position, so the order of the two entries must match the names on the left.
 */
const [fabric, leather] = [
  named('fabricSofa', t('Fabric sofa', 'Sofa vải', 'โซฟาผ้า', 'Sofa kain', 'Sofa fabrik', '패브릭 소파')),
  named('leatherSofa', t('Leather sofa', 'Sofa da', 'โซฟาหนัง', 'Sofa kulit', 'Sofa kulit', '가죽 소파')),
];

/**
 * The same for each city outside Thailand. Both sofa kinds get the same seats, stool and cushions.
 * Curtains are measured in two ways: dry cleaning goes by area and uses names, washing goes by
 * weight and uses the numbers 1 to 3, the last of which counts pieces instead. By the texts, 6 kg
 * of curtains is type 2 and a mattress 1.5 m wide is doubleMattress. The limits are only in the
 * texts, so code can't compare against them.
 */
const catalogue = {
  sofa: [fabric, leather].map((kind) => ({ ...kind, typeSofa: seats, stool, others: cushions })),
  mattress: [
    option(
      'singleMattress',
      t('Single', 'Nệm đơn', 'เตียงเดี่ยว', 'Single', 'Bujang', '싱글'),
      t(
        'Up to 1.2 m wide',
        'Rộng đến 1.2 m',
        'กว้างไม่เกิน 1.2 ม.',
        'Lebar sampai 1.2 m',
        'Lebar hingga 1.2 m',
        '폭 1.2 m 이하',
      ),
    ),
    option(
      'doubleMattress',
      t('Double', 'Nệm đôi', 'เตียงคู่', 'Double', 'Queen atau King', '더블'),
      t('Up to 2 m wide', 'Rộng đến 2 m', 'กว้างไม่เกิน 2 ม.', 'Lebar sampai 2 m', 'Lebar hingga 2 m', '폭 2 m 이하'),
    ),
  ],
  carpet: [
    option(
      'smallCarpet',
      t('Small', 'Thảm nhỏ', 'ผืนเล็ก', 'Kecil', 'Kecil', '소형'),
      t('Up to 4 m²', 'Đến 4 m²', 'ไม่เกิน 4 ตร.ม.', 'Sampai 4 m²', 'Hingga 4 m²', '4 m² 이하'),
    ),
    option(
      'largeCarpet',
      t('Large', 'Thảm lớn', 'ผืนใหญ่', 'Besar', 'Besar', '대형'),
      t('Up to 10 m²', 'Đến 10 m²', 'ไม่เกิน 10 ตร.ม.', 'Sampai 10 m²', 'Hingga 10 m²', '10 m² 이하'),
    ),
  ],
  curtain: {
    dryclean: [
      named('smallCurtain', t('Up to 4 m²', 'Đến 4 m²', 'ไม่เกิน 4 ตร.ม.', 'Sampai 4 m²', 'Hingga 4 m²', '4 m² 이하')),
      named(
        'largeCurtain',
        t('Up to 10 m²', 'Đến 10 m²', 'ไม่เกิน 10 ตร.ม.', 'Sampai 10 m²', 'Hingga 10 m²', '10 m² 이하'),
      ),
    ],
    washing: [
      { type: 1, text: t('Up to 5 kg', 'Đến 5 kg', 'ไม่เกิน 5 กก.', 'Sampai 5 kg', 'Hingga 5 kg', '5 kg 이하') },
      { type: 2, text: t('Up to 8 kg', 'Đến 8 kg', 'ไม่เกิน 8 กก.', 'Sampai 8 kg', 'Hingga 8 kg', '8 kg 이하') },
      { type: 3, text: t('By the piece', 'Theo số tấm', 'นับเป็นผืน', 'Per lembar', 'Mengikut helai', '장수로 계산') },
    ],
  },
};

// Thailand

const cleaningKinds = [
  named('dustMites', t('Dust mites', 'Diệt mạt bụi', 'กำจัดไรฝุ่น', 'Bersih tungau', 'Hapus hama habuk', '진드기 제거')),
  named('deepClean', t('Deep clean', 'Giặt sâu', 'ซักลึก', 'Cuci menyeluruh', 'Cuci menyeluruh', '딥클리닝')),
];
/**
 * The digits in the names are the two ends of a range: '12seats' means 1 to 2 seats, not twelve.
 */
const seatRanges = [
  named('12seats', t('1 – 2 seats', '1 – 2 chỗ', '1 – 2 ที่นั่ง', '1 – 2 dudukan', '1 – 2 tempat duduk', '1 – 2인용')),
  named('34seats', t('3 – 4 seats', '3 – 4 chỗ', '3 – 4 ที่นั่ง', '3 – 4 dudukan', '3 – 4 tempat duduk', '3 – 4인용')),
  named('56seats', t('5 – 6 seats', '5 – 6 chỗ', '5 – 6 ที่นั่ง', '5 – 6 dudukan', '5 – 6 tempat duduk', '5 – 6인용')),
];
/**
 * Not interchangeable with the catalogue's carpets, although two names are the same: largeCarpet
 * ends at 12 m² here and at 10 m² there.
 */
const carpetSizes = [
  named('smallCarpet', t('Up to 4 m²', 'Đến 4 m²', 'ไม่เกิน 4 ตร.ม.', 'Sampai 4 m²', 'Hingga 4 m²', '4 m² 이하')),
  named('mediumCarpet', t('Up to 8 m²', 'Đến 8 m²', 'ไม่เกิน 8 ตร.ม.', 'Sampai 8 m²', 'Hingga 8 m²', '8 m² 이하')),
  named('largeCarpet', t('Up to 12 m²', 'Đến 12 m²', 'ไม่เกิน 12 ตร.ม.', 'Sampai 12 m²', 'Hingga 12 m²', '12 m² 이하')),
];
/**
 * Each kind is combined with all the carpetSizes, which gives 2 × 3 = 6 choices where carpets are
 * offered.
 */
const carpetKinds = [
  named('floorCarpet', t('Fitted carpet', 'Thảm trải sàn', 'พรมปูพื้น', 'Karpet lantai', 'Karpet lantai', '바닥 카펫')),
  named('decorateCarpet', t('Rug', 'Thảm trang trí', 'พรมตกแต่ง', 'Karpet hias', 'Karpet hiasan', '러그')),
];
/**
 * Each of these four kinds gets both curtainLayers, and each layer both prices, so one more kind
 * adds four price rows.
 */
const curtainKinds = [
  named(
    'doorFullLengthWindow',
    t(
      'Door or full-length window',
      'Cửa đi hoặc cửa sổ sát sàn',
      'ประตูหรือหน้าต่างบานยาว',
      'Pintu atau jendela tinggi',
      'Pintu atau tingkap penuh',
      '문 또는 전면 창',
    ),
  ),
  named('window', t('Window', 'Cửa sổ', 'หน้าต่าง', 'Jendela', 'Tingkap', '창문')),
  named(
    'doubleFloor',
    t('Two stories high', 'Cao 2 tầng', 'สูงสองชั้น', 'Setinggi 2 lantai', 'Setinggi 2 tingkat', '2층 높이'),
  ),
  named('louisStyle', t('Louis style', 'Kiểu Louis', 'ม่านหลุยส์', 'Gaya Louis', 'Gaya Louis', '루이 스타일')),
];
/**
 * The inner level of the curtain choices; the prices hang on the layer and don't differ between
 * sheer and blackout.
 */
const curtainLayers = [
  named('sheer', t('Sheer curtain', 'Rèm voan', 'ม่านโปร่ง', 'Vitrase', 'Langsir nipis', '속커튼')),
  named('blackout', t('Blackout curtain', 'Rèm cản sáng', 'ม่านทึบ', 'Gorden tebal', 'Langsir tebal', '암막 커튼')),
];

/** In ฿. */
const curtainPrices = [
  { name: 'onSite', price: 300 },
  { name: 'takeAway', price: 400 },
];

/**
 * Returns only the fields that concern upholstery; the caller has to add the rest of the Service.
 */
export function upholstery(country: Country): Partial<Service> {
  // Declared apart because the branch outside Thailand has to list it again. The 'as const' keeps
  // the name as the literal 'PET' instead of a plain string.
  const pet = { name: 'PET', cost: country.money(30_000) } as const;
  const shared: Partial<Service> = { addons: [pet], workingProcessV2: { detail: upholsteryProcess } };
  if (country.isoCode !== 'TH') {
    // The later addons field replaces the one from shared, it doesn't extend it. That is why pet
    // is repeated beside APARTMENT; leaving it out would drop the pet add-on outside Thailand.
    return {
      ...shared,
      addons: [pet, { name: 'APARTMENT', cost: country.money(30_000) }],
      detailSofa: { city: country.inCities(() => catalogue) },
    };
  }
  // Carpets are added only when the city is the country's mainCity. Elsewhere the spread of false
  // adds nothing, so the carpet key is absent rather than undefined. The curtain amounts,
  // basePrice 1000 and the 300 and 400 of curtainPrices, are already in baht and must not go
  // through money(), unlike the add-on cost in shared.
  return {
    ...shared,
    detailSofaTH: {
      city: country.inCities(({ name }) => ({
        sofa: cleaningKinds.map((kind) => ({ ...kind, type: seatRanges })),
        bed: cleaningKinds,
        // Not everywhere.
        ...(name === country.mainCity && { carpet: carpetKinds.map((kind) => ({ ...kind, type: carpetSizes })) }),
        curtain: curtainKinds.map((kind) => ({
          ...kind,
          basePrice: 1000,
          type: curtainLayers.map((layer) => ({ ...layer, prices: curtainPrices })),
        })),
      })),
    },
  };
}
