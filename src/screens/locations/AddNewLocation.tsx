/*
 * Hands the route's params to `AddLocation` as props; without params it gets none.
 */
import type { ScreenProps } from '@/lib/navigation';
import { AddLocation } from './AddLocation';

export default function AddNewLocation({ route }: ScreenProps<'AddNewLocation'>) {
  return <AddLocation {...route.params} />;
}
