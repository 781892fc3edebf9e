import { useEffect } from 'react';
import { listenToPushMessages } from '@/state/outside/pushMessages';
import { useNotificationSocket } from '@/state/outside/useNotificationSocket';

/** Answers to push messages and to what the backend tells while the app is open. Shows nothing of its own. */
export function LiveEvents() {
  useNotificationSocket();
  useEffect(listenToPushMessages, []);
  return null;
}
