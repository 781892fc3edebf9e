/*
 * Malay wording for booking a water heater service: which heater, how many units, the price for
 * one and how the work is done.
 */
import type en from '../../en/services/waterHeater';
import type { Texts } from '../../types';

export default {
  'WATER_HEATER.TITLE_CHOOSE_WATER_HEATER': 'Pemanas air mana yang perlu diservis?',
  'WATER_HEATER.AMOUNT': 'Berapa unit?',
  'WATER_HEATER.QUANTITY_OPTION_DETAIL': 'Untuk berapa unit?',
  'WATER_HEATER.PRICE_OPTION': '{{price}} seunit',
  'WATER_HEATER.PROCESS_CLEAN_WT': 'Cara pemanas air diservis',
  'WATER_HEATER.WARNING_SUPPORT_CAPACITY': 'Untuk pemanas air rumah sahaja. Dandang besar memerlukan pakar.',
  'WATER_HEATER.NORMAL_POSITION': 'Servis sahaja',
  'WATER_HEATER.QUANTITY_OPTION': '×\u00a0{{t}}',
  'WATER_HEATER.SERVICE_NAME': 'Pemanas air',
} satisfies Texts<typeof en>;
