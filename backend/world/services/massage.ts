/*
 * Builds the massage part of a country's service record. The constants hold what is the same in
 * every country: texts, picture names, and prices before conversion. massage() then joins them
 * with a Country, whose picture() resolves the picture names and whose inCities() takes a callback
 * that receives money() for the prices. The package rows are the common source: they feed the
 * bookable list and, through byPackage, the records of pictures, benefits and work steps, so all
 * four use the same package names.
 */
import type { Country } from '../countries.ts';
import { named, type Text, t } from '../texts.ts';
import type { Service } from './rows.ts';

/**
 * The minutes give three things at once: the name, the number in each text, and the duration in
 * hours. The row for 90 minutes gets the name '90', the text '90 minutes' and the duration 90 / 60
 * = 1.5. The name is a string, the duration a number. The price is still a raw amount here;
 * massage() replaces it with the result of money(), so these rows shouldn't go to the app
 * directly.
 */
const lengths = [
  { minutes: 60, price: 400_000 },
  { minutes: 90, price: 550_000 },
  { minutes: 120, price: 680_000 },
].map(({ minutes, price }) => ({
  ...named(
    `${minutes}`,
    t(
      `${minutes} minutes`,
      `${minutes} phút`,
      `${minutes} นาที`,
      `${minutes} menit`,
      `${minutes} minit`,
      `${minutes}분`,
    ),
  ),
  price,
  duration: minutes / 60,
}));

/**
 * The first and last step of every package. massage() puts the package's own work between them, so
 * a change here shows up in all the processes. The middle step needs the same two fields, title
 * and description.
 */
const steps = {
  prepare: {
    title: t('Prepare', 'Chuẩn bị', 'เตรียมตัว', 'Persiapan', 'Persediaan', '준비'),
    description: t(
      'Your therapist lays out the mat and asks where it hurts.',
      'Kỹ thuật viên trải thảm và hỏi bạn đau ở đâu.',
      'พนักงานนวดปูเบาะและถามว่าปวดตรงไหน',
      'Terapis menggelar matras dan bertanya bagian mana yang pegal.',
      'Juruurut membentangkan tilam dan bertanya bahagian yang sakit.',
      '테라피스트가 매트를 깔고 아픈 곳을 여쭤봐요.',
    ),
  },
  rest: {
    title: t('Rest', 'Nghỉ ngơi', 'พักผ่อน', 'Istirahat', 'Rehat', '휴식'),
    description: t(
      'Lie still for a few minutes and drink some water.',
      'Nằm nghỉ vài phút và uống một chút nước.',
      'นอนพักสักครู่และดื่มน้ำ',
      'Berbaringlah beberapa menit, lalu minum air.',
      'Baring beberapa minit dan minum air.',
      '잠시 누워 쉬고 물을 마셔요.',
    ),
  },
};

/**
 * One row holds everything that differs between packages; massage() spreads its fields over
 * several parts of the record.
 */
interface PackageRow {
  /**
   * Goes into the package list and is also the key in each byPackage record, so it must be unique.
   */
  name: string;
  /**
   * A base name for two pictures: 'massageOil' is used as it is for the large image and as
   * 'massageOilSmall' for the thumbnail. Both have to exist.
   */
  picture: string;
  /**
   * Used twice: as the title of the package and as the title of the middle step in its working
   * process.
   */
  title: Text;
  /**
   * The short line in the package list; the longer account of the treatment is in work.
   */
  content: Text;
  /**
   * Handed on unchanged, in this order, as the package's entry in the benefit record.
   */
  benefits: Text[];
  /**
   * Becomes the description of the middle step, between preparing and resting.
   */
  work: Text;
}

/**
 * The order here is the order of the bookable list. A new row needs no other change in the code
 * below, because the list and the three records are all derived from this array, but its two
 * pictures must be there.
 */
