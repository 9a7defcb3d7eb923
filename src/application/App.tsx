import './startup/startFirstPicture';
import { lazy } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { crashReporting } from '@/platform/crashReporting';

/**
 * Loads everything except the logo. This must stay the only `import()`: with a second one, browsers would load the
 * modules shared by both imports before the application starts.
 */
async function loadApplication() {
  // Loading blocks the JavaScript thread, so the logo has to be rendered first.
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  const { Application } = await import('./Application');
  return { default: __DEV__ ? Application : crashReporting.wrapRoot(Application) };
}

const Application = lazy(loadApplication);

export function App() {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <LogoOverlay>
        <Application />
      </LogoOverlay>
    </SafeAreaProvider>
  );
}
