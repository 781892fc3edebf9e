/*
 * Builds the settings of two services done with machines: office carpet cleaning, and industrial
 * cleaning of homes and offices. Each exported function takes a country and returns a partial
 * service with prices per city, the steps of the work, and the tools and products to show. Both
 * draw on one table of tools through kits, which resolves the pictures for the country. Base
 * prices, house types and work steps sit in module constants shared by all countries, so the
 * functions copy an entry before they set a converted price on it.
 */
import type { KitGroup } from '../../../src/lib/records/services.ts';
import type { Country } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import type { Service } from './rows.ts';
import { upholsteryProcess } from './upholstery.ts';

// Work with machines: office carpets, and whole homes and offices

const tools = {
  vacuum: {
    text: t(
      'Industrial vacuum cleaner',
      'Máy hút bụi công nghiệp',
      'เครื่องดูดฝุ่นอุตสาหกรรม',
      'Penyedot debu industri',
      'Penyedut hampagas industri',
      '산업용 청소기',
    ),
    description: t(
      'Takes up dust and water',
      'Hút được cả bụi và nước',
      'ดูดได้ทั้งฝุ่นและน้ำ',
      'Menyedot debu dan air',
      'Menyedut habuk dan air',
      '먼지와 물을 모두 흡입해요',
    ),
    image: 'toolVacuum',
  },
  scrubber: {
    text: t('Floor scrubber', 'Máy chà sàn', 'เครื่องขัดพื้น', 'Mesin poles lantai', 'Mesin gosok lantai', '바닥 연마기'),
    description: t(
      'For stone, tiles and carpets',
      'Dùng cho đá, gạch và thảm',
      'ใช้กับพื้นหิน กระเบื้อง และพรม',
      'Untuk batu, keramik, dan karpet',
      'Untuk batu, jubin dan karpet',
      '석재, 타일, 카펫에 사용해요',
    ),
    image: 'toolBroom',
  },
  shampoo: {
    text: t('Carpet shampoo', 'Dầu giặt thảm', 'แชมพูซักพรม', 'Sampo karpet', 'Syampu karpet', '카펫 세제'),
    description: t(
      'Gentle on fibers and colors',
      'Dịu nhẹ với sợi và màu thảm',
      'อ่อนโยนต่อเส้นใยและสี',
      'Lembut untuk serat dan warna',
      'Lembut pada gentian dan warna',
      '섬유와 색을 보호해요',
    ),
    image: 'toolDetergent',
  },
  cleaner: {
    text: t(
      'All-purpose cleaner',
      'Nước tẩy rửa đa năng',
      'น้ำยาทำความสะอาดอเนกประสงค์',
      'Pembersih serbaguna',
      'Pencuci serba guna',
      '다목적 세정제',
    ),
    description: t(
      'Safe for children and pets once dry',
      'An toàn cho trẻ nhỏ và thú cưng sau khi khô',
      'แห้งแล้วปลอดภัยกับเด็กและสัตว์เลี้ยง',
      'Aman untuk anak dan hewan setelah kering',
      'Selamat untuk kanak-kanak dan haiwan selepas kering',
      '마른 뒤에는 아이와 반려동물에게 안전해요',
    ),
    image: 'toolSoap',
  },
};

/**
 * Gives two groups in a fixed order, tools first and cleaning products second. Both parameters
 * accept any key of the tools table, so the list in which the caller puts a key decides the group
 * it appears in.
 */
const kits = (country: Country, machines: (keyof typeof tools)[], products: (keyof typeof tools)[]): KitGroup[] => {
  // The key itself becomes the name, and the image has to come after the spread, or the bare
  // picture key from the table would stay in place. For example, shampoo gets the name "shampoo"
  // and the country's picture for toolDetergent.
  const data = (names: (keyof typeof tools)[]) =>
    names.map((name) => ({ name, ...tools[name], image: country.picture(tools[name].image) }));
  // KITS and CHEMICALS are the names of the groups, not keys of the tools table. An empty list of
  // names would still leave its group in place, with no entries.
  return [
    {
      ...named('KITS', t('Tools', 'Dụng cụ', 'อุปกรณ์', 'Alat', 'Peralatan', '청소 도구')),
      data: data(machines),
    },
    {
      ...named(
        'CHEMICALS',
        t('Cleaning products', 'Nước tẩy rửa', 'น้ำยาทำความสะอาด', 'Cairan pembersih', 'Bahan pencuci', '세제'),
      ),
      data: data(products),
    },
  ];
};

// Office carpets

const carpetStep = (content: Text, workToDo: Text) => ({ content, workToDo });

