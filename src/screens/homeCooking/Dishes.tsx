import { type Ref, useImperativeHandle, useRef } from 'react';
import { ValueInput } from '@/components/inputs/ValueInput';
import { BlockView } from '@/components/layout/BlockView';
import type { Dish } from '@/lib/records/details.ts';
import { useTranslations } from '@/lib/translations';

const LONGEST_NAME = 100;

type Field = React.ComponentRef<typeof ValueInput>;

export interface DishesHandle {
  /** Leads to the first dish that has no name yet. */
  focusNameless(): void;
}

interface DishesProps {
  count: number;
  dishes: readonly Dish[];
  onChange: (dishes: readonly Dish[]) => void;
  /** Begins the test ids, which end with the place of the dish. */
  testID: string;
  ref?: Ref<DishesHandle>;
}

/** The names of the dishes, one below the other. */
export function Dishes({ ref, count, dishes, onChange, testID }: DishesProps) {
  const { t } = useTranslations();
  const fields = useRef<(Field | null)[]>([]);
  const names = Array.from({ length: Math.max(count, dishes.length) }, (_, index) => dishes[index]?.name ?? '');
  useImperativeHandle(ref, () => ({
    focusNameless: () => fields.current[names.findIndex((name) => !name.trim())]?.focus(),
  }));
  return (
    <BlockView gap={8}>
      {names.slice(0, count).map((shown, place) => (
        <ValueInput
          key={place}
          ref={(field) => {
            fields.current[place] = field;
          }}
          label={t('DISH_NAME', { t: place + 1 })}
          value={shown}
          onChangeText={(typed) => onChange(names.map((name, index) => ({ name: index === place ? typed : name })))}
          maxLength={LONGEST_NAME}
          testID={`${testID}${place + 1}`}
        />
      ))}
    </BlockView>
  );
}
