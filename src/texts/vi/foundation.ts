/*
 * Gives the Vietnamese messages for general dialogs, a lost connection, an expired login and the
 * outcome of deleting an account. Many of them explain why a deletion is refused and what has to
 * happen first.
 */
import type en from '../en/foundation';
import type { Texts } from '../types';

/**
 * The refusals differ in the way out they offer, so keep them distinct when rewording. A running
 * task has to finish or be cancelled, and a subscription has to end. An upcoming task, a weekly
 * schedule or an unpaid amount can be settled by the customer first. Too many deletions, or an
 * account of another kind, leads to customer support.
 */
export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Chưa kết nối được với Vindaro. Bạn kiểm tra mạng rồi thử lại nhé.',
  DIALOG_TITLE_INFORMATION: 'Thông báo',
  CLOSE: 'Đóng',
  ERROR_TRY_AGAIN: 'Chưa thực hiện được. Bạn thử lại sau ít phút nhé.',
  'HOME_SCREEN.NOT_AUTHENTICATED': 'Phiên đăng nhập đã hết hạn. Bạn đăng nhập lại để xem công việc nhé.',
  DELETE_ACCOUNT_SUCCESS: 'Tài khoản của bạn đã được xóa. Cảm ơn bạn đã đồng hành cùng Vindaro.',
  DELETE_ACCOUNT_FAILED: 'Chưa xóa được tài khoản. Bạn thử lại hoặc liên hệ Hỗ trợ khách hàng nhé.',
  USER_HAS_ACTIVE_TASK:
    'Bạn còn công việc đang diễn ra. Khi công việc hoàn thành hoặc được hủy, bạn có thể xóa tài khoản.',
  USER_ALREADY_HAVE_TASK: 'Bạn có công việc sắp tới. Bạn hủy công việc đó trước rồi xóa tài khoản nhé.',
  USER_HAS_ACTIVE_SUBSCRIPTION: 'Bạn đang có gói định kỳ. Khi gói kết thúc, bạn có thể xóa tài khoản.',
  USER_HAS_ACTIVE_SCHEDULE: 'Bạn đang có lịch hằng tuần. Bạn tắt lịch trước rồi xóa tài khoản nhé.',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: 'Bạn có khoản chưa thanh toán. Bạn thanh toán trước rồi xóa tài khoản nhé.',
  USER_DELETED_TOO_MANY_TIMES: 'Số điện thoại này đã xóa tài khoản quá nhiều lần. Bạn liên hệ Hỗ trợ khách hàng nhé.',
  USER_TYPE_IS_NOT_ASKER:
    'Đây không phải tài khoản khách hàng nên không xóa được ở đây. Bạn liên hệ Hỗ trợ khách hàng nhé.',
} satisfies Texts<typeof en>;
