import { Component, type PropsWithChildren } from 'react';
import { crashReporting } from '@/platform/crashReporting';
import { CannotOpen } from './CannotOpen';

/** Draws the start-up error in place of what threw while it was drawn, until the member tries again. */
export class FaultBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    crashReporting.reportError(error);
  }

  override render() {
    return this.state.hasFailed ? (
      <CannotOpen onRetry={() => this.setState({ hasFailed: false })} />
    ) : (
      this.props.children
    );
  }
}
