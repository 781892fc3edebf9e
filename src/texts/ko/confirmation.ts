/*
 * Korean texts for the last steps of a booking: choosing the time, checking the details and price,
 * paying, and what follows once it is made. The comments inside the table mark these stages.
 * Values mostly stand before a colon-free fixed word or after a colon, so that Korean particles
 * fit whatever is filled in.
 */
import type en from '../en/confirmation';
import type { Texts } from '../types';

/**
 * The two lead-time errors differ in unit: 60 means one hour in POSTTASK_STEP2_ERROR_TIME but two
 * and a half days in POSTTASK_STEP2_ERROR_HOURS. The opening hours bound the end as well as the
 * start: with {{to}} at 22:00, a three-hour booking must begin by 19:00. When a favourite helper
 * may pick among several times, the price follows the time picked; a card is charged after the
 * work, while prepaid methods first take the price of the first time. Goods are paid to the helper
 * by the receipt, so {{now}} leaves them out.
 */
export default {
  'STEP_3.TITLE': '언제가 좋으세요?',
  POSTTASK_STEP2_ERROR_TIME: '헬퍼가 이동할 시간이 필요해요. 지금부터 {{t}}분 이후로 선택해 주세요.',
  POSTTASK_STEP2_ERROR_HOURS: '헬퍼가 준비할 시간이 필요해요. 지금부터 {{t}}시간 이후로 선택해 주세요.',
  PT2_POPUP_ERROR_TIME_INVALID_CONTENT:
    '예약 시간은 {{from}}부터 {{to}}까지예요. 그 안에 끝나는 다른 시간을 선택해 주세요.',

  // The last step
  'STEP_4.TITLE': '확인 후 예약',
  TASK_INFO: '일정과 내용',
  TIME_TO_WORK: '시간',
  WOKING_DAY: '날짜',
  WORK_IN: '시간',
  POST_TASK_CHECKBOX_REPEAT: '매주 반복',
  WORKLOAD: '집 크기',
  IS_PREMIUM: '서비스 등급',
  TASK_PREMIUM: 'Premium',
  ADD_ON_SERVICE: '추가 서비스',
  HAVE_PET: '반려동물 있음',
  'STEP_4.NOTE': '메모',
  TITLE_PAYMENT_DETAIL: '요금 내역',
  PRICE_SERVICE: '서비스 요금',
  'PRICE.SERVICE_FEE': '서비스 요금',
  'PRICE.GOODS': '상품값',
  'PRICE.GOODS_BY_RECEIPT': '상품값은 영수증 금액대로 헬퍼에게 내 주세요.',
  'PRICE.GOODS_TO_TASKER': '상품값, 헬퍼에게 지불',
  'PRICE.NOW_AND_GOODS': '지금 결제할 금액: {{now}}. 상품값은 영수증 금액대로 헬퍼에게 내 주세요: {{goods}}',
  'PRICE.FIRST_VISIT_ONLY': '할인은 첫 방문에만 적용돼요.',
  'FAV_TASKER.VOUCHER_DISCOUNT': '할인',
  VAT_COST: '부가세',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH': '헬퍼가 고른 시간의 요금으로 결제돼요.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CARD': '작업이 끝나면 헬퍼가 고른 시간의 요금이 카드로 결제돼요.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_KREDIVO':
    '지금은 Kredivo로 첫 번째 시간의 요금을 결제해요. 헬퍼가 다른 시간을 고르면 그 시간의 요금이 적용돼요.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID':
    '지금은 첫 번째 시간의 요금을 결제해요. 헬퍼가 다른 시간을 고르면 그 시간의 요금이 적용돼요.',
  'STEP_4.HOW_TO_PAY': '결제 방법',
  PAYMENT_METHOD: '결제 수단',
  TAB_PROMOTION: '할인 코드',
  'STEP_4.REMOVE_PROMOTION': '할인 코드 삭제',
  'MOVING.UNDERSTAND_POLICY': '{{t1}} 내용을 읽고 동의해요.',
  TOTAL: '합계',
  BUTTON_BOOKING: '예약하기',
  BOOK_TASK_AND_PAYMENT: '예약하고 결제하기',

  // Out of the bookings for the Lunar New Year
  TET_BOOKING_TO_NORMAL_TASK: '뗏 전으로 예약하기',
  TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION: '평소 가격으로, 모든 결제 수단을 쓸 수 있어요.',
  TET_BOOKING_TO_NOMAL_NOTE_TITLE: '더 이른 날짜 선택',
  TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE: '일반 예약은 앞으로 며칠 동안만 가능해요.',
  STEP_4_UPDATE_CALENDAR_TITLE: '날짜',
  STEP_4_UPDATE_TIME_TITLE: '시작',
  TET_BOOKING_TO_NOMAL_NOTE_DONE: '이 날짜 선택하기',

  // Before the booking
  PAYMENT_NOTE_IN_THAI_LAND: '취소하면 수수료를 먼저 알려 드리고 나머지는 환불해 드려요.',
  PAYMENT_FROM_WALLET: '예약하면 바로 {{t}}에서 결제돼요.',
  PAYMENT_COMES_NEXT: '다음 단계에서 결제해요: {{t}}',
  AGREE_THAILAND: '동의하고 예약하기',
  'POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK': '예약할까요?',
  'POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK': '주소와 날짜, 시간을 한 번 더 확인해 주세요.',
  BOOK_NOW: '지금 예약하기',

  // After it
  MODAL_POST_TASK_SUCCESS_TITLE: '예약됐어요',
  MODAL_POST_TASK_SUCCESS_CONTENT: '헬퍼를 찾고 있어요. 수락하면 바로 알려 드릴게요.',
  MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK: '예약 확인하기',
  MODAL_POST_TASK_SUCCESS_BTN_GO_HOME: '홈으로 가기',
  TITLE_RELATED_SERVICES: '함께 이용하면 좋아요',
  CONTEXT_RELATED_SERVICES: '다음으로 많이 예약해요 ·',
  'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS': '같은 곳의 가전제품도 청소할까요?',
  'MOVING.MORE_SERVICES_POST_TASKSUCCESS': '이사 전후 집도 청소할까요?',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE': '이사 전 집',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO': '이사 갈 집',
  'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS': '집안일을 더 맡겨 보세요 · {{t}}',
} satisfies Texts<typeof en>;
