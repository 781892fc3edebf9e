/*
 * Vietnamese texts for listing washing machines to be cleaned, by type and tub capacity.
 */
import type en from '../../en/services/washingMachine';
import type { Texts } from '../../types';

/**
 * {{number}} tells the machines apart, and the label for removing one uses it too.
 */
export default {
  CHOOSE_WASHING_MACHINE: 'Bạn cần vệ sinh máy giặt nào?',
  WEIGHT_OF_WASHING_TUB: 'Máy giặt được bao nhiêu kg?',
  'WASHING_MACHINE.ADD': 'Thêm máy này',
  'WASHING_MACHINE.NONE_YET': 'Bạn thêm ít nhất 1\u00a0máy nhé.',
  LIST_WASHING_MACHINE: 'Máy đã chọn',
  MACHINE: 'Máy {{number}}',
  'WASHING_MACHINE.REMOVE': 'Bỏ máy {{number}}',
  WASHING_MACHINE_PROCESS: 'Cách vệ sinh máy {{type}}',
} satisfies Texts<typeof en>;