/**
 * Base prices by area, before a city's money is applied. The names repeat the limits by hand, so
 * change both together. As neighboring bands share a limit, 50 stands in the first band and in the
 * second, and the list doesn't say which one wins.
 */
const carpetBands = [
  { name: '0-50', from: 0, to: 50, price: 600_000 },
  { name: '50-100', from: 50, to: 100, price: 1_000_000 },
  { name: '100-200', from: 100, to: 200, price: 1_800_000 },
];

/**
 * Only the prices of the bands depend on the city; the steps and the kit are the same across the
 * country. The steps are listed in the order of the work: vacuuming before shampoo, drying last.
 * Each workToDo is a single text that holds several points, parted by line breaks and opened by a
 * dash, so a translation should keep the same points in the same order. The shampoo is passed as a
 * product and the two machines as tools, which places them in the right groups of kits.
 */
export const officeCarpets = (country: Country): Partial<Service> => ({
  detailService: {
    carpetCleaning: {
      city: country.inCities(({ money }) => ({
        area: carpetBands.map((band) => ({ ...band, price: money(band.price) })),
      })),
      workingProcess: [
        carpetStep(
          t(
            'Look and vacuum',
            'Khảo sát và hút bụi',
            'ตรวจดูและดูดฝุ่น',
            'Cek dan sedot debu',
            'Periksa dan vakum',
            '점검과 먼지 흡입',
          ),
          t(
            '- Check fibers and stains\n- Move light furniture\n- Vacuum the whole carpet',
            '- Kiểm tra sợi thảm và vết bẩn\n- Dời đồ đạc nhẹ\n- Hút bụi toàn bộ thảm',
            '- ตรวจเส้นใยและคราบ\n- ย้ายเฟอร์นิเจอร์ที่ยกได้\n- ดูดฝุ่นทั้งผืน',
            '- Periksa serat dan noda\n- Geser perabot ringan\n- Sedot debu seluruh karpet',
            '- Periksa gentian dan kotoran\n- Alihkan perabot ringan\n- Vakum seluruh karpet',
            '- 섬유와 얼룩 확인\n- 가벼운 가구 옮기기\n- 카펫 전체 먼지 흡입',
          ),
        ),
        carpetStep(
          t('Shampoo', 'Giặt thảm', 'ซักพรม', 'Cuci dengan sampo', 'Cuci dengan syampu', '세척'),
          t(
            '- Treat stains first\n- Work in the shampoo by machine\n- Draw out the dirty water',
            '- Xử lý vết bẩn trước\n- Chà dầu giặt bằng máy\n- Hút sạch nước bẩn',
            '- จัดการคราบก่อน\n- ขัดแชมพูด้วยเครื่อง\n- ดูดน้ำสกปรกออก',
            '- Atasi noda lebih dulu\n- Gosok sampo dengan mesin\n- Sedot air kotor',
            '- Rawat kotoran dahulu\n- Gosok syampu dengan mesin\n- Sedut air kotor',
            '- 얼룩 먼저 제거\n- 기계로 세제 문지르기\n- 오염수 흡입',
          ),
        ),
        carpetStep(
          t(
            'Dry and check',
            'Làm khô và kiểm tra',
            'เป่าแห้งและตรวจงาน',
            'Keringkan dan cek',
            'Keringkan dan periksa',
            '건조와 확인',
          ),
          t(
            '- Dry with fans\n- Put the furniture back\n- Go through the result with you',
            '- Làm khô bằng quạt\n- Đưa đồ đạc về chỗ cũ\n- Cùng bạn kiểm tra kết quả',
            '- เป่าด้วยพัดลม\n- ย้ายเฟอร์นิเจอร์กลับที่เดิม\n- ตรวจงานกับคุณ',
            '- Keringkan dengan kipas\n- Kembalikan perabot\n- Cek hasilnya bersamamu',
            '- Keringkan dengan kipas\n- Letak semula perabot\n- Semak hasil bersama anda',
            '- 송풍기로 건조\n- 가구 제자리에 놓기\n- 고객님과 함께 결과 확인',
          ),
        ),
      ],
      kitsAndChemicals: kits(country, ['vacuum', 'scrubber'], ['shampoo']),
    },
  },
});

// Industrial cleaning

const premises = {
  newHouse: named('newHouse', t('Newly built', 'Nhà mới xây', 'สร้างเสร็จใหม่', 'Baru dibangun', 'Baru dibina', '신축')),
  oldHouse: named('oldHouse', t('Lived in', 'Nhà đang ở', 'อยู่อาศัยแล้ว', 'Sudah ditempati', 'Sudah didiami', '거주 중')),
};

/**
 * One of the two answers about furniture. Both are offered for new and lived-in places alike,
 * through industrialTypes.
 */
