export default {
  CHOOSE_WASHING_MACHINE: 'Which machines need cleaning?',
  WEIGHT_OF_WASHING_TUB: 'How much does it hold?',
  'WASHING_MACHINE.ADD': 'Add this machine',
  'WASHING_MACHINE.NONE_YET': 'Add at least 1\u00a0machine.',
  LIST_WASHING_MACHINE: 'Your machines',
  MACHINE: 'Machine {{number}}',
  'WASHING_MACHINE.REMOVE': 'Remove machine {{number}}',
  WASHING_MACHINE_PROCESS: 'How a {{type}} machine is cleaned',
} as const;
