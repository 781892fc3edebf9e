/*
 * Offers the game campaigns: the running game, the daily check-in, boxes, spins, challenges and
 * sharing a result. Two families share the work, api-asker for the state of a game and event for
 * most of the moves in it. The handlers pass the campaign id to the play functions, which keep the
 * progress of the customer. Sharing alone reaches further, since it writes a post into the
 * community.
 */
import { z } from 'zod';
import { shareToCommunityRequestSchema, submitChallengeRequestSchema } from '../../src/lib/records/games.ts';
import { takePen } from '../community/entry.ts';
import { createPost } from '../community/writing.ts';
import { checkIn, openBox, playing, runningGame, spin, submitChallenge, weekOf } from '../games/play.ts';
import { quizOf } from '../games/puzzle.ts';
import { family, operation } from '../operations.ts';

const only = ['VN', 'TH', 'ID'] as const;
const ofGame = z.object({ gameCampaignId: z.string() });

export const games = family('api-asker', {
  /** None is null, not an empty record. */
  'get-running-game-campaign': operation({
    guest: true,
    // Guests may ask as well, so customer can be undefined here and is passed on as such.
    answer: ({ world, country, customer }) => runningGame(world, country, customer),
  }),
  'daily-roll-call': operation({
    only,
    body: ofGame,
    answer: ({ world, country, customer, body }) => checkIn(world, country, customer, body.gameCampaignId),
  }),
  'get-weekly-roll-call': operation({
    only,
    answer: ({ world, country, customer }) => weekOf(world, country, customer),
  }),
  'get-history-receive-reward': operation({
    only,
    body: ofGame,
    // Rewards and spins are two lists on the same progress record, so this operation and the next
    // differ only in the field they read.
    answer: ({ world, country, customer, body }) => playing(world, country, customer, body.gameCampaignId).rewards,
  }),
  'get-history-receive-spin': operation({
    only,
    body: ofGame,
    answer: ({ world, country, customer, body }) => playing(world, country, customer, body.gameCampaignId).spins,
  }),
});

export const gameEvents = family('event', {
  'use-present-unboxing': operation({
    only,
    body: ofGame,
    answer: ({ world, country, customer, body }) => openBox(world, country, customer, body.gameCampaignId),
  }),
  'use-lucky-draw-v2': operation({
    path: { VN: '/v5/event/use-lucky-draw-v2' },
    body: ofGame,
    answer: ({ world, country, customer, body }) => spin(world, country, customer, body.gameCampaignId),
  }),
  'get-challenge-quiz': operation({
    only,
    body: z.object({ challengeId: z.string() }),
    // The quiz follows from the challenge id alone; neither the customer nor the country plays a
    // part.
    answer: ({ body }) => quizOf(body.challengeId),
  }),
  'submit-challenge-quiz': operation({
    only,
    body: submitChallengeRequestSchema,
    answer: ({ world, country, customer, body }) => submitChallenge(world, country, customer, body),
  }),
  'share-to-community': operation({
    body: shareToCommunityRequestSchema,
    // A share becomes an ordinary community post with one image, tagged with the tag of the
    // campaign. Where there is no community or no tag, the request succeeds and posts nothing.
    answer({ world, country, customer, body: { gameCampaignId, content, image, thumbnail } }) {
      // The result is dropped: the call stands first so that a failure in it ends the request
      // before a post is made.
      playing(world, country, customer, gameCampaignId);
      // The customer is left out because only the general configuration is read here, not
      // anybody's progress.
      const tag = runningGame(world, country)?.config.general.sharePostTag;
      // Malaysia has the games, but no community.
      if (country === 'MY' || !tag) return undefined;
      const images = [{ imageUrl: image, thumbnailUrl: thumbnail }];
      // takePen is reached only after the country check.
      return createPost(takePen({ world, country, customer }), { content, images, tagIds: [tag._id] });
    },
  }),
});
