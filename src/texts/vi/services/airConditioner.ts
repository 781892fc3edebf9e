/*
 * Vietnamese texts for booking air conditioner cleaning: the type, capacity and number of units,
 * gas refills and the six steps of the work.
 */
import type en from '../../en/services/airConditioner';
import type { Texts } from '../../types';

export default {
  POST_TASK_AC_CHOOSE_TYPE: 'Bạn cần vệ sinh máy nào?',
  CAPACITY_LESS_THAN: 'Dưới {{t1}}\u00a0{{t2}}',
  CAPACITY_GREATER_THAN: 'Từ {{t1}}\u00a0{{t2}}',
  'POST_TASK_STEP_2.AIR_CONDITION_TITLE': '{{from}} – {{to}}\u00a0{{unit}}',
  SV_AC_SCR1_DETAIL_ITEM_AMOUNT: 'Có mấy máy?',
  'AIR_CONDITIONER.GAS_REFILL': 'Bơm gas',
  AIR_CONDITIONER_NOTE_GAS_REFILL: 'Thợ đo gas rồi bơm thêm phần còn thiếu.',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_1: 'Máy thiếu gas sẽ kém lạnh. Thợ bơm thêm cho đủ.',
  'AIR_CONDITIONER.QUANTITY_GAS_REFILL': 'Số máy cần bơm',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_2: 'Bơm cho',
  'AIR_CONDITIONER.PRICE_REFILL': '{{cost}}\u00a0{{currency}} mỗi máy',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE: 'Lượng gas bơm thêm',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL: 'Giá này gồm bơm gas đến {{maxPSI}} PSI.',
  AC_NOTE_BUILD_IN: 'Bạn kiểm tra xem nắp trần dưới máy có mở được không nhé.',
  AC_PROCESS_ITEM: 'Máy được vệ sinh thế nào',
  AC_PROCESS_TITLE: 'Thợ làm những gì',
  AC_PROCESS_CONTENT: 'Mỗi máy mất khoảng 45 phút.',
  AC_PROCESS_STEP_1: 'Chạy thử và nghe tiếng lạ',
  AC_PROCESS_STEP_2: 'Ngắt điện và che đồ đạc bên dưới',
  AC_PROCESS_STEP_3: 'Tháo và rửa lưới lọc',
  AC_PROCESS_STEP_4: 'Vệ sinh quạt và dàn lạnh',
  AC_PROCESS_STEP_5: 'Rửa dàn nóng và ống thoát nước',
  AC_PROCESS_STEP_6: 'Lắp lại và chạy thử cùng bạn',
  SELECTED_DEVICE: 'Máy đã chọn',
} satisfies Texts<typeof en>;
