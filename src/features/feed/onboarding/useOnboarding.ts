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
  return !useSelector(selectOnboardingDismissed) && isOn;
}

/** This device never shows the card to the member again. */
function useDismissOnboarding() {
  const dispatch = useStoreDispatch();
  const userId = useSelector((state: RootState) => selectUser(state)?.id);
  return useCallback(() => {
    dispatch(introductionActions.dismissOnboarding(userId));
  }, [dispatch, userId]);
}

/** The first steps, which are asked for each time the feed comes to the front: the member may just have taken one. */
export function useOnboarding() {
  const isEnabled = useOnboardingEnabled();
  const dismiss = useDismissOnboarding();
  const { fetchOnboardingPrompts, ...content } = onboarding.useOnboardingContainer('app');
  const isComplete = useSelector(onboarding.selectAllOnboardingItemsComplete);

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
