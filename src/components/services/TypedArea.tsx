import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { CTextInput, type CTextInputHandle } from '../inputs/CTextInput';
import { useNumberField } from '../inputs/useNumberField';
import { CText } from '../text/CText';

interface TypedAreaProps {
  /** What is so large, for screen readers. */
  name: string;
  /** In square metres; 0 while there is none. */
  area: number;
  /** With each digit: buttons can be pressed while the keyboard is still open. */
  onChange: (area: number) => void;
  onLeave?: () => void;
  /** Nobody comes for less. The field says so once it is left. */
  least?: number;
  isRequired?: boolean;
  digits?: number;
  autoFocus?: boolean;
  testID?: string;
}

/** An area in the customer's own number. */
export function TypedArea({ name, area, onChange, onLeave, least = 0, digits = 4, ...props }: TypedAreaProps) {
  const { t } = useTranslations();
  const field = useRef<CTextInputHandle>(null);
  const { value, onChangeText, settle } = useNumberField({
    unit: 'area',
    maxDigits: digits,
    value: area,
    onChange,
  });
  const tooSmall = area > 0 && area < least ? t('INDUSTRIAL.ERROR_AREA_MIN', { min: least }) : null;
  const check = () => field.current?.setError(tooSmall);
  const checkAgain = useEffectEvent(check);
  // Another city may want more, and a screen may open again with what was typed before.
  useEffect(() => checkAgain(), [least]);

  return (
    <CTextInput
      {...props}
      ref={field}
      aria-label={name}
      placeholder={least ? t('INDUSTRIAL.ENTER_AREA_MIN', { min: least }) : t('INDUSTRIAL.ENTER_AREA')}
      // Without a rule, the field shows no error.
      validType="own"
      problem={tooSmall ?? (props.isRequired && !area && t('THIS_FIELD_IS_REQUIRED'))}
      keyboardType="number-pad"
      value={value}
      onChangeText={onChangeText}
      onBlur={() => {
        settle();
        check();
        onLeave?.();
      }}
      rightIcon={<CText color={THEME.COLOR.black3}>{t('AREA_ITEM', { t: '' }).trim()}</CText>}
      rightIconContainerStyle={styles.unit}
      containerStyle={styles.container}
    />
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 0, paddingVertical: 0 },
  unit: { paddingRight: THEME.MARGIN.medium2 },
});
