/*
 * Asks in Thai how much there is to iron; the customer provides iron and board.
 */
import type en from '../../en/services/ironing';
import type { Texts } from '../../types';

export default {
  'IRONING_SERVICE.HOW_MUCH': 'มีผ้าต้องรีดเยอะแค่ไหน',
  'IRONING_SERVICE.PREPARE_IRONING_TOOL': 'เตรียมเตารีดและโต๊ะรีดผ้าไว้ให้พร้อม ผู้ให้บริการไม่ได้นำมาเอง',
} satisfies Texts<typeof en>;
