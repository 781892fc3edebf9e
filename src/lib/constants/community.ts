import { mirror } from './mirror.ts';

export const COMMUNITY_SORT_KEY = mirror('MOST_RECENT', 'MOST_RELEVANT', 'MOST_LIKED', 'MOST_SHARED');

/** Why a post or a person is reported; "OTHER" comes with words of one's own. */
export const REPORT_REASON = mirror(
  'INAPPROPRIATE_CONTENT',
  'HARASSMENT',
  'VIOLENCE',
  'SPAM',
  'WRONG_CONTENT',
  'COPYRIGHT_INFRINGEMENT',
  'OTHER',
);

/** Where hashtags are offered. */
export const TAG_POSITION = {
  INTRODUCTION: 'INTRODUCTION_PAGE',
  FILTER_MENU: 'FILTER_MENU_PAGE',
  CREATE_UPDATE_POST: 'CREATE_UPDATE_POST_PAGE',
} as const;
