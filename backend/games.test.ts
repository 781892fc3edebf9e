/*
 * Plays the games, the survey and the special campaign through a started server, as the app would
 * by its requests. `enter` signs a customer in, starts a game if asked and hands back small
 * functions that ask the server anew at each call. `server.control` sets up what no request can,
 * such as the running game, the number of turns or the next draws. The tests share one server with
 * its clock and its one game for Vietnam, so they rely on running one after another.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type Json, startServer } from './testServer.ts';

// A Wednesday.
const server = await startServer('2027-03-10T09:00:00+07:00');

/**
 * Without a `type` the running game, if there is one, is left alone. The game is set before its id
 * is read below, so the id belongs to the game just started.
 */
async function enter(type: string | undefined, phone = '0900000001', fields: Json = {}) {
  const { user, token } = await server.signIn('VN', phone, fields);
  if (type) await server.control('game', { isoCode: 'VN', type });
  // A refusal gives its `error` record instead of throwing, so a test can read `.code` from it
  // just as it reads fields from a success.
  const ask = async (path: string, body: Json = {}) => {
    const answer = await server.ask(`v5/${path}`, body, { token });
    return answer.status === 200 ? answer.body : answer.body.error;
  };
  const game = () => ask('api-asker-vn/get-running-game-campaign');
  const turns = async () => (await game()).giftCountToOpen;
  // Read once, unlike the turns. It stays usable after the game has ended, which the first test
  // needs.
  const gameCampaignId = (await game())?._id;
  // Two counts: the prizes in this game's history and the gifts among the customer's rewards. A
  // real prize has to raise both.
  const won = async () => {
    const prizes = await ask('api-asker-vn/get-history-receive-reward', { gameCampaignId });
    const gifts = await ask('api-asker-vn/get-my-rewards-v2');
    return [prizes.length, gifts.length];
  };
  return { id: user._id, user, ask, game, turns, won, gameCampaignId };
}

test('turns come from the daily check-in and from finished bookings, while a game runs', async () => {
  // A new player starts with 3 turns.
  const { id, ask, turns, gameCampaignId } = await enter('PRESENT_UNBOXING');
  assert.equal(await turns(), 3);
  const week = async () => (await ask('api-asker-vn/get-weekly-roll-call')).map(({ isChecked }: Json) => isChecked);
  await ask('api-asker-vn/daily-roll-call', { gameCampaignId });
  assert.equal((await ask('api-asker-vn/daily-roll-call', { gameCampaignId })).code, 'ALREADY_CHECKED_IN');
  // The week starts on Monday, so Wednesday is the third place.
  assert.deepEqual(await week(), [false, false, true, false, false, false, false]);
  // One second into Thursday in Vietnam, while it is still Wednesday in UTC. The check-in is
  // accepted only if days are counted in local time.
  await server.setTime('2027-03-11T00:00:01+07:00');
  await ask('api-asker-vn/daily-roll-call', { gameCampaignId });
  assert.deepEqual(await week(), [false, false, true, true, false, false, false]);
  // 3 to start with and 1 for each of two days. The refused second check-in on Wednesday has added
  // nothing.
  assert.equal(await turns(), 5);

  // The task is made as CONFIRMED first and then moved to DONE by its id, since finishing it is
  // what brings turns: 5 + 3 = 8.
  const task = { customerId: id, serviceName: 'CLEANING', status: 'CONFIRMED' };
  const { _id } = await server.control('tasks', task);
  await server.control('tasks', { _id, status: 'DONE' });
  assert.equal(await turns(), 8);
  // Newest first: 3 from the booking, then the two check-ins. The 3 turns at the start are not
  // listed.
  const spins = await ask('api-asker-vn/get-history-receive-spin', { gameCampaignId });
  assert.deepEqual(
    spins.map(({ quantity }: Json) => quantity),
    [3, 1, 1],
  );
  // From here no game runs, and the old campaign id is refused.
  await server.control('game', { isoCode: 'VN', type: null });
  assert.equal((await ask('api-asker-vn/daily-roll-call', { gameCampaignId })).code, 'GAME_CAMPAIGN_NOT_FOUND');
});

