/*
 * Renders the checklist screen with a mocked backend for a half-finished, a finished and an
 * unknown list, and checks the order of the items and whether the line for finished work appears.
 */
import { act, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { ScreenProps } from '@/lib/navigation';
import { sleep } from '@/lib/tools/textHelpers';
import Checklist from './ListTaskNeedToComplete';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const [swept, mopped] = [
  { content: 'Sweep', status: true },
  { content: 'Mop', status: false },
];

// In the first case the finished item comes first in the answer, yet the open one is expected on
// top. An answer without a list must show neither items nor the line.
it.each([
  ['while something is left', { todoList: [swept, mopped] }, ['Mop', 'Sweep'], false],
  ['once all is', { todoList: [swept] }, ['Sweep'], true],
  ['while nobody knows', {}, [], false],
])('says whether the work is done %s', async (when, answer, items, isDone) => {
  // The case title doubles as user id, so each case has its own.
  saveUserInfoToGlobal({ userId: when });
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockResolvedValue(answered(answer) as never);
  const props = { route: { params: { taskId: 't1' } } } as ScreenProps<'ListTaskNeedToComplete'>;
  await renderScreens({ Checklist: () => <Checklist {...props} /> });
  await screen.findByText('What gets done');
  // The title can be there before the answer is, hence the extra wait.
  await act(() => sleep(20));
  expect(screen.queryAllByText(/^(Sweep|Mop)$/).map(({ children }) => children.join(''))).toEqual(items);
  expect(screen.queryByTestId('txtAllDone') !== null).toBe(isDone);
});
