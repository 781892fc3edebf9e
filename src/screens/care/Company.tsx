import { TaskerFavoriteForRebook } from '@/components/blocks/TaskerFavoriteForRebook';
import { Optional } from '@/components/booking/Optional';
import { PriceIncreasePostTask } from '@/components/booking/PriceIncrease';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Question } from '@/components/booking/Question';
import { read } from '@/components/booking/reading';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { BlockView } from '@/components/layout/BlockView';
import type { PictureName } from '@/lib/built/pictures';
import type { TrackingAction } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setDuration, setFavoriteTasker } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Reading, Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { Hours } from './Hours';
import { hoursOfCompany } from './hours';

interface Scope extends Reading {
  question: PlainKey;
  picture: PictureName;
  action: TrackingAction;
}

const points = (key: string, count: number): Pick<Reading, 'texts' | 'isList'> => ({
  texts: Array.from({ length: count }, (_, index) => `${key}_${index + 1}` as PlainKey),
  isList: true,
});

const DONE = { picture: 'greenBook', action: 'ViewTaskDetails' } as const;
const NOT_DONE = { picture: 'iconRedBook', action: 'ViewRestrictedTaskDetails' } as const;

/** What whoever comes does, and what not. */
const SCOPES: Partial<Record<string, readonly Scope[]>> = {
  [SERVICES.ELDERLY_CARE]: [
    {
      ...DONE,
      question: 'INTRO_ELDERLY_CARE_QA',
      title: 'INTRO_ELDERLY_CARE_THE_WORK_PERFORM',
      ...points('INTRO_ELDERLY_CARE_THE_WORK_PERFORM', 10),
    },
    {
      ...NOT_DONE,
      question: 'INTRO_ELDERLY_CARE_QA_1',
      title: 'INTRO_ELDERLY_CARE_NOT_PERFORM',
      ...points('INTRO_ELDERLY_CARE_NOT_PERFORM', 4),
    },
  ],
  [SERVICES.PATIENT_CARE]: [
    {
      ...DONE,
      question: 'INTRO_PATIENT_CARE_QA',
      title: 'INTRO_PATIENT_CARE_THE_WORK_PERFORM',
      ...points('INTRO_PATIENT_CARE_THE_WORK_PERFORM', 13),
    },
    {
      ...NOT_DONE,
      question: 'INTRO_PATIENT_CARE_QA_1',
      title: 'INTRO_PATIENT_CARE_NOT_PERFORM',
      ...points('INTRO_PATIENT_CARE_NOT_PERFORM', 4),
    },
  ],
};

/** How long somebody keeps an old or ill person company. */
export default function Company({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { service, address, duration, price, forceTasker, isFavouriteTasker } = useAppSelector(
    (state) => state.postTask,
  );
  const step = useServiceStep2({ duration, options: { prioritizeFavoriteTaskers: isFavouriteTasker } }, onNext);
  const offered = hoursOfCompany(service, address);

  return (
    <Step2Frame step={step} isOffered={offered.length > 0}>
      {forceTasker._id ? (
        <TaskerFavoriteForRebook forceTasker={{ ...forceTasker, name: forceTasker.name ?? '' }} />
      ) : null}
      <Question isFirst title={t('HOW_LONG')}>
        <Hours offered={offered} duration={duration} onChange={(hours) => dispatch(setDuration(hours))} />
        <PriceIncreasePostTask price={price} />
      </Question>
      {forceTasker._id ? null : (
        <Optional
          isFavouriteTasker={isFavouriteTasker}
          onChangeFavoriteTasker={(isOn) => dispatch(setFavoriteTasker(isOn))}
        />
      )}
      <BlockView gap={THEME.MARGIN.small3}>
        {SCOPES[service?.name ?? '']?.map(({ question, picture, action, ...reading }) => (
          <ProcessButton
            key={question}
            picture={picture}
            label={t(question)}
            onPress={() => {
              dispatch(reportClick(action));
              void read(reading);
            }}
          />
        ))}
      </BlockView>
    </Step2Frame>
  );
}
