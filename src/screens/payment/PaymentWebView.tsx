/*
 * Shows a provider's payment page inside the app and turns what the page posts into an outcome for
 * the store. Posted text goes through readOutcome, and is acted on just for the purposes in
 * TOLD_HERE. An address that isn't http or https gets an error page instead.
 */
import { useState } from 'react';
import { SitePage } from '@/components/blocks/SitePage';
import { DataNotFound } from '@/components/blocks/StatePage';
import { Screen } from '@/components/layout/Screen';
import { LottieLoading } from '@/components/panels/LottieLoading';
import { PaymentSocket } from '@/components/payments/PaymentSocket';
import { openUrl } from '@/lib/links';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { OWN_POST_MESSAGE } from '@/platform/webPage/ownPostMessage';
import type { PaymentUse } from '@/state/payments/gateways';
import { awaitApproval, settlePayment } from '@/state/payments/outcomes';
import { useAppDispatch } from '@/state/store';

/**
 * 'review' is neither success nor failure: it leads to awaitApproval, the other two to
 * settlePayment.
 */
type Outcome = 'paid' | 'review' | 'failed';

/** What a bank's page says; undefined for whatever else it posts. */
export function readOutcome(text: string): Outcome | undefined {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    // Text that isn't JSON is no outcome, so it must not end up as 'failed'.
    return undefined;
  }
  const status = (message as { status?: unknown } | null)?.status;
  if (typeof status !== 'string' && typeof status !== 'number') return undefined;
  // String() makes 1 and "1" the same key, and both give 'paid'. A status that isn't listed, such
  // as 0, counts as 'failed'.
  return ({ 1: 'paid', 7: 'review' } as Partial<Record<string, Outcome>>)[String(status)] ?? 'failed';
}

/** Whose outcome the page tells; that of all others comes from the backend. */
const TOLD_HERE: readonly PaymentUse[] = ['TOPUP', 'SUBSCRIPTION', 'RECHARGE'];

const isWebAddress = (url?: string): url is string => /^https?:\/\/[^/]/i.test(url ?? '');

/** A provider's page within the app. */
export default function PaymentWebView({
  route,
}: Pick<ScreenProps<'VTCPayWebview'>, 'route'> | Pick<ScreenProps<'WebviewForPayment'>, 'route'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { url, title, ...flow } = route.params;
  const [isLoading, setLoading] = useState(false);

  const hear = (text: string) => {
    const outcome = readOutcome(text);
    // Unreadable messages and purposes settled by the backend stop here and leave the loading
    // state alone.
    if (!outcome || !TOLD_HERE.includes(flow.type)) return;
    setLoading(false);
    void dispatch(outcome === 'review' ? awaitApproval(flow) : settlePayment(flow.paymentId, outcome === 'paid'));
  };

  const heading = title || t('PREPAYMENT.TITLE');
  return (
    <Screen title={heading} scroll={false} testID="paymentWebView">
      <PaymentSocket paymentId={flow.paymentId} />
      {isWebAddress(url) ? (
        <>
          <SitePage
            url={url}
            title={heading}
            script={OWN_POST_MESSAGE}
            onMessage={hear}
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
