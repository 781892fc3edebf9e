/*
 * Draws a `TextInput` whose placeholder stays readable with large text. Usually the placeholder is
 * simply handed on; otherwise it is left out of the input and drawn over it as shrinking text. The
 * caller has to pass `value`, because that drawn hint goes only when `value` is not empty.
 */
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

type LineInputProps = TextInputProps & { ref?: Ref<React.ComponentRef<typeof TextInput>> };

/** What is typed is in one line, and so is its hint: a large one shrinks until it is seen whole. */
export function LineInput({ placeholder, placeholderTextColor, ...props }: LineInputProps) {
  if (!isTextLarge() || props.multiline || !placeholder) {
    return <TextInput placeholder={placeholder} placeholderTextColor={placeholderTextColor} {...props} />;
  }
  // The hint has to start where the typed text does, so it takes the field's own side padding, or
  // `padding` if there is none.
  const { fontSize, padding, paddingHorizontal = padding }: TextStyle = StyleSheet.flatten(props.style) ?? {};
  return (
    <BlockView flex>
      <TextInput {...props} />
      {props.value ? null : (
        <BlockView vertical style={[styles.hint, { paddingHorizontal }]}>
          <CText
            aria-hidden
            adjustsFontSizeToFit
            size={fontSize}
            numberOfLines={1}
            style={{ color: placeholderTextColor }}
          >
            {placeholder}
          </CText>
        </BlockView>
      )}
    </BlockView>
  );
}

/**
 * Touches go through the hint to the field beneath it.
 */
const styles = StyleSheet.create({ hint: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
