/*
 * Indonesian texts for listing washing machines to be cleaned.
 */
import type en from '../../en/services/washingMachine';
import type { Texts } from '../../types';

/**
 * MACHINE and WASHING_MACHINE.REMOVE need the same {{number}} for one machine, or the remove label
 * points to another one.
 */
export default {
  CHOOSE_WASHING_MACHINE: 'Mesin cuci mana yang mau dicuci?',
  WEIGHT_OF_WASHING_TUB: 'Muat berapa kilo?',
  'WASHING_MACHINE.ADD': 'Tambah mesin ini',
  'WASHING_MACHINE.NONE_YET': 'Tambah minimal 1\u00a0mesin, ya.',
  LIST_WASHING_MACHINE: 'Mesin yang dipilih',
  MACHINE: 'Mesin {{number}}',
  'WASHING_MACHINE.REMOVE': 'Hapus mesin {{number}}',
  WASHING_MACHINE_PROCESS: 'Cara mesin {{type}} dicuci',
} satisfies Texts<typeof en>;
