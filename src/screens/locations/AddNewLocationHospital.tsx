/*
 * Renders `AddLocation` for care with `addLocationHospital` as its save call; both props follow
 * the spread, so route params cannot replace them.
 */
import { addLocationHospital } from '@/api/locations';
import type { ScreenProps } from '@/lib/navigation';
import { AddLocation } from './AddLocation';

export default function AddNewLocationHospital({ route }: ScreenProps<'AddNewLocationHospital'>) {
  return <AddLocation {...route.params} isForCare save={addLocationHospital} />;
}
