/*
 * Keeps whether the scanner's instructions were read or waived. Resetting restores the first state
 * except for doNotShowAgain: with both flags true, seen turns false and the other stays true.
 */
import { slice } from '@/state/slice';

interface QrCodeState {
  /** How it works has been read, in this visit of the screen. */
  seen: boolean;
  doNotShowAgain: boolean;
}

declare module '@/state/slice' {
  interface RootState {
    qrCode?: QrCodeState;
  }
}

const first: QrCodeState = { seen: false, doNotShowAgain: false };

export const qrCode = slice(
  'qrCode',
  { of: 'phone', saved: true },
  first,
  {
    setSeenQR: ['seen', true],
    setDoNotShowAgain: ['doNotShowAgain', true],
  },
  (state, { type }) => (type === 'QR_CODE/RESET_STATE' ? { ...first, doNotShowAgain: state.doNotShowAgain } : state),
);
export const { setSeenQR, setDoNotShowAgain } = qrCode.actions;
export const resetState = () => ({ type: 'QR_CODE/RESET_STATE' });
