/*
 * Renders the country-loading view on a fake clock and follows two rounds of waiting in one test:
 * eight seconds without buttons, a retry, eight more seconds, then the way back to choosing a
 * country. The store is a real one, so leaving is read from its state and only the retry from a
 * callback.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LocalizationContext, translate } from '@/lib/translations';
import { setNextChooseCountry } from '@/state/app/app';
import { createStore } from '@/state/store';
import { CountryLoading } from './CountryLoading';

it('shows that it loads, and after some seconds the ways out, anew for each try', async () => {
  jest.useFakeTimers();
  const store = createStore();
  store.dispatch(setNextChooseCountry(true));
  const retry = jest.fn();
  await render(<CountryLoading onRetry={retry} />, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
          {children}
        </LocalizationContext>
      </Provider>
    ),
  });
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  expect(screen.queryAllByRole('button')).toEqual([]);

  // The clock moves inside act so that what the timer changes is rendered before the button is
  // looked up.
  await act(async () => jest.advanceTimersByTime(8_000));
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  // One press calls back once and takes the buttons away again, so the second wait begins like the
  // first.
  expect([retry.mock.calls.length, screen.queryAllByRole('button').length]).toEqual([1, 0]);
  await act(async () => jest.advanceTimersByTime(8_000));
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(store.getState().app.isNextChooseCountry).toBe(false);
  jest.useRealTimers();
});
