import type { Provider, VnpayOptions } from './types';

export type * from './types';

// Browsers pay on the providers' pages.
const absent = { isThere: false, pay: () => {}, listen: () => () => {} };

export const vnpay: Provider<VnpayOptions> = absent;
export const zaloPay: Provider<string> & { install(): void } = { ...absent, install: () => {} };
