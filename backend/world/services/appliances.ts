/*
 * Builds the country-dependent records of three services: air conditioners, washing machines and
 * water heaters. Names, translations and base amounts sit in tables that are set up once at load.
 * The exported functions walk these tables for one country and fill in what depends on it: prices
 * through `money`, images through `country.picture` and the city rows through `inCities`. Some
 * table objects, such as `weights`, go into the results by reference, so changing a finished
 * record would also change it for other cities and countries.
 */
import type { Country } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import type { Service } from './rows.ts';

/**
 * The cost goes through the country's `money`, not a city's, because the add-on sits on the
 * service itself and not in a city row. Air conditioners and water heaters use it.
 */
const apartmentAddon = (country: Country) => [{ name: 'APARTMENT' as const, cost: country.money(30_000) }];

// Air conditioners

/** Thailand counts in BTU an hour. */
const capacity = (country: Country, horsepower: number) => (country.isoCode === 'TH' ? horsepower * 9000 : horsepower);

/**
 * `limit` is in horsepower, before `capacity` turns it into the country's unit. `prices` holds the
 * cleaning price below the limit, then the one above it; `as const` keeps it a pair, so
 * `airConditioner` can take it apart by position.
 */
const airConditioners = [
  {
    ...named('WALL', t('Wall-mounted', 'Treo tường', 'ติดผนัง', 'AC split', 'Dinding', '벽걸이형')),
    limit: 2,
    prices: [200_000, 250_000],
  },
  {
    ...named('BUILT_IN', t('Built into the ceiling', 'Âm trần', 'ฝังฝ้าเพดาน', 'AC cassette', 'Kaset siling', '천장형')),
    limit: 3,
    prices: [400_000, 500_000],
  },
] as const;

const acCleaning = named('CLEANING', t('Cleaning', 'Vệ sinh', 'ล้างแอร์', 'Cuci', 'Cuci', '청소'));
const gasRefill = named('REFILL_GAS', t('Gas refill', 'Bơm gas', 'เติมน้ำยาแอร์', 'Isi freon', 'Tambah gas', '가스 충전'));

export const airConditioner = (country: Country): Partial<Service> => ({
  addons: apartmentAddon(country),
  maximumPSI: 150,
  detail: {
    city: country.inCities(({ money }) => ({
      type: airConditioners.map(({ name, text, limit, prices: [small, large] }) => {
        // A limit of 2 becomes 18,000 in Thailand and stays 2 elsewhere; 3 becomes 27,000 or stays
        // 3.
        const bound = capacity(country, limit);
        // Both rows use the same bound, the first without a lower end and the second without an
        // upper end, so no size is left without a price. A wall unit with limit 2 has base prices
        // of 200,000 up to the bound and 250,000 from there.
        const rows = (below: number, above: number) => [
          { HPTo: bound, price: money(below) },
          { HPFrom: bound, price: money(above) },
        ];
        // Cleaning depends on the size, a gas refill does not. The refill passes 150,000 twice so
        // that both services carry the same two size rows.
        return {
          name,
          text,
          services: [
            { ...acCleaning, prices: rows(small, large) },
            { ...gasRefill, prices: rows(150_000, 150_000) },
          ],
        };
      }),
    })),
  },
});

// Washing machines

const work = {
  inspect: t('Test the machine', 'Kiểm tra máy', 'ทดสอบเครื่อง', 'Tes mesin', 'Uji mesin', '작동 확인'),
  runs: t(
    'Run it once and listen for unusual noises',
    'Chạy thử và nghe tiếng ồn lạ',
    'ลองเดินเครื่องและฟังเสียงผิดปกติ',
    'Nyalakan dan dengarkan suara yang tidak biasa',
    'Hidupkan dan dengar bunyi luar biasa',
    '한 번 돌려 이상한 소리가 나는지 확인',
  ),
  clean: t('Clean', 'Vệ sinh', 'ล้างทำความสะอาด', 'Bersihkan', 'Cuci', '세척'),
  filter: t(
    'Rinse filter, hoses and detergent drawer',
    'Rửa lưới lọc, ống nước và hộc xà phòng',
    'ล้างไส้กรอง สายยาง และช่องใส่ผงซักฟอก',
    'Bilas filter, selang, dan laci deterjen',
    'Bilas penapis, hos dan laci detergen',
    '필터, 호스, 세제함 헹구기',
  ),
  tub: t(
    'Brush and rinse the tub inside and outside',
    'Cọ rửa lồng giặt cả trong lẫn ngoài',
    'ขัดและล้างถังซักทั้งด้านในและด้านนอก',
    'Sikat dan bilas tabung luar dalam',
    'Berus dan bilas dram luar dan dalam',
    '세탁조 안팎을 솔질하고 헹구기',
  ),
  seal: t(
    'Remove mold from the door seal',
    'Làm sạch nấm mốc ở gioăng cửa',
    'ขจัดเชื้อราที่ขอบยางประตู',
    'Hilangkan jamur di karet pintu',
    'Buang kulat pada getah pintu',
    '도어 고무의 곰팡이 제거',
  ),
  hand: t('Hand over', 'Bàn giao', 'ส่งมอบงาน', 'Serah terima', 'Serah tugas', '마무리'),
  check: t(
    'Put everything together and test it with you',
    'Lắp lại và chạy thử cùng bạn',
    'ประกอบกลับและทดสอบพร้อมกับคุณ',
    'Pasang kembali dan tes bersamamu',
    'Pasang semula dan uji bersama anda',
    '다시 조립하고 고객님과 함께 확인',
  ),
};

