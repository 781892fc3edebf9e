/**
 * Announces bookings around Tet; DAYS joins two dates into a range.
 */
export default {
  'TET.AHEAD': 'Book ahead for Tet',
  'TET.AHEAD_WHY': 'Vietnamese New Year: the best hours go first',
  'TET.INTRODUCTION': 'For the days around **Tet**, the Vietnamese New Year.',
  'TET.DAYS': '{{from}} to {{to}}',
} as const;
