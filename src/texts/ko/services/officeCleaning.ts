/*
 * Korean texts for office cleaning, booked for one day or by the month. The area sets the number
 * of helpers and hours. Glass is cleaned inside and out, but only where a hand reaches from the
 * floor. A monthly booking brings weekly visits on the same weekday.
 */
import type en from '../../en/services/officeCleaning';
import type { Texts } from '../../types';

export default {
  'OFFICE_CLEANING.AREA': '사무실 면적',
  CHOOSE_DURATION_TITLE: '사무실이 얼마나 큰가요?',
  SV_HC_SCR2_DETAIL_DURATION_TITLE_NOTE: '면적에 따라 헬퍼 수와 시간이 정해져요.',
  DURATION_PER_TASKER: '{{t}}시간',
  MONEY_PER_TASKER: '{{t}}/명',
  DESCRIPTION_CLEANING_GLASS_1: '창문, 유리문, 유리 벽의 안쪽과 바깥쪽을 닦아요.',
  DESCRIPTION_CLEANING_GLASS_2: '사다리 없이 바닥에서 손이 닿는 곳만 닦아요.',
  TITLE_SERVICE_TASK_DAY: '하루',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1: '고른 날에 팀이 방문해요.',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2: '행사가 있거나 먼저 이용해 보고 싶을 때 좋아요.',
  TITLE_SERVICE_SUBSCRIPTION: '매달',
  CONTENT_CHOOSE_SUBSCRIPTION1: '한 번 예약하면 매주 같은 요일에 방문해요.',
  CONTENT_CHOOSE_SUBSCRIPTION2: '한 번씩 예약할 때보다 저렴해요.',
} satisfies Texts<typeof en>;
