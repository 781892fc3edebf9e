import { goBack, type ScreenProps } from '@/lib/navigation';
import { useAppSelector } from '@/state/store';
import { Places } from './Places';
import { postTaskHouseKeeping } from './slice';

/** Another place for the rooms that are being chosen. */
export default function OtherPlaces({ route: { params } }: ScreenProps<'ListHostelHouseKeeping'>) {
  const current = useAppSelector(postTaskHouseKeeping.select(({ chooseHostelData }) => chooseHostelData?._id));
  return <Places hidden={params?.isHideCurrentLocation ? current : undefined} onChoose={goBack} />;
}
