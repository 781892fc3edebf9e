/*
 * Supplies the Vietnamese wording for a booked task: its notes, payment, cancellation,
 * rescheduling, repayment and Tasker reviews. It is plain data with no logic, so choosing a text
 * and filling its placeholders happen in the code that reads it. Both imports are type-only and
 * vanish at runtime; the English table serves here just as the type this one is checked against.
 */
import type en from '../en/taskDetail';
import type { Texts } from '../types';

/**
 * Names inside double braces must stay exactly as written, since a translated or renamed one would
 * no longer match the value passed for it. In CHANGE_TASK_PRICE, price is the new amount and
 * before the old one: 200 and 250 give "sẽ có giá 200, thay vì 250". Dotted keys are single flat
 * properties, quoted because a bare property name cannot contain a dot.
 */
export default {
  OPTIONAL: 'Dịch vụ thêm',
  NOTES: 'Ghi chú',
  'TASK_DETAIL.NO_NOTE': 'Không có',
  TASK_DETAIL_TASK_DONE: 'Công việc',
  CANCELLATION_AT: 'Hủy lúc',
  REASON_OF_CANCELLATION_TITLE: 'Lý do',

  'DETAIL_TASK.ADDRESS_DETAIL': 'Chi tiết địa chỉ',

  PAYMENT_DETAIL: 'Thanh toán',
  DISCOUNT: 'Giảm giá',
  TOTAL_PAYMENT: 'Tổng cộng',
  PAYMENT_METHOD_CASH: 'Tiền mặt',
  TASK_BANK_TRANSFER_PAYMENT_METHOD: 'Chuyển khoản',
  CANCELLATION_FEE: 'Phí hủy',

  TASKERS_ACCEPTED_TASK: 'Tasker đã nhận việc',
  PAY_FOR_TASKER_LEADER: 'Trưởng nhóm',
  NOTIFY_FOR_TASKER_LEADER: 'Bạn trả **{{t1}}** tiền mặt cho trưởng nhóm {{t2}} nhé.',
  'INDUSTRIAL.LIST_TASK_NEED_COMPLETE': 'Việc cần làm',
  GROCERY_TASK_CONFIRMED_NOTE: 'Tasker đang đi chợ. Bạn để ý điện thoại nhé, phòng khi có món đã hết hàng.',
  CALL: 'Gọi',
  CHAT: 'Trò chuyện',
  CONFIRM_TASKER: 'Xác minh Tasker',
  SEE_CHAT_HISTORY: 'Xem tin nhắn',

  SUPPORT_ONLINE: 'Hỗ trợ',
  VIEW_YOUR_REPORT: 'Xem báo cáo',
  MENU_UPDATE_DATE_TIME: 'Đổi lịch',
  CHANGE_PREMIUM_TASK_TO_NORMAL_TASK: 'Đổi sang dịch vụ thường',
  CHANGE_NORMAL_TASK_TO_PREMIUM_TASK: 'Đổi sang Premium',
  CHANGE_TASK_PRICE: 'Công việc của bạn sẽ có giá {{price}}, thay vì {{before}}.',
  UPDATE_SUCCESS: 'Công việc đã được thay đổi.',
  'UPDATE_TASK.UPDATE_NOTE': 'Bạn vẫn đổi được ngày hoặc giờ.',
  'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START': 'Sắp đến giờ làm. Nếu đổi lịch, có thể Tasker khác sẽ đến.',
  'CANCEL_TASK.TITLE_CONFIRM': 'Đổi sang giờ khác nhé?',
  'CANCEL_TASK.CONTENT_CONFIRM': 'Nếu hủy, bạn sẽ xem được phí hủy trước khi quyết định.',
  'CANCEL_TASK.CHANGE_TIME': 'Đổi lịch',

  'REPAY.FAILED': 'Thanh toán chưa thành công. Bạn thanh toán lại hoặc chọn cách khác nhé.',
  'REPAY.NOT_PAID': 'Vindaro tìm Tasker sau khi bạn thanh toán.',
  'REPAY.DEARER': 'Buổi này có giá cao hơn thường lệ. Nếu vẫn cần, bạn đặt nhé.',
  ACTIVITY_UPDATE_BTN_SUBMIT: 'Đổi lịch',

  CHOOSE_THIS_TASKER: 'Chọn Tasker này',
  REVIEW: 'Nhận xét',
  REVIEW_OF_TASKER: 'Khách hàng nhận xét',
  'TASKER_DETAIL.NO_REVIEWS': 'Chưa tải được nhận xét.',
  PREMIUM_TASKER: 'Premium',
  CLEAN: 'Sạch sẽ',
  ON_TIME: 'Đúng giờ',
  ATTITUDE: 'Thân thiện',
  CARE: 'Cẩn thận',
  SKILLED: 'Tay nghề cao',
} satisfies Texts<typeof en>;
