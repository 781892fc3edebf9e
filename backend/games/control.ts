/*
 * Puts the games under the hand of whoever steers the backend: which game runs in a country, how
 * many turns a customer has, which special campaign is on, and a fresh survey invitation. Every
 * command pairs a strict schema with a handler that writes straight into the shared world. A game
 * has to run in the customer's country before turns can be set there, because the player record
 * belongs to the running game.
 */
import { z } from 'zod';
import { IGameType } from '../../src/lib/constants/games.ts';
import { MESSAGES } from '../../src/lib/constants/messages.ts';
import { isoCodeSchema } from '../../src/lib/records/common.ts';
import type { Control } from '../control.ts';
import { findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { notify, pushText } from '../messages.ts';
import type { World } from '../model.ts';
import { t } from '../world/texts.ts';
import { isOffered, playerOf, runningGame } from './play.ts';
import { SPECIAL, SURVEY_ID, specialCampaign, surveyNews } from './special.ts';

const gameSchema = z.strictObject({
  isoCode: isoCodeSchema,
  /** None ends the running one. */
  type: z.enum(IGameType).nullable(),
  /** Another page than the backend's own, for the game that lives on a page. */
  link: z.string().optional(),
  isTooNew: z.boolean().optional(),
});

/**
 * The turns replace the old number, they aren't added to it. Draws are used up from the front, so
 * [2, 0] brings place 2 first and then place 0; leaving them out empties the queue.
 */
const turnsSchema = z.strictObject({
  customerId: z.string(),
  turns: z.int().min(0),
  /** What the next draws bring: segments of the wheel, or places in the list of prizes. */
  draws: z.array(z.int().min(0)).default([]),
});

const campaignSchema = z.strictObject({ isoCode: isoCodeSchema, kind: z.enum(SPECIAL).nullable() });

const invitation = {
  title: t(
    'A few questions, and a voucher',
    'Vài câu hỏi, một voucher',
    'คำถามสั้นๆ แลกคูปอง',
    'Beberapa pertanyaan, satu voucher',
    'Beberapa soalan, satu baucar',
    '몇 가지 질문과 쿠폰',
  ),
  body: t(
    'It takes a minute.',
    'Chỉ mất một phút.',
    'ใช้เวลาแค่นาทีเดียว',
    'Cuma semenit.',
    'Hanya seminit.',
    '1분이면 돼요.',
  ),
};

export function controlGames(control: Control, world: World) {
  control('game', gameSchema, ({ isoCode, type, ...more }) => {
    if (type && !isOffered(isoCode, type)) refuse('NOT_OFFERED');
    // The whole entry is replaced, so a link or isTooNew of the game before doesn't carry over.
    world.games[isoCode] = type ? { type, ...more } : undefined;
    return runningGame(world, isoCode);
  });
  control('turns', turnsSchema, ({ customerId, turns, draws }) => {
    const customer = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
    Object.assign(playerOf(world, customer.user.isoCode, customer), { turns, fixed: draws });
  });
  control('campaign', campaignSchema, ({ isoCode, kind }) => {
    world.specialCampaigns[isoCode] = kind ? specialCampaign(world, isoCode, kind) : undefined;
    return world.specialCampaigns[isoCode];
  });
  control('survey', z.strictObject({ customerId: z.string() }), ({ customerId }) => {
    const { user } = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
    // The survey record goes first, then the push text and the socket message invite the customer
    // again.
    world.surveys.delete(`${user._id} ${SURVEY_ID}`);
    pushText(world, user._id, invitation, { type: '31', surveyId: SURVEY_ID });
    return { sockets: notify(world, user._id, MESSAGES.SURVEY.type, surveyNews) };
  });
}
