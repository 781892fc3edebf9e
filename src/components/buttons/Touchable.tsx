import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, type View, type ViewStyle } from 'react-native';
import { withContrast } from '@/lib/device/contrast';
import { getDialogs } from '@/lib/dialogs/dialogs';
import { tellLocked } from '@/platform/focus';
import { useMissing } from '../inputs/needs';
import { isStrayTap } from './strayTap';

type PressableProps = ComponentProps<typeof Pressable>;

export interface TouchableProps extends Omit<PressableProps, 'onPress' | 'style' | 'children'> {
  /** While the promise of a press is open, further presses are ignored. */
  onPress?: (() => unknown) | null;
  /** For work that the caller follows itself. */
  busy?: boolean;
  /** Sends the form around it, or leads to what is missing there. */
  isSubmit?: boolean;
  /** Liked, muted, chosen: whether it is on. */
  'aria-pressed'?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode | ((state: { isBusy: boolean }) => ReactNode);
}

const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value;

/** Locks from the press until its outcome, so that nobody books or pays twice. */
function useLockedPress(onPress: TouchableProps['onPress'], isBusy = false) {
  const locked = useRef(false);
  const [isWorking, setWorking] = useState(false);
  const press = async (event?: GestureResponderEvent): Promise<void> => {
    if (isStrayTap(locked, event) || locked.current || isBusy) return;
    const result = onPress?.();
    if (!isPromise(result)) return;
    locked.current = true;
    // While the customer is asked, the work has yet to begin.
    setWorking(!getDialogs().length);
    try {
      await result;
    } finally {
      locked.current = false;
      setWorking(false);
    }
  };
  return { press, isBusy: isBusy || isWorking };
}

/** Anything to press: dims at once, has a role, and cannot be pressed without an action. */
export function Touchable({ onPress, busy, disabled, isSubmit, style, children, ...props }: TouchableProps) {
  const isMissing = useMissing();
  const { press, isBusy } = useLockedPress(isSubmit ? () => isMissing() || onPress?.() : onPress, busy);
  const isOff = Boolean(disabled) || !onPress;
  const control = useRef<React.ComponentRef<typeof View>>(null);
  useEffect(() => tellLocked(control.current, isOff || isBusy), [isOff, isBusy]);
  return (
    <Pressable
      ref={control}
      role="button"
      aria-busy={isBusy}
      // Phones don't know `aria-pressed`.
      accessibilityState={{ selected: props['aria-pressed'] }}
      {...props}
      // A busy button takes no press, yet keeps the keyboard's place. On phones, a plain `false` would outdo the next line.
      disabled={isOff || undefined}
      aria-disabled={isOff || isBusy}
      onPress={(event) => void press(event)}
      style={({ pressed }) => [withContrast(style), pressed && !isBusy && { opacity: 0.7 }]}
    >
      {typeof children === 'function' ? children({ isBusy }) : children}
    </Pressable>
  );
}
