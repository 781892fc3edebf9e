/*
 * Assembles the records for home cleaning, deep cleaning, ironing, offices and guest rooms. The
 * wording lives in shared tables, `work` for tasks and `areas` for places, and `step` joins an
 * area with its tasks into one entry of a working process. The exported functions combine these
 * steps with add-ons, sizes and extras for the country passed in, which supplies money, pictures,
 * its main city and its city rows. What needs no country is built once at load and shared between
 * records, while prices and resolved pictures are worked out on each call.
 */
import type { AreaOption, WorkingProcess } from '../../../src/lib/records/services.ts';
import type { Country } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import { extra } from './extras.ts';
import type { Service } from './rows.ts';

/**
 * These must be keys of a `Text`, because `overview` reads `line[name]` with them; `as const`
 * keeps them literal so that this lookup type-checks. They also set the order of the entries in an
 * overview. That order differs from the arguments of `t`, which run English, Vietnamese, Thai,
 * Indonesian, Malay, Korean.
 */
const locales = ['vi', 'en', 'ko', 'th', 'id', 'ms'] as const;

/**
 * Tasks are reused across services, so rewording `floor` changes it for homes, deep cleaning,
 * offices and guest rooms at once. The keys are internal: just the texts reach a record.
 */
const work = {
  dust: t(
    'Dust furniture and surfaces',
    'Lau bụi đồ đạc và các bề mặt',
    'ปัดฝุ่นเฟอร์นิเจอร์และพื้นผิวต่างๆ',
    'Bersihkan debu di perabot dan permukaan',
    'Lap habuk pada perabot dan permukaan',
    '가구와 표면의 먼지 닦기',
  ),
  floor: t(
    'Sweep and mop the floor',
    'Quét và lau sàn',
    'กวาดและถูพื้น',
    'Sapu dan pel lantai',
    'Sapu dan mop lantai',
    '바닥 쓸고 닦기',
  ),
  bins: t('Take out the trash', 'Đổ rác', 'ทิ้งขยะ', 'Buang sampah', 'Buang sampah', '쓰레기 비우기'),
  bed: t(
    'Make the bed and change the sheets',
    'Dọn giường và thay drap gối',
    'จัดเตียงและเปลี่ยนผ้าปูที่นอน',
    'Rapikan kasur dan ganti seprai',
    'Kemas katil dan tukar cadar',
    '침대 정리와 시트 교체',
  ),
  dishes: t('Wash the dishes', 'Rửa chén', 'ล้างจาน', 'Cuci piring', 'Basuh pinggan', '설거지'),
  stove: t(
    'Wipe the stove, sink and counter',
    'Lau bếp, bồn rửa và mặt bếp',
    'เช็ดเตา อ่างล้างจาน และเคาน์เตอร์',
    'Lap kompor, bak cuci, dan meja dapur',
    'Lap dapur gas, sinki dan kaunter',
    '가스레인지, 싱크대, 조리대 닦기',
  ),
  toilet: t(
    'Scrub the toilet, shower and basin',
    'Cọ bồn cầu, vòi sen và bồn rửa mặt',
    'ขัดสุขภัณฑ์ ฝักบัว และอ่างล้างหน้า',
    'Sikat kloset, pancuran, dan wastafel',
    'Gosok tandas, pancuran dan sinki',
    '변기, 샤워기, 세면대 닦기',
  ),
  mirrors: t(
    'Polish mirrors and taps',
    'Lau gương và vòi nước',
    'เช็ดกระจกเงาและก๊อกน้ำ',
    'Lap cermin dan keran',
    'Lap cermin dan pili air',
    '거울과 수도꼭지 닦기',
  ),
  high: t(
    'Clear cobwebs and dust from ceilings, fans and lamps',
    'Quét mạng nhện, bụi trên trần, quạt và đèn',
    'กวาดหยากไย่และฝุ่นบนเพดาน พัดลม และโคมไฟ',
    'Bersihkan sarang laba-laba serta debu di plafon, kipas, dan lampu',
    'Bersihkan sawang dan habuk pada siling, kipas dan lampu',
    '천장, 선풍기, 조명의 거미줄과 먼지 제거',
  ),
  behind: t(
    'Clean behind and below light furniture',
    'Vệ sinh phía sau và bên dưới đồ đạc nhẹ',
    'ทำความสะอาดหลังและใต้เฟอร์นิเจอร์ที่ยกได้',
    'Bersihkan bagian belakang dan kolong perabot ringan',
    'Bersihkan belakang dan bawah perabot ringan',
    '가벼운 가구의 뒤와 밑 청소',
  ),
  glass: t(
    'Clean doors and the inside of windows',
    'Lau cửa và mặt trong cửa sổ',
    'เช็ดประตูและหน้าต่างด้านใน',
    'Lap pintu dan jendela bagian dalam',
    'Lap pintu dan bahagian dalam tingkap',
    '문과 창문 안쪽 닦기',
  ),
  grease: t(
    'Remove grease from hood, tiles and cupboards',
    'Tẩy dầu mỡ trên máy hút mùi, gạch ốp và tủ bếp',
    'ขจัดคราบมันบนเครื่องดูดควัน กระเบื้อง และตู้',
    'Hilangkan lemak di cerobong, keramik, dan lemari dapur',
    'Tanggalkan minyak pada hud, jubin dan kabinet',
    '후드, 타일, 찬장의 기름때 제거',
  ),
  desks: t(
    'Wipe desks, chairs and cupboards',
    'Lau bàn ghế và tủ làm việc',
    'เช็ดโต๊ะ เก้าอี้ และตู้',
    'Lap meja, kursi, dan lemari',
    'Lap meja, kerusi dan almari',
    '책상, 의자, 캐비닛 닦기',
  ),
  cups: t(
    'Wash cups and tidy the pantry',
    'Rửa ly và dọn khu pha nước',
    'ล้างแก้วและจัดมุมกาแฟ',
    'Cuci gelas dan rapikan pantry',
    'Basuh cawan dan kemas pantri',
    '컵 설거지와 탕비실 정리',
  ),
  sort: t(
    'Sort clothes by fabric',
    'Phân loại đồ theo chất vải',
    'แยกผ้าตามชนิดเนื้อผ้า',
    'Pilah pakaian menurut bahannya',
    'Asingkan pakaian mengikut jenis kain',
    '옷감별로 나누기',
  ),
  iron: t(
    'Iron each piece as its label says',
    'Ủi từng món theo nhãn trên áo quần',
    'รีดแต่ละชิ้นตามป้ายบนเสื้อผ้า',
    'Setrika tiap potong sesuai labelnya',
    'Gosok setiap helai mengikut labelnya',
    '라벨에 맞춰 한 벌씩 다리기',
  ),
  fold: t(
    'Fold it, or put it on your hangers',
    'Xếp gọn hoặc treo lên móc của bạn',
    'พับให้เรียบร้อย หรือแขวนบนไม้แขวนของคุณ',
    'Lipat, atau gantung di hanger kamu',
    'Lipat, atau gantung pada penyangkut anda',
    '개거나 옷걸이에 걸기',
  ),
  towels: t(
    'Put out fresh towels, soap and water',
    'Đặt khăn sạch, xà bông và nước uống',
    'วางผ้าเช็ดตัว สบู่ และน้ำดื่มชุดใหม่',
    'Siapkan handuk bersih, sabun, dan air minum',
    'Letakkan tuala bersih, sabun dan air minum',
    '깨끗한 수건, 비누, 생수 비치',
  ),
};

