/*
 * Scrolls a column in three steps and checks that `onSelect` is called once, for the row where it
 * stopped.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { textScale } from '@/lib/device/device';
import { Column } from './Column';

it('takes the row on which a turned column rests', async () => {
  jest.useFakeTimers();
  const onSelect = jest.fn();
  await render(<Column label="Minute" options={[0, 5, 10, 15]} selected={5} write={String} onSelect={onSelect} />);
  for (const row of [1.4, 2.2, 2.9]) {
    // The last offset, 2.9 rows, rounds to index 3, the option 15; 1.4 and 2.2 would have given 5
    // and 10.
    const y = row * 44 * textScale();
    await fireEvent.scroll(screen.getByLabelText('Minute'), { nativeEvent: { contentOffset: { y } } });
  }
  expect(onSelect).not.toHaveBeenCalled();
  // Well past the 150 ms of `REST`, so the timer has run.
  await act(async () => jest.advanceTimersByTime(500));
  expect(onSelect.mock.calls).toEqual([[15]]);
});
