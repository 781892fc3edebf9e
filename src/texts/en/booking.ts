export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: 'This promo code is for jobs from {{t1}} to {{t2}} on {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'This promo code is for jobs from {{t1}} to {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'This promo code only works in: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'This promo code only works in: {{t}}',
};
