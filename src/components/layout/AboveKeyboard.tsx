import type { ComponentProps } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { useInsets } from './BlockView';

interface AboveKeyboardProps
  extends Omit<ComponentProps<typeof KeyboardAvoidingView>, 'behavior' | 'keyboardVerticalOffset'> {
  /** Points to keep between the keyboard and the padding that its children have for the home bar. */
  gap?: number;
}

/** Keeps its children above the keyboard. Their padding for the home bar lies below the keyboard's upper edge. */
export function AboveKeyboard({ gap = 0, ...props }: AboveKeyboardProps) {
  const { bottom } = useInsets();
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={gap - bottom} {...props} />;
}
