import { addListener, initial, setItems } from 'expo-quick-actions';
import { takeRestartMark } from '../restart/mark';
import type { QuickActions } from './types';

let isFirst = true;

export const quickActions: QuickActions | undefined = {
  offer: (actions) => void setItems([...actions]).catch(() => {}),
  listen(onChosen) {
    if (isFirst) {
      isFirst = false;
      // The phone names what has started the app until that is closed: after a log-out it would be followed again.
      void takeRestartMark().then((isRestart) => !isRestart && initial && onChosen(initial.id));
    }
    const subscription = addListener(({ id }) => onChosen(id));
    return () => subscription.remove();
  },
};
