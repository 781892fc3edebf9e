import { getStoreGrocery } from '@/api/groceries';
import { type Loaded, useLoaded } from '@/lib/backend/loaded';
import type { GroceryStore } from '@/lib/records/grocery.ts';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppSelector } from '@/state/store';

/** The stores from which something can be brought to the place of the booking. */
export function useStores(): Loaded<GroceryStore[]> {
  const { country = '', city = '', district = '', lat, lng } = useAppSelector(PostTaskSelector.address) ?? {};
  return useLoaded(getStoreGrocery, { country, city, district, lat, lng });
}
