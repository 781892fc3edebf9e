/*
 * Checks the carousel's timing and its jumps between slides and copies, with no real scrolling.
 * Row hands the hook's props to a plain View and puts a mock in its ref, so fired events are the
 * hook's only news of the offset and scrollTo its only answer. Fake timers drive both the settling
 * and the moves of its own.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { useCarousel } from './useCarousel';

const scrollTo = jest.fn();
const STEP = 100;

/** The row's side of the phone: it scrolls where it is told, and tells where it is. */
function Row() {
  const { rowProps } = useCarousel({ count: 3, step: STEP, isEndless: true, pause: 3000 });
  const { ref, ...props } = rowProps;
  useImperativeHandle(ref as Ref<unknown>, () => ({ scrollTo }));
  return <View testID="row" {...(props as object)} />;
}

const at = (x: number) => ({ nativeEvent: { contentOffset: { x } } });
const tell = (event: string, x = 0) => fireEvent(screen.getByTestId('row'), event, at(x));
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

beforeEach(() => {
  jest.useFakeTimers();
  scrollTo.mockClear();
});
afterEach(() => jest.useRealTimers());

it('stays with the finger for as long as that holds it, then settles on the nearest slide', async () => {
  await render(<Row />);
  // React Native takes the touch away as soon as the row scrolls.
  await tell('touchStart');
  await tell('scrollBeginDrag');
  await tell('touchCancel');
  await tell('scroll', 160);
  // Covers the settling 120 ms after the scroll and the carousel's own moves at 1000 and 4000 ms;
  // all must give way while the row is held.
  await wait(5000);
  expect(scrollTo).not.toHaveBeenCalled();
  await tell('scrollEndDrag', 160);
  await wait(200);
  expect(scrollTo.mock.calls).toEqual([[{ x: 2 * STEP, animated: true }]]);
});

it('goes on, unseen, from the first slide when it has come to rest on its copy', async () => {
  await render(<Row />);
  await tell('scroll', 4 * STEP);
  await wait(200);
  // Place 4 is the copy of the first slide: ((4 - 1 + 3) % 3) + 1 = 1, so x is 100.
  expect(scrollTo.mock.calls).toEqual([[{ x: STEP, animated: false }]]);
});
