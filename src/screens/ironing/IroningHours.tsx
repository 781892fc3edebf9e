import { ChoiceTile } from '@/components/choices/ChoiceTile';
import { BlockView } from '@/components/layout/BlockView';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { IroningOption } from './hours';

interface IroningHoursProps {
  options: readonly IroningOption[];
  duration?: number;
  onChange: (duration: number) => unknown;
}

/** Hours, with the clothes that they suffice for. */
export function IroningHours({ options, duration, onChange }: IroningHoursProps) {
  const { t, locale } = useTranslations();
  return (
    <BlockView row gap={8} role="radiogroup" aria-label={t('DURATION')}>
      {options.map((option) => (
        <ChoiceTile
          key={option.duration}
          title={getTextWithLocale(option.title, locale)}
          lines={[getTextWithLocale(option.description, locale)]}
          isChosen={option.duration === duration}
          onPress={() => onChange(option.duration)}
          testID={`chooseDuration-${option.duration}`}
        />
      ))}
    </BlockView>
  );
}
