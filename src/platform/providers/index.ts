import { NativeEventEmitter, NativeModules } from 'react-native';
import type { Provider, VnpayOptions } from './types';

export type * from './types';

type NativePart = ConstructorParameters<typeof NativeEventEmitter>[0] & Record<string, (...values: unknown[]) => void>;

const { VnpayMerchant, PayZaloBridge } = NativeModules as Record<string, NativePart | undefined>;

const hear =
  (part: NativePart | undefined, event: string, field: string): Provider<never>['listen'] =>
  (onResult) => {
    if (!part) return () => {};
    const subscription = new NativeEventEmitter(part).addListener(event, (result: unknown) =>
      onResult((result as Record<string, unknown> | null)?.[field]),
    );
    return () => subscription.remove();
  };

export const vnpay: Provider<VnpayOptions> = {
  isThere: Boolean(VnpayMerchant),
  pay: (order) =>
    VnpayMerchant?.show?.(
      order.scheme,
      order.isSandbox,
      order.paymentUrl,
      order.tmn_code,
      order.backAlert,
      order.title,
      order.titleColor,
      order.beginColor,
      order.endColor,
      order.iconBackName,
    ),
  listen: hear(VnpayMerchant, 'PaymentBack', 'resultCode'),
};

/** Pays the order of a token. */
export const zaloPay: Provider<string> & { install(): void } = {
  isThere: Boolean(PayZaloBridge),
  pay: (token) => PayZaloBridge?.payOrder?.(token),
  install: () => PayZaloBridge?.installApp?.(),
  listen: hear(PayZaloBridge, 'EventPayZalo', 'returnCode'),
};
