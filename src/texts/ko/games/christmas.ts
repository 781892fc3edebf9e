/*
 * Korean texts for a Christmas prize draw with its countdown, remaining spins and rules.
 */
import type en from '../../en/games/christmas';
import type { Texts } from '../../types';

/**
 * LUCKY_CHRISTMAS_NUM_SPINS has the same text for one and other because Korean needs no plural
 * form. In LUCKY_CHRISTMAS_TIME_UP, t1 is the draw's number: 2 opens the line with 2차 추첨.
 */
export default {
  LUCKY_CHRISTMAS_TITLE: '크리스마스 경품 추첨',
  LUCKY_CHRISTMAS_CONTENT: '연말까지 추첨이 세 번 있어요. 돌릴 때마다 당첨될 수 있어요.',
  LUCKY_CHRISTMAS_HAD_SPINS: '남은 기회',
  LUCKY_CHRISTMAS_NUM_SPINS: { one: '{{t}}번', other: '{{t}}번' },
  LUCKY_CHRISTMAS_TIME_UP: '{{t1}}차 추첨: {{t2}}',
  GAME_LUCKY_DRAWS_STATING: '추첨 진행 중',
  GAME_LUCKY_DRAWS_END: '추첨이 모두 끝났어요',
  LUCKY_CHRISTMAS_NOTE_MORE: '규칙과 경품',
  LUCKY_CHRISTMAS_WEB_TITLE: '추첨 규칙',
  LUCKY_CHRISTMAS_SUBMIT: '룰렛 돌리러 가기',
  'LUCKY_CHRISTMAS.TO_REWARDS': '내 리워드 보기',
  'LUCKY_CHRISTMAS.DAYS': '일',
  'LUCKY_CHRISTMAS.HOURS': '시간',
  COUNTDOWN_MINUTE: '분',
  COUNTDOWN_SECOND: '초',
} satisfies Texts<typeof en>;