test('a box takes a turn and gives a gift, and without turns none opens', async () => {
  const { id, ask, turns, won, gameCampaignId } = await enter('WATER_GUN');
  // Sets the count rather than adding to it: exactly one box opens. The game with water uses the
  // same request as the one with presents.
  await server.control('turns', { customerId: id, turns: 1 });
  const open = () => ask('event-vn/use-present-unboxing', { gameCampaignId });
  assert.ok((await open()).title.en);
  assert.equal((await open()).code, 'GAME_OUT_OF_TURNS');
  // The refused second try has changed neither the turns nor the gifts.
  assert.deepEqual([await turns(), await won()], [0, [1, 1]]);
});

test('the wheel stops where its prize is, and some segments have none', async () => {
  const { id, ask, won, gameCampaignId, game } = await enter('LUCKY_DRAW');
  // `draws` fixes the segments of the first two spins. The third is free, so below it can only be
  // compared with the reward of whatever segment it names.
  await server.control('turns', { customerId: id, turns: 3, draws: [1, 6] });
  const { rewards } = (await game()).config.luckyDraw;
  const spin = () => ask('event/use-lucky-draw-v2', { gameCampaignId });
  assert.deepEqual(await spin(), { segment: 1, reward: rewards[1] });
  assert.equal(rewards[1].name, 'Good luck');
  // Segment 1 holds good wishes and no prize, so both counts stay 0. Its turn is gone all the
  // same: the fourth spin is refused.
  assert.deepEqual(await won(), [0, 0]);
  assert.deepEqual(await spin(), { segment: 6, reward: rewards[6] });
  const third = await spin();
  assert.deepEqual(third.reward, rewards[third.segment]);
  assert.equal((await spin()).code, 'GAME_OUT_OF_TURNS');
});

test('the puzzle begins with a post, each solved piece opens the next, a wrong answer costs its turn', async () => {
  const { ask, turns, won, game, gameCampaignId } = await enter('CHALLENGE_GAME');
  // The pieces that are not locked, in the order of the game. `flatMap` removes one level of
  // arrays, hence the double brackets that keep each pair whole.
  const open = async () =>
    (await game()).challenges.flatMap(({ _id, status }: Json) => (status === 'LOCKED' ? [] : [[_id, status]]));
  // PASSED marks a piece that is open but not yet solved; once solved it is COMPLETED.
  assert.deepEqual(await open(), [['challenge-5', 'PASSED']]);
  const submit = (challengeId: string, more: Json) =>
    ask('event-vn/submit-challenge-quiz', { gameCampaignId, challengeId, ...more });

  await ask('community-vn/insert-user', { favouriteTagIds: [] });
  // Asked for before the customer has written anything, so this post is somebody else's and cannot
  // solve the piece.
  const [{ _id: foreign }] = await ask('community-vn/get-posts', { tagId: 'homes' });
  assert.equal((await submit('challenge-5', { communityPostId: foreign })).code, 'POST_NOT_FOUND');
  const { postId } = await ask('community-vn/create-post', { content: 'Nhà mình', tagIds: ['homes'] });
  assert.deepEqual(await submit('challenge-5', { communityPostId: postId }), { status: 'COMPLETED' });
  // Piece 1 has opened and stands before piece 5 in the list. The turns are still 3: posts cost
  // none, accepted or not.
  assert.deepEqual(
    [await open(), await turns()],
    [
      [
        ['challenge-1', 'PASSED'],
        ['challenge-5', 'COMPLETED'],
      ],
      3,
    ],
  );

  const { questions } = await ask('event-vn/get-challenge-quiz', { challengeId: 'challenge-1' });
  // The first answer is the wrong one and the second the right one, as the results below show.
  const [wrong, right] = questions[0].answers;
  const answer = ({ _id }: Json) =>
    submit('challenge-1', { answers: [{ questionId: questions[0]._id, answerIds: [_id] }] });
  // The awaits in the array run from left to right, so the wrong answer is sent first and leaves
  // the piece open for another try.
  assert.deepEqual([await answer(wrong), await answer(right)], [{ status: 'FAILED' }, { status: 'COMPLETED' }]);
  assert.equal((await answer(right)).code, 'CHALLENGE_NOT_OPEN');
  // Both answers took a turn, 3 - 2 = 1, and the one after the solution took none. The two solved
  // pieces brought one gift each.
  assert.deepEqual([await turns(), await won()], [1, [2, 2]]);
  // The open pieces are now 1, 2 and 5, so the new one is at index 1.
  assert.equal((await open())[1][0], 'challenge-2');
});

