import type { StyleProp, ViewStyle } from 'react-native';
import { DURATIONS_FULL_TIME } from '@/lib/constants/services.ts';
import { getDurationByCountry } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { ChoiceTile } from '../choices/ChoiceTile';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { localArea } from './confirm/facts';

interface DurationOption {
  duration: number;
  area: string;
  rooms: string;
}

export interface DurationProps {
  duration?: number;
  /** Awaited before `onChange` hears of it. */
  setDuration?: (duration: number) => unknown;
  onChange?: (duration: number) => unknown;
  minDuration?: number;
  disabled?: boolean;
  /** The country's durations when left out. */
  options?: readonly DurationOption[];
  durationStyle?: StyleProp<ViewStyle>;
  trackingChangeDuration?: (change: { oldDuration: number; newDuration: number }) => void;
}

/** Three in a row, more rows below. */
const THIRD = { minWidth: '31%', maxWidth: '32%' } as const;

/** Hours, with the home that they suffice for. */
export function Duration({
  duration = 0,
  setDuration,
  onChange,
  minDuration = 0,
  disabled = false,
  options = getDurationByCountry(),
  durationStyle,
  trackingChangeDuration,
}: DurationProps) {
  const { t } = useTranslations();
  const choose = async (newDuration: number) => {
    trackingChangeDuration?.({ oldDuration: duration, newDuration });
    await setDuration?.(newDuration);
    await onChange?.(newDuration);
  };
  return (
    <BlockView row wrap gap={8} role="radiogroup" aria-label={t('DURATION')}>
      {options?.map(({ duration: hours, area, rooms }) => (
        <ChoiceTile
          key={hours}
          title={t('NUMBER_OF_HOURS', { t: hours })}
          lines={t('DURATION_TEXT', { t1: localArea(area), t2: t(rooms as TextKey, { t: hours }) }).split('\n')}
          isChosen={hours === duration}
          disabled={disabled || minDuration > hours}
          onPress={() => void choose(hours)}
          style={[options.length > 3 && THIRD, durationStyle]}
          testID={`chooseDuration-${hours}`}
        />
      ))}
    </BlockView>
  );
}

interface DurationFullTimeProps extends Pick<DurationProps, 'duration' | 'disabled' | 'durationStyle'> {
  onChange?: (duration: number) => unknown;
  containerStyles?: StyleProp<ViewStyle>;
}

/** Half a day or a whole one, as care is booked. */
export function DurationFullTime({
  duration = 0,
  onChange,
  disabled,
  durationStyle,
  containerStyles,
}: DurationFullTimeProps) {
  const { t } = useTranslations();
  return (
    <BlockView gap={12} style={containerStyles}>
      <CText bold size={THEME.FONT_SIZE.large} role="heading">
        {t('DURATION')}
      </CText>
      <BlockView row wrap gap={8} role="radiogroup" aria-label={t('DURATION')}>
        {DURATIONS_FULL_TIME.map(({ duration: hours, type }) => (
          <ChoiceTile
            key={hours}
            title={t(type)}
            lines={[t('POST_TASK_ELDERLY_CARE_STEP_3_CHOOSE_DATE_NOTE', { t: hours })]}
            isChosen={hours === duration}
            disabled={disabled}
            onPress={() => onChange?.(hours)}
            style={durationStyle}
            testID={`chooseDuration-${hours}`}
          />
        ))}
      </BlockView>
    </BlockView>
  );
}
