/*
 * Malay introduction to beauty care at home.
 */
import type en from '../../en/services/beautyCare';
import type { Texts } from '../../types';

/**
 * It names one or two people, so a new limit changes this sentence.
 */
export default {
  'BEAUTY_CARE.INTRODUCTION': 'Solekan, rambut dan kuku **di rumah anda**. Tempah untuk seorang atau dua orang.',
} satisfies Texts<typeof en>;
