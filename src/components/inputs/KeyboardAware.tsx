import { type ComponentProps, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, Keyboard, type KeyboardEvent, Platform, ScrollView, TextInput, View } from 'react-native';
import { ScrollContext } from './needs';

export interface KeyboardAwareHandle {
  scrollToPosition(x: number, y: number, animated?: boolean): void;
}

export interface KeyboardAwareProps extends Omit<ComponentProps<typeof ScrollView>, 'ref'> {
  enableOnAndroid?: boolean;
  /** Room between the field and the keyboard. */
  extraScrollHeight?: number;
  /** Milliseconds for which the keyboard comes and goes, where the phone doesn't say. */
  keyboardOpeningTime?: number;
  ref?: Ref<KeyboardAwareHandle>;
}

interface Measurable {
  measureInWindow(done: (x: number, y: number, width: number, height: number) => void): void;
}
const lowerEdge = (node: Measurable): Promise<number> =>
  new Promise((resolve) => node.measureInWindow((_x, y, _width, height) => resolve(y + height)));

// iPhones tell of the keyboard when it sets out, Android phones a moment later.
const [COMES, GOES] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** A form that scrolls: the field being filled stays above the keyboard, and moves there together with it. */
export function KeyboardAware({
  ref,
  enableOnAndroid = true,
  extraScrollHeight = 32,
  keyboardOpeningTime = 250,
  onScroll,
  onScrollBeginDrag,
  onContentSizeChange,
  onLayout,
  onFocus,
  children,
  ...props
}: KeyboardAwareProps) {
  const list = useRef<React.ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const keyboardTop = useRef<number | null>(null);
  const duration = useRef(keyboardOpeningTime);
  const height = useRef({ form: 0, content: 0 });
  const [covered, setCovered] = useState(0);
  const [glide] = useState(() => new Animated.Value(0));

  useImperativeHandle(ref, () => ({
    scrollToPosition: (x, y, animated = true) => list.current?.scrollTo({ x, y, animated }),
  }));

  useEffect(() => {
    const listener = glide.addListener(({ value }) => list.current?.scrollTo({ y: value, animated: false }));
    return () => glide.removeListener(listener);
  }, [glide]);
  const scrollBy = (distance: number, done?: () => void) => {
    glide.setValue(offset.current);
    Animated.timing(glide, {
      toValue: offset.current + distance,
      duration: distance ? duration.current : 0,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start(done);
  };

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
    if (hidden > 0) requestAnimationFrame(() => scrollBy(hidden));
  };
  const rise = useEffectEvent((event: KeyboardEvent) => {
    keyboardTop.current = event.endCoordinates.screenY;
    duration.current = event.duration || keyboardOpeningTime;
    void reveal();
  });

  const sink = useEffectEvent(() => {
    keyboardTop.current = null;
    // The room below goes once nothing is seen of it.
    const end = Math.max(height.current.content - covered - height.current.form, 0);
    scrollBy(Math.min(end - offset.current, 0), () => keyboardTop.current === null && setCovered(0));
  });

  const isOn = Platform.OS === 'ios' || (Platform.OS === 'android' && enableOnAndroid);
  useEffect(() => {
    if (!isOn) return undefined;
    const listeners = [Keyboard.addListener(COMES, (event) => rise(event)), Keyboard.addListener(GOES, () => sink())];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [isOn]);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      scrollEventThrottle={16}
      {...props}
      ref={list}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      onScrollBeginDrag={(event) => {
        // The finger is stronger.
        glide.stopAnimation();
        onScrollBeginDrag?.(event);
      }}
      onContentSizeChange={(width, content) => {
        height.current.content = content;
        onContentSizeChange?.(width, content);
      }}
      onLayout={(event) => {
        height.current.form = event.nativeEvent.layout.height;
        // The frame around has made room for the keyboard.
        if (keyboardTop.current !== null) void reveal();
        onLayout?.(event);
      }}
      onFocus={(event) => {
        // The next field, while the keyboard is already there.
        if (keyboardTop.current !== null) void reveal();
        onFocus?.(event);
      }}
    >
      <ScrollContext value={list}>{children}</ScrollContext>
      {covered ? <View style={{ height: covered }} /> : null}
    </ScrollView>
  );
}
