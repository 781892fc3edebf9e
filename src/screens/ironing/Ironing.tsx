/*
 * Lets the customer choose how many hours of ironing to book. The hours offered and the one chosen
 * are derived from the draft by selectors, and a change goes through the shared step, which gets
 * the click to report together with the action that stores the duration. The page also opens a
 * list of the work that is done, and in some countries asks for an iron.
 */
import { Note } from '@/components/blocks/CustomWarning';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setDuration } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { chosenHours, offeredHours } from './hours';
import { IroningHours } from './IroningHours';

/** Whether customers are asked to have the iron ready. */
const NEEDS_IRON: Record<IsoCode, boolean> = { VN: true, TH: true, ID: false, MY: true };

/** How long a tasker irons, and what that suffices for. */
export default function PostIroningStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const service = useAppSelector((state) => state.postTask.service);
  const offered = useAppSelector(offeredHours);
  const chosen = useAppSelector(chosenHours);
  // Gets the duration of the matching option, not the raw one of the draft. If the address moves
  // to a city without that length, this is undefined although the draft still holds a number.
  const step = useServiceStep2<'IRONING'>({ duration: chosen?.duration }, onNext);
  // Takes the first entry only. The empty array stands in while there is no service or no
  // description of the work, so `work` is then undefined.
  const [work] = service?.workingProcessV2?.detail ?? [];

  // The click is reported even if there is nothing to read. The promise of `read` is dropped on
  // purpose, since nothing here waits for the reader to close.
  const readWork = () => {
    dispatch(reportClick('DetailInformation', 'TaskDetail'));
    if (work) void read({ title: 'TASK_DETAIL', lead: work.text, texts: work.workToDo, isList: true });
  };
  // An empty offer is passed on as `isOffered` false. Going from 3 to 4 hours reports
  // `oldDuration` 3 and `newDuration` 4; the old one is undefined if none was chosen. The button
  // for the work depends on a ternary, because a bare `length &&` would render the number 0.
  return (
    <Step2Frame step={step} isOffered={offered.length > 0}>
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('IRONING_SERVICE.HOW_MUCH')}
        </CText>
        <IroningHours
          options={offered}
          duration={chosen?.duration}
          onChange={(newDuration) =>
            step.change(
              reportClick('DetailInformation', 'ChangeDuration', { oldDuration: chosen?.duration, newDuration }),
              setDuration(newDuration),
            )
          }
        />
      </BlockView>
      {work?.workToDo.length ? <ProcessButton onPress={readWork} /> : null}
      {byCountry(NEEDS_IRON) ? <Note content={t('IRONING_SERVICE.PREPARE_IRONING_TOOL')} /> : null}
    </Step2Frame>
  );
}
