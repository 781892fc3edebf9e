/*
 * Korean texts shared between games: missions, daily check-in, remaining turns and past gifts.
 * FOUND_ON and RECEIVED_ON read the same in Korean; both put {{t}} before the particle 에, so the
 * value has to be a time expression that can precede it.
 */
import type en from '../../en/games/shared';
import type { Texts } from '../../types';

export default {
  'GAME.NOT_LOADED': '게임을 열지 못했어요',
  'GAME.OVER': '게임이 끝났어요',
  'GAME.MISSIONS': '미션',
  'GAME.HISTORY': '지난 내역',
  'GAME.TURNS_LEFT': '남은 기회: **{{t}}**',
  'GAME.MUSIC': '음악',
  'GAME.GIFTS': '선물',
  'GAME.TURNS': '기회',
  'GAME.FOUND_ON': '{{t}}에 받음',
  'GAME.RECEIVED_ON': '{{t}}에 받음',
  'GAME.NO_GIFTS': '아직 선물이 없어요',
  'GAME.NO_TURNS': '아직 받은 기회가 없어요',
  'GAME.DO_MISSIONS': '미션을 하면 기회가 늘어요.',
  'GAME.SEE_MISSIONS': '미션 보기',
  'GAME.CHECK_IN': '출석 체크',
  'GAME.CHECK_IN_HINT': '매일 들르면 기회가 늘어요.',
  'GAME.CHECK_IN_NOW': '출석하기',
  'GAME.CHECKED_IN': '오늘 출석 완료',
  'GAME.COME_BACK': '내일 또 기회를 받으러 오세요!',
} satisfies Texts<typeof en>;
