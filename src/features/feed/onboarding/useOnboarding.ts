/*
 * Decides whether the onboarding card is shown and supplies its content. The card needs the
 * feature to be on and no stored dismissal for the member. Both the dismiss button and the
 * completion of all steps lead to the same dismissal, which turns isEnabled off and so ends the
 * fetching too.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { onboarding, useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { actions as introductionActions, selectOnboardingDismissed } from '@/store/slices/introduction';
import { selectUser } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';

function useOnboardingEnabled(): boolean {
  const isOn = useFeature().featureEnabled('onboarding_prompts');
  // The selector comes first, because a hook after && would be skipped whenever the feature is
  // off, and hooks must run in the same order on each render.
  return !useSelector(selectOnboardingDismissed) && isOn;
}

/** Returns a function that permanently hides the onboarding card for this member on this device. */
function useDismissOnboarding() {
  const dispatch = useStoreDispatch();
  const userId = useSelector((state: RootState) => selectUser(state)?.id);
  return useCallback(() => {
    dispatch(introductionActions.dismissOnboarding(userId));
  }, [dispatch, userId]);
}

/** Fetches the onboarding steps on each focus, because the member may just have completed one. */
export function useOnboarding() {
  const isEnabled = useOnboardingEnabled();
  const dismiss = useDismissOnboarding();
  const { fetchOnboardingPrompts, ...content } = onboarding.useOnboardingContainer('app');
  const isComplete = useSelector(onboarding.selectAllOnboardingItemsComplete);

  // Without useCallback, the effect would be new on each render and fetch again each time.
  useFocusEffect(
    useCallback(() => {
      if (isEnabled) {
        fetchOnboardingPrompts();
      }
    }, [isEnabled, fetchOnboardingPrompts]),
  );
  useEffect(() => {
    if (isComplete) {
      dismiss();
    }
  }, [isComplete, dismiss]);

  return { isEnabled, dismiss, ...content };
}
