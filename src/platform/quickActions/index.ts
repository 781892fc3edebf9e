import { addListener, initial, setItems } from 'expo-quick-actions';
import type { QuickActions } from './types';

let launching = initial;

export const quickActions: QuickActions | undefined = {
  offer: (actions) => void setItems([...actions]).catch(() => {}),
  listen(onChosen) {
    if (launching) onChosen(launching.id);
    launching = undefined;
    const subscription = addListener(({ id }) => onChosen(id));
    return () => subscription.remove();
  },
};
