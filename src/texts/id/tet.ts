/*
 * Indonesian texts for booking around Tet, which they explain as the Vietnamese new year.
 */
import type en from '../en/tet';
import type { Texts } from '../types';

export default {
  'TET.AHEAD': 'Pesan lebih awal untuk Tet',
  'TET.AHEAD_WHY': 'Tahun baru Vietnam: jam favorit cepat penuh',
  'TET.INTRODUCTION': 'Untuk tanggal di sekitar **Tet**, tahun baru Vietnam.',
  'TET.DAYS': '{{from}} sampai {{to}}',
} satisfies Texts<typeof en>;
