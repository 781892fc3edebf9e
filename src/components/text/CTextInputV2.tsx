/*
 * Draws a text field with an optional label above it, slots on either side and an error line
 * below. The caller's props reach the inner TextInput after the defaults and can change them,
 * while the error state and the style are written last. A non-empty errorText marks the field as
 * invalid and ties it to the error line by id.
 */
import { type ComponentProps, type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextStyle, type ViewStyle } from 'react-native';
import { Colors, FontsFamily } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CTextV2 } from './CTextV2';

/**
 * The native style prop is left out because three boxes can be styled: the whole block, the row
 * with the slots, and the input itself.
 */
export interface CTextInputV2Props extends Omit<ComponentProps<typeof TextInput>, 'style'> {
  title?: string;
  isRequired?: boolean;
  errorText?: string;
  /** Keeps the line of the error, so that nothing moves when one appears. */
  isShowError?: boolean;
  spacing?: number;
  left?: ReactNode;
  right?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** A labelled field of the second generation. */
export function CTextInputV2({
  title,
  isRequired = false,
  errorText,
  isShowError = true,
  spacing = THEME.MARGIN.large,
  left,
  right,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  ...props
}: CTextInputV2Props) {
  // Each mounted field gets an id of its own, so two fields on a screen don't point at the same
  // error.
  const errorId = useId();
  return (
    <BlockView margin={{ bottom: spacing }} style={containerStyle}>
      {title && (
        <CTextV2 bold margin={{ bottom: THEME.MARGIN.tiny2 }}>
          {title}
          {isRequired && <CTextV2 color={Colors.error}> *</CTextV2>}
        </CTextV2>
      )}
      <BlockView
        row
        horizontal
        padding={{ horizontal: THEME.MARGIN.medium2, vertical: THEME.MARGIN.small3 }}
        backgroundColor={Colors.background}
        radius={4}
        style={inputContainerStyle}
      >
        {left}
        <TextInput
          aria-label={title}
          autoCorrect={false}
          caretHidden={false}
          returnKeyType="done"
          placeholderTextColor={Colors.gray05}
          underlineColorAndroid="transparent"
          {...props}
          {...{ 'aria-invalid': Boolean(errorText), 'aria-describedby': errorText ? errorId : undefined }}
          style={[styles.input, inputStyle]}
        />
        {right}
      </BlockView>
      {isShowError && (
        <BlockView margin={{ top: THEME.MARGIN.tiny2 }} style={styles.error}>
          <CTextV2 id={errorId} color={Colors.error} size={THEME.FONT_SIZE.medium} aria-live="polite">
            {errorText}
          </CTextV2>
        </BlockView>
      )}
    </BlockView>
  );
}

/**
 * The error box is 20 high even when empty, which holds its line. A minWidth of 0 lets the input
 * shrink beside the slots, where browsers would otherwise keep its natural width.
 */
const styles = StyleSheet.create({
  error: { minHeight: 20 },
  input: { fontFamily: FontsFamily.regular, fontSize: THEME.FONT_SIZE.medium2, flex: 1, minHeight: 24, minWidth: 0 },
});
