/*
 * Draws a bordered box around a multi-line `TextInput`, with up to two lines of text below it. The
 * caller's `problem` goes through `useNeed`, and its `isTold` decides when the red border, the
 * invalid mark, the hint and the message appear, all four together. The text itself stays with the
 * caller: nothing here keeps a copy, and `value` is read only to see whether the limit is reached.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { fontFamilySetup } from '../text/textStyle';
import { Lack, useHeardName, useNeed } from './needs';
import { useFocus } from './useFocus';

export interface AreaInputProps extends Omit<TextInputProps, 'style'> {
  height?: number;
  /** Takes the room that is left, if there is more. */
  grows?: boolean;
  /** What is wrong with the text: said once the form is to be sent. */
  problem?: string | false;
  isRequired?: boolean;
  style?: StyleProp<TextStyle>;
  ref?: Ref<React.ComponentRef<typeof TextInput>>;
}

/** A box for notes of several lines. */
export function AreaInput({
  ref,
  height = 120,
  grows,
  problem,
  isRequired,
  style,
  onFocus,
  onBlur,
  ...props
}: AreaInputProps) {
  const { t } = useTranslations();
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  // The caller's ref gets the inner `TextInput` itself. It can't simply be passed down, because
  // `useNeed` needs `field` as well.
  useImperativeHandle(ref, () => field.current!);
  const [isFocused, focusHandlers] = useFocus({ onFocus, onBlur });
  const { isTold, isHeard, place } = useNeed(Boolean(problem), field);
  // This name is set after the spread props and so replaces the caller's `aria-label`, which is
  // why that has to be read here, ahead of the placeholder.
  const heardName = useHeardName(props['aria-label'] ?? props.placeholder, isRequired);
  // Room for the same number of lines when the customer has enlarged the text: at a scale of 1.5,
  // 120 becomes 180. With `grows` it is the least height, otherwise the fixed one.
  const own = height * textScale();
  // Without `maxLength` the limit is infinite, so the notice below stays away. With a limit of 500
  // it shows from the 500th character on.
  const { value = '', maxLength = Number.POSITIVE_INFINITY } = props;
  return (
    <BlockView ref={place} style={grows && styles.grows}>
      <BlockView
        style={[
          styles.box,
          grows ? { flexGrow: 1, minHeight: own } : { height: own },
          isFocused && { borderColor: THEME.PRIMARY_COLOR },
          isTold && { borderColor: THEME.COLOR.red },
        ]}
      >
        <TextInput
          placeholderTextColor={THEME.COLOR.grey}
          selectionColor={THEME.PRIMARY_COLOR}
          {...props}
          {...{ 'aria-invalid': isTold }}
          accessibilityHint={(isTold && problem) || undefined}
          aria-label={heardName}
          ref={field}
          multiline
          {...focusHandlers}
          style={[styles.text, style]}
        />
      </BlockView>
      {isTold ? <Lack isHeard={isHeard}>{problem}</Lack> : null}
      {value.length >= maxLength ? (
        // The end of a pasted text may be missing.
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} role="status" margin={{ top: 4 }}>
          {t('AREA_INPUT.FULL', { t: maxLength })}
        </CText>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  grows: { flexGrow: 1 },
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
