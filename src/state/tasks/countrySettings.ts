import { getSettingsOf } from '@/api/settings';
import { useLoaded } from '@/lib/backend/loaded';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Task } from '@/lib/records/task.ts';
import { countryOf, isHere } from '@/lib/taskCountry';
import { AppSelector } from '@/state/app/app';
import { type AppThunk, useAppSelector } from '@/state/store';

// The services, fees and limits of the country where a booking was made.

/** Null until they are there. */
export function useSettingsOf(task: Pick<Task, 'isoCode'>): Settings | null {
  const own = useAppSelector(AppSelector.settings);
  const isOwn = isHere(task);
  const { data = null } = useLoaded(isOwn ? null : getSettingsOf, countryOf(task));
  return isOwn ? own : data;
}

/** Null where they can't be had. */
export const settingsOf =
  (task: Pick<Task, 'isoCode'>): AppThunk<Promise<Settings | null>> =>
  async (_dispatch, getState) =>
    isHere(task) ? getState().app.settings : ((await getSettingsOf(countryOf(task))).data ?? null);
