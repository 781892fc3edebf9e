import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Whether a field has the focus. It takes the handlers in place of the caller's, which they call. */
export function useFocus({ onFocus, onBlur }: FocusHandlers): [isFocused: boolean, handlers: FocusHandlers] {
  const [isFocused, setFocused] = useState(false);
  return [
    isFocused,
    {
      onFocus: (event) => {
        setFocused(true);
        onFocus?.(event);
      },
      onBlur: (event) => {
        setFocused(false);
        onBlur?.(event);
      },
    },
  ];
}
