/*
 * Connects the stored rating schedule with a confirmation drawer. The returned callback asks the
 * selector whether a prompt is due, opens the drawer if so, and counts the event in either case.
 * Both answers in the drawer are stored, which ends the prompts.
 */
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { actions, selectPromptRating } from '@/store/slices/appRating';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { useNativeAppRatingPrompt } from './useNativeAppRatingPrompt';

/** Returns a function to call after a success, such as a transfer. It occasionally asks the member for a rating. */
export function useAppRating(): () => void {
  const { t } = useL10n();
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const openNativePrompt = useNativeAppRatingPrompt();
  const drawer = useSimpleConfirmationDrawer({
    title: ' ',
    description: t('app-rating-description', 'Can you help us improve by rating this app?'),
    confirmLabel: t('app-rating-button-agree', "Let's go!"),
    // The native prompt isn't awaited and reports its own errors, so the agreement is stored even
    // if no dialog could be opened.
    confirmAction: () => {
      openNativePrompt();
      dispatch(actions.submitAppRating());
      logFirebaseEvent('tap_agree_rate_app');
    },
    cancelLabel: t('app-rating-button-decline', 'Not now'),
    cancelAction: () => {
      dispatch(actions.declineAppRating());
      logFirebaseEvent('tap_decline_rate_app');
    },
  });

  return useCallback(() => {
    // The state is read at the time of the call, so the callback sees the latest count without
    // subscribing the screen to it. Counting first would skip the prompt at event 1.
    if (selectPromptRating(store.getState())) {
      drawer.open();
      logFirebaseEvent('opened_rating_prompt');
    }
    dispatch(actions.incrementEventAppRating());
  }, [store, dispatch, drawer]);
}
