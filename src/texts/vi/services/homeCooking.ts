/*
 * Vietnamese texts for booking a home-cooked meal: the number of eaters and dishes, the taste, the
 * mealtime and shopping for ingredients.
 */
import type en from '../../en/services/homeCooking';
import type { Texts } from '../../types';

/**
 * MAX_FEE_FOR_MARKET is a ceiling, not a price, since the customer repays the tasker by the
 * receipt. ERROR_MISS_COST_GO_MARKET asks for that amount when it is missing. HOME_COOKING.ADDS
 * shows added time, so 1 gives "+ 1 giờ".
 */
export default {
  'HOME_COOKING.HOW_MANY_EAT': 'Bao nhiêu người ăn?',
  'HOME_COOKING.HOW_MANY_DISHES': 'Nấu mấy món?',
  'HOME_COOKING.NOT_FOR_SO_MANY':
    'Vindaro chưa nhận nấu ngần này món cho từng ấy người. Bạn đổi số món hoặc số người nhé.',
  'HOME_COOKING.WHICH_TASTE': 'Nấu theo khẩu vị nào?',
  'HOME_COOKING.WHEN': 'Khi nào bạn dùng bữa?',
  NUMBER_OF_PEOPLE_EATING: 'Số người ăn',
  NUMBER_OF_DISH: 'Số món',
  NUMBER_OF_DISH_2: { one: '{{t}} món', other: '{{t}} món' },
  DISH_NAME: 'Món {{t}}',
  DISH_LIST: 'Thực đơn',
  TASTE: 'Khẩu vị',
  DESSERT: 'Tráng miệng',
  HAVE_FRUIT: 'Trái cây gọt sẵn',
  TASKER_GO_TO_MARKET: 'Đi chợ trước khi nấu',
  'HOME_COOKING.ADDS': { one: '+ {{t}} giờ', other: '+ {{t}} giờ' },
  GO_MARKET_DETAIL: 'Đi chợ mua đồ nấu',
  MAX_FEE_FOR_MARKET: 'Chi tối đa',
  DESCRIPTION_FOR_GO_TO_MARKET: 'Bạn thanh toán tiền chợ cho Tasker theo hóa đơn.',
  COST_GO_MARKET: 'Tiền đi chợ',
  ERROR_MISS_COST_GO_MARKET: 'Bạn cho biết Tasker được chi bao nhiêu khi đi chợ nhé.',
  SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER: 'Ăn nhạt, không cay, cắt nhỏ cho bé…',
} satisfies Texts<typeof en>;
