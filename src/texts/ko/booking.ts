/*
 * Korean reasons why a promotion code or an address is refused.
 */
import type en from '../en/booking';
import type { Texts } from '../types';

/**
 * SAME_DATE puts the day, {{t3}}, before the hours {{t1}} and {{t2}}. A locked city may open
 * later, so its text also suggests trying again; an unserved one only asks for another address.
 */
export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: '{{t3}} {{t1}}부터 {{t2}}까지의 예약에만 쓸 수 있는 코드예요.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: '{{t1}}부터 {{t2}}까지의 예약에만 쓸 수 있는 코드예요.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: '이 지역에서만 쓸 수 있는 코드예요: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: '이 지역에서만 쓸 수 있는 코드예요: {{t}}',
  PT1_MAP_POPUP_NOT_SUPPORT_TITLE: '서비스 지역 밖이에요',
  CITY_LOCKED: '이 도시는 잠시 예약을 받지 않아요. 다른 주소를 선택하거나 나중에 다시 시도해 주세요.',
  CITY_NOT_APPLY_FOR_SERVICE: '아직 서비스하지 않는 지역이에요. 다른 주소를 선택해 주세요.',
} satisfies Texts<typeof en>;