const emptied = named(
  'emptied',
  t(
    'Furniture is out',
    'Đã dọn hết đồ đạc',
    'ขนเฟอร์นิเจอร์ออกแล้ว',
    'Perabot sudah dikosongkan',
    'Perabot sudah dikeluarkan',
    '가구 없음',
  ),
);
/**
 * The counterpart of emptied, listed after it. Neither answer carries a price or changes one here.
 */
const furnished = named(
  'furnished',
  t('Furniture stays', 'Còn đồ đạc', 'มีเฟอร์นิเจอร์อยู่', 'Perabot tetap di tempat', 'Perabot masih ada', '가구 있음'),
);

/**
 * The number serves both as the name, turned into a string, and as the figure in each text: 100
 * gives the name "100" and the English "Up to 100 m²". The non-breaking space keeps the figure and
 * its unit on one line. Another size needs only another number in the list.
 */
const areaPresets = [100, 200].map((area) =>
  named(
    String(area),
    t(
      `Up to ${area}\u00a0m²`,
      `Đến ${area}\u00a0m²`,
      `ไม่เกิน ${area}\u00a0ตร.ม.`,
      `Sampai ${area}\u00a0m²`,
      `Hingga ${area}\u00a0m²`,
      `${area}\u00a0m² 이하`,
    ),
  ),
);

/**
 * Object.values follows the order in which the keys were written, so the new house comes before
 * the old one. Both types point to the same area list, and industrialCleaning uses this whole
 * array for offices and for homes. Treat it as read-only: a change made in one place would show in
 * all the others.
 */
const industrialTypes = Object.values(premises).map((type) => ({
  ...type,
  optional: [emptied, furnished],
  area: areaPresets,
}));

/**
 * An option of a piece of furniture, identified by name. The price is a base amount until
 * industrialCleaning converts it.
 */
const piece = (name: string, price: number, text: Text) => ({ name, price, text });

/**
 * What can be washed on the same visit, grouped by kind. The kinds have no price of their own; it
 * sits on the options, for example 250,000 for a sofa with two seats and 320,000 for one with
 * three. These are base amounts, the same for every country, and stay unchanged when a city's list
 * is made from them.
 */
const upholstery = [
  {
    ...named('sofa', t('Sofa', 'Sofa', 'โซฟา', 'Sofa', 'Sofa', '소파')),
    options: [
      piece('twoSeats', 250_000, t('Two seats', '2 chỗ', '2 ที่นั่ง', '2 dudukan', '2 tempat duduk', '2인용')),
      piece('threeSeats', 320_000, t('Three seats', '3 chỗ', '3 ที่นั่ง', '3 dudukan', '3 tempat duduk', '3인용')),
    ],
  },
  {
    ...named('mattress', t('Mattress', 'Nệm', 'ที่นอน', 'Kasur', 'Tilam', '매트리스')),
    options: [
      piece('singleMattress', 250_000, t('Single', 'Nệm đơn', 'เตียงเดี่ยว', 'Single', 'Bujang', '싱글')),
      piece('doubleMattress', 350_000, t('Double', 'Nệm đôi', 'เตียงคู่', 'Double', 'Queen atau King', '더블')),
    ],
  },
  {
    ...named('carpet', t('Carpet', 'Thảm', 'พรม', 'Karpet', 'Karpet', '카펫')),
    options: [
      piece(
        'smallCarpet',
        150_000,
        t('Up to 4 m²', 'Đến 4 m²', 'ไม่เกิน 4 ตร.ม.', 'Sampai 4 m²', 'Hingga 4 m²', '4 m² 이하'),
      ),
      piece(
        'largeCarpet',
        300_000,
        t('Up to 10 m²', 'Đến 10 m²', 'ไม่เกิน 10 ตร.ม.', 'Sampai 10 m²', 'Hingga 10 m²', '10 m² 이하'),
      ),
    ],
  },
];

/**
 * Steps that industrialCleaning puts together into one process per house type. Rubble and paint
 * are used for a new house, protect for one that is lived in, and scrub closes both, so its
 * wording has to suit either case.
 */
