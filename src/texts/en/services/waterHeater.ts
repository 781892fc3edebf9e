/**
 * Words the choice of water heaters, their number and the price of each. NORMAL_POSITION reads
 * 'Cleaning only', so go by the text, not the key. With t = 2, QUANTITY_OPTION gives '× 2', which
 * can't break across lines.
 */
export default {
  'WATER_HEATER.TITLE_CHOOSE_WATER_HEATER': 'Which heaters need cleaning?',
  'WATER_HEATER.AMOUNT': 'How many?',
  'WATER_HEATER.QUANTITY_OPTION_DETAIL': 'For how many?',
  'WATER_HEATER.PRICE_OPTION': '{{price}} each',
  'WATER_HEATER.PROCESS_CLEAN_WT': 'How your heater is cleaned',
  'WATER_HEATER.WARNING_SUPPORT_CAPACITY': 'We clean heaters for homes. Large boilers need a specialist.',
  'WATER_HEATER.NORMAL_POSITION': 'Cleaning only',
  'WATER_HEATER.QUANTITY_OPTION': '×\u00a0{{t}}',
  'WATER_HEATER.SERVICE_NAME': 'Water heaters',
} as const;
