import { memo } from 'react';
import { useBackgroundActions } from './useBackgroundActions';

/** Runs the feed's background requests. As a child of the feed, it subscribes before the first refresh. */
export const BackgroundActions = memo(function BackgroundActions() {
  useBackgroundActions();
  return null;
});
