import { Optional } from '@/components/booking/Optional';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { setAutoChooseTasker, setFavoriteTasker, setPet } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import Children from './Children';
import { isForChildren, postTaskChildCare } from './slice';

/** Whom the tasker looks after, and for how long. */
export default function PostTaskStep2ChildCare({ onNext }: Step2Props) {
  const dispatch = useAppDispatch();
  const draft = useAppSelector((state) => state.postTask);
  const { numberOfChildren, detailChildren } = useAppSelector(postTaskChildCare.read);
  const { service, address, duration } = draft;
  const step = useServiceStep2(
    { duration, numberOfChildren, ages: detailChildren.map(({ age }) => age.text.en) },
    onNext,
  );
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
