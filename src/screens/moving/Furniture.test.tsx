/*
 * Renders the furniture question against the real store and checks that tapping a chosen piece
 * again changes nothing. The card's onChoose sets the quantity to 1, so a second call of it would
 * turn the 3 into 1 and fail the test.
 */
import './texts';
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setService } from '@/state/booking/booking';
import { store } from '@/state/store';
import { Furniture } from './Furniture';
import { changeFurniture, chooseHome, postTaskHomeMoving } from './slice';

it('a second tap on a piece of furniture leaves its count and photos', async () => {
  saveSupportCityToGlobal([{ name: 'Huế', key: 'Huế', timezone: 'Asia/Ho_Chi_Minh', status: 'ACTIVE' } as SupportCity]);
  const sofa = { name: 'sofa', text: { en: 'Sofa' } };
  // The sofa has no options, so no rows for installing it are drawn.
  const city = [
    { name: 'Huế', homeType: [], options: [], furniture: { text: { en: 'Large?' }, type: [{ ...sofa, options: [] }] } },
  ];
  store.dispatch(
    setService({ name: 'HOME_MOVING', city: ['Huế'], detailService: { homeMoving: { city } } } as unknown as Service),
  );
  store.dispatch(chooseHome('old', { city: 'Huế' }));
  await renderScreens({ Furniture });
  await fireEvent.press(screen.getByTestId('furnitureItemBtn-0'));
  // Stands for a customer who counted up to 3 and added a photo between the two taps.
  store.dispatch(changeFurniture({ ...sofa, quantity: 3, images: ['photo'] } as never));
  await fireEvent.press(screen.getByTestId('furnitureItemBtn-0'));
  expect(postTaskHomeMoving.read(store.getState()).furniture).toEqual([{ ...sofa, quantity: 3, images: ['photo'] }]);
});
