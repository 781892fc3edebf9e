/*
 * Korean texts for booking air conditioner cleaning: type, capacity, number of units, gas refill
 * and the cleaning steps in working order.
 */
import type en from '../../en/services/airConditioner';
import type { Texts } from '../../types';

/**
 * The no-break space keeps a number and its unit on one line. In the capacity texts t1 is the
 * number and t2 the unit: 2 and HP give "2 HP 미만", below 2 HP. 미만 leaves the bound out while 이상
 * includes it, so exactly 2 HP belongs to the upper text.
 */
export default {
  POST_TASK_AC_CHOOSE_TYPE: '어떤 에어컨을 청소할까요?',
  CAPACITY_LESS_THAN: '{{t1}}\u00a0{{t2}} 미만',
  CAPACITY_GREATER_THAN: '{{t1}}\u00a0{{t2}} 이상',
  'POST_TASK_STEP_2.AIR_CONDITION_TITLE': '{{from}} – {{to}}\u00a0{{unit}}',
  SV_AC_SCR1_DETAIL_ITEM_AMOUNT: '몇 대인가요?',
  'AIR_CONDITIONER.GAS_REFILL': '가스 충전',
  AIR_CONDITIONER_NOTE_GAS_REFILL: '기사가 가스를 측정하고 모자란 만큼 채워요.',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_1: '가스가 모자라면 시원하지 않아요. 기사가 채워 드려요.',
  'AIR_CONDITIONER.QUANTITY_GAS_REFILL': '충전할 대수',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_2: '충전할 대수',
  'AIR_CONDITIONER.PRICE_REFILL': '대당 {{cost}}\u00a0{{currency}}',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE: '충전하는 가스 양',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL: '이 요금으로 {{maxPSI}} PSI까지 충전해요.',
  AC_NOTE_BUILD_IN: '에어컨 아래 패널이 열리는지 확인해 주세요.',
  AC_PROCESS_ITEM: '에어컨 청소 과정',
  AC_PROCESS_TITLE: '기사가 하는 일',
  AC_PROCESS_CONTENT: '한 대에 45분쯤 걸려요.',
  AC_PROCESS_STEP_1: '에어컨을 켜 이상이 있는지 확인',
  AC_PROCESS_STEP_2: '전원을 끄고 아래 물건 덮기',
  AC_PROCESS_STEP_3: '필터를 꺼내 씻기',
  AC_PROCESS_STEP_4: '팬과 냉각핀 청소',
  AC_PROCESS_STEP_5: '실외기와 배수관 헹구기',
  AC_PROCESS_STEP_6: '다시 조립하고 고객님과 함께 확인',
  SELECTED_DEVICE: '선택한 에어컨',
} satisfies Texts<typeof en>;
