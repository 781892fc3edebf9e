import { useEffect, useEffectEvent } from 'react';
import { openBackendSocket } from '@/lib/backend/socket';
import type { Socket } from '@/platform/socket';
import { type AppDispatch, useAppDispatch, useAppSelector } from '@/state/store';
import { receiveTaskMessage } from '@/state/tasks/activity';

// One line for all screens that show tasks, open as long as there is such a screen.
let line: Socket | null = null;
const catchUps = new Set<() => void>();

function listen(dispatch: AppDispatch, catchUp: () => void): () => void {
  catchUps.add(catchUp);
  line ??= openBackendSocket('task', {
    onMessage: (message) => dispatch(receiveTaskMessage(message)),
    onOpen: () => {
      for (const tell of catchUps) tell();
    },
  });
  return () => {
    catchUps.delete(catchUp);
    if (catchUps.size) return;
    line?.close();
    line = null;
  };
}

/** Hears of every change of the customer's tasks. `onOpen` loads what happened while nobody listened. */
export function useTaskSocket(isNeeded: boolean, onOpen: () => void): void {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.app.user?._id);
  const catchUp = useEffectEvent(onOpen);
  useEffect(() => (isNeeded && userId ? listen(dispatch, () => catchUp()) : undefined), [isNeeded, userId, dispatch]);
}
