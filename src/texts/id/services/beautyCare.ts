/*
 * Indonesian introduction to beauty care; the paired asterisks mark the emphasised words.
 */
import type en from '../../en/services/beautyCare';
import type { Texts } from '../../types';

export default {
  'BEAUTY_CARE.INTRODUCTION': 'Makeup, rambut, dan kuku **di rumahmu**. Pesan untuk sendiri atau berdua.',
} satisfies Texts<typeof en>;
