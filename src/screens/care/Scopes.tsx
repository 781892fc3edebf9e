/*
 * Shows buttons that open a list of what the person who comes does, and one of what they don't do.
 * The table is keyed by service, and baseService turns the name into the key, so that a single
 * booking and a plan can share an entry. A service without an entry gets an empty block. Pressing
 * a button reports the click and opens the texts of that entry.
 */
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { BlockView } from '@/components/layout/BlockView';
import type { IconName } from '@/lib/built/icons';
import { baseService, SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Reading } from '@/state/booking/services';
import { useAppDispatch } from '@/state/store';
import type { PlainKey } from '@/texts/types';

/**
 * What the reader shows, with what the button needs besides: its question, its icon and the name
 * under which a press is reported. The component takes these three off again before it passes the
 * rest on.
 */
interface Scope extends Reading {
  question: PlainKey;
  icon: IconName;
  action: 'ViewTaskDetails' | 'ViewRestrictedTaskDetails';
}

/**
 * Builds numbered text keys, counted from 1: a count of 4 gives the key with _1 to _4 at its end.
 * The cast keeps the compiler from checking that these texts exist, so a count must be changed
 * together with the texts.
 */
const points = (key: string, count: number): Pick<Reading, 'texts' | 'isList'> => ({
  texts: Array.from({ length: count }, (_, index) => `${key}_${index + 1}` as PlainKey),
  isList: true,
});

/**
 * Icon and reported action belong together, so each pair is written once and spread into the
 * entries of both services.
 */
const DONE = { icon: 'list-checks', action: 'ViewTaskDetails' } as const;
const NOT_DONE = { icon: 'ban', action: 'ViewRestrictedTaskDetails' } as const;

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

/** Opens what is done and what not, once or in a plan. */
export function Scopes({ serviceName }: { serviceName?: ServiceName }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      {SCOPES[serviceName ? baseService(serviceName) : '']?.map(({ question, icon, action, ...reading }) => (
        <ProcessButton
          key={question}
          icon={icon}
          label={t(question)}
          onPress={() => {
            // Reported before the texts open, so the click counts however long they stay open.
            dispatch(reportClick('DetailInformation', action));
            void read(reading);
          }}
        />
      ))}
    </BlockView>
  );
}
