/*
 * Draws a text field whose title lies on the empty line and moves up, shrinking, once the field
 * has focus or text. The shown text is kept here: useFollowing is handed the parent's value, and
 * typing sets the text before it tells the parent. Given onPress, the field becomes a button with
 * plain text in place of the TextInput. Focus and text together decide isFloating, which drives
 * one animated value for both place and size.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { fontFamilySetup } from '../text/textStyle';
import { useHeardName } from './needs';
import { useFocus } from './useFocus';
import { useFollowing } from './useFollowing';

export interface AnimInputProps extends Omit<TextInputProps, 'style'> {
  title?: string;
  isRequired?: boolean;
  errorText?: string;
  /** Stands behind the text: a currency, an arrow. */
  leftIcon?: ReactNode;
  disable?: boolean;
  /** The whole field becomes a button; the keyboard stays closed. */
  onPress?: () => void;
}

/** A field on a line; its title floats up when there is something to read or to type. */
export function AnimInput({
  title,
  isRequired,
  errorText,
  leftIcon,
  editable = true,
  disable = false,
  onPress,
  value = '',
  onChangeText,
  onBlur,
  onFocus,
  ...props
}: AnimInputProps) {
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  const [text, setText] = useFollowing(value);
  const [isFocused, focusHandlers] = useFocus({ onFocus, onBlur });

  const heardName = useHeardName(title, isRequired);
  const isFloating = isFocused || text !== '';
  // Starts at its goal, so a field that already has text shows its title on top without moving.
  // The state keeps the same animated value across renders.
  const [progress] = useState(() => new Animated.Value(isFloating ? 1 : 0));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isFloating ? 1 : 0,
      duration: ConfigHelpers.isE2ETesting ? 0 : 200,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    // Stops the old movement when the goal changes midway, so that two don't pull at the title at
    // once.
    return () => animation.stop();
  }, [isFloating, progress]);

  // Only an open field can be typed in, and a press anywhere on it moves the focus to the input.
  // With onPress the same press calls that instead; with neither, the Pressable is disabled.
  const isOpen = editable && !disable && !onPress;
  const ink = disable ? { color: THEME.COLOR.grey } : null;
  // At progress 0 the title lies 24 lower, times the text scale, in full size; at 1 it is at the
  // top in three quarters of it. Halfway, at a scale of 1, that is 12 and 0.875. The caller's
  // props are spread before ref, value, editable and the handlers, so they can change the
  // keyboard's options but not these.
  return (
    <BlockView>
      <Pressable
        onPress={() => (isOpen ? field.current?.focus() : onPress?.())}
        disabled={!isOpen && !onPress}
        {...(onPress ? { role: 'button' } : { accessible: false, tabIndex: -1, focusable: false })}
        style={[styles.field, isFocused && styles.focused, errorText ? styles.wrong : null]}
      >
        <Animated.View
          pointerEvents="none"
          style={[
            styles.title,
            {
              transform: [
                { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [24 * textScale(), 0] }) },
                { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0.75] }) },
              ],
            },
          ]}
        >
          <CText size={THEME.FONT_SIZE.medium2} color={THEME.COLOR.grey} numberOfLines={1} aria-hidden={!onPress}>
            {title}
            {isRequired ? <CText size={THEME.FONT_SIZE.medium2} color={THEME.COLOR.red} value=" *" /> : null}
          </CText>
        </Animated.View>
        <BlockView row horizontal>
          {onPress ? (
            <CText numberOfLines={1} style={[styles.input, styles.value, ink]}>
              {text}
            </CText>
          ) : (
            <TextInput
              aria-label={heardName}
              returnKeyType="done"
              autoCorrect={false}
              {...props}
              ref={field}
              value={text}
              editable={isOpen}
              onChangeText={(next) => {
                setText(next);
                onChangeText?.(next);
              }}
              {...focusHandlers}
              style={[styles.input, ink]}
            />
          )}
          {leftIcon ? <BlockView margin={{ left: 8 }}>{leftIcon}</BlockView> : null}
        </BlockView>
      </Pressable>
      <CText
        size={THEME.FONT_SIZE.small}
        color={THEME.COLOR.red}
        role={errorText ? 'alert' : undefined}
        style={errorText ? styles.error : styles.room}
      >
        {errorText}
      </CText>
    </BlockView>
  );
}

/**
 * Without an error a height of 16 stays reserved below the field. One line of error text takes 4 +
 * 16 + 8 = 28 by these styles, so what follows moves down by 12 when it appears.
 */
const styles = StyleSheet.create({
  field: {
    minHeight: 55 * textScale(),
    justifyContent: 'flex-end',
    borderBottomWidth: 1,
    borderColor: THEME.BORDER_COLOR,
  },
  focused: { borderColor: THEME.PRIMARY_COLOR },
  wrong: { borderColor: THEME.COLOR.red },
  // Shrinks towards its beginning, so that it stays on the edge in a field of any width.
  title: { position: 'absolute', top: 0, left: 0, right: 0, transformOrigin: 'left' },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 32 * textScale(),
    padding: 0,
    fontFamily: fontFamilySetup.montserratMedium,
    fontSize: THEME.FONT_SIZE.medium2,
    color: THEME.COLOR.black,
    outlineWidth: 0,
  },
  value: { lineHeight: 32 },
  error: { marginTop: 4, marginBottom: 8, lineHeight: 16 },
  room: { height: 16 },
});
