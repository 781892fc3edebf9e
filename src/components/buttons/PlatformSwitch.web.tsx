/*
 * Draws a switch from a pressable track and a sliding knob, for the same props as the native one.
 * It keeps no state: a press only reports the opposite of `value`, and the knob moves once the
 * caller passes the new value back.
 */
import type { ComponentProps } from 'react';
import { Pressable, type Switch, View } from 'react-native';

export type PlatformSwitchProps = ComponentProps<typeof Switch>;

/** The browser has no switch of its own; this is the phone's. */
export function PlatformSwitch(props: PlatformSwitchProps) {
  const { value = false, onValueChange, trackColor, disabled, style, testID } = props;
  const track = trackColor?.[value ? 'true' : 'false'] ?? undefined;
  // The knob's way is what the track leaves free: 50 - 2 * 2 - 26 = 20 points.
  return (
    <Pressable
      role="switch"
      aria-checked={value ?? false}
      aria-label={props['aria-label'] ?? props.accessibilityLabel}
      disabled={disabled ?? false}
      testID={testID}
      hitSlop={7}
      onPress={() => void onValueChange?.(!value)}
      style={[{ width: 50, height: 30, padding: 2, borderRadius: 15, backgroundColor: track }, style]}
    >
      <View
        style={
          {
            width: 26,
            height: 26,
            borderRadius: 13,
            backgroundColor: '#fff',
            transform: [{ translateX: value ? 20 : 0 }],
            transitionProperty: 'transform',
            transitionDuration: '150ms',
          } as object
        }
      />
    </Pressable>
  );
}
