import type { ReactNode } from 'react';
import { Boundary } from '@/components/blocks/Boundary';
import { FailedState } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { canGoBack, goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { translate } from '@/lib/translations';

const failed = (retry: () => void) => (
  <BlockView flex role="main" inset={['top', 'bottom']} backgroundColor={THEME.COLOR.white}>
    <FailedState onRetry={retry} />
    {canGoBack() ? <PrimaryButton type="text" title={translate('BTN_BACK')} onPress={goBack} testID="btnBack" /> : null}
  </BlockView>
);

/** A screen that fails, or can't be fetched, takes neither the app nor the way back with it. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary fallback={failed}>{children}</Boundary>
);
