/*
 * Checks how a tasker's request is put into words, what the customer reads about the extra money
 * before approving, and which operation is asked for the price. The thunks run against the real
 * store and rendered dialogs; this file replaces only `fetchAPI`, whose recorded calls show what
 * was sent.
 */
import './texts';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { TypeCustomMessage } from '@/lib/constants/chat.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { ChatMessage } from '@/lib/records/chat.ts';
import type { Task } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import { approveChange } from './answerRequest';
import { wishIn } from './requests';

// The rest of the module stays real, as `failed` is needed from it.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const success = (data: unknown): ApiResult => ({ status: 'success', isSuccess: true, data });
const taskOf = (name: ServiceName) => ({ _id: 'task', service: { name } }) as Task;
const asked = { kind: 'duration', task: taskOf('CLEANING'), chatId: 'chat', messageId: 'm1' } as const;
/**
 * Prices and reloads go through the same mock, so only the approvals are picked out by their path.
 */
const approvals = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith('asker-approve-request'));

it('is heard what a tasker wishes', () => {
  const ask = (type: ChatMessage['type'], requestData = {}) => wishIn({ type, requestData } as ChatMessage);
  // The words give the difference, not the new length: 3 - 2 is 1 hour, and in the next case 1.5 -
  // 1 is 30 minutes.
  expect(ask(TypeCustomMessage.IncreaseDuration, { duration: { old: 2, new: 3 } })).toBe('Add 1 hour?');
  expect(ask(TypeCustomMessage.IncreaseDuration, { packageInfo: { duration: { old: 1, new: 1.5 } } })).toMatch(
    /30 min/,
  );
  expect(ask(undefined)).toBeUndefined();
});

it.each([
  ['in cash', 'CASH', 30_000, /30,000.₫ more in cash/, 'btnConfirmAnswer', 1],
  ['from zuPay', 'CREDIT', 30_000, /30,000.₫ more is taken from zuPay/, 'btnConfirmAnswer', 1],
  ['from a company’s money', 'ZUPAY_BUSINESS', 30_000, /30,000.₫ more is taken from zuFlexible/, 'btnConfirmAnswer', 1],
  ['for nothing', 'CREDIT', 0, /at the new price/, 'btnConfirmAnswer', 1],
  ['not at all', 'CREDIT', 30_000, /more is taken from zuPay/, 'btnActionAlert0', 0],
])('once it was read where the money comes from, more is done: %s', async (...given) => {
  const [, paymentMethod, extraMoney, words, answer, times] = given;
  // The mocked price has no currency, so the country is set for the ₫ in the expected words.
  setCountryCodeToGlobal('VN');
  // Forgets the calls of the row before, which would otherwise be counted again.
  jest.mocked(fetchAPI).mockReset();
  jest.mocked(fetchAPI).mockImplementation((async (path = '') => {
    if (path.endsWith('extra-money')) return success({ extraMoney, paymentMethod });
    // Whatever else is asked for, such as the reload of the conversation, fails.
    return path.endsWith('asker-approve-request') ? success(null) : failed({ code: 'NO' });
  }) as never);
  await renderScreens({ Chat: () => null }, 'Chat');
  // Not awaited, because the thunk itself waits for the button that is pressed below.
  void store.dispatch(approveChange(asked));
  await screen.findByText(words);
  await fireEvent.press(screen.getByTestId(answer));
  // Lets pending promises go on first. Without it, a count of 0 could just mean that it was read
  // too early.
  await act(() => sleep(0));
  expect(approvals()).toHaveLength(times);
});

it.each([
  ['IRONING', 'duration', 'get-increase-duration-extra-money'],
  ['DEEP_CLEANING', 'duration', 'get-extra-money'],
  ['IRONING', 'detail', 'get-extra-money'],
] as const)('asks what more of %s costs (%s)', async (serviceName, kind, operation) => {
  // Only DEEP_CLEANING has a leader, so its longer duration is priced by the general operation.
  // IRONING gets there only with the kind 'detail'.
  await putServices({ IRONING: {}, DEEP_CLEANING: { card: { lines: [], hasLeader: true } } });
  // A failed price ends the thunk before any confirmation, so no button has to be pressed.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockResolvedValue(failed({ code: 'NO' }));
  await renderScreens({ Chat: () => null }, 'Chat');
  void store.dispatch(approveChange({ ...asked, kind, task: taskOf(serviceName) }));
  await waitFor(() =>
    expect(fetchAPI).toHaveBeenCalledWith(expect.stringMatching(`/${operation}$`), expect.anything()),
  );
});
