import { type ComponentProps, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, ScrollView, TextInput, View } from 'react-native';

export interface KeyboardAwareHandle {
  scrollToPosition(x: number, y: number, animated?: boolean): void;
}

export interface KeyboardAwareProps extends Omit<ComponentProps<typeof ScrollView>, 'ref'> {
  enableOnAndroid?: boolean;
  /** Room between the field and the keyboard. */
  extraScrollHeight?: number;
  /** Milliseconds until the field is brought into view. */
  keyboardOpeningTime?: number;
  ref?: Ref<KeyboardAwareHandle>;
}

interface Measurable {
  measureInWindow(done: (x: number, y: number, width: number, height: number) => void): void;
}
const lowerEdge = (node: Measurable): Promise<number> =>
  new Promise((resolve) => node.measureInWindow((_x, y, _width, height) => resolve(y + height)));

/** A form that scrolls: the field being filled stays above the keyboard. */
export function KeyboardAware({
  ref,
  enableOnAndroid = true,
  extraScrollHeight = 32,
  keyboardOpeningTime = 250,
  onScroll,
  onFocus,
  children,
  ...props
}: KeyboardAwareProps) {
  const list = useRef<React.ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const keyboardTop = useRef<number | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [covered, setCovered] = useState(0);

  useImperativeHandle(ref, () => ({
    scrollToPosition: (x, y, animated = true) => list.current?.scrollTo({ x, y, animated }),
  }));

  const reveal = async () => {
    const form = list.current?.getNativeScrollRef() as Measurable | null | undefined;
    const field = TextInput.State.currentlyFocusedInput() as Measurable | null | undefined;
    if (!form || !field) return;
    const [formEdge, fieldEdge] = await Promise.all([lowerEdge(form), lowerEdge(field)]);
    const top = keyboardTop.current;
    if (top === null) return;
    // The frame around may have made room already: only what is still covered counts.
    setCovered(Math.max(formEdge - top, 0));
    const hidden = fieldEdge + extraScrollHeight - Math.min(top, formEdge);
    if (hidden > 0) requestAnimationFrame(() => list.current?.scrollTo({ y: offset.current + hidden }));
  };
  const revealSoon = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(reveal, keyboardOpeningTime);
  };
  const rise = useEffectEvent(({ endCoordinates }: KeyboardEvent) => {
    keyboardTop.current = endCoordinates.screenY;
    revealSoon();
  });

  const isOn = Platform.OS === 'ios' || (Platform.OS === 'android' && enableOnAndroid);
  useEffect(() => {
    if (!isOn) return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', (event) => rise(event)),
      Keyboard.addListener('keyboardDidHide', () => {
        keyboardTop.current = null;
        setCovered(0);
      }),
    ];
    return () => {
      clearTimeout(timer.current);
      for (const listener of listeners) listener.remove();
    };
  }, [isOn]);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      {...props}
      ref={list}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      onFocus={(event) => {
        // The next field, while the keyboard is already there.
        if (keyboardTop.current !== null) revealSoon();
        onFocus?.(event);
      }}
    >
      {children}
      {covered ? <View style={{ height: covered }} /> : null}
    </ScrollView>
  );
}
