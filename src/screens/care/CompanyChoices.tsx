/*
 * Offers the hours of a visit inside a plan, together with the buttons that tell what is done. The
 * hours are looked up as for a single booking, but a choice goes through the change function of
 * the plan and isn't dispatched here.
 */
import { Question } from '@/components/booking/Question';
import { useTranslations } from '@/lib/translations';
import { setDuration } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import type { PlanChoicesProps } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { Hours } from './Hours';
import { hoursOfCompany } from './hours';
import { Scopes } from './Scopes';

/** How long somebody keeps an old or ill person company at each visit of a plan. */
export default function CompanyChoices({ change }: PlanChoicesProps) {
  const { t } = useTranslations();
  const { service, address, duration } = useAppSelector((state) => state.postTask);
  // The report and the new duration are handed over together. The report needs the old duration,
  // which is the one read for this render.
  return (
    <>
      <Question title={t('SUBSCRIPTION_HOURS')}>
        <Hours
          offered={hoursOfCompany(service, address)}
          duration={duration}
          onChange={(hours) =>
            change(
              reportClick('DetailInformation', 'ChangeDuration', { oldDuration: duration, newDuration: hours }),
              setDuration(hours),
            )
          }
        />
      </Question>
      <Scopes serviceName={service?.name} />
    </>
  );
}
