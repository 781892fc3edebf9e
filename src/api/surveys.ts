/*
 * Reads a survey and sends the customer's answers to it. `getSurveyDetailAPI` is used a second
 * time while sending: its `isSent` shows whether the answers have arrived.
 */
import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { Survey, SurveyAnswer } from '@/lib/records/games.ts';
import { thanked } from './rewards';

export const { getSurveyDetailAPI } = countryFamily(PATHS.apiAsker, {
  getSurveyDetailAPI: operation<[surveyId: string], Survey>('get-survey-by-id', {
    // The country is read at each call and not when the module loads, so a later change of country
    // is respected.
    body: (surveyId) => ({ isoCode: getIsoCodeGlobal(), surveyId }),
  }),
});

export const { askerSendSurveyAPI } = countryFamily(PATHS.apiAsker, {
  /** Answers stand at the places of their questions; the code is the thanks. */
  askerSendSurveyAPI: operation<
    [{ surveyId: string; surveyAnswers: readonly SurveyAnswer[] }],
    { promotionCode?: string } | null
  >('asker-send-survey', {
    body: (answers) => ({ isoCode: getIsoCodeGlobal(), ...answers }),
    // The gift may be missing; the answer then has an undefined `promotionCode`.
    once: ({ surveyId }) =>
      thanked(
        () => getSurveyDetailAPI(surveyId),
        ({ isSent }) => isSent,
        (gift) => ({ promotionCode: gift?.promotionCode }),
      ),
  }),
});
