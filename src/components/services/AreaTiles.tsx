/*
 * Offers sizes as a radio group in two columns and reports the one that is tapped. The caller
 * holds the choice, and as long as there is none, the text that one is required is passed to the
 * wrapper around the grid.
 */
import type { AreaOption } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { ChoiceTile } from '../choices/ChoiceTile';
import { Needed } from '../inputs/needs';
import { Grid } from '../layout/Grid';

interface AreaTilesProps {
  /** The question that they answer. */
  label: string;
  sizes: readonly AreaOption[];
  /**
   * Must be the very object from sizes: tiles are compared by identity, so an equal copy marks
   * none.
   */
  chosen?: AreaOption;
  onChange: (size: AreaOption) => void;
}

/** The sizes that a place may have, with the team that each needs. */
export function AreaTiles({ label, sizes, chosen, onChange }: AreaTilesProps) {
  const { t } = useTranslations();
  return (
    <Needed text={!chosen && t('CHOICE_IS_REQUIRED')}>
      <Grid columns={2} role="radiogroup" aria-label={label}>
        {sizes.map((size) => {
          // Area and team make the key together, so 80 for a team of 2 and 80 for a team of 3 stay
          // two tiles.
          const { area, numberOfTaskers: team, duration } = size;
          return (
            <ChoiceTile
              key={`${area}-${team}`}
              title={t('AREA_ITEM', { t: area })}
              lines={t('AREA_ITEM_DEEP_CLEANING', { t1: team, t2: duration, count: team }).split('\n')}
              isChosen={size === chosen}
              onPress={() => onChange(size)}
              testID={`area${area}`}
            />
          );
        })}
      </Grid>
    </Needed>
  );
}
