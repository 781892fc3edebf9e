import { useDispatch, useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore, type UnknownAction } from 'redux';
import { type ThunkAction, type ThunkDispatch, thunk } from 'redux-thunk';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { storeRef } from '@/lib/dialogs/holders';
import { saveUserInfoToGlobal, setLocaleGlobal } from '@/lib/globals';
import { createPersistor } from './persistence';
import { type RootState, reducers } from './slice';
import './app/app';
import './app/authSlice';
import './booking/postTask';

export type { RootState } from './slice';

// No slice needs what the toolkit adds to this, and every start would load it.
export const createStore = () =>
  legacy_createStore(reducers, applyMiddleware<ThunkDispatch<RootState, unknown, UnknownAction>>(thunk));

export const store = createStore();
export const persistor = createPersistor(store);

storeRef.current = store;

let told: RootState | undefined;
/** What `lib/globals.ts` says of the session follows the store. */
function tellSession(): void {
  const [before, now] = [told, store.getState()];
  told = now;
  if (now.app.locale !== before?.app.locale) setLocaleGlobal(now.app.locale);
  if (now.app.cites !== before?.app.cites) saveSupportCityToGlobal(now.app.cites);
  const userId = now.auth.userToken?.userId;
  if (userId !== before?.auth.userToken?.userId) saveUserInfoToGlobal({ userId });
}
tellSession();
store.subscribe(tellSession);

export type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];
/** An asynchronous action function; dispatching it yields what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
