/*
 * Indonesian texts for booking water heater service, for home units only.
 */
import type en from '../../en/services/waterHeater';
import type { Texts } from '../../types';

/**
 * {{price}} must arrive with its currency, as the text adds none. The quantity puts a no-break
 * space after the sign, so 2 reads "× 2" and never splits across lines.
 */
export default {
  'WATER_HEATER.TITLE_CHOOSE_WATER_HEATER': 'Water heater mana yang mau diservis?',
  'WATER_HEATER.AMOUNT': 'Berapa unit?',
  'WATER_HEATER.QUANTITY_OPTION_DETAIL': 'Untuk berapa unit?',
  'WATER_HEATER.PRICE_OPTION': '{{price}} per unit',
  'WATER_HEATER.PROCESS_CLEAN_WT': 'Cara water heater diservis',
  'WATER_HEATER.WARNING_SUPPORT_CAPACITY': 'Khusus water heater rumah. Boiler besar perlu ahli tersendiri.',
  'WATER_HEATER.NORMAL_POSITION': 'Servis saja',
  'WATER_HEATER.QUANTITY_OPTION': '×\u00a0{{t}}',
  'WATER_HEATER.SERVICE_NAME': 'Water heater',
} satisfies Texts<typeof en>;
