import { updateLanguage } from '@/api/user';
import type { Locale } from '@/lib/constants/countries.ts';
import { storeRef } from '@/lib/dialogs/holders';
import type { User } from '@/lib/records/account.ts';
import { app } from '@/state/app/app';
import { sameCustomer } from '@/state/app/customer';

/** The backend writes and draws for the customer, too. What it has in the former language is loaded anew after this. */
export async function saveLanguage(language: Locale): Promise<void> {
  const isSame = sameCustomer();
  if (!isSame()) return;
  const { isSuccess } = await updateLanguage(language);
  const state = storeRef.current?.getState() as { app: { user: User | null } } | undefined;
  if (isSuccess && state?.app.user && isSame()) {
    storeRef.current?.dispatch(app.actions.updateUser({ ...state.app.user, language }));
  }
}
