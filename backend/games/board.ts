/*
 * Describes the game in which a player taps a box to find a gift, in the form that the app draws
 * it from. `boardGame` takes one of two looks and fills a single large record with pictures,
 * colors, texts and the places of the boxes. Both looks share the layout of the record, the
 * missions and most texts; they differ in the boxes, the stage, the plates and the words for a
 * tap. It holds no state and knows nothing of turns or prizes, which are not part of this record.
 */
import type { BoardGame } from '../../src/lib/records/games.ts';
import { t } from '../world/texts.ts';
import { art, buttons, MISSIONS, moreTurns, sharing } from './general.ts';
import { titleOf } from './titles.ts';

/** Where a box stands: its middle, measured from that of the screen, its foot and its size, in a frame 430 wide. */
type Place = [name: string, x: number, y: number, width: number, height: number];

/**
 * All on one line, since each `y` is 0. The outermost edges are at -200 and 201.5, so they fit in
 * a frame that reaches from -215 to 215. Whoever moves or widens one has to keep clear of its
 * neighbors: the rose ends at 50.5 and the leaf begins at 61.
 */
const PRESENTS: Place[] = [
  ['present-rose', 3, 0, 95, 101],
  ['present-leaf', 93, 0, 64, 103],
  ['present-orange', -83, 0, 62, 118],
  ['present-navy', -159, 0, 82, 93],
  ['present-lilac', 165, 0, 73, 79],
];

/**
 * A grid of three columns and two rows, 137 apart both ways. With a size of 104 by 99 this leaves
 * gaps of 33 and 38.
 */
const TOYS: Place[] = [
  ['toy-octopus', -137, 137, 104, 99],
  ['toy-whale', 0, 137, 104, 99],
  ['toy-crab', 137, 137, 104, 99],
  ['toy-duck', -137, 0, 104, 99],
  ['toy-turtle', 0, 0, 104, 99],
  ['toy-frog', 137, 0, 104, 99],
];

/**
 * Ids and layers follow the order of the list: the second present is `box-2` with `zIndex` 2, and
 * a later box lies above an earlier one where they overlap. Putting a new place in the middle
 * therefore renames all boxes after it.
 */
const boxesAt = (places: readonly Place[]) =>
  places.map(([name, x, y, width, height], index) => ({
    _id: `box-${index + 1}`,
    image: art(name),
    width,
    height,
    x,
    y,
    zIndex: index + 1,
  }));

/**
 * Words of this game alone; those shared with other games come from `general.ts`. The pairs `open`
 * and `splash`, `turn` and `splashTurn` say the same for the two looks, so a change of the rules
 * concerns both. The double asterisks in `valid` are part of the text in each language.
 */
const texts = {
  howTo: t('How to play', 'Cách chơi', 'วิธีเล่น', 'Cara main', 'Cara main', '게임 방법'),
  open: t(
    'Tap a box. Whatever is inside is yours.',
    'Chạm vào một hộp. Quà bên trong là của bạn.',
    'แตะกล่อง ของข้างในเป็นของคุณ',
    'Ketuk satu kotak. Isinya milikmu.',
    'Ketik satu kotak. Isinya milik anda.',
    '상자를 누르면 안에 든 선물을 받아요.',
  ),
  splash: t(
    'Tap a toy to splash it. Whatever it hides is yours.',
    'Chạm vào một món đồ chơi để bắn nước. Quà nó giấu là của bạn.',
    'แตะของเล่นเพื่อฉีดน้ำ ของที่ซ่อนอยู่เป็นของคุณ',
    'Ketuk satu mainan untuk menyemprotnya. Hadiah yang disembunyikan milikmu.',
    'Ketik satu mainan untuk menyemburnya. Hadiah yang disorok milik anda.',
    '장난감을 누르면 물을 쏴요. 숨은 선물을 받아요.',
  ),
  splashTurn: t(
    'Each splash takes one turn.',
    'Mỗi lần bắn dùng một lượt.',
    'ฉีดหนึ่งครั้งใช้หนึ่งสิทธิ์',
    'Setiap semprotan memakai satu kesempatan.',
    'Setiap semburan menggunakan satu peluang.',
    '한 번 쏠 때마다 기회 한 번을 써요.',
  ),
  turn: t(
    'Each box takes one turn.',
    'Mỗi hộp dùng một lượt.',
    'หนึ่งกล่องใช้หนึ่งสิทธิ์',
    'Setiap kotak memakai satu kesempatan.',
    'Setiap kotak menggunakan satu peluang.',
    '상자 하나에 기회 한 번을 써요.',
  ),
  gifts: t(
    'Vouchers and treats',
    'Voucher và quà nhỏ',
    'คูปองและของว่าง',
    'Voucher dan camilan',
    'Baucar dan hidangan',
    '쿠폰과 간식',
  ),
  valid: t(
    'Valid for **30 days**',
    'Dùng được trong **30 ngày**',
    'ใช้ได้ **30 วัน**',
    'Berlaku **30 hari**',
    'Sah **30 hari**',
    '**30일** 동안 사용',
  ),
  note: t(
    'Turns end with the game. Gifts can’t be exchanged for money.',
    'Lượt chơi hết hạn khi trò chơi kết thúc. Quà không đổi thành tiền.',
    'สิทธิ์เล่นหมดเมื่อเกมจบ ของขวัญแลกเป็นเงินไม่ได้',
    'Kesempatan hangus saat permainan selesai. Hadiah tidak bisa diuangkan.',
    'Peluang tamat bersama permainan. Hadiah tidak boleh ditukar kepada wang.',
    '게임이 끝나면 기회는 사라져요. 선물은 현금으로 바꿀 수 없어요.',
  ),
  won: t('You’ve found', 'Bạn nhận được', 'คุณได้รับ', 'Kamu mendapat', 'Anda dapat', '받은 선물'),
  emptyTitle: t(
    'No gifts yet',
    'Chưa có quà',
    'ยังไม่มีของขวัญ',
    'Belum ada hadiah',
    'Belum ada hadiah',
    '아직 선물이 없어요',
  ),
  emptyText: t(
    'What you find shows up here.',
    'Quà bạn nhận sẽ nằm ở đây.',
    'ของที่ได้จะแสดงที่นี่',
    'Hadiah yang kamu dapat muncul di sini.',
    'Hadiah anda akan dipaparkan di sini.',
    '받은 선물이 여기에 표시돼요.',
  ),
  stepHistory: t(
    'Your gifts stay here.',
    'Quà của bạn nằm ở đây.',
    'ของขวัญของคุณอยู่ที่นี่',
    'Hadiahmu tersimpan di sini.',
    'Hadiah anda disimpan di sini.',
    '받은 선물은 여기에 있어요.',
  ),
};

