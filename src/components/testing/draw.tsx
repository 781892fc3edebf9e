/*
 * Renders a single element with fixed English texts around it, but without store, navigation or
 * dialogs; for those there is renderScreens.
 */
import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { LocalizationContext, translate } from '@/lib/translations';

const English = ({ children }: { children: ReactNode }) => (
  <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>{children}</LocalizationContext>
);

/** For tests: a part by itself, in English. */
export const draw = (element: ReactElement) => render(element, { wrapper: English });
