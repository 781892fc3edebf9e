import type { RefObject } from 'react';
import type { Text } from 'react-native';

type TextRef = RefObject<React.ComponentRef<typeof Text> | null>;

/** Phones shrink a text to its box by themselves. Browsers need the text for it, at this size. */
export const useFit = (_size: number | false): TextRef | undefined => undefined;
