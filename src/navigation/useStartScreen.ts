/*
 * Turns the start-up state into the description of a single screen, with its name, component and
 * options. All state is read first and then checked in order of priority, and null lets the
 * ordinary navigation proceed.
 */
import { useSelector } from 'react-redux';
import {
  AppLoading,
  EndToEndTestConfigScreen,
  IntroductionScreen,
  TermsOfServiceScreen,
  useAppVersion,
  useEndToEndTest,
  useIsAppReady,
  useMustAcceptUpdatedDisclosures,
} from '@/features/start';
import { ForceUpgradeScreen } from '@/features/start/upgrade/ForceUpgradeScreen';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { selectShowIntroduction } from '@/store/slices/introduction';
import { Colors } from '@/ui/theme/Colors';

const NO_HEADER = { headerShown: false };
const ON_BRAND_COLOR = { ...NO_HEADER, statusBarStyle: Colors.CLOCK_ON_PRIMARY } as const;

/** Returns the start-up screen that must be completed before any other, or null. The first match has priority. */
export function useStartScreen() {
  // All hooks run before the first return, because React needs the same hooks on every render.
  const { isEndToEndTest, isReady: isTestReady } = useEndToEndTest();
  const isAppReady = useIsAppReady();
  const isVersionRetired = useAppVersion();
  const isSignedIn = useIsSignedIn();
  const isNewDevice = useSelector(selectShowIntroduction);
  const mustAcceptDisclosures = useMustAcceptUpdatedDisclosures();

  // Comes before the loading check, so a test can be configured while the application isn't ready
  // yet.
  if (isEndToEndTest && !isTestReady) {
    return { name: 'EndToEndTestConfig', getComponent: () => EndToEndTestConfigScreen };
  }
  if (!isAppReady) {
    return { name: 'AppLoading', getComponent: () => AppLoading, options: ON_BRAND_COLOR };
  }
  if (isVersionRetired) {
    return { name: 'ForceUpgrade', getComponent: () => ForceUpgradeScreen, options: NO_HEADER };
  }
  // A member to whom both this and the next check apply sees the introduction first, and the terms
  // once `isNewDevice` is false.
  if (isSignedIn && isNewDevice) {
    return { name: 'Introduction', getComponent: () => IntroductionScreen, options: NO_HEADER };
  }
  if (isSignedIn && mustAcceptDisclosures) {
    return { name: 'TermsOfService', getComponent: () => TermsOfServiceScreen, options: NO_HEADER };
  }
  return null;
}
