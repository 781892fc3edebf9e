import { mirror } from './mirror.ts';

export const IGameType = mirror('LUCKY_DRAW', 'PRESENT_UNBOXING', 'WATER_GUN', 'CHALLENGE_GAME', 'GAME_SUMMER');

/** How a challenge stands: what is neither locked nor completed can be played. */
export const QUIZ_STATUS = mirror('LOCKED', 'COMPLETED', 'FAILED', 'PASSED');

export const QUIZ_TYPE = mirror('QUIZ', 'SURVEY', 'COMMUNITY_POST');

export const QUIZ_ANSWER_TYPE = mirror('ONE_CHOICE', 'MULTIPLE_CHOICE');

export const SurveyQuestionType = mirror('SINGLE', 'MULTIPLE', 'RATING', 'INPUT');

/** Of a prize that is none. */
export const NO_PRIZE = 'Good luck';
