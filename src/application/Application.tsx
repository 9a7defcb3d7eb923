import './startup/start';
import 'react-native-gesture-handler';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SudoProvider } from '@/features/auth/sudo/SudoProvider';
import { AppAuthorizeWrapper } from '@/features/partners/embeddedApps/AppAuthorizeWrapper';
import { DuplicatePaymentPromptProvider } from '@/features/transfers/question/DuplicatePaymentPromptProvider';
import { A11yInfoProvider } from '@/hooks/A11yInfoProvider';
import { ConditionalKeyboardSpacer, KeyboardProvider } from '@/hooks/keyboard/KeyboardSpacer';
import { ScrollContextProvider } from '@/hooks/scrolling/ScrollContext';
import { AuthProvider } from '@/hooks/session/AuthProvider';
import { AppLocalizationProvider } from '@/l10n';
import { ComposeProviders, modules } from '@/library';
import { NavigationContainer } from '@/navigation/NavigationContainer';
import { RootNavigator } from '@/navigation/RootNavigator';
import { ActionSheets } from '@/ui/layers/ActionSheets';
import { PortalProvider } from '@/ui/layers/Portal';
import { PageLoader } from '@/ui/loaders/PageLoader';
import { PageLoaderProvider } from '@/ui/loaders/PageLoaderContext';
import { ErrorBoundary } from '@/ui/screens/ErrorBoundary';
import { Colors } from '@/ui/theme/Colors';
import { ToastsContainer } from '@/ui/toasts/ToastsContainer';
import { AddAccountProvider } from './AddAccountProvider';
import { BackgroundActions } from './BackgroundActions';
import { KVRLLibraryProvider } from './KVRLLibraryProvider';
import { StoreProvider } from './StoreProvider';
import { StartupError } from './startup/StartupError';
import { StartupFailure } from './startup/StartupFailure';
import { areColorsConfigured, ThemeProvider } from './ThemeProvider';

/**
 * From the outermost to the innermost. Each provider can use those before it. `FormsProvider` isn't needed, because
 * library forms are rendered in their own `Provider`.
 */
const PROVIDERS = [
  StoreProvider,
  AppLocalizationProvider,
  NavigationContainer,
  KVRLLibraryProvider,
  ThemeProvider,
  AuthProvider,
  ActionSheets,
  KeyboardProvider,
  ScrollContextProvider,
  PortalProvider,
  PageLoaderProvider,
  SudoProvider,
  DuplicatePaymentPromptProvider,
  A11yInfoProvider,
  AddAccountProvider,
  modules.achPayments.bootstrap.Provider,
];

const MISSING_COLORS = {
  cause: 'This is most likely caused by a missing or invalid .env file.',
  solution: 'Name the right one when you start the bundler: TENANT=<tenant>_<stage> npm start',
};

export function Application() {
  if (__DEV__ && !areColorsConfigured) {
    return (
      <StartupError
        title="Colors are not configured"
        messages={[MISSING_COLORS]}
        fallback="If it still doesn't start, ask whoever looks after the tenants folder."
      />
    );
  }
  return (
    <GestureHandlerRootView style={styles.root}>
      <ComposeProviders components={PROVIDERS}>
        <BackgroundActions />
        <ErrorBoundary fallback={(retry) => <StartupFailure onRetry={retry} />}>
          <RootNavigator />
        </ErrorBoundary>
        <AppAuthorizeWrapper />
        <ToastsContainer />
        <PageLoader />
        <ConditionalKeyboardSpacer />
      </ComposeProviders>
    </GestureHandlerRootView>
  );
}

// The brand colour is visible until the first screen is rendered.
const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: Colors.PRIMARY_GROUND } });
