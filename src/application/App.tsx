import './startup/startFirstPicture';
import { lazy } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { crashReporting } from '@/platform/crashReporting';

/**
 * Loads everything except the logo. There must be no second `import()`: browsers would load the modules that both share
 * before the application starts.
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
