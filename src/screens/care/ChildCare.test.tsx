/*
 * Renders the child care step with a city that has one three-hour price for the younger age and an
 * empty list for the older one. It presses the older age first and the younger one after it, so it
 * proves that a choice without hours doesn't lock the step.
 */
import './texts';
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { setCitiesGlobal } from '@/lib/globals';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { store } from '@/state/store';
import ChildCare from './ChildCare';

it('an age that nobody is looked after at leaves the others to choose', async () => {
  setCitiesGlobal([{ name: 'Huế', key: 'Huế', status: 'ACTIVE' } as SupportCity]);
  const city = [{ name: 'Huế', younger6YearsBaseCost: [{ duration: 3, cost: 300 }], older6YearsBaseCost: [] }];
  store.dispatch(setService({ name: 'CHILD_CARE', city } as unknown as Service));
  store.dispatch(setAddress({ city: 'Huế' }));
  await renderScreens({ ChildCare: () => <ChildCare onNext={() => {}} /> });
  // The age tiles must still be there after this press, or the second press finds nothing to
  // change back with.
  await fireEvent.press(screen.getByTestId('numType1_ageType2'));
  expect(screen.queryByTestId('duration3')).toBeNull();
  await fireEvent.press(screen.getByTestId('numType1_ageType1'));
  expect(screen.getByTestId('duration3')).toBeOnTheScreen();
});
