/*
 * Proves that a survey's gift leads to the services screen that fits its owner: the introduction
 * for a newcomer, the services themselves for someone who has been there. The state is set first,
 * then the screen is opened and its button pressed, and the code has to travel along as a
 * parameter.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go } from '@/lib/navigation';
import type { SurveyReward } from '@/lib/records/campaigns.ts';
import { openExploreVindaro, setIsoCode } from '@/state/app/app';
import { store } from '@/state/store';
import { SurveyThanks } from './SurveyThanks';

/**
 * Holds just the two fields that make up the expected 15%, hence the cast.
 */
const reward = { promotionType: 'PERCENTAGE', promotionValue: 15 } as unknown as SurveyReward;
const Nothing = () => null;

it.each([
  ['what services there are', false, 'IntroExploreVindaro'],
  ['the services, if they have been there before', true, 'ExploreVindaro'],
])('a gift for any service shows its owner %s', async (_what, hasBeenThere, opens) => {
  setCountryCodeToGlobal('VN');
  store.dispatch(setIsoCode('VN'));
  store.dispatch(openExploreVindaro(hasBeenThere));
  const Thanks = () => <SurveyThanks reward={reward} code="GIFT15" />;
  // Both destinations exist here, so a wrong choice shows as a wrong name.
  await renderScreens({ Home: Nothing, SurveyDetail: Thanks, ExploreVindaro: Nothing, IntroExploreVindaro: Nothing });
  await act(async () => go('SurveyDetail', { surveyId: 'one' }));
  expect(screen.getByTestId('surveyGiftValue')).toHaveTextContent('15%');
  await fireEvent.press(screen.getByTestId('useNowBtn'));
  expect(currentScreen()).toMatchObject({ name: opens, params: { promotionCode: 'GIFT15' } });
});