const industrialWork = {
  rubble: t(
    'Collect building waste and dust',
    'Thu gom rác và bụi xây dựng',
    'เก็บเศษวัสดุและฝุ่นจากการก่อสร้าง',
    'Kumpulkan sisa dan debu bangunan',
    'Kumpul sisa dan habuk binaan',
    '건축 폐기물과 먼지 수거',
  ),
  paint: t(
    'Remove paint, glue and cement',
    'Cạo sơn, keo và xi măng',
    'ขูดคราบสี กาว และปูน',
    'Kerok sisa cat, lem, dan semen',
    'Kikis cat, gam dan simen',
    '페인트, 접착제, 시멘트 자국 제거',
  ),
  scrub: t(
    'Scrub floors and walls by machine',
    'Chà sàn và tường bằng máy',
    'ขัดพื้นและผนังด้วยเครื่อง',
    'Gosok lantai dan dinding dengan mesin',
    'Gosok lantai dan dinding dengan mesin',
    '기계로 바닥과 벽 세척',
  ),
  protect: t(
    'Cover furniture and appliances',
    'Che chắn đồ đạc và thiết bị',
    'คลุมเฟอร์นิเจอร์และเครื่องใช้ไฟฟ้า',
    'Tutup perabot dan alat elektronik',
    'Tutup perabot dan peralatan elektrik',
    '가구와 가전 보호 덮개 씌우기',
  ),
};

/**
 * Offices and homes share the same types, and the three add-on services are built anew for each
 * city because their prices go through its money. Windows and floors carry a pricePerSquare, while
 * the sofa service has none and lists priced options under sofaType instead; code that reads a
 * price has to handle both forms. In workingProcess, typeHouse and process match by position: the
 * first process, with rubble and paint, is for the new house, and the second, which begins by
 * covering furniture, for the old one. Reorder or extend both lists together.
 */
export const industrialCleaning = (country: Country): Partial<Service> => ({
  defaultTaskTime: 9,
  // Of the furniture that can be washed on the same visit.
  workingProcessV2: { detail: upholsteryProcess.filter(({ name }) => name !== 'curtain') },
  detailService: {
    industrialCleaning: {
      city: country.inCities(({ money }) => ({
        homeType: [
          {
            ...named('OFFICE', t('Office', 'Văn phòng', 'ออฟฟิศ', 'Kantor', 'Pejabat', '사무실')),
            type: industrialTypes,
          },
          { ...named('HOME', t('Home', 'Nhà ở', 'บ้าน', 'Rumah', 'Rumah', '집')), type: industrialTypes },
        ],
        services: [
          {
            ...named(
              'glassesCleaning',
              t('Windows', 'Lau kính', 'เช็ดกระจก', 'Lap kaca', 'Cuci tingkap', '유리창 청소'),
            ),
            description: t(
              'Inside and outside, up to the third floor',
              'Mặt trong và mặt ngoài, đến tầng 3',
              'ทั้งด้านในและด้านนอก ไม่เกินชั้น 3',
              'Bagian dalam dan luar, sampai lantai 3',
              'Dalam dan luar, hingga tingkat 3',
              '3층까지 안팎 모두',
            ),
            icon: country.picture('addOnGlass'),
            pricePerSquare: money(15_000),
          },
          {
            ...named(
              'floorBurnishing',
              t('Floor polishing', 'Đánh bóng sàn', 'ขัดเงาพื้น', 'Poles lantai', 'Gilap lantai', '바닥 광택'),
            ),
            description: t(
              'Stone, tiles or wood shine again',
              'Sàn đá, gạch hoặc gỗ sáng bóng trở lại',
              'พื้นหิน กระเบื้อง หรือไม้กลับมาเงางาม',
              'Lantai batu, keramik, atau kayu kembali mengilap',
              'Lantai batu, jubin atau kayu berkilat semula',
              '석재, 타일, 마루를 다시 반짝이게',
            ),
            icon: country.picture('addOnFloor'),
            pricePerSquare: money(20_000),
          },
          {
            ...named(
              'sofaCleaning',
              t(
                'Sofa, mattress, carpet',
                'Sofa, nệm, thảm',
                'โซฟา ที่นอน พรม',
                'Sofa, kasur, karpet',
                'Sofa, tilam, karpet',
                '소파, 매트리스, 카펫',
              ),
            ),
            description: t(
              'Washed on the same visit',
              'Giặt ngay trong buổi làm',
              'ซักในวันเดียวกัน',
              'Dicuci pada kunjungan yang sama',
              'Dicuci pada lawatan yang sama',
              '같은 날 함께 세탁해요',
            ),
            icon: country.picture('tileSofa'),
            sofaType: upholstery.map((kind) => ({
              ...kind,
              options: kind.options.map((one) => ({ ...one, price: money(one.price) })),
            })),
          },
        ],
      })),
      kitsAndChemicals: kits(country, ['vacuum', 'scrubber'], ['cleaner']),
      workingProcess: {
        typeHouse: [{ text: premises.newHouse.text }, { text: premises.oldHouse.text }],
        process: [
          { contents: [{ workToDo: [industrialWork.rubble, industrialWork.paint, industrialWork.scrub] }] },
          { contents: [{ workToDo: [industrialWork.protect, industrialWork.scrub] }] },
        ],
      },
    },
  },
});
