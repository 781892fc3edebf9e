/*
 * Lets a customer fetch a survey by its id and send in her answers; both operations share the
 * surveyId body, and the work itself is left to surveyOf and answerSurvey.
 */
import { z } from 'zod';
import { surveyAnswerSchema } from '../../src/lib/records/games.ts';
import { answerSurvey, surveyOf } from '../games/special.ts';
import { family, operation } from '../operations.ts';

const oneSurvey = z.object({ surveyId: z.string() });

export const surveys = family('api-asker', {
  'get-survey-by-id': operation({
    body: oneSurvey,
    answer: ({ world, customer, body }) => surveyOf(world, customer, body.surveyId),
  }),
  'asker-send-survey': operation({
    body: oneSurvey.extend({ surveyAnswers: z.array(surveyAnswerSchema) }),
    answer: ({ world, country, customer, body }) =>
      answerSurvey(world, country, customer, body.surveyId, body.surveyAnswers),
  }),
});
