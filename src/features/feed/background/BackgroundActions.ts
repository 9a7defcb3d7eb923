import { memo } from 'react';
import { useBackgroundActions } from './useBackgroundActions';

/** Runs the feed's background requests. It mounts early enough for the first refresh event. */
export const BackgroundActions = memo(function BackgroundActions() {
  useBackgroundActions();
  return null;
});
