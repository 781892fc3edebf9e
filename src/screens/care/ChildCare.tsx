import { StyleSheet } from 'react-native';
import { TaskerFavoriteForRebook } from '@/components/blocks/TaskerFavoriteForRebook';
import { Optional } from '@/components/booking/Optional';
import { PriceIncrease } from '@/components/booking/PriceIncrease';
import { Question } from '@/components/booking/Question';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { ChoiceTile } from '@/components/choices/ChoiceTile';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { NUMBER_CHILD_TYPES } from '@/lib/constants/serviceOptions.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { setAutoChooseTasker, setDuration, setFavoriteTasker, setPet } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Hours } from './Hours';
import { cityOf } from './hours';
import { hoursWithChildren, postTaskChildCare, setNumberChild, updateDetailChildren } from './slice';

function AgeOfChild({ number }: { number: number }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { numberOfChildren, detailChildren } = useAppSelector(postTaskChildCare.read);
  const known = detailChildren.find(({ weight }) => weight === number);
  const name = t('CHILD_CARE_AGE_NUM_N', { t: number });
  return (
    <BlockView gap={8}>
      {numberOfChildren > 1 ? <CText>{name}</CText> : null}
      <BlockView row gap={8} role="radiogroup" aria-label={name}>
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
      </BlockView>
    </BlockView>
  );
}

/** Whom the tasker looks after, and for how long. */
export default function PostTaskStep2ChildCare({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const draft = useAppSelector((state) => state.postTask);
  const children = useAppSelector(postTaskChildCare.read);
  const { service, address, duration, forceTasker } = draft;
  const { numberOfChildren, detailChildren } = children;
  const step = useServiceStep2(
    { duration, numberOfChildren, ages: detailChildren.map(({ age }) => age.text.en) },
    onNext,
  );
  const [more] = cityOf(service, address)?.numberOfChildInPercentage ?? [];
  const offered = hoursWithChildren(service, address, children);

  return (
    <Step2Frame step={step} isOffered={offered.length > 0}>
      {forceTasker._id ? (
        <TaskerFavoriteForRebook forceTasker={{ ...forceTasker, name: forceTasker.name ?? '' }} />
      ) : null}
      <Question isFirst title={t('CHILD_CARE_CHOOSE_NUM_CHILD_TITLE')}>
        <BlockView row gap={8} role="radiogroup" aria-label={t('CHILD_CARE_CHOOSE_NUM_CHILD_TITLE')}>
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
        </BlockView>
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
        <Hours
          offered={offered}
          duration={duration}
          onChange={(hours) => dispatch(setDuration(hours))}
          testID="duration"
        />
      </Question>
      <Optional
        optional={service?.optional}
        isAutoChooseTasker={draft.isAutoChooseTasker}
        isFavouriteTasker={draft.isFavouriteTasker}
        pet={draft.pet}
        gender={draft.gender}
        onChangePet={(pet) => dispatch(setPet(pet))}
        onChangeFavoriteTasker={(isOn) => dispatch(setFavoriteTasker(isOn))}
        onChangeAutoChooseTasker={(isOn) => dispatch(setAutoChooseTasker(!isOn))}
      />
    </Step2Frame>
  );
}

const styles = StyleSheet.create({ short: { minHeight: 56, paddingVertical: 8 } });
