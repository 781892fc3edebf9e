import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { fontFamilySetup } from '../text/textStyle';

export interface AreaInputProps extends Omit<TextInputProps, 'style'> {
  height?: number;
  /** Takes the room that is left, if there is more. */
  grows?: boolean;
  style?: StyleProp<TextStyle>;
  ref?: Ref<React.ComponentRef<typeof TextInput>>;
}

/** A box for notes of several lines. */
export function AreaInput({ height = 120, grows, style, onFocus, onBlur, ...props }: AreaInputProps) {
  const [isFocused, setFocused] = useState(false);
  const own = height * textScale();
  return (
    <BlockView
      style={[
        styles.box,
        grows ? { flexGrow: 1, minHeight: own } : { height: own },
        isFocused && { borderColor: THEME.PRIMARY_COLOR },
      ]}
    >
      <TextInput
        aria-label={props.placeholder}
        placeholderTextColor={THEME.COLOR.grey}
        selectionColor={THEME.PRIMARY_COLOR}
        {...props}
        multiline
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.text, style]}
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  box: {
    padding: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.grey3,
  },
  text: {
    flex: 1,
    padding: 0,
    textAlignVertical: 'top',
    fontFamily: fontFamilySetup.montserratMedium,
    fontSize: THEME.FONT_SIZE.medium,
    lineHeight: 22,
    color: THEME.COLOR.black,
    outlineWidth: 0,
  },
});
