/**
 * Words the bedtime stories, which can be started, paused and taken up again.
 */
export default {
  'TELLING_STORY.TITLE': 'Stories for bedtime',
  'TELLING_STORY.READING_STORY': 'Where you left off',
  'TELLING_STORY.WATCHING': 'Keep listening',
  'TELLING_STORY.READ_MODE': 'One more story',
  'TELLING_STORY.PLAY': 'Listen',
  'TELLING_STORY.PAUSE': 'Pause',
} as const;
