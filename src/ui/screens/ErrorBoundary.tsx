import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { crashReporting } from '@/platform/crashReporting';

interface FaultBoundaryProps extends PropsWithChildren {
  /** Rendered after a child has thrown an error. `retry` renders the children again. */
  fallback(retry: () => void): ReactNode;
}

/** Catches and reports errors that are thrown while its children render. */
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
