import { Component, type ReactNode } from 'react';
import { reportCrash } from '@/lib/reports/firebase';

interface BoundaryProps {
  children: ReactNode;
  /** In place of what has failed; `retry` draws that anew. */
  fallback?: (retry: () => void) => ReactNode;
  onFailure?: () => void;
}

/** What fails within takes nothing else with it. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(failure: unknown): void {
    reportCrash(failure);
    this.props.onFailure?.();
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.fallback?.(() => this.setState({ hasFailed: false }));
  }
}
