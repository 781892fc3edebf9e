/*
 * Offers a chip that sets the booking to the earliest date the rules allow. That date is worked
 * out anew on each render from the lead time, duration, time zone and posting limits, so a longer
 * job can move it.
 */
import { Chip, Chips } from '@/components/choices/Chip';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { changeDateTime } from '@/state/booking/bookingChanges';
import { leadTimeOf } from '@/state/booking/visit';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** The first start that leaves enough time before the service closes. */
export default function AsSoonAsPossible() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const date = useAppSelector(PostTaskSelector.date);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  const minPostTaskTime = useAppSelector(leadTimeOf);
  const { duration, service } = useAppSelector((state) => state.postTask);
  const rules = { timezone, duration, minPostTaskTime, postingLimits: service?.postingLimits };
  const { minDate } = PostTaskHelpers.getRulesDateBooking(rules) ?? {};
  // The chip counts as chosen for any date up to the earliest one: with 10:00 as minimum, 9:30 and
  // 10:00 are marked and 10:15 is not. Without a minimum a tap does nothing.
  return (
    <Chips>
      <Chip
        title={t('AS_SOON_POSSIBLE')}
        isChosen={Boolean(date && minDate && new Date(date) <= new Date(minDate))}
        onPress={() => minDate && dispatch(changeDateTime(minDate))}
        testID="btnAsSoonAsPossible"
      />
    </Chips>
  );
}
