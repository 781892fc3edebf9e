/*
 * Keeps a booking's service, address, home details and entry point in one slice. Every setter is
 * tied to its field and its action type; one further type, which has no setter here, takes the
 * whole state back to `first`.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { Location } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { tableSlice } from './tableSlice';

export interface PostTaskState {
  service: Service | null;
  address: Partial<Location> | null;
  homeType: string;
  homeNumber: string;
  /** Where the booking was started. */
  entryPoint: TrackingScreenNames;
}

/**
 * A reset returns this too, so `entryPoint` is 'Home' again afterwards.
 */
const first: PostTaskState = { service: null, address: null, homeType: '', homeNumber: '', entryPoint: 'Home' };

/** The booking in the making. */
export const postTask = tableSlice(
  first,
  {
    setService: ['service', 'POST_TASK_SET_SERVICE'],
    setAddress: ['address', 'POST_TASK_SET_ADDRESS'],
    setHomeType: ['homeType', 'POST_TASK_SET_HOME_TYPE'],
    setHomeNumber: ['homeNumber', 'POST_TASK_SET_HOME_NUMBER'],
    setPostTaskEntryPoint: ['entryPoint', 'POST_TASK_SET_ENTRY_POINT'],
  },
  (state, { type }) => (type === 'POST_TASK_RESET_FULL_STATE' ? first : state),
);