const packages: PackageRow[] = [
  {
    name: 'thai',
    picture: 'massageThai',
    title: t('Thai massage', 'Massage Thái', 'นวดไทย', 'Pijat Thailand', 'Urutan Thai', '타이 마사지'),
    content: t(
      'Stretching and pressure, without oil',
      'Kéo giãn và ấn huyệt, không dùng dầu',
      'ยืดเหยียดและกดจุด ไม่ใช้น้ำมัน',
      'Peregangan dan tekanan, tanpa minyak',
      'Regangan dan tekanan, tanpa minyak',
      '오일 없이 스트레칭과 지압',
    ),
    benefits: [
      t(
        'Loosens stiff joints',
        'Giảm cứng khớp',
        'ช่วยให้ข้อต่อยืดหยุ่น',
        'Melemaskan sendi kaku',
        'Melegakan sendi kaku',
        '뻣뻣한 관절을 풀어요',
      ),
      t(
        'Good after long days at a desk',
        'Hợp với người ngồi nhiều',
        'เหมาะกับคนนั่งทำงานนาน',
        'Pas setelah lama duduk bekerja',
        'Sesuai selepas lama duduk bekerja',
        '오래 앉아 일한 날에 좋아요',
      ),
    ],
    work: t(
      'Feet, legs, back and shoulders are stretched one after the other.',
      'Chân, lưng và vai lần lượt được kéo giãn.',
      'ยืดเหยียดเท้า ขา หลัง และไหล่ตามลำดับ',
      'Kaki, punggung, dan bahu diregangkan bergantian.',
      'Kaki, belakang dan bahu diregang satu demi satu.',
      '발, 다리, 등, 어깨를 차례로 늘려 줘요.',
    ),
  },
  {
    name: 'oil',
    picture: 'massageOil',
    title: t('Oil massage', 'Massage tinh dầu', 'นวดน้ำมัน', 'Pijat minyak', 'Urutan minyak', '오일 마사지'),
    content: t(
      'Long, gentle strokes with warm oil',
      'Xoa bóp nhẹ nhàng với dầu ấm',
      'นวดลูบยาวเบาๆ ด้วยน้ำมันอุ่น',
      'Usapan lembut dengan minyak hangat',
      'Usapan lembut dengan minyak suam',
      '따뜻한 오일로 부드럽게',
    ),
    benefits: [
      t(
        'Calms you before sleep',
        'Thư giãn, dễ ngủ',
        'ผ่อนคลายก่อนนอน',
        'Menenangkan sebelum tidur',
        'Menenangkan sebelum tidur',
        '잠들기 전 마음을 편하게 해요',
      ),
      t(
        'Cares for dry skin',
        'Dưỡng ẩm cho da khô',
        'บำรุงผิวแห้ง',
        'Merawat kulit kering',
        'Merawat kulit kering',
        '건조한 피부를 돌봐요',
      ),
    ],
    work: t(
      'Back, arms and legs are massaged with warm oil.',
      'Lưng, tay và chân được xoa bóp với dầu ấm.',
      'นวดหลัง แขน และขาด้วยน้ำมันอุ่น',
      'Punggung, lengan, dan kaki dipijat dengan minyak hangat.',
      'Belakang, lengan dan kaki diurut dengan minyak suam.',
      '따뜻한 오일로 등, 팔, 다리를 마사지해요.',
    ),
  },
  {
    name: 'foot',
    picture: 'massageFoot',
    title: t('Foot massage', 'Massage chân', 'นวดเท้า', 'Pijat kaki', 'Urutan kaki', '발 마사지'),
    content: t(
      'Pressure points from toes to knees',
      'Bấm huyệt từ ngón chân đến đầu gối',
      'กดจุดตั้งแต่ปลายเท้าถึงเข่า',
      'Titik refleksi dari jari kaki sampai lutut',
      'Titik refleksi dari jari kaki ke lutut',
      '발끝부터 무릎까지 지압',
    ),
    benefits: [
      t(
        'Relieves tired feet',
        'Giảm mỏi chân',
        'คลายเมื่อยเท้า',
        'Meredakan kaki pegal',
        'Melegakan kaki letih',
        '지친 발을 풀어요',
      ),
      t(
        'You stay dressed',
        'Không cần thay đồ',
        'ไม่ต้องเปลี่ยนเสื้อผ้า',
        'Tidak perlu ganti pakaian',
        'Tidak perlu tukar pakaian',
        '옷을 갈아입지 않아도 돼요',
      ),
    ],
    work: t(
      'Soles, ankles and calves are pressed and rubbed.',
      'Lòng bàn chân, cổ chân và bắp chân được ấn và xoa.',
      'กดและนวดฝ่าเท้า ข้อเท้า และน่อง',
      'Telapak, pergelangan, dan betis ditekan serta diusap.',
      'Tapak kaki, buku lali dan betis ditekan serta diusap.',
      '발바닥, 발목, 종아리를 누르고 문질러요.',
    ),
  },
];

/**
 * Turns the rows into a record from package name to whatever the callback returns, with the value
 * type inferred from that callback. With the benefits callback, 'foot' leads to its two benefit
 * texts. Object.fromEntries keeps the last value for a repeated key, so two rows with one name
 * would silently lose the first, while the package list would still show both.
 */
