import { type RefObject, useLayoutEffect, useRef } from 'react';

/** The browser's own field; phones have none of this. */
interface BrowserField {
  value: string;
  selectionEnd: number | null;
  setSelectionRange(start: number, end: number): void;
}
const isBrowserField = (field: unknown): field is BrowserField =>
  typeof field === 'object' && field !== null && 'setSelectionRange' in field;

/**
 * Keeps the caret between the same digits when an amount regroups while it is typed. Phones keep its distance from the
 * end by themselves; browsers throw it to the end.
 */
export function useCaret(field: RefObject<unknown>, shown: string): { remember: () => void } {
  const fromEnd = useRef<number | null>(null);
  useLayoutEffect(() => {
    const input = field.current;
    if (fromEnd.current === null || !isBrowserField(input)) return;
    const caret = Math.max(input.value.length - fromEnd.current, 0);
    fromEnd.current = null;
    if (caret !== input.selectionEnd) input.setSelectionRange(caret, caret);
  }, [field, shown]);
  return {
    remember: () => {
      const input = field.current;
      if (isBrowserField(input) && input.selectionEnd !== null) {
        fromEnd.current = input.value.length - input.selectionEnd;
      }
    },
  };
}
