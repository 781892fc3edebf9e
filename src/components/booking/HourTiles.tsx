import { ChoiceTile } from '../choices/ChoiceTile';
import { BlockView } from '../layout/BlockView';

export interface HourOption {
  duration: number;
  title: string;
  /** What the hours suffice for, or cost. */
  lines: readonly string[];
  disabled?: boolean;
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

/** Three in a row, more rows below. */
const THIRD = { minWidth: '31%', maxWidth: '32%' } as const;

/** The hours that a job can take. */
export const HourTiles = ({
  label,
  options,
  duration: chosen,
  onChange,
  testID = 'chooseDuration-',
}: HourTilesProps) => (
  <BlockView row wrap gap={8} role="radiogroup" aria-label={label}>
    {options.map(({ duration, ...tile }) => (
      <ChoiceTile
        key={duration}
        {...tile}
        isChosen={duration === chosen}
        onPress={() => void onChange(duration)}
        style={options.length > 3 && THIRD}
        testID={`${testID}${duration}`}
      />
    ))}
  </BlockView>
);
