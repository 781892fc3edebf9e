/*
 * Checks that the maintenance page is laid over the screens and does not take their place, for two
 * ways of noticing it. Each case renders `MainStack` with a bare text input as its screens,
 * triggers the notice, presses the retry button and expects the very same input.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { checkSystemMaintain } from '@/api/settings';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { fetchAPI } from '@/lib/backend/http';
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { LocalizationContext, translate } from '@/lib/translations';
import { store } from '@/state/store';
import { MainStack } from './MainStack';

jest.mock('@/api/settings', () => ({ checkSystemMaintain: jest.fn(async () => ({ isAllSystem: false })) }));
jest.mock('@/state/outside/useQuickActions', () => ({ useQuickActions: () => {} }));
jest.mock('./stacks', () => ({
  MainScreens: () => jest.requireActual('react').createElement(jest.requireActual('react-native').TextInput),
}));

/**
 * The listeners come from the recorded calls of the mocked `addEventListener`, so this works only
 * after the render.
 */
const comeBack = () => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
};
const callInVain = async () => {
  await changeRemoteConfigSetting(() => ({ API_SERVER_URL: 'https://backend.example' }));
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('<html>', { status: 503 }));
  await fetchAPI('v5/booking/book');
};

test.each([
  ['whoever comes back', comeBack],
  ['a call that the backend can’t answer', callInVain],
])('%s finds maintenance over the screens: what was begun there is as it was', async (_who, notice) => {
  await render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders>
          <MainStack />
        </GlobalHolders>
      </LocalizationContext>
    </Provider>,
  );
  const isBegun = () => screen.container.queryAll(({ type }) => type === 'TextInput')[0];
  const field = isBegun();
  expect(field).toBeTruthy();
  // Set only after the render, whose own check uses up the default answer of no maintenance. It
  // serves one check, so later ones say no again and the page can go.
  jest.mocked(checkSystemMaintain).mockResolvedValueOnce({ isAllSystem: true });
  await act(async () => {
    await notice();
  });
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  // `toBe` compares the node itself: a field mounted anew would look the same but have lost its
  // content.
  expect(isBegun()).toBe(field);
});
