import { useEffect } from 'react';
import { openBackendSocket } from '@/lib/backend/socket';
import type { Socket } from '@/platform/socket';
import { type AppDispatch, useAppDispatch, useAppSelector } from '@/state/store';
import { receiveTaskMessage, refreshTasks } from '@/state/tasks/activity';

// One line for all screens that show tasks, open as long as there is such a screen.
let line: Socket | null = null;
let screens = 0;

function listen(dispatch: AppDispatch): () => void {
  screens += 1;
  line ??= openBackendSocket('task', {
    onMessage: (message) => dispatch(receiveTaskMessage(message)),
    // What happened while nobody listened.
    onOpen: refreshTasks,
  });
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
