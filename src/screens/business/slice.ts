import { slice } from '@/state/slice';

interface TransfersState {
  /** The last transfer, as long as nobody has answered it: what it was, and what the company has once it has gone through. */
  open: { path: string; wish: string; remain: number } | null;
}

declare module '@/state/slice' {
  interface RootState {
    companyTransfers?: TransfersState;
  }
}

export const transfers = slice(
  'companyTransfers',
  { of: 'customer', saved: true },
  { open: null },
  { setOpen: 'open' },
);
