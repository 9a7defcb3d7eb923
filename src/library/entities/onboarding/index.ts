export { useOnboardingContainer } from './hooks';
export { OnboardingEventName, OnboardingPromptStatus } from './prompts';
export { selectAllOnboardingItemsComplete, selectHasOnboardingItems, selectOnboardingData } from './selectors';
export { actions, filterOnboardingPrompts, type OnboardingPrompt } from './slice';
