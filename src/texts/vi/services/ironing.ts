/*
 * Vietnamese texts asking how much needs ironing and telling customers to provide the iron and
 * board.
 */
import type en from '../../en/services/ironing';
import type { Texts } from '../../types';

export default {
  'IRONING_SERVICE.HOW_MUCH': 'Bạn có bao nhiêu đồ cần ủi?',
  'IRONING_SERVICE.PREPARE_IRONING_TOOL': 'Bạn chuẩn bị sẵn bàn ủi và cầu ủi nhé. Tasker không mang theo.',
} satisfies Texts<typeof en>;
