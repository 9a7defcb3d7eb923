/*
 * Gathers the screens, hooks and store parts of the launch and introduction in one place for the
 * rest of the application. The selector is imported as well as exported again, because an export
 * with a source creates no local name that useIsAppReady could use.
 */
import { useSelector } from 'react-redux';
import { selectIsAppReady } from '@/store/slices/appLoading';

export { actions, ERROR_TOAST_ID, reducer, selectIsAppReady } from '@/store/slices/appLoading';
export { EndToEndTestConfigScreen } from './endToEndTest/EndToEndTestConfigScreen';
export { useEndToEndTest } from './endToEndTest/useEndToEndTest';
export { IntroductionScreen } from './introduction/IntroductionScreen';
export { AppLoading } from './loading/AppLoading';
export { useOnboardingPrompts } from './push/useOnboardingPrompts';
export { useAppRating } from './rating/useAppRating';
export { TermsOfServiceScreen } from './terms/TermsOfServiceScreen';
export { useMustAcceptUpdatedDisclosures } from './terms/useMustAcceptUpdatedDisclosures';

/** True from the end of the loading sequence until the application closes or the store is reset completely. */
export function useIsAppReady(): boolean {
  return useSelector(selectIsAppReady);
}
export { useAppVersion } from './useAppVersion';
