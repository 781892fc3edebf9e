/*
 * Builds the tiles of `HourTiles` from duration options: the hours become the title, and one
 * translated text about area and rooms is cut at its line breaks into the tile's lines.
 */
import { getDurationByCountry } from '@/lib/rules/serviceRules';
import { type TextKey, useTranslations } from '@/lib/translations';
import { localArea } from './confirm/facts';
import { HourTiles } from './HourTiles';

interface DurationOption {
  duration: number;
  area: string;
  /**
   * A translation key and not a finished text; it is translated with the duration as its `t`.
   */
  rooms: string;
}

interface DurationProps {
  duration?: number;
  onChange: (duration: number) => unknown;
  /** The country's durations when left out. */
  options?: readonly DurationOption[];
}

/** Hours, with the home that they suffice for. */
export function Duration({ options = getDurationByCountry(), ...choice }: DurationProps) {
  const { t } = useTranslations();
  return (
    <HourTiles
      {...choice}
      label={t('DURATION')}
      options={options.map(({ duration, area, rooms }) => ({
        duration,
        title: t('NUMBER_OF_HOURS', { t: duration }),
        lines: t('DURATION_TEXT', { t1: localArea(area), t2: t(rooms as TextKey, { t: duration }) }).split('\n'),
      }))}
    />
  );
}
