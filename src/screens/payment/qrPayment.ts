import { useEffect, useEffectEvent, useRef } from 'react';
import { cancelTryPaymentProcessAPI, trackTryToProcessPaymentAPI } from '@/api/prepayment';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { goBack, type ScreenProps } from '@/lib/navigation';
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

/** 90 minutes are 90:00. */
export const writeCountdown = (seconds: number): string =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');

/**
 * One way out, by whichever key the customer leaves: what has to happen first happens once. Screens that close because
 * the payment is settled go at once.
 */
export function useWayOut(
  navigation: ScreenProps<'PayWithQRCode' | 'PayWithQRCodeString'>['navigation'],
  onLeave: (leave: () => void) => void,
): void {
  const isLeaving = useRef(false);
  const intercept = useEffectEvent((event: { data: { action: { type: string } }; preventDefault: () => void }) => {
    if (isLeaving.current || !['GO_BACK', 'POP'].includes(event.data.action.type)) return;
    event.preventDefault();
    onLeave(() => {
      if (isLeaving.current) return;
      isLeaving.current = true;
      goBack();
    });
  });
  useEffect(() => {
    // A swipe would take the screen away before anybody is asked.
    navigation.setOptions({ gestureEnabled: false });
    return navigation.addListener('beforeRemove', (event) => intercept(event));
  }, [navigation]);
}
