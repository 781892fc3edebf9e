/*
 * Indonesian texts for booking an office cleaning, for a single day or every month, with helpers
 * and hours following the office's area.
 */
import type en from '../../en/services/officeCleaning';
import type { Texts } from '../../types';

/**
 * MONEY_PER_TASKER is the amount for one helper, not for the team. Glass is cleaned inside and
 * out, but only as far as can be reached from the floor.
 */
export default {
  'OFFICE_CLEANING.AREA': 'Luas kantor',
  CHOOSE_DURATION_TITLE: 'Seberapa luas kantormu?',
  SV_HC_SCR2_DETAIL_DURATION_TITLE_NOTE: 'Jumlah mitra dan jamnya mengikuti luas kantor.',
  DURATION_PER_TASKER: '{{t}} jam',
  MONEY_PER_TASKER: '{{t}} per mitra',
  DESCRIPTION_CLEANING_GLASS_1: 'Jendela, pintu kaca, dan dinding kaca, bagian dalam dan luar.',
  DESCRIPTION_CLEANING_GLASS_2: 'Hanya yang terjangkau dari lantai, tanpa tangga.',
  TITLE_SERVICE_TASK_DAY: 'Satu hari',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1: 'Tim datang di hari pilihanmu.',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2: 'Pas untuk acara atau kalau mau coba dulu.',
  TITLE_SERVICE_SUBSCRIPTION: 'Tiap bulan',
  CONTENT_CHOOSE_SUBSCRIPTION1: 'Hari yang sama tiap minggu, cukup sekali pesan.',
  CONTENT_CHOOSE_SUBSCRIPTION2: 'Lebih murah daripada pesan satu per satu.',
} satisfies Texts<typeof en>;
