/*
 * Korean texts for ironing. The customer has to supply iron and board, since helpers bring
 * neither.
 */
import type en from '../../en/services/ironing';
import type { Texts } from '../../types';

export default {
  'IRONING_SERVICE.HOW_MUCH': '다릴 옷이 얼마나 되나요?',
  'IRONING_SERVICE.PREPARE_IRONING_TOOL': '다리미와 다리미판을 준비해 주세요. 헬퍼는 가져오지 않아요.',
} satisfies Texts<typeof en>;
