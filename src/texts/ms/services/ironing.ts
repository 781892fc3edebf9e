/*
 * Malay texts for booking ironing by the amount of clothes.
 */
import type en from '../../en/services/ironing';
import type { Texts } from '../../types';

/**
 * The iron and board are the customer's to provide, so this notice must stay clear.
 */
export default {
  'IRONING_SERVICE.HOW_MUCH': 'Berapa banyak baju yang perlu digosok?',
  'IRONING_SERVICE.PREPARE_IRONING_TOOL': 'Sediakan seterika dan papan gosok. Petugas tidak membawanya.',
} satisfies Texts<typeof en>;
