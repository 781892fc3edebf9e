import { endIntents } from '@/lib/backend/intents';

// The outcome of a payment reaches the app by up to four ways: the provider's page or app, two sockets and a push
// message. The first one tells the customer and moves the app, the others find it told.

/** Who tells: the screen on which the customer pays, or the backend. */
type Teller = 'screen' | 'backend';

/** Stands for what has no id of its own: money for the wallet, a debt. */
export const OWN_MONEY = 'own money';

const told = new Map<string, { isPaid: boolean; by: Teller }>();

/** A new try begins, so that its outcome is news again. What is paid stays paid. */
export function expectOutcome(id: string): void {
  if (id === OWN_MONEY || !told.get(id)?.isPaid) told.delete(id);
}

/** Whether the customer has yet to hear of this outcome. Who asks has to tell it. */
export function isNews(id: string, isPaid: boolean, by: Teller = 'backend'): boolean {
  endIntents();
  const before = told.get(id);
  if (before && id !== OWN_MONEY) return false;
  if (before && before.by !== by) {
    told.delete(id);
    return false;
  }
  told.set(id, { isPaid, by });
  return true;
}
