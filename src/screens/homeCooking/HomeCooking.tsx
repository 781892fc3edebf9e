/*
 * Draws the second step of booking home cooking and writes each choice straight to the store. What
 * it shows comes back from there: `mealOf` joins the booking draft with the state of the cooking
 * slice. The ranges, the tastes and the hours for the market come from the service's
 * `detailCooking`, with fallbacks where it says nothing. Moving on is left to `useServiceStep2`,
 * whose result goes to the frame.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Optional } from '@/components/booking/Optional';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Picture } from '@/components/images/Picture';
import { NumberInput } from '@/components/inputs/NumberInput';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CountedCard } from '@/components/services/CountedCard';
import { SwitchRow } from '@/components/services/SwitchRow';
import { TitledBlock } from '@/components/services/TitledBlock';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setAutoChooseTasker, setPet } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Dishes } from './Dishes';
import { Eaters } from './Eaters';
import {
  cookingHours,
  mealOf,
  postTaskHomeCooking,
  setCostGoMarket,
  setGoMarket,
  setHaveFruit,
  setListOfDish,
  setNumberOfDish,
  setNumberOfPeopleEating,
  setTaste,
} from './slice';

/**
 * This and the next are the bounds of the counter only where the service names none.
 */
const FEWEST = 2;
const MOST = 8;
/** 9,999,999 */
const BUDGET_DIGITS = 7;

/** Letters that stand in half a row beside a tick. */
const LONGEST_WORD = 10;

