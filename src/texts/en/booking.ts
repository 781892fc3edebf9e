/**
 * Tells in English why a promo code or an address is refused. Placeholders such as {{t1}} have to
 * keep their spelling, or the values won't find their place.
 */
export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: 'This promo code is for jobs from {{t1}} to {{t2}} on {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'This promo code is for jobs from {{t1}} to {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'This promo code only works in: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'This promo code only works in: {{t}}',
  PT1_MAP_POPUP_NOT_SUPPORT_TITLE: 'Outside our service area',
  CITY_LOCKED: 'Bookings in this city are paused for now. Choose another address or try again later.',
  CITY_NOT_APPLY_FOR_SERVICE: 'We don’t serve this area yet. Choose another address.',
};
