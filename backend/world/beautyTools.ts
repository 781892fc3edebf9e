/*
 * Holds the fixed list of tools for make-up, hair and nail bookings, and collects the names picked
 * in a choice. A tool without `for` belongs to its service whatever was picked, while one with
 * `for` depends on the names listed there. The list does no filtering itself; `chosenIn` flattens
 * a nested choice into plain strings, the same form that `for` holds.
 */
import type { ServiceName } from '../../src/lib/records/common.ts';
import { type Text, t } from './texts.ts';

interface Tool {
  service: ServiceName;
  /** Of the drawings that shops use too. */
  picture: string;
  /**
   * Six texts in a fixed order: English, Vietnamese, Thai, Indonesian, Malay, Korean. Indonesian
   * and Malay can be equal, as with 'Palet warna', and both are still given.
   */
  title: Text;
  /** Stays at home unless one of these was chosen. */
  for?: readonly string[];
}

/** What taskers bring along. */
export const beautyTools: readonly Tool[] = [
  {
    service: 'MAKEUP',
    picture: 'paintbrush',
    title: t('Brushes', 'Cọ trang điểm', 'แปรงแต่งหน้า', 'Kuas makeup', 'Berus solekan', '브러시'),
  },
  {
    service: 'MAKEUP',
    picture: 'artist-palette',
    title: t('Color palette', 'Bảng màu', 'พาเลตต์สี', 'Palet warna', 'Palet warna', '컬러 팔레트'),
  },
  { service: 'MAKEUP', picture: 'lipstick', title: t('Lipsticks', 'Son môi', 'ลิปสติก', 'Lipstik', 'Gincu', '립스틱') },
  { service: 'MAKEUP', picture: 'mirror', title: t('Mirror', 'Gương', 'กระจก', 'Cermin', 'Cermin', '거울') },
  {
    service: 'MAKEUP',
    picture: 'feather',
    title: t('False lashes', 'Mi giả', 'ขนตาปลอม', 'Bulu mata palsu', 'Bulu mata palsu', '속눈썹'),
    for: ['lashes'],
  },
  { service: 'HAIR_STYLING', picture: 'hair-pick', title: t('Combs', 'Lược', 'หวี', 'Sisir', 'Sikat', '빗') },
  {
    service: 'HAIR_STYLING',
    picture: 'spray-bottle',
    title: t('Styling spray', 'Xịt tạo kiểu', 'สเปรย์จัดทรง', 'Hair spray', 'Semburan rambut', '스프레이'),
  },
  {
    service: 'HAIR_STYLING',
    picture: 'scissors',
    title: t('Scissors', 'Kéo', 'กรรไกร', 'Gunting', 'Gunting', '가위'),
    for: ['cut'],
  },
  {
    service: 'HAIR_STYLING',
    picture: 'tube:brown:paintbrush',
    title: t('Hair color', 'Thuốc nhuộm', 'สีย้อมผม', 'Cat rambut', 'Pewarna rambut', '염색약'),
    for: ['rootTouchup', 'coloring'],
  },
  {
    service: 'HAIR_STYLING',
    picture: 'pump:pink:rose',
    title: t('Shampoo', 'Dầu gội', 'แชมพู', 'Sampo', 'Syampu', '샴푸'),
    for: ['wash'],
  },
  {
    service: 'NAIL',
    picture: 'nail-polish',
    title: t('Nail polish', 'Sơn móng', 'ยาทาเล็บ', 'Kuteks', 'Pengilat kuku', '매니큐어'),
  },
  {
    service: 'NAIL',
    picture: 'toolbox',
    title: t('Nail tools', 'Dụng cụ làm móng', 'ชุดตัดเล็บ', 'Alat kuku', 'Alat kuku', '네일 도구'),
  },
  {
    service: 'NAIL',
    picture: 'light-bulb',
    title: t('Gel lamp', 'Đèn gel', 'เครื่องอบเจล', 'Lampu gel', 'Lampu gel', '젤 램프'),
    for: ['gel'],
  },
  {
    service: 'NAIL',
    picture: 'bathtub',
    title: t('Foot bath', 'Chậu ngâm chân', 'อ่างแช่เท้า', 'Bak rendam kaki', 'Besen kaki', '족욕기'),
    for: ['pedicure'],
  },
  {
    service: 'NAIL',
    picture: 'lotion-bottle',
    title: t('Hand cream', 'Kem dưỡng tay', 'ครีมทามือ', 'Krim tangan', 'Krim tangan', '핸드크림'),
    for: ['skinCare'],
  },
];

/** The names of everything that somebody has chosen, down to the extras. */
export const chosenIn = (choice: object): string[] =>
  Object.entries(choice).flatMap(([key, value]) => {
    // Arrays count as objects too, with their indexes as keys, so lists of extras are walked as
    // well. The null test is needed because `typeof null` is 'object' and `Object.entries(null)`
    // throws.
    if (typeof value === 'object' && value !== null) return chosenIn(value);
    // Only a plain value under `name` counts; other fields add an empty array, which vanishes. {
    // name: 'gel', extras: [{ name: 'pedicure', price: 5 }] } gives ['gel', 'pedicure']. A name
    // that occurs twice is kept twice.
    return key === 'name' ? [String(value)] : [];
  });
