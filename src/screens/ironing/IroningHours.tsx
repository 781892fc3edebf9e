/*
 * Turns ironing options into the shared hour tiles, with title and description in the customer's
 * language. It keeps no state: the chosen duration and the change handler pass straight through,
 * so the booking page and the change of a booked job can both use it.
 */
import { HourTiles } from '@/components/booking/HourTiles';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { IroningOption } from './hours';

interface IroningHoursProps {
  /**
   * May be empty, which gives no tiles.
   */
  options: readonly IroningOption[];
  /**
   * Undefined while no offered length is chosen.
   */
  duration?: number;
  onChange: (duration: number) => unknown;
}

/** Hours, with the clothes that they suffice for. */
export function IroningHours({ options, ...choice }: IroningHoursProps) {
  // The locale picks the texts that come with the service; `t` serves the app's own label.
  const { t, locale } = useTranslations();
  return (
    <HourTiles
      {...choice}
      label={t('DURATION')}
      options={options.map(({ duration, title, description }) => ({
        duration,
        title: getTextWithLocale(title, locale),
        lines: [getTextWithLocale(description, locale)],
      }))}
    />
  );
}
