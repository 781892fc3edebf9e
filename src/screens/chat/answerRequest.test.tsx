import './texts';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen } from '@/lib/navigation';
import { sleep } from '@/lib/tools/textHelpers';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import { approveChange } from './answerRequest';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const success = (data: unknown): ApiResult => ({ status: 'success', isSuccess: true, data });
const asked = { kind: 'duration', serviceName: 'CLEANING', taskId: 'task', chatId: 'chat', messageId: 'm1' } as const;
const approvals = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith('asker-approve-request'));

it.each([
  ['cash is not there to run short', 'CASH', 30_000, [], 1, 'Chat'],
  ['nothing is to be paid', 'CREDIT', 0, [], 1, 'Chat'],
  ['the customer agrees to what leaves the wallet', 'CREDIT', 30_000, ['btnPayMore'], 1, 'Chat'],
  ['the wallet is filled first', 'CREDIT', 30_000, ['btnActionAlert0'], 0, 'UserZupay'],
])('approves once where %s', async (_case, paymentMethod, extraMoney, answers, times, ends) => {
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockReset();
  jest.mocked(fetchAPI).mockImplementation((async (path = '') => {
    if (path.endsWith('extra-money')) return success({ extraMoney, paymentMethod, currency: { sign: '₫' } });
    return path.endsWith('asker-approve-request') ? success(null) : failed({ code: 'NO' });
  }) as never);
  await renderScreens({ Chat: () => null, UserZupay: () => null }, 'Chat');
  void store.dispatch(approveChange(asked));
  for (const testID of ['btnConfirmAnswer', ...answers]) {
    if (testID === 'btnPayMore') expect(screen.getByText(/30,000.₫ more from zuPay/)).toBeTruthy();
    await fireEvent.press(await screen.findByTestId(testID));
    await act(() => sleep(0));
  }
  expect([approvals().length, currentScreen()?.name]).toEqual([times, ends]);
});

it.each([
  ['IRONING', 'duration', 'get-increase-duration-extra-money'],
  ['DEEP_CLEANING', 'duration', 'get-extra-money'],
  ['IRONING', 'detail', 'get-extra-money'],
] as const)('asks what more of %s costs (%s)', async (serviceName, kind, operation) => {
  await putServices({ IRONING: {}, DEEP_CLEANING: { card: { lines: [], hasLeader: true } } });
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockResolvedValue(failed({ code: 'NO' }));
  await renderScreens({ Chat: () => null }, 'Chat');
  void store.dispatch(approveChange({ ...asked, kind, serviceName }));
  await fireEvent.press(await screen.findByTestId('btnConfirmAnswer'));
  await waitFor(() =>
    expect(fetchAPI).toHaveBeenCalledWith(expect.stringMatching(`/${operation}$`), expect.anything()),
  );
});
