/*
 * Offers the hours of a cleaning without those of its extras, which are named below the choice.
 * The duration that comes in and the one given to onChange are both totals. With a total of 5 and
 * 2 hours of extras, 3 is shown as chosen, and picking 4 reports 6.
 */
import { Duration } from '@/components/booking/Duration';
import { CText } from '@/components/text/CText';
import { getDurationByCountry, getTaskRequirements, type TaskRequirement } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { LengthsProps } from '@/state/booking/services';
import { hoursOf } from './slice';

interface HoursProps extends Omit<LengthsProps, 'task'> {
  extras: readonly TaskRequirement[];
}

/** How long a home is cleaned. The hours of the extras come on top, as in the second step. */
export function Hours({ extras, duration, onChange }: HoursProps) {
  const { t, locale } = useTranslations();
  // Extras that take no time count neither in the sum nor in the line that names them.
  const longer = extras.filter((extra) => extra.duration);
  const extraHours = hoursOf(longer);
  const all = getDurationByCountry();
  // The last option is taken for the longest, so the list must be in rising order. It limits the
  // total: with 6 as the last and 2 hours of extras, 4 is the most on offer. An empty list offers
  // nothing.
  const longest = (all.at(-1)?.duration ?? 0) - extraHours;
  return (
    <>
      <Duration
        duration={duration - extraHours}
        options={all.filter((option) => option.duration <= longest)}
        onChange={(hours) => onChange(hours + extraHours)}
      />
      {extraHours > 0 ? (
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} testID="extraHours">
          {`+${t('INCREASE_DURATION.DURATION', { t: extraHours })}: ${getTaskRequirements(longer, locale, { t })}`}
        </CText>
      ) : null}
    </>
  );
}
