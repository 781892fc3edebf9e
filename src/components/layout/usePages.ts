import { useLayoutEffect, useState } from 'react';
import { Animated, PanResponder, useWindowDimensions } from 'react-native';
import { settle } from '@/lib/device/motion';

interface Pages {
  count: number;
  /** The one that is chosen. */
  place: number;
  onChoose: (place: number) => void;
}

interface Move {
  dx: number;
  /** Points a millisecond. */
  vx: number;
}

const FLICK = 0.3;
/** Where nothing follows, the page gives way a little and comes back. */
const RESISTANCE = 4;

/** The row of pages in the customer's hand. It outlives every drawing: a new one in the middle of a pull would lose it. */
function createRow(first: Pages & { width: number }, showBeside: (place: number | null) => void) {
  let now = first;
  /** Where the row is on its way to by itself. */
  let goal: number | null = null;
  const x = new Animated.Value(first.place * first.width);

  const beside = ({ dx }: Move): number | null => {
    const next = dx < 0 ? now.place + 1 : now.place - 1;
    return next >= 0 && next < now.count ? next : null;
  };
  const pull = (move: Move) => {
    const next = beside(move);
    showBeside(next);
    x.setValue(now.place * now.width - (next === null ? move.dx / RESISTANCE : move.dx));
  };
  const release = (move: Move) => {
    const { place, width, onChoose } = now;
    const isWanted = Math.abs(move.vx) > FLICK ? move.vx * move.dx > 0 : Math.abs(move.dx) > width / 2;
    const target = (isWanted ? beside(move) : null) ?? place;
    goal = target;
    settle(x, target * width, -move.vx).start(({ finished }) => {
      if (!finished) return;
      goal = null;
      showBeside(null);
    });
    if (target === place) return;
    showBeside(place);
    onChoose(target);
  };
  const { panHandlers } = PanResponder.create({
    // Up and down belong to the list.
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderMove: (_event, move) => pull(move),
    onPanResponderRelease: (_event, move) => release(move),
    onPanResponderTerminate: () => release({ dx: 0, vx: 0 }),
    onPanResponderTerminationRequest: () => false,
  });
  return {
    x,
    panHandlers,
    follow(next: typeof first) {
      const isElsewhere = next.place !== now.place && next.place !== goal;
      now = next;
      if (goal !== null && !isElsewhere) return;
      goal = null;
      x.setValue(next.place * next.width);
    },
  };
}

/** Pages side by side, of which one shows. While the finger pulls, its neighbour comes in with it. */
export function usePages({ count, place, onChoose }: Pages) {
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [neighbour, setNeighbour] = useState<number | null>(null);
  const [row] = useState(() => createRow({ count, place, onChoose, width }, setNeighbour));
  useLayoutEffect(() => row.follow({ count, place, onChoose, width }), [row, count, place, onChoose, width]);
  return {
    neighbour,
    setWidth,
    panHandlers: row.panHandlers,
    offsetOf: (index: number) =>
      row.x.interpolate({ inputRange: [(index - 1) * width, (index + 1) * width], outputRange: [width, -width] }),
  };
}
