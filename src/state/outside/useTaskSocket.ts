import { useEffect } from 'react';
import { openBackendSocket } from '@/lib/backend/socket';
import type { Socket } from '@/platform/socket';
import { type AppDispatch, useAppDispatch, useAppSelector } from '@/state/store';
import { receiveTaskMessage, refreshTasks } from '@/state/tasks/activity';

// One line for all screens that show tasks, open as long as there is such a screen.
let line: Socket | null = null;
let screens = 0;

/** A socket that opens this quickly has missed nothing: the tasks on the screen are as new. */
const QUICK_MS = 500;

function openTaskSocket(dispatch: AppDispatch): Socket {
  const startedAt = Date.now();
  let wasOpen = false;
  return openBackendSocket('task', {
    onMessage: (message) => dispatch(receiveTaskMessage(message)),
    onOpen: () => {
      // Tasks may have changed while the app was not connected.
      if (wasOpen || Date.now() - startedAt > QUICK_MS) refreshTasks();
      wasOpen = true;
    },
  });
}

function listen(dispatch: AppDispatch): () => void {
  screens += 1;
  line ??= openTaskSocket(dispatch);
  return () => {
    screens -= 1;
    if (screens) return;
    line?.close();
    line = null;
  };
}

/** Keeps the customer's tasks as they are, on every screen that shows them. */
export function useTaskSocket(isNeeded = true): void {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.app.user?._id);
  useEffect(() => (isNeeded && userId ? listen(dispatch) : undefined), [isNeeded, userId, dispatch]);
}