/**
 * Unlike the keys of `work`, these end up in the data, because `step` writes the key as the area's
 * name. Renaming `bathroom` would change the records of homes, deep cleaning, offices and guest
 * rooms, not just this table.
 */
const areas = {
  livingRoom: t('Living room', 'Phòng khách', 'ห้องนั่งเล่น', 'Ruang tamu', 'Ruang tamu', '거실'),
  bedroom: t('Bedroom', 'Phòng ngủ', 'ห้องนอน', 'Kamar tidur', 'Bilik tidur', '침실'),
  kitchen: t('Kitchen', 'Nhà bếp', 'ห้องครัว', 'Dapur', 'Dapur', '주방'),
  bathroom: t('Bathroom', 'Phòng tắm', 'ห้องน้ำ', 'Kamar mandi', 'Bilik air', '욕실'),
  workplace: t('Workplaces', 'Khu làm việc', 'พื้นที่ทำงาน', 'Ruang kerja', 'Ruang kerja', '업무 공간'),
  pantry: t('Pantry', 'Khu pha nước', 'มุมกาแฟ', 'Pantry', 'Pantri', '탕비실'),
  laundry: t(
    'Clothes and linen',
    'Quần áo và ga giường',
    'เสื้อผ้าและผ้าปูที่นอน',
    'Pakaian dan seprai',
    'Pakaian dan cadar',
    '옷과 침구',
  ),
  room: t('Guest room', 'Phòng cho khách', 'ห้องพักแขก', 'Kamar tamu', 'Bilik tetamu', '객실'),
};

