import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { crashReporting } from '@/platform/crashReporting';

interface FaultBoundaryProps extends PropsWithChildren {
  /** What stands in place of what threw while it was drawn, until the member tries again. */
  fallback(retry: () => void): ReactNode;
}

/** Reports what can't be drawn, and keeps it from taking all that surrounds it away. */
export class ErrorBoundary extends Component<FaultBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    crashReporting.reportError(error);
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback(() => this.setState({ hasFailed: false })) : this.props.children;
  }
}
