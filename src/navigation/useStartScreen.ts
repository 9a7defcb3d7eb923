import { AppLoading, EndToEndTestConfigScreen, useAppVersion, useEndToEndTest, useIsAppReady } from '@/features/start';
import { Routes } from './routes';

const NO_HEADER = { headerShown: false };
const forceUpgrade = Routes.find(({ name }) => name === 'ForceUpgrade')?.component;

/** The screen that has to be done with before any other may stand, if there is one. Their order is that of the questions. */
export function useStartScreen() {
  const { isEndToEndTest, isReady: isTestReady } = useEndToEndTest();
  const isAppReady = useIsAppReady();
  const isVersionRetired = useAppVersion();

  if (isEndToEndTest && !isTestReady) {
    return { name: 'EndToEndTestConfig', getComponent: () => EndToEndTestConfigScreen };
  }
  if (!isAppReady) {
    return { name: 'AppLoading', getComponent: () => AppLoading, options: NO_HEADER };
  }
  if (isVersionRetired && forceUpgrade) {
    return { name: 'ForceUpgrade', getComponent: forceUpgrade, options: NO_HEADER };
  }
  return null;
}
