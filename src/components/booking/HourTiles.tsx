/*
 * Lays out the possible hours as a group of tiles of which one can be chosen. The parent holds the
 * choice; as long as it matches none of the options, `Needed` gets the text that a choice is
 * required.
 */
import { useTranslations } from '@/lib/translations';
import { ChoiceTile } from '../choices/ChoiceTile';
import { Needed } from '../inputs/needs';
import { Grid } from '../layout/Grid';

export interface HourOption {
  duration: number;
  title: string;
  /** What the hours suffice for, or cost. */
  lines: readonly string[];
}

interface HourTilesProps {
  /** The question that they answer. */
  label: string;
  options: readonly HourOption[];
  duration?: number;
  onChange: (duration: number) => unknown;
  /** The hours follow. */
  testID?: string;
}

/** The hours that a job can take. */
export function HourTiles({ label, options, duration: chosen, onChange, testID = 'chooseDuration-' }: HourTilesProps) {
  const { t } = useTranslations();
  // Options of 2 and 3 hours with a `duration` of 4 count as unanswered, just like no duration.
  // Two options make two columns, five make three.
  return (
    <Needed text={!options.some(({ duration }) => duration === chosen) && t('CHOICE_IS_REQUIRED')}>
      <Grid columns={Math.min(3, options.length)} role="radiogroup" aria-label={label}>
        {options.map(({ duration, ...tile }) => (
          <ChoiceTile
            key={duration}
            {...tile}
            isChosen={duration === chosen}
            onPress={() => void onChange(duration)}
            testID={`${testID}${duration}`}
          />
        ))}
      </Grid>
    </Needed>
  );
}
