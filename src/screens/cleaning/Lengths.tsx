import { Duration } from '@/components/booking/Duration';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { getMinDurationOfPostTask } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { LengthsProps } from '@/state/booking/services';

/** The hours of a cleaning that is booked already: those of its extras are among them. */
export default function CleaningLengths({ task, duration, onChange }: LengthsProps) {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('HOME_CLEANING.HOW_LONG')}
      </CText>
      <Duration
        duration={duration}
        minDuration={getMinDurationOfPostTask(task.requirements ?? [])}
        onChange={onChange}
      />
    </BlockView>
  );
}
