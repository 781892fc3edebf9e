/*
 * Writes a moment as hour and minute in the given timezone, passes it through `withGMT` and puts
 * it into a translated sentence.
 */
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { CText } from '../text/CText';
import { Appear } from './Appear';

interface EstimatedTimeProps {
  /**
   * Left out it counts as false, so a caller that wants the line has to pass it.
   */
  isShow?: boolean;
  /**
   * The finished moment: the caller has already taken off the duration.
   */
  arrivalTime?: DateInput;
  timezone?: string;
}

/** When the tasker comes, where the customer has chosen something else: when it is done. */
export function EstimatedTime({ isShow, arrivalTime, timezone }: EstimatedTimeProps) {
  const { t } = useTranslations();
  if (!isShow) return null;
  const time = DateTimeHelpers.formatToString({
    date: arrivalTime,
    timezone,
    typeFormat: TypeFormatDate.TimeHourMinute,
  });
  return (
    <Appear duration={200}>
      <CText color={THEME.PRIMARY_COLOR} testID="lbEstimatedTime">
        {t('SV_COOKING_SCR3_DATE_TIME_ESTIMATED', { t: DateTimeHelpers.withGMT(time, timezone) })}
      </CText>
    </Appear>
  );
}
