/*
 * Checks what the promotion field keeps of a pasted code, by rendering the whole tab with a fresh
 * store and a backend that answers nothing useful.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LocalizationContext, translate } from '@/lib/translations';
import { createStore } from '@/state/store';
import { AvailableCodes } from './AvailableCodes';

// Only fetchAPI is replaced; the other exports of the module stay real. The list of codes thus
// fails without a network.
jest.mock('@/lib/backend/http', () => ({
  ...jest.requireActual('@/lib/backend/http'),
  fetchAPI: jest.fn(async () => ({ isSuccess: false, error: null })),
}));

it.each([
  ['  ABCDEFGHIJ12345 ', 'ABCDEFGHIJ12345'],
  ['ABCDEFGHIJ123456', 'ABCDEFGHIJ12345'],
])('takes 15 characters of the pasted code "%s", without leading spaces', async (pasted, code) => {
  await render(
    <Provider store={createStore()}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <AvailableCodes />
      </LocalizationContext>
    </Provider>,
  );
  const field = screen.getByTestId('textInputPromotion');
  // A native limit would cut the text before the component could drop the spaces: with 15, the
  // first example would shrink to two spaces and 13 characters.
  expect(field.props.maxLength ?? Number.POSITIVE_INFINITY).toBeGreaterThan(pasted.length);
  await fireEvent.changeText(field, pasted);
  expect(screen.getByTestId('textInputPromotion').props.value).toBe(code);
});
