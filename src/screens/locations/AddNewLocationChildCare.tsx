/*
 * Renders `AddLocation` with `isForCare` set after the route's params, so that they cannot switch
 * it off.
 */
import type { ScreenProps } from '@/lib/navigation';
import { AddLocation } from './AddLocation';

export default function AddNewLocationChildCare({ route }: ScreenProps<'AddNewLocationChildCare'>) {
  return <AddLocation {...route.params} isForCare />;
}
