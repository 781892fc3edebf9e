/*
 * Shows a button that opens a fixed text on the cleaning steps.
 */
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { useTranslations } from '@/lib/translations';
import type { Reading } from '@/state/booking/services';

/**
 * Holds text keys, not finished texts, so it can live outside the component and does not depend on
 * the language.
 */
const PROCESS: Reading = {
  title: 'AC_PROCESS_TITLE',
  lead: 'AC_PROCESS_CONTENT',
  texts: [
    'AC_PROCESS_STEP_1',
    'AC_PROCESS_STEP_2',
    'AC_PROCESS_STEP_3',
    'AC_PROCESS_STEP_4',
    'AC_PROCESS_STEP_5',
    'AC_PROCESS_STEP_6',
  ],
  isList: true,
};

/** How a machine is cleaned, to read. */
export function AirConditionerProcess() {
  const { t } = useTranslations();
  return <ProcessButton label={t('AC_PROCESS_ITEM')} onPress={() => read(PROCESS)} />;
}