/** Who eats what, and whether the tasker buys it first. */
export default function PostHomeCookingStep2Screen({ onNext }: Step2Props) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Tells a tick made just now from one that was there on arrival. Only the former puts the focus
  // on the budget field, so returning with the market already chosen does not bring up the
  // keyboard.
  const [isMarketNew, setMarketNew] = useState(false);
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  const draft = useAppSelector((state) => state.postTask);
  const chosen = useAppSelector(postTaskHomeCooking.read);
  // The names of the dishes and the market tick are read from `chosen`; the counts, taste, fruit
  // and budget are read from `meal`. The budget is written to the store as formatted text, with 0
  // as empty text, and a missing or zero one brings up the error at its field.
  const meal = mealOf({ postTask: draft, postTaskHomeCooking: chosen });
  // No hours for the present choice means that it cannot be cooked, which puts the message at the
  // number of eaters. As the selector gives a boolean, a change from 2 hours to 3 makes no
  // difference to it.
  const isCooked = useAppSelector((state) => cookingHours(state) > 0);
  const { service } = draft;
  // A service without tastes gets an empty list, and the block for them is left out.
  const { numberEater, numberDish, taste: tastes = [], goToMarket } = service?.detailCooking ?? {};

  const step = useServiceStep2(null, onNext);

  // In the order of `tastes`, because the cards below look their title up by index.
  const tasteNames = tastes.map(({ text }) => getTextWithLocale(text, locale));
  // Measures single words, since a title can wrap between words but not well within one. "Southern
  // style" has 8 and 5 letters and allows two columns; one word of 11 letters in any taste puts
  // them all in a single column.
  const isShort = tasteNames.every((name) => name.split(' ').every(({ length }) => length <= LONGEST_WORD));
  const marketHours = goToMarket?.duration ?? 0;
  // Without a range both ends are the present number, which leaves a single card with that number
  // chosen.
  const { from, to } = numberDish ?? { from: meal.numberDish, to: meal.numberDish };
  // Both ends are included: from 2 to 4 gives 4 - 2 + 1 = 3 cards, for 2, 3 and 4. A `to` below
  // `from` gives none. The test ids go by position, so the card for 2 dishes is `raDish_0` here.
  const counts = Array.from({ length: to - from + 1 }, (_, index) => from + index);
  return (
    <Step2Frame step={step}>
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('HOME_COOKING.HOW_MANY_EAT')}
        </CText>
        <Needed text={!isCooked && t('HOME_COOKING.NOT_FOR_SO_MANY')}>
          <Eaters
            count={meal.numberEater}
            from={numberEater?.from ?? FEWEST}
            most={numberEater?.to ?? MOST}
            onChange={(count) => dispatch(setNumberOfPeopleEating(count))}
          />
        </Needed>
      </BlockView>
      <TitledBlock title={t('HOME_COOKING.HOW_MANY_DISHES')}>
        <BlockView gap={8} role="radiogroup" aria-label={t('HOME_COOKING.HOW_MANY_DISHES')}>
          {counts.map((count, index) => (
            <CountedCard
              key={count}
              isOnly
              title={t('NUMBER_OF_DISH_2', { t: count, count })}
              isChosen={count === meal.numberDish}
              onChoose={() => dispatch(setNumberOfDish(count))}
              testID={`raDish_${index}`}
            >
              <Dishes
                count={count}
                dishes={chosen.listOfDish}
                onChange={(names) => dispatch(setListOfDish(names))}
                testID="dishDetail"
              />
            </CountedCard>
          ))}
        </BlockView>
      </TitledBlock>
      {tastes.length > 0 ? (
        <TitledBlock title={t('HOME_COOKING.WHICH_TASTE')}>
          <Grid columns={isShort ? 2 : 1} role="radiogroup" aria-label={t('HOME_COOKING.WHICH_TASTE')}>
            {tastes.map((taste, index) => (
              <BlockView key={taste.name} flex>
                <CountedCard
                  isOnly
                  isBeside
                  title={tasteNames[index] ?? ''}
                  isChosen={taste.name === meal.taste?.name}
                  onChoose={() => dispatch(setTaste(taste))}
                />
              </BlockView>
            ))}
          </Grid>
        </TitledBlock>
      ) : null}
      <TitledBlock title={t('DESSERT')}>
        <SwitchRow
          isFramed
          title={t('HAVE_FRUIT')}
          isOn={meal.haveFruit}
          onChange={(isOn) => dispatch(setHaveFruit(isOn))}
          testID="cbHaveFruit"
        />
      </TitledBlock>
      <TitledBlock title={t('SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE')}>
        <CountedCard
          title={t('TASKER_GO_TO_MARKET')}
          note={t('HOME_COOKING.ADDS', { t: marketHours, count: marketHours })}
          picture={<Picture name="icon-go-market" width={48} />}
          isChosen={chosen.isGoMarket}
          onChoose={(isOn) => {
            // `autoFocus` counts only while a field is being mounted, so this is set together with
            // the choice and not after it. Taking the tick away resets it.
            setMarketNew(isOn);
            dispatch(setGoMarket(isOn));
          }}
          testID="btnGoMarket"
        >
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} style={styles.label}>
            {t('MAX_FEE_FOR_MARKET')}
          </CText>
          <NumberInput
            unit="money"
            maxDigits={BUDGET_DIGITS}
            label={currency}
            name={t('MAX_FEE_FOR_MARKET')}
            value={meal.budgetGoMarket ?? 0}
            problem={!meal.budgetGoMarket && t('ERROR_MISS_COST_GO_MARKET')}
            onChange={(budget) => dispatch(setCostGoMarket(budget ? formatMoney(budget) : ''))}
            autoFocus={isMarketNew}
            testID="tfBudgetGoMarket"
          />
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} margin={{ top: 8 }}>
            {t('DESCRIPTION_FOR_GO_TO_MARKET')}
          </CText>
        </CountedCard>
      </TitledBlock>
      <Optional
        blacklist={['FAV_TASKER']}
        optional={service?.optional}
        isAutoChooseTasker={draft.isAutoChooseTasker}
        pet={draft.pet}
        gender={draft.gender}
        onChangePet={(pet) => dispatch(setPet(pet))}
        onChangeAutoChooseTasker={(isOn) => dispatch(setAutoChooseTasker(!isOn))}
      />
    </Step2Frame>
  );
}

const styles = StyleSheet.create({
  label: { marginVertical: 8 },
});
