/*
 * Korean texts for home and deep cleaning together: hours, extras, home size and team. Area sets
 * the number of helpers and the hours.
 */
import type en from '../en/cleaning';
import type { Texts } from '../types';

/**
 * AREA_ITEM_DEEP_CLEANING takes helpers as t1 and hours as t2: 2 and 3 give "헬퍼 2명" above "3시간".
 * Its one and other forms are equal, since Korean does not change the wording with the count. The
 * service name stands last, so it needs no particle.
 */
export default {
  'HOME_CLEANING.HOW_LONG': '얼마나 필요하세요?',
  NOTE_SELECT_DURATION_CLEANING: '오래 청소하지 않았다면? {{serviceName}}',
  NOTE_SELECT_DURATION_CLEANING_TH: '오래 청소하지 않았거나 공사를 했다면? {{serviceName}}',
  NOTE_POST_TASK_CLEANING_1: '대청소',
  SV_HC_SCR2_DETAIL_NOTE_INDO: '넓거나 많이 더러운 방은 시간이 더 걸려요.',
  SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE: '더 필요한 게 있나요?',
  SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE: '항목마다 시간이나 요금이 조금 더해져요',
  SV_HC_SCR2_DETAIL_BTN_COST_CURRENCY: '{{cost}}\u00a0{{currency}}',
  LIMIT_DURATION: '한 번에 최대 {{t}}시간까지 예약할 수 있어요. 추가 서비스나 시간을 줄여 주세요.',
  WORKING_PROCESS: '방마다 이렇게 청소해요',
  OVERVIEW: '이런 분께 좋아요',
  'DEEP_CLEANING.HOW_LARGE': '집이 얼마나 넓은가요?',
  DURATION_DESCRIPTION: '넓이에 따라 인원과 시간이 정해져요. 두 크기 사이라면 큰 쪽을 골라 주세요.',
  AREA_ITEM: '{{t}}\u00a0m²',
  AREA_ITEM_DEEP_CLEANING: { one: '헬퍼 {{t1}}명\n{{t2}}시간', other: '헬퍼 {{t1}}명\n{{t2}}시간' },
  NUMBER_OF_TASKERS: '헬퍼 인원',
  NUMBER_OF_PEOPLE: '{{t}}명',
  TIP_DEEP_CLEANING: '작은 물건과 귀중품은 미리 치워 주세요. 구석구석 청소할 수 있어요.',
  WARNING_DEEP_CLEANING: '예약이 많은 날에는 요금이 조금 오를 수 있어요.',
  WARNING_DEEP_CLEANING_ID: '예약이 많은 날에는 요금이 조금 오르고 팀을 구성하는 데 시간이 더 걸릴 수 있어요.',
} satisfies Texts<typeof en>;
