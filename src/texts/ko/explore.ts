/*
 * Supplies the Korean wording for browsing services, choosing favorites onto a shelf, a
 * three-picture introduction and questions about favorite helpers. The shelf texts take their
 * limits through placeholders, so those numbers come from the caller. The English table is
 * imported only as a type and is gone at run time; it serves the satisfies check at the end.
 */
import type en from '../en/explore';
import type { Texts } from '../types';

/**
 * {{max}} is the shelf's capacity and {{shown}} the leading part that appears on the home page: 8
 * and 4 announce up to 8 favorites with the first 4 on home. INTRO_EXPLORE_VINDARO.SUB_TITLE_2 has
 * its 8 written into the text, so a new limit has to be entered there by hand.
 */
export default {
  'EXPLORE.QUESTION': '무엇이 필요하세요?',
  'EXPLORE.FAVORITES_HINT': '자주 예약하는 서비스를 {{max}}개까지 담으세요. 앞의 {{shown}}개가 홈에 나와요.',
  // Choosing the favorites
  'EXPLORE.PICK': '{{max}}개까지 고르세요',
  'EXPLORE.CHOSEN': '{{chosen}}/{{max}}',
  'EXPLORE.HOW_TO': '아래에서 +를 누르면 이 선반에 놓여요. 앞의 {{shown}}개가 홈에 나와요.',
  'EXPLORE.SAVE_FAVORITES': '즐겨찾는 서비스를 저장할까요?',
  'EXPLORE.NOT_SAVE': '저장 안 함',
  'EXPLORE.MAX_FAVORITE_MESSAGE': '선반에는 {{max}}개까지 놓여요. 먼저 하나를 빼 주세요.',
  'EXPLORE.ADD': '{{service}} 추가',
  'EXPLORE.TAKE_AWAY': '{{service}} 빼기',
  // Kinds of services
  'EXPLORE.CLEAN_HOME': '깨끗한 집',
  'EXPLORE.EVERY_DAY': '매일의 집안일',
  'EXPLORE.CARE': '케어',
  'EXPLORE.MORE': '사무실과 그 밖의 서비스',
  // The page in three pictures
  'INTRO_EXPLORE_VINDARO.TITLE_1': '모든 서비스를 한눈에',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_1': '청소, 집안일, 돌봄으로 나눠 두었어요.',
  'INTRO_EXPLORE_VINDARO.TITLE_2': '즐겨찾기',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_2': '나만의 선반에 서비스를 **8개**까지 놓으세요.',
  'INTRO_EXPLORE_VINDARO.TITLE_3': '홈에 가장 먼저',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_3': '자주 예약하는 서비스를 한 번에 여세요.',
  // Favorite taskers
  WHAT_IS_FAV_TASKERS: '단골 헬퍼란?',
  WHAT_IS_FAV_TASKERS_ANSWER: '전에 일해 준 분 중에 다시 만나고 싶은 헬퍼예요.',
  WHY_DO_NEED_FAV_TASKERS: '왜 있으면 좋을까요?',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_1: '이미 고객님의 집을 알고 있어요.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_2: '예약할 때 먼저 요청할 수 있어요.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_3: '여러 시간을 제안하면 헬퍼가 맞는 시간을 골라요.',
  HOW_TO_HAVE_FAV_TASKER: '어떻게 추가하나요?',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_1: '서비스를 예약하고 헬퍼를 만나 보세요.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_2: '일이 끝나면 평가해 주세요.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_3: '별 5개를 주면 단골로 남길 수 있어요.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_4: '나중에 단골 목록에서 추가해도 돼요.',
  HOW_TO_REMOVE_FAV_TASKER: '어떻게 빼나요?',
  HOW_TO_REMOVE_FAV_TASKER_ANSWER: '단골 목록의 카드에서 빼기를 누르세요.',
} satisfies Texts<typeof en>;
