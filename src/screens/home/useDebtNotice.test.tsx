/*
 * Runs the hook in an otherwise empty home screen and follows which screen is current after each
 * step. The debt arrives while another screen is on top, so the steps depend on their order.
 */
import { act } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { currentScreen, go, goBack } from '@/lib/navigation';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setFinancialAccount } from '@/state/payments/financialAccount';
import { store } from '@/state/store';
import { useDebtNotice } from './useDebtNotice';

const Blank = () => null;
function Home() {
  useDebtNotice();
  return null;
}

it('leads a customer in debt to the wallet once, and out of nothing else', async () => {
  jest.useFakeTimers();
  // The 2000 ms outlast the hook's delay of 1000, so a move that is due has happened before the
  // name is read.
  const after = async (step: () => unknown) => {
    await act(async () => void step());
    await act(async () => void (await jest.advanceTimersByTimeAsync(2000)));
    return currentScreen()?.name;
  };
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  await renderScreens({ Home, ChooseAddress: Blank, UserZupay: Blank });
  await act(async () => go('ChooseAddress'));
  expect(await after(() => store.dispatch(setFinancialAccount({ FMainAccount: -20_000 })))).toBe('ChooseAddress');
  expect(await after(goBack)).toBe('UserZupay');
  // The debt is still there, but the hook's flag is set by now.
  expect(await after(goBack)).toBe('Home');
  jest.useRealTimers();
});
