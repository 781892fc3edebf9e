import { configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { storeRef } from '@/lib/holders';
import { createPersistor } from './persistence';
import { type RootState, reducers } from './reducers';

export type { RootState } from './reducers';

// The checks of the toolkit's middleware walk the whole state at every action, which is too much for settings this large.
export const createStore = () =>
  configureStore({
    reducer: reducers,
    middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false, actionCreatorCheck: false }),
    devTools: false,
  });

export const store = createStore();
export const persistor = createPersistor(store);

storeRef.current = store;

export type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];
/** An asynchronous action function; dispatching it yields what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
