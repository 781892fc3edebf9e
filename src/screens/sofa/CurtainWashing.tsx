/*
 * Offers the ways of washing curtains as cards of which one at most is chosen, and shows a number
 * field in the card for washing by the piece. The choice and the count live in the store; the only
 * local state tells whether the customer has made a choice since this was opened. Typing writes
 * the count at once, and leaving the field settles it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { NumberInput } from '@/components/inputs/NumberInput';
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import type { CurtainWashing as Washing } from '@/lib/records/services.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { BY_THE_PIECE, setCurtainWashingQty, setCurtainWashingType, settleCurtains } from './slice';

interface CountProps {
  count: number;
  isNew: boolean;
}

function Count({ count, isNew }: CountProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const settle = () => dispatch(settleCurtains());
  // The effect below runs its cleanup only on unmounting; the effect event lets that cleanup call
  // the current `settle` without being a dependency.
  const settleLast = useEffectEvent(settle);
  // A field that goes away is not left first.
  useEffect(() => () => settleLast(), []);
  return (
    <NumberInput
      unit="count"
      maxDigits={2}
      label={t('CURTAIN_WASHING_INPUT_HOLDER')}
      value={count}
      onChange={(quantity) => dispatch(setCurtainWashingQty(quantity))}
      onBlur={settle}
      autoFocus={isNew}
      selectTextOnFocus
      testID="inputQtyWashingAmount"
    />
  );
}

interface CurtainWashingProps {
  offered: readonly Washing[];
  chosen: Washing | null;
  count: number;
}

/** Curtains that go into the machine: by their weight, or by the piece. */
export function CurtainWashing({ offered, chosen, count }: CurtainWashingProps) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Keeps the keyboard down when the field is there from the start because of an earlier choice; a
  // field that appears after a tap takes the focus.
  const [isNew, setNew] = useState(false);
  // Null takes the choice back, which is what a tap on the chosen card sends.
  const choose = (washing: Washing | null) => {
    setNew(true);
    dispatch(setCurtainWashingType(washing));
  };
  return (
    <BlockView row wrap gap={8}>
      {offered.map((washing) => (
        <BlockView key={washing.type} style={styles.half}>
          <CountedCard
            isOnly
            isOptional
            title={getTextWithLocale(washing.text, locale)}
            isChosen={washing.type === chosen?.type}
            onChoose={(isChosen) => choose(isChosen ? washing : null)}
            testID={`check_box_${washing.type}_washing`}
          >
            {washing.type === BY_THE_PIECE ? <Count count={count} isNew={isNew} /> : null}
          </CountedCard>
        </BlockView>
      ))}
    </BlockView>
  );
}

// Two in a row; an odd one has a row of its own.
const styles = StyleSheet.create({ half: { flexGrow: 1, flexBasis: '45%' } });
