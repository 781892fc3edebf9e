/*
 * Korean texts for the page of a single booking: notes, cancellation, payment, helpers, support,
 * changes and reviews. This table goes into the general Korean join, while further UPDATE_TASK
 * keys for moving a booking live in the taskChanges table, so look in both before adding one.
 */
import type en from '../en/taskDetail';
import type { Texts } from '../types';

/**
 * NOTIFY_FOR_TASKER_LEADER puts t2, the team leader's name, ahead of t1, the cash amount; swapping
 * the values would show the amount as a person. CHANGE_TASK_PRICE reads from old to new, so before
 * = 200 and price = 250 give 200 → 250. REPAY.NOT_PAID tells the customer that the search for a
 * helper waits for the payment.
 */
export default {
  OPTIONAL: '추가 서비스',
  NOTES: '메모',
  'TASK_DETAIL.NO_NOTE': '없음',
  TASK_DETAIL_TASK_DONE: '작업',
  CANCELLATION_AT: '취소 일시',
  REASON_OF_CANCELLATION_TITLE: '취소 이유',

  'DETAIL_TASK.ADDRESS_DETAIL': '상세 주소',

  PAYMENT_DETAIL: '결제',
  DISCOUNT: '할인',
  TOTAL_PAYMENT: '합계',
  PAYMENT_METHOD_CASH: '현금',
  TASK_BANK_TRANSFER_PAYMENT_METHOD: '계좌 이체',
  CANCELLATION_FEE: '취소 수수료',

  TASKERS_ACCEPTED_TASK: '수락한 헬퍼',
  PAY_FOR_TASKER_LEADER: '팀장',
  NOTIFY_FOR_TASKER_LEADER: '팀장 {{t2}} 님에게 현금으로 내 주세요: **{{t1}}**',
  'INDUSTRIAL.LIST_TASK_NEED_COMPLETE': '작업 목록',
  GROCERY_TASK_CONFIRMED_NOTE: '헬퍼가 장을 보고 있어요. 품절된 물건이 있을 수 있으니 휴대폰을 가까이 두세요.',
  CALL: '전화',
  CHAT: '채팅',
  CONFIRM_TASKER: '헬퍼 확인',
  SEE_CHAT_HISTORY: '채팅 보기',

  SUPPORT_ONLINE: '고객센터',
  VIEW_YOUR_REPORT: '신고 내용 보기',
  MENU_UPDATE_DATE_TIME: '일정 변경',
  CHANGE_PREMIUM_TASK_TO_NORMAL_TASK: '일반 서비스로 변경',
  CHANGE_NORMAL_TASK_TO_PREMIUM_TASK: 'Premium으로 변경',
  CHANGE_TASK_PRICE: '예약 금액이 달라져요: {{before}} → {{price}}',
  UPDATE_SUCCESS: '예약이 변경됐어요.',
  'UPDATE_TASK.UPDATE_NOTE': '날짜나 시간을 아직 바꿀 수 있어요.',
  'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START': '곧 시작해요. 일정을 바꾸면 다른 헬퍼가 올 수 있어요.',
  'CANCEL_TASK.TITLE_CONFIRM': '다른 시간으로 바꿔 볼까요?',
  'CANCEL_TASK.CONTENT_CONFIRM': '취소하더라도 수수료를 먼저 보고 결정할 수 있어요.',
  'CANCEL_TASK.CHANGE_TIME': '일정 변경',

  'REPAY.FAILED': '결제가 되지 않았어요. 다시 결제하거나 다른 방법을 선택해 주세요.',
  'REPAY.NOT_PAID': '결제하면 헬퍼를 찾기 시작해요.',
  'REPAY.DEARER': '이번 방문은 평소보다 요금이 비싸요. 원하시면 예약해 주세요.',
  ACTIVITY_UPDATE_BTN_SUBMIT: '일정 변경',

  CHOOSE_THIS_TASKER: '이 헬퍼 선택하기',
  REVIEW: '후기',
  REVIEW_OF_TASKER: '고객 후기',
  'TASKER_DETAIL.NO_REVIEWS': '후기를 불러오지 못했어요.',
  PREMIUM_TASKER: 'Premium',
  CLEAN: '깨끗해요',
  ON_TIME: '시간을 지켜요',
  ATTITUDE: '친절해요',
  CARE: '꼼꼼해요',
  SKILLED: '솜씨가 좋아요',
} satisfies Texts<typeof en>;
