import { CustomWarning } from '@/components/blocks/CustomWarning';
import { BlockView } from '@/components/layout/BlockView';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { repayMethods } from '@/state/tasks/repay';
import { hasPaymentFailed, isToAgree } from '@/state/tasks/task';
import { SectionTitle } from '../SectionTitle';
import type { Repayment } from './useRepayment';

interface RepayPaymentMethodProps extends Repayment {
  /** The provider may have told it before the task does. */
  isPaymentFailed?: boolean;
}

/** Why nobody comes yet, and how the task can be paid. */
export function RepayPaymentMethod({ task, method, choose, cost, isPaymentFailed }: RepayPaymentMethodProps) {
  const { t } = useTranslations();
  const ofTet = useAppSelector(AppSelector.configSpecialPreBooking)?.paymentMethods;
  const hasFailed = isPaymentFailed || hasPaymentFailed(task);
  return (
    <>
      <CustomWarning
        content={t(hasFailed ? 'REPAY.FAILED' : isToAgree(task) ? 'REPAY.DEARER' : 'REPAY.NOT_PAID')}
        testID="txtRepay"
      />
      <BlockView>
        <SectionTitle text={t('PAYMENT_METHOD')} />
        <ChosenMethod
          method={method}
          onChoose={choose}
          type={TYPE_OF_PAYMENT.bookTask}
          isoCode={task.isoCode}
          price={cost ?? undefined}
          serviceName={task.service.name}
          {...repayMethods(task, ofTet)}
          testID="choosePaymentMethod"
        />
      </BlockView>
    </>
  );
}
