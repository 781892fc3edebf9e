/*
 * Korean texts for exchanging points for rewards and for giving helpers a lunar new year envelope.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/rewards';

/**
 * GET_GIFT_NOT_ENOUGH uses its values in reverse order: t2 is the balance and t1 the shortfall.
 * For a price of 100 with 70 points, t2 is 70 and t1 is 30. Envelopes go to favorite helpers, so
 * CONTENT_EMPTY asks for one to be added first.
 */
export default {
  REDEEM: '교환하기',
  DISCOUNT_REWARD: '할인',
  'REWARDS.DAYS': '{{t}}일',
  CONFIRED_GET_GIFT_TITLE: '리워드 교환',
  CONFIRED_GET_GIFT: '{{t}} zuPoint를 사용해요.',
  GET_GIFT_NOT_ENOUGH: '{{t2}} zuPoint가 있어요. {{t1}}가 더 필요해요. 예약할 때마다 쌓여요.',
  'REWARDS.PRICE_CHANGED': '가격이 바뀌었어요. 이제 {{t}} zuPoint예요.',
  'LI_XI_TET.TITLE': '새해 복 많이 받으세요',
  'LI_XI_TET.DESCRIPTION': '헬퍼에게 세뱃돈을 선물해 보세요.',
  'LI_XI_TET.SEND': '선물하기',
  'LI_XI_TET.MORE': '포인트로 더 받기',
  'LI_XI_TET.GIVE': '헬퍼에게 선물하기',
  'LI_XI_TET.CONFIRMED': '세뱃돈 선택',
  'LI_XI_TET.COMPLETED': '세뱃돈을 보냈어요',
  'LI_XI_TET.THANKS': '세뱃돈 고마워요!',
  'LI_XI_TET.ENVELOPE': '봉투 안: {{t}}',
  'LI_XI_TET.TITLE_REDEEM': '세뱃돈',
  'LI_XI_TET.GIFT_GONE': '이미 선물한 세뱃돈이에요.',
  'LI_XI_TET.CONTENT_CONFIRM': '누구에게 줄까요?',
  'LI_XI_TET.CONTENT_EMPTY': '세뱃돈은 단골 헬퍼에게 줄 수 있어요. 먼저 추가해 주세요.',
  'LI_XI_TET.ADD_TASKER': '단골 추가하기',
  'LI_XI_TET.CONTENT_BANNER': '세뱃돈으로 새해 인사를 전해 보세요',
  'LI_XI_TET.LI_XI_NOW': '지금 선물하기',
} satisfies Texts<typeof en>;
