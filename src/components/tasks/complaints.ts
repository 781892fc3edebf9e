import type { ComplaintRow } from '@/state/booking/services';

// What most services have in common when something went wrong.

export const RUDENESS = [
  'COMPLAIN.ATTITUDE_1',
  'COMPLAIN.ATTITUDE_2',
  'COMPLAIN.ATTITUDE_3',
  'COMPLAIN.ATTITUDE_4',
] as const;

/** A tasker is with the household for hours. */
export const HOUSEHOLD_COMPLAINT: ComplaintRow = {
  kinds: ['Skill', 'Attitude', 'DamagedProperty', 'Theft'],
  skills: ['COMPLAIN.SKILL_1', 'COMPLAIN.SKILL_2', 'COMPLAIN.SKILL_3', 'COMPLAIN.SKILL_4'],
  attitudes: [...RUDENESS, 'COMPLAIN.ATTITUDE_5', 'COMPLAIN.ATTITUDE_6', 'COMPLAIN.ATTITUDE_7'],
};

export const MACHINE_ATTITUDES = [...RUDENESS, 'COMPLAIN.ATTITUDE_8', 'COMPLAIN.ATTITUDE_9'] as const;

/** Work on one thing, which comes with a warranty. */
export const MACHINE_COMPLAINT: ComplaintRow = {
  kinds: ['Skill', 'Attitude', 'DamagedProperty', 'Guaranteed'],
  skills: ['COMPLAIN.SKILL_5', 'COMPLAIN.SKILL_2', 'COMPLAIN.SKILL_4'],
  attitudes: MACHINE_ATTITUDES,
};

/** A team handles much at once, and what is missing shows late. */
export const HEAVY_COMPLAINT: ComplaintRow = {
  kinds: ['Skill', 'Attitude', 'Lost', 'DamagedProperty'],
  attitudes: [
    'COMPLAIN.ATTITUDE_1',
    'COMPLAIN.ATTITUDE_2',
    'COMPLAIN.ATTITUDE_4',
    'COMPLAIN.ATTITUDE_9',
    'COMPLAIN.ATTITUDE_7',
  ],
  within: { Lost: { days: 5 }, DamagedProperty: { days: 5 } },
};
