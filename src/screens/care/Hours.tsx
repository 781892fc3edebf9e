import { HourTiles } from '@/components/booking/HourTiles';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import type { CareHours } from './hours';

interface HoursProps {
  offered: readonly CareHours[];
  duration?: number;
  /** Of the country where it is booked, when that is another one. */
  currency?: string;
  onChange: (duration: number) => unknown;
  testID?: string;
}

/** How long somebody stays, with what it costs where that depends on the place. */
export function Hours({ offered, currency, ...choice }: HoursProps) {
  const { t } = useTranslations();
  const here = getCurrency(useAppSelector(AppSelector.settings), 1);
  return (
    <HourTiles
      {...choice}
      label={t('HOW_LONG')}
      options={offered.map(({ duration, cost, type }) => ({
        duration,
        title: type ? t(type) : t('NUMBER_OF_HOURS', { t: duration }),
        lines: [
          type
            ? t('POST_TASK_ELDERLY_CARE_STEP_3_CHOOSE_DATE_NOTE', { t: duration })
            : writeMoney(cost, currency ?? here),
        ],
      }))}
    />
  );
}
