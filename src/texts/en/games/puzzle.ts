/**
 * Words a puzzle whose pieces are locked, open or solved, by way of a question or a community
 * post. A wrong answer means the next try costs another turn. NOT_POSTED means the post itself
 * failed, while NOT_COUNTED means only the solving did.
 */
export default {
  'PUZZLE_GAME.NUMBER_OF_PLAY': 'Turns left: {{t}}',
  'PUZZLE_GAME.PIECE': 'Piece {{t}}',
  'PUZZLE_GAME.PIECE_OPEN': 'Piece {{t}}, ready to play',
  'PUZZLE_GAME.PIECE_LOCKED': 'Piece {{t}}, locked',
  'PUZZLE_GAME.PIECE_SOLVED': 'Piece {{t}}, solved',
  // A question
  'PUZZLE_GAME.CHECK_ANSWER': 'Check my answer',
  'PUZZLE_GAME.SEND_ANSWER': 'Send my answer',
  'PUZZLE_GAME.WRONG': 'Not quite',
  'PUZZLE_GAME.WRONG_HINT': 'Think again. The next try takes another turn.',
  // The post that begins the game
  'PUZZLE_GAME.POST_TITLE': 'A post for this piece',
  'PUZZLE_GAME.NOT_POSTED': 'Your post couldn’t be sent. Try again.',
  'PUZZLE_GAME.NOT_COUNTED': 'The piece isn’t solved yet. Try again.',
  'PUZZLE_GAME.POSTED': 'Your post is in the community. One more step solves the piece.',
  'PUZZLE_GAME.SOLVE': 'Solve the piece',
};
