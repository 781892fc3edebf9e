/*
 * Presents booking ahead for Tet in Thai and explains it as the Vietnamese New Year.
 */
import type en from '../en/tet';
import type { Texts } from '../types';

export default {
  'TET.AHEAD': 'จองล่วงหน้าช่วงเทศกาลเต๊ต',
  'TET.AHEAD_WHY': 'ปีใหม่เวียดนาม เวลาดีๆ มักเต็มก่อน',
  'TET.INTRODUCTION': 'สำหรับวันช่วง**เทศกาลเต๊ต** ปีใหม่เวียดนาม',
  'TET.DAYS': '{{from}} ถึง {{to}}',
} satisfies Texts<typeof en>;
