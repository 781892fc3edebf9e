/*
 * Words the last part of a booking in Vietnamese: choosing a time, checking details and price,
 * paying, and what follows once it is booked. The groups follow that order, with a side path that
 * leads from a Tet booking to an ordinary one on an earlier day. After the booking the texts say
 * that a tasker is still being sought, so success here means the request was placed, not that
 * someone has accepted it.
 */
import type en from '../en/confirmation';
import type { Texts } from '../types';

/**
 * ERROR_TIME counts the notice in minutes and ERROR_HOURS in hours, so a notice of three hours is
 * 180 in the first and 3 in the second. In the texts on a favorite tasker the price follows the
 * time the tasker picks; what differs is when the money is taken: a card after the work, prepaid
 * methods beforehand. PRICE.NOW_AND_GOODS splits the sum, {{now}} being paid at once and {{goods}}
 * to the tasker by receipt. PAYMENT_FROM_WALLET tells of an immediate charge, PAYMENT_COMES_NEXT
 * of a further step.
 */
export default {
  'STEP_3.TITLE': 'Khi nào tiện cho bạn?',
  POSTTASK_STEP2_ERROR_TIME: 'Tasker cần thời gian để đến nơi. Bạn chọn giờ sau ít nhất {{t}} phút nữa nhé.',
  POSTTASK_STEP2_ERROR_HOURS: 'Tasker cần thời gian chuẩn bị. Bạn chọn thời gian sau ít nhất {{t}} giờ nữa nhé.',
  PT2_POPUP_ERROR_TIME_INVALID_CONTENT: 'Công việc cần diễn ra từ {{from}} đến {{to}}. Bạn chọn giờ khác nhé.',

  // The last step
  'STEP_4.TITLE': 'Xác nhận và đặt',
  TASK_INFO: 'Thời gian và công việc',
  TIME_TO_WORK: 'Thời gian',
  WOKING_DAY: 'Ngày làm',
  WORK_IN: 'Giờ làm',
  POST_TASK_CHECKBOX_REPEAT: 'Lặp lại hằng tuần',
  WORKLOAD: 'Diện tích',
  IS_PREMIUM: 'Hạng dịch vụ',
  TASK_PREMIUM: 'Premium',
  ADD_ON_SERVICE: 'Dịch vụ thêm',
  HAVE_PET: 'Nhà có thú cưng',
  'STEP_4.NOTE': 'Ghi chú',
  TITLE_PAYMENT_DETAIL: 'Chi tiết giá',
  PRICE_SERVICE: 'Giá dịch vụ',
  'PRICE.SERVICE_FEE': 'Phí dịch vụ',
  'PRICE.GOODS': 'Tiền hàng',
  'PRICE.GOODS_BY_RECEIPT': 'Bạn thanh toán tiền hàng cho Tasker theo hóa đơn.',
  'PRICE.GOODS_TO_TASKER': 'Tiền hàng, trả Tasker',
  'PRICE.NOW_AND_GOODS': 'Bạn trả {{now}} bây giờ. Tiền hàng {{goods}} thì trả Tasker theo hóa đơn.',
  'PRICE.FIRST_VISIT_ONLY': 'Chỉ giảm giá cho buổi đầu tiên.',
  'FAV_TASKER.VOUCHER_DISCOUNT': 'Giảm giá',
  VAT_COST: 'Thuế VAT',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH': 'Bạn trả theo giá của giờ mà Tasker chọn.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CARD': 'Thẻ được trừ tiền sau khi xong việc, theo giá của giờ mà Tasker chọn.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_KREDIVO':
    'Kredivo thanh toán cho lựa chọn đầu tiên ngay bây giờ. Nếu Tasker chọn giờ khác, giá của giờ đó được áp dụng.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID':
    'Bạn trả trước theo giờ đầu tiên. Nếu Tasker chọn giờ khác, giá sẽ tính theo giờ đó.',
  'STEP_4.HOW_TO_PAY': 'Cách thanh toán',
  PAYMENT_METHOD: 'Phương thức thanh toán',
  TAB_PROMOTION: 'Khuyến mãi',
  'STEP_4.REMOVE_PROMOTION': 'Bỏ mã khuyến mãi',
  'MOVING.UNDERSTAND_POLICY': 'Tôi đã đọc và đồng ý với {{t1}}.',
  TOTAL: 'Tổng cộng',
  BUTTON_BOOKING: 'Đặt',
  BOOK_TASK_AND_PAYMENT: 'Đặt và thanh toán',

  // Out of the bookings for the Lunar New Year
  TET_BOOKING_TO_NORMAL_TASK: 'Đặt lịch thường trước Tết',
  TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION: 'Với giá thường ngày và mọi cách thanh toán.',
  TET_BOOKING_TO_NOMAL_NOTE_TITLE: 'Chọn ngày sớm hơn',
  TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE: 'Bạn vẫn đặt được lịch thường trong vài ngày tới.',
  STEP_4_UPDATE_CALENDAR_TITLE: 'Ngày',
  STEP_4_UPDATE_TIME_TITLE: 'Bắt đầu',
  TET_BOOKING_TO_NOMAL_NOTE_DONE: 'Chọn ngày này',

  // Before the booking
  PAYMENT_NOTE_IN_THAI_LAND: 'Nếu hủy, bạn sẽ thấy phí trước và được hoàn phần còn lại.',
  PAYMENT_FROM_WALLET: 'Tiền được trừ từ {{t}} ngay khi bạn đặt.',
  PAYMENT_COMES_NEXT: 'Tiếp theo, bạn thanh toán bằng {{t}}.',
  AGREE_THAILAND: 'Đồng ý và đặt',
  'POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK': 'Đặt công việc này?',
  'POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK': 'Bạn xem lại địa chỉ, ngày và giờ một lần nữa nhé.',
  BOOK_NOW: 'Đặt ngay',

  // After it
  MODAL_POST_TASK_SUCCESS_TITLE: 'Đã đặt xong',
  MODAL_POST_TASK_SUCCESS_CONTENT: 'Vindaro đang tìm Tasker cho bạn và sẽ báo ngay khi có người nhận việc.',
  MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK: 'Xem công việc',
  MODAL_POST_TASK_SUCCESS_BTN_GO_HOME: 'Về trang chủ',
  TITLE_RELATED_SERVICES: 'Dịch vụ đi kèm',
  CONTEXT_RELATED_SERVICES: 'Thường được đặt tiếp trên',
  'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS': 'Vệ sinh luôn các thiết bị tại đây?',
  'MOVING.MORE_SERVICES_POST_TASKSUCCESS': 'Dọn dẹp luôn nhà cũ hoặc nhà mới?',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE': 'Nhà cũ',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO': 'Nhà mới',
  'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS': '{{t}} còn nhiều dịch vụ khác cho nhà bạn',
} satisfies Texts<typeof en>;
