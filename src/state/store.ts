import { useDispatch, useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore, type UnknownAction } from 'redux';
import { type ThunkAction, type ThunkDispatch, thunk } from 'redux-thunk';
import { storeRef } from '@/lib/dialogs/holders';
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

export type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];
/** An asynchronous action function; dispatching it yields what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
