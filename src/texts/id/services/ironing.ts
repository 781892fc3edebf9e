/*
 * Indonesian texts for ironing; the customer provides the iron and board.
 */
import type en from '../../en/services/ironing';
import type { Texts } from '../../types';

export default {
  'IRONING_SERVICE.HOW_MUCH': 'Seberapa banyak yang mau disetrika?',
  'IRONING_SERVICE.PREPARE_IRONING_TOOL': 'Siapkan setrika dan meja setrika, ya. Mitra tidak membawanya.',
} satisfies Texts<typeof en>;
