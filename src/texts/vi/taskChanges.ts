/*
 * Vietnamese texts for moving a booked task to another time. Two paths run through them: either
 * the assigned tasker is asked and has to agree, with the task unchanged meanwhile, or the
 * customer moves it and another tasker is sought. Further texts tell how a price difference is
 * settled, why a time can no longer be changed and what to do while a favorite tasker has not
 * answered.
 */
import type en from '../en/taskChanges';
import type { Texts } from '../types';

/**
 * The NEW_PRICE texts differ by how and when money moves: a card is charged after the work is
 * done, cash goes to the tasker, and NEW_PRICE.BACK announces a refund. Keep those details when
 * rewording. The Tết limit of 48 hours covers the old time as well as the new one: a task 24 hours
 * away cannot be moved, even to a time five days ahead.
 */
export default {
  'UPDATE_TASK.QUESTION': 'Bạn muốn đổi sang lúc nào?',
  'UPDATE_TASK.WILL_ASK': 'Vindaro sẽ hỏi **{{name}}** trước',
  'UPDATE_TASK.TASKER_CONFLICT_TIME': '{{name}} bận lúc đó. Bạn chọn giờ khác hoặc đổi Tasker nhé.',
  'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE':
    'Vindaro không làm phiền {{name}} ban đêm. Bạn quay lại vào buổi sáng hoặc đổi Tasker nhé.',
  'UPDATE_TASK.CHANGE_TASKER_TO_UPDATE': 'Đổi lịch và tìm Tasker khác',
  'UPDATE_TASK.CONFIRM_TITLE': 'Đổi lịch công việc này?',
  'UPDATE_TASK.CONFIRM_NOTE': '{{name}} cần đồng ý trước. Trong lúc chờ, công việc vẫn như cũ.',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE': 'Đổi lịch và tìm Tasker khác?',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT': '{{name}} sẽ không đến nữa. Vindaro tìm Tasker khác ngay.',
  'UPDATE_TASK.PRICE_AFTER_UPDATE': 'Giá mới',
  'NEW_PRICE.FROM_WALLET': 'Phần chênh lệch {{money}} được trừ từ {{wallet}}.',
  'NEW_PRICE.FROM_CARD': 'Phần chênh lệch {{money}} được trừ từ thẻ sau khi xong việc.',
  'NEW_PRICE.IN_CASH': 'Bạn trả thêm {{money}} tiền mặt cho Tasker.',
  'NEW_PRICE.BACK': '{{money}} được hoàn về {{wallet}}.',
  'NEW_PRICE.CODE_LOST': 'Mã khuyến mãi của bạn không dùng được cho giờ đó.',
  'UPDATE_TASK.CLEANINGS_MOVE_ALONG': 'Lịch dọn dẹp đặt kèm cũng dời theo.',
  'UPDATE_TASK.DES_KEEP_OLD_PRICE': 'Các chi tiết khác không đổi.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK': 'Đã quá giờ đổi lịch',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1': 'Sắp đến giờ làm nên ngày giờ không đổi được nữa.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2': 'Nếu không có mặt được, bạn vẫn hủy được.',
  TASK_UPDATE_TET_ERROR_CONTENT: 'Dịp Tết, cả giờ cũ và giờ mới phải cách hiện tại ít nhất 48 giờ.',
  CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: 'Bạn đã yêu cầu hóa đơn VAT nên ngày giờ không đổi được.',
  // What has become of the question to the tasker
  'CHANGE_REQUEST.WAITING': 'Đang chờ **{{name}}** trả lời',
  'CHANGE_REQUEST.APPROVED': '**{{name}}** sẽ đến vào giờ mới',
  'CHANGE_REQUEST.REJECTED': '**{{name}}** không đến được lúc đó',
  'CHANGE_REQUEST.EXPIRED': 'Yêu cầu đã hết hạn. Công việc vẫn như cũ.',
  'CHANGE_REQUEST.OTHER_TIME': 'Chọn giờ khác',
  'CHANGE_REQUEST.OTHER_TASKER': 'Đổi Tasker',
  // A favorite tasker who has not answered yet
  'FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT': 'Tasker yêu thích chưa nhận việc. Nếu chờ lâu, bạn mời Tasker khác nhé.',
  'FAV_TASKER.SEND_TO_OTHER_TASKER': 'Mời Tasker khác',
  'FAV_TASKER.FIND_OTHER_TASKER': 'Mời Tasker khác?',
  'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER': 'Tasker nhận việc trước sẽ đến, có thể là người mới.',
  'FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER': 'Bạn đã đề xuất nhiều khung giờ. Bạn muốn giữ giờ nào?',
  'FAV_TASKER.USE_TIME': 'Chọn giờ này',
} satisfies Texts<typeof en>;
