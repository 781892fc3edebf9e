/*
 * Korean texts for moving a booking to another time or another helper. The current helper is asked
 * first, and the booking stays as it was until that person agrees. Switching helpers instead gives
 * up the current one and starts a new search at once. The CHANGE_REQUEST texts then report whether
 * the question is waiting, approved, rejected or expired.
 */
import type en from '../en/taskChanges';
import type { Texts } from '../types';

/**
 * The NEW_PRICE texts differ by how the difference is settled: from {{wallet}}, by card after the
 * service or in cash to the helper, with NEW_PRICE.BACK for a refund.
 * TASK_UPDATE_TET_ERROR_CONTENT states a rule for both times: moving a visit from 60 to 40 hours
 * ahead breaks it, because old and new time each need at least 48 hours. Passing a favorite's
 * request to others means that the first to accept comes.
 */
export default {
  'UPDATE_TASK.QUESTION': '언제가 더 좋으세요?',
  'UPDATE_TASK.WILL_ASK': '**{{name}}** 님에게 먼저 물어볼게요',
  'UPDATE_TASK.TASKER_CONFLICT_TIME':
    '그 시간에 {{name}} 님은 다른 일정이 있어요. 다른 시간을 고르거나 헬퍼를 바꿔 주세요.',
  'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE':
    '밤에는 {{name}} 님에게 연락하지 않아요. 아침에 다시 시도하거나 헬퍼를 바꿔 주세요.',
  'UPDATE_TASK.CHANGE_TASKER_TO_UPDATE': '다른 헬퍼로 변경하기',
  'UPDATE_TASK.CONFIRM_TITLE': '예약을 변경할까요?',
  'UPDATE_TASK.CONFIRM_NOTE': '{{name}} 님이 수락해야 바뀌어요. 그때까지 예약은 그대로예요.',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE': '다른 헬퍼로 변경할까요?',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT': '{{name}} 님은 오지 않아요. 바로 다른 헬퍼를 찾을게요.',
  'UPDATE_TASK.PRICE_AFTER_UPDATE': '변경 후 금액',
  'NEW_PRICE.FROM_WALLET': '추가 금액 {{money}}: {{wallet}}에서 결제돼요.',
  'NEW_PRICE.FROM_CARD': '추가 금액 {{money}}: 서비스가 끝나면 카드로 결제돼요.',
  'NEW_PRICE.IN_CASH': '추가 금액 {{money}}: 헬퍼에게 현금으로 내요.',
  'NEW_PRICE.BACK': '환불 {{money}}: {{wallet}}에 들어와요.',
  'NEW_PRICE.CODE_LOST': '그 시간에는 할인 코드를 쓸 수 없어요.',
  'UPDATE_TASK.CLEANINGS_MOVE_ALONG': '함께 예약한 청소도 같이 옮겨져요.',
  'UPDATE_TASK.DES_KEEP_OLD_PRICE': '예약의 다른 내용은 그대로예요.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK': '변경할 수 있는 시간이 지났어요',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1': '곧 시작해서 날짜와 시간을 바꿀 수 없어요.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2': '어려우시면 예약을 취소할 수 있어요.',
  TASK_UPDATE_TET_ERROR_CONTENT: '뗏 기간에는 기존 시간과 새 시간 모두 48시간 이상 남아 있어야 해요.',
  CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: '세금계산서를 신청하셔서 날짜와 시간을 바꿀 수 없어요.',
  // What has become of the question to the tasker
  'CHANGE_REQUEST.WAITING': '**{{name}}** 님의 답변을 기다리고 있어요',
  'CHANGE_REQUEST.APPROVED': '**{{name}}** 님이 새 시간에 와요',
  'CHANGE_REQUEST.REJECTED': '**{{name}}** 님은 그 시간에 올 수 없어요',
  'CHANGE_REQUEST.EXPIRED': '변경 요청 시간이 지났어요. 예약은 그대로예요.',
  'CHANGE_REQUEST.OTHER_TIME': '다른 시간',
  'CHANGE_REQUEST.OTHER_TASKER': '다른 헬퍼',
  // A favorite tasker who has not answered yet
  'FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT':
    '단골 헬퍼가 아직 수락하지 않았어요. 오래 걸리면 다른 헬퍼에게 요청해 보세요.',
  'FAV_TASKER.SEND_TO_OTHER_TASKER': '다른 헬퍼에게 요청',
  'FAV_TASKER.FIND_OTHER_TASKER': '다른 헬퍼에게 요청할까요?',
  'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER': '먼저 수락한 헬퍼가 와요. 처음 보는 분일 수 있어요.',
  'FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER': '여러 시간을 제안하셨어요. 어느 시간으로 할까요?',
  'FAV_TASKER.USE_TIME': '이 시간으로 하기',
} satisfies Texts<typeof en>;