/**
 * The area key is both the stored name and the lookup for the text, so the two can't drift apart,
 * and an unknown area fails the type check. Without an icon the key is left out rather than set to
 * undefined. Home cleaning and ironing go without one, which lets `homeProcess` be built at load,
 * before any country is known.
 */
const step = (area: keyof typeof areas, workToDo: Text[], icon?: string) => ({
  ...named(area, areas[area]),
  workToDo,
  ...(icon && { icon }),
});

/**
 * Turns lines that each hold all languages into one entry per language that holds all lines. Two
 * texts, as in deep cleaning, give an entry named `vi` with the two Vietnamese lines, then the
 * same for the other five. The lines keep their order.
 */
const overview = (...lines: Text[]) => locales.map((name) => ({ name, value: lines.map((line) => line[name]) }));

/**
 * Second line of the overviews for deep cleaning and offices. The guest room overview leaves it
 * out.
 */
const teamBrings = t(
  'The team brings tools and cleaning products.',
  'Nhóm Tasker mang theo dụng cụ và nước tẩy rửa.',
  'ทีมงานนำอุปกรณ์และน้ำยาทำความสะอาดมาเอง',
  'Tim membawa alat dan cairan pembersih sendiri.',
  'Pasukan membawa peralatan dan bahan pencuci sendiri.',
  '팀이 청소 도구와 세제를 챙겨 와요.',
);

// Home cleaning

const homeProcess: WorkingProcess = {
  detail: [
    step('livingRoom', [work.dust, work.floor, work.bins]),
    step('bedroom', [work.bed, work.dust, work.floor]),
    step('kitchen', [work.dishes, work.stove, work.floor]),
    step('bathroom', [work.toilet, work.mirrors, work.floor]),
  ],
};

/**
 * Returns a single add-on, not a list, so the two home services wrap it themselves. The base cost
 * of 30,000 goes through the country's `money`, the same for all its cities.
 */
const petAddon = (country: Country) => ({ name: 'PET' as const, cost: country.money(30_000) });

/**
 * The extras differ in what they add: cooking and ironing lengthen the job by a duration of 1,
 * while bringing tools costs 30,000 and adds no time here. The premium option is limited to the
 * main city.
 */
export const homeCleaning = (country: Country): Partial<Service> => ({
  requirements: [
    extra(country, 'cooking', { duration: 1 }),
    extra(country, 'ironing', { duration: 1 }),
    extra(country, 'tools', { cost: country.money(30_000) }),
  ],
  addons: [petAddon(country)],
  optional: { isAutoChooseTaskerEnabled: true, isGenderEnabled: true },
  premiumOptions: { applyForCities: [country.mainCity] },
  workingProcessV2: homeProcess,
});

/**
 * Shares the pet add-on, the premium city and the working process with the single booking, but
 * sets them itself instead of spreading `homeCleaning`. A new field there does not reach the plan,
 * which is how the extras and the `optional` settings stay out of it.
 */
export const homeCleaningPlan = (country: Country): Partial<Service> => ({
  addons: [petAddon(country)],
  premiumOptions: { applyForCities: [country.mainCity] },
  ecoOptions: { status: 'ACTIVE' },
  monthlyOptions: [1, 2, 3, 12].map((duration) => ({ duration })),
  workingProcessV2: homeProcess,
});

/**
 * The options are the same in each city, as they hold no price, so the callback takes no argument.
 * Posting is limited to the time from 08:00 to 20:00. `ironingOption` is defined further down,
 * which works because it is called when this function runs and not while the module loads.
 */
