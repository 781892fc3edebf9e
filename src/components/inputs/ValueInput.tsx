import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { fontFamilySetup } from '../text/textStyle';
import { CTextInput, type CTextInputHandle, type CTextInputProps } from './CTextInput';

export interface ValueInputProps
  extends Pick<
    CTextInputProps,
    | 'value'
    | 'placeholder'
    | 'problem'
    | 'isRequired'
    | 'onChangeText'
    | 'onBlur'
    | 'maxLength'
    | 'autoFocus'
    | 'selectTextOnFocus'
    | 'testID'
  > {
  /** What the value is, or its currency; stands before it. */
  label: string;
  /** For screen readers, where the label alone says too little. */
  name?: string;
  /** For numbers, which `NumberInput` reads. */
  isAmount?: boolean;
  ref?: React.Ref<Pick<CTextInputHandle, 'focus'>>;
}

/** A short value that is typed beside its label. */
export function ValueInput({ ref, label, name = label, isAmount = false, ...props }: ValueInputProps) {
  const field = useRef<CTextInputHandle>(null);
  const focus = () => field.current?.focus();
  useImperativeHandle(ref, () => ({ focus }));
  return (
    <CTextInput
      {...props}
      ref={field}
      // The currency stands in no amount that is typed.
      aria-label={isAmount ? `${name}, ${label}` : name}
      keyboardType={isAmount ? 'number-pad' : undefined}
      leftIcon={
        <BlockView row horizontal gap={12} padding={{ left: 15 }} aria-hidden>
          <CText color={THEME.COLOR.black3} onPress={focus} style={styles.label}>
            {label}
          </CText>
          <BlockView width={1} height={20} backgroundColor={THEME.BORDER_LIGTH_GRAY} />
        </BlockView>
      }
      containerStyle={styles.container}
      inputStyle={[styles.value, isAmount && styles.amount]}
    />
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 0, paddingVertical: 0 },
  // Numbered labels under one another are equally wide.
  label: { fontVariant: ['tabular-nums'] },
  value: { paddingHorizontal: 12, fontSize: THEME.FONT_SIZE.medium },
  amount: { fontFamily: fontFamilySetup.montserratBold, fontWeight: '600', fontSize: THEME.FONT_SIZE.medium2 },
});
