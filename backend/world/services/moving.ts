/*
 * Describes what a customer can choose for a home move: the kind of home, its size, how the movers
 * reach it, and the large things that come along. The small helpers build entries with a name and
 * texts, the constants nest them into choices, and homeMoving() hands the finished trees to
 * inCities(). Home types refer to access options by name instead of containing them, so the two
 * lists have to agree. No prices are set here.
 */
import type { Country } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import type { Service } from './rows.ts';

/**
 * Two follow-up cleanings that are attached to every area: CLEANING for the old home and
 * DEEP_CLEANING for the new one. The 'as const' keeps the service names as literal types; without
 * it they would widen to string.
 */
const cleaning = {
  oldHomeCleaning: { serviceName: 'CLEANING' as const, bookTaskAfterHours: 2 },
  newHomeCleaning: { serviceName: 'DEEP_CLEANING' as const, bookTaskAfterHours: 2 },
};

/**
 * Adds both cleanings to a size, so no area can be written without them. The spread comes last,
 * and the two cleaning objects are shared by all areas rather than copied.
 */
const area = (name: string, text: Text, description: Text) => ({ ...named(name, text), description, ...cleaning });

/**
 * The limits exist only in the texts, with no number beside them for code to compare. By those
 * texts a home of 70 m² is 'medium', one of exactly 85 m² still is, and anything above is 'large'.
 * Changing a limit means changing all six languages and the neighbouring area.
 */
const areas = [
  area(
    'small',
    t('Up to 55 m²', 'Đến 55 m²', 'ไม่เกิน 55 ตร.ม.', 'Sampai 55 m²', 'Hingga 55 m²', '55 m² 이하'),
    t(
      'A studio or one bedroom',
      'Studio hoặc 1 phòng ngủ',
      'สตูดิโอหรือ 1 ห้องนอน',
      'Studio atau 1 kamar tidur',
      'Studio atau 1 bilik tidur',
      '원룸 또는 침실 1개',
    ),
  ),
  area(
    'medium',
    t('Up to 85 m²', 'Đến 85 m²', 'ไม่เกิน 85 ตร.ม.', 'Sampai 85 m²', 'Hingga 85 m²', '85 m² 이하'),
    t('Two bedrooms', '2 phòng ngủ', '2 ห้องนอน', '2 kamar tidur', '2 bilik tidur', '침실 2개'),
  ),
  area(
    'large',
    t('Over 85 m²', 'Trên 85 m²', 'มากกว่า 85 ตร.ม.', 'Di atas 85 m²', 'Lebih 85 m²', '85 m² 초과'),
    t(
      'Three bedrooms or more',
      'Từ 3 phòng ngủ',
      '3 ห้องนอนขึ้นไป',
      '3 kamar tidur atau lebih',
      '3 bilik tidur atau lebih',
      '침실 3개 이상',
    ),
  ),
];

/**
 * The names at the top level are what the home types in homeMoving() list in their own options, so
 * renaming one here needs the same change there. stairsTransport and byroad lead to a second
 * question through nested options; elevatorTransport and garage are complete answers.
 */
const options = [
  named(
    'elevatorTransport',
    t('There is an elevator', 'Có thang máy', 'มีลิฟต์', 'Ada lift', 'Ada lif', '엘리베이터 있음'),
  ),
  {
    ...named('stairsTransport', t('Only stairs', 'Đi thang bộ', 'ใช้บันได', 'Lewat tangga', 'Guna tangga', '계단 이용')),
    options: [
      named(
        'upTo2',
        t('Up to the 2nd floor', 'Đến tầng 2', 'ไม่เกินชั้น 2', 'Sampai lantai 2', 'Hingga tingkat 2', '2층 이하'),
      ),
      named(
        'from3',
        t('3rd floor and higher', 'Từ tầng 3', 'ชั้น 3 ขึ้นไป', 'Lantai 3 ke atas', 'Tingkat 3 ke atas', '3층 이상'),
      ),
    ],
  },
  named(
    'garage',
    t(
      'Parking in a garage',
      'Đậu xe dưới hầm',
      'จอดรถในอาคาร',
      'Parkir di basement',
      'Parkir bawah tanah',
      '지하 주차장',
    ),
  ),
  {
    ...named(
      'byroad',
      t('In a narrow lane', 'Trong hẻm nhỏ', 'อยู่ในซอยแคบ', 'Di gang sempit', 'Dalam lorong sempit', '좁은 골목'),
    ),
    options: [
      named(
        'smallTruck',
        t(
          'A small truck fits',
          'Xe tải nhỏ vào được',
          'รถเล็กเข้าได้',
          'Truk kecil bisa masuk',
          'Lori kecil boleh masuk',
          '작은 트럭 진입 가능',
        ),
      ),
      named(
        'onFoot',
        t('Only on foot', 'Chỉ đi bộ vào', 'เดินเข้าเท่านั้น', 'Hanya jalan kaki', 'Jalan kaki sahaja', '걸어서만 진입'),
      ),
    ],
  },
];

/**
 * Like area(), but without the cleanings; for furniture entries that need an explanation under
 * their title.
 */
