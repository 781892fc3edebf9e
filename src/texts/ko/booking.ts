import type en from '../en/booking';
import type { Texts } from '../types';

export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: '{{t3}} {{t1}}부터 {{t2}}까지의 예약에만 쓸 수 있는 코드예요.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: '{{t1}}부터 {{t2}}까지의 예약에만 쓸 수 있는 코드예요.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: '이 지역에서만 쓸 수 있는 코드예요: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: '이 지역에서만 쓸 수 있는 코드예요: {{t}}',
} satisfies Texts<typeof en>;
