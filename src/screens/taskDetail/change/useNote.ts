import { useState } from 'react';

/** A note that the customer writes over the one of the moment. */
export function useNote(stored = '') {
  const [typed, type] = useState<{ text: string; over: string }>();
  return {
    note: typed?.text ?? stored,
    /** What was there when the customer began to write; until then, what is there now. */
    before: typed?.over ?? stored,
    setNote: (text: string) => type(text === stored ? undefined : { over: typed?.over ?? stored, text }),
  };
}
