import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { buildKey } from '@/platform/keys';
import { type VnpayOptions, vnpay, zaloPay } from '@/platform/providers';
import type { PaymentFlow } from '@/state/payments/gateways';
import { awaitApproval, settlePayment } from '@/state/payments/outcomes';
import type { AppThunk } from '@/state/store';

// Providers whose own part in the app takes the payment and says how it went.

const CODE_IS_PRODUCTION = '1';

const withoutHash = (color: string): string => color.replaceAll('#', '');

export const VnpayMerchantHelper = {
  async show(options: Partial<VnpayOptions>): Promise<void> {
    const { VNPAY } = await getRemoteConfigSetting();
    const order: VnpayOptions = {
      scheme: 'vindaro',
      isSandbox: buildKey('VN_PAY_ENVIRONMENT') !== CODE_IS_PRODUCTION,
      tmn_code: VNPAY?.tmnCode ?? '',
      iconBackName: 'backicon',
      beginColor: '#ffffff',
      endColor: '#ffffff',
      titleColor: '#000000',
      paymentUrl: '',
      title: '',
      backAlert: '',
      ...options,
    };
    const { titleColor, beginColor, endColor } = order;
    vnpay.pay({
      ...order,
      titleColor: withoutHash(titleColor),
      beginColor: withoutHash(beginColor),
      endColor: withoutHash(endColor),
    });
  },
};

type Meaning = 'paid' | 'open' | 'missing' | 'refused';

/** What the providers' codes mean; all others are refusals. */
const CODES = {
  VN_PAY: { 97: 'paid', '-1': 'open', 10: 'open', 99: 'open' },
  ZALO_PAY: { 1: 'paid', '-1': 'missing' },
} satisfies Record<string, Record<string, Meaning>>;

export type ProviderWithApp = keyof typeof CODES;

/** What the provider says of a task or a voucher, the backend says better: only refusals are told here. */
export const hearProvider =
  (method: ProviderWithApp, code: unknown, flow: PaymentFlow): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const codes: Record<string, Meaning | undefined> = CODES[method];
    const meaning = codes[Number.parseInt(String(code), 10)] ?? 'refused';
    if (meaning === 'missing') {
      const answers = { later: 'ANSWER.NOT_NOW', install: 'INSTALL_APP' } as const;
      if ((await ask('LBL_REQUIRED_INSTALL_ZALO_PAY_APP', answers)) === 'install') zaloPay.install();
    } else if (meaning === 'refused') {
      // The customer can go on with the same order.
      await dispatch(settlePayment(flow.paymentId, false, () => tell('TRANSACTION_REJECTED')));
    } else if (meaning === 'paid' && (flow.type === 'TOPUP' || flow.type === 'RECHARGE')) {
      await dispatch(awaitApproval(flow, 'TOP_UP_PAYMENT_CARD_SUCCESS'));
    }
  };
