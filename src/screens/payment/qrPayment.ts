import { useEffect, useEffectEvent } from 'react';
import { cancelTryPaymentProcessAPI, trackTryToProcessPaymentAPI } from '@/api/prepayment';
import { useTimeLeft } from '@/components/blocks/useCountdown';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import type { PrepaymentResult } from '@/lib/records/money.ts';
import { onScreenshot } from '@/platform/screenshots';
import { withLoading } from '@/state/app/app';

/** What the backend hears of a code on the screen; nothing where no booked task is paid with it. */
export const codeReports = (taskId: string | undefined, paymentMethod: PaymentMethod) => ({
  /** The customer is about to pay. */
  track: () => void (taskId && trackTryToProcessPaymentAPI({ taskId, paymentMethod })),
  /** The customer gives up. */
  cancel: async () => {
    if (taskId) await withLoading(() => cancelTryPaymentProcessAPI({ taskId, paymentMethod }));
  },
});

/** Who takes a picture of the code is about to pay with it, as who saves it. */
export function useScreenshots(isWanted: boolean, onTaken: () => void): void {
  const taken = useEffectEvent(onTaken);
  useEffect(() => {
    if (!isWanted) return;
    let end = (): void => {};
    let isGone = false;
    void PermissionHelpers.checkRequestPhotoLibrary({
      onGranted() {
        if (!isGone) end = onScreenshot(() => taken());
      },
    });
    return () => {
      isGone = true;
      end();
    };
  }, [isWanted]);
}

/** Whole seconds until a code expires. Codes without a time limit come with 0 or an empty text: undefined. */
export const useCodeTimeLeft = ({ expiryTimer }: PrepaymentResult): number | undefined =>
  useTimeLeft(Number(expiryTimer) || undefined);

/** 90 minutes are 90:00. */
export const writeCountdown = (seconds: number): string =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
