/*
 * Checks the two guards that the button gets from Touchable: the lock while a promise is open, and
 * the deaf ear for the second tap of a double one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PrimaryButton } from './PrimaryButton';

test('a button that books is locked from the press until the outcome, also when that is a failure', async () => {
  // Each call of `book` puts its promise's resolver here, so the test decides when the work ends.
  let fail = (): void => {};
  const book = jest.fn(() => new Promise<void>((resolve) => (fail = resolve)));
  await render(<PrimaryButton title="Book" onPress={book} />);
  const button = screen.getByRole('button', { name: 'Book' });

  await fireEvent.press(button);
  await fireEvent.press(button);
  expect(book).toHaveBeenCalledTimes(1);
  expect(button).toBeBusy();
  expect(button).toBeDisabled();

  await act(async () => fail());
  await fireEvent.press(button);
  expect(book).toHaveBeenCalledTimes(2);
});

test('the second tap of a double one belongs to the first control, not to what lies there now', async () => {
  const next = jest.fn();
  const add = jest.fn();
  await render(
    <>
      <PrimaryButton title="Next" onPress={next} />
      <PrimaryButton title="Add" onPress={add} />
    </>,
  );
  const tap = (name: string, pageY: number) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX: 200, pageY } });
  await tap('Next', 700);
  // Only 4 points and a moment after the tap on Next, so within the 20 points and 300 milliseconds
  // of a double tap, and on another control.
  await tap('Add', 704);
  expect(add).not.toHaveBeenCalled();
  // The same control may be tapped twice in a row; only its lock could stop that.
  await tap('Next', 700);
  expect(next).toHaveBeenCalledTimes(2);
  await tap('Add', 500);
  expect(add).toHaveBeenCalledTimes(1);
});
