/*
 * Takes down a shopping list in the customer's own words and the sum the goods may cost. The
 * lines, the text not yet added and the amount live in the store, where both halves of the screen
 * read and change them. Local state holds only the own amount in its field and whether that field
 * has been left. Going on first adds the text still in the field, then calls the next step.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { ChoiceTile } from '@/components/choices/ChoiceTile';
import { CTextInput, type CTextInputHandle } from '@/components/inputs/CTextInput';
import { AS_HIGH_AS_ITS_WORDS } from '@/components/inputs/GrowingInput';
import { NumberInput } from '@/components/inputs/NumberInput';
import { useNeed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  addToList,
  boundsOf,
  groceryList,
  setEstimatedAmount,
  setProductListBuy,
  takeFromList,
  typeProducts,
} from './slice';

/** Of a pasted list. */
const LONGEST = 10_000;
/**
 * Allows at most 999,999,999 in the field for an own amount.
 */
const DIGITS = 9;

function Lines() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // `typed` is kept in the store and not in this component, because `addToList` takes no argument
  // and is dispatched from ShoppingList too. Lines are keyed and removed by their index, so two
  // lines with the same words do not clash. The field counts as filled by either a line or typed
  // text, as the latter is added on the way to the next step.
  const { productListBuy: lines, typed } = useAppSelector(groceryList.read);
  const field = useRef<CTextInputHandle>(null);
  // The button can be pressed while it is grey, so blank text is turned away here. Focus returns
  // to the field to let the next item be typed straight away.
  const add = () => {
    if (!typed.trim()) return;
    dispatch(addToList());
    field.current?.focus();
  };
  // Only the answer 'remove' empties the list; with any other outcome the lines stay.
  const removeAll = async () => {
    const answer = await ask('GROCERY_ASSISTANT_CONFIRM_DELETE_ALL', { keep: 'ANSWER.KEEP', remove: 'DELETE' });
    if (answer === 'remove') dispatch(setProductListBuy([]));
  };
  return (
    <BlockView gap={8}>
      <BlockView row horizontal jBetween gap={12}>
        <CText bold flexShrink role="heading" size={THEME.FONT_SIZE.big}>
          {t('GROCERY_ASSISTANT_LIST_PRODUCT_TITLE')}
        </CText>
        {lines.length > 0 ? (
          <Touchable onPress={removeAll} style={styles.removeAll} testID="btnDeleteAllProduct">
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('GROCERY_ASSISTANT_BTN_DELETE_ALL_PRODUCT')}
            </CText>
          </Touchable>
        ) : null}
      </BlockView>
      <CTextInput
        ref={field}
        value={typed}
        multiline
        inputStyle={AS_HIGH_AS_ITS_WORDS}
        onChangeText={(text) => dispatch(typeProducts(text))}
        maxLength={LONGEST}
        placeholder={t('GROCERY_ASSISTANT_INPUT_PRODUCT')}
        problem={!lines.length && !typed.trim() && t('THIS_FIELD_IS_REQUIRED')}
        rightIcon={
          <IconButton
            bold
            name="icPlus2"
            size={20}
            color={typed.trim() ? THEME.SECONDARY_COLOR : THEME.COLOR.ligthGray}
            label={t('GROCERY_ASSISTANT_INPUT_PRODUCT')}
            onPress={add}
            testID="btnAddProduct"
          />
        }
        containerStyle={styles.field}
        testID="inputAddProduct"
      />
      {lines.map((line, index) => (
        <BlockView key={index} row horizontal gap={12} style={styles.line}>
          <CText bold flex>
            {line}
          </CText>
          <IconButton
            name="trash"
            size={20}
            color={THEME.COLOR.black3}
            label={`${t('DELETE')}: ${line}`}
            onPress={() => dispatch(takeFromList(index))}
            style={styles.remove}
            testID={`deleteProduct${index}`}
          />
        </BlockView>
      ))}
      {lines.length === 0 ? <CText color={THEME.COLOR.black3}>{t('GROCERY_ASSISTANT_LIST_EMPTY')}</CText> : null}
    </BlockView>
  );
}

