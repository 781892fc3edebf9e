/*
 * Korean texts for booking a home-cooked meal: diners, dishes, taste, dessert and optional
 * shopping.
 */
import type en from '../../en/services/homeCooking';
import type { Texts } from '../../types';

/**
 * The shopping budget is a ceiling, while ingredients are repaid by the receipt: with a budget of
 * 300 and a receipt of 240, the customer pays the helper 240. The one and other forms match
 * because Korean counts without plural endings.
 */
export default {
  'HOME_COOKING.HOW_MANY_EAT': '몇 분이 드시나요?',
  'HOME_COOKING.HOW_MANY_DISHES': '요리는 몇 가지로 할까요?',
  'HOME_COOKING.NOT_FOR_SO_MANY': '아직 이 인원에 이만큼의 요리는 해 드리지 못해요. 인원이나 요리 수를 바꿔 주세요.',
  'HOME_COOKING.WHICH_TASTE': '어떤 맛으로 할까요?',
  'HOME_COOKING.WHEN': '언제 드실 예정인가요?',
  NUMBER_OF_PEOPLE_EATING: '식사 인원',
  NUMBER_OF_DISH: '요리 수',
  NUMBER_OF_DISH_2: { one: '요리 {{t}}가지', other: '요리 {{t}}가지' },
  DISH_NAME: '요리 {{t}}',
  DISH_LIST: '메뉴',
  TASTE: '맛',
  DESSERT: '후식',
  HAVE_FRUIT: '먹기 좋게 자른 과일',
  TASKER_GO_TO_MARKET: '요리 전에 장보기',
  'HOME_COOKING.ADDS': { one: '+ {{t}}시간', other: '+ {{t}}시간' },
  GO_MARKET_DETAIL: '장보기',
  MAX_FEE_FOR_MARKET: '최대 금액',
  DESCRIPTION_FOR_GO_TO_MARKET: '재료비는 영수증 금액대로 헬퍼에게 내 주세요.',
  COST_GO_MARKET: '장보기 예산',
  ERROR_MISS_COST_GO_MARKET: '헬퍼가 장 볼 때 쓸 수 있는 금액을 적어 주세요.',
  SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER: '싱겁게, 안 맵게, 아이용은 잘게…',
} satisfies Texts<typeof en>;
