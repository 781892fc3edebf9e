/*
 * Draws a borderless field of several lines whose height follows its text. The caller's props come
 * after the defaults and may replace them, such as the limit of 5000, while styles are merged with
 * the caller's last.
 */
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { fontFamilySetup } from '../text/CText';

// Phones do so by themselves; this is the browser's word for it.
export const AS_HIGH_AS_ITS_WORDS = { fieldSizing: 'content' } as TextStyle;

export interface GrowingInputProps extends TextInputProps {
  /**
   * Required here, though optional in `TextInputProps`: it is also the name that is heard unless
   * an `aria-label` is given.
   */
  placeholder: string;
  ref?: Ref<React.ComponentRef<typeof TextInput>>;
}

/** Several lines, as high as they need. */
export const GrowingInput = ({ style, placeholder, ...props }: GrowingInputProps) => (
  <TextInput
    multiline
    maxLength={5000}
    placeholder={placeholder}
    aria-label={placeholder}
    placeholderTextColor={THEME.COLOR.black3}
    selectionColor={THEME.PRIMARY_COLOR}
    {...props}
    style={[styles.field, AS_HIGH_AS_ITS_WORDS, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    padding: 0,
    textAlignVertical: 'top',
    fontFamily: fontFamilySetup.montserratMedium,
    color: THEME.COLOR.black,
    outlineWidth: 0,
  },
});
