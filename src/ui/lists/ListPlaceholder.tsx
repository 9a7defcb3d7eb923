import type { ReactNode } from 'react';
import type { Outcome } from '@/hooks/useLastOutcome';
import { ErrorBanner } from './ErrorBanner';
import { RowLoader } from './RowLoader';

interface NoRowsProps {
  outcome: Outcome;
  /** Message that names the missing data and mentions that a tap retries the request. */
  errorMessage: string;
  reload(): void;
  /** Number of skeleton rows in the loading state. */
  count?: number;
  /** Empty state. */
  children?: ReactNode;
}

/** Loading, error or empty state of a list. The empty state is only shown after a successful response. */
export function ListPlaceholder({ outcome, errorMessage, reload, count = 3, children }: NoRowsProps) {
  switch (outcome) {
    case 'awaited':
      return <RowLoader count={count} nestedPaddingFactor={1} />;
    case 'failed':
      return <ErrorBanner visible message={errorMessage} reload={reload} />;
    case 'answered':
      return children;
  }
}
