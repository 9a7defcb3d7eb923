import './startup/start';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppLocalizationProvider } from '@/l10n';
import { ComposeProviders } from '@/library';
import { RootNavigator } from '@/navigation/RootNavigator';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { Colors } from '@/ui/theme/Colors';
import { ToastsContainer } from '@/ui/toasts/ToastsContainer';
import { KVRLLibraryProvider } from './KVRLLibraryProvider';
import { StoreProvider } from './StoreProvider';
import { StartupError } from './startup/StartupError';

/** The first is the outermost, and each may use those before it. */
const PROVIDERS = [StoreProvider, AppLocalizationProvider, KVRLLibraryProvider, SafeAreaProvider];

const { PRIMARY_COLOR, SECONDARY_COLOR, TERTIARY_COLOR } = buildConfiguration;
const areColorsConfigured = Boolean(PRIMARY_COLOR && SECONDARY_COLOR && TERTIARY_COLOR);

const MISSING_COLORS = {
  cause: 'This is most likely caused by a missing or invalid .env file.',
  solution: 'Name the right one when you start the bundler: TENANT=<tenant>_<stage> npm start',
};

export function App() {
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
        <RootNavigator />
        <ToastsContainer />
      </ComposeProviders>
    </GestureHandlerRootView>
  );
}

// The brand colour shows from the first moment on, while there is no screen yet.
const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: Colors.PRIMARY } });
