import { slice } from '@/state/slice';

export interface CallNote {
  id: string;
  chatId?: string;
  taskId?: string;
}

declare module '@/state/slice' {
  interface RootState {
    callNoteReducer?: { open: CallNote | null };
  }
}

/** The customer's own call that its chat does not know of yet. It is saved, for the app may be closed meanwhile. */
export const callNote = slice(
  'callNoteReducer',
  { of: 'customer', saved: true },
  { open: null },
  {
    setOpenNote: 'open',
  },
);
