import { useRef } from 'react';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { BlockView } from '@/components/layout/BlockView';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

const STEPS = [
  'AC_PROCESS_STEP_1',
  'AC_PROCESS_STEP_2',
  'AC_PROCESS_STEP_3',
  'AC_PROCESS_STEP_4',
  'AC_PROCESS_STEP_5',
  'AC_PROCESS_STEP_6',
] as const;

/** How a machine is cleaned, to read. */
export function AirConditionerProcess() {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  return (
    <>
      <ProcessButton label={t('AC_PROCESS_ITEM')} onPress={() => modal.current?.open()} />
      <CModal ref={modal} title={t('AC_PROCESS_TITLE')}>
        <BlockView gap={THEME.MARGIN.small3} padding={{ bottom: THEME.MARGIN.medium }}>
          <CText bold color={THEME.PRIMARY_COLOR}>
            {t('AC_PROCESS_CONTENT')}
          </CText>
          {STEPS.map((step) => (
            <BlockView key={step} row gap={12}>
              <BlockView round={8} margin={{ top: 7 }} backgroundColor={THEME.PRIMARY_COLOR} />
              <CText flex>{t(step)}</CText>
            </BlockView>
          ))}
        </BlockView>
      </CModal>
    </>
  );
}
