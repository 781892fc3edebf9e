export default {
  'TET.AHEAD': 'Book ahead for Tet',
  'TET.INTRODUCTION': 'For the days around **Tet**, the Vietnamese New Year.',
  'TET.DAYS': '{{from}} to {{to}}',
} as const;
