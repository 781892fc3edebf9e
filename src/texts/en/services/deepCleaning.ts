/**
 * Helps to choose a home size, which sets both the number of taskers and the hours. Between two
 * sizes the larger one is advised. The _ID warning adds that finding the team can take longer.
 */
export default {
  'DEEP_CLEANING.HOW_LARGE': 'How large is your home?',
  'DEEP_CLEANING.OTHER_HOMES': 'We don’t clean this kind of home yet. Choose another address.',
  DURATION_DESCRIPTION:
    'The size decides how many taskers come, and for how long. Between two sizes, take the larger one.',
  TIP_DEEP_CLEANING: 'Put small and valuable things away first, so that the team can reach every corner.',
  WARNING_DEEP_CLEANING: 'On busy days it can cost a little more.',
  WARNING_DEEP_CLEANING_ID: 'On busy days it can cost a little more, and finding the whole team can take longer.',
} as const;
