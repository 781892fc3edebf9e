import { render, screen } from '@testing-library/react-native';
import type { LocalizedText } from '@/lib/records/common.ts';
import { WorkingProcess } from './WorkingProcess';

const text = (en: string) => ({ en, vi: en }) as LocalizedText;

it('shows no marks, neither in the names of the steps nor in what is done', async () => {
  const detail = [{ name: 'sofa', text: text('**Fabric** sofa'), workToDo: [text('Vacuum it **twice**')] }];
  await render(<WorkingProcess isBlock process={{ detail }} />);
  expect(screen.getByRole('tab')).toHaveTextContent('Fabric sofa');
  expect(await screen.findByText(/twice/)).toBeOnTheScreen();
  expect(screen.queryByText(/\*/)).toBeNull();
});
