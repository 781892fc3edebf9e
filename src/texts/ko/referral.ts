/*
 * Korean texts for inviting friends: the code to share, the steps to a gift and the list of
 * friends who joined. The friend's gift comes with signing up, the sender's only after the
 * friend's first booking is finished.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/referral';

/**
 * INVITE_ASKER_TEXT_HEAD stops after the words for "my code" and TAIL begins with "enter", so the
 * code belongs between them and neither half reads as a message alone. The FRIEND and FRIENDS
 * variants are identical because Korean needs no plural.
 */
export default {
  REFERRAL_TITLE: '친구와 함께해요',
  REFERRAL_CODE_DESCRIPTION: '코드를 공유하면 둘 다 선물을 받아요.',
  YOUR_REFERRAL: '{{t}} 님의 코드',
  REFERRAL_OF_YOU: '내 코드',
  'REFERRAL.COPY': '내 코드 복사하기',
  'REFERRAL.COPIED_TO_SEND': '복사했어요. 친구에게 보내는 메시지에 붙여 넣으세요.',
  SHARE_NOW: '지금 공유하기',
  INVITE_ASKER_TEXT_HEAD: '저는 집안일을 Vindaro에 맡겨요. 가입할 때 제 코드',
  INVITE_ASKER_TEXT_TAIL: '입력하고 {{t}} 상당의 선물을 받으세요.',
  TITLE_GUIDE_REFERRAL: '이렇게 받아요',
  LABEL_STEP_1_REFERRAL: '코드를 보내요',
  DESCRIPTION_STEP_1_REFERRAL: '친구, 이웃, 가족 누구든 좋아요.',
  LABEL_STEP_2_REFERRAL: '친구가 코드로 가입해요',
  DESCRIPTION_STEP_2_REFERRAL: '친구의 선물은 내 리워드에 들어 있어요.',
  LABEL_STEP_3_REFERRAL: '친구가 처음으로 예약해요',
  DESCRIPTION_STEP_3_REFERRAL: '서비스가 끝나면 내 선물이 도착해요.',
  TITLE_LIST_FRIEND_REFERRAL: '함께하는 친구',
  TOTAL_NUMBER_FRIEND_REFERRAL: '친구 **{{t}}**명이 가입했어요',
  TOTAL_NUMBER_FRIENDS_REFERRAL: '친구 **{{t}}**명이 가입했어요',
  TOTAL_NUMBER_FRIEND_REFERRAL_USED_SERVICE: '**{{t}}**명이 예약했어요',
  TOTAL_NUMBER_FRIENDS_REFERRAL_USED_SERVICE: '**{{t}}**명이 예약했어요',
  'REFERRAL.HAS_BOOKED': '예약했어요',
  'REFERRAL.NOT_YET': '아직 예약 전이에요',
  LIST_FRIEND_EMPTY: '아직 없어요. 메시지 한 통이면 첫 친구가 생겨요.',
} satisfies Texts<typeof en>;
