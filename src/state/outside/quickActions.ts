import { Platform } from 'react-native';
import { getLastPostedTaskCleaning } from '@/api/tasks';
import { YesNo } from '@/lib/constants/analytics.ts';
import type { Locale } from '@/lib/constants/countries.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { getUserIdGlobal } from '@/lib/globals';
import { go, goHome } from '@/lib/navigation';
import { trackingCleverTapQuickAction } from '@/lib/reports/trackers';
import { isHere } from '@/lib/taskCountry';
import { type PlainKey, translate } from '@/lib/translations';
import type { QuickAction } from '@/platform/quickActions/types';
import { AppSelector, withLoading } from '@/state/app/app';
import { startBooking } from '@/state/booking/booking';
import { store } from '@/state/store';

interface Row {
  title: PlainKey;
  icon: string;
  /** For guests alone, for customers alone; for both when left out. */
  for?: 'guest' | 'customer';
  /** Finds the way; what it gives back opens it. */
  find: () => (() => unknown) | Promise<() => unknown>;
}

/** The services once the settings are there: the app may just be starting. */
const loadedServices = () =>
  new Promise<ReturnType<typeof AppSelector.services>>((resolve) => {
    const read = () => AppSelector.services(store.getState());
    if (read().length > 0) return resolve(read());
    const stop = store.subscribe(() => {
      if (read().length === 0) return;
      stop();
      resolve(read());
    });
  });

async function findCleaning(): Promise<() => unknown> {
  // Nobody is torn out of something else by a late answer.
  const last = await withLoading(getLastPostedTaskCleaning);
  const task = last.data;
  if (task && isHere(task)) return () => go('QuickPostTask', { payload: task, entryPoint: 'QuickAction' });
  const service = (await loadedServices()).find(({ name }) => name === SERVICES.CLEANING);
  return () => service && store.dispatch(startBooking(service, 'QuickAction'));
}

const ROWS: Readonly<Record<string, Row>> = {
  SignUp: {
    title: 'QUUICK_ACTION.REGISTER',
    icon: 'quick_action_register',
    for: 'guest',
    find: () => () => go('SignUp'),
  },
  Cleaning: { title: 'QUUICK_ACTION.CLEANING', icon: 'quick_action_cleaning', for: 'customer', find: findCleaning },
  ExploreVindaro: {
    title: 'QUUICK_ACTION.SERVICE_EXPERIENCE',
    icon: 'quick_action_experience',
    find: () => () => go('ExploreVindaro'),
  },
  ReferralFriends: {
    title: 'QUUICK_ACTION.INVITE_FRIENDS',
    icon: 'quick_action_share',
    find: () => () => go('ShareMyFriends'),
  },
};

const isFor = (isCustomer: boolean, { for: whom }: Row): boolean => !whom || (whom === 'customer') === isCustomer;

export const quickActionsFor = (isCustomer: boolean, locale: Locale): QuickAction[] =>
  Object.entries(ROWS)
    .filter(([, row]) => isFor(isCustomer, row))
    .map(([id, { title, icon }]) => ({ id, title: translate(title, { locale }), icon }));

/** Leads to what was chosen at the icon. On Android it may be pinned since somebody else was signed in. */
export async function followQuickAction(id: string): Promise<void> {
  const row = Object.hasOwn(ROWS, id) ? ROWS[id] : undefined;
  if (!row) return;
  const open = await row.find();
  const isCustomer = Boolean(getUserIdGlobal());
  const loginStatus = isCustomer ? YesNo.Yes : YesNo.No;
  trackingCleverTapQuickAction({ actionName: id, platform: Platform.OS, ...(id !== 'SignUp' && { loginStatus }) });
  goHome();
  // Whoever has an account needs no other.
  if (row.for !== 'guest' || !isCustomer) open();
}
