import { memo } from 'react';
import { useBackgroundActions } from './useBackgroundActions';

/** What the feed does beside showing itself. It comes before the sections, so that it hears the first refresh. */
export const BackgroundActions = memo(function BackgroundActions() {
  useBackgroundActions();
  return null;
});
