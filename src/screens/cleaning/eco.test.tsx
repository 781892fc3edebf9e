/*
 * Renders the choice screen on the shared store and reads premium back after pressing the standard
 * plan and then the one without chemicals.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { store } from '@/state/store';
import ChooseEco from './ChooseEco';
import { isPremiumChosen, setPremium } from './slice';

it('without chemicals there is no premium, though it was chosen before', async () => {
  store.dispatch(setService({ _id: 's', premiumOptions: { applyForCities: ['Huế'] } } as unknown as Service));
  // Premium counts only in a city the service lists, so the address has to name the same one.
  store.dispatch(setAddress({ city: 'Huế' }));
  store.dispatch(setPremium());
  await renderScreens({ ChooseEco });
  // The standard plan leaves premium alone, so the change below comes from the second press.
  await fireEvent.press(screen.getByTestId('chooseStandardSub'));
  expect(isPremiumChosen(store.getState())).toBe(true);
  await fireEvent.press(screen.getByTestId('btnChooseEcoSub'));
  expect(isPremiumChosen(store.getState())).toBe(false);
});
