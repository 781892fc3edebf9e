/**
 * Covers a game's loading state and its failure, whose way out leads back.
 */
export default {
  'GAME_WEB_VIEW.LOADING': 'The game is loading',
  'GAME_WEB_VIEW.ERROR_TITLE': 'The game isn’t opening',
  'GAME_WEB_VIEW.ERROR_SUB_TITLE': 'Check your connection and open it again from the home tab.',
  'GAME_WEB_VIEW.ERROR_BUTTON_TITLE': 'Back',
};
