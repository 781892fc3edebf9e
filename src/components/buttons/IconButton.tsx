/*
 * Puts an Icon into a Touchable with a fixed square target. An icon has no words to read out, so
 * `label` is required and becomes the `aria-label`; props that aren't picked out by name go to the
 * Icon.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from '../images/Icon';
import { Touchable, type TouchableProps } from './Touchable';

export interface IconButtonProps extends Pick<IconProps, 'name' | 'size' | 'color' | 'filled' | 'bold'> {
  /** What it does, for those who don't see it. */
  label: string;
  /**
   * Left out, Touchable switches the button off.
   */
  onPress?: TouchableProps['onPress'];
  disabled?: boolean;
  isSubmit?: boolean;
  /**
   * Follows the square in the list, so a width or height given here replaces the 44.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An icon to press, on 44 points whatever its size. */
export const IconButton = ({ label, onPress, disabled, isSubmit, style, testID, ...icon }: IconButtonProps) => (
  <Touchable
    aria-label={label}
    onPress={onPress}
    disabled={disabled}
    isSubmit={isSubmit}
    testID={testID}
    style={[styles.target, style]}
  >
    <Icon {...icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
