import { capitalizeFirst } from '@/lib/dates/dates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { useTranslations } from '@/lib/translations';
import { CText, type CTextProps } from '../text/CText';

// Dates where the task happens; the zone is named when it is not the device's.

interface ZonedProps extends Omit<CTextProps, 'value' | 'children'> {
  timezone?: string;
  date?: DateInput;
}

export function DateWithGMT({ timezone, date, typeFormat, ...props }: ZonedProps & { typeFormat?: TypeFormatDate }) {
  useTranslations(); // the date is written anew when the language changes
  const text = DateTimeHelpers.formatToString({ timezone, date, typeFormat });
  return <CText {...props}>{DateTimeHelpers.withGMT(capitalizeFirst(text), timezone)}</CText>;
}

export interface DurationWithGMTProps extends ZonedProps {
  /** Hours, also 2.5. */
  duration?: number;
  isShowOnlyDuration?: boolean;
}

/** "3 hours, 14:00 to 17:00" */
export function DurationWithGMT({ timezone, date, duration, isShowOnlyDuration, ...props }: DurationWithGMTProps) {
  const { t } = useTranslations();
  if (isShowOnlyDuration) return <CText {...props}>{t('INCREASE_DURATION.DURATION', { t: duration })}</CText>;
  if (!duration) return null;
  const start = DateTimeHelpers.toDateTz({ date, timezone });
  const write = (time: DateInput) =>
    DateTimeHelpers.formatToString({ date: time, timezone, typeFormat: TypeFormatDate.TimeHourMinute });
  const text = t('WORK_IN_TIME_FROM_A_TO_B', {
    t1: duration,
    t2: write(start),
    t3: write(start.add(duration * 60, 'minute')),
  });
  return <CText {...props}>{DateTimeHelpers.withGMT(text, timezone)}</CText>;
}

/** The hours of a task. One without a length, such as a laundry, has only a start. */
export const HoursWithGMT = (props: DurationWithGMTProps) =>
  props.duration ? (
    <DurationWithGMT {...props} />
  ) : (
    <DateWithGMT {...props} typeFormat={TypeFormatDate.TimeHourMinute} />
  );
