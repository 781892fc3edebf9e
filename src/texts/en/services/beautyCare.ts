/**
 * Introduces beauty care at home, with ** around the stressed words.
 */
export default {
  'BEAUTY_CARE.INTRODUCTION': 'Makeup, hair and nails **at your home**. Book for yourself or for two.',
} as const;
