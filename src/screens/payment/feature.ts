import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { IsoCode } from '@/lib/constants/countries.ts';
import type { PaymentMethod, PaymentPurpose } from '@/lib/constants/payments.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { Screens } from '@/lib/navigation';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import type { GatewayRoutes } from '@/state/payments/gateways';

export type BankInfo = NonNullable<PaymentMethodOption['bankInfo']>;

declare module '@/lib/navigation' {
  interface RouteParams extends Omit<GatewayRoutes, 'BankTransferInfo' | 'BankInfoSubscription'> {
    PaymentMethod: {
      /** Gets the choice; the chooser closes by itself. */
      callback: (option: PaymentMethodOption) => void;
      /** What is chosen now. */
      paymentMethod?: Partial<PaymentMethodOption>;
      type: PaymentPurpose;
      /** Where it is paid, when that is not the app’s own country. */
      isoCode?: IsoCode;
      price?: number;
      /** When it is not empty, only these can be chosen. */
      whitelist?: readonly PaymentMethod[];
      blacklist?: readonly PaymentMethod[];
      entryPoint?: TrackingScreenNames;
      /** Some services take cash from newcomers, others don't. */
      serviceName?: ServiceName;
      isSubscription?: boolean;
    };
    BankList: { bankInfo?: BankInfo; callback?: (bank: BankInfo) => void } | undefined;
    /** How the payment of a booking stands, or what a message says of another one. */
    PaymentResult: { date?: number } & ({ taskId: string } | { taskId?: undefined; content: string; method?: string });
  }
}

// Who pays, and where to, only the app says: none of these but the last lets a message in.
export const payment: Screens = {
  PaymentMethod: () => import('./PaymentMethod'),
  BankList: () => import('./BankList'),
  WebviewForPayment: () => import('./PaymentWebView'),
  VTCPayWebview: () => import('./PaymentWebView'),
  PaymentConfirmedAppToApp: () => import('./PaymentConfirmedAppToApp'),
  PayWithQRCode: () => import('./PayWithQRCode'),
  PayWithQRCodeString: () => import('./PayWithQRCodeString'),
  PaymentResult: {
    load: () => import('./PaymentResult'),
    outside: ({ taskId, content, date = '', paymentMethod: method }) => {
      const when = { date: new Date(Number(date) || date).getTime() || undefined };
      return taskId ? { taskId, ...when } : content && { content, method, ...when };
    },
    isPersonal: true,
  },
};
