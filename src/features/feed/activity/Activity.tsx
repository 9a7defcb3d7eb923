/*
 * Draws recent transactions as a card, with rows and state from useActivityContainer. It takes no
 * props, so memo skips renders caused by the parent, while its own hooks still update it.
 */
import { memo } from 'react';
import { MAX_ACTIVITY_LENGTH } from '@/constants';
import { RowsCard } from '../cards/RowsCard';
import { useActivityContainer } from './useActivityContainer';
import { useActivityLabels } from './useActivityLabels';

export const Activity = memo(function Activity() {
  const { rows, loading, hasError, loudRefresh } = useActivityContainer();
  return (
    <RowsCard
      rows={rows}
      loading={loading}
      hasError={hasError}
      loudRefresh={loudRefresh}
      labels={useActivityLabels(rows.length > 0 ? 1 : 0)}
      expectedRows={MAX_ACTIVITY_LENGTH}
      testID="feed-activity-card"
    />
  );
});
