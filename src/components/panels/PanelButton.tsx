/*
 * Draws a button that is either filled in the secondary colour or pale, and leaves presses to
 * Touchable.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { CText } from '../text/CText';

export interface PanelButtonProps {
  text: string;
  onPress: () => void;
  isQuiet?: boolean;
  /**
   * Blocks the press and also gives the pale look, even when isQuiet is not set.
   */
  disabled?: boolean;
  /** Colour of the label on the quiet ground. */
  quietColor?: string;
  /**
   * Merged last, so a background given here replaces both the filled and the pale one.
   */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A button of the alert and of the generic panel. */
export const PanelButton = ({
  text,
  onPress,
  isQuiet,
  disabled,
  quietColor = THEME.SECONDARY_COLOR,
  style,
  titleStyle,
  testID,
}: PanelButtonProps) => {
  // One flag drives ground and label together: pale means grey2 under quietColor, otherwise the
  // secondary colour under white. So quietColor also colours a disabled button that isn't quiet.
  const isPale = isQuiet || disabled;
  return (
    <Touchable
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, { backgroundColor: isPale ? THEME.COLOR.grey2 : THEME.SECONDARY_COLOR }, style]}
    >
      <CText bold center size={16} color={isPale ? quietColor : THEME.COLOR.white} style={titleStyle}>
        {text}
      </CText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: 12,
    borderRadius: THEME.BORDER_RADIUS,
    ...THEME.SHADOW,
  },
});
