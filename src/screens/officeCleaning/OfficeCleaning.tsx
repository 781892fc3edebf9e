/*
 * Draws the office step of a booking: the choices inside the shared step frame, with a button to
 * the details of the work below them. The job is worked out from the store on each render, and its
 * hours and extras go to the shared step hook.
 */
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { go } from '@/lib/navigation';
import type { Step2Props } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import OfficeChoices from './Choices';
import { chosenExtras, describeOfficeCleaning, inEnglish, offeredAreas, postTaskOfficeCleaning } from './slice';

export default function PostOfficeCleaningStep2Screen({ onNext }: Step2Props) {
  const postTask = useAppSelector((state) => state.postTask);
  const state = { postTask, postTaskOfficeCleaning: useAppSelector(postTaskOfficeCleaning.read) };
  // Zero as long as no offered size fits, because describeOfficeCleaning then gives null.
  const duration = describeOfficeCleaning(state)?.duration ?? 0;
  const told = { duration, addOnServices: inEnglish(chosenExtras(state)) };
  // Only the way back is told here.
  const step = { ...useServiceStep2<'OFFICE_CLEANING'>(told, onNext), next: onNext };
  return (
    <Step2Frame step={step} isOffered={offeredAreas(state).some(({ options }) => options.length > 0)}>
      <OfficeChoices isFirst change={step.change} />
      <ProcessButton onPress={() => go('WorkingProcessDetail')} />
    </Step2Frame>
  );
}