const byPackage = <Value>(value: (row: PackageRow) => Value): Record<string, Value> =>
  Object.fromEntries(packages.map((row) => [row.name, value(row)]));

/**
 * These belong to the service as a whole, not to one package. The image is only a picture name
 * until massage() copies each entry and overwrites that field.
 */
const accessories = [
  {
    title: t('Massage mat', 'Thảm massage', 'เบาะนวด', 'Matras pijat', 'Tilam urut', '마사지 매트'),
    description: t(
      'Fresh cover for every customer',
      'Thay drap mới cho mỗi khách',
      'เปลี่ยนผ้าปูใหม่ทุกครั้ง',
      'Alas baru untuk setiap pelanggan',
      'Alas baharu untuk setiap pelanggan',
      '고객마다 새 커버 사용',
    ),
    image: 'tileMassage',
  },
  {
    title: t('Oil and towels', 'Dầu và khăn', 'น้ำมันและผ้าขนหนู', 'Minyak dan handuk', 'Minyak dan tuala', '오일과 수건'),
    description: t(
      'Without strong scents',
      'Mùi hương dịu nhẹ',
      'กลิ่นอ่อนๆ',
      'Tanpa wangi menyengat',
      'Tanpa bau kuat',
      '향이 강하지 않아요',
    ),
    image: 'toolSoap',
  },
];

/**
 * Returns a Partial, so the caller has to supply the other fields of a Service. In options, price
 * must come after the spread of length, or the raw amount would win. For overview, picture is
 * passed to map as a bare function: it must work without its this and ignore the index and array
 * that map adds. The record for 'thai' then holds three pictures in order, bgIntroMassage,
 * massageThai and introBeauty, and its process reads Prepare, Thai massage, Rest.
 */
export const massage = (country: Country): Partial<Service> => ({
  detailService: {
    massage: {
      introService: {
        title: t(
          'Massage at home',
          'Massage tại nhà',
          'นวดถึงบ้าน',
          'Pijat di rumah',
          'Urutan di rumah',
          '집에서 받는 마사지',
        ),
        description: t(
          'A trained therapist comes to you and brings **everything needed**.',
          'Kỹ thuật viên lành nghề đến tận nơi và mang theo **mọi thứ cần thiết**.',
          'พนักงานนวดที่ผ่านการอบรมมาหาคุณพร้อม**อุปกรณ์ครบ**',
          'Terapis terlatih datang ke tempatmu dan membawa **semua perlengkapan**.',
          'Juruurut terlatih datang kepada anda dengan **semua kelengkapan**.',
          '교육받은 테라피스트가 **필요한 것을 모두** 챙겨 찾아와요.',
        ),
        content: [
          {
            image: country.picture('imgModalChooseServiceMassage2'),
            title: t('You decide', 'Bạn lựa chọn', 'คุณเลือกได้', 'Kamu yang pilih', 'Anda pilih', '원하는 대로'),
            description: t(
              'Choose what suits you.',
              'Chọn điều phù hợp với bạn.',
              'เลือกแบบที่เหมาะกับคุณ',
              'Pilih yang cocok untukmu.',
              'Pilih yang sesuai untuk anda.',
              '나에게 맞게 골라 보세요.',
            ),
            subContent: [
              t(
                'For one person or two',
                'Cho 1 hoặc 2 người',
                'สำหรับ 1 หรือ 2 คน',
                'Untuk satu atau dua orang',
                'Untuk seorang atau berdua',
                '1인 또는 2인',
              ),
              t(
                'A woman or a man as therapist',
                'Kỹ thuật viên nữ hoặc nam',
                'พนักงานนวดหญิงหรือชาย',
                'Terapis perempuan atau laki-laki',
                'Juruurut wanita atau lelaki',
                '여성 또는 남성 테라피스트',
              ),
            ],
          },
        ],
      },
      city: country.inCities(({ money }) => ({
        packages: packages.map(({ name, picture, title, content }) => ({
          name,
          title,
          content,
          imageUrl: country.picture(picture),
          thumbnail: country.picture(`${picture}Small`),
          options: lengths.map((length) => ({ ...length, price: money(length.price) })),
        })),
      })),
      overview: byPackage(({ picture }) => ['bgIntroMassage', picture, 'introBeauty'].map(country.picture)),
      benefit: byPackage(({ benefits }) => benefits),
      workingProcess: byPackage(({ title, work }) => [steps.prepare, { title, description: work }, steps.rest]),
      accessories: accessories.map((one) => ({ ...one, image: country.picture(one.image) })),
    },
  },
});
