import type { BoardGame } from '../../src/lib/records/games.ts';
import { t } from '../world/texts.ts';
import { buttons, MISSIONS, moreTurns, picture } from './general.ts';
import { titleOf } from './titles.ts';

/** Nine boxes on three boards of a frame 430 wide. */
const boxesWith = (pictures: readonly string[]) =>
  Array.from({ length: 9 }, (_, index) => ({
    _id: `box-${index + 1}`,
    image: picture(pictures[index % pictures.length] ?? ''),
    width: 84,
    height: 84,
    x: 62 + (index % 3) * 111,
    y: 96 + Math.floor(index / 3) * 152,
    zIndex: index + 1,
  }));

const BOXES = ['gameBox1', 'gameBox2', 'gameBox3', 'gameBox4'];
const BUCKETS = ['gameBucket1', 'gameBucket2', 'gameBucket3'];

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

const mission = ({ text, quantity }: (typeof MISSIONS)[keyof typeof MISSIONS]) => ({
  text,
  giftCountToOpen: quantity,
});

/** Presents below a tree, or buckets to be hit with water: one game in two looks. */
export function boardGame(kind: 'PRESENT_UNBOXING' | 'WATER_GUN'): BoardGame {
  const isWater = kind === 'WATER_GUN';
  const boxes = isWater ? BUCKETS : BOXES;
  return {
    background: picture(isWater ? 'gameBeach' : 'gameRoom'),
    treeImage: picture(isWater ? 'gameStage' : 'gameTree'),
    iconBack: picture('gameIconBack'),
    iconReward: picture('gameIconReward'),
    iconClose: picture('gameIconClose'),
    iconNext: picture('gameIconNext'),
    iconChecked: picture('gameIconChecked'),
    iconMuteOn: picture('gameIconMuteOn'),
    iconMuteOff: picture('gameIconMuteOff'),
    tutorialImage: picture('gameHand'),
    footerImage: picture('gameSheet'),
    primaryBackgroundButtonSmall: picture('gamePlate'),
    primaryBackgroundButtonSmallDisabled: picture('gamePlateOff'),
    primaryBackgroundButtonBig: picture('gamePlateBig'),
    primaryBackgroundButtonBigDisabled: picture('gamePlateBigOff'),
    secondaryBackgroundButtonSmall: picture('gamePlateSecond'),
    textColor: '#FFFFFF',
    primaryColor: '#FFFFFF',
    boxes: boxesWith(boxes),
    randomBoxImages: boxes.map((name) => ({ image: picture(name) })),
    share: { icon: picture('gameIconShare') },
    introduction: {
      icon: picture('gameIconInfo'),
      background: picture('gameSheet'),
      titleImage: titleOf('howToPlay'),
      backgroundColor: '#3E4989',
      buttonText: buttons.close,
      contents: {
        info: {
          titleImage: titleOf('howToPlay'),
          contents: [
            { icon: picture('gameIconReward'), text: texts.open },
            { icon: picture('gameIconSpin'), text: texts.turn },
          ],
        },
        rule: {
          titleImage: titleOf('rules'),
          contents: [
            {
              icon: picture('gameIconChecked'),
              title: buttons.missions,
              subTitle: moreTurns,
              backgroundColor: '#2B3568',
              missions: Object.values(MISSIONS).map(mission),
            },
          ],
        },
        reward: { titleImage: titleOf('prizes'), contents: [{ title: texts.gifts, subTitle: texts.valid }] },
        note: { titleImage: titleOf('note'), text: texts.note },
      },
    },
    history: { titleImage: titleOf('history'), background: picture('gameSheet'), buttonText: buttons.history },
    receiveGift: {
      background: picture('gameSheet'),
      backgroundHighlight: picture('gameRays'),
      pressImage: picture('gameSplash'),
      receiveGiftText: texts.won,
      primaryButtonText: buttons.continue,
      secondaryButtonText: buttons.gifts,
    },
    footer: { wrapImage: picture('gameRibbon'), numberOfTurnsImage: picture('gameIconSpin') },
    giftEmpty: {
      title: texts.emptyTitle,
      content: texts.emptyText,
      buttonText: buttons.missions,
      textColor: '#FFFFFF',
    },
    tutorial: {
      step1: { title: texts.howTo, content: texts.open, contentImage: picture('gameHand') },
      step2: { title: buttons.missions, content: moreTurns },
      step3: { title: buttons.history, content: texts.stepHistory },
    },
  };
}
