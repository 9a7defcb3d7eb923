import { AppLoading, useIsAppReady } from '@/features/start';
import { InstitutionScreen } from './InstitutionScreen';

/** The loading screen stands alone until the application is ready. */
export function RootNavigator() {
  return useIsAppReady() ? <InstitutionScreen /> : <AppLoading />;
}
