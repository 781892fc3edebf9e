/*
 * Draws one block of laundry as a card with a switch and a counter for each item. The chosen
 * pieces live in the store; the card itself keeps just whether it is open and what it held when it
 * was last closed. A changed counter puts its quantity into the list read from the store and
 * dispatches the whole list of that block. Items come in groups behind tabs or as one flat list,
 * and the block for other things adds a text field.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AreaInput } from '@/components/inputs/AreaInput';
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { put } from '@/components/services/counted';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import type { LaundryBlock, LaundryItem } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { GarmentTabs } from './GarmentTabs';
import { byType, chosenOf, postTaskLaundry, setOtherText, setPieces } from './slice';

/**
 * The limit for a single item, not for the card as a whole.
 */
const MOST = 20;
const LONGEST_TEXT = 400;
/** Kilos of everyday clothes that are worth the way. */
const LEAST: Record<IsoCode, number> = { VN: 3, TH: 3, ID: 5, MY: 3 };
/**
 * Only washing_1 has a least amount by country, for example 5 in ID; other items start at 1.
 */
const leastOf = ({ type }: Pick<LaundryItem, 'type'>): number => (type === 'washing_1' ? byCountry(LEAST) : 1);

const TEST_IDS = { washing: 'switchWashing', dryClean: 'switchDryClean', other: 'switchOther' };

/** One way of washing, with all that can be washed so. */
export function LaundryCard({ block }: { block: LaundryBlock }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const settings = useAppSelector(AppSelector.settings);
  const laundry = useAppSelector(postTaskLaundry.read);
  const pieces = chosenOf(laundry, block);
  // The text belongs to the other block alone, so the remaining cards neither open because of it
  // nor keep a copy.
  const text = block.type === 'other' ? laundry.otherText : '';
  // The initial value counts for the first render only: a card mounted with something already in
  // the store starts open, and later changes of the store neither open nor close it.
  const [isOpen, setOpen] = useState(pieces.length > 0 || text !== '');
  // What the card held when it was closed is there again when it opens.
  const [before, keep] = useState({ pieces, text });

  // Replaces the whole content of this block in the store; cards of other types leave the text
  // untouched.
  const set = (chosen: typeof before) => {
    dispatch(setPieces[block.type](chosen.pieces));
    if (block.type === 'other') dispatch(setOtherText(chosen.text));
  };
  const open = (isChosen: boolean) => {
    setOpen(isChosen);
    // pieces and text are the values of this render, so they still hold the choice although set
    // empties the store in the same call. On opening, before is what the last close kept or, if
    // there was none, what the card was mounted with.
    if (!isChosen) keep({ pieces, text });
    set(isChosen ? before : { pieces: [], text: '' });
  };

  const priceOf = ({ price, unit, ...item }: LaundryItem) => {
    const cost = writeMoney(price, getCurrency(settings, 1));
    // Without a unit the cost stands alone, and a least amount is not mentioned either.
    if (!unit) return cost;
    const measure = getTextWithLocale(unit, locale);
    const least = leastOf(item);
    // For washing_1 in TH least is 3, so the note ends with the text for 3 units; at 1 nothing is
    // added. The non-breaking space keeps the number and its unit on one line.
    const from = least > 1 ? `, ${t('LAUNDRY.LEAST', { t: `${least}\u00a0${measure}` })}` : '';
    return `${cost}/${measure}${from}`;
  };
  // Used as the callback of map and handed to GarmentTabs. The index only decides about the line,
  // which the first row lacks, and an item that is not among the pieces shows 0.
  const row = (item: LaundryItem, index: number) => {
    const name = getTextWithLocale(item.text, locale);
    return (
      <CountedRow
        key={item.type}
        hasLine={index > 0}
        name={name}
        note={priceOf(item)}
        quantity={pieces.find(({ type }) => type === item.type)?.quantity ?? 0}
        least={leastOf(item)}
        most={MOST}
        onChange={(quantity) => dispatch(setPieces[block.type](put(pieces, byType, { ...item, quantity })))}
        testIDs={{ minus: `btnMinus_${name}`, plus: `btnPlus_${name}`, count: 'txtAmount' }}
      />
    );
  };
  return (
    <CountedCard
      title={getTextWithLocale(block.text, locale)}
      isChosen={isOpen}
      onChoose={open}
      testID={TEST_IDS[block.type]}
    >
      {block.data.length > 0 ? (
        <GarmentTabs kinds={block.data} chosen={pieces} drawItem={row} />
      ) : (
        block.dataV2.map(row)
      )}
      {block.type === 'other' ? (
        <BlockView gap={8} style={styles.text}>
          <CText bold>{t('LAUNDRY.NOT_LISTED')}</CText>
          <AreaInput
            height={76}
            value={text}
            onChangeText={(typed) => dispatch(setOtherText(typed))}
            maxLength={LONGEST_TEXT}
            placeholder={t('PLACE_HOLDER_OTHER_LAUNDRY')}
            testID="inputOther"
          />
          <CText italic size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {t('LAUNDRY_OTHER_DESCRIPTION')}
          </CText>
        </BlockView>
      ) : null}
    </CountedCard>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 12, paddingTop: 16, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
