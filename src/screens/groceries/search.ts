import { groceryFindProduct } from '@/api/groceries';
import { pages } from '@/lib/backend/answers';

/** By name, or all of a shelf. */
export const findProducts = pages(groceryFindProduct, 20);
