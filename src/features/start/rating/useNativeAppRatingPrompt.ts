/*
 * Chooses between the phone's rating dialog and the store page, logs the choice, and turns a
 * failure into a toast, so callers needn't catch anything from the opening.
 */
import { useCallback } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { openStorePage } from '@/platform/storePage';
import { storeReview } from '@/platform/storeReview';

/** Returns a function that opens the phone's rating prompt or, if there is none, the application's store page. */
export function useNativeAppRatingPrompt(): () => Promise<void> {
  const { t } = useL10n();
  const failure = useErrorToast();
  return useCallback(async () => {
    try {
      const canReviewHere = await storeReview.isAvailable();
      // This is a promise that is awaited after logging, so the event records the chosen route
      // even if opening it then fails.
      const opened = canReviewHere ? storeReview.request() : openStorePage();
      logFirebaseEvent(canReviewHere ? 'opened_native_rating' : 'fallback_store_rating');
      await opened;
      // Removes the error toast of an earlier failed attempt.
      failure.takeBack();
    } catch {
      failure.tell(t('app-rating-toast-error', "Sorry, we're having trouble opening app review at this time."));
      logFirebaseEvent('error_app_rating');
    }
  }, [failure, t]);
}
