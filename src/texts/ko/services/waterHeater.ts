/*
 * Korean texts for water heater cleaning, limited to household units. PRICE_OPTION is a price per
 * unit, not a total. The no-break space in QUANTITY_OPTION keeps the sign and the count together.
 */
import type en from '../../en/services/waterHeater';
import type { Texts } from '../../types';

export default {
  'WATER_HEATER.TITLE_CHOOSE_WATER_HEATER': '어떤 온수기를 청소할까요?',
  'WATER_HEATER.AMOUNT': '몇 대인가요?',
  'WATER_HEATER.QUANTITY_OPTION_DETAIL': '몇 대에 할까요?',
  'WATER_HEATER.PRICE_OPTION': '대당 {{price}}',
  'WATER_HEATER.PROCESS_CLEAN_WT': '온수기 청소 과정',
  'WATER_HEATER.WARNING_SUPPORT_CAPACITY': '가정용 온수기만 청소해요. 대형 보일러는 전문 업체가 필요해요.',
  'WATER_HEATER.NORMAL_POSITION': '청소만',
  'WATER_HEATER.QUANTITY_OPTION': '×\u00a0{{t}}',
  'WATER_HEATER.SERVICE_NAME': '온수기',
} satisfies Texts<typeof en>;
