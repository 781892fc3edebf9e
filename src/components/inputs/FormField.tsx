import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { CTextInput, type CTextInputHandle, type CTextInputProps } from './CTextInput';

export interface FormFieldRow
  extends Pick<CTextInputProps, 'autoComplete' | 'textContentType' | 'inputMode' | 'maxLength'> {
  label: TextKey;
  /** How a typed or pasted text is written. */
  write?: (text: string) => string;
  isRight?: (text: string) => boolean;
  error?: TextKey;
  /** Stands in the empty field, and in the error as `t`. */
  example?: string;
  isRequired?: boolean;
}

type FormFieldProps = Omit<CTextInputProps, 'label'> & FormFieldRow;

/** A field of a form that is sent as a whole. Says what is wrong when the customer has left it, not while typing. */
export function FormField({
  label,
  write,
  isRight,
  error,
  example,
  isRequired = false,
  value = '',
  onChangeText,
  containerStyle,
  ...props
}: FormFieldProps) {
  const { t } = useTranslations();
  const input = useRef<CTextInputHandle>(null);
  const isWrong = value !== '' && isRight?.(value) === false;
  const problem =
    isRequired && !value.trim() ? t('THIS_FIELD_IS_REQUIRED') : isWrong && error ? t(error, { t: example }) : null;
  return (
    <CTextInput
      ref={input}
      label={t(label)}
      // The error shows where there is a rule; ours are checked here.
      validType="own"
      placeholder={example}
      {...props}
      value={value}
      isRequired={isRequired}
      problem={problem}
      onChangeText={(text) => onChangeText?.(write ? write(text) : text)}
      onBlur={() => input.current?.setError(isWrong ? problem : null)}
      containerStyle={[styles.field, containerStyle]}
      labelStyle={styles.label}
    />
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 0, paddingVertical: 0, marginBottom: THEME.MARGIN.large },
  label: { marginBottom: THEME.MARGIN.small2 },
});
