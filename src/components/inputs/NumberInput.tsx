/*
 * Joins `useNumberField`, which turns text into a number and back, to the drawing of `ValueInput`.
 * The caller deals in numbers only; the text on the screen comes from the hook.
 */
import { writeMoney } from '@/lib/tools/money';
import { say } from '@/platform/focus';
import { type NumberFieldOptions, useNumberField } from './useNumberField';
import { ValueInput, type ValueInputProps } from './ValueInput';

type NumberInputProps = NumberFieldOptions & Omit<ValueInputProps, 'value' | 'onChangeText' | 'isAmount' | 'maxLength'>;

/** A number beside its label, which is the currency if the number is money. */
export function NumberInput({
  unit,
  country,
  maxDigits,
  value,
  onChange,
  onBlur,
  ...props
}: Omit<NumberInputProps, 'hasZeros'>) {
  const { settle, ...field } = useNumberField({ unit, country, maxDigits, value, onChange });
  return (
    <ValueInput
      {...props}
      value={field.value}
      onChangeText={field.onChangeText}
      isAmount
      onBlur={(event) => {
        // `settle` runs whenever the field is left, whatever the unit, so it has to stay first in
        // the condition. Its answer decides whether an amount of money is also spoken.
        if (settle() && unit === 'money') say(writeMoney(value, props.label));
        onBlur?.(event);
      }}
    />
  );
}
