import type { ReactNode } from 'react';

/** What is written in a text. */
export const wordsOf = (content: ReactNode): string =>
  Array.isArray(content)
    ? content.map(wordsOf).join('')
    : typeof content === 'string' || typeof content === 'number'
      ? String(content)
      : '';
