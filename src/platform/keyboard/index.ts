import { Keyboard } from 'react-native';

/** Calls back when the keyboard has come or gone. Returns what ends that. */
export function onKeyboard(listener: (isOpen: boolean) => void): () => void {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', () => listener(true)),
    Keyboard.addListener('keyboardDidHide', () => listener(false)),
  ];
  return () => {
    for (const one of listeners) one.remove();
  };
}
