/*
 * Shows a required text field for each of `count` dishes. It keeps no state: the values come from
 * `dishes`, and each change hands the whole list back.
 */
import { ValueInput } from '@/components/inputs/ValueInput';
import { BlockView } from '@/components/layout/BlockView';
import type { Dish } from '@/lib/records/details.ts';
import { useTranslations } from '@/lib/translations';

const LONGEST_NAME = 100;

interface DishesProps {
  count: number;
  dishes: readonly Dish[];
  onChange: (dishes: readonly Dish[]) => void;
  /** Begins the test ids, which end with the place of the dish. */
  testID: string;
}

/** The names of the dishes, one below the other. */
export function Dishes({ count, dishes, onChange, testID }: DishesProps) {
  const { t } = useTranslations();
  // As long as the longer of the two, so names beyond the count are kept: with a count of 2 and 4
  // stored dishes, two fields show, yet `onChange` hands back all 4. Places without a dish start
  // empty.
  const names = Array.from({ length: Math.max(count, dishes.length) }, (_, index) => dishes[index]?.name ?? '');
  return (
    <BlockView gap={8}>
      {names.slice(0, count).map((shown, place) => (
        <ValueInput
          key={place}
          label={t('DISH_NAME', { t: place + 1 })}
          value={shown}
          problem={!shown.trim() && t('THIS_FIELD_IS_REQUIRED')}
          onChangeText={(typed) => onChange(names.map((name, index) => ({ name: index === place ? typed : name })))}
          maxLength={LONGEST_NAME}
          testID={`${testID}${place + 1}`}
        />
      ))}
    </BlockView>
  );
}
