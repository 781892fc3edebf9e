/*
 * Malay wording for booking early around Tet, which is explained as the Vietnamese new year, with
 * a range of dates.
 */
import type en from '../en/tet';
import type { Texts } from '../types';

export default {
  'TET.AHEAD': 'Tempah awal untuk Tet',
  'TET.AHEAD_WHY': 'Tahun baharu Vietnam: masa terbaik cepat penuh',
  'TET.INTRODUCTION': 'Untuk tarikh sekitar **Tet**, tahun baharu Vietnam.',
  'TET.DAYS': '{{from}} hingga {{to}}',
} satisfies Texts<typeof en>;
