/*
 * Translates its own set of props into those of PrimaryButton, which does the painting, the
 * locking and the spinner. The type goes through a table and the icon becomes `left`. Styles are
 * handed over as lists in which later entries win, so their order matters.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { fontFamilySetup } from '../text/textStyle';
import { type ButtonType, PrimaryButton, type PrimaryButtonProps } from './PrimaryButton';

export interface CButtonProps extends Pick<PrimaryButtonProps, 'title' | 'onPress' | 'disabled' | 'busy' | 'testID'> {
  type?: 'solid' | 'outline' | 'clear';
  icon?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Comes after `titleStyle` in the list, so its font replaces one given there.
   */
  titleBold?: boolean;
  /**
   * A `backgroundColor` in here doesn't show, because PrimaryButton sets its own after the style
   * it is given.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Needed for `shadowWithColor` too, which does nothing alone.
   */
  shadow?: boolean;
  /** The shadow in the button's green. */
  shadowWithColor?: boolean;
}

/**
 * As a full Record, it makes the type check fail when a new type has no entry here.
 */
const TYPES: Record<NonNullable<CButtonProps['type']>, ButtonType> = {
  solid: 'primary',
  outline: 'outline',
  clear: 'text',
};

/** The older button: lower, with the corners of a card. */
export const CButton = (props: CButtonProps) => {
  const { type = 'solid', icon, titleStyle, titleBold, buttonStyle, containerStyle, shadow, shadowWithColor } = props;
  return (
    <View style={containerStyle}>
      <PrimaryButton
        title={props.title}
        onPress={props.onPress}
        disabled={props.disabled}
        busy={props.busy}
        testID={props.testID}
        type={TYPES[type]}
        left={icon}
        titleProps={{
          bold: false,
          style: [styles.title, titleStyle, titleBold && styles.bold, props.disabled && styles.disabled],
        }}
        style={[
          shadow && THEME.SHADOW,
          styles.button,
          buttonStyle,
          shadow && shadowWithColor && { shadowColor: THEME.SECONDARY_COLOR },
        ]}
      />
    </View>
  );
};

/**
 * The padding of 10 replaces PrimaryButton's 18, since a given style follows the button's own.
 */
const styles = StyleSheet.create({
  button: { borderRadius: THEME.BORDER_RADIUS, margin: THEME.MARGIN.small, minHeight: 48, paddingVertical: 10 },
  title: { fontFamily: fontFamilySetup.montserratMedium },
  bold: { fontFamily: fontFamilySetup.montserratBold, fontWeight: '600' },
  disabled: { color: THEME.COLOR.white },
});