export const ironing = (country: Country): Partial<Service> => ({
  isNewService: true,
  postingLimits: { from: '08:00:00', to: '20:00:00' },
  optional: { isAutoChooseTaskerEnabled: true, isGenderEnabled: true },
  premiumOptions: { applyForCities: [country.mainCity] },
  detailService: {
    ironing: {
      city: country.inCities(() => ({
        options: [ironingOption(2, 20), ironingOption(3, 30), ironingOption(4, 40)],
      })),
    },
  },
  workingProcessV2: { detail: [step('laundry', [work.sort, work.iron, work.fold])] },
});

/**
 * The number of hours goes into both the `duration` and the title, so they can't disagree. The
 * pieces are independent of it and appear in the description alone; the callers use ten pieces an
 * hour, so 3 hours go with about 30. Being a `const`, it can't be called before this line has run,
 * so `ironing` must not be called during the loading of this module.
 */
const ironingOption = (duration: number, pieces: number) => ({
  duration,
  title: t(
    `${duration} hours`,
    `${duration} giờ`,
    `${duration} ชั่วโมง`,
    `${duration} jam`,
    `${duration} jam`,
    `${duration}시간`,
  ),
  description: t(
    `About ${pieces} pieces`,
    `Khoảng ${pieces} món`,
    `ประมาณ ${pieces} ชิ้น`,
    `Sekitar ${pieces} potong`,
    `Lebih kurang ${pieces} helai`,
    `약 ${pieces}벌`,
  ),
});

// Deep cleaning

const option = (area: number, numberOfTaskers: number, duration: number): AreaOption => ({
  area,
  numberOfTaskers,
  duration,
});

/**
 * Reads as area, number of taskers, duration. Larger homes get more work in total, but not always
 * a longer visit: 80 m² takes two taskers for 4, while 100 m² takes three for 3, which is 8
 * against 9 in all. Houses and apartments share this list, so an edit applies to both.
 */
const homeAreas = [option(60, 2, 3), option(80, 2, 4), option(100, 3, 3), option(150, 3, 4)];

/**
 * Villas have their own sizes, which begin above the largest home size of 150. Each step here
 * passes a picture, so the process is built per call, unlike `homeProcess`. Bedroom and kitchen
 * repeat some tasks of the normal cleaning and add the heavier ones, such as `high`, `behind` and
 * `grease`.
 */
export const deepCleaning = (country: Country): Partial<Service> => ({
  premiumOptions: { applyForCities: [country.mainCity] },
  detailAreaV3: [
    { name: 'HOME', value: homeAreas },
    { name: 'APARTMENT', value: homeAreas },
    { name: 'VILLA', value: [option(200, 4, 4), option(300, 5, 4)] },
  ],
  workingProcessV2: {
    overview: overview(
      t(
        'For homes that have not been cleaned for a long time, or that were just renovated.',
        'Dành cho nhà lâu ngày chưa dọn hoặc vừa sửa xong.',
        'เหมาะกับบ้านที่ไม่ได้ทำความสะอาดมานาน หรือเพิ่งต่อเติมเสร็จ',
        'Cocok untuk rumah yang lama tidak dibersihkan atau baru direnovasi.',
        'Sesuai untuk rumah yang lama tidak dicuci atau baru diubah suai.',
        '오래 청소하지 않았거나 공사를 마친 집에 알맞아요.',
      ),
      teamBrings,
    ),
    detail: [
      step('livingRoom', [work.high, work.behind, work.glass, work.floor], country.picture('tileSofa')),
      step('bedroom', [work.high, work.behind, work.bed, work.floor], country.picture('areaBedroom')),
      step('kitchen', [work.grease, work.stove, work.dishes, work.floor], country.picture('areaKitchen')),
      step('bathroom', [work.toilet, work.mirrors, work.glass, work.floor], country.picture('areaBathroom')),
    ],
  },
});

// Offices

const officeArea = (name: string, text: Text, options: AreaOption[]) => ({ ...named(name, text), options });

/**
 * The options have to fit the group's label: 50 and 80 lie within 100 m², 150 and 300 above it.
 * Nothing checks this, so a new size must be put in the right group by hand. The list needs no
 * country and goes into the office records as it is.
 */