const described = (name: string, text: Text, description: Text) => ({ ...named(name, text), description });

/**
 * A tree of varying depth. Appliances go down three levels, from electronic to a group such as
 * waterHeater to a choice such as tanklessWaterHeater, while the two furniture kinds end at the
 * first level and have no options. Code that walks the tree must accept a missing options field.
 * The name airConditioner occurs twice, as a group and as the single choice inside it, so a name
 * alone doesn't identify an entry.
 */
const furniture = {
  text: t(
    'Which large things come along?',
    'Bạn có đồ đạc lớn nào?',
    'มีของชิ้นใหญ่อะไรบ้าง',
    'Barang besar apa saja yang ikut?',
    'Barang besar apa yang dibawa?',
    '큰 짐이 있나요?',
  ),
  type: [
    {
      ...described(
        'electronic',
        t('Appliances', 'Đồ điện', 'เครื่องใช้ไฟฟ้า', 'Elektronik', 'Peralatan elektrik', '가전제품'),
        t(
          'To be taken down and put up again',
          'Cần tháo và lắp lại',
          'ต้องถอดและติดตั้งใหม่',
          'Perlu dilepas dan dipasang lagi',
          'Perlu ditanggal dan dipasang semula',
          '분리와 재설치가 필요한 제품',
        ),
      ),
      options: [
        {
          ...described(
            'airConditioner',
            t('Air conditioners', 'Máy lạnh', 'แอร์', 'AC', 'Aircond', '에어컨'),
            t('Wall-mounted ones', 'Loại treo tường', 'แบบติดผนัง', 'Tipe split', 'Jenis dinding', '벽걸이형'),
          ),
          options: [named('airConditioner', t('Air conditioner', 'Máy lạnh', 'แอร์', 'AC', 'Aircond', '에어컨'))],
        },
        {
          ...described(
            'waterHeater',
            t('Water heaters', 'Máy nước nóng', 'เครื่องทำน้ำอุ่น', 'Water heater', 'Pemanas air', '온수기'),
            t(
              'With or without tank',
              'Có hoặc không có bình chứa',
              'มีหรือไม่มีถังเก็บน้ำ',
              'Dengan atau tanpa tangki',
              'Dengan atau tanpa tangki',
              '저장식 또는 순간식',
            ),
          ),
          options: [
            named(
              'traditionalWaterHeater',
              t('With tank', 'Có bình chứa', 'มีถังเก็บน้ำ', 'Dengan tangki', 'Dengan tangki', '저장식'),
            ),
            named(
              'tanklessWaterHeater',
              t('Without tank', 'Không có bình chứa', 'ไม่มีถังเก็บน้ำ', 'Tanpa tangki', 'Tanpa tangki', '순간식'),
            ),
          ],
        },
      ],
    },
    described(
      'solidFurniture',
      t(
        'Furniture in one piece',
        'Đồ nguyên khối',
        'เฟอร์นิเจอร์ที่ถอดไม่ได้',
        'Perabot utuh',
        'Perabot tidak boleh dibuka',
        '분해할 수 없는 가구',
      ),
      t(
        'Sofa, fridge, washing machine',
        'Sofa, tủ lạnh, máy giặt',
        'โซฟา ตู้เย็น เครื่องซักผ้า',
        'Sofa, kulkas, mesin cuci',
        'Sofa, peti sejuk, mesin basuh',
        '소파, 냉장고, 세탁기',
      ),
    ),
    described(
      'removableFurniture',
      t(
        'Furniture to take apart',
        'Đồ tháo rời được',
        'เฟอร์นิเจอร์ที่ถอดได้',
        'Perabot bongkar pasang',
        'Perabot boleh tanggal',
        '분해할 수 있는 가구',
      ),
      t(
        'Beds, wardrobes, shelves',
        'Giường, tủ quần áo, kệ',
        'เตียง ตู้เสื้อผ้า ชั้นวาง',
        'Ranjang, lemari, rak',
        'Katil, almari, rak',
        '침대, 옷장, 선반',
      ),
    ),
  ],
};

/**
 * The callback ignores its argument, so each city gets the same choices, and the country matters
 * only through inCities(). Each result is a new object, but areas, options and furniture inside it
 * are shared; changing one in place would change it for every city and country. An apartment
 * offers elevatorTransport, stairsTransport and garage, a house stairsTransport and byroad, and
 * both use the same three areas.
 */
export const homeMoving = (country: Country): Partial<Service> => ({
  detailService: {
    homeMoving: {
      city: country.inCities(() => ({
        homeType: [
          {
            ...named('APARTMENT', t('Apartment', 'Chung cư', 'คอนโด', 'Apartemen', 'Kondo', '아파트')),
            options: ['elevatorTransport', 'stairsTransport', 'garage'],
            type: areas,
          },
          {
            ...named('HOME', t('House', 'Nhà riêng', 'บ้าน', 'Rumah', 'Rumah', '주택')),
            options: ['stairsTransport', 'byroad'],
            type: areas,
          },
        ],
        options,
        furniture,
      })),
    },
  },
});
