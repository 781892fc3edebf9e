/*
 * Korean texts for a prize wheel: spinning, remaining chances, the prize won, sharing and failed
 * loading.
 */
import type en from '../../en/games/wheel';
import type { Texts } from '../../types';

/**
 * SPIN_AGAIN is for a spin whose outcome is unknown and warns that another spin may use a second
 * chance. ERROR covers only a wheel that didn't load, so the two can't stand in for each other.
 */
export default {
  MY_REWARD_MINI_GAME: '내 리워드',
  MINI_GAME_BUTTON_SPIN: '돌리기',
  BUTTON_CONTINUE_MINI_GAME: '한 번 더 돌리기',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_1': '남은 기회:',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2': { one: '', other: '' },
  'GAME_LUCKY_DRAW.NO_SPIN': '지금은 남은 기회가 없어요. 나중에 다시 들러 주세요.',
  'GAME_LUCKY_DRAW.SPIN_AGAIN':
    '방금 돌린 기회가 사용됐는지 아직 알 수 없어요. 다시 돌리면 기회가 한 번 더 쓰일 수 있어요.',
  'GAME_LUCKY_DRAW.INSTRUCTION': '게임 방법',
  'GAME_LUCKY_DRAW.REWARD': '이런 경품이 있어요',
  'GAME_LUCKY_DRAW.MORE': '경품 모두 보기',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1': '축하해요!',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_2': '이 경품에 당첨됐어요',
  SHARE_MINI_GAME: '공유하기',
  'GAME_LUCKY_DRAW.ERROR': '룰렛을 불러오지 못했어요. 인터넷 연결을 확인하고 다시 시도해 주세요.',
  'GAME_LUCKY_DRAW.RELOAD': '다시 시도',
  WINNER_TITLE: 'Vindaro 행운의 룰렛에서 당첨됐어요!',
} satisfies Texts<typeof en>;
