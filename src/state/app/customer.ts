import { getUserIdGlobal } from '@/lib/globals';

/**
 * For answers that belong to a customer: taken before the call, the result tells whether that customer is still the one
 * who is signed in. An answer that comes after a log-out is nobody's.
 */
export function sameCustomer(): () => boolean {
  const userId = getUserIdGlobal();
  return () => userId !== null && getUserIdGlobal() === userId;
}
