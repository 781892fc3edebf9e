/*
 * Checks that the double asterisks around bold words in a process never reach the screen, and that
 * tabs give way to a heading when there is a single process.
 */
import { render, screen } from '@testing-library/react-native';
import type { LocalizedText } from '@/lib/records/common.ts';
import { WorkingProcess } from './WorkingProcess';

/**
 * Both languages get the same words, so the expectations hold in either one.
 */
const text = (en: string) => ({ en, vi: en }) as LocalizedText;

/**
 * Marks stand in the name and in the step, since the first test looks at both.
 */
const sofa = { name: 'sofa', text: text('**Fabric** sofa'), workToDo: [text('Vacuum it **twice**')] };
const leather = { name: 'leather', text: text('Leather'), workToDo: [] };

// Two processes are needed here, as one alone has no tabs.
it('shows no marks, neither in the names of the steps nor in what is done', async () => {
  await render(<WorkingProcess isBlock process={{ detail: [sofa, leather] }} />);
  expect(screen.getAllByRole('tab')[0]).toHaveTextContent('Fabric sofa');
  expect(await screen.findByText(/twice/)).toBeOnTheScreen();
  expect(screen.queryByText(/\*/)).toBeNull();
});

it('names a single process in its heading, without a tab', async () => {
  await render(<WorkingProcess isBlock process={{ detail: [sofa] }} />);
  expect(screen.getByRole('heading')).toHaveTextContent('Fabric sofa');
  expect(screen.queryByRole('tab')).toBeNull();
});
