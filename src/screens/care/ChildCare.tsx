/*
 * Shows the second booking step for child care: the questions about the children, then the
 * optional wishes, inside a frame that carries the step. The draft in the store is the one source
 * of what is shown; each control dispatches a change, and the new draft comes back through the
 * selectors. The duration and the children are handed to the step hook together.
 */
import { Optional } from '@/components/booking/Optional';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { isSameText } from '@/lib/tools/objects';
import { setAutoChooseTasker, setFavoriteTasker, setPet } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import Children from './Children';
import { isForChildren, toldOfChildren } from './slice';

/** Whom the tasker looks after, and for how long. */
export default function PostTaskStep2ChildCare({ onNext }: Step2Props) {
  const dispatch = useAppDispatch();
  const draft = useAppSelector((state) => state.postTask);
  const children = useAppSelector(toldOfChildren, isSameText);
  const { service, address, duration } = draft;
  // The frame is told only whether the service has child care at this address, not whether the
  // chosen ages have hours. An age without hours therefore leaves the questions open, so that
  // another can be chosen.
  const step = useServiceStep2<'CHILD_CARE'>({ duration, ...children }, onNext);
  return (
    <Step2Frame step={step} isOffered={isForChildren(service, address)}>
      <Children isFirst />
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