const officeAreas = [
  officeArea(
    'SMALL',
    t('Up to 100 m²', 'Đến 100 m²', 'ไม่เกิน 100 ตร.ม.', 'Sampai 100 m²', 'Hingga 100 m²', '100 m² 이하'),
    [option(50, 1, 2), option(80, 2, 2)],
  ),
  officeArea(
    'LARGE',
    t('Over 100 m²', 'Trên 100 m²', 'มากกว่า 100 ตร.ม.', 'Di atas 100 m²', 'Lebih 100 m²', '100 m² 초과'),
    [option(150, 2, 4), option(300, 4, 4)],
  ),
];

/**
 * Windows and fridge add a duration of 1, while the carpet costs money that depends on how long
 * the job lasts. Its rows cover 2 and 4, the two durations found in `officeAreas`: a small office
 * pays from the 60,000 row, a large one from the 100,000 row. A new duration there needs a row
 * here as well.
 */
const officeExtras = (country: Country) => [
  extra(country, 'windows', { duration: 1 }),
  extra(country, 'carpet', {
    costByDuration: [
      { duration: 2, cost: country.money(60_000) },
      { duration: 4, cost: country.money(100_000) },
    ],
  }),
  extra(country, 'fridge', { duration: 1 }),
];

/**
 * A function rather than a constant because its icons come from `country.picture`. Desks and cups
 * occur in this process alone; the other tasks are shared with the home services.
 */
const officeProcess = (country: Country): WorkingProcess => ({
  overview: overview(
    t(
      'Desks, pantry and restrooms, cleaned before or after work.',
      'Khu làm việc, khu pha nước và nhà vệ sinh được dọn trước hoặc sau giờ làm.',
      'ทำความสะอาดโต๊ะทำงาน มุมกาแฟ และห้องน้ำ ก่อนหรือหลังเวลางาน',
      'Meja kerja, pantry, dan toilet dibersihkan sebelum atau sesudah jam kerja.',
      'Meja kerja, pantri dan tandas dicuci sebelum atau selepas waktu kerja.',
      '업무 시간 전후에 책상, 탕비실, 화장실을 청소해요.',
    ),
    teamBrings,
  ),
  detail: [
    step('workplace', [work.desks, work.floor, work.bins], country.picture('tileOfficeCleaning')),
    step('pantry', [work.cups, work.stove, work.floor], country.picture('areaPantry')),
    step('bathroom', [work.toilet, work.mirrors, work.floor], country.picture('areaBathroom')),
  ],
});

/**
 * The areas are placed directly below `officeCleaning`, without city rows, so the sizes are the
 * same throughout the country.
 */
export const officeCleaning = (country: Country): Partial<Service> => ({
  requirements: officeExtras(country),
  detailService: { officeCleaning: { areas: officeAreas } },
  workingProcessV2: officeProcess(country),
});

/**
 * Takes over everything from the single booking and adds the months, so a change to
 * `officeCleaning` reaches the plan too.
 */
export const officeCleaningPlan = (country: Country): Partial<Service> => ({
  ...officeCleaning(country),
  monthlyOptions: [1, 2, 3, 4].map((duration) => ({ duration })),
});

// Guest rooms

const roomType = (name: string, text: Text, description: Text) => ({ ...named(name, text), description });

/**
 * Each room has two names. The key, such as `single`, is how `guestHomes` refers to it; the first
 * argument, `singleRoom`, is what the record stores. A key can be renamed along with its uses, but
 * a changed stored name changes the data. Sizes and beds occur just in the descriptions, so no
 * code can read them from here.
 */