test('a result of the hosted game is shared with the community', async () => {
  const { ask, game, gameCampaignId } = await enter('GAME_SUMMER');
  const page = await fetch((await game()).webviewLink);
  // The hosted page has to know which campaign it is played for.
  assert.match(await page.text(), new RegExp(gameCampaignId));
  await ask('community-vn/insert-user', { favouriteTagIds: [] });
  const image = 'https://games.example/1.png';
  const result = { gameCampaignId, levelNumber: 2, content: 'I popped 20 bubbles', image, thumbnail: image };
  await ask('event-vn/share-to-community', result);
  const posts: Json[] = await ask('community-vn/get-posts', { sortKey: 'MOST_RECENT' });
  const post = posts.find(({ content }) => content === result.content);
  // No tag is sent with the result; the server puts the post under `homes` itself.
  assert.deepEqual([post.content, post.images[0].imageUrl, post.tagInfos[0]._id], [result.content, image, 'homes']);
});

test('an answered survey brings one code, which the next booking takes', async () => {
  const { id, user, ask } = await enter(undefined);
  const socket = await server.control('survey', { customerId: id });
  // The test opens no socket, so the survey reaches nobody that way and is fetched by its id
  // below.
  assert.deepEqual(socket, { sockets: 0 });
  const { _id: surveyId, questions } = await ask('api-asker-vn/get-survey-by-id', { surveyId: 'survey-home' });
  // One entry for each question, in the order of the questions. A question with nothing picked
  // keeps its place with an empty list.
  const surveyAnswers = [{ rate: 5 }, { answers: [questions[1].answers[0]] }, { answers: [] }, { input: '' }];
  const send = () => ask('api-asker-vn/asker-send-survey', { surveyId, surveyAnswers });
  const { promotionCode: code } = await send();
  const check = { promotion: { code }, askerId: user._id, serviceId: 'vn-cleaning', isoCode: 'VN' };
  assert.deepEqual(await ask('promotion-vn/post-task', check), { promotion: { code } });
  // A second try brings no further code.
  assert.equal((await send()).code, 'SURVEY_ALREADY_SENT');
  assert.equal((await ask('api-asker-vn/get-survey-by-id', { surveyId })).isSent, true);
});

test('the special campaign comes and goes, and a shared year brings its points once', async () => {
  const { ask } = await enter(undefined);
  const special = () => ask('api-asker-vn/get-special-campaign');
  assert.equal(await special(), null);
  // Each kind takes the place of the one before. Only those of type PROMOTION carry a promotion.
  for (const kind of ['code', 'service', 'plan', 'info', 'link']) {
    const campaign = await server.control('campaign', { isoCode: 'VN', kind });
    assert.deepEqual(await special(), campaign);
    const { promotion, type } = campaign;
    assert.equal(Boolean(promotion), type === 'PROMOTION');
  }
  await ask('api-asker-vn/share-year-end-report');
  await ask('api-asker-vn/share-year-end-report');
  // Still 50 points after sharing twice.
  assert.equal((await ask('user-asker-vn/get-user')).point, 50);
  assert.equal((await ask('api-asker-vn/asker-year-end-report-vn')).isAccumulatedPointBySharing, true);
});
