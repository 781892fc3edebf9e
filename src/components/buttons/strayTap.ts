import type { GestureResponderEvent } from 'react-native';

type Press = GestureResponderEvent['nativeEvent'] & { detail?: number };

/** As long, and as far apart, as two taps can be and still be a double one. */
const DOUBLE_TAP = { milliseconds: 300, points: 20 };

interface Tap {
  control: object;
  at: number;
  x: number;
  y: number;
}
let lastTap: Tap | undefined;

/** Browsers count the clicks themselves. */
const isSecond = ({ at, x, y }: Tap, clicks?: number): boolean =>
  clicks === undefined
    ? lastTap !== undefined &&
      at - lastTap.at < DOUBLE_TAP.milliseconds &&
      Math.hypot(x - lastTap.x, y - lastTap.y) < DOUBLE_TAP.points
    : clicks > 1;

/**
 * The second tap of a double one is meant for what was tapped first. When the next screen has come into its place
 * meanwhile, whatever lies there must not answer.
 */
export function isStrayTap(control: object, event?: GestureResponderEvent): boolean {
  const { pageX: x = 0, pageY: y = 0, detail }: Partial<Press> = event?.nativeEvent ?? {};
  // Keys and screen readers press without a place.
  if (!x && !y) return false;
  const tap = { control, at: Date.now(), x, y };
  if (isSecond(tap, detail) && lastTap?.control !== control) return true;
  lastTap = tap;
  return false;
}
