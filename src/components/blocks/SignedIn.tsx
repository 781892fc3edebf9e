import type { ReactNode } from 'react';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { NotLoggedIn, type NotLoggedInProps } from './NotLoggedIn';

/** What only a customer has; a guest is invited in its place, and nothing of it is asked for. */
export const SignedIn = ({ children, ...guest }: NotLoggedInProps & { children: ReactNode }) =>
  useAppSelector(AppSelector.isLoggedIn) ? children : <NotLoggedIn {...guest} />;
