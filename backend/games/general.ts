/*
 * Gathers what several games need in common: image addresses, the missions that earn turns, button
 * texts and the general part of a game's config. The texts and the mission list are built once on
 * loading and shared by all answers, so they must be read and never changed in place. The games'
 * configs take their general part from generalOf, while the turn counting reads its quantities
 * from MISSIONS.
 */
import type { GameMission } from '../../src/lib/records/games.ts';
import { ORIGIN } from '../address.ts';
import { tagOf } from '../community/tables.ts';
import { same, t } from '../world/texts.ts';
import { titleOf } from './titles.ts';

/**
 * The .svg ending matters beyond the address itself: runningGame picks the images to cache out of
 * a config by looking for it.
 */
export const picture = (name: string) => `${ORIGIN}/pictures/${name}.svg`;
/** Scenes, and all that stands and can be pressed in them: `assets/games`. */
export const art = (name: string) => `${ORIGIN}/gameArt/${name}.svg`;

/** What earns turns. */
export const MISSIONS = {
  CHECK_IN: {
    name: 'CHECK_IN',
    text: t('Daily check-in', 'Điểm danh', 'เช็กอินรายวัน', 'Check-in harian', 'Daftar masuk harian', '출석 체크'),
    description: t(
      'Say hello once a day.',
      'Ghé qua mỗi ngày một lần.',
      'แวะมาวันละครั้ง',
      'Mampir sekali sehari.',
      'Singgah sekali sehari.',
      '하루에 한 번 들러 주세요.',
    ),
    quantity: 1,
    navigateTo: 'CHECK_IN',
  },
  BOOKING: {
    name: 'BOOKING',
    text: t(
      'Finish a booking',
      'Hoàn thành một công việc',
      'จองและใช้บริการ',
      'Selesaikan satu pesanan',
      'Selesaikan satu tempahan',
      '예약 완료하기',
    ),
    description: t(
      'Any service counts, as soon as it’s **done**.',
      'Dịch vụ nào cũng được, tính khi công việc **hoàn thành**.',
      'บริการใดก็ได้ นับเมื่องาน**เสร็จแล้ว**',
      'Layanan apa pun, dihitung setelah **selesai**.',
      'Apa-apa perkhidmatan, dikira setelah **selesai**.',
      '어떤 서비스든 **완료**되면 인정돼요.',
    ),
    quantity: 3,
    navigateTo: 'HOME',
  },
} satisfies Record<string, GameMission>;
/**
 * Since MISSIONS is checked with satisfies and not given a wider type, this is exactly its two
 * keys. A new entry there becomes a valid mission by itself.
 */
export type Mission = keyof typeof MISSIONS;

export const buttons = {
  missions: t('Missions', 'Nhiệm vụ', 'ภารกิจ', 'Misi', 'Misi', '미션'),
  history: t('History', 'Lịch sử', 'ประวัติ', 'Riwayat', 'Sejarah', '지난 내역'),
  close: t('Close', 'Đóng', 'ปิด', 'Tutup', 'Tutup', '닫기'),
  continue: t('Continue', 'Tiếp tục', 'ไปต่อ', 'Lanjutkan', 'Teruskan', '계속하기'),
  gifts: t('My rewards', 'Ưu đãi của tôi', 'ของรางวัลของฉัน', 'Reward saya', 'Ganjaran saya', '내 리워드'),
};

export const moreTurns = t(
  'Missions bring new turns.',
  'Làm nhiệm vụ để có thêm lượt.',
  'ทำภารกิจเพื่อรับสิทธิ์เพิ่ม',
  'Misi memberi kesempatan baru.',
  'Misi memberi peluang baharu.',
  '미션을 하면 기회가 늘어요.',
);

export const sharing = {
  title: t('Share', 'Chia sẻ', 'แชร์', 'Bagikan', 'Kongsi', '공유하기'),
  text: t(
    'Show it to your friends.',
    'Khoe với bạn bè.',
    'อวดเพื่อนๆ ได้เลย',
    'Tunjukkan kepada teman.',
    'Tunjukkan kepada kawan.',
    '친구에게 보여 주세요.',
  ),
};

/**
 * One object for all games. Where missions are switched off, generalOf spreads it into a copy with
 * an empty list, so the other games keep theirs.
 */
const missionList = {
  titleImage: titleOf('missions'),
  background: art('sheet'),
  backgroundItem: art('row'),
  backgroundTitle: art('plate-wide'),
  buttonText: buttons.missions,
  mission: Object.values(MISSIONS),
};

/** What all games share: the way in, and how turns are earned. */
export const generalOf = (floatIcon: string, isWithMissions = true) => ({
  floatIcon: same(picture(floatIcon)),
  sharePostTag: tagOf('homes')[0],
  missionList: isWithMissions ? missionList : { ...missionList, mission: [] },
});
