/*
 * Korean messages for general dialogs, a lost connection, an ended session and the outcome of
 * deleting an account.
 */
import type en from '../en/foundation';
import type { Texts } from '../types';

/**
 * The USER_ keys give reasons why deletion is refused and what clears them: cancel the upcoming
 * booking, pay the open amount, wait for the subscription to end. Where customers can't clear it
 * themselves, the text sends them to support.
 */
export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Vindaro에 연결할 수 없어요. 네트워크를 확인하고 다시 시도해 주세요.',
  DIALOG_TITLE_INFORMATION: '안내',
  CLOSE: '닫기',
  ERROR_TRY_AGAIN: '처리하지 못했어요. 잠시 후 다시 시도해 주세요.',
  'HOME_SCREEN.NOT_AUTHENTICATED': '로그아웃되었어요. 예약을 보려면 다시 로그인해 주세요.',
  DELETE_ACCOUNT_SUCCESS: '계정이 삭제되었어요. 그동안 이용해 주셔서 고마워요.',
  DELETE_ACCOUNT_FAILED: '계정을 삭제하지 못했어요. 다시 시도하거나 고객센터에 문의해 주세요.',
  USER_HAS_ACTIVE_TASK: '진행 중인 예약이 있어요. 예약이 끝나거나 취소되면 계정을 삭제할 수 있어요.',
  USER_ALREADY_HAVE_TASK: '예정된 예약이 있어요. 먼저 예약을 취소한 뒤 계정을 삭제해 주세요.',
  USER_HAS_ACTIVE_SUBSCRIPTION: '이용 중인 정기 이용권이 있어요. 이용권이 끝나면 계정을 삭제할 수 있어요.',
  USER_HAS_ACTIVE_SCHEDULE: '매주 반복 예약이 켜져 있어요. 먼저 끈 뒤 계정을 삭제해 주세요.',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: '미납 금액이 있어요. 먼저 결제한 뒤 계정을 삭제해 주세요.',
  USER_DELETED_TOO_MANY_TIMES: '이 번호로 계정을 너무 여러 번 삭제했어요. 삭제하려면 고객센터에 문의해 주세요.',
  USER_TYPE_IS_NOT_ASKER: '고객 계정이 아니어서 여기서 삭제할 수 없어요. 고객센터에 문의해 주세요.',
} satisfies Texts<typeof en>;
