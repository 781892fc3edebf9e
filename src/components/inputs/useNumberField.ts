import { useState } from 'react';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import { editField, type NumberRules, readField, writeField } from '@/lib/tools/typedNumber';

export interface NumberFieldOptions extends Omit<NumberRules, 'country'> {
  /** Of a task that the number is about; the selected country if left out. */
  country?: IsoCode;
  /** 0 while the field is empty. */
  value: number;
  onChange: (value: number) => void;
}

interface NumberField {
  value: string;
  onChangeText: (text: string) => void;
  /** Shows what was understood. Returns whether that differs from what was typed. */
  settle: () => boolean;
  /** Whether ",000" belongs behind the text. */
  showsZeros: boolean;
}

/** The text of a field for a number. See `typedNumber.ts` for how it is read. */
export function useNumberField({ value, onChange, ...options }: NumberFieldOptions): NumberField {
  const rules: NumberRules = { ...options, country: options.country ?? getIsoCodeGlobal() };
  const [typed, setTyped] = useState('');
  const written = writeField(value, rules);
  const shown = readField(typed, rules) === value ? typed : written;
  return {
    value: shown,
    onChangeText: (text) => {
      const next = editField(shown, text, rules);
      setTyped(next);
      onChange(readField(next, rules));
    },
    settle: () => {
      setTyped(written);
      return shown !== written;
    },
    showsZeros: Boolean(rules.hasZeros) && /^[\d,]+$/.test(shown),
  };
}
