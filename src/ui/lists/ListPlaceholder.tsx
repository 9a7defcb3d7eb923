import type { ReactNode } from 'react';
import type { Outcome } from '@/hooks/useLastOutcome';
import { ErrorBanner } from './ErrorBanner';
import { RowLoader } from './RowLoader';

interface NoRowsProps {
  outcome: Outcome;
  /** What couldn't be loaded, and that a tap tries again. */
  errorMessage: string;
  reload(): void;
  /** How many rows are expected. */
  count?: number;
  /** Says that there is nothing. */
  children?: ReactNode;
}

/** Stands in the place of a list's rows while it has none. It says so only when the bank has. */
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
