/*
 * Reads the onboarding state and derives from its prompts whether there are any and whether all
 * are completed.
 */
import { OnboardingPromptStatus } from './prompts';
import type { OnboardingReply, reducers } from './slice';

interface StateWithOnboarding {
  onboarding: ReturnType<typeof reducers.onboarding>;
}

export function selectOnboardingData(state: StateWithOnboarding): OnboardingReply {
  return state.onboarding;
}

export function selectHasOnboardingItems(state: StateWithOnboarding): boolean {
  return selectOnboardingData(state).prompts.length > 0;
}

/** False if there are no onboarding prompts. */
export function selectAllOnboardingItemsComplete(state: StateWithOnboarding): boolean {
  const { prompts } = selectOnboardingData(state);
  // `every` returns true for an empty list, so the first condition is needed.
  return selectHasOnboardingItems(state) && prompts.every(({ status }) => status === OnboardingPromptStatus.completed);
}
