import { useRef, useState } from 'react';
import { DataNotFound } from '@/components/blocks/StatePage';
import { Screen } from '@/components/layout/Screen';
import { LottieLoading } from '@/components/panels/LottieLoading';
import { tell } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { closeScreens, go, goBack, type ScreenProps } from '@/lib/navigation';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { WebPage } from '@/platform/webPage';
import { OWN_POST_MESSAGE } from '@/platform/webPage/ownPostMessage';
import type { PaymentUse } from '@/state/payments/gateways';
import { isNews, OWN_MONEY } from '@/state/payments/outcomes';
import { getFinancialAccount } from '@/state/payments/wallet';
import { useAppDispatch } from '@/state/store';
import { PaymentSocket } from './PaymentSocket';

type Outcome = 'paid' | 'review' | 'failed';

/** What a bank's page says; undefined for whatever else it posts. */
export function readOutcome(text: string): Outcome | undefined {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    return undefined;
  }
  const status = (message as { status?: unknown } | null)?.status;
  if (typeof status !== 'string' && typeof status !== 'number') return undefined;
  return ({ 1: 'paid', 7: 'review' } as Partial<Record<string, Outcome>>)[String(status)] ?? 'failed';
}

interface Ending {
  texts: Record<Outcome, PlainKey>;
  movesMoney?: boolean;
  /** Where the customer goes after reading it. */
  leave: (outcome: Outcome, response?: () => void) => void;
}

/** Whose outcome the page tells; that of all others comes from the backend. */
const ENDINGS: { [Use in PaymentUse]?: Ending } = {
  TOPUP: {
    texts: { paid: 'TOP_UP_PAYMENT_SUCCESS', review: 'TOP_UP_PAYMENT_IN_REVIEW', failed: 'TOP_UP_PAYMENT_FAILED' },
    movesMoney: true,
    leave: () => closeScreens('TopUp', 'VTCPayWebview'),
  },
  SUBSCRIPTION: {
    texts: {
      paid: 'SUBSCRIPTION_VTC_PAYMENT_SUCCESS',
      review: 'SUBSCRIPTION_VTC_PAYMENT_IN_REVIEW',
      failed: 'SUBSCRIPTION_VTC_PAYMENT_FAILED',
    },
    leave: () => go('Tab_Activity', { screen: 'Tab_Subscription' }),
  },
  RECHARGE: {
    texts: {
      paid: 'OUTSTANDING_VTC_PAYMENT_SUCCESS',
      review: 'OUTSTANDING_VTC_PAYMENT_IN_REVIEW',
      failed: 'OUTSTANDING_VTC_PAYMENT_FAILED',
    },
    movesMoney: true,
    leave: (outcome, response) => (outcome === 'failed' ? goBack() : response?.()),
  },
};

const isWebAddress = (url?: string): url is string => /^https?:\/\/[^/]/i.test(url ?? '');

/** A provider's page within the app. */
export default function PaymentWebView({
  route,
}: Pick<ScreenProps<'VTCPayWebview'>, 'route'> | Pick<ScreenProps<'WebviewForPayment'>, 'route'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { url, title, type, taskId, response } = route.params;
  const ending = ENDINGS[type];
  // A page may say it again, or think better of it: what was read counts. A review is no outcome yet.
  const isTold = useRef(false);

  const [isLoading, setLoading] = useState(false);

  const hear = async (text: string) => {
    const outcome = readOutcome(text);
    if (!ending || !outcome || isTold.current) return;
    isTold.current = true;
    setLoading(false);
    if (ending.movesMoney && outcome !== 'failed') void dispatch(getFinancialAccount());
    if (outcome !== 'review' && !isNews(OWN_MONEY, outcome === 'paid', 'screen')) return;
    await tell(ending.texts[outcome]);
    ending.leave(outcome, response);
  };

  const heading = title || t('PREPAYMENT.TITLE');
  return (
    <Screen title={heading} scroll={false} testID="paymentWebView">
      {taskId ? <PaymentSocket taskId={taskId} /> : null}
      {isWebAddress(url) ? (
        <>
          <WebPage
            url={url}
            title={heading}
            script={OWN_POST_MESSAGE}
            onMessage={(text) => void hear(text)}
            onProgress={(progress) => setLoading(progress < 1)}
            onStateChange={(state) => setLoading(state.isLoading)}
            onOtherLink={openUrl}
          />
          {isLoading ? <LottieLoading /> : null}
        </>
      ) : (
        <DataNotFound title={t('WEB_PAGE.CANNOT_OPEN')} onGoBack={goBack} />
      )}
    </Screen>
  );
}
