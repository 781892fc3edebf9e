/*
 * Asks how many children there are, how old each is and for how many hours somebody stays. The
 * answers live in the child care slice, apart from the duration, which belongs to the booking
 * draft. Every change of number or age renders the questions again, and the hours on offer are
 * worked out anew from the service, the address and the children.
 */
import { StyleSheet } from 'react-native';
import { PriceIncrease } from '@/components/booking/PriceIncrease';
import { Question } from '@/components/booking/Question';
import { ChoiceTile } from '@/components/choices/ChoiceTile';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { NUMBER_CHILD_TYPES } from '@/lib/constants/serviceOptions.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { setDuration } from '@/state/booking/booking';
import type { PlanChoicesProps } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Hours } from './Hours';
import { cityOf } from './hours';
import { hoursWithChildren, postTaskChildCare, setNumberChild, updateDetailChildren } from './slice';

/**
 * One row of age tiles for one child. The name is written above it only with two or more children,
 * but it is always the label of the radio group, so a screen reader hears which child is meant.
 */
function AgeOfChild({ number }: { number: number }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { numberOfChildren, detailChildren } = useAppSelector(postTaskChildCare.read);
  // A child is recognised by its weight, which is its number counted from 1, and not by its place
  // in the list. Until an age is chosen nothing is found: no tile is marked and the row says that
  // a choice is required. Once found, the text becomes false.
  const known = detailChildren.find(({ weight }) => weight === number);
  const name = t('CHILD_CARE_AGE_NUM_N', { t: number });
  return (
    <BlockView gap={8}>
      {numberOfChildren > 1 ? <CText>{name}</CText> : null}
      <Needed text={!known && t('CHOICE_IS_REQUIRED')}>
        <Grid columns={NUMBER_CHILD_TYPES.length} role="radiogroup" aria-label={name}>
          {NUMBER_CHILD_TYPES.map((age) => (
            <ChoiceTile
              key={age.type}
              title={getTextWithLocale(age.text, locale)}
              isChosen={known?.age.type === age.type}
              onPress={() => dispatch(updateDetailChildren({ weight: number, age }))}
              style={styles.short}
              testID={`numType${number}_ageType${age.type}`}
            />
          ))}
        </Grid>
      </Needed>
    </BlockView>
  );
}

/** Whom the tasker looks after, and for how long. */
export default function Children({ isFirst }: Partial<PlanChoicesProps>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { service, address, duration } = useAppSelector((state) => state.postTask);
  const children = useAppSelector(postTaskChildCare.read);
  const { numberOfChildren } = children;
  // Can be empty, for instance when no price list has hours for the chosen age. Then a note takes
  // the place of the hour tiles, marked as a choice that is still required.
  const offered = hoursWithChildren(service, address, children);
  // Only the first entry is announced, and a city without the list gives no note. With number 2
  // and percentage 0.33 the note gets 2 and 33. The rounding is needed because a product such as
  // 0.29 * 100 comes out a little below 29.
  const [more] = cityOf(service, address)?.numberOfChildInPercentage ?? [];
  return (
    <>
      <Question isFirst={isFirst} title={t('CHILD_CARE_CHOOSE_NUM_CHILD_TITLE')}>
        <Grid columns={2} role="radiogroup" aria-label={t('CHILD_CARE_CHOOSE_NUM_CHILD_TITLE')}>
          {[1, 2].map((count) => (
            <ChoiceTile
              key={count}
              title={t('CHILD_CARE_NUM', { t: count, count })}
              isChosen={count === numberOfChildren}
              onPress={() => dispatch(setNumberChild(count))}
              style={styles.short}
              testID={`choose${count}Child`}
            />
          ))}
        </Grid>
        {more ? (
          <PriceIncrease
            isShow
            title={t('CHILD_CARE_INCREASE_PRICE_NOTE', { t2: more.number, t1: Math.round(more.percentage * 100) })}
          />
        ) : null}
      </Question>
      <Question title={t('CHILD_CARE_CHOOSE_AGE_TITLE')}>
        {Array.from({ length: numberOfChildren }, (_, index) => (
          <AgeOfChild key={index + 1} number={index + 1} />
        ))}
      </Question>
      <Question title={t('HOW_LONG')}>
        {offered.length > 0 ? (
          <Hours
            offered={offered}
            duration={duration}
            onChange={(hours) => dispatch(setDuration(hours))}
            testID="duration"
          />
        ) : (
          <Needed text={t('CHOICE_IS_REQUIRED')}>
            <CText>{t('CHILD_CARE.NOT_FOR_AGE')}</CText>
          </Needed>
        )}
      </Question>
    </>
  );
}

/**
 * A minimum and not a fixed height, so that a tile can grow with a longer title or larger text.
 */
const styles = StyleSheet.create({ short: { minHeight: 56, paddingVertical: 8 } });
