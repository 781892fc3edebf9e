import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PrimaryButton } from './PrimaryButton';

test('a button that books is locked from the press until the outcome, also when that is a failure', async () => {
  let fail = (): void => {};
  const book = jest.fn(() => new Promise<void>((resolve) => (fail = resolve)));
  await render(<PrimaryButton title="Book" onPress={book} />);
  const button = screen.getByRole('button', { name: 'Book' });

  await fireEvent.press(button);
  await fireEvent.press(button);
  expect(book).toHaveBeenCalledTimes(1);
  expect(button).toBeBusy();

  await act(async () => fail());
  await fireEvent.press(button);
  expect(book).toHaveBeenCalledTimes(2);
});
