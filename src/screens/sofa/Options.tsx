/*
 * Turns the offered options into cards and the customer's taps, counts and notes into a new list
 * of chosen pieces. It holds nothing itself: each card finds its piece in the passed list by key,
 * and every change goes back through `onChange`. The same key ties together the option, its piece
 * and the test IDs.
 */
import { StyleSheet } from 'react-native';
import { FastImage } from '@/components/images/FastImage';
import { ValueInput } from '@/components/inputs/ValueInput';
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { put } from '@/components/services/counted';
import { SOFA_QUANTITY_DEFAULT } from '@/lib/constants/serviceOptions.ts';
import type { SofaOption, SofaTypeOption } from '@/lib/records/services.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { keyOf, type Piece } from './slice';

interface OptionsProps {
  /** The list that they belong to. */
  from: 'sofa' | 'mattress' | 'carpet' | 'curtain';
  offered?: readonly (SofaOption | SofaTypeOption)[];
  chosen: readonly Piece[];
  onChange: (chosen: Piece[]) => void;
  /** Why one of them can't be chosen yet. */
  whyOff?: (option: Pick<Piece, 'name' | 'type'>) => string | undefined;
}

/** Pieces to choose: a tap takes one, more and a note follow in the card. */
export function Options({ from, offered = [], chosen, onChange, whyOff }: OptionsProps) {
  const { t, locale } = useTranslations();
  // The description and the picture's address are taken out here, so they don't end up in the
  // stored piece.
  return offered.map(({ description, imageUrl, ...option }) => {
    const key = keyOf(option);
    const piece = chosen.find((one) => keyOf(one) === key);
    // Later spreads win: a note typed for a piece of quantity 3 keeps the 3, while a note for an
    // option not yet chosen takes it with the default quantity. Unchoosing comes the same way, as
    // a quantity of 0.
    const change = (fields: Partial<Piece>) =>
      onChange(put(chosen, keyOf, { ...option, quantity: SOFA_QUANTITY_DEFAULT, ...piece, ...fields }));
    // A reason switches the card off and takes the place of its description.
    const reason = whyOff?.(option);
    return (
      <CountedCard
        key={key}
        isCounted={Boolean(piece && (piece.quantity > SOFA_QUANTITY_DEFAULT || piece.note))}
        title={getTextWithLocale(option.text, locale)}
        note={reason ?? (description && getTextWithLocale(description, locale))}
        isOff={Boolean(reason)}
        isChosen={Boolean(piece)}
        onChoose={(isChosen) => change({ quantity: isChosen ? SOFA_QUANTITY_DEFAULT : 0 })}
        testID={`check_box_${key}_${from}`}
      >
        {imageUrl ? <FastImage source={{ uri: imageUrl }} style={styles.picture} /> : null}
        <BlockView gap={12}>
          <CountedRow
            name={t('QUANTITY')}
            quantity={piece?.quantity ?? 0}
            onChange={(quantity) => change({ quantity })}
            testIDs={{ minus: `btnMinus_${key}`, plus: `btnPlus_${key}` }}
          />
          <ValueInput
            label={t('NOTES')}
            placeholder={t('NOTE_MATTRESS')}
            value={piece?.note ?? ''}
            onChangeText={(note) => change({ note: note.trimStart() || undefined })}
            testID={`input_note_${key}_${from}`}
          />
        </BlockView>
      </CountedCard>
    );
  });
}

/**
 * The picture is half the card's width and centred, and the ratio of 1 gives it a height before it
 * has loaded.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: '50%', aspectRatio: 1, marginBottom: 12, borderRadius: 10 },
});