/** What the goods may cost together: one of a few amounts, or the customer's own. */
function Amount() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { estimatedAmount } = useAppSelector(groceryList.read);
  // Bounds are compared by their numbers, so a new object with the same `min` and `max` causes no
  // render.
  const { min, max } = useAppSelector(boundsOf, (one, other) => one.min === other.min && one.max === other.max);
  // Without a configuration there are no tiles, and the customer's own amount is the only way to
  // choose.
  const offered = useAppSelector(PostTaskSelector.service).estimatedAmountConfig?.estimatedAmount ?? [];
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  const write = (cost: number) => writeMoney(cost, currency);
  // 0 stands for no own amount. With 200 and 300 offered, a stored 300 starts this at 0 and lights
  // its tile, while a stored 400 starts it at 400 and fills the field. It is worked out on mount
  // only; after that `choose` keeps it in step.
  const [own, type] = useState(offered.includes(estimatedAmount) ? 0 : estimatedAmount);
  // Starts as true, so an own amount out of bounds from an earlier visit is marked at once.
  const [isLeft, leave] = useState(true);
  // Both bounds are allowed: from 100 to 1000, the amounts 100 and 1000 pass and 99 does not.
  const isWrong = estimatedAmount < min || estimatedAmount > max;
  const { isTold, place } = useNeed(isWrong);
  // Someone typing 500 passes through 5 and 50, which may lie below the minimum. Red therefore
  // waits until the field is left, unless `isTold` is set. An amount that was not typed turns red
  // only through `isTold`.
  const isRed = isTold || (isWrong && isLeft && own > 0);

  // A tile calls choose(300): the own amount goes back to 0 and the field counts as left. The
  // field calls choose(400, 400): the own amount is 400 and the field counts as in use until it
  // blurs. Emptying the field to 0 acts like a tile with amount 0. As tiles also ask for `own ===
  // 0`, typing 300 does not light the tile of 300.
  const choose = (amount: number, typed = 0) => {
    type(typed);
    leave(typed === 0);
    dispatch(setEstimatedAmount(amount));
  };
  return (
    <BlockView ref={place} gap={12}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('GROCERY_ASSISTANT_ESTIMATED_MODAL_CONTENT')}
      </CText>
      <Grid columns={2} role="radiogroup" aria-label={t('GROCERY_ASSISTANT_ESTIMATED_MODAL_CONTENT')}>
        {offered.map((amount) => (
          <ChoiceTile
            key={amount}
            title={write(amount)}
            isChosen={amount === estimatedAmount && own === 0}
            onPress={() => choose(amount)}
            style={styles.amount}
            testID={String(amount)}
          />
        ))}
      </Grid>
      <NumberInput
        unit="money"
        maxDigits={DIGITS}
        label={currency}
        name={t('GROCERY.OTHER_AMOUNT')}
        placeholder={t('GROCERY.OTHER_AMOUNT')}
        value={own}
        onChange={(amount) => choose(amount, amount)}
        onBlur={() => leave(true)}
        testID="inputEstPriceOther"
      />
      <CText
        size={THEME.FONT_SIZE.small}
        color={isRed ? THEME.COLOR.red : THEME.COLOR.black3}
        role={isRed ? 'alert' : undefined}
      >
        {t('TITLE_CHOOSE_ESTIMATED_PRICE_1', { t1: write(min), t2: write(max) })}
      </CText>
    </BlockView>
  );
}

/** What is needed, in the customer's own words, and for how much. */
export function ShoppingList({ onNext }: Step2Props) {
  const dispatch = useAppDispatch();
  // Text typed but not added is put into the list before `onNext`; in the other order the next
  // step would begin without it.
  const step = useServiceStep2(null, () => {
    dispatch(addToList());
    onNext();
  });
  return (
    <Step2Frame step={step}>
      <Lines />
      <Amount />
    </Step2Frame>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 0, paddingVertical: 0 },
  removeAll: { justifyContent: 'center', minHeight: 44 },
  line: {
    minHeight: 56,
    paddingLeft: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
  },
  remove: { marginRight: 4 },
  amount: { minHeight: 56 },
});
