import { useEffect, useEffectEvent } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { goBack } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import type { PaymentFlow } from '@/state/payments/gateways';
import { askForOutcomes } from '@/state/payments/outcomes';
import { handlePrepayment } from '@/state/payments/prepayment';
import { useAppDispatch } from '@/state/store';

/** In place of a code or an account that takes no money any more. */
export function TimeIsUp({ paymentId, taskId }: Pick<PaymentFlow, 'paymentId' | 'taskId'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // It may have been paid in the last moment.
  const ask = useEffectEvent(() => void dispatch(askForOutcomes(paymentId)));
  useEffect(() => ask(), []);
  // What else is paid begins anew on the page before.
  const payAnew = () => (taskId ? dispatch(handlePrepayment(taskId)) : goBack());
  return (
    <EmptyState
      picture="imgQrExpired"
      message={t('PREPAYMENT.TIME_IS_UP')}
      button={{ title: t('STATE.TRY_AGAIN'), onPress: payAnew }}
      testID="timeIsUp"
    />
  );
}
