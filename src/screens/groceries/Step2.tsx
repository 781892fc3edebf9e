import type { Step2Props } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { Catalogue } from './Catalogue';
import { ShoppingList } from './ShoppingList';
import { isByList } from './slice';

/** What is bought: from the store's shelves or from the customer's own list. */
export default function PostGroceryAssistantStep2Screen(props: Step2Props) {
  return useAppSelector(isByList) ? <ShoppingList {...props} /> : <Catalogue {...props} />;
}