/**
 * The tasks keep the order of the arguments, which is the order of the work.
 */
const step = (title: Text, ...workToDo: Text[]) => ({ title, workToDo });

const removeTub = {
  ...named(
    'REMOVE_TUB',
    t('Take out the tub', 'Tháo lồng giặt', 'ถอดถังซัก', 'Bongkar tabung', 'Tanggalkan dram', '세탁조 분해'),
  ),
  isDefault: true,
};

/**
 * Both weights hold the same `removeTub` object, so an edit to it applies to both, and both kinds
 * of machine share this list.
 */
const weights = [
  named('UNDER_9KG', t('Below 9 kg', 'Dưới 9 kg', 'ต่ำกว่า 9 กก.', 'Di bawah 9 kg', 'Bawah 9 kg', '9 kg 미만')),
  named('FROM_9KG', t('9 kg and more', 'Từ 9 kg', '9 กก. ขึ้นไป', '9 kg ke atas', '9 kg ke atas', '9 kg 이상')),
].map((weight) => ({ ...weight, options: [removeTub] }));

/**
 * A front loader has one task more than a top loader, the door seal. `picture` is a key for
 * `country.picture`, not a finished image.
 */
const washingMachines = [
  {
    picture: 'tileTopLoader',
    ...named('TOP_LOADING', t('Top loading', 'Cửa trên', 'ฝาบน', 'Bukaan atas', 'Muatan atas', '통돌이')),
    workingProcess: [
      step(work.inspect, work.runs),
      step(work.clean, work.filter, work.tub),
      step(work.hand, work.check),
    ],
  },
  {
    picture: 'tileWashingMachine',
    ...named('FRONT_LOADING', t('Front loading', 'Cửa trước', 'ฝาหน้า', 'Bukaan depan', 'Muatan depan', '드럼')),
    workingProcess: [
      step(work.inspect, work.runs),
      step(work.clean, work.filter, work.tub, work.seal),
      step(work.hand, work.check),
    ],
  },
];

/**
 * `picture` is taken out before the spread, so the row carries the resolved `image` and not the
 * key. The rows have no price, which is why the callback ignores the city it could receive.
 */
export const washingMachine = (country: Country): Partial<Service> => ({
  detailService: {
    washingMachine: {
      city: country.inCities(() => ({
        type: washingMachines.map(({ picture, ...machine }) => ({
          ...machine,
          image: country.picture(picture),
          type: weights,
        })),
      })),
    },
  },
});

// Water heaters

const heaters = [
  {
    ...named('TANKLESS', t('Without tank', 'Máy trực tiếp', 'แบบไม่มีถังเก็บน้ำ', 'Tanpa tangki', 'Tanpa tangki', '순간식')),
    option: named(
      'CLEAN_FILTER',
      t(
        'Clean the water filter',
        'Vệ sinh lưới lọc nước',
        'ล้างไส้กรองน้ำ',
        'Bersihkan filter air',
        'Cuci penapis air',
        '정수 필터 청소',
      ),
    ),
  },
  {
    ...named('WITH_TANK', t('With tank', 'Máy gián tiếp', 'แบบมีถังเก็บน้ำ', 'Dengan tangki', 'Dengan tangki', '저장식')),
    option: named(
      'REPLACE_ROD',
      t(
        'Replace the rust guard',
        'Thay thanh chống gỉ',
        'เปลี่ยนแท่งกันสนิม',
        'Ganti batang antikarat',
        'Tukar batang antikarat',
        '녹 방지봉 교체',
      ),
    ),
  },
];

/**
 * Power and water go off before the other tasks. Both kinds of heater share this one step, so it
 * stands beside `type` in the city row and not inside an entry.
 */
const heaterProcess = step(
  work.clean,
  t(
    'Switch off power and water',
    'Ngắt điện và khóa nước',
    'ตัดไฟและปิดน้ำ',
    'Matikan listrik dan air',
    'Tutup bekalan elektrik dan air',
    '전기와 수도 차단',
  ),
  t(
    'Remove limescale and rinse',
    'Tẩy cặn và xả sạch',
    'ขจัดตะกรันและล้างออก',
    'Hilangkan kerak dan bilas',
    'Buang kerak dan bilas',
    '물때 제거 후 헹구기',
  ),
  t(
    'Check wires and safety switch',
    'Kiểm tra dây điện và công tắc an toàn',
    'ตรวจสายไฟและสวิตช์นิรภัย',
    'Cek kabel dan sakelar pengaman',
    'Periksa wayar dan suis keselamatan',
    '전선과 안전 스위치 점검',
  ),
);

/**
 * Each heater has a single `option` in the table, while the record wants a list. It is therefore
 * taken out of the spread and put back as a list of one, with a base price of 50,000 for either
 * kind.
 */
export const waterHeater = (country: Country): Partial<Service> => ({
  addons: apartmentAddon(country),
  detailService: {
    waterHeater: {
      city: country.inCities(({ money }) => ({
        type: heaters.map(({ option, ...heater }) => ({ ...heater, options: [{ ...option, price: money(50_000) }] })),
        workingProcess: heaterProcess,
      })),
    },
  },
});
