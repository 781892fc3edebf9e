/*
 * Puts together one washing machine before it is booked: a weight is picked from tiles, extras are
 * set with switches, and the button passes the finished record to onAdd. Only names are held as
 * state, that of the weight and those of the extras; the full records are looked up from kind in
 * each render. Nothing is saved here, so whoever passes onAdd keeps the list.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ChoiceTile } from '@/components/choices/ChoiceTile';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { SwitchRow } from '@/components/services/SwitchRow';
import { CText } from '@/components/text/CText';
import type { DetailWashingMachine } from '@/lib/records/details.ts';
import type { WashingMachineType } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** Belongs to the cleaning of each machine that has it. */
const TUB = 'REMOVE_TUB';

interface NewMachineProps {
  kind: WashingMachineType;
  /** There is none yet. */
  isNeeded: boolean;
  onAdd: (machine: DetailWashingMachine) => void;
}

/** What there is to say of a machine before it joins the others. */
export function NewMachine({ kind: { name, text, type: weights }, isNeeded, onAdd }: NewMachineProps) {
  const { t, locale } = useTranslations();
  // Takes the first weight at mount only. The screen keys this component by the kind's name, so
  // another kind starts afresh instead of keeping this choice.
  const [weightName, chooseWeight] = useState(weights[0]?.name);
  const [extras, setExtras] = useState<readonly string[]>([TUB]);
  const weight = weights.find((one) => one.name === weightName) ?? weights[0];
  // Without a match the first weight stands in, so this is reached only when the kind has no
  // weights. The hooks stay above it, as they must run in the same order in each render.
  if (!weight) return null;
  const { options: offered = [] } = weight;

  const select = (next: WashingMachineType['type'][number]) => {
    chooseWeight(next.name);
    // A weight that offers the tub starts with the tub alone. Otherwise the names stay, and add
    // passes over those the new weight does not offer.
    if (next.options.some((option) => option.name === TUB)) setExtras([TUB]);
  };

  const add = () => {
    const options = offered.filter((option) => extras.includes(option.name));
    // The chosen options lose isDefault, which matters only to the switches here, and the weight
    // becomes a single record where the kind has a list.
    onAdd({
      name,
      text,
      type: { name: weight.name, text: weight.text, options: options.map(({ isDefault: _, ...option }) => option) },
    });
    // The weight stays chosen, so a second machine like this one takes one more press.
    setExtras([TUB]);
  };
  return (
    <BlockView style={styles.card}>
      <CText bold role="heading">
        {t('WEIGHT_OF_WASHING_TUB')}
      </CText>
      <Grid
        columns={weights.length}
        margin={{ top: 12, bottom: 4 }}
        role="radiogroup"
        aria-label={t('WEIGHT_OF_WASHING_TUB')}
      >
        {weights.map((one) => (
          <ChoiceTile
            key={one.name}
            title={getTextWithLocale(one.text, locale)}
            isChosen={one === weight}
            onPress={() => select(one)}
            style={styles.weight}
            testID={`btnTabTypeWM-${name}`}
          />
        ))}
      </Grid>
      {offered.map((option) => {
        const isOn = extras.includes(option.name);
        return (
          <SwitchRow
            key={option.name}
            title={getTextWithLocale(option.text, locale)}
            isOn={isOn}
            onChange={() => setExtras(isOn ? extras.filter((one) => one !== option.name) : [...extras, option.name])}
            disabled={option.isDefault}
            testID="switchOptionWM"
          />
        );
      })}
      <Needed text={isNeeded && t('WASHING_MACHINE.NONE_YET')}>
        <PrimaryButton
          type="outline"
          title={t('WASHING_MACHINE.ADD')}
          left={<Icon bold name="plus" size={20} color={THEME.SECONDARY_COLOR} />}
          onPress={add}
          style={styles.add}
          testID={`btnConfirmCreateWM-${name}`}
        />
      </Needed>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15, borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: THEME.BORDER_RADIUS_MS },
  weight: { minHeight: 56 },
  add: { marginTop: 8 },
});
