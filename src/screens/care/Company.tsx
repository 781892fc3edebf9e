/*
 * Shows the second booking step for keeping somebody company: the hours, a note on the price, the
 * wish for a favourite tasker and the buttons that tell what is done. The hours come from the
 * service and the address, and the same list decides whether the step is offered at all. A chosen
 * duration goes to the draft and returns from there to the tiles.
 */
import { Optional } from '@/components/booking/Optional';
import { PriceIncreasePostTask } from '@/components/booking/PriceIncrease';
import { Question } from '@/components/booking/Question';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { useTranslations } from '@/lib/translations';
import { setDuration, setFavoriteTasker } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Hours } from './Hours';
import { hoursOfCompany } from './hours';
import { Scopes } from './Scopes';

/** How long somebody keeps an old or ill person company. */
export default function Company({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { service, address, duration, price, forceTasker, isFavouriteTasker } = useAppSelector(
    (state) => state.postTask,
  );
  // The job is described by its duration and by the favourite tasker wish, which goes along as an
  // option.
  const step = useServiceStep2<'COMPANY'>(
    { duration, options: { prioritizeFavoriteTaskers: isFavouriteTasker } },
    onNext,
  );
  const offered = hoursOfCompany(service, address);

  // With one tasker already asked for by id, the wish for favourite taskers is left out, as there
  // is nobody left to prefer.
  return (
    <Step2Frame step={step} isOffered={offered.length > 0}>
      <Question isFirst title={t('HOW_LONG')}>
        <Hours offered={offered} duration={duration} onChange={(hours) => dispatch(setDuration(hours))} />
        <PriceIncreasePostTask price={price} />
      </Question>
      {forceTasker._id ? null : (
        <Optional
          isFavouriteTasker={isFavouriteTasker}
          onChangeFavoriteTasker={(isOn) => dispatch(setFavoriteTasker(isOn))}
        />
      )}
      <Scopes serviceName={service?.name} />
    </Step2Frame>
  );
}