const rooms = {
  single: roomType(
    'singleRoom',
    t('Single room', 'Phòng đơn', 'ห้องเดี่ยว', 'Kamar single', 'Bilik bujang', '싱글룸'),
    t(
      'One bed, up to 20 m²',
      '1 giường, đến 20 m²',
      '1 เตียง ไม่เกิน 20 ตร.ม.',
      '1 kasur, sampai 20 m²',
      '1 katil, hingga 20 m²',
      '침대 1개, 20 m² 이하',
    ),
  ),
  double: roomType(
    'doubleRoom',
    t('Double room', 'Phòng đôi', 'ห้องคู่', 'Kamar double', 'Bilik berkembar', '더블룸'),
    t(
      'Two beds, up to 30 m²',
      '2 giường, đến 30 m²',
      '2 เตียง ไม่เกิน 30 ตร.ม.',
      '2 kasur, sampai 30 m²',
      '2 katil, hingga 30 m²',
      '침대 2개, 30 m² 이하',
    ),
  ),
  family: roomType(
    'familyRoom',
    t('Family room', 'Phòng gia đình', 'ห้องครอบครัว', 'Kamar keluarga', 'Bilik keluarga', '패밀리룸'),
    t(
      'Up to four guests, up to 45 m²',
      'Đến 4 khách, đến 45 m²',
      'ไม่เกิน 4 คน ไม่เกิน 45 ตร.ม.',
      'Sampai 4 tamu, 45 m²',
      'Hingga 4 tetamu, 45 m²',
      '4인 이하, 45 m² 이하',
    ),
  ),
  suite: roomType(
    'suite',
    t('Suite', 'Phòng suite', 'ห้องสวีท', 'Kamar suite', 'Bilik suite', '스위트룸'),
    t(
      'Bedroom and living room',
      'Phòng ngủ và phòng khách',
      'ห้องนอนและห้องนั่งเล่น',
      'Kamar tidur dan ruang tamu',
      'Bilik tidur dan ruang tamu',
      '침실과 거실',
    ),
  ),
  studio: roomType(
    'studio',
    t('Studio', 'Studio', 'สตูดิโอ', 'Studio', 'Studio', '스튜디오'),
    t(
      'One room with kitchenette',
      '1 phòng có bếp nhỏ',
      'ห้องเดียวพร้อมครัวเล็ก',
      '1 ruang dengan dapur kecil',
      '1 ruang dengan dapur kecil',
      '간이 주방이 있는 원룸',
    ),
  ),
  oneBedroom: roomType(
    'oneBedroom',
    t('One bedroom', '1 phòng ngủ', '1 ห้องนอน', '1 kamar tidur', '1 bilik tidur', '침실 1개'),
    t(
      'With living room and kitchen',
      'Có phòng khách và bếp',
      'มีห้องนั่งเล่นและครัว',
      'Dengan ruang tamu dan dapur',
      'Dengan ruang tamu dan dapur',
      '거실과 주방 포함',
    ),
  ),
  twoBedrooms: roomType(
    'twoBedrooms',
    t('Two bedrooms', '2 phòng ngủ', '2 ห้องนอน', '2 kamar tidur', '2 bilik tidur', '침실 2개'),
    t(
      'With living room and kitchen',
      'Có phòng khách và bếp',
      'มีห้องนั่งเล่นและครัว',
      'Dengan ruang tamu dan dapur',
      'Dengan ruang tamu dan dapur',
      '거실과 주방 포함',
    ),
  ),
  smallOffice: roomType(
    'smallOffice',
    t('Small office', 'Văn phòng nhỏ', 'ออฟฟิศขนาดเล็ก', 'Kantor kecil', 'Pejabat kecil', '소형 사무실'),
    t('Up to 30 m²', 'Đến 30 m²', 'ไม่เกิน 30 ตร.ม.', 'Sampai 30 m²', 'Hingga 30 m²', '30 m² 이하'),
  ),
  largeOffice: roomType(
    'largeOffice',
    t('Large office', 'Văn phòng lớn', 'ออฟฟิศขนาดใหญ่', 'Kantor besar', 'Pejabat besar', '대형 사무실'),
    t('Up to 80 m²', 'Đến 80 m²', 'ไม่เกิน 80 ตร.ม.', 'Sampai 80 m²', 'Hingga 80 m²', '80 m² 이하'),
  ),
};

/**
 * Rooms are listed by their key in `rooms`, and `housekeeping` looks them up. The written type is
 * needed for that: without it the lists would be inferred as plain strings, and a misspelled key
 * would go unnoticed here. A room may belong to several homes, as `double` does to homestay, villa
 * and hotel. The order of the lists is the order in the record.
 */
