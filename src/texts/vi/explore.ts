/*
 * Supplies the Vietnamese wording for choosing favorite services, for the headings services are
 * grouped under, for a three-picture introduction and for questions and answers about favorite
 * taskers. It is plain data with no logic. The English module is imported for its type alone, so
 * this import loads no English text at run time. The satisfies clause at the end checks the object
 * against a type built from the English one while compiling.
 */
import type en from '../en/explore';
import type { Texts } from '../types';

/**
 * Placeholders are told apart by name, so a translation may move them but has to keep their
 * spelling: {{max}} is the limit on favorites and {{shown}} is how many of the first ones appear
 * on the home page. With 3 chosen and a limit of 8, EXPLORE.CHOSEN reads 3/8. The 8 in the second
 * introduction text is written out and does not come from {{max}}.
 */
export default {
  'EXPLORE.QUESTION': 'Bạn cần gì?',
  'EXPLORE.FAVORITES_HINT': 'Tối đa {{max}} dịch vụ bạn hay đặt. Trang chủ hiện {{shown}} dịch vụ đầu tiên.',
  // Choosing the favorites
  'EXPLORE.PICK': 'Chọn tối đa {{max}}',
  'EXPLORE.CHOSEN': '{{chosen}}/{{max}}',
  'EXPLORE.HOW_TO': 'Chạm + bên dưới để thêm dịch vụ vào kệ này. {{shown}} dịch vụ đầu tiên hiện ở trang chủ.',
  'EXPLORE.SAVE_FAVORITES': 'Lưu dịch vụ yêu thích?',
  'EXPLORE.NOT_SAVE': 'Không lưu',
  'EXPLORE.MAX_FAVORITE_MESSAGE': 'Kệ chỉ chứa {{max}} dịch vụ. Bạn bỏ bớt một dịch vụ nhé.',
  'EXPLORE.ADD': 'Thêm {{service}}',
  'EXPLORE.TAKE_AWAY': 'Bỏ {{service}}',
  // Kinds of services
  'EXPLORE.CLEAN_HOME': 'Nhà cửa sạch sẽ',
  'EXPLORE.EVERY_DAY': 'Việc hằng ngày',
  'EXPLORE.CARE': 'Chăm sóc',
  'EXPLORE.MORE': 'Văn phòng và dịch vụ khác',
  // The page in three pictures
  'INTRO_EXPLORE_VINDARO.TITLE_1': 'Mọi dịch vụ trên một trang',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_1': 'Xếp theo việc bạn cần: dọn nhà, việc hằng ngày, chăm sóc.',
  'INTRO_EXPLORE_VINDARO.TITLE_2': 'Dịch vụ yêu thích',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_2': 'Thêm tối đa **8 dịch vụ** vào kệ của riêng bạn.',
  'INTRO_EXPLORE_VINDARO.TITLE_3': 'Hiện đầu tiên ở trang chủ',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_3': 'Dịch vụ bạn hay đặt chỉ cách một lần chạm.',
  // Favorite taskers
  WHAT_IS_FAV_TASKERS: 'Tasker yêu thích là gì?',
  WHAT_IS_FAV_TASKERS_ANSWER: 'Người từng làm cho bạn và bạn muốn gặp lại.',
  WHY_DO_NEED_FAV_TASKERS: 'Vì sao nên có?',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_1: 'Họ đã quen nhà bạn.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_2: 'Khi đặt, bạn có thể mời họ trước.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_3: 'Bạn gợi ý vài khung giờ, họ chọn giờ phù hợp.',
  HOW_TO_HAVE_FAV_TASKER: 'Thêm bằng cách nào?',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_1: 'Đặt dịch vụ để Tasker đến nhà bạn.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_2: 'Khi xong việc, bạn đánh giá.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_3: 'Với 5 sao, bạn có thể lưu Tasker vào mục yêu thích.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_4: 'Hoặc thêm sau, trong danh sách yêu thích.',
  HOW_TO_REMOVE_FAV_TASKER: 'Bỏ bằng cách nào?',
  HOW_TO_REMOVE_FAV_TASKER_ANSWER: 'Trong danh sách yêu thích, chạm Bỏ trên thẻ của Tasker.',
} satisfies Texts<typeof en>;
