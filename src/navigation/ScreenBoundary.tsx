import { Component, type ReactNode } from 'react';
import { FailedState } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { canGoBack, goBack } from '@/lib/navigation';
import { reportCrash } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { translate } from '@/lib/translations';

/** A screen that fails, or can't be fetched, takes neither the app nor the way back with it. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch = reportCrash;

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <BlockView flex role="main" inset={['top', 'bottom']} backgroundColor={THEME.COLOR.white}>
        <FailedState onRetry={() => this.setState({ hasFailed: false })} />
        {canGoBack() ? (
          <PrimaryButton type="text" title={translate('BTN_BACK')} onPress={goBack} testID="btnBack" />
        ) : null}
      </BlockView>
    );
  }
}