const guestHomes: { name: string; text: Text; icon: string; rooms: (keyof typeof rooms)[] }[] = [
  {
    ...named('APARTMENT', t('Apartment', 'Căn hộ', 'คอนโด', 'Apartemen', 'Kondo', '아파트')),
    icon: 'placeApartment',
    rooms: ['studio', 'oneBedroom', 'twoBedrooms'],
  },
  {
    ...named('HOME', t('Homestay', 'Homestay', 'โฮมสเตย์', 'Homestay', 'Homestay', '홈스테이')),
    icon: 'placeHomestay',
    rooms: ['single', 'double', 'family'],
  },
  {
    ...named('VILLA', t('Villa', 'Biệt thự', 'วิลล่า', 'Vila', 'Vila', '빌라')),
    icon: 'placeVilla',
    rooms: ['double', 'family', 'suite'],
  },
  {
    ...named('HOTEL', t('Hotel', 'Khách sạn', 'โรงแรม', 'Hotel', 'Hotel', '호텔')),
    icon: 'placeHotel',
    rooms: ['single', 'double', 'suite'],
  },
  {
    ...named('OFFICE_BUILDING', t('Office', 'Văn phòng', 'ออฟฟิศ', 'Kantor', 'Pejabat', '오피스')),
    icon: 'placeOffice',
    rooms: ['smallOffice', 'largeOffice'],
  },
];

/**
 * Offered with every kind of home, offices included. Both add time and have no price: 0.25 for
 * setting up the room and 0.5 for the lobby. `icon` is still a picture key here, and
 * `housekeeping` replaces it with the country's picture.
 */
const guestOptions = [
  {
    ...named(
      'SETUP_ROOM',
      t('Set up the room', 'Sắp xếp phòng', 'จัดห้องตามแบบ', 'Tata kamar', 'Susun atur bilik', '객실 세팅'),
    ),
    description: t(
      'Beds, towels and decoration as in your photo',
      'Giường, khăn và đồ trang trí như trong ảnh của bạn',
      'จัดเตียง ผ้าเช็ดตัว และของตกแต่งตามรูปของคุณ',
      'Kasur, handuk, dan dekorasi sesuai fotomu',
      'Katil, tuala dan hiasan seperti dalam foto anda',
      '보내 주신 사진처럼 침대, 수건, 장식 배치',
    ),
    icon: 'tileHouseKeeping',
    duration: 0.25,
  },
  {
    ...named(
      'CLEANING_LOBBY',
      t('Clean the lobby', 'Dọn sảnh', 'ทำความสะอาดล็อบบี้', 'Bersihkan lobi', 'Cuci lobi', '로비 청소'),
    ),
    description: t(
      'Reception, seats and entrance',
      'Quầy tiếp tân, ghế ngồi và lối vào',
      'เคาน์เตอร์ ที่นั่ง และทางเข้า',
      'Resepsionis, tempat duduk, dan pintu masuk',
      'Kaunter, tempat duduk dan pintu masuk',
      '프런트, 의자, 입구',
    ),
    icon: 'tileCleaning',
    duration: 0.5,
  },
];

/**
 * Joins the three tables: each home gets its room types by key and its own copies of the guest
 * options, with icons resolved for the country. The list of keys is renamed to `kinds` because a
 * local `rooms` would hide the table it is looked up in. Room objects are shared, not copied, so
 * `double` is the same object below three homes. The booking limit of 14 is set for the main city
 * alone.
 */
export const housekeeping = (country: Country): Partial<Service> => ({
  limitBookTaskDates: [{ city: country.mainCity, limitBookTaskDate: 14 }],
  detailService: {
    housekeeping: {
      city: country.inCities(() => ({
        homeTypes: guestHomes.map(({ name, text, icon, rooms: kinds }) => ({
          name,
          text,
          icon: country.picture(icon),
          roomTypes: kinds.map((kind) => rooms[kind]),
          options: guestOptions.map((one) => ({ ...one, icon: country.picture(one.icon) })),
        })),
      })),
    },
  },
  workingProcessV2: {
    overview: overview(
      t(
        'Beds, bathroom and towels, ready for the next guest.',
        'Giường, phòng tắm và khăn tắm sẵn sàng đón khách mới.',
        'จัดเตียง ห้องน้ำ และผ้าเช็ดตัว พร้อมรับแขกคนต่อไป',
        'Kasur, kamar mandi, dan handuk siap untuk tamu berikutnya.',
        'Katil, bilik air dan tuala sedia untuk tetamu seterusnya.',
        '침대, 욕실, 수건까지 다음 손님을 맞을 준비를 마쳐요.',
      ),
    ),
    detail: [
      step('room', [work.bed, work.dust, work.floor, work.bins], country.picture('areaBedroom')),
      step('bathroom', [work.toilet, work.mirrors, work.towels], country.picture('areaBathroom')),
    ],
  },
});