/**
 * Gives a mission's `quantity` the name that the app's record uses for turns. Only these two
 * fields are passed on, so whatever else a mission has stays on the server.
 */
const mission = ({ text, quantity }: (typeof MISSIONS)[keyof typeof MISSIONS]) => ({
  text,
  giftCountToOpen: quantity,
});

/** Presents below a tree, or toys to be hit with water: one game in two looks. */
export function boardGame(kind: 'PRESENT_UNBOXING' | 'WATER_GUN'): BoardGame {
  // Decides every difference between the two looks. What is not WATER_GUN gets the presents, so a
  // third kind would need more than a new name in the type.
  const isWater = kind === 'WATER_GUN';
  // The plate lies behind both small buttons, the primary and the secondary one; the wide plate is
  // chosen separately below. `ink` becomes the primary color, while the text color is the same in
  // both looks.
  const [plate, ink] = isWater ? ['plate-navy', '#3E4989'] : ['plate-wood', '#383838'];
  // Said twice, in the introduction and in the third step of the tutorial, so both change
  // together.
  const howTo = isWater ? texts.splash : texts.open;
  // One toy or present stands for the game in the tutorial and beside the first rule. It is also
  // one of the boxes on the board.
  const picture = art(isWater ? 'toy-duck' : 'present-orange');
  // A new record for each call. Some names come from the presents and are filled for both looks:
  // `treeImage` holds the stage of the bath in the water game. `randomBoxImages` has the six toys
  // and a seal there, seven in all, and is empty for the presents.
  return {
    background: art(isWater ? 'bath-background' : 'unboxing-background'),
    treeImage: art(isWater ? 'bath-stage' : 'unboxing-tree'),
    iconBack: art('icon-back'),
    iconReward: art('gift'),
    iconClose: art('icon-close'),
    iconNext: art('next-grey'),
    iconChecked: art('done'),
    iconMuteOn: art('icon-sound-on'),
    iconMuteOff: art('icon-sound-off'),
    tutorialImage: picture,
    footerImage: art('bath'),
    primaryBackgroundButtonSmall: art(plate),
    primaryBackgroundButtonSmallDisabled: art('plate-off'),
    primaryBackgroundButtonBig: art(isWater ? 'plate-navy-wide' : 'plate-wide'),
    primaryBackgroundButtonBigDisabled: art('plate-wide-off'),
    secondaryBackgroundButtonSmall: art(plate),
    textColor: '#383838',
    primaryColor: ink,
    boxes: boxesAt(isWater ? TOYS : PRESENTS),
    randomBoxImages: isWater ? [...TOYS.map(([name]) => name), 'toy-seal'].map((name) => ({ image: art(name) })) : [],
    share: { icon: art('icon-share') },
    introduction: {
      icon: art('icon-rules'),
      background: art('sheet'),
      titleImage: titleOf('howToPlay'),
      backgroundColor: '#FFFFFF',
      buttonText: buttons.close,
      contents: {
        info: {
          titleImage: titleOf('howToPlay'),
          contents: [
            { icon: picture, text: howTo },
            { icon: art(isWater ? 'pistol' : 'gift'), text: isWater ? texts.splashTurn : texts.turn },
          ],
        },
        rule: {
          titleImage: titleOf('rules'),
          contents: [
            {
              icon: art('done'),
              title: buttons.missions,
              subTitle: moreTurns,
              backgroundColor: '#FFF4EC',
              missions: Object.values(MISSIONS).map(mission),
            },
          ],
        },
        reward: { titleImage: titleOf('prizes'), contents: [{ title: texts.gifts, subTitle: texts.valid }] },
        note: { titleImage: titleOf('note'), text: texts.note },
      },
    },
    history: { titleImage: titleOf('history'), background: art('sheet'), buttonText: buttons.history },
    receiveGift: {
      background: art('sheet'),
      backgroundHighlight: '',
      pressImage: art('splash'),
      receiveGiftText: texts.won,
      primaryButtonText: buttons.continue,
      secondaryButtonText: buttons.gifts,
    },
    footer: { wrapImage: art('counter'), numberOfTurnsImage: art(isWater ? 'pistol' : 'gift') },
    giftEmpty: {
      title: texts.emptyTitle,
      content: texts.emptyText,
      buttonText: buttons.missions,
      textColor: '#383838',
    },
    tutorial: {
      step1: { title: buttons.missions, content: moreTurns, contentImage: picture },
      step2: { title: buttons.history, content: texts.stepHistory },
      step3: { title: texts.howTo, content: howTo },
      step4: { title: sharing.title, content: sharing.text },
    },
  };
}
