/*
 * Shows the offered sizes as a group of tiles of which one can be chosen. The sizes come from the
 * store, while the choice belongs to the parent, which gets the whole option back on a press.
 */
import { ChoiceTile } from '@/components/choices/ChoiceTile';
import { BlockView } from '@/components/layout/BlockView';
import type { AreaOption } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { offeredSizes } from './slice';

interface DeepCleaningAreaOptionsProps {
  /**
   * Compared by identity, so it has to be one of the very objects that offeredSizes returns; an
   * equal copy would leave every tile unmarked.
   */
  chosen?: AreaOption;
  onChange: (size: AreaOption) => void;
}

/** Two in a row, as many rows as it takes. */
const HALF = { flexBasis: '45%' } as const;

/** The sizes that the home may have, with the team that each needs. */
export function DeepCleaningAreaOptions({ chosen, onChange }: DeepCleaningAreaOptionsProps) {
  const { t } = useTranslations();
  const sizes = useAppSelector(offeredSizes);
  return (
    <BlockView row wrap gap={8} role="radiogroup" aria-label={t('DEEP_CLEANING.HOW_LARGE')}>
      {sizes.map((size) => {
        // The key joins area and team, which keeps tiles apart when one area is offered with two
        // team sizes.
        const { area, numberOfTaskers: team, duration } = size;
        return (
          <ChoiceTile
            key={`${area}-${team}`}
            title={t('AREA_ITEM', { t: area })}
            lines={t('AREA_ITEM_DEEP_CLEANING', { t1: team, t2: duration, count: team }).split('\n')}
            isChosen={size === chosen}
            onPress={() => onChange(size)}
            style={HALF}
            testID={`area${area}`}
          />
        );
      })}
    </BlockView>
  );
}
